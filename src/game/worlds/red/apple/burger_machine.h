#pragma once

#include "game/worlds/red/red_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Red::Apple {

// Seven layers of a burger, behind a cover until the apple has come. A tap turns a layer into the next ingredient. The
// recipe that the judges leave at the contest shows them from top to bottom.
class GimickBurgerMachine final : public Zoom::AreaCloseUp<&FldStgMapProgressControlRed::_Apple>,
                                  public Zoom::IZoomContentInput,
                                  public Zoom::IZoomContentInputOK,
                                  public Zoom::IZoomContentInputReset {
public:
    GimickBurgerMachine();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    void ContentFinishAction() override;
    Zoom::eValidateResult Validate() override;
    bool IsActiveOK() override { return !isCompleted; }
    bool IsEnableOK() override;
    bool IsActiveRESET() override { return !isCompleted; }
    bool IsEnableRESET() override { return IsEnableOK(); }
    void PushRESET() override;
};

}  // namespace FldStg::Red::Apple
