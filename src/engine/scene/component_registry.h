#pragma once

#include <span>
#include <string_view>

#include "engine/scene/scene_object.h"

// Component classes by name: whoever builds objects from data attaches components without knowing their classes.
// The lists are handed in when a run begins: the engine's own in run/engine_components.cpp, the game's by the game:
//
//     constexpr engine::ComponentClass kComponents[] = {
//         engine::ComponentNamed<Lock>("Lock"),
//         engine::ComponentNamed<Door>("Door"),
//     };
//     engine::RegisterComponents(kComponents);

namespace engine {

struct ComponentClass {
    std::string_view name;
    Component* (*add)(SceneObject& object);
    Component* (*find)(const SceneObject& object);  // the first on the object; none when it has none
};

template <class T>
constexpr ComponentClass ComponentNamed(std::string_view name) {
    return {name, [](SceneObject& object) -> Component* { return object.Add<T>(); },
            [](const SceneObject& object) -> Component* { return object.Get<T>(); }};
}

// The list must stay for the whole run. A name that is there already takes the new class.
void RegisterComponents(std::span<const ComponentClass> classes);

// None for a name that nobody has registered. The engine's own classes are there from the start.
const ComponentClass* FindComponentClass(std::string_view name);

}  // namespace engine
