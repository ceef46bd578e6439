#pragma once

#include <array>
#include <map>
#include <optional>

#include "engine/base/maths.h"
#include "middle/input/input_code.h"

// Where the presses of this moment began, as parts of the screen; (-1, -1) when there is no press.

namespace kvatMiddle::Input::Middle {

// A button that goes down while another is held starts where that one did.
class MouseStartPointChecker {
public:
    void CheckerUpdate();  // once per frame

    engine::Vector2 FirstPoint() const { return firstPoint; }
    engine::Vector2 StartPoint(Code::eKVATMOUSEBUTTONCODE code) const;
    void ChengeStartPoint(engine::Vector2 point);
    void ChengeStartPoint(Code::eKVATMOUSEBUTTONCODE code, engine::Vector2 point);

private:
    engine::Vector2 firstPoint{-1.0f, -1.0f};
    std::array<std::optional<engine::Vector2>, static_cast<std::size_t>(Code::eKVATMOUSEBUTTONCODE::MAX)> startPoint;
};

class TouchStartPointChecker {
public:
    void CheckerUpdate();  // once per frame

    engine::Vector2 StartPoint(int id) const;
    void ChengeStartPoint(int id, engine::Vector2 point);

private:
    std::map<int, engine::Vector2> startPoint;
};

}  // namespace kvatMiddle::Input::Middle
