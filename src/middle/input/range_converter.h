#pragma once

#include "engine/base/maths.h"
#include "middle/input/input_code.h"

// Lengths and areas on the screen: as parts of it (0 to 1), in centimetres, in pixels, and as the camera sees them.

namespace engine {
class Camera;
class Collider;
class Collider2D;
}  // namespace engine

namespace kvatMiddle::Input::RangeConverter {

inline constexpr float unitInch = 2.54f;  // centimetres

float RatioXToCm(float ratio);
float RatioYToCm(float ratio);
float RatioToCm(float ratio, Code::eKVATINPUTAXIS axis);
float CmToRatioX(float cm);
float CmToRatioY(float cm);
float CmToRatio(float cm, Code::eKVATINPUTAXIS axis);

// The rectangle that covers an upright one in the world; the main camera unless one is given.
engine::Rect WorldToRatio(const engine::Vector3& center, engine::Vector2 size, const engine::Camera* camera = nullptr);
engine::Rect WorldToPixel(const engine::Vector3& center, engine::Vector2 size, const engine::Camera* camera = nullptr);
engine::Rect Collider3DToRect(const engine::Collider& collider, const engine::Camera* camera);
engine::Rect Collider2DToRect(const engine::Collider2D& collider, const engine::Camera* camera);

}  // namespace kvatMiddle::Input::RangeConverter
