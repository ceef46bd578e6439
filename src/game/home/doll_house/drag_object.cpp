#include "game/home/doll_house/drag_object.h"

#include <utility>

#include "game/system/input/game_input_manager.h"

namespace Home::DollHouse {

namespace GameInputManager = Game::Common::GameInputManager;

void DragObject::RegistInput(engine::Collider2D* collider) {
    inputCheckData = GameInputManager::RegistInputData2D(GameInputManager::ePRIORITY::DOLLHOUSE, collider, false);
}

void DragObject::RemoveInput() {
    GameInputManager::RemoveInputData(inputCheckData.get());
}

bool DragObject::IsPress() const {
    return GameInputManager::IsPress(inputCheckData.get());
}

bool DragObject::IsRelease() const {
    return GameInputManager::IsRelease(inputCheckData.get());
}

DragObject::Event DragObject::inputCheckDrag() {
    if (Status != eStatus::None && IsLetGo()) {
        return std::exchange(Status, eStatus::None) == eStatus::Drag ? Event::Dropped : Event::None;
    }
    const std::vector<engine::Vector2> touches = Status == eStatus::Drag
                                                     ? GameInputManager::GetPressPosition()
                                                     : GameInputManager::GetPressPosition(inputCheckData.get());
    if (touches.empty()) {
        return Event::None;
    }
    const engine::Vector2 before = std::exchange(posPress, touches.front());
    if (Status == eStatus::None) {
        if (!GameInputManager::IsTrigger(inputCheckData.get())) {
            return Event::None;
        }
        Status = eStatus::Catch;
        return Event::Caught;
    }
    if (posPress == before) {
        return Event::None;
    }
    Status = eStatus::Drag;
    return Event::Moved;
}

bool DragObject::IsLetGo() const {
    return GameInputManager::IsRelease() || !GameInputManager::IsPress() || (Status == eStatus::Catch && !IsPress());
}

}  // namespace Home::DollHouse
