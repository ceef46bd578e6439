#pragma once

#include <array>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/animation_clip.h"
#include "engine/scene/scene_object.h"

namespace engine {

// A clip, and which parts of a pose its curves drive.
struct ClipBinding {
    AnimationClipPtr clip;
    std::vector<int> parts;  // one for each curve
};

// Mixes clips on one object and everything below:
//     pose.Begin();   pose.Add(walk, time, 0.3f);   pose.Add(run, time, 0.7f);
//     pose.NextLayer();   pose.Add(smile, time, 1.0f);     // wins where it drives the same value
//     pose.Write();
// What no clip drives keeps its value.
class Pose {
public:
    // Finds the objects anew, since some may have come or gone.
    ClipBinding Bind(SceneObject& root, AnimationClipPtr clip);

    void Begin();
    void NextLayer() { ++layer_; }
    void Add(const ClipBinding& binding, double time, float weight);
    void Write();  // may run hooks that destroy the animated object

private:
    // The mixed value of one property so far.
    struct Mix {
        float value = 0.0f;
        float weight = 0.0f;
        int layer = 0;
    };
    // One object.
    struct Part {
        std::string path;
        Ref<SceneObject> object;
        std::array<Mix, kAnimatedCount> mixes;
        unsigned driven = 0;  // a bit for each property that has a value
        SpritePtr sprite;
    };

    int PartAt(SceneObject& root, std::string_view path);
    // Puts the mixed values of `first` and the properties after it where they are driven; answers whether that
    // changes anything.
    static bool Take(const Part& part, Animated first, std::initializer_list<float*> values);
    static void WritePlace(const Part& part);
    static void WriteDisplacement(const Part& part);
    static void WriteLook(const Part& part);

    std::vector<Part> parts_;
    int layer_ = 0;
};

}  // namespace engine
