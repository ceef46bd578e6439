/*
 * Tells whether a pointer is pressed inside the area that an object takes up on the screen. The
 * constructors pick mouse or touch modules for the press and the position, and ModuleUpdate_Bool
 * asks them before it has the area worked out. The subclasses project the corners of a box or a
 * canvas rectangle to pixels, and the helpers turn these into parts of the screen, so that pointer
 * and area can be compared.
 */
#include "middle/input/commands/area_modules.h"

#include <span>

#include "engine/picture/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/layout_rect.h"
#include "middle/input/commands/device_modules.h"
#include "middle/other_middle_data.h"

namespace kvatMiddle::Input {

using engine::Vector2;
using engine::Vector3;
using enum Code::eKVATINPUTAXIS;

namespace {

Vector2 ToRatio(const Vector3& pixel) {
    return {pixel.x / OtherMiddleData::GetScreenX(), pixel.y / OtherMiddleData::GetScreenY()};
}

// The size of the rectangle round all corners on the screen.
Vector2 ExtentOf(std::span<const Vector3> pixels) {
    // Starts at the first corner, as starting at zero would stretch the rectangle to the screen's
    // origin. There must be at least one corner; the callers pass eight or four.
    engine::Bounds bounds{pixels.front(), {}};
    for (const Vector3& pixel : pixels) {
        bounds.Include(pixel);
    }
    return ToRatio(bounds.Size());
}

}  // namespace

AreaCmdModule::AreaCmdModule(engine::SceneObject* obj, Code::eKVATMOUSEBUTTONCODE code, Code::eKVATINPUTMODE mode,
                             bool reverse)
    : obj(obj),
      reverse(reverse),
      pressModule(std::make_shared<MouseClickCmdModule>(code, mode)),
      posModuleX(std::make_shared<MousePositionCmdModule>(X)),
      posModuleY(std::make_shared<MousePositionCmdModule>(Y)) {}

AreaCmdModule::AreaCmdModule(engine::SceneObject* obj, Code::eKVATTOUCHCODE code, Code::eKVATINPUTMODE mode,
                             bool reverse)
    : obj(obj),
      reverse(reverse),
      pressModule(std::make_shared<TouchCmdModule>(code, mode)),
      posModuleX(std::make_shared<TouchPositionCmdModule>(code, X)),
      posModuleY(std::make_shared<TouchPositionCmdModule>(code, Y)) {}

bool AreaCmdModule::ModuleUpdate_Bool() {
    if (!obj || !obj->IsActiveInScene() || !pressModule->ModuleUpdate_Bool()) {
        return false;
    }
    const Vector2 pointer{posModuleX->ModuleUpdate_Float(), posModuleY->ModuleUpdate_Float()};
    // A negative part means that there is no position. This returns before `reverse` is applied,
    // or a reversed module would be on without a pointer.
    if (pointer.x < 0.0f || pointer.y < 0.0f) {
        return false;
    }
    const Area area = AreaUpdate();
    const Vector2 distance = pointer - area.targetPos;
    // The edge counts as inside. With the middle at 0.5 and a width of 0.2, a pointer at 0.45 is
    // 0.05 away, within the half of 0.1.
    const bool is_inside =
        std::abs(distance.x) <= area.targetArea.x / 2.0f && std::abs(distance.y) <= area.targetArea.y / 2.0f;
    return is_inside != reverse;
}

void Box3dCmdModule::SetSize(const Vector3& world_size) {
    const Vector3 scale = obj ? obj->transform().LocalScale() : Vector3::kOne;
    // AreaUpdate multiplies by the scale again. A world size of 2 at scale 4 is kept as 0.5, and
    // gives a box of 4 once the scale is 8.
    size = {world_size.x / scale.x, world_size.y / scale.y, world_size.z / scale.z};
}

AreaCmdModule::Area Box3dCmdModule::AreaUpdate() {
    if (!camera) {
        camera = engine::Camera::Main();
    }
    const engine::Transform& form = obj->transform();
    const Vector3 half = Scale(size, form.LocalScale()) * 0.5f;
    std::vector<Vector3> corners;
    for (const float x : {-half.x, half.x}) {
        for (const float y : {-half.y, half.y}) {
            for (const float z : {-half.z, half.z}) {
                // `move` is turned with the object but, unlike the box, not scaled.
                corners.push_back(camera->WorldToPixel(form.Position() + form.Rotation() * (move + Vector3{x, y, z})));
            }
        }
    }
    Area area{ToRatio(camera->WorldToPixel(form.Position() + form.Rotation() * move)), ExtentOf(corners)};
    // Both sides must be larger than the screen; a box that is only too wide can still be hit.
    if (area.targetArea.x > 1.0f && area.targetArea.y > 1.0f) {
        area.targetArea = {};  // what the camera is inside of can't be aimed at
    }
    return area;
}

AreaCmdModule::Area UiRectCmdModule::AreaUpdate() {
    const engine::Rect rect = engine::ui::RectOf(*obj).Area();
    const Vector2 centre = rect.Centre();
    // Stretched round its own centre: a width of 200 with a `sizeX` of 1.5 gives a half of 150.
    const Vector2 half{rect.width * size.x * 0.5f, rect.height * size.y * 0.5f};
    std::vector<Vector3> corners;  // on a canvas the world is measured in pixels
    for (const float x : {-half.x, half.x}) {
        for (const float y : {-half.y, half.y}) {
            corners.push_back(obj->transform().TransformPoint({centre + Vector2{x, y}}));
        }
    }
    return {ToRatio(obj->transform().TransformPoint({centre})), ExtentOf(corners)};
}

}  // namespace kvatMiddle::Input
