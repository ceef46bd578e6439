#pragma once

#include <span>
#include <string_view>

#include "engine/base/maths.h"

namespace engine {
class SceneObject;
}

// What an object of a scene or template is follows from its name. Whoever lays out a scene makes the objects, puts
// them in their places, and calls DressObject for each, parents before their children:
//
//     SceneObject* post = SceneObject::Create("prf_03_02_act_ltu_post", group, Keep::Local);
//     const std::string_view rows[] = {"prf_FldStgActionIconOrder"};
//     DressObject(*post, {.rows_below = rows});

namespace standin {

enum class Thing {
    Other,       // nothing is known: an empty object
    Group,       // holds other things
    Background,  // the look of an area or of a piece of it
    MapFloor,    // the colliders that make up the ground and its edges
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
    bool can_act = true;             // false: only something to see, without the parts of an action object
    bool is_solid = true;            // false for what she stands on
    bool has_approach_point = true;  // false: she acts from where she stands
    bool is_dummy = false;           // a hidden figure that timelines bind
};

// For a cat that waits to be met, wherever code puts it and however that turns it.
void MakeTouchableAllRound(engine::SceneObject& figure);

// Gives the object what its name asks for: the components with their colliders, its look, and the marker children of an
// action object. An object that has a collider already keeps that one: walls bring their own meshes.
void DressObject(engine::SceneObject& object, const Dressing& dressing = {});

// On the canvas of an area, until a timeline shows it.
void ShowHiddenImage(engine::SceneObject& object);

}  // namespace standin
