#pragma once

#include <optional>
#include <vector>

#include "engine/scene/component.h"

// Flat shapes that can be touched: they follow their object's place, turn and scale in x and y, whatever its z.
// An object may carry several. Switching one, or its object, counts from the next question on.

namespace engine {

class Collider2D : public Component {
public:
    bool HoldsPoint(Vector2 world) const;  // never while it is switched off or its object is hidden
    Bounds WorldBounds() const;            // flat, at the z of the object

    Vector2 offset() const;
    void SetOffset(Vector2 offset);

    void OnCreated() override { Fit(); }

    void OnEnabled() override;
    void OnDisabled() override;
    void Fields(FieldVisitor& visit) override;

protected:
    // Round one point or along the line between two when there is a radius, else the area within the points.
    struct Shape {
        std::vector<Vector2> points;
        float radius = 0.0f;
    };
    virtual Shape LocalShape() const = 0;  // without the offset

    // Takes the shape of the object's own picture where nothing else was set: when the collider is created, or
    // when somebody asks earlier.
    virtual void Fit() const {}

    mutable Vector2 offset_;
};

// Without a size of its own it is as large as what its object's renderer shows; without a renderer 1 by 1.
class BoxCollider2D final : public Collider2D {
public:
    Vector2 size() const;
    void SetSize(Vector2 size);

    void Fields(FieldVisitor& visit) override;

protected:
    Shape LocalShape() const override;
    void Fit() const override;

private:
    mutable Vector2 size_;  // zero until it is known
};

class CircleCollider2D final : public Collider2D {
public:
    float radius() const { return radius_; }
    void SetRadius(float radius) { radius_ = radius; }

    void Fields(FieldVisitor& visit) override;

protected:
    Shape LocalShape() const override;

private:
    float radius_ = 0.5f;
};

// A bar with round ends that lie within its size, along its longer side.
class CapsuleCollider2D final : public Collider2D {
public:
    Vector2 size() const { return size_; }
    void SetSize(Vector2 size) { size_ = size; }

    void Fields(FieldVisitor& visit) override;

protected:
    Shape LocalShape() const override;

private:
    Vector2 size_{1.0f, 1.0f};
};

// Without points of its own it has the outline of its object's sprite; without a sprite it is a box.
class PolygonCollider2D final : public Collider2D {
public:
    void SetPoints(std::vector<Vector2> points) { points_ = std::move(points); }

    void Fields(FieldVisitor& visit) override;

protected:
    Shape LocalShape() const override;
    void Fit() const override;

private:
    mutable std::vector<Vector2> points_;
};

namespace physics2d {

// All that hold the point, in no particular order; none hides another.
std::vector<Collider2D*> AllAt(Vector2 world);

}  // namespace physics2d

}  // namespace engine
