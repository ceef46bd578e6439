#include "standin/events/places.h"

#include <stdexcept>

#include "engine/base/lists.h"
#include "standin/events/names_in_lines.h"
#include "standin/shapes.h"

namespace standin {

using engine::Matrix;
using engine::Quaternion;
using engine::SceneObject;
using engine::Vector3;

namespace {

constexpr float kAtArmsLength = 0.9f;
constexpr const char* kWhereSheStands = "prf_FiledObjectApproachPoint";
constexpr const char* kWhereHerCatStands = "prf_FiledObjectApproachPointPartner";

struct Direction {
    std::string_view name;
    Vector3 way;
};
constexpr Direction kDirections[] = {{"left", {-1.0f, 0.0f, 0.0f}},
                                     {"right", {1.0f, 0.0f, 0.0f}},
                                     {"away", {0.0f, 0.0f, 1.0f}},
                                     {"camera", {0.0f, 0.0f, -1.0f}}};

Quaternion AsTheCameraLooks() {
    return Quaternion::Euler(0.0f, kTurnAway, 0.0f);
}

}  // namespace

std::vector<Who> Places::Called(std::string_view name) const {
    if (name == "girl" || name == "cat") {
        return {name == "girl" ? actors_.Girl() : actors_.Partner()};
    }
    std::vector<Who> all;
    for (SceneObject* object : ObjectsCalled(root_, name)) {
        all.push_back({object});
    }
    return all;
}

Place Places::At(std::string_view text) const {
    if (text.find_first_not_of("-.0123456789 ") != text.npos) {
        return {Called(text).front()};
    }
    if (rule_ == nullptr) {
        throw std::runtime_error("a template has no floor plan: name an object, or 'slide'");
    }
    return {.offset = rule_(NumbersOf(text))};
}

Place Places::Facing(const Who& who, std::string_view text) const {
    const Direction* direction = engine::FindIn(kDirections, text, &Direction::name);
    return direction != nullptr ? Place{who, WayInWorld(direction->way)} : At(text);
}

Place Places::ToStandAt(const Who& who, Place place) const {
    if (!place.anchor.IsSomebody() || place.offset != Vector3::kZero) {
        return place;
    }
    if (!Actors::IsFigure(place.anchor)) {
        const SceneObject& thing = *place.anchor.object;
        SceneObject* point = actors_.IsPartner(who) ? thing.FindChild(kWhereHerCatStands) : nullptr;
        point = point != nullptr ? point : thing.FindChild(kWhereSheStands);
        if (point != nullptr || !HasLook(thing)) {
            return point != nullptr ? Place{{point}} : place;
        }
    }
    place.short_of = kAtArmsLength;
    return place;
}

std::optional<Vector3> Places::AsLaidOut(const Place& place) {
    if (place.anchor.lead) {
        return std::nullopt;
    }
    return place.offset + (place.anchor.object ? place.anchor.object->transform().Position() : Vector3::kZero);
}

Vector3 Places::WayInWorld(const Vector3& in_picture) {
    return AsTheCameraLooks() * in_picture;
}

Matrix Places::OwnFromWritten(const SceneObject& object, bool is_part) const {
    if (is_part || rule_ == nullptr) {
        return {};
    }
    return Matrix::FromPose({}, object.transform().Rotation().Inverse() * AsTheCameraLooks(), Vector3::kOne);
}

}  // namespace standin
