#pragma once

#include <string>
#include <string_view>

#include "standin/scenes/area_plan.h"

namespace standin {

inline constexpr std::string_view kBodyName = "prf_FieldObjectColliderPhysics";
inline constexpr std::string_view kWallName = "prf_FieldObjectColliderMapWall";
inline constexpr std::string_view kOuterWallName = "prf_FieldObjectColliderMapWallOut";
inline constexpr std::string_view kFloorName = "prf_FieldObjectColliderMapFloor";
inline constexpr std::string_view kPlacePointName = "place_point";
inline constexpr std::string_view kLandingName = "landing";

// An area's plan while its lines are read. Objects go by their numbers, and all places are seen from the root, so that
// a line can put an object anywhere, whatever lies above it in the scene's tree.
class Draft {
public:
    explicit Draft(AreaPlan& plan);

    AreaPlan& plan() { return plan_; }
    PlannedObject& object(int index) { return plan_.objects[index]; }
    Furnishing& furnishing(int index) { return plan_.furnishings[index]; }

    Frame PoseOf(int index) const;
    engine::Vector3 OnFloor(engine::Vector3 place) const;  // as it is over the void

    int Add(int parent, std::string_view name);
    // A child that the lists name so and that has no place yet, else a new one.
    int Provide(int parent, std::string_view name);
    void Put(int index, const Frame& pose, const engine::Vector3& size = {});
    int AddMarker(int parent, std::string_view name, const Frame& pose, const engine::Vector3& size = {});

    void Finish();  // tells each object its place below its parent

private:
    AreaPlan& plan_;
};

}  // namespace standin
