#pragma once

#include "game/field/stage_types.h"
#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"

namespace FldStg::Common::AdsBox {

using FldStgDefine::eAdsBoxID;

// A gift box, with its number in the world: AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_2, kBox). It gives medals once,
// and stays open also when the stage is played anew.
class AdsBoxFldStgCtrlWork : public Gimmick {
public:
    enum class eCtrlSTATUS { Unsolved, Solved };  // on this visit of the stage

    AdsBoxFldStgCtrlWork(FldStgFloatingControl* area, eAdsBoxID box, ObjectID object);

    eCtrlSTATUS m_CtrlStatus() const { return GetCtrlStatus<eCtrlSTATUS>(); }
    FldStgActionObject* m_adsBox() const { return m_box.get(); }
    bool IsAdsBoxPlaying() const { return m_isPlaying; }  // until its popup is closed

protected:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void ControlUpdate() override;

private:
    Task<> Open();
    Task<> GiveMedals();
    void SendAnalytics() const;

    eAdsBoxID m_boxId;
    ObjectID m_objId;
    engine::Ref<FldStgActionObject> m_box;
    AnimClass m_lid;
    bool m_isPlaying = false;
};

}  // namespace FldStg::Common::AdsBox
