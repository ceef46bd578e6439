/*
 * Runs animation state machines frame by frame. Animators list themselves when first enabled, and
 * StepAnimators walks that shared list. Each step advances the playing state and the one that
 * fades out, gathers their clip events, takes the transitions that apply, mixes both states into
 * one pose, writes it and only then calls the events. The playing states are pointers into the
 * controller's state list, so they are valid only while that controller lives and its list isn't
 * changed.
 */
#include "engine/animation/animator.h"

#include <algorithm>
#include <functional>

#include "engine/animation/animation.h"
#include "engine/base/run_static.h"
#include "engine/run/clock.h"
#include "engine/scene/hooks.h"

namespace engine {

namespace {

RunStatic<std::vector<Ref<Animator>>> s_shown_animators;

const AnimatorState* FindState(const AnimatorController& controller, std::string_view name) {
    const auto state = std::ranges::find(controller.states, name, &AnimatorState::name);
    return state != controller.states.end() ? &*state : nullptr;
}

bool Holds(const AnimatorCondition& condition, int value) {
    using enum AnimatorCondition::Test;
    switch (condition.test) {
        case IsSet:
            return value != 0;
        case IsNotSet:
            return value == 0;
        case Equals:
            return value == condition.value;
        case Differs:
            return value != condition.value;
        case Greater:
            return value > condition.value;
        case Less:
            return value < condition.value;
    }
    return false;
}

}  // namespace

void animation::StepAnimators() {
    // A hook may show further animators: they are stepped too.
    auto& shown = *s_shown_animators;
    // An index stays good when a step appends and the vector moves its storage, where an iterator
    // would not.
    for (std::size_t i = 0; i < shown.size(); ++i) {
        if (Animator* animator = shown[i].get()) {
            const Pin pin(animator);
            animator->Step();
        }
    }
    std::erase(shown, nullptr);
}

void CallClipEvents(Ref<SceneObject> object, const std::vector<ClipEvent>& events) {
    for (const ClipEvent& event : events) {
        if (!object) {
            return;
        }
        const std::vector<Ref<Component>> components(object->Components().begin(), object->Components().end());
        for (const Ref<Component>& component : components) {
            if (component) {
                const Pin pin(component.get());
                RunHook(*component, &Component::OnClipEvent, event);
            }
        }
    }
}

double Animator::Playing::Length() const {
    return state != nullptr && state->clip != nullptr ? state->clip->length : 1.0;
}

void Animator::Playing::Advance(double seconds) {
    if (state != nullptr) {
        time += seconds * state->speed;
    }
}

void Animator::Playing::CollectEvents(std::vector<ClipEvent>& events) {
    if (state != nullptr && state->clip != nullptr) {
        state->clip->CollectEvents(std::exchange(passed, time), time, events);
    }
}

// The copy shares the controller, but has no state, parameter values or list entry yet: its own
// OnEnabled starts and lists it.
Animator::Animator(const Animator& other)
    : Component(other),
      speed(other.speed),
      keeps_state_while_hidden(other.keeps_state_while_hidden),
      controller_(other.controller_) {}

void Animator::Fields(FieldVisitor& visit) {
    visit("speed", speed);
    visit("keeps_state_while_hidden", keeps_state_while_hidden);
}

void Animator::OnEnabled() {
    if (!keeps_state_while_hidden) {
        values_.clear();
    }
    if (!keeps_state_while_hidden || now_.state == nullptr) {
        Begin();
    }
    if (!std::exchange(is_listed_, true)) {
        s_shown_animators->emplace_back(this);
    }
}

void Animator::SetController(AnimatorControllerPtr controller) {
    // These point into the old controller's states, so they are emptied before it is let go.
    now_ = before_ = {};
    blend_left_ = 0.0f;
    values_.clear();
    controller_ = std::move(controller);
    if (IsActiveAndEnabled()) {
        Begin();
    }
}

int* Animator::ValueOf(std::string_view parameter) {
    if (controller_ == nullptr) {
        return nullptr;
    }
    const auto& parameters = controller_->parameters;
    // Filled on first use with the parameters' first values, and again whenever the number of
    // parameters has changed, which drops the values set so far.
    if (values_.size() != parameters.size()) {
        values_.clear();
        for (const AnimatorParameter& each : parameters) {
            values_.push_back(each.value);
        }
    }
    const auto found = std::ranges::find(parameters, parameter, &AnimatorParameter::name);
    return found != parameters.end() ? &values_[static_cast<std::size_t>(found - parameters.begin())] : nullptr;
}

void Animator::SetParameter(std::string_view name, int value) {
    if (int* parameter = ValueOf(name)) {
        *parameter = value;
    }
}

void Animator::Begin() {
    if (controller_ != nullptr && !controller_->states.empty()) {
        Enter(controller_->states.front(), 0.0f, 0.0f);
        just_entered_ = true;
    }
}

void Animator::Play(std::string_view state, float normalized_time) {
    if (controller_ != nullptr) {
        if (const AnimatorState* found = FindState(*controller_, state)) {
            Enter(*found, normalized_time, 0.0f);
            just_entered_ = true;
        }
    }
}

void Animator::Restart() {
    Play(StateName());
}

// With a blend the current state becomes the fading one, and a state that was still fading is
// dropped; without one nothing fades. now_ gets its state first because Length reads it: 0.5 into
// a 4 second clip gives time 2.
void Animator::Enter(const AnimatorState& state, float normalized_time, float blend) {
    before_ = blend > 0.0f ? std::move(now_) : Playing();
    blend_time_ = blend_left_ = blend;
    now_ = {.state = &state, .binding = pose_.Bind(object(), state.clip)};
    now_.time = normalized_time * now_.Length();
    // From the start, -1 lets the first span include an event at time 0. Entered later, the span
    // begins where the state does, and earlier events are skipped.
    now_.passed = normalized_time > 0.0f ? now_.time : -1.0;
}

bool Animator::Applies(const AnimatorTransition& transition) {
    if (transition.from.empty() ? now_.state->name == transition.to : now_.state->name != transition.from) {
        return false;
    }
    // Time runs on past the end of the clip, so an exit time of 1.5 on a 2 second clip waits for 3
    // seconds.
    if (transition.exit_time >= 0.0f && now_.time < transition.exit_time * now_.Length()) {
        return false;
    }
    return std::ranges::all_of(transition.conditions, [this](const AnimatorCondition& condition) {
        const int* value = ValueOf(condition.parameter);
        return value != nullptr && Holds(condition, *value);
    });
}

void Animator::TakeTransitions() {
    // One change may lead to the next; a circle ends after one round.
    for (std::size_t taken = 0; taken < controller_->states.size(); ++taken) {
        const auto& transitions = controller_->transitions;
        const auto transition = std::ranges::find_if(transitions, std::bind_front(&Animator::Applies, this));
        // An unknown target ends the search here: no trigger is used up and no later transition is
        // tried.
        const AnimatorState* next = transition != transitions.end() ? FindState(*controller_, transition->to) : nullptr;
        if (next == nullptr) {
            return;
        }
        for (const AnimatorCondition& condition : transition->conditions) {
            const auto& parameters = controller_->parameters;
            // Applies has found a value for every condition, so the parameter exists.
            const auto used = std::ranges::find(parameters, condition.parameter, &AnimatorParameter::name);
            // Spent triggers go back to 0 before the next round, so one trigger doesn't carry the
            // machine through two transitions that both wait for it to be set.
            if (used->kind == ParameterKind::Trigger) {
                SetParameter(condition.parameter, 0);
            }
        }
        Enter(*next, 0.0f, transition->blend);
    }
}

void Animator::Step() {
    if (!IsActiveAndEnabled() || now_.state == nullptr) {
        return;
    }
    const AnimatorControllerPtr controller = controller_;  // an event may take it off
    std::vector<ClipEvent> events;
    if (!std::exchange(just_entered_, false)) {
        const double seconds = static_cast<double>(clock::FrameTime()) * speed;
        now_.Advance(seconds);
        before_.Advance(seconds);
        // The fade runs at the animator's speed, not the state's: at speed 2 a 0.4 second blend
        // takes 0.2 seconds.
        blend_left_ = std::max(0.0f, blend_left_ - static_cast<float>(seconds));
    }
    // Before the transitions, since Enter overwrites before_ and with it the events it has yet to
    // tell.
    before_.CollectEvents(events);
    now_.CollectEvents(events);  // also the last ones of a state that is left now
    TakeTransitions();
    // Without a transition this span is empty; after one it covers the new state's time 0.
    now_.CollectEvents(events);

    // With 0.1 of a 0.4 second blend left, the old state weighs 0.25 and the new one 0.75.
    const float old_weight = blend_left_ > 0.0f ? blend_left_ / blend_time_ : 0.0f;
    pose_.Begin();
    pose_.Add(before_.binding, before_.time, old_weight);
    pose_.Add(now_.binding, now_.time, 1.0f - old_weight);
    // Taken before Write, whose hooks may destroy the object; after Write only locals are used.
    const Ref<SceneObject> animated = &object();
    pose_.Write();
    CallClipEvents(animated, events);
}

const std::string& Animator::StateName() const {
    static const std::string none;
    return now_.state != nullptr ? now_.state->name : none;
}

float Animator::NormalizedTime() const {
    return static_cast<float>(now_.time / now_.Length());
}

std::string Animator::ClipName() const {
    return now_.state != nullptr && now_.state->clip != nullptr ? now_.state->clip->name : "";
}

}  // namespace engine
