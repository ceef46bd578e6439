#include "standin/events/names_in_lines.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <tuple>

#include "engine/picture/renderer.h"
#include "standin/scenes/plans/plan_line.h"

namespace standin {

using engine::SceneObject;

namespace {

// The larger, the more it is meant.
auto ClaimOf(const SceneObject& object, std::string_view end) {
    const std::string& name = object.name();
    const bool is_whole_word = name.size() == end.size() || name[name.size() - end.size() - 1] == '_';
    const bool is_double = object.Parent()->name() == "dummy";
    return std::tuple(is_whole_word, HasLook(object), !is_double, name.starts_with("prf_"), name == end);
}

std::vector<SceneObject*> Below(const SceneObject& parent, std::string_view end) {
    std::vector<SceneObject*> found = parent.AllBelow();
    // Timelines are called after what they are about.
    std::erase_if(found, [end](const SceneObject* object) {
        return !object->name().ends_with(end) || object->name().starts_with("tl_");
    });
    if (found.empty()) {
        throw std::runtime_error(fmt::format("nothing in {} is called '{}'", parent.name(), end));
    }
    const auto claim_of = [end](const SceneObject* object) { return ClaimOf(*object, end); };
    const SceneObject* best = std::ranges::max(found, {}, claim_of);
    std::erase_if(found, [&](const SceneObject* object) { return claim_of(object) != claim_of(best); });
    for (const SceneObject* other : found) {
        if (other->name() != best->name()) {
            throw std::runtime_error(fmt::format("'{}' may be {} or {}", end, best->name(), other->name()));
        }
    }
    return found;
}

// Markers, such as the place of its icon, don't count.
float TopOf(const SceneObject& object) {
    float top = -HUGE_VALF;
    for (const engine::Renderer* renderer : object.GetAll<engine::Renderer>()) {
        top = std::max(top, renderer->WorldBounds().Max().y);
    }
    for (const SceneObject* child : object.Children()) {
        top = child->IsActiveSelf() ? std::max(top, TopOf(*child)) : top;
    }
    return top;
}

}  // namespace

std::vector<SceneObject*> ObjectsCalled(SceneObject& root, std::string_view name) {
    std::vector<SceneObject*> found = {&root};
    for (const std::string_view step : SplitAt(name, '/')) {
        if (step == "it") {
            continue;
        }
        std::vector<SceneObject*> next;
        for (const SceneObject* parent : found) {
            std::ranges::copy(Below(*parent, step), std::back_inserter(next));
        }
        found = std::move(next);
    }
    return found;
}

bool HasLook(const SceneObject& object) {
    return object.GetInTree<engine::Renderer>() != nullptr;
}

float HeightOf(const SceneObject& object) {
    return std::max(TopOf(object) - object.transform().Position().y, 0.0f);
}

}  // namespace standin
