/*
 * Maps names to pointers into the registered lists; neither the entries nor the characters of
 * their names are copied, so a lookup reads the memory that the caller handed in.
 */
#include "engine/scene/component_registry.h"

#include <unordered_map>

#include "engine/base/run_static.h"

namespace engine {

namespace {

RunStatic<std::unordered_map<std::string_view, const ComponentClass*>> s_classes;

}  // namespace

void RegisterComponents(std::span<const ComponentClass> classes) {
    for (const ComponentClass& type : classes) {
        (*s_classes)[type.name] = &type;
    }
}

const ComponentClass* FindComponentClass(std::string_view name) {
    const auto found = s_classes->find(name);
    return found != s_classes->end() ? found->second : nullptr;
}

}  // namespace engine
