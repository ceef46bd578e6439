#pragma once

#include <vector>

#include "game/worlds/red/red_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Red::Bread {

// The machine that lowers the bridge. Its green button is missing: the sleeper in the cheese shop has it. Then red and
// green are pressed eight times, as the vegetables over its lamps are coloured.
class ZoomBreadSwitchCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlRed::_Bread>,
                                  public Zoom::IZoomContentInput,
                                  public Zoom::IZoomContentInputReset,
                                  public Zoom::IZoomContentValidateFailureCustomizable {
public:
    enum class ButtonColor { Red, Grn };

    ZoomBreadSwitchCtrl();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    void AcceptItems() override;
    Zoom::eValidateResult Validate() override;
    void FailureActionRunning() override { PushRESET(); }
    bool IsActiveRESET() override { return !m_isFinishZoom; }
    bool IsEnableRESET() override { return !m_presses.empty(); }
    void PushRESET() override;

    void FollowButtons();
    void AddLmp(ButtonColor color);
    void ShowLamps() const;
    engine::Task<> RattleLever();
    engine::Task<> PullLever();

    std::vector<ButtonColor> m_presses;  // oldest first
    bool m_isFinishZoom = false;
};

}  // namespace FldStg::Red::Bread
