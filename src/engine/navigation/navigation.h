#pragma once

#include <optional>
#include <vector>

#include "engine/base/maths.h"
#include "engine/scene/component.h"

// Where characters can walk, and the ways there.
//
// The ground is made of all solid colliders that are shown (bodies and what they carry excepted), less what obstacles
// carve out. It lies in tiles; whatever is switched, moved or resized marks the tiles that it touches, and these are
// built anew at the next question. Without a surface in an open scene there is no ground. Areas that don't touch are
// islands.

namespace engine {

namespace navigation {

// All who walk are of one size.
inline constexpr float kAgentRadius = 0.25f;
inline constexpr float kAgentHeight = 0.6f;
inline constexpr float kStepHeight = 0.25f;
inline constexpr float kSlopeLimit = 60.0f;

// The point of the ground that is nearest to `point`, if one lies within `radius`.
std::optional<Vector3> NearestGround(const Vector3& point, float radius);

// No way leads further from here than a few steps, though a slim body may still get away.
bool IsIslet(const Vector3& ground);

}  // namespace navigation

// Says that characters walk in this scene. Colliders need not be below it.
class NavSurface final : public Component {
public:
    // Builds everything anew from what is shown now, at the next question.
    void Rebuild();

    void OnEnabled() override;
    void OnDisabled() override;
};

// Something that stands in the way while it is shown: a box or an upright capsule round its object's origin, turned
// and scaled with it. A collider whose object or whose children have an obstacle leaves the carving to it.
class NavObstacle final : public Component {
public:
    void SetBox(const Vector3& size);
    void SetCapsule(float radius, float height);  // with both round ends

    // What it covers: points round it in the world.
    std::vector<Vector3> Outline() const;

    void OnEnabled() override;
    void OnDisabled() override;
    void Fields(FieldVisitor& visit) override;

private:
    Vector3 size_{1.0f, 1.0f, 1.0f};
    bool is_capsule_ = false;
};

// Finds ways for its object, and never moves it by itself.
class NavAgent final : public Component {
public:
    bool IsOnGround() const;

    // Puts the agent there without its object: the next way begins at that point. It is back at its object when that
    // moves.
    void SetNextPosition(const Vector3& point);

    // Asks for the way to `goal`; its corners are there when the call returns. False when the agent isn't on the
    // ground. A goal that can't be reached gets the way to the nearest point that can.
    bool RequestPath(const Vector3& goal);
    const std::vector<Vector3>& Corners() const { return corners_; }  // the first is where the agent stands

private:
    Vector3 Position() const;

    std::vector<Vector3> corners_;
    std::optional<Vector3> position_;
    unsigned position_version_ = 0;  // of the object's placement when the position was set
};

}  // namespace engine
