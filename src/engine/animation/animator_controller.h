#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/animation/animation_clip.h"

// The state machine of an animator as data:
//
//     auto door = std::make_shared<AnimatorController>();
//     door->states = {{"closed", closed}, {"open", open}};                       // the first one is the entry
//     door->parameters = {{"open", ParameterKind::Trigger}};
//     door->transitions = {{.from = "closed", .to = "open", .conditions = {{"open"}}}};

namespace engine {

enum class ParameterKind { Bool, Int, Trigger };

struct AnimatorParameter {
    std::string name;
    ParameterKind kind = ParameterKind::Bool;
    int value = 0;  // at the start; a bool or trigger is set when it isn't 0
};

struct AnimatorCondition {
    enum class Test { IsSet, IsNotSet, Equals, Differs, Greater, Less };

    std::string parameter;
    Test test = Test::IsSet;
    int value = 0;
};

struct AnimatorState {
    std::string name;
    AnimationClipPtr clip = nullptr;  // none: drives nothing, and counts as one second long
    float speed = 1.0f;
};

struct AnimatorTransition {
    std::string from = "";  // empty: from every state but `to`
    std::string to;
    std::vector<AnimatorCondition> conditions = {};  // all of them; a trigger is used up
    float exit_time = -1.0f;                         // in lengths of the state's clip: not before; below 0: at any time
    float blend = 0.0f;                              // seconds of cross-fade
};

class AnimatorController : public Tracked {
public:
    std::string name;
    std::vector<AnimatorParameter> parameters;
    std::vector<AnimatorState> states;            // the first one is the entry
    std::vector<AnimatorTransition> transitions;  // the first that applies is taken
};

using AnimatorControllerPtr = std::shared_ptr<AnimatorController>;

}  // namespace engine
