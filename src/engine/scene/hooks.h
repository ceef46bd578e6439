#pragma once

#include <exception>
#include <utility>

#include "engine/scene/component.h"

namespace engine {

void ReportHookError(const Component& component, const std::exception& error);

// Calls the game on behalf of a component. What that throws is reported with the component's name, and the caller
// goes on.
template <class Call>
void CallGame(const Component& component, Call call) {
    try {
        call();
    } catch (const std::exception& error) {
        ReportHookError(component, error);
    }
}

template <class... Parameters, class... Args>
void RunHook(Component& component, void (Component::*hook)(Parameters...), Args&&... args) {
    CallGame(component, [&] { (component.*hook)(std::forward<Args>(args)...); });
}

}  // namespace engine
