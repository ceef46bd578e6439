/*
 * Turns registered components to face along the camera's line of sight, once per LateUpdate. A
 * component puts itself on the list when it is created, and one that has gone since is skipped.
 * SettingBillBorad replaces list and camera together, so whatever registered before it is no
 * longer turned.
 */
#include "game/system/objects/bill_board_manager.h"

#include <algorithm>
#include <vector>

#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene_object.h"

using engine::Ref;

void kvatBillBoard::OnCreated() {
    BillBoardManager::SetBillBoard(&object());
}

void kvatBillBoard::BillBoard(const engine::Camera* camera) {
    if (camera != nullptr && !camera->orthographic) {
        engine::Transform& transform = object().transform();
        // Runs from the camera to the object, so the forward axis ends up pointing away from the
        // viewer: camera at z 0 and object at z 5 give +z.
        const engine::Vector3 away = transform.Position() - camera->object().transform().Position();
        transform.SetRotation(engine::Quaternion::LookRotation(away));
    }
}

namespace BillBoardManager {

namespace {

struct State {
    std::vector<Ref<kvatBillBoard>> list;
    Ref<engine::Camera> camera;
};
engine::RunStatic<State> s_state;

}  // namespace

void Initialize() {
    SettingBillBorad(nullptr);
}

void SettingBillBorad(engine::Camera* camera) {
    *s_state = {.list = {}, .camera = camera};
}

void SetBillBoard(engine::SceneObject* object) {
    kvatBillBoard* board = object != nullptr ? object->Get<kvatBillBoard>() : nullptr;
    if (board != nullptr && !engine::Contains(s_state->list, board)) {
        s_state->list.emplace_back(board);
    }
}

void LateUpdate() {
    for (const Ref<kvatBillBoard>& board : s_state->list) {
        if (board) {
            board->BillBoard(s_state->camera.get());
        }
    }
}

}  // namespace BillBoardManager
