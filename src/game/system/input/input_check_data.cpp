#include "game/system/input/input_check_data.h"

#include "engine/physics2d/collider2d.h"
#include "engine/physics3d/physics3d.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/canvas.h"
#include "game/system/design_screen.h"
#include "middle/input/lower/input_lower_master.h"
#include "middle/input/middle/input_middle_master.h"

namespace Game::Common {

using engine::Rect;
using engine::Vector2;
using kvatMiddle::Input::Code::eKVATMOUSEBUTTONCODE;
using enum kvatMiddle::Input::Code::eKVATINPUTAXIS;
using enum kvatMiddle::Input::Code::eKVATINPUTMODE;
namespace InputMiddleMaster = kvatMiddle::Input::Middle::InputMiddleMaster;
namespace InputLowerMaster = kvatMiddle::Input::Low::InputLowerMaster;

namespace {

bool IsInState(int id, kvatMiddle::Input::Code::eKVATINPUTMODE mode) {
    return id == InputCheckData::MOUSE_ID ? InputMiddleMaster::GetMouseButton_Bool(eKVATMOUSEBUTTONCODE::LEFT, mode)
                                          : InputLowerMaster::GetTouch(id, mode);
}

// Of a finger that came and went between two frames only the press counts.
kvatMiddle::Input::Code::eKVATINPUTMODE ModeOf(int id) {
    for (const auto mode : {TRIGGER, PRESS, RELEASE}) {
        if (IsInState(id, mode)) {
            return mode;
        }
    }
    return NONE;
}

bool GoesOn(int id) {
    return IsInState(id, PRESS) || IsInState(id, RELEASE);
}

Vector2 StartOf(int id) {
    return id == InputCheckData::MOUSE_ID
               ? Vector2{InputMiddleMaster::GetMouseStartPoint(X), InputMiddleMaster::GetMouseStartPoint(Y)}
               : Vector2{InputMiddleMaster::GetTouchStartPoint(id, X), InputMiddleMaster::GetTouchStartPoint(id, Y)};
}

}  // namespace

void InputCheckData::DataReset() {
    m_Data.clear();
    std::erase_if(m_TriggerId, [](int id) { return !GoesOn(id); });
}

bool InputCheckData::InputCheck(int id, Vector2 position) {
    if (!CheckArea(position)) {
        return false;
    }
    const auto is_there = [position](const Received& other) {
        return other.position.x == position.x && other.position.y == position.y;
    };
    if (std::ranges::none_of(m_Data, is_there)) {
        m_Data.push_back({position, ModeOf(id)});
        if (m_Data.back().mode == TRIGGER && !HasTrigger(id)) {
            m_TriggerId.push_back(id);
        }
    }
    return true;
}

void InputCheckData::InheritTrigger(int id) {
    if (!HasTrigger(id) && GoesOn(id) && CheckArea(StartOf(id))) {
        m_TriggerId.push_back(id);
    }
}

bool InputCheckDataRect::CheckArea(Vector2 position) const {
    const Rect area = CheckRect();
    const bool is_inside =
        position.x >= area.x && position.x <= area.Right() && position.y >= area.y && position.y <= area.Top();
    return is_inside != IsReverse();
}

Rect InputCheckDataRect::CheckRect() const {
    if (!m_IsOnDesignScreen) {
        return m_Rect;
    }
    const Vector2 screen = engine::ui::ScreenSize();
    const Vector2 shown = DesignScreen::kSize * DesignScreen::Scale();
    const Vector2 scale{shown.x / screen.x, shown.y / screen.y};
    return {(1.0f - scale.x) * 0.5f + scale.x * m_Rect.x, (1.0f - scale.y) * 0.5f + scale.y * m_Rect.y,
            scale.x * m_Rect.width, scale.y * m_Rect.height};
}

InputCheckDataCollider2D::InputCheckDataCollider2D(ePRIORITY priority, engine::Collider2D* collider,
                                                   engine::Camera* camera, bool isReverse)
    : InputCheckData(priority, isReverse), m_Collider(collider), m_Camera(camera) {}

bool InputCheckDataCollider2D::CheckArea(Vector2 position) const {
    if (!m_Camera) {
        return false;
    }
    const float depth = m_Camera->object().transform().Position().z;
    const bool is_hit = m_Collider && m_Collider->HoldsPoint(m_Camera->ViewportToWorld({position, depth}).xy());
    return is_hit != IsReverse();
}

InputCheckDataCollider3D::InputCheckDataCollider3D(ePRIORITY priority, engine::Collider* collider,
                                                   engine::Camera* camera, bool isReverse)
    : InputCheckData(priority, isReverse), m_Collider(collider), m_Camera(camera) {}

bool InputCheckDataCollider3D::CheckArea(Vector2 position) const {
    if (!m_Camera) {
        return false;
    }
    const Vector2 screen = engine::ui::ScreenSize();
    const engine::Ray ray = m_Camera->PixelToRay({position.x * screen.x, position.y * screen.y});
    const bool is_hit = m_Collider && m_Collider->Raycast(ray);
    return is_hit != IsReverse();
}

}  // namespace Game::Common
