#pragma once

#include <array>
#include <optional>

#include "game/worlds/adu/adu_progress.h"
#include "game/worlds/adu/house/box_button.h"
#include "game/worlds/adu/house/box_frame.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Adu::House {

// The toy box with the rattle. Its lid has five places on a ring, and in the middle a frame with three shaped holes,
// which turns. A button moves between the ring and the hole that is next to it. Each belongs into the hole of its
// shape, and that is all the clue there is.
class ZoomBox final : public Zoom::AreaCloseUp<&FldStgMapProgressControlAdu::_House>,
                      public Zoom::IZoomContentInput,
                      public Zoom::IZoomContentInputOK,
                      public Zoom::IZoomContentInputReset {
public:
    enum class Part;

    ZoomBox();

private:
    struct Button {
        Part part;
        Part place;
    };
    struct Move {
        Button* button;
        Part goal;
        ButtonMove touch;
    };

    void ContentInit() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return Status() < BoxStatus::Solved; }
    bool IsActiveRESET() override { return Status() < BoxStatus::Solved; }
    void PushRESET() override;
    Zoom::eValidateResult Validate() override;
    void OfferItems() override;

    void WaitForTouch();
    void TurnFrame();
    void MoveButton();
    void Seat(Button& button, Part place);
    std::optional<Part> FreePlaceNextTo(Part place) const;
    void ReqOpen();
    BoxStatus& Status() const { return Record()._BoxStatus; }

    std::array<Button, 3> _buttons{};
    std::optional<DeviceFrameCtrl> _frame;
    bool _isTurning = false;
    std::optional<Move> _move;
};

}  // namespace FldStg::Adu::House
