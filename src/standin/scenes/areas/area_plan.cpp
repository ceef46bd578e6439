#include "standin/scenes/areas/area_plan.h"

#include <algorithm>
#include <array>
#include <map>
#include <memory>

#include "catalogue/rsrc_scene.h"
#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "standin/layout/layout.h"
#include "standin/names.h"
#include "standin/scenes/areas/planner.h"

namespace standin {

using engine::Quaternion;
using engine::Vector3;
using Scene = kvatRsrc::RsrcScene::eID;

namespace {

// Areas whose place in the world is given: by start poses, or by a camera that stays where it is.
struct FixedArea {
    Scene scene;
    Vector3 middle;                    // of the floor, in the world
    std::array<Vector3, 2> kept = {};  // places to stand, in the world
    bool is_at_origin = false;         // the root, which is then a place to stand, too
};

// What a camera at this place has in the middle of its picture on a floor of that height.
constexpr Vector3 SeenFrom(float x, float y, float z, float height = 0.0f) {
    return {x - (y - height) * 1.256f, height, z + (y - height) * 1.192f};
}

constexpr FixedArea kFixedAreas[] = {
    {Scene::scn0302reddor, SeenFrom(29.0f, 37.8f, 4.5f)},
    {Scene::scn0302redbgr, SeenFrom(16.5f, 25.0f, -4.0f)},
    {Scene::scn0302redtmt, SeenFrom(39.0f, 31.0f, -12.0f)},
    {Scene::scn0302redche, SeenFrom(32.0f, 27.0f, -30.0f)},
    {Scene::scn0302redbrd, SeenFrom(18.0f, 30.5f, -27.0f)},
    {Scene::scn0302redapl,
     SeenFrom(49.5f, 27.0f, -10.5f, 1.2477f),
     {Vector3{19.773f, 1.2477f, 19.249f}, Vector3{20.66f, 1.2477f, 18.54f}}},
    {Scene::scn0302redcm0, SeenFrom(30.0f, 29.0f, -45.0f)},
    {Scene::scn0302redcm1, SeenFrom(49.0f, 26.0f, -19.0f)},
    {Scene::scn0303wblzok, {-10.6f, 1.81f, 49.5f}, {Vector3{-9.96f, 1.81f, 47.85f}, Vector3{-9.25f, 1.81f, 47.98f}}},
    {Scene::scn0306mgomgo, {-2.0f, 0.0f, 0.0f}, {Vector3{-3.5f, 0.0f, -0.35f}}, true},
    {Scene::scn0306mgomom, {48.5f, 0.0f, -34.5f}, {Vector3{48.85f, 0.0f, -33.65f}, Vector3{49.0f, 0.0f, -36.9f}}},
    {Scene::scn0326blufrs, {-1.35f, 0.0638f, -62.0f}, {Vector3{-1.35f, 0.0638f, -62.0f}}},
    {Scene::scn0329aduhou, {}, {}, true},
};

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

// Puts the root and the floor into the world. Fills `kept` with what must stay free, seen from the root.
void PlaceRoot(Scene scene, AreaPlan& plan, std::vector<Vector3>& kept) {
    Vector3& root = plan.objects.front().position;
    const auto* fixed = engine::FindIn(kFixedAreas, scene, &FixedArea::scene);
    if (fixed == nullptr) {
        root = FreePlace(scene);
        return;
    }
    if (fixed->is_at_origin) {
        kept.push_back(Vector3::kZero);
    } else {
        root = {fixed->middle.x, 0.0f, fixed->middle.z};
    }
    plan.grid.middle = fixed->middle - root;
    for (const Vector3& point : fixed->kept) {
        if (!(point == Vector3::kZero)) {
            kept.push_back(point - root);
        }
    }
}

// A hand-made layout may give things other places.
struct PlaceSettings {
    Vector3 at;
    Vector3 turn;

    void Fields(engine::FieldVisitor& visit) {
        visit("at", at);
        visit("turn", turn);
    }
};

void TakePlaces(AreaPlan& plan, PlannedObject& object, const LayoutNode& node) {
    std::vector<Setting> settings = node.settings;
    PlaceSettings places{object.position, {0.0f, object.turn, 0.0f}};
    try {
        FieldWriter writer(settings);
        places.Fields(writer);
    } catch (const std::exception&) {
        return;  // reported when the scene is made
    }
    object.position = places.at;
    object.turn = places.turn.y;
    for (const LayoutNode& part : node.parts) {
        for (const int child : object.children) {
            if (plan.objects[child].name == part.name) {
                TakePlaces(plan, plan.objects[child], part);
            }
        }
    }
}

engine::RunStatic<std::map<Scene, std::unique_ptr<AreaPlan>>> s_plans;

}  // namespace

Vector3 AreaGrid::Off(float right, float near) const {
    return middle + kRight * right + kNear * near;
}

Vector3 AreaGrid::At(float column, float row) const {
    return Off((column - static_cast<float>(columns - 1) * 0.5f) * kColumn,
               (row - static_cast<float>(rows - 1) * 0.5f) * kRow);
}

Vector3 AreaPlan::PlaceOf(const PlannedObject& object) const {
    Vector3 place = object.position;
    for (int at = object.parent; at >= 0; at = objects[at].parent) {
        const PlannedObject& parent = objects[at];
        place = parent.position + Quaternion::Euler(0.0f, parent.turn, 0.0f) * place;
    }
    return place;
}

const PlannedObject* AreaPlan::FindThingLike(std::string_view name) const {
    const PlannedObject* best = nullptr;
    int most = 0;
    for (const PlannedObject& object : objects) {
        const bool is_thing = object.thing == Thing::Act || object.thing == Thing::Person ||
                              object.thing == Thing::Cat || object.thing == Thing::Other;
        if (is_thing && object.is_placed) {
            const int likeness = Likeness(name, object.name, scene);
            if (likeness > most) {
                most = likeness;
                best = &object;
            }
        }
    }
    return best;
}

Vector3 AreaPlan::OpenPlace() const {
    const auto start = std::ranges::find_if(
        objects, [](const PlannedObject& object) { return object.is_placed && HasWord(object.name, "Girl"); });
    return start != objects.end() ? PlaceOf(*start)
                                  : objects.front().position + grid.At(static_cast<float>(grid.columns / 2) - 0.5f,
                                                                       static_cast<float>(grid.rows / 2));
}

const AreaPlan& PlanOf(Scene scene) {
    std::unique_ptr<AreaPlan>& plan = (*s_plans)[scene];
    if (plan == nullptr) {
        plan = std::make_unique<AreaPlan>();
        plan->scene = engine::NameOf(scene);
        plan->objects = AreaObjects(scene);
        plan->is_walked = engine::Contains(plan->objects, Thing::NavSurface, &PlannedObject::thing);
        std::vector<Vector3> kept;
        PlaceRoot(scene, *plan, kept);
        PlaceObjects(*plan, kept);
        if (const Layout* layout = FindLayout(plan->scene); layout != nullptr && !layout->root.parts.empty()) {
            TakePlaces(*plan, plan->objects.front(), layout->root.parts.front());
        }
    }
    return *plan;
}

}  // namespace standin
