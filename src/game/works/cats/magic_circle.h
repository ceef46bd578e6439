#pragma once

#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"

namespace FldStg::Common::MagicCircle {

// A circle on the floor. Once it has power, the green bell plays its timeline, as often as one likes.
class FSCW_CommonMagicCircle2nd : public Gimmick {
public:
    enum class eACTIVESTATE {
        POWEROFF,
        ICONOFF,  // it shines, but can't be used yet
        ON,
    };
    struct Setup {
        ObjectID objId;
        TimelineID tlId;
        eACTIVESTATE active = eACTIVESTATE::ON;  // how it begins
        Milestone when = {};                     // it comes on; found so at set-up, it is on at once
        TimelineID activeTlId = kNoTimeline;     // shows the power coming, instead of the circle's own clip
        Milestone catBusy = {};
    };
    FSCW_CommonMagicCircle2nd(FldStgFloatingControl* area, const Setup& setup)
        : Gimmick(area), m_setup(setup), m_active(setup.active) {}

    FldStgActionObject* m_obj() const { return m_circle.get(); }

protected:
    virtual void ControlUpdate_Active();
    virtual void UseFinishEvent() {}

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void ControlUpdate() override;

    Setup m_setup;

private:
    Task<> PowerOn();
    Task<> Use();
    void BecomeUsable();

    eACTIVESTATE m_active;
    engine::Ref<FldStgActionObject> m_circle;
    AnimClass m_anim;
};

}  // namespace FldStg::Common::MagicCircle
