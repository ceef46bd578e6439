#pragma once

#include "game/works/base/gimmick.h"

namespace FldStg::Fnl {

// A rope between two levels of one area, with an icon at each end once it hangs.
class FSCW_GimickRopeCommonCtrl : public Common::Gimmick {
public:
    struct End {
        Common::ObjectID object;
        Common::TimelineID climb = kNoTimeline;  // from here to the other end
    };
    struct Setup {
        End foot;
        End top;
        Common::Milestone when;
    };
    FSCW_GimickRopeCommonCtrl(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

protected:
    virtual void OnHung() {}
    virtual Task<> RopeUp() { return Play(m_setup.foot.climb); }
    virtual Task<> RopeDown() { return Play(m_setup.top.climb); }

    void InitializeSetting() override;

    engine::Ref<FldStgActionObject> m_upRopeObject;
    engine::Ref<FldStgActionObject> m_downRopeObject;

private:
    void ControlUpdate() override;
    void ShowIcons(bool shown) const;

    Setup m_setup;
    bool m_isHung = false;
};

}  // namespace FldStg::Fnl
