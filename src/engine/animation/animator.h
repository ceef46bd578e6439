#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/animator_controller.h"
#include "engine/animation/pose.h"
#include "engine/scene/component.h"

namespace engine {

// Moves its object and everything below by clips. By itself it runs the state machine of its controller; without
// one it does nothing, and a clip graph or a timeline drives the object.
//
// Showing it starts the entry state with the parameters' first values. A parameter that a frame hook sets has
// changed the state by the next frame.
class Animator final : public Component {
public:
    Animator() = default;
    explicit Animator(AnimatorControllerPtr controller) : controller_(std::move(controller)) {}
    Animator(const Animator& other);

    float speed = 1.0f;
    bool keeps_state_while_hidden = false;

    const AnimatorControllerPtr& controller() const { return controller_; }
    void SetController(AnimatorControllerPtr controller);  // none takes the state machine off

    // Unknown names are passed over.
    void SetTrigger(std::string_view name) { SetParameter(name, 1); }
    void ResetTrigger(std::string_view name) { SetParameter(name, 0); }
    void SetBool(std::string_view name, bool value) { SetParameter(name, value ? 1 : 0); }
    void SetInt(std::string_view name, int value) { SetParameter(name, value); }

    // From this time on, in lengths of the state's clip.
    void Play(std::string_view state, float normalized_time = 0.0f);
    void Restart();  // the current state

    // The current state: during a cross-fade the one that it leads to.
    const std::string& StateName() const;  // empty without a state machine
    float NormalizedTime() const;          // 1 or more once played through
    std::string ClipName() const;

    void OnEnabled() override;
    void Fields(FieldVisitor& visit) override;

    void Step();  // called by the frame

private:
    // A state that plays; none before the first.
    struct Playing {
        const AnimatorState* state = nullptr;
        double time = 0.0;
        double passed = 0.0;  // events up to here are told
        ClipBinding binding;

        double Length() const;
        void Advance(double seconds);
        void CollectEvents(std::vector<ClipEvent>& events);
    };

    int* ValueOf(std::string_view parameter);  // none for an unknown one
    void SetParameter(std::string_view name, int value);
    void Begin();  // at the entry
    void Enter(const AnimatorState& state, float normalized_time, float blend);
    void TakeTransitions();
    bool Applies(const AnimatorTransition& transition);

    AnimatorControllerPtr controller_;
    std::vector<int> values_;  // of the parameters; empty until one is asked for
    Pose pose_;
    Playing now_;
    Playing before_;  // fades out during a transition
    float blend_time_ = 0.0f;
    float blend_left_ = 0.0f;
    bool just_entered_ = false;  // shown once at the time it starts with, then it moves on
    bool is_listed_ = false;     // among the animators that the frame steps
};

// Tells the object's components what its clips have passed. They may destroy it.
void CallClipEvents(Ref<SceneObject> object, const std::vector<ClipEvent>& events);

}  // namespace engine
