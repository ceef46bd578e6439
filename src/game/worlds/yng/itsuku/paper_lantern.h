#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Yng::Itsuku {

// Five paper lanterns. A tap on one changes its painting, a tap on its hanger lights it or puts it out. Each must be
// like the stone lantern with its animal.
class ZoomPaperLantern final : public Zoom::CloseUp, public Zoom::IZoomContentInput, public Zoom::IZoomContentInputOK {
public:
    ZoomPaperLantern();

private:
    static constexpr int kCount = 5;

    void ContentInit() override;
    void ContentRunning() override;
    Zoom::eValidateResult Validate() override;

    void SetFire(int lantern, bool is_lit);

    bool _isLit[kCount] = {};
};

}  // namespace FldStg::Yng::Itsuku
