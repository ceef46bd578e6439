/*
 * Turns collider components into shapes in world space and keeps s_space informed about them. Each
 * kind builds its shape in ShapeInWorld from its own measures and its object's transform;
 * WorldBounds and Raycast work on that result alone. Enabling, disabling and destroying a collider
 * are passed on to s_space separately. Setters store their value first and then call ShapeChanged,
 * so that whoever asks for the shape from there on gets the new one.
 */
#include "engine/physics3d/collider.h"

#include <algorithm>
#include <cmath>

#include "engine/physics3d/narrow_phase.h"
#include "engine/physics3d/physics3d.h"
#include "engine/physics3d/space.h"
#include "engine/picture/renderer.h"
#include "engine/scene/scene_object.h"

namespace engine {

using physics3d::s_space;

namespace {

Vector3 Absolute(const Vector3& v) {
    return {std::abs(v.x), std::abs(v.y), std::abs(v.z)};
}

}  // namespace

void Collider::SetTrigger(bool trigger) {
    is_trigger_ = trigger;
    ShapeChanged();
}

Bounds Collider::WorldBounds() const {
    return physics3d::BoundsOf(ShapeInWorld());
}

std::optional<RayHit> Collider::Raycast(const Ray& ray, float length, RayOptions options) const {
    // With a direction of length 1, `length` and the distance of the hit are in world units,
    // however long the caller's direction was.
    const Ray straight{ray.origin, ray.direction.Normalised()};
    // The option passes over a collider's own switch only; its object has to be active in the
    // scene either way.
    const bool is_there = options.hits_switched_off ? object().IsActiveInScene() : IsActiveAndEnabled();
    if (!is_there || straight.direction == Vector3::kZero) {
        return std::nullopt;
    }
    const auto touch = physics3d::CastRay(straight, length, ShapeInWorld(), options.hits_back_faces);
    if (!touch) {
        return std::nullopt;
    }
    return RayHit{const_cast<Collider*>(this), touch->point, touch->normal, touch->distance};
}

void Collider::OnEnabled() {
    s_space->Add(*this);
}

void Collider::OnDisabled() {
    s_space->SwitchOff(*this);
}

void Collider::OnDestroyed() {
    s_space->Remove(*this);
}

void Collider::ShapeChanged() {
    // With a negative place_ there is nothing to report, and a setter just stores its value.
    if (place_ >= 0) {
        s_space->ShapeChanged(*this);
    }
}

void Collider::Fields(FieldVisitor& visit) {
    visit("trigger", is_trigger_);
}

void BoxCollider::Fit() const {
    if (has_size_) {
        return;
    }
    // Asked only once: the box keeps this size even if the picture changes later. Without a
    // picture it is 1 by 1 by 1.
    has_size_ = true;
    const Bounds picture = BoundsOfPicture(object()).value_or(Bounds{{}, Vector3::kOne * 0.5f});
    centre_ = picture.centre;
    size_ = picture.Size();
}

const Vector3& BoxCollider::centre() const {
    Fit();
    return centre_;
}

const Vector3& BoxCollider::size() const {
    Fit();
    return size_;
}

void BoxCollider::SetCentre(const Vector3& centre) {
    // Fits first, since a later Fit would overwrite the new centre with the picture's.
    Fit();
    centre_ = centre;
    ShapeChanged();
}

void BoxCollider::SetSize(const Vector3& size) {
    // Set without fitting, so when a size is given before anything was asked, the centre isn't
    // taken from the picture.
    has_size_ = true;
    size_ = size;
    ShapeChanged();
}

physics3d::Shape BoxCollider::ShapeInWorld() const {
    Fit();
    const Transform& transform = object().transform();
    // A mirrored object has a negative scale, but half sizes must not be negative: size (1, 2, 1)
    // at scale (-2, 1, 1) gives (1, 1, 0.5).
    return physics3d::Box{transform.TransformPoint(centre_), transform.Rotation(),
                          Absolute(Scale(size_, transform.Scale())) * 0.5f};
}

void BoxCollider::Fields(FieldVisitor& visit) {
    Collider::Fields(visit);
    visit("centre", centre_);
    visit("size", size_);
    // Has to follow the visit, which may have filled in the size. One that is not zero then counts
    // as the box's own; zero leaves the choice to Fit.
    has_size_ = has_size_ || size_ != Vector3::kZero;
}

void SphereCollider::SetCentre(const Vector3& centre) {
    centre_ = centre;
    ShapeChanged();
}

void SphereCollider::SetRadius(float radius) {
    radius_ = radius;
    ShapeChanged();
}

physics3d::Shape SphereCollider::ShapeInWorld() const {
    const Transform& transform = object().transform();
    const Vector3 scale = Absolute(transform.Scale());
    const Vector3 centre = transform.TransformPoint(centre_);
    // A sphere is a capsule whose ends coincide. The largest scale counts, as it can't become an
    // ellipsoid.
    return physics3d::Capsule{centre, centre, radius_ * std::max({scale.x, scale.y, scale.z})};
}

void SphereCollider::Fields(FieldVisitor& visit) {
    Collider::Fields(visit);
    visit("centre", centre_);
    visit("radius", radius_);
}

void CapsuleCollider::SetCentre(const Vector3& centre) {
    centre_ = centre;
    ShapeChanged();
}

void CapsuleCollider::SetRadius(float radius) {
    radius_ = radius;
    ShapeChanged();
}

void CapsuleCollider::SetHeight(float height) {
    height_ = height;
    ShapeChanged();
}

void CapsuleCollider::SetAxis(CapsuleAxis axis) {
    axis_ = axis;
    ShapeChanged();
}

physics3d::Shape CapsuleCollider::ShapeInWorld() const {
    const Transform& transform = object().transform();
    const Vector3 scale = Absolute(transform.Scale());
    // The scale along the axis stretches the height, the larger of the other two the radius.
    // Upright is the default.
    float along = scale.y;
    float across = std::max(scale.x, scale.z);
    Vector3 axis = Vector3::kUp;
    if (axis_ == CapsuleAxis::X) {
        along = scale.x;
        across = std::max(scale.y, scale.z);
        axis = Vector3::kRight;
    } else if (axis_ == CapsuleAxis::Z) {
        along = scale.z;
        across = std::max(scale.x, scale.y);
        axis = Vector3::kForward;
    }
    const float radius = radius_ * across;
    // The height includes the round ends, so the radius is taken off each half. Height 2 and
    // radius 0.5 at scale (3, 1, 1) give a radius of 1.5 and, as 1 - 1.5 is negative, a half of 0:
    // a sphere.
    const Vector3 half = transform.Rotation() * axis * std::max(height_ * along * 0.5f - radius, 0.0f);
    const Vector3 centre = transform.TransformPoint(centre_);
    return physics3d::Capsule{centre - half, centre + half, radius};
}

void CapsuleCollider::Fields(FieldVisitor& visit) {
    Collider::Fields(visit);
    visit("centre", centre_);
    visit("radius", radius_);
    visit("height", height_);
    visit("axis", axis_);
}

void MeshCollider::SetMesh(std::shared_ptr<Mesh> mesh) {
    mesh_ = std::move(mesh);
    // Drops the old tree before ShapeChanged, so that the next question builds one from the new
    // mesh.
    triangles_ = nullptr;
    ShapeChanged();
}

physics3d::Shape MeshCollider::ShapeInWorld() const {
    // Built at the first question and in the mesh's own coordinates. A moving object therefore
    // needs only a new matrix, not a new tree. Without a mesh, triangles_ stays null in the shape.
    if (triangles_ == nullptr && mesh_ != nullptr) {
        triangles_ = std::make_shared<physics3d::TriangleTree>(mesh_->points, mesh_->triangles);
    }
    return physics3d::Triangles{triangles_, object().transform().LocalToWorld()};
}

}  // namespace engine
