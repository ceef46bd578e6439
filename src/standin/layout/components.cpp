/*
 * Adds components by their registered names, counts the names nobody knows, and sets single fields
 * by sending a FieldWriter with one setting through the component's Fields.
 */
#include "standin/layout/components.h"

#include "engine/base/run_static.h"
#include "engine/scene/component_registry.h"
#include "standin/layout/field_writer.h"

namespace standin {

namespace {

struct LeftOut {
    std::map<std::string, int> counts;
};
engine::RunStatic<LeftOut> s_left_out;

}  // namespace

engine::Component* AddNamed(engine::SceneObject& object, std::string_view name) {
    if (const engine::ComponentClass* type = engine::FindComponentClass(name)) {
        return type->add(object);
    }
    ++s_left_out->counts[std::string(name)];
    return nullptr;
}

const std::map<std::string, int>& LeftOutComponents() {
    return s_left_out->counts;
}

void SetField(engine::Component& component, std::string name, std::string value) {
    std::vector<Setting> settings = {{std::move(name), std::move(value)}};
    FieldWriter writer(settings);
    component.Fields(writer);
}

void SetObject(engine::Component& component, std::string name, engine::SceneObject* target) {
    // The word "target" is a mere filler: the finder ignores it and returns the pointer. A null
    // pointer makes the writer throw if the field exists.
    std::vector<Setting> settings = {{std::move(name), "target"}};
    FieldWriter writer(settings, [target](std::string_view) { return target; });
    component.Fields(writer);
}

}  // namespace standin
