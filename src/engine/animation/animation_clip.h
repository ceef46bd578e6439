#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/tracked.h"
#include "engine/picture/texture.h"

namespace engine {

// Calls a function by name on the components of the animated object when the clip passes its time.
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
    Enabled,  // of the sprite renderer, mesh renderer or image
    ColorR,
    ColorG,
    ColorB,
    ColorA,  // of the sprite renderer or image
    Sprite,  // index into the clip's sprites; steps, no blending
};

struct CurveKey {
    float time;
    float value;
};

struct ClipCurve {
    std::string path;  // "a/b" below the animated object; "" is the object itself
    Animated property;
    std::vector<CurveKey> keys;  // in order of time; straight lines between them
};

class AnimationClip : public Tracked {
public:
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
