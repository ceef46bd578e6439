/*
 * Lays the stage pieces out around a centred one and lets arrows or a finger change which one that
 * is. An arrow changes the index first and then sends the pieces to their new places; a finger
 * moves the pieces first, and the index follows from where they are. Both ways end in
 * MoveStagePiece, and UpdatePieces then has to run in each frame to carry out the blends.
 * Centred() reads the list unchecked, so following the finger needs a strip that isn't empty.
 */
#include "game/home/clock/stage_strip.h"

#include <algorithm>
#include <cmath>

#include "catalogue/rsrc_template.h"
#include "engine/base/lists.h"
#include "game/field/world_list.h"
#include "game/field/world_profile.h"
#include "game/system/input/game_input_manager.h"
#include "game/unlocks/achievement_manager.h"

namespace Home::Clock {

using MoveType = StagePieceControl::MoveType;
namespace AchievementManager = Achievement::AchievementManager;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

constexpr float kHeight = -0.52f;
constexpr float StagePiecePosOffset0 = 3.08f;   // from the middle to its neighbours
constexpr float StagePiecePosOffset1 = 2.583f;  // between the others
constexpr float attenuation = 0.1f;             // of a thrown strip, each frame
constexpr float judgeAmout = 0.3f;              // a touch that moves so far is no tap
// A piece this far out or farther is never chosen as the centred one.
constexpr float kFarthestCentred = 10.0f;

}  // namespace

StageStrip::StageStrip(HierarchyObject::HierarchyObjectGroup& group, int centred) {
    const std::vector<eStageID> new_stages = *AchievementManager::GetNewArrival<eStageID>();
    for (const FldStg::WorldClass& world : FldStg::Worlds()) {
        // Stages without a clock picture are left out, so an index on the strip is not a stage
        // number.
        if (world.profile->clock_piece && AchievementManager::IsUnlocked(world.stage)) {
            engine::SceneObject* piece = group.CreateSceneObject(kvatRsrc::RsrcTemplate::eID::prf0104clopeace);
            _stgPieceCtrls.emplace_back(*piece, world.stage);
            _stgPieceCtrls.back().SetNewIcon(engine::Contains(new_stages, world.stage));
        }
    }
    // With four pieces, 9 becomes 3 and -2 becomes 0. An empty strip also gets 0, though there is
    // no piece at that index.
    _nowRefPieceIdx = std::max(0, std::min(centred, Count() - 1));
    MoveStagePiece(MoveType::Imm);
}

void StageStrip::RegistInput() {
    std::ranges::for_each(_stgPieceCtrls, &StagePieceControl::RegistInput);
    _inputCheckScrn = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::CLOCK_SCRN);
}

void StageStrip::RemoveInput() {
    std::ranges::for_each(_stgPieceCtrls, &StagePieceControl::RemoveInput);
    GameInputManager::RemoveInputData(_inputCheckScrn.get());
}

void StageStrip::UpdatePieces(bool isButton) {
    for (StagePieceControl& piece : _stgPieceCtrls) {
        piece.GameUpdate(isButton);
    }
}

// --- By the arrows --------------------------------------------------------------------------------------------------

bool StageStrip::CanSendStage(int step) const {
    return _nowRefPieceIdx + step >= 0 && _nowRefPieceIdx + step < Count();
}

bool StageStrip::SendStage(int step) {
    if (!CanSendStage(step)) {
        return false;
    }
    // The index changes at once, so Centred() is already the new piece while the strip is still
    // moving towards it.
    _nowRefPieceIdx += step;
    MoveStagePiece(MoveType::Lerp);
    return true;
}

bool StageStrip::IsMoving() const {
    return std::ranges::any_of(_stgPieceCtrls, &StagePieceControl::IsMoving);
}

engine::Vector3 StageStrip::GetStagePiecePos(int index) const {
    const auto away = static_cast<float>(index - _nowRefPieceIdx);
    // The gap beside the middle is wider, as the centred piece is larger. Two places to the right
    // gives 3.08 + 2.583 = 5.663, and two to the left gives -5.663.
    return {engine::Sign(away) * (StagePiecePosOffset0 + StagePiecePosOffset1 * (std::abs(away) - 1.0f)), kHeight};
}

void StageStrip::MoveStagePiece(MoveType moveType, float centre) {
    for (int i = 0; i < Count(); ++i) {
        _stgPieceCtrls[i].ReqMoveTo(GetStagePiecePos(i) + engine::Vector3{centre, 0.0f}, i == _nowRefPieceIdx,
                                    moveType);
    }
}

// --- By the finger --------------------------------------------------------------------------------------------------

void StageStrip::FollowFinger() {
    // A touch may begin on a piece or on the screen around it; both start the swipe.
    const float moved = swipe_.Step(GameInputManager::IsTrigger(_inputCheckScrn.get()) ||
                                    std::ranges::any_of(_stgPieceCtrls, &StagePieceControl::IsTrigger));
    if (IsTouched()) {
        // Adds up distances without direction: 0.2 to the left and 0.2 back make 0.4, which is no
        // longer a tap although the finger is back where it began.
        swipeAmount += std::abs(moved);
        if (swipeAmount >= judgeAmout) {
            // The last value set here becomes the speed of the throw. A finger that stops before
            // it lifts leaves 0, and the strip settles without sliding.
            swipeDistance = moved;
        }
    } else {
        // On the frame of the release the sum is kept, because IsCentredTapped() still needs it.
        // Cleared here, every drag that ends on the centred piece would count as a tap.
        if (!Centred().IsRelease()) {
            swipeAmount = 0.0f;
        }
        if (!IsSliding()) {
            MoveStagePiece(MoveType::Lerp);  // anew in every frame, so it slows down as it nears its place
        }
        // Ends at exactly 0, which IsSliding() tests for. A throw of 0.25 moves the strip by 0.15,
        // then by 0.05, and then stops.
        swipeDistance = engine::MoveTowards(swipeDistance, 0.0f, attenuation);
    }
    if (IsSliding()) {
        SwipeStageSet(!IsTouched());
    }
}

bool StageStrip::IsCentredTapped() {
    return Centred().IsRelease() && swipeAmount < judgeAmout;
}

// `isSet`: the finger is off the screen.
void StageStrip::SwipeStageSet(bool isSet) {
    // The order matters: the centred piece is chosen from the moved positions, and the layout is
    // built around that choice. Under the finger the layout keeps the centred piece where it is;
    // once let go, it draws that piece to the middle.
    SwipeMoveStgPiece();
    CenterStgNumber(isSet);
    MoveStagePiece(MoveType::Lerp, isSet ? 0.0f : Centred().X());
}

// The trailing piece goes first: it holds the strip when it would pass the middle.
void StageStrip::SwipeMoveStgPiece() {
    const int last = Count() - 1;
    for (int taken = 0; taken <= last; ++taken) {
        const int index = swipeDistance > 0.0f ? last - taken : taken;
        const float x = _stgPieceCtrls[index].X() - swipeDistance;
        // Tested before anything has moved, so the whole strip stops together. If the last piece
        // is at 0.1 and the strip should go 0.2 to the left, it would land at -0.1, and no piece
        // moves.
        if ((index == 0 && x > 0.0f) || (index == last && x < 0.0f)) {
            return;
        }
        _stgPieceCtrls[index].SetX(x);
    }
}

// The piece nearest to the middle; of a thrown strip, the nearest that is still coming.
void StageStrip::CenterStgNumber(bool isSet) {
    float nearest = kFarthestCentred;
    for (int i = 0; i < Count(); ++i) {
        const float x = _stgPieceCtrls[i].X();
        // A positive distance goes left, so a piece at -0.4 has passed and one at 2.7 is still
        // coming. After a throw the second is taken although the first is nearer, and the strip
        // doesn't spring back. If no piece qualifies, the index stays.
        const bool has_passed = x * swipeDistance < 0.0f;
        if (!(isSet && has_passed) && std::abs(x) < nearest) {
            nearest = std::abs(x);
            _nowRefPieceIdx = i;
        }
    }
}

}  // namespace Home::Clock
