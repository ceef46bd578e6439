#pragma once

#include "engine/base/maths.h"
#include "engine/base/tracked.h"

namespace engine {
class SceneObject;
class SpriteRenderer;
}  // namespace engine
namespace Game::Common {
class InputCheckData;
}
namespace HierarchyObject {
class HierarchyObjectGroup;
}

namespace WorldMap {

// The object that everything on the map hangs below. The player drags it and the page moves and scales it; whoever
// does, the map's picture goes on covering the screen.
class RootObjController {
public:
    enum class ReqMoveType { Lerp, Imm };

    void CreateObject(HierarchyObject::HierarchyObjectGroup& hierGrp);
    void CalcMoveArea(HierarchyObject::HierarchyObjectGroup& hierGrp);
    void RegistInputData();
    void RemoveInputData();

    // `background` is the picture that is shown.
    void GameUpdate(const engine::SpriteRenderer& background);

    void ReqSwipeMove() { _reqSwipeMove = true; }  // in each frame in which the map may be dragged
    // Brings a point of the world to the middle of the screen, as far as the map's edges allow.
    void ReqMoveTo(const engine::Vector3& pos, ReqMoveType type, float lerpSec = 0.0f);
    void ReqScaleTo(const engine::Vector3& scale, float lerpSec);
    bool IsReqMoving() const { return _move.IsRunning() || _scale.IsRunning(); }

    // At once, in the plane of the map; what was requested goes on.
    void SetPos(engine::Vector2 position);
    void SetScale(float scale);

    engine::SceneObject* Obj() const { return _Obj.get(); }

private:
    // From one value to another at an even pace.
    struct Glide {
        bool IsRunning() const { return seconds_left > 0.0f; }
        engine::Vector3 Step();

        engine::Vector3 from;
        engine::Vector3 to;
        float seconds = 0.0f;
        float seconds_left = 0.0f;
    };

    void FollowFinger();
    void CoverMoveArea(const engine::SpriteRenderer& background);

    engine::Ref<engine::SceneObject> _Obj;
    engine::Ref<Game::Common::InputCheckData> _inputCheckRootMove;
    engine::Rect _moveArea;  // what the picture has to cover
    Glide _move;
    Glide _scale;
    engine::Vector3 _befRootObjPos;  // under the finger, a step ago
    bool _reqSwipeMove = false;
    bool _isSwipeMoving = false;
};

}  // namespace WorldMap
