#pragma once

#include <span>
#include <string_view>

#include "engine/base/maths.h"

namespace engine {
class SceneObject;
}

// The kind of an object follows from its name: a collider of the system, a warp, a mark, a person. Its look and its
// body come from a floor plan; what all objects of a kind have alike comes from DressObject.

namespace standin {

enum class Thing {
    Other,     // nothing is known: an empty object
    Group,     // holds other things
    MapFloor,  // the colliders that make up the ground and its edges
    MapWall,
    MapWallOut,
    MapShielding,
    NavSurface,
    Physics,  // the marker children of an action object
    Touch,
    Sensor,
    NoPut,
    StartVolume,
    WarpVolume,
    ApproachPoint,
    IconOrder,
    Point,  // only its place and direction count: start points, ways, events
    Warp,
    WarpIcon,
    Act,      // something to see, which the girl may act on
    Barrier,  // closes a way while it is shown
    FadeCanvas,
    FadeImage,
    Mark,  // emotions, requests and balloons; hidden at first
    Person,
    Cat,
    Effect,
    Sound,
};
Thing ThingOf(std::string_view name);
bool IsAnimatedChild(std::string_view name);  // what one sees of its parent, and what clips move

struct Dressing {
    // Of the thing, standing on its object's place; zero: the usual size of its kind. The top of a floor is at its
    // object's place.
    engine::Vector3 size;
    // The names of the children that the caller adds afterwards. A marker child is left out when one of its kind is
    // among them.
    std::span<const std::string_view> rows_below;
};

// For a cat that waits to be met, wherever code puts it and however that turns it.
void MakeTouchableAllRound(engine::SceneObject& figure);

// Gives the object what its name asks for: the components with their colliders, and the look of a mark or a figure. An
// object that has a collider already keeps that one: walls bring their own meshes.
void DressObject(engine::SceneObject& object, std::string_view name, const Dressing& dressing = {});

// On the canvas of an area, until a timeline shows it.
void ShowHiddenImage(engine::SceneObject& object);

}  // namespace standin
