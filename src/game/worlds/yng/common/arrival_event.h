#pragma once

#include "game/works/everyday/events.h"

namespace FldStg::Yng {

// A first visit that counts only when she comes in the right way, or at the right time.
class ArrivalEvent final : public Common::Implement::FSCW_CommonFirstInEvent {
public:
    struct Setup {
        Common::TimelineID tlId;
        Common::TimelineID secondTlId = kNoTimeline;
        bool isRestored = false;
        Common::Milestone when;  // asked each time the area starts
        Common::Milestone done;
    };
    ArrivalEvent(FldStgFloatingControl* area, const Setup& setup);

private:
    void _LocalStartUpSetting() override { m_isDue = m_isDue || m_when.IsReached(); }
    void ControlUpdate() override;
    Task<> Perform() override;

    Common::TimelineID m_secondTlId;
    Common::Milestone m_when;
    bool m_isDue = false;
};

}  // namespace FldStg::Yng
