#include "engine/scene/transform.h"

#include <cmath>

#include "engine/scene/scene_object.h"

namespace engine {

namespace {

float InFullTurn(float degrees) {
    const float rest = std::fmod(degrees, 360.0f);
    const float turn = rest < 0.0f ? rest + 360.0f : rest;
    return turn < 360.0f ? turn : 0.0f;  // a tiny turn back rounds up to a full one
}

// To the last bit, while == takes neighbours for the same.
bool IsSame(const Quaternion& a, const Quaternion& b) {
    return a.x == b.x && a.y == b.y && a.z == b.z && a.w == b.w;
}
bool IsSame(const Vector3& a, const Vector3& b) {
    return a.x == b.x && a.y == b.y && a.z == b.z;
}

}  // namespace

Transform::Transform(const Transform& other)
    : position_(other.position_),
      rotation_(other.rotation_),
      scale_(other.scale_),
      euler_(other.euler_),
      euler_is_current_(other.euler_is_current_) {}

const Transform* Transform::ParentTransform() const {
    const SceneObject* parent = owner_ != nullptr ? owner_->Parent() : nullptr;
    return parent != nullptr ? &parent->transform() : nullptr;
}

// Whoever reads a child's matrix has made its parents' current too: below a stale one everything is stale.
void Transform::Changed() {
    if (!world_is_current_) {
        return;
    }
    world_is_current_ = false;
    ++version_;
    for (SceneObject* child : owner_->Children()) {
        child->transform().Changed();
    }
}

void Transform::UpdateWorld() const {
    if (world_is_current_) {
        return;
    }
    const Matrix local = Matrix::FromPose(position_, rotation_, scale_);
    if (const Transform* parent = ParentTransform()) {
        parent->UpdateWorld();
        world_ = parent->world_ * local;
        world_rotation_ = parent->world_rotation_ * rotation_;
    } else {
        world_ = local;
        world_rotation_ = rotation_;
    }
    world_is_current_ = owner_ != nullptr;
}

unsigned Transform::Version() const {
    UpdateWorld();
    return version_;
}

void Transform::SetLocalPosition(const Vector3& position) {
    if (IsSame(position, position_)) {
        return;  // and nothing that stands there has to be looked at again
    }
    position_ = position;
    Changed();
}

void Transform::SetLocalRotation(const Quaternion& rotation) {
    if (IsSame(rotation, rotation_)) {
        return;  // the angles stay as they were written
    }
    rotation_ = rotation;
    euler_is_current_ = false;
    Changed();
}

void Transform::SetLocalEulerAngles(const Vector3& degrees) {
    euler_ = {InFullTurn(degrees.x), InFullTurn(degrees.y), InFullTurn(degrees.z)};
    euler_is_current_ = true;
    rotation_ = Quaternion::Euler(euler_);
    Changed();
}

void Transform::SetLocalScale(const Vector3& scale) {
    scale_ = scale;
    Changed();
}

const Vector3& Transform::LocalEulerAngles() const {
    if (!euler_is_current_) {
        euler_ = rotation_.EulerAngles();
        euler_is_current_ = true;
    }
    return euler_;
}

const Matrix& Transform::LocalToWorld() const {
    UpdateWorld();
    return world_;
}

Matrix Transform::WorldToLocal() const {
    return LocalToWorld().Inverse();
}

Vector3 Transform::Position() const {
    const Matrix& world = LocalToWorld();
    return {world.m[0][3], world.m[1][3], world.m[2][3]};
}

Quaternion Transform::Rotation() const {
    UpdateWorld();
    return world_rotation_;
}

bool Transform::IsParentTurned() const {
    const Transform* parent = ParentTransform();
    return parent != nullptr && !IsSame(parent->Rotation(), Quaternion::kIdentity);
}

Vector3 Transform::EulerAngles() const {
    return IsParentTurned() ? Rotation().EulerAngles() : LocalEulerAngles();
}

Vector3 Transform::Scale() const {
    const Matrix& world = LocalToWorld();
    const Quaternion back = world_rotation_.Inverse();
    return {(back * world.TransformDirection(Vector3::kRight)).x, (back * world.TransformDirection(Vector3::kUp)).y,
            (back * world.TransformDirection(Vector3::kForward)).z};
}

void Transform::SetPosition(const Vector3& position) {
    const Transform* parent = ParentTransform();
    SetLocalPosition(parent != nullptr ? parent->InverseTransformPoint(position) : position);
}

void Transform::SetRotation(const Quaternion& rotation) {
    const Transform* parent = ParentTransform();
    SetLocalRotation(parent != nullptr ? parent->Rotation().Inverse() * rotation : rotation);
}

void Transform::SetEulerAngles(const Vector3& degrees) {
    if (IsParentTurned()) {
        SetRotation(Quaternion::Euler(degrees));
    } else {
        SetLocalEulerAngles(degrees);
    }
}

void Transform::TranslateWorld(const Vector3& offset) {
    SetPosition(Position() + offset);
}

void Transform::Rotate(const Vector3& degrees) {
    // A turn about the innermost axis adds to its kept angle, so that repeated turns don't drift. With the inner
    // angles at zero the next axis is the innermost.
    const Vector3 now = LocalEulerAngles();
    const bool only_z = degrees.x == 0.0f && degrees.y == 0.0f;
    const bool only_x = degrees.y == 0.0f && degrees.z == 0.0f && now.z == 0.0f;
    const bool only_y = degrees.x == 0.0f && degrees.z == 0.0f && now.x == 0.0f && now.z == 0.0f;
    if (only_z || only_x || only_y) {
        SetLocalEulerAngles(now + degrees);
    } else {
        SetLocalRotation(rotation_ * Quaternion::Euler(degrees));
    }
}

void Transform::LookAt(const Vector3& point, const Vector3& up) {
    SetRotation(Quaternion::LookRotation(point - Position(), up));
}

}  // namespace engine
