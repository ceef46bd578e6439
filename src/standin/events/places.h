#pragma once

#include <functional>
#include <optional>
#include <string_view>
#include <vector>

#include "standin/events/actors.h"

namespace standin {

// A place of the floor plan, in the world.
using PlaceRule = std::function<engine::Vector3(const Numbers& place)>;

// Whom and where the words of a timeline's lines mean. Everything throws for what it can't find.
class Places {
public:
    Places(engine::SceneObject& root, Actors& actors, PlaceRule rule)
        : root_(root), actors_(actors), rule_(std::move(rule)) {}

    std::vector<Who> Called(std::string_view name) const;
    Place At(std::string_view text) const;  // numbers or a name
    // The same, or a direction in the picture.
    Place Facing(const Who& who, std::string_view text) const;
    // Where somebody stands who has gone there on foot.
    Place ToStandAt(const Who& who, Place place) const;

    // In the world, as far as that is known before the timeline plays.
    static std::optional<engine::Vector3> AsLaidOut(const Place& place);

    static engine::Vector3 WayInWorld(const engine::Vector3& in_picture);  // right, up, away
    // From the directions in which a line moves the object to the object's own.
    engine::Matrix OwnFromWritten(const engine::SceneObject& object, bool is_part) const;

private:
    engine::SceneObject& root_;
    Actors& actors_;
    PlaceRule rule_;  // none in a template
};

}  // namespace standin
