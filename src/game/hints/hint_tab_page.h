#pragma once

#include <string_view>

#include "engine/base/tracked.h"
#include "enums/Localization.LocalizationDefine.StringCode.h"
#include "game/hints/hint_data.h"

namespace engine {
class SceneObject;
}
namespace Game::Common {
class InputCheckData;
}

namespace Popup {

// One tab of the hint book: a door piece, its next hint, and how far the player has read that.
class HintTabPage {
public:
    using eSTATUS = FldStg::Hint::eSTATUS;
    using ePIECE = FldStg::Hint::ePIECE;
    using HintData = FldStg::Hint::HintData;
    using PageStateData = FldStg::Hint::PageStateData;

    // As it was left, if its hint is still the same.
    HintTabPage(eStageID stage, ePIECE piece, engine::SceneObject& tab);
    PageStateData State() const;

    ePIECE Piece() const { return m_ePiece; }
    eSTATUS Status() const { return m_eStatus; }
    const HintData* Hint() const { return m_HintData; }  // none when the piece is done
    kvatRsrc::RsrcSprite::eID DonePicture() const;

    void ReadOn();  // from nothing to the hint, to the answer, and back and forth

    // Of the page that is open, the hint's or the answer's.
    Localization::LocalizationDefine::StringCode Message() const;
    HintData::Pictures Pictures() const;
    int ThumbIndex() const { return IsAtAnswer() ? m_ThumbAIndex : m_ThumbHIndex; }
    void SetThmbIndex(int index) { (IsAtAnswer() ? m_ThumbAIndex : m_ThumbHIndex) = index; }

    void SetEnable(bool is_selected);  // the others are grey
    void RegistInputData();            // not while it is locked
    void RemoveInputData();
    bool IsRelease() const;

private:
    bool IsAtAnswer() const { return m_eStatus == eSTATUS::ANSWER; }
    void TakeUpReading();
    kvatRsrc::RsrcSprite::eID OwnSprite(std::string_view kind) const;

    eStageID m_eStageID;
    ePIECE m_ePiece;
    const HintData* m_HintData;
    eSTATUS m_eStatus = eSTATUS::END;
    int m_ThumbHIndex = 0;
    int m_ThumbAIndex = 0;

    engine::Ref<engine::SceneObject> m_TabObj;
    engine::Ref<Game::Common::InputCheckData> m_InputCheck;
};

}  // namespace Popup
