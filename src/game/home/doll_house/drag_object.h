#pragma once

#include "game/system/input/input_check_data.h"

namespace Home::DollHouse {

// A touch area that can be tapped or dragged. The least movement is a drag, which may then leave the area.
class DragObject {
public:
    enum class Event { None, Caught, Moved, Dropped };

    void RegistInput(engine::Collider2D* collider);
    void RemoveInput();

    bool IsPress() const;
    bool IsRelease() const;

    Event inputCheckDrag();                                     // once a frame
    engine::Vector2 PressPosition() const { return posPress; }  // as parts of the screen

private:
    enum class eStatus { None, Catch, Drag };

    bool IsLetGo() const;

    engine::Ref<Game::Common::InputCheckData> inputCheckData;
    eStatus Status = eStatus::None;
    engine::Vector2 posPress;
};

}  // namespace Home::DollHouse
