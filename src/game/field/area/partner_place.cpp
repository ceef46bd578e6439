#include "game/field/area/partner_place.h"

#include <cmath>
#include <optional>

#include "engine/navigation/navigation.h"
#include "engine/picture/camera.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_map_control.h"

namespace FldStg::Common::Floating {

using engine::Vector3;

namespace {

// In the picture one of them covers the other. In many areas both even start at one point.
bool IsHidden(const Vector3& cat, const Vector3& girl, const engine::Camera& camera) {
    const Vector3 apart = cat - girl;
    return apart.Length() < 1.5f && std::abs(Dot(apart, camera.object().transform().Right())) < 0.5f;
}

// The nearest room to her right or left in the picture, rather where she looks than where she came from.
std::optional<Vector3> PlaceBeside(const scr_CharaBaseControl& girl, const scr_CharaBaseControl& cat,
                                   const engine::Camera& camera) {
    constexpr float kBeside = 0.8f;
    constexpr float kAngles[] = {90.0f, -90.0f, 60.0f, -60.0f, 120.0f, -120.0f, 180.0f, 0.0f};
    const engine::Transform& eye = camera.object().transform();
    const Vector3 view = eye.Forward().Flat().Normalised();
    const float side = Dot(girl.GetRotation() * Vector3::kForward, eye.Right()) < 0.0f ? -1.0f : 1.0f;
    for (const float angle : kAngles) {
        const Vector3 way = engine::Quaternion::Euler({0.0f, angle * side, 0.0f}) * view * kBeside;
        const Vector3 place = cat.m_ChrCtrl->PlaceAfter(girl.GetPosition(), way - Vector3::kUp * 0.1f);
        if (Distance(place.Flat(), (girl.GetPosition() + way).Flat()) < 0.1f &&
            engine::navigation::NearestGround(place, 0.2f)) {
            return place;
        }
    }
    return std::nullopt;
}

}  // namespace

Vector3 PlaceOfPartner(const FldStgMapControl& map, const Vector3& place) {
    const scr_CharaBaseControl* girl = map.m_ControlTargetCharaCtrl.get();
    const engine::Camera& camera = *CameraOf(&map);
    if (girl == nullptr || !IsHidden(place, girl->GetPosition(), camera)) {
        return place;
    }
    return PlaceBeside(*girl, *map.m_ControlTargetPartnerCtrl, camera).value_or(place);
}

}  // namespace FldStg::Common::Floating
