#include "standin/scenes/area_plan.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <map>
#include <memory>
#include <stdexcept>

#include "catalogue/rsrc_scene.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "standin/layout/layout.h"
#include "standin/names.h"
#include "standin/scenes/plans/reading/plan_reader.h"
#include "standin/shapes.h"

namespace standin {

using engine::Quaternion;
using engine::Vector3;
using Scene = kvatRsrc::RsrcScene::eID;

namespace {

// The floor in the middle of the view, as far from the camera as that keeps from the girl. On a floor at another depth
// the camera would cling to a corner of its limit.
Vector3 SeenFrom(const Vector3& camera) {
    constexpr float kDistanceOfTheFloor = 51.1f;
    return camera + engine::Quaternion::Euler(kFieldView) * Vector3::kForward * kDistanceOfTheFloor;
}

// The areas of a world are loaded together: far enough from each other that no tap in one finds the floor of another,
// and near enough to the origin that single precision draws them well.
Vector3 FreePlace(Scene scene) {
    const int world = WorldOf(engine::NameOf(scene));
    int number = 0;
    for (int before = static_cast<int>(scene) - 1; before >= 0; --before) {
        number += WorldOf(engine::NameOf(static_cast<Scene>(before))) == world ? 1 : 0;
    }
    const float x = 150.0f + 125.0f * static_cast<float>(number / 2 % 2);
    return {number % 2 == 0 ? x : -x, 0.0f, 125.0f * (static_cast<float>(number / 4) - 1.5f)};
}

// The area's own line: where it lies in the world, and its colours.
void ReadHeading(const PlanLine& line, AreaPlan& plan) {
    line.RefuseOthersThan(" from origin seen_from view_angle middle stands sky ground sign ");
    Vector3& root = plan.objects.front().position;
    if (line.Has("origin") || line.Has("seen_from")) {
        root = line.Has("origin") ? line.Values("origin").AsWritten() : SeenFrom(line.Values("seen_from").AsWritten());
    }
    if (line.Has("middle")) {
        plan.middle = line.Values("middle").AsWritten() - root;
    }
    plan.view_angle = line.Number("view_angle", 0.0f);
    for (const std::string_view place : line.List("stands")) {
        plan.stands.push_back(NumbersOf(place).AsWritten());
    }
    for (const std::string_view color : SplitAt(line.Text("sky"), ' ')) {
        plan.sky.push_back(ColorNamed(color));
    }
    plan.ground = ColorNamed(line.Text("ground", "#BE9670"));
    plan.sign = line.Text("sign");
}

void MakePlan(Scene scene, AreaPlan& plan) {
    plan.scene = engine::NameOf(scene);
    plan.objects = ListedObjects(scene);
    plan.objects.front().position = FreePlace(scene);
    const Layout* layout = FindLayout(plan.scene);
    if (layout == nullptr) {
        return ReadPlan(plan, {});
    }
    plan.is_walked = engine::Contains(plan.objects, Thing::NavSurface, &PlannedObject::thing);
    try {
        ReadHeading(PlanLine(layout->root), plan);
    } catch (const std::exception& error) {
        engine::ReportError(fmt::format("{}:{}: {}", layout->file, layout->root.line, error.what()));
    }
    ReadPlan(plan, *layout);
}

// At the beginning of a word: "post" is the end of "hou_post" and not of "signpost".
bool EndsWithWords(std::string_view name, std::string_view end) {
    if (end.empty() || !name.ends_with(end)) {
        return false;
    }
    return name.size() == end.size() || name[name.size() - end.size() - 1] == '_' ||
           (end[0] >= 'A' && end[0] <= 'Z' && end.size() > 2);
}

bool AnswersTo(const AreaPlan& plan, int index, std::string_view path) {
    const std::size_t slash = path.rfind('/');
    if (!EndsWithWords(plan.objects[index].name, path.substr(slash + 1))) {
        return false;
    }
    for (int above = plan.objects[index].parent; slash != path.npos && above >= 0; above = plan.objects[above].parent) {
        if (AnswersTo(plan, above, path.substr(0, slash))) {
            return true;
        }
    }
    return slash == path.npos;
}

void CollectBelow(const AreaPlan& plan, int parent, std::string_view path, std::vector<int>& found) {
    for (const int child : plan.objects[parent].children) {
        if (AnswersTo(plan, child, path)) {
            found.push_back(child);
        }
        CollectBelow(plan, child, path, found);
    }
}

engine::RunStatic<std::map<Scene, std::unique_ptr<AreaPlan>>> s_plans;

}  // namespace

std::vector<int> AreaPlan::FindAll(std::string_view name, int below) const {
    std::vector<int> found;
    CollectBelow(*this, below, name, found);
    // A whole name goes before the same end of longer ones, and a thing before the effects that are called after it.
    const auto keep_if_any = [&found](auto is_better) {
        if (std::ranges::any_of(found, is_better)) {
            std::erase_if(found, std::not_fn(is_better));
        }
    };
    constexpr std::size_t kNumbers = 10;  // "prf_03_02_"
    const std::size_t length = name.substr(name.rfind('/') + 1).size();
    keep_if_any([&](int index) { return objects[index].name.size() == length; });
    keep_if_any([&](int index) { return !objects[index].is_dummy && !objects[index].name.starts_with("tl_"); });
    keep_if_any(
        [&](int index) { return objects[index].thing != Thing::Effect && objects[index].thing != Thing::Mark; });
    keep_if_any([&](int index) { return objects[index].name.size() == kNumbers + length; });
    return found;
}

int AreaPlan::Find(std::string_view name, int near) const {
    std::vector<int> found = FindAll(name, near);
    if (found.empty()) {
        found = FindAll(name);
    }
    if (found.empty()) {
        throw std::runtime_error(fmt::format("nothing in this scene or in the kit is called '{}'", name));
    }
    if (found.size() > 1) {
        const auto path = [this](int index) {
            return fmt::format("{}/{}", objects[objects[index].parent].name, objects[index].name);
        };
        throw std::runtime_error(fmt::format("'{}' may be {} or {}", name, path(found[0]), path(found[1])));
    }
    return found.front();
}

Vector3 AreaPlan::InWorld(const Numbers& place) const {
    const Vector3 point = Base().At(place.Over());
    const Floor* floor = place.HasHeight() ? nullptr : FloorAt(floors, point);
    return objects.front().position + (floor != nullptr ? floor->Lift(FromAbove(point)) : point);
}

Vector3 AreaPlan::PlaceOf(const PlannedObject& object) const {
    Vector3 place = object.position;
    for (int at = object.parent; at >= 0; at = objects[at].parent) {
        const PlannedObject& parent = objects[at];
        place = parent.position + Quaternion::Euler(0.0f, parent.turn, 0.0f) * place;
    }
    return place;
}

Frame AreaPlan::Base() const {
    return Frame::Upright(middle, kTurnAway);
}

const AreaPlan& PlanOf(Scene scene) {
    std::unique_ptr<AreaPlan>& plan = (*s_plans)[scene];
    if (plan == nullptr) {
        plan = std::make_unique<AreaPlan>();
        MakePlan(scene, *plan);
    }
    return *plan;
}

}  // namespace standin
