/*
 * Converts between the world, the viewport, pixels and rays, and builds the matrix for drawing.
 * HalfViewAt() is the common base: the conversions, the test of what is in view and the projection
 * all scale by the half width and height that it gives for a depth. The pixel calls only divide or
 * multiply by the size of the picture and leave the rest to the viewport calls. Enabled cameras
 * stand in one shared list, from which Main() takes the first that isn't an overlay and has no
 * target.
 */
#include "engine/picture/camera.h"

#include <cmath>

#include "engine/base/run_static.h"
#include "engine/picture/picture.h"
#include "engine/scene/scene_object.h"

namespace engine {

namespace {

RunStatic<std::vector<Camera*>> s_enabled;  // in the order in which they were switched on

}  // namespace

const std::vector<Camera*>& picture::EnabledCameras() {
    return *s_enabled;
}

Camera* Camera::Main() {
    for (Camera* camera : *s_enabled) {
        if (!camera->is_overlay && camera->target == nullptr) {
            return camera;
        }
    }
    return nullptr;
}

void Camera::OnEnabled() {
    s_enabled->push_back(this);
}

void Camera::OnDisabled() {
    std::erase(*s_enabled, this);
}

int Camera::PixelWidth() const {
    return target != nullptr ? target->width() : picture::ScreenWidth();
}

int Camera::PixelHeight() const {
    return target != nullptr ? target->height() : picture::ScreenHeight();
}

float Camera::Aspect() const {
    return static_cast<float>(PixelWidth()) / static_cast<float>(PixelHeight());
}

// An orthographic view has one size at every depth, a perspective one grows with it: 60 degrees at
// depth 10 give 10 * tan(30 degrees) = 5.77 for half the height, and at 16:9 10.26 for half the
// width.
Vector2 Camera::HalfViewAt(float depth) const {
    const float half = orthographic ? orthographic_size : depth * std::tan(field_of_view * 0.5f * kDegreesToRadians);
    return {half * Aspect(), half};
}

float Camera::DepthOf(const Vector3& world) const {
    const Transform& at = object().transform();
    return Dot(at.Forward(), world - at.Position());
}

Vector3 Camera::ViewportToWorld(const Vector3& viewport) const {
    const Transform& at = object().transform();
    const Vector2 half = HalfViewAt(viewport.z);
    // From 0..1 to -1..1, so that 0.5 is the middle: with half.x = 8, x = 0.75 lies 0.5 * 8 = 4
    // units to the right.
    const Vector3 local = {(viewport.x * 2.0f - 1.0f) * half.x, (viewport.y * 2.0f - 1.0f) * half.y, viewport.z};
    return at.Position() + at.Rotation() * local;
}

Vector3 Camera::WorldToViewport(const Vector3& world) const {
    const Transform& at = object().transform();
    const Vector3 local = at.Rotation().Inverse() * (world - at.Position());
    const Vector2 half = HalfViewAt(local.z);
    // The view has no size at depth 0, and the division below would have no answer, so the middle
    // is given.
    if (half.x == 0.0f || half.y == 0.0f) {  // beside a perspective camera
        return {0.5f, 0.5f, local.z};
    }
    return {(local.x / half.x + 1.0f) * 0.5f, (local.y / half.y + 1.0f) * 0.5f, local.z};
}

Vector3 Camera::PixelToWorld(const Vector3& pixel) const {
    return ViewportToWorld(
        {pixel.x / static_cast<float>(PixelWidth()), pixel.y / static_cast<float>(PixelHeight()), pixel.z});
}

Vector3 Camera::WorldToPixel(const Vector3& world) const {
    const Vector3 viewport = WorldToViewport(world);
    return {viewport.x * static_cast<float>(PixelWidth()), viewport.y * static_cast<float>(PixelHeight()), viewport.z};
}

Ray Camera::ViewportToRay(Vector2 viewport) const {
    const Vector3 start = ViewportToWorld({viewport, near_plane});
    const Transform& at = object().transform();
    return {start, orthographic ? at.Forward() : (start - at.Position()).Normalised()};
}

Ray Camera::PixelToRay(Vector2 pixel) const {
    return ViewportToRay({pixel.x / static_cast<float>(PixelWidth()), pixel.y / static_cast<float>(PixelHeight())});
}

// Takes the box as a ball with half its diagonal as the radius, so that no corner has to be turned
// into the camera's space.
bool Camera::Sees(const Bounds& bounds) const {
    const Transform& at = object().transform();
    const Vector3 local = at.Rotation().Inverse() * (bounds.centre - at.Position());
    const float radius = bounds.extents.Length();
    if (local.z + radius < near_plane || local.z - radius > far_plane) {
        return false;
    }
    // How far beyond the edge of the view the centre lies, measured along the picture; a slanting edge is nearer.
    const Vector2 half = HalfViewAt(local.z);
    // The tangent of half the angle. A ball touches a slanting edge from farther off along the
    // picture, by the factor sqrt(1 + slope * slope): with slope 1, radius 1 reaches 1.41.
    // Orthographic edges don't slant, and the factor is 1.
    const Vector2 slope = orthographic ? Vector2{} : HalfViewAt(1.0f);
    return std::abs(local.x) - half.x <= radius * std::sqrt(1.0f + slope.x * slope.x) &&
           std::abs(local.y) - half.y <= radius * std::sqrt(1.0f + slope.y * slope.y);
}

Matrix Camera::ViewProjection() const {
    const Transform& at = object().transform();
    const Matrix view = Matrix::FromPose(at.Position(), at.Rotation(), Vector3::kOne).Inverse();
    const Vector2 half = HalfViewAt(1.0f);
    const float range = far_plane - near_plane;
    Matrix projection;
    projection.m[0][0] = 1.0f / half.x;
    projection.m[1][1] = 1.0f / half.y;
    if (orthographic) {
        projection.m[2][2] = 2.0f / range;
        projection.m[2][3] = -(far_plane + near_plane) / range;
    } else {
        // After the division by w, which is the depth itself, the near plane lands at -1 and the
        // far one at 1. With planes at 1 and 3 the terms are 2 and -3: depth 1 gives (2 - 3) / 1 =
        // -1, depth 3 gives (6 - 3) / 3 = 1.
        projection.m[2][2] = (far_plane + near_plane) / range;
        projection.m[2][3] = -2.0f * far_plane * near_plane / range;
        projection.m[3][2] = 1.0f;
        projection.m[3][3] = 0.0f;
    }
    return projection * view;
}

void Camera::Fields(FieldVisitor& visit) {
    visit("orthographic", orthographic);
    visit("orthographic_size", orthographic_size);
    visit("field_of_view", field_of_view);
    visit("near_plane", near_plane);
    visit("far_plane", far_plane);
    visit("background", background);
    visit("layers", layers);
    visit("masked_layers", masked_layers);
    visit("is_overlay", is_overlay);
}

}  // namespace engine
