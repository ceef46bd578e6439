/*
 * Moves and scales the map's root by the player's drag or by timed glides. GameUpdate first
 * follows the finger, then steps the move glide if there is no drag, pushes the picture back over
 * the screen's area, and steps the scale last. The root, the area and the input data have to be
 * set up before that. A drag drops the move glide but leaves the scale running.
 */
#include "game/worldmap/icons/root_obj_controller.h"

#include <algorithm>
#include <utility>

#include "catalogue/rsrc_template.h"
#include "engine/run/clock.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_group.h"

namespace WorldMap {

using engine::Vector2;
using engine::Vector3;
namespace GameInputManager = Game::Common::GameInputManager;
namespace OrthoCameraController = OrthoCamera::OrthoCameraController;

namespace {

// How far a stretch has to go to cover another. One that is too short keeps to the other's start.
float ShiftToCover(float start, float end, float covered_start, float covered_end) {
    // For an area from -5 to 5, a picture from -4 to 6 gets -1, one from -7 to 4 gets 1, and one
    // from -6 to 6 gets 0.
    if (start > covered_start) {
        return covered_start - start;
    }
    return end < covered_end ? covered_end - end : 0.0f;
}

}  // namespace

Vector3 RootObjController::Glide::Step() {
    seconds_left = std::max(0.0f, seconds_left - engine::clock::FrameTime());
    // With 0.2 seconds in all and 0.05 left, the share is 0.75. Step is called only while time is
    // left, so `seconds` isn't 0 here.
    return from + (to - from) * engine::Clamp01((seconds - seconds_left) / seconds);
}

void RootObjController::CreateObject(HierarchyObject::HierarchyObjectGroup& hierGrp) {
    _Obj = hierGrp.CreateSceneObject("WorldMapStageRoot");
}

void RootObjController::CalcMoveArea(HierarchyObject::HierarchyObjectGroup& hierGrp) {
    // Created just to be measured; the area outlives it.
    const engine::SceneObject* screen = hierGrp.CreateSceneObject(kvatRsrc::RsrcTemplate::eID::prf1000combg);
    _moveArea = OrthoCameraController::GetGameSpriteDrawArea(screen);
    hierGrp.DestroySceneObject(screen);
}

void RootObjController::RegistInputData() {
    _inputCheckRootMove = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::WORLDMAP);
}

void RootObjController::RemoveInputData() {
    GameInputManager::RemoveInputData(_inputCheckRootMove.get());
}

void RootObjController::GameUpdate(const engine::SpriteRenderer& background) {
    if (std::exchange(_reqSwipeMove, false)) {
        FollowFinger();
    }
    if (_isSwipeMoving) {
        // Without this the map would glide on to its old target once the finger is lifted.
        _move = {};
    } else if (_move.IsRunning()) {
        _Obj->transform().SetPosition(_move.Step());
    }
    CoverMoveArea(background);
    if (_scale.IsRunning()) {
        _Obj->transform().SetLocalScale(_scale.Step());
    }
}

void RootObjController::FollowFinger() {
    const std::vector<Vector2> presses = GameInputManager::GetPressPosition(_inputCheckRootMove.get());
    if (presses.empty()) {
        _isSwipeMoving = false;
        return;
    }
    Vector3 finger = OrthoCameraController::Camera()->ViewportToWorld({presses.front().x, presses.front().y, 0.0f});
    finger.z = 0.0f;
    // The first touch only notes where the finger is, so the map doesn't jump. After that the root
    // moves by the finger's way since the last step: from x 1.0 to 1.3 is 0.3.
    if (GameInputManager::IsTrigger(_inputCheckRootMove.get())) {
        _isSwipeMoving = true;
    } else if (_isSwipeMoving) {
        _Obj->transform().TranslateWorld(finger - _befRootObjPos);
    }
    _befRootObjPos = finger;
}

void RootObjController::CoverMoveArea(const engine::SpriteRenderer& background) {
    const engine::Rect picture = OrthoCameraController::GetGameSpriteDrawArea(&background);
    _Obj->transform().TranslateWorld({ShiftToCover(picture.x, picture.Right(), _moveArea.x, _moveArea.Right()),
                                      ShiftToCover(picture.y, picture.Top(), _moveArea.y, _moveArea.Top()), 0.0f});
}

void RootObjController::ReqMoveTo(const Vector3& pos, ReqMoveType type, float lerpSec) {
    const Vector3 centre = OrthoCameraController::GetScrnCenterInWorld();
    const Vector3 from = _Obj->transform().Position();
    // Shifting the root carries the point along: with the centre at x 0 and the point at 3, a root
    // at 1 goes to -2.
    const Vector3 to = from + Vector3{centre.x - pos.x, centre.y - pos.y, 0.0f};
    if (type == ReqMoveType::Imm) {
        _Obj->transform().SetPosition(to);
    } else {
        // Both times start equal. A glide of 0 seconds doesn't count as running, so a jump needs
        // Imm.
        _move = {from, to, lerpSec, lerpSec};
    }
}

void RootObjController::ReqScaleTo(const Vector3& scale, float lerpSec) {
    _scale = {_Obj->transform().LocalScale(), scale, lerpSec, lerpSec};
}

void RootObjController::SetPos(Vector2 position) {
    _Obj->transform().SetPosition({position.x, position.y, _Obj->transform().Position().z});
}

void RootObjController::SetScale(float scale) {
    _Obj->transform().SetLocalScale({scale, scale, _Obj->transform().LocalScale().z});
}

}  // namespace WorldMap
