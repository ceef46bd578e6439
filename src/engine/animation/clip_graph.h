#pragma once

#include <array>
#include <vector>

#include "engine/animation/animator.h"

namespace engine {

// A clip at a time that code sets.
class ClipNode : public Tracked {
public:
    explicit ClipNode(AnimationClipPtr clip);

    // The part of the clip that is played, in seconds: MoveTo wraps from its end to its start.
    void SetRange(float start, float length);
    // Puts it there: no event fires.
    void SetTime(float time);
    // Moves it there: every event on the way fires once, at the graph's next evaluation. A smaller time is reached
    // across the wrap.
    void MoveTo(float time);

private:
    friend class ClipGraph;

    void TakeEvents(bool has_weight, std::vector<ClipEvent>& events);

    AnimationClipPtr clip_;
    ClipBinding binding_;
    float time_ = 0.0f;
    float start_ = 0.0f;
    float end_ = 0.0f;
    float passed_from_ = 0.0f;  // events between here and time_ are due
    bool includes_first_ = true;
    bool has_wrapped_ = false;
    bool sleeps_ = false;  // had no weight lately
};

// Clips on an object, mixed and stepped by hand: each layer mixes up to 16 weighted inputs, and a higher layer wins
// where both drive the same value. Where nothing has weight the last pose stays.
class ClipGraph : public Tracked {
public:
    static constexpr int kInputs = 16;

    ClipGraph(SceneObject& object, int layers);  // adds an animator when the object has none

    // A node belongs to the graph and lives as long, unless it is removed.
    ClipNode* AddClip(AnimationClipPtr clip);
    void RemoveClip(ClipNode* node);

    void Connect(int layer, int input, ClipNode* node);
    void Disconnect(int layer, int input);
    void SetWeight(int layer, int input, float weight);

    // Writes the pose, then calls the events that the nodes have passed. Does nothing while the animator is hidden.
    void Evaluate();

private:
    struct Input {
        ClipNode* node = nullptr;
        float weight = 0.0f;
    };

    Input& At(int layer, int input);

    Ref<Animator> animator_;
    std::vector<Owned<ClipNode>> nodes_;
    std::vector<std::array<Input, kInputs>> layers_;
    Pose pose_;
};

}  // namespace engine
