#pragma once

#include <exception>
#include <utility>

#include "engine/scene/component.h"

namespace engine {

void ReportHookError(const Component& component, const std::exception& error);

// Calls a hook. What it throws is reported with the component's name, and the caller goes on.
template <class... Parameters, class... Args>
void RunHook(Component& component, void (Component::*hook)(Parameters...), Args&&... args) {
    try {
        (component.*hook)(std::forward<Args>(args)...);
    } catch (const std::exception& error) {
        ReportHookError(component, error);
    }
}

}  // namespace engine
