#include "game/field/approach/fld_stg_approach_control.h"

#include <algorithm>
#include <cmath>
#include <span>

#include "engine/physics3d/physics3d.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/canvas.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/approach/fld_stg_approach_target_eff_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/fld_stg_virtual_pad.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/input/game_input_manager.h"
#include "middle/input/middle/input_middle_master.h"

using engine::Ray;
using engine::RayHit;
using engine::Vector2;
using engine::Vector3;
using eMoveMode = scr_CharaBaseControl::eMoveCtrlMode;
using eFreeRunMode = scr_CharaBaseControl::eMoveFreeRunMode;
using eTarget = scr_CharaBaseControl::eTouchTargetStatus;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

constexpr float kFar = 100.0f;
constexpr float kStickThreshold = 0.1f;
constexpr float kLongPressSeconds = 0.3f;
constexpr float kSwipeLength = 4.0f;
constexpr float kSecondsOnObject = 0.1f;  // a finger that stays on an object steers after that only
constexpr float kBeforeWall = 0.2f;

enum class Faces { Front, Both };

// A ray against these alone, whether they are switched on or not.
template <class OnHit>
void CastAt(std::span<const engine::Ref<engine::Collider>> colliders, const Ray& ray, float length, OnHit on_hit,
            Faces faces = Faces::Front) {
    for (const engine::Ref<engine::Collider>& collider : colliders) {
        if (!collider) {
            continue;
        }
        if (const std::optional<RayHit> hit =
                collider->Raycast(ray, length, {.hits_back_faces = faces == Faces::Both, .hits_switched_off = true})) {
            on_hit(*hit);
        }
    }
}

template <class OnHit>
void CastAt(std::span<const engine::Ref<FieldObjectCollider>> colliders, const Ray& ray, float length, OnHit on_hit,
            Faces faces = Faces::Front) {
    for (const engine::Ref<FieldObjectCollider>& collider : colliders) {
        if (collider) {
            CastAt(collider->m_AtachColliders, ray, length, on_hit, faces);
        }
    }
}

bool IsStickPushed() {
    using namespace kvatMiddle::Input;
    const auto push = [](Code::eKVATINPUTAXIS axis) {
        return std::abs(Middle::InputMiddleMaster::GetPadStick_Float(Code::eKVATPADSTICKCODE::L, axis, false));
    };
    return std::max(push(Code::eKVATINPUTAXIS::X), push(Code::eKVATINPUTAXIS::Y)) > kStickThreshold;
}

}  // namespace

const FldStgMapControl* FldStgApproachControl::MapControl() const {
    return m_ParentFloatingCtrl->m_ParentMapCtrl.get();
}

void FldStgApproachControl::Update() {
    UpdateTouch();
    const bool is_stick_pushed = IsStickPushed();
    m_IsUserInput = is_stick_pushed || m_Touch != eTouchSTATUS::None;
    if (m_ParentFloatingCtrl->m_FieldCtrlMode() != FldStgFloatingControl::eFieldCtrlMODE::FreeRun) {
        m_Touch = eTouchSTATUS::None;
        return;
    }
    if (m_Touch == eTouchSTATUS::None) {
        scr_CharaBaseControl* girl = GirlOf(MapControl());
        if (is_stick_pushed && girl != nullptr) {
            girl->SetFreeRunMode(eFreeRunMode::VirtualPad);
        }
        return;
    }
    if (const engine::Camera* camera = CameraOf(MapControl())) {
        const Ray ray = camera->ViewportToRay(m_TouchPos_Now);
        const ApproachHitObject target = _CheckNo1Target(_Raycast(ray));
        _CtrlActionExecute(_TouchCtrlActionAnalzye(target), target, ray);
    }
}

// A finger that was down before the field took touches is ignored until it comes again.
void FldStgApproachControl::UpdateTouch() {
    Game::Common::InputCheckData* area = MapControl() != nullptr ? MapControl()->m_FieldTouchInputCheck.get() : nullptr;
    if (!GameInputManager::IsPress(area)) {
        const bool was_pressed = m_Touch == eTouchSTATUS::Triger || m_Touch == eTouchSTATUS::Now;
        m_Touch = was_pressed ? eTouchSTATUS::Release : eTouchSTATUS::None;
        return;
    }
    const std::vector<Vector2> positions = GameInputManager::GetPressPosition(area);
    if (m_Touch == eTouchSTATUS::Triger || m_Touch == eTouchSTATUS::Now) {
        m_Touch = eTouchSTATUS::Now;
        m_TouchPos_Now = positions.empty() ? m_TouchPos_Now : positions.front();
    } else if (GameInputManager::IsTrigger(area) && !positions.empty()) {
        m_Touch = eTouchSTATUS::Triger;
        m_TouchPos_Now = m_TouchPos_Triger = positions.front();
    } else {
        m_Touch = eTouchSTATUS::None;
    }
}

std::vector<FldStgApproachControl::ApproachHitObject> FldStgApproachControl::_Raycast(const Ray& ray) const {
    const FldStgFloatingControl& area = *m_ParentFloatingCtrl;
    const Ray straight{ray.origin, ray.direction.Normalised()};
    std::vector<ApproachHitObject> hits;
    const auto add = [&hits](eHitObjectType type, FldStgActionObject* object = nullptr) {
        return [&hits, type, object](const RayHit& hit) {
            hits.push_back({type, object, hit.point, hit.normal, hit.distance});
        };
    };
    CastAt(area.m_ColliderMapFloors, straight, kFar, add(eHitObjectType::MapFloor));
    CastAt(area.m_ColliderMapWalls, straight, kFar, add(eHitObjectType::MapWall));

    // Outer walls are looked at from behind: what counts is the side that faces the field.
    const Ray back{straight.At(kFar), -straight.direction};
    const auto add_outer_wall = [&](const RayHit& hit) {
        if (Dot(back.direction, hit.normal) >= 0.0f) {
            hits.push_back({eHitObjectType::MapWallOut, nullptr, hit.point, hit.normal, kFar - hit.distance});
        }
    };
    CastAt(area.m_ColliderMapWallOuts, back, kFar, add_outer_wall, Faces::Both);

    CastAt(area.m_ColliderMapShieldings, straight, kFar, add(eHitObjectType::MapShielding));
    for (const engine::Ref<FldStgAppSenBuoy>& buoy : area.m_FldStgSppSenBuoyList) {
        FldStgActionObject* object = buoy && buoy->m_ApproachCheckEnable ? buoy->m_FldStgActObject.get() : nullptr;
        const FieldObjectCollider* touch = object != nullptr ? object->_GetTouchCollider() : nullptr;
        if (touch != nullptr) {
            CastAt(touch->m_AtachColliders, straight, kFar, add(eHitObjectType::ActionObject, object));
        }
    }
    return hits;
}

FldStgApproachControl::Aim FldStgApproachControl::AimOf(const Ray& ray) const {
    const ApproachHitObject target = _CheckNo1Target(_Raycast(ray));
    return {target.m_ActionObject.get(), _ReqSearchMoveTargetPoint(target, ray)};
}

// The nearest of the first action object, floor and wall, as far as nothing shields it; else the last outer wall.
FldStgApproachControl::ApproachHitObject FldStgApproachControl::_CheckNo1Target(std::vector<ApproachHitObject> hits) {
    std::ranges::sort(hits, {}, &ApproachHitObject::distance);
    std::optional<ApproachHitObject> first[3];  // action object, floor, wall: equal distances keep this order
    ApproachHitObject outer_wall;
    for (const ApproachHitObject& hit : hits) {
        if (hit.m_ObjType == eHitObjectType::MapShielding) {
            break;
        }
        if (hit.m_ObjType == eHitObjectType::MapWallOut) {
            outer_wall = hit;
            continue;
        }
        std::optional<ApproachHitObject>& slot = first[hit.m_ObjType == eHitObjectType::ActionObject ? 0
                                                       : hit.m_ObjType == eHitObjectType::MapFloor   ? 1
                                                                                                     : 2];
        slot = slot ? slot : hit;
    }
    std::optional<ApproachHitObject> chosen;
    for (const std::optional<ApproachHitObject>& hit : first) {
        if (hit && (!chosen || hit->distance < chosen->distance)) {
            chosen = hit;
        }
    }
    return chosen.value_or(outer_wall);
}

FldStgApproachControl::eTouchCtrlACTION FldStgApproachControl::_TouchCtrlActionAnalzye(
    const ApproachHitObject& target) {
    const scr_CharaBaseControl* girl = GirlOf(MapControl());
    if (m_Touch == eTouchSTATUS::Triger) {
        m_TouchHitObjec_Triger = m_TouchHitObjec_Now = target;
        m_TouchNowTimer = m_TouchPressMoveLengthMax = 0.0f;
        m_IsSteering = false;
        return eTouchCtrlACTION::None;
    }
    if (m_Touch == eTouchSTATUS::Release) {
        if (FldStgVirtualPad* pad = MapControl()->m_FldStgVirtualPad.get()) {
            pad->_Clear();
        }
        return ActionOfRelease();
    }
    m_TouchHitObjec_Now = target;
    m_TouchNowTimer += engine::clock::FrameTime();
    const Vector2 way = m_TouchPos_Now - m_TouchPos_Triger;
    const Vector2 screen = engine::ui::ScreenSize();
    const Vector2 pixels{way.x * screen.x, way.y * screen.y};
    m_TouchPressMoveLengthMax =
        std::max(m_TouchPressMoveLengthMax, pixels.Length() * FldStgCameraViewControl::GetBaseScreenScale());
    const bool stays_on_object = m_TouchHitObjec_Triger.m_ActionObject && m_TouchHitObjec_Triger.IsSameAs(target) &&
                                 m_TouchNowTimer < kSecondsOnObject;
    if (girl != nullptr && girl->m_MoveCtrlMode() == eMoveMode::UserFreeRun && !stays_on_object) {
        m_IsSteering = true;
    }
    return m_IsSteering ? eTouchCtrlACTION::Steer : eTouchCtrlACTION::None;
}

FldStgApproachControl::eTouchCtrlACTION FldStgApproachControl::ActionOfRelease() const {
    if (m_IsSteering && (m_TouchPressMoveLengthMax >= kSwipeLength || m_TouchNowTimer >= kLongPressSeconds)) {
        return eTouchCtrlACTION::EndSteering;
    }
    if (m_TouchLimitMode == eTouchMoveLimitMode::NotTouch) {
        return eTouchCtrlACTION::None;
    }
    return m_TouchHitObjec_Triger.IsSameAs(m_TouchHitObjec_Now) ? eTouchCtrlACTION::Tap
                                                                : eTouchCtrlACTION::TapElsewhere;
}

void FldStgApproachControl::_CtrlActionExecute(eTouchCtrlACTION action, const ApproachHitObject& target,
                                               const Ray& ray) {
    scr_CharaBaseControl* girl = GirlOf(MapControl());
    if (action == eTouchCtrlACTION::None) {
        return;
    }
    if (action == eTouchCtrlACTION::Steer) {
        Steer();
    } else if (action == eTouchCtrlACTION::EndSteering && girl != nullptr) {
        girl->ClearFreeRunParam();
    }
    if (girl != nullptr) {
        girl->SetFreeRunMode(action == eTouchCtrlACTION::Steer ? eFreeRunMode::VirtualPad : eFreeRunMode::TouchMove);
    }
    if (action == eTouchCtrlACTION::Tap && girl != nullptr && girl->m_MoveCtrlMode() == eMoveMode::UserFreeRun) {
        WalkTo(target, ray);
    }
}

// From where she is seen toward the finger.
void FldStgApproachControl::Steer() {
    const scr_CharaBaseControl* girl = GirlOf(MapControl());
    FldStgVirtualPad* pad = MapControl()->m_FldStgVirtualPad.get();
    if (girl != nullptr && pad != nullptr) {
        const Vector3 seen = CameraOf(MapControl())->WorldToViewport(girl->GetPosition());
        pad->_SetParams(m_TouchPos_Now.x, m_TouchPos_Now.y, seen.x, seen.y);
    }
}

void FldStgApproachControl::WalkTo(const ApproachHitObject& target, const Ray& ray) {
    const std::optional<Vector3> point = _ReqSearchMoveTargetPoint(target, ray);
    if (!point) {
        return;
    }
    if (target.m_ActionObject && target.m_ActionObject->m_LinkSensorBuoy) {
        target.m_ActionObject->m_LinkSensorBuoy->_CheckBitSetTouch(true);
    }
    scr_CharaBaseControl* girl = GirlOf(MapControl());
    girl->_SetTouchMoveTargetRes({target.m_ActionObject ? eTarget::SensorObject : eTarget::Floor, *point});
    if (girl->m_MoveNaviController) {
        girl->m_MoveNaviController->_ReqActive();
    }
    if (MapControl()->m_EffCtrl) {
        MapControl()->m_EffCtrl->ReqShow(*point);
    }
}

std::optional<Vector3> FldStgApproachControl::_ReqSearchMoveTargetPoint(const ApproachHitObject& target,
                                                                        const Ray& ray) const {
    switch (target.m_ObjType) {
        case eHitObjectType::ActionObject:
            return _GeCtlrCharaApproachPoint_FromActObj(*target.m_ActionObject);
        case eHitObjectType::MapFloor:
            return target.point;
        case eHitObjectType::MapWall:
        case eHitObjectType::MapWallOut:
            return PointBeforeWall(target);
        case eHitObjectType::CtrlCharaPlane:
            return PointAtHeightOfGirl(ray);
        case eHitObjectType::MapShielding:
            break;
    }
    return std::nullopt;
}

// On the floor in front of the wall, or at her height where there is none.
std::optional<Vector3> FldStgApproachControl::PointBeforeWall(const ApproachHitObject& wall) const {
    const Vector3 start = wall.point + wall.normal * kBeforeWall;
    std::optional<RayHit> floor;
    CastAt(m_ParentFloatingCtrl->m_ColliderMapFloors, {start, -Vector3::kUp}, kFar, [&floor](const RayHit& hit) {
        if (!floor || hit.distance < floor->distance) {
            floor = hit;
        }
    });
    if (floor) {
        return floor->point;
    }
    const scr_CharaBaseControl* girl = GirlOf(MapControl());
    return girl != nullptr ? std::optional(Vector3{start.x, girl->GetPosition().y, start.z}) : std::nullopt;
}

// Where nothing was hit: on her own height, but on her side of the walls.
std::optional<Vector3> FldStgApproachControl::PointAtHeightOfGirl(const Ray& ray) const {
    const scr_CharaBaseControl* girl = GirlOf(MapControl());
    float distance = 0.0f;
    if (girl == nullptr || !engine::Plane(Vector3::kUp, girl->GetPosition()).Raycast(ray, distance)) {
        return std::nullopt;
    }
    const Vector3 position = girl->GetPosition();
    Vector3 point = ray.At(distance);
    const Vector3 to_girl = (position - point).Flat();
    const Ray back{{point.x, position.y + 0.3f, point.z}, to_girl};
    const auto stop_at = [&](const RayHit& hit) { point = {hit.point.x, position.y, hit.point.z}; };

    float nearest = to_girl.Length();
    const auto stop_at_nearest = [&](const RayHit& hit) {
        if (hit.distance < nearest) {
            nearest = hit.distance;
            stop_at(hit);
        }
    };
    CastAt(m_ParentFloatingCtrl->m_ColliderMapWalls, back, to_girl.Length(), stop_at_nearest, Faces::Both);
    CastAt(m_ParentFloatingCtrl->m_ColliderMapWallOuts, back, to_girl.Length(), stop_at, Faces::Both);
    return point;
}

Vector3 FldStgApproachControl::_GeCtlrCharaApproachPoint_FromActObj(const FldStgActionObject& object) const {
    if (const FiledObjectApproachPointBase* point = object._GetApproachPointTouchMoveObject()) {
        return point->object().transform().Position();
    }
    const scr_CharaBaseControl* girl = GirlOf(MapControl());
    const engine::Transform& transform = object.m_AtachSceneObject->transform();
    const auto toward = [&transform](const Vector3& from) {
        const Vector3 direction = (from - transform.Position()).Flat().Normalised();
        return direction != Vector3::kZero ? direction : transform.Forward();
    };
    Vector3 direction = transform.Forward();
    using eMovePointTYPE = FldStgActionObject::eMovePointTYPE;
    if (object.m_ApproachMovePointType == eMovePointTYPE::CtrlCharaLine && girl != nullptr) {
        direction = toward(girl->GetPosition());
    } else if (object.m_ApproachMovePointType == eMovePointTYPE::CameraDirection) {
        direction = toward(CameraOf(MapControl())->object().transform().Position());
    }
    const float radius = (girl != nullptr ? girl->m_CharRadius() : 0.25f) + object._GetSensorCheckBoundZRadius();
    return transform.Position() + direction * radius;
}
