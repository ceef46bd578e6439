#pragma once

#include <string_view>
#include <vector>

#include "catalogue/ids.h"
#include "engine/base/maths.h"
#include "standin/scenes/areas/area_objects.h"

// What stands where in an area. Everything follows from the scene's list of objects, so that whoever needs a place
// (the start poses of timelines) can ask without making the scene.

namespace standin {

// The floor's cells. Its axes are the field camera's: columns run to the right of the picture, rows towards the camera.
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

    engine::Vector3 PlaceOf(const PlannedObject& object) const;  // in the world
    // The placed thing whose name has most in common with another name; none when nothing has.
    const PlannedObject* FindThingLike(std::string_view name) const;
    // Where she may stand when nothing else is known.
    engine::Vector3 OpenPlace() const;
};

// Kept for the run.
const AreaPlan& PlanOf(kvatRsrc::RsrcScene::eID scene);

}  // namespace standin
