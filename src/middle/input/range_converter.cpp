/*
 * Converts screen lengths between ratios and centimetres, and turns world areas and colliders into
 * screen rectangles. Lengths go through pixels and inches, using the screen size and the DPI.
 * Areas end in Project(), which maps two opposite corners through a camera; colliders get there
 * through AreaOf(), which first places their centre in the world.
 */
#include "middle/input/range_converter.h"

#include "engine/physics2d/collider2d.h"
#include "engine/physics3d/collider.h"
#include "engine/picture/camera.h"
#include "engine/picture/material.h"
#include "engine/scene/scene_object.h"
#include "middle/other_middle_data.h"

namespace kvatMiddle::Input::RangeConverter {

using Code::eKVATINPUTAXIS;
using engine::Camera;
using engine::Rect;
using engine::Vector2;
using engine::Vector3;

namespace {

// The projection comes as a member pointer, so ratio and pixel results share the corner work.
// Without a given camera the main one serves, and without that the result is an empty Rect.
Rect Project(const Vector3& center, Vector2 size, const Camera* camera,
             Vector3 (Camera::*project)(const Vector3&) const) {
    if (camera == nullptr) {
        camera = Camera::Main();
    }
    if (camera == nullptr) {
        return {};
    }
    // Both corners take their depth from the camera, so center.z has no effect on the result.
    const float z = -camera->object().transform().Position().z;
    const Vector3 first = (camera->*project)({center.x - size.x / 2.0f, center.y - size.y / 2.0f, z});
    const Vector3 second = (camera->*project)({center.x + size.x / 2.0f, center.y + size.y / 2.0f, z});
    return {first.x, first.y, second.x - first.x, second.y - first.y};
}

// A collider of another type, or a mesh collider without a mesh, yields Vector3{}.
Vector3 LocalCentre(const engine::Collider& collider) {
    if (const auto* box = dynamic_cast<const engine::BoxCollider*>(&collider)) {
        return box->centre();
    }
    if (const auto* capsule = dynamic_cast<const engine::CapsuleCollider*>(&collider)) {
        return capsule->centre();
    }
    if (const auto* sphere = dynamic_cast<const engine::SphereCollider*>(&collider)) {
        return sphere->centre();
    }
    const auto* mesh = dynamic_cast<const engine::MeshCollider*>(&collider);
    return mesh != nullptr && mesh->mesh() != nullptr ? mesh->mesh()->bounds.centre : Vector3{};
}

Rect AreaOf(const engine::Transform& transform, const Vector3& centre, const Vector3& extents, const Camera* camera) {
    const Vector3 scale = transform.LocalScale();
    // Scale comes before rotation: a centre of (1, 0) at scale (2, 2), turned 90 degrees about z,
    // gives an offset of (0, 2).
    const Vector3 offset = transform.Rotation() * Vector3{scale.x * centre.x, scale.y * centre.y};
    return WorldToRatio(transform.Position() + offset, {scale.x * 2.0f * extents.x, scale.y * 2.0f * extents.y},
                        camera);
}

}  // namespace

// Half of a screen 1920 pixels wide at 96 DPI is 960 pixels, so 10 inches, so 25.4 cm.
float RatioXToCm(float ratio) {
    return OtherMiddleData::GetScreenX() * ratio / OtherMiddleData::GetDpi() * unitInch;
}
float RatioYToCm(float ratio) {
    return OtherMiddleData::GetScreenY() * ratio / OtherMiddleData::GetDpi() * unitInch;
}
float RatioToCm(float ratio, eKVATINPUTAXIS axis) {
    return axis == eKVATINPUTAXIS::X ? RatioXToCm(ratio) : RatioYToCm(ratio);
}

// The steps of RatioXToCm() backwards: 25.4 cm is 10 inches, 960 pixels, 0.5 of 1920.
float CmToRatioX(float cm) {
    return cm / unitInch * OtherMiddleData::GetDpi() / OtherMiddleData::GetScreenX();
}
float CmToRatioY(float cm) {
    return cm / unitInch * OtherMiddleData::GetDpi() / OtherMiddleData::GetScreenY();
}
float CmToRatio(float cm, eKVATINPUTAXIS axis) {
    return axis == eKVATINPUTAXIS::X ? CmToRatioX(cm) : CmToRatioY(cm);
}

Rect WorldToRatio(const Vector3& center, Vector2 size, const Camera* camera) {
    return Project(center, size, camera, &Camera::WorldToViewport);
}
Rect WorldToPixel(const Vector3& center, Vector2 size, const Camera* camera) {
    return Project(center, size, camera, &Camera::WorldToPixel);
}

// The result is in parts of the screen, since AreaOf() uses WorldToRatio().
Rect Collider3DToRect(const engine::Collider& collider, const Camera* camera) {
    return AreaOf(collider.object().transform(), LocalCentre(collider), collider.WorldBounds().extents, camera);
}
Rect Collider2DToRect(const engine::Collider2D& collider, const Camera* camera) {
    return AreaOf(collider.object().transform(), collider.offset(), collider.WorldBounds().extents, camera);
}

}  // namespace kvatMiddle::Input::RangeConverter
