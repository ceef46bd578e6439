#pragma once

#include "game/worlds/adu/adu_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Adu::House {

// The letter box: six panels on its lid, and a marble inside. The three boards of the fence that stand together in the
// garden show the lid's three columns.
class ZoomPost final : public Zoom::AreaCloseUp<&FldStgMapProgressControlAdu::_House>,
                       public Zoom::IZoomContentInput,
                       public Zoom::IZoomContentInputOK {
public:
    ZoomPost();

private:
    void ContentInit() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return Status() == PostStatus::Solving; }
    Zoom::eValidateResult Validate() override;
    void OfferItems() override;

    void ReqOpenCover();
    PostStatus& Status() const { return Record()._PostStatus; }
};

}  // namespace FldStg::Adu::House
