#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Yng::Outlook {

// The popcorn machine. Each of its four buttons colours the next of six puffs; the lion's poster shows the row. A wrong
// row is wiped by itself.
class ZoomPopcorn final : public Zoom::CloseUp,
                          public Zoom::IZoomContentInput,
                          public Zoom::IZoomContentInputOK,
                          public Zoom::IZoomContentInputReset,
                          public Zoom::IZoomContentValidateSuccessCustomizable,
                          public Zoom::IZoomContentValidateFailureCustomizable {
public:
    ZoomPopcorn();

private:
    void ContentRunning() override;
    bool IsEnableOK() override;
    bool IsEnableRESET() override { return _coloured > 0; }
    void PushRESET() override;
    Zoom::eSelfReset CheckSelfReset() override;
    Zoom::eValidateResult Validate() override;
    Zoom::eReadyStep SuccessActionReady() override;
    bool IsEndActionFailure() override;

    int _coloured = 0;  // puffs, from the left
    bool _needReset = false;
};

}  // namespace FldStg::Yng::Outlook
