#pragma once

#include "game/worlds/fnl/common/glide.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Fnl::Home {

// The terrace's gate: a maze in which a trolley rolls left, right or down until a wall stops it, and must reach the
// bottom right. The round button swaps the green walls for the red ones. The maze is its own clue.
class ZoomFence final : public Zoom::CloseUp, public Zoom::IZoomContentInput, public Zoom::IZoomContentInputReset {
public:
    struct Cell {
        int column = 0;
        int row = 0;
        friend bool operator==(Cell, Cell) = default;
    };

    ZoomFence();

private:
    enum class Status { Solving, TrolleyMoving };

    void ContentInit() override;
    void ContentRunning() override;
    void ContentLocalCloseEnd() override;
    bool IsEnableRESET() override { return _status == Status::Solving; }
    void PushRESET() override;
    Zoom::eValidateResult Validate() override;

    void FollowButtons();
    void ReqChangeColorMode(bool is_red);
    void ReqMoveTrolley(Cell step);
    bool IsBlocked(Cell from, Cell step) const;
    void SetStatus(Status status);
    void ReqButtonEnable(bool is_enabled) const;

    Status _status = Status::Solving;
    Cell _trolley;
    bool _isRed = false;
    Glide _move;
};

}  // namespace FldStg::Fnl::Home
