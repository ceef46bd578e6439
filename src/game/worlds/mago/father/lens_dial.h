#pragma once

#include <optional>

#include "game/zoom/kit/prop.h"

namespace FldStg::Mago::Father {

// The camera's lens, which a finger turns. Let go with its pointer at a colour, it snaps there and has picked that.
class LensDial {
public:
    enum class eSign { Red, Blue, Green, Yellow };

    explicit LensDial(Zoom::Prop& lens) : _lens(&lens) {}

    void Grab(engine::Vector2 finger) { m_lastTouchPosition = finger; }
    bool IsHeld() const { return m_lastTouchPosition.has_value(); }
    void Turn(engine::Vector2 finger);
    std::optional<eSign> LetGo();  // nothing between the colours, or when it wasn't turned

private:
    void WhirrWhenSetGoing(bool has_moved);

    engine::Ref<Zoom::Prop> _lens;
    std::optional<engine::Vector2> m_lastTouchPosition;
    bool m_isStop = true;  // it hasn't turned since the last pick
    float m_StopTime = 0.0f;
};

}  // namespace FldStg::Mago::Father
