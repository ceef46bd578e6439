#pragma once

#include "engine/base/maths.h"

namespace standin {

// Where something is and how it is turned and stretched, seen from the root of its area. Along its own axes x is to the
// right, y up and z away.
struct Frame {
    engine::Vector3 origin;
    engine::Vector3 x = {1.0f, 0.0f, 0.0f};
    engine::Vector3 y = {0.0f, 1.0f, 0.0f};
    engine::Vector3 z = {0.0f, 0.0f, 1.0f};
    float turn = 0.0f;  // about the upright, in degrees

    engine::Vector3 Along(const engine::Vector3& way) const { return x * way.x + y * way.y + z * way.z; }
    engine::Vector3 At(const engine::Vector3& place) const { return origin + Along(place); }
    engine::Vector3 Size() const { return {x.Length(), y.Length(), z.Length()}; }

    Frame Moved(const engine::Vector3& place) const { return {At(place), x, y, z, turn}; }
    Frame Stretched(const engine::Vector3& by) const { return {origin, x * by.x, y * by.y, z * by.z, turn}; }
    Frame Turned(const engine::Vector3& degrees) const {
        const engine::Quaternion by = engine::Quaternion::Euler(degrees);
        return {origin, Along(by * engine::Vector3::kRight), Along(by * engine::Vector3::kUp),
                Along(by * engine::Vector3::kForward), turn + degrees.y};
    }

    // Objects are only moved and turned: what is stretched or tilted is so in their meshes.
    static Frame Upright(const engine::Vector3& origin, float turn) { return Frame{origin}.Turned({0.0f, turn, 0.0f}); }
    engine::Vector3 WayInside(const engine::Vector3& way) const { return {Dot(way, x), Dot(way, y), Dot(way, z)}; }
    engine::Vector3 Inside(const engine::Vector3& place) const { return WayInside(place - origin); }
    Frame Inside(const Frame& other) const {
        return {Inside(other.origin), WayInside(other.x), WayInside(other.y), WayInside(other.z), other.turn - turn};
    }
};

}  // namespace standin
