#pragma once

#include "game/home/room/home_ctrl_work.h"

namespace Home {

// Shows the popups of unlocks that have waited for the home page. Meanwhile the room takes no taps.
class HomeUnlockNotice final : public IHomeCtrlWork {
public:
    static bool IsDue();

    void LocalInitialize() override { controlLocalStep = eControlLocalStep::Start; }
    void HomeUpdate() override;
    bool IsEnd() const override { return controlLocalStep == eControlLocalStep::End; }
    bool IsPageExit() const override { return false; }

private:
    enum class eControlLocalStep { Start, ViewingPopup, End };

    eControlLocalStep controlLocalStep = eControlLocalStep::Start;
};

}  // namespace Home
