#pragma once

#include <deque>
#include <string>
#include <string_view>
#include <vector>

#include "catalogue/ids.h"
#include "engine/base/maths.h"
#include "standin/scenes/area_objects.h"
#include "standin/scenes/plans/floors/floors.h"
#include "standin/scenes/plans/furnishing.h"
#include "standin/scenes/plans/plan_line.h"

// What stands where in an area, as its layout says. A scene that the game never loads has none: its listed objects are
// there, without places. Whoever needs a place (the start poses of timelines) can ask without making the scene.

namespace standin {

// Below the root, what nobody listed and nothing ever moves.
inline constexpr std::string_view kSceneryName = "scenery";
inline constexpr std::string_view kGroundName = "ground";
inline constexpr std::string_view kSheerName = "sheer";

struct AreaPlan {
    std::string_view scene;
    engine::Vector3 middle;              // the plan's 0 0, seen from the root
    bool is_walked = false;              // else it is a view behind others
    std::vector<PlannedObject> objects;  // parents before their children, siblings in order; the first is the root

    std::vector<engine::Vector3> stands;  // where code puts somebody, in the world
    std::string sign;                     // its label on the map
    float view_angle = 0.0f;              // of a camera that code holds still here; 0: it follows the girl

    std::vector<Furnishing> furnishings;  // one for each object
    std::vector<Floor> floors;
    std::vector<engine::Color> sky;  // from above to below; none: the world's background shows
    engine::Color ground;
    std::deque<std::string> own_names;  // of the objects that no list names

    // By the end of its name ("post"), perhaps after that of something above it ("gate/leaf"). Those below `near` come
    // first. Throws unless there is exactly one.
    int Find(std::string_view name, int near = 0) const;
    std::vector<int> FindAll(std::string_view name, int below = 0) const;

    Frame Base() const;  // the plan's 0 0 with the camera's directions, seen from the root
    // A place of the plan; without a height, on the floor that is there.
    engine::Vector3 InWorld(const Numbers& place) const;
    engine::Vector3 PlaceOf(const PlannedObject& object) const;  // in the world
};

// Kept for the run.
const AreaPlan& PlanOf(kvatRsrc::RsrcScene::eID scene);

}  // namespace standin
