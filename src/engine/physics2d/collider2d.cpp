/*
 * Answers which flat colliders hold a point and how far each one reaches in the world. Enabled
 * colliders enter themselves in s_state, and AllAt asks each of them through HoldsPoint. That
 * carries the point into the object's own axes and compares it with what LocalShape gives:
 * corners, or a point or line with a radius. Box and polygon fill in missing measures from the
 * object's picture in Fit, so Fit has to run before LocalShape or offset_ is read.
 */
#include "engine/physics2d/collider2d.h"

#include <algorithm>
#include <cmath>

#include "engine/base/run_static.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"

namespace engine {

namespace {

struct State {
    std::vector<Collider2D*> enabled;
};

RunStatic<State> s_state;

// What becomes of x and y when the object is seen from the front.
struct FlatMatrix {
    // The first letter is the world axis, the second the local one: xy is what local y adds to
    // world x.
    float xx, xy, yx, yy;
    Vector2 place;

    explicit FlatMatrix(const Matrix& world)
        : xx(world.m[0][0]),
          xy(world.m[0][1]),
          yx(world.m[1][0]),
          yy(world.m[1][1]),
          place{world.m[0][3], world.m[1][3]} {}

    Vector2 ToWorld(Vector2 local) const {
        return place + Vector2{xx * local.x + xy * local.y, yx * local.x + yy * local.y};
    }
    // None when the object is seen from its edge or has no size.
    std::optional<Vector2> ToLocal(Vector2 world) const {
        // The determinant, by which the inverse divides. It is zero when the two axes fall onto
        // one line or vanish.
        const float area = xx * yy - xy * yx;
        if (area == 0.0f) {
            return std::nullopt;
        }
        const Vector2 from_place = world - place;
        return Vector2{yy * from_place.x - xy * from_place.y, xx * from_place.y - yx * from_place.x} / area;
    }
};

float DistanceToLine(Vector2 point, Vector2 from, Vector2 to) {
    const Vector2 along = to - from;
    const float length_squared = along.LengthSquared();
    // Without length the distance is that to `from`. Circles rely on this, as their single point
    // is both front and back.
    const float t = length_squared > 0.0f ? Dot(point - from, along) / length_squared : 0.0f;
    return Distance(point, Lerp(from, to, t));
}

// A point is inside when a line from it to the right leaves the area once more than it enters it.
bool IsInside(Vector2 point, const std::vector<Vector2>& corners) {
    bool inside = false;
    for (std::size_t i = 0; i < corners.size(); ++i) {
        const Vector2 a = corners[i];
        const Vector2 b = corners[(i + 1) % corners.size()];
        // An edge counts only when one end lies above the point and the other doesn't. That leaves
        // out level edges, which would divide by zero, and counts a corner shared by two edges
        // just once. For a unit square around the origin and the point (0, 0), the left edge fails
        // 0 < -0.5 and the right one passes 0 < 0.5: one flip, inside.
        if ((a.y > point.y) != (b.y > point.y) && point.x < a.x + (point.y - a.y) / (b.y - a.y) * (b.x - a.x)) {
            inside = !inside;
        }
    }
    return inside;
}

constexpr Bounds kWithoutPicture{{}, {0.5f, 0.5f}};

}  // namespace

Vector2 Collider2D::offset() const {
    Fit();
    return offset_;
}
void Collider2D::SetOffset(Vector2 offset) {
    // Fits first, or a later Fit could replace an offset of zero with the picture's centre.
    Fit();
    offset_ = offset;
}

bool Collider2D::HoldsPoint(Vector2 world) const {
    if (!IsActiveAndEnabled()) {
        return false;
    }
    const std::optional<Vector2> local = FlatMatrix(object().transform().LocalToWorld()).ToLocal(world);
    if (!local) {
        return false;
    }
    Fit();
    const Shape shape = LocalShape();
    // Compared in local units, so a circle on an object stretched in x is tested as the ellipse it
    // appears to be.
    const Vector2 point = *local - offset_;
    return shape.radius > 0.0f ? DistanceToLine(point, shape.points.front(), shape.points.back()) <= shape.radius
                               : IsInside(point, shape.points);
}

Bounds Collider2D::WorldBounds() const {
    const FlatMatrix to_world(object().transform().LocalToWorld());
    const float z = object().transform().Position().z;
    Fit();
    const Shape shape = LocalShape();
    // How far a turned and stretched circle reaches along each world axis: the length of that row
    // of the matrix times the radius. Stretched by 2 in x only, a radius of 0.5 gives 1 and 0.5.
    const Vector3 round =
        Vector2{std::hypot(to_world.xx, to_world.xy), std::hypot(to_world.yx, to_world.yy)} * shape.radius;
    std::optional<Bounds> bounds;
    for (const Vector2 point : shape.points) {
        const Bounds around{Vector3(to_world.ToWorld(point + offset_), z), round};
        if (bounds) {
            bounds->Include(around);
        } else {
            bounds = around;
        }
    }
    // Without any points the bounds shrink to the object's place.
    return bounds.value_or(Bounds{object().transform().Position(), {}});
}

void Collider2D::OnEnabled() {
    s_state->enabled.push_back(this);
}
void Collider2D::OnDisabled() {
    std::erase(s_state->enabled, this);
}

void Collider2D::Fields(FieldVisitor& visit) {
    visit("offset", offset_);
}

Vector2 BoxCollider2D::size() const {
    Fit();
    return size_;
}
void BoxCollider2D::SetSize(Vector2 size) {
    Fit();
    size_ = size;
}

void BoxCollider2D::Fit() const {
    // Zero stands for "not set", so setting a size of zero makes the next Fit take the picture's
    // again.
    if (size_ == Vector2{}) {
        const Bounds picture = BoundsOfPicture(object()).value_or(kWithoutPicture);
        size_ = picture.Size().xy();
        // An offset that was already given stays, even when the size comes from the picture.
        offset_ = offset_ == Vector2{} ? picture.centre.xy() : offset_;
    }
}

void BoxCollider2D::Fields(FieldVisitor& visit) {
    Collider2D::Fields(visit);
    visit("size", size_);
}

Collider2D::Shape BoxCollider2D::LocalShape() const {
    const Vector2 half = size_ * 0.5f;
    // The corners go round the box in turn, as IsInside joins each to the next and the last to the
    // first.
    return {{-half, {-half.x, half.y}, half, {half.x, -half.y}}};
}

void CircleCollider2D::Fields(FieldVisitor& visit) {
    Collider2D::Fields(visit);
    visit("radius", radius_);
}

Collider2D::Shape CircleCollider2D::LocalShape() const {
    return {{{}}, radius_};
}

void CapsuleCollider2D::Fields(FieldVisitor& visit) {
    Collider2D::Fields(visit);
    visit("size", size_);
}

Collider2D::Shape CapsuleCollider2D::LocalShape() const {
    const float radius = std::min(size_.x, size_.y) * 0.5f;
    // The shorter side leaves 0 here, so the line runs along the longer one. A size of 1 by 3
    // gives a radius of 0.5 and ends at (0, -1) and (0, 1); equal sides give a circle.
    const Vector2 end = {size_.x * 0.5f - radius, size_.y * 0.5f - radius};
    return {{-end, end}, radius};
}

void PolygonCollider2D::Fields(FieldVisitor& visit) {
    Collider2D::Fields(visit);
    visit("points", points_);
}

Collider2D::Shape PolygonCollider2D::LocalShape() const {
    return {points_};
}

void PolygonCollider2D::Fit() const {
    // Points that were set are kept; setting an empty list brings the picture's shape back at the
    // next Fit.
    if (!points_.empty()) {
        return;
    }
    if (const auto* renderer = object().Get<SpriteRenderer>(); renderer != nullptr && renderer->sprite != nullptr) {
        points_ = renderer->sprite->outline();
    } else {
        const Bounds picture = BoundsOfPicture(object()).value_or(kWithoutPicture);
        const Vector2 low = picture.Min().xy();
        const Vector2 high = picture.Max().xy();
        points_ = {low, {low.x, high.y}, high, {high.x, low.y}};
    }
}

namespace physics2d {

std::vector<Collider2D*> AllAt(Vector2 world) {
    std::vector<Collider2D*> found;
    std::ranges::copy_if(s_state->enabled, std::back_inserter(found),
                         [world](const Collider2D* collider) { return collider->HoldsPoint(world); });
    return found;
}

}  // namespace physics2d

}  // namespace engine
