/*
 * Keeps an object's offsets apart from its home and rebuilds the transform from both. Getters and
 * setters first go through FindHome, which compares the transform with what was last written here:
 * a difference means that something else moved the object, so the present value becomes the home
 * and the offset starts over.
 */
#include "engine/animation/displacement.h"

#include <utility>

namespace engine {

Displacement& Displacement::Of(SceneObject& object) {
    return *object.GetOrAdd<Displacement>();
}

void Displacement::FindHome() {
    const bool is_first = !std::exchange(has_home_, true);
    const auto follow = [is_first](auto& channel, const auto& now, const Vector3& at_home) {
        // With home 2 and shift 1 along an axis the written value is 3; if other code then sets 5,
        // the home is 5 and the shift 0.
        if (is_first || now != channel.written) {
            channel = {now, now, at_home};
        }
    };
    const Transform& transform = object().transform();
    follow(position_, transform.LocalPosition(), Vector3::kZero);
    follow(rotation_, transform.LocalRotation(), Vector3::kZero);
    follow(scale_, transform.LocalScale(), Vector3::kOne);
}

Vector3 Displacement::Shift() {
    FindHome();
    return position_.away;
}

Vector3 Displacement::Turn() {
    FindHome();
    return rotation_.away;
}

Vector3 Displacement::Growth() {
    FindHome();
    return scale_.away;
}

void Displacement::SetShift(const Vector3& shift) {
    if (shift != Shift()) {
        // Uses the home's rotation, not the current one, so a turn doesn't bend the direction of
        // the shift.
        object().transform().SetLocalPosition(position_.home + rotation_.home * shift);
        // Read back, since FindHome compares with what the transform returns.
        position_ = {position_.home, object().transform().LocalPosition(), shift};
    }
}

void Displacement::SetTurn(const Vector3& degrees) {
    if (degrees != Turn()) {
        object().transform().SetLocalRotation(rotation_.home * Quaternion::Euler(degrees));
        rotation_ = {rotation_.home, object().transform().LocalRotation(), degrees};
    }
}

void Displacement::SetGrowth(const Vector3& factors) {
    if (factors != Growth()) {
        object().transform().SetLocalScale(Scale(scale_.home, factors));
        scale_ = {scale_.home, object().transform().LocalScale(), factors};
    }
}

void Displacement::MoveTo(const Vector3& world) {
    FindHome();
    const SceneObject* parent = object().Parent();
    const Vector3 local = parent != nullptr ? parent->transform().InverseTransformPoint(world) : world;
    // Solves the formula in SetShift for the shift.
    SetShift(rotation_.home.Inverse() * (local - position_.home));
}

}  // namespace engine
