#pragma once

#include <vector>

#include "game/home/clock/stage_piece_control.h"
#include "game/home/swipe.h"
#include "game/system/objects/hierarchy_object_group.h"

namespace Home::Clock {

// The cleared stages side by side. The strip follows the finger, slides on when it is thrown, and comes to rest with
// one piece in the middle.
class StageStrip final : public engine::Tracked {
public:
    // `centred` may be any number: the nearest piece is taken.
    StageStrip(HierarchyObject::HierarchyObjectGroup& group, int centred);

    bool IsEmpty() const { return _stgPieceCtrls.empty(); }
    int CentredIndex() const { return _nowRefPieceIdx; }
    StagePieceControl& Centred() { return _stgPieceCtrls[_nowRefPieceIdx]; }
    bool CanSendStage(int step) const;

    void RegistInput();
    void RemoveInput();
    void UpdatePieces(bool isButton);

    void FollowFinger();  // once a frame, while the player may choose
    bool IsTouched() const { return swipe_.IsRunning(); }
    bool IsSliding() const { return swipeDistance != 0.0f; }
    bool IsCentredTapped();

    bool SendStage(int step);  // false at the end of the strip
    bool IsMoving() const;

private:
    int Count() const { return static_cast<int>(_stgPieceCtrls.size()); }
    engine::Vector3 GetStagePiecePos(int index) const;
    void MoveStagePiece(StagePieceControl::MoveType moveType, float centre = 0.0f);
    void SwipeStageSet(bool isSet);
    void SwipeMoveStgPiece();
    void CenterStgNumber(bool isSet);

    std::vector<StagePieceControl> _stgPieceCtrls;  // from the left
    int _nowRefPieceIdx = 0;
    engine::Ref<Game::Common::InputCheckData> _inputCheckScrn;
    Swipe swipe_;
    float swipeDistance = 0.0f;  // to the left, in this frame
    float swipeAmount = 0.0f;    // all that the finger has moved
};

}  // namespace Home::Clock
