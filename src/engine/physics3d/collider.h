#pragma once

#include <limits>
#include <memory>
#include <optional>

#include "engine/physics3d/shape.h"
#include "engine/scene/component.h"

namespace engine {

class Mesh;
struct RayHit;

struct RayOptions {
    bool hits_back_faces = false;    // of a mesh
    bool hits_switched_off = false;  // what is hidden is missed all the same
};

// A shape that rays, bodies and trigger volumes meet. Solid ones stop bodies; triggers stop nothing but are hit by
// rays all the same. Switching one, changing it or moving its object counts from the next query on.
class Collider : public Component {
public:
    bool IsTrigger() const { return is_trigger_; }
    virtual void SetTrigger(bool trigger);

    Bounds WorldBounds() const;  // also while it is switched off
    Vector3 ClosestPointOnBounds(const Vector3& point) const { return WorldBounds().ClosestPoint(point); }

    // A ray against this collider alone, whatever lies in front.
    std::optional<RayHit> Raycast(const Ray& ray, float length = std::numeric_limits<float>::infinity(),
                                  RayOptions options = {}) const;

    virtual physics3d::Shape ShapeInWorld() const = 0;

    void OnEnabled() override;
    void OnDisabled() override;
    void OnDestroyed() override;
    void Fields(FieldVisitor& visit) override;

protected:
    Collider() = default;
    Collider(const Collider& other) : Component(other), is_trigger_(other.is_trigger_) {}

    void ShapeChanged();  // call it after every change that the object's placement doesn't show

private:
    friend class physics3d::Space;

    bool is_trigger_ = false;
    int place_ = -1;  // in the space's list
};

// Without a size of its own it is as large as what its object's renderer shows, flat if that is flat.
class BoxCollider final : public Collider {
public:
    const Vector3& centre() const;
    const Vector3& size() const;
    void SetCentre(const Vector3& centre);
    void SetSize(const Vector3& size);

    void OnCreated() override { Fit(); }
    physics3d::Shape ShapeInWorld() const override;
    void Fields(FieldVisitor& visit) override;

private:
    void Fit() const;

    mutable Vector3 centre_;
    mutable Vector3 size_;
    mutable bool has_size_ = false;  // its own, or its picture's since somebody has asked
};

class SphereCollider final : public Collider {
public:
    const Vector3& centre() const { return centre_; }
    float radius() const { return radius_; }
    void SetCentre(const Vector3& centre);
    void SetRadius(float radius);

    physics3d::Shape ShapeInWorld() const override;
    void Fields(FieldVisitor& visit) override;

private:
    Vector3 centre_;
    float radius_ = 0.5f;
};

enum class CapsuleAxis { X, Y, Z };

class CapsuleCollider final : public Collider {
public:
    const Vector3& centre() const { return centre_; }
    float radius() const { return radius_; }
    float height() const { return height_; }  // with both round ends
    CapsuleAxis axis() const { return axis_; }
    void SetCentre(const Vector3& centre);
    void SetRadius(float radius);
    void SetHeight(float height);
    void SetAxis(CapsuleAxis axis);

    physics3d::Shape ShapeInWorld() const override;
    void Fields(FieldVisitor& visit) override;

private:
    Vector3 centre_;
    float radius_ = 0.5f;
    float height_ = 1.0f;
    CapsuleAxis axis_ = CapsuleAxis::Y;
};

// Always solid: a mesh has no inside. Its triangles are hit from their front, which is where they are clockwise.
class MeshCollider final : public Collider {
public:
    void SetTrigger(bool) override {}

    const std::shared_ptr<Mesh>& mesh() const { return mesh_; }
    void SetMesh(std::shared_ptr<Mesh> mesh);  // it must not change afterwards

    physics3d::Shape ShapeInWorld() const override;

private:
    std::shared_ptr<Mesh> mesh_;
    mutable std::shared_ptr<const physics3d::TriangleTree> triangles_;  // made at the first need, shared by copies
};

}  // namespace engine
