#include "engine/navigation/navigation.h"

#include <algorithm>
#include <cmath>

#include "engine/navigation/ground.h"
#include "engine/scene/scene_object.h"

namespace engine {

using navigation::s_ground;

std::optional<Vector3> navigation::NearestGround(const Vector3& point, float radius) {
    return s_ground->Nearest(point, radius);
}

bool navigation::IsIslet(const Vector3& ground) {
    return s_ground->IsIslet(ground);
}

void NavSurface::Rebuild() {
    s_ground->MarkAll();
}

void NavSurface::OnEnabled() {
    s_ground->AddSurface();
}

void NavSurface::OnDisabled() {
    s_ground->RemoveSurface();
}

void NavObstacle::SetBox(const Vector3& size) {
    size_ = size;
    is_capsule_ = false;
    s_ground->Changed(*this);
}

void NavObstacle::SetCapsule(float radius, float height) {
    size_ = {radius * 2.0f, std::max(height, radius * 2.0f), radius * 2.0f};
    is_capsule_ = true;
    s_ground->Changed(*this);
}

std::vector<Vector3> NavObstacle::Outline() const {
    const Matrix& place = object().transform().LocalToWorld();
    const Vector3 half = size_ * 0.5f;
    std::vector<Vector3> outline;
    if (!is_capsule_) {
        for (const Vector3& corner : Bounds{{}, half}.Corners()) {
            outline.push_back(place.TransformPoint(corner));
        }
        return outline;
    }
    // Rings round both ends' middles, and the tips.
    constexpr int kCorners = 8;
    for (const float side : {-1.0f, 1.0f}) {
        outline.push_back(place.TransformPoint({0.0f, side * half.y, 0.0f}));
        for (int i = 0; i < kCorners; ++i) {
            const float angle = static_cast<float>(i) * 2.0f * kPi / kCorners;
            outline.push_back(
                place.TransformPoint({std::cos(angle) * half.x, side * (half.y - half.x), std::sin(angle) * half.x}));
        }
    }
    return outline;
}

void NavObstacle::OnEnabled() {
    s_ground->Add(*this);
}

void NavObstacle::OnDisabled() {
    s_ground->Remove(*this);
}

void NavObstacle::Fields(FieldVisitor& visit) {
    visit("size", size_);
    visit("capsule", is_capsule_);
}

Vector3 NavAgent::Position() const {
    const Transform& transform = object().transform();
    return position_ && transform.Version() == position_version_ ? *position_ : transform.Position();
}

bool NavAgent::IsOnGround() const {
    return navigation::NearestGround(Position(), navigation::kAgentHeight).has_value();
}

void NavAgent::SetNextPosition(const Vector3& point) {
    position_ = point;
    position_version_ = object().transform().Version();
}

bool NavAgent::RequestPath(const Vector3& goal) {
    corners_ = s_ground->FindPath(Position(), goal);
    return !corners_.empty();
}

}  // namespace engine
