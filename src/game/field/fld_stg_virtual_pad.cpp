#include "game/field/fld_stg_virtual_pad.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/canvas.h"
#include "game/system/design_screen.h"

using engine::Vector2;

namespace {

constexpr float kRadius = 100.0f;  // on a screen of the design's height

Vector2 ToPixels(float x, float y) {
    const Vector2 screen = engine::ui::ScreenSize();
    return {x * screen.x, y * screen.y};
}

}  // namespace

FldStgVirtualPad* FldStgVirtualPad::ReqCreate() {
    return engine::SceneObject::Create("FldStgVirtualPad")->Add<FldStgVirtualPad>();
}

void FldStgVirtualPad::_SetParams(float f_now_x, float f_now_y, float f_std_x, float f_std_y) {
    m_Request = {ToPixels(f_now_x, f_now_y), ToPixels(f_std_x, f_std_y)};
}

void FldStgVirtualPad::_SetParams(float f_now_x, float f_now_y) {
    m_Request = {ToPixels(f_now_x, f_now_y), std::nullopt};
}

void FldStgVirtualPad::OnFrame() {
    const std::optional<Request> request = std::exchange(m_Request, std::nullopt);
    const bool was_held = std::exchange(m_IsHeld, request.has_value());
    if (!request) {
        m_VirtualStickValue = {};
        return;
    }
    if (request->middle || !was_held) {
        m_VirtualStickStdPos = request->middle.value_or(request->finger);
    }
    const float radius = kRadius * engine::ui::ScreenSize().y / DesignScreen::kSize.y;
    m_VirtualStickValue = (request->finger - m_VirtualStickStdPos) / radius;
    if (m_VirtualStickValue.Length() > 1.0f) {
        m_VirtualStickValue = m_VirtualStickValue.Normalised();
        if (!request->middle) {
            m_VirtualStickStdPos = request->finger - m_VirtualStickValue * radius;
        }
    }
}
