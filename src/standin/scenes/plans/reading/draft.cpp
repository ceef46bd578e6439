/*
 * Grows an area's plan while its lines are read, holding objects and furnishings in step so that
 * one index serves both. Poses are kept as seen from the root until Finish, which has to come last
 * because it turns them into places below each parent.
 */
#include "standin/scenes/plans/reading/draft.h"

namespace standin {

using engine::Vector3;

Draft::Draft(AreaPlan& plan) : plan_(plan) {
    plan_.furnishings.resize(plan_.objects.size());
    furnishing(0).pose = Frame{};
}

// Climbs to the nearest ancestor with a pose; the root's, set in the constructor, ends the climb.
Frame Draft::PoseOf(int index) const {
    while (!plan_.furnishings[index].pose) {
        index = plan_.objects[index].parent;
    }
    return *plan_.furnishings[index].pose;
}

Vector3 Draft::OnFloor(Vector3 place) const {
    const Floor* floor = FloorAt(plan_.floors, place);
    return floor != nullptr ? floor->Lift(FromAbove(place)) : place;
}

int Draft::Add(int parent, std::string_view name) {
    const auto index = static_cast<int>(plan_.objects.size());
    object(parent).children.push_back(index);
    plan_.objects.push_back({.name = plan_.own_names.emplace_back(name), .parent = parent});
    plan_.furnishings.emplace_back();
    return index;
}

int Draft::Provide(int parent, std::string_view name) {
    for (const int child : object(parent).children) {
        if (object(child).name == name && !object(child).is_placed) {
            return child;
        }
    }
    const int index = Add(parent, name);
    object(index).thing = ThingOf(name);
    return index;
}

void Draft::Put(int index, const Frame& pose, const Vector3& size) {
    // Just origin and turn survive here, so callers fold any stretch into `size`.
    furnishing(index).pose = Frame::Upright(pose.origin, pose.turn);
    object(index).size = size;
    object(index).is_placed = true;
}

int Draft::AddMarker(int parent, std::string_view name, const Frame& pose, const Vector3& size) {
    const int index = Provide(parent, name);
    Put(index, pose, size);
    return index;
}

void Draft::Finish() {
    // Object 0 is the root. One never put borrows its parent's pose and so lands on its parent.
    for (int index = 1; index < std::ssize(plan_.objects); ++index) {
        const Frame local = PoseOf(object(index).parent).Inside(PoseOf(index));
        object(index).position = local.origin;
        object(index).turn = local.turn;
    }
}

}  // namespace standin
