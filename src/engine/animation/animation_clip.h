#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/tracked.h"
#include "engine/picture/texture.h"

namespace engine {

// Calls Component::OnClipEvent on the animated object when the clip passes its time.
struct ClipEvent {
    float time = 0.0f;
    std::string function;
    std::string text;
};

// What a curve drives on an object at or below the animated one.
enum class Animated {
    PositionX,
    PositionY,
    PositionZ,  // local
    AngleX,
    AngleY,
    AngleZ,  // local Euler degrees
    ScaleX,
    ScaleY,
    ScaleZ,
    Active,   // the object's own flag; 0.5 and more is on
    Enabled,  // of the renderer or image
    ColorR,
    ColorG,
    ColorB,
    ColorA,           // of the sprite renderer or image, else of the renderer's own material
    Sprite,           // index into the clip's sprites, -1 for none; steps, no blending
    ColliderEnabled,  // of all colliders on the object
    FieldOfView,      // of the camera
    // From the object's home (Displacement).
    ShiftX,
    ShiftY,
    ShiftZ,
    TurnX,
    TurnY,
    TurnZ,
    GrowX,
    GrowY,
    GrowZ,
};
inline constexpr int kAnimatedCount = static_cast<int>(Animated::GrowZ) + 1;
inline constexpr float kSpriteAsItIs = -2.0f;  // a sprite's curve drives nothing while it has this value

struct CurveKey {
    float time;
    float value;
};

struct ClipCurve {
    // "a/b" below the animated object; "" is the object itself. "*lid" is the first below it whose name ends so.
    std::string path;
    Animated property;
    std::vector<CurveKey> keys;  // in order of time; straight lines between them
};

class AnimationClip : public Tracked {
public:
    // Times after the end wrap in a looping clip, else they count as the end.
    float Sample(const ClipCurve& curve, double time) const;
    // Adds the events after `from` and up to `to`, each once. The very first ones lie after -1.
    void CollectEvents(double from, double to, std::vector<ClipEvent>& passed) const;

    std::string name;
    float length = 1.0f;  // seconds, above 0
    float frame_rate = 30.0f;
    bool is_looping = false;
    std::vector<ClipCurve> curves;
    std::vector<SpritePtr> sprites;
    std::vector<ClipEvent> events;  // in order of time
};

using AnimationClipPtr = std::shared_ptr<AnimationClip>;

// All clips of one file, as a load of its clips yields them.
class AnimationClipList : public Tracked {
public:
    std::vector<AnimationClipPtr> clips;
};

}  // namespace engine
