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

// What stands where in an area. It is read from the area's layout, or guessed from the scene's list of objects while
// there is none. Whoever needs a place (the start poses of timelines) can ask without making the scene.

namespace standin {

// The cells of a guessed floor. Its axes are the field camera's: columns run to the right of the picture, rows towards
// the camera.
struct AreaGrid {
    static constexpr engine::Vector3 kRight = {0.6884f, 0.0f, 0.7254f};
    static constexpr engine::Vector3 kNear = {0.7254f, 0.0f, -0.6884f};
    static constexpr float kColumn = 2.2f;
    static constexpr float kRow = 2.4f;

    int columns = 5;
    int rows = 4;
    engine::Vector3 middle;  // of the floor, seen from the area's root

    float Width() const { return static_cast<float>(columns) * kColumn; }
    float Depth() const { return static_cast<float>(rows) * kRow; }
    // The middle of a cell; halves are the lines between.
    engine::Vector3 At(float column, float row) const;
    // From the middle: to the right, and towards the camera.
    engine::Vector3 Off(float right, float near) const;
};

struct AreaPlan {
    std::string_view scene;
    AreaGrid grid;
    bool is_walked = false;              // else it is a view behind others
    int scenery_rings = 0;               // round the floor
    std::vector<PlannedObject> objects;  // parents before their children, siblings in order; the first is the root

    std::vector<engine::Vector3> stands;  // where code puts somebody, in the world
    std::string sign;                     // its label on the map

    // Of an area that is laid out by hand.
    bool is_laid_out = false;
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
