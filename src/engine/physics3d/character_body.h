#pragma once

#include "engine/base/callback.h"
#include "engine/physics3d/collider.h"

namespace engine {

// Where a moving body touched something.
struct BodyContact {
    Vector3 point;
    Vector3 normal;          // away from what was touched
    Vector3 move_direction;  // sideways or straight down: a body goes forward first and then settles
};

// An upright capsule that is moved by code and slides along what is in its way. Rays and volumes meet it like any
// collider. It keeps its skin's width from everything, so its centre lies half the height plus the skin above the
// object's origin. While it is switched off, its object can be placed anywhere.
class CharacterBody final : public Collider {
public:
    float radius() const { return radius_; }
    float height() const { return height_; }  // with both round ends
    const Vector3& centre() const { return centre_; }
    void SetRadius(float radius);
    void SetHeight(float height);
    void SetCentre(const Vector3& centre);

    float slope_limit = 45.0f;  // degrees; what is steeper is a wall
    float step_height = 0.3f;   // what is lower is walked over
    float skin = 0.08f;

    // By a velocity per second for one frame. The body adds the fall that its own weight gives it; the velocity's
    // vertical part doesn't count.
    void MoveAtSpeed(const Vector3& velocity);
    // By a way, without weight.
    void Move(const Vector3& way);

    // Where such a move would bring it from `start`. It stays where it is.
    Vector3 PlaceAfter(const Vector3& start, const Vector3& way) const;

    bool IsGrounded() const { return is_grounded_; }  // the last move ended on something below

    // Every contact, inside the call that moves the body.
    Callback<void(const BodyContact&)> on_contact;

    physics3d::Shape ShapeInWorld() const override;
    void Fields(FieldVisitor& visit) override;

private:
    class Mover;

    std::shared_ptr<const Mover> last_move_;
    Vector3 centre_;
    float radius_ = 0.5f;
    float height_ = 2.0f;
    float fall_speed_ = 0.0f;
    bool is_grounded_ = false;
};

}  // namespace engine
