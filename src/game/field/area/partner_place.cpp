/*
 * Looks for a free spot half a unit from the girl, by trying directions in turn and letting the
 * cat's own collider take the step.
 */
#include "game/field/area/partner_place.h"

#include "engine/navigation/navigation.h"
#include "engine/picture/camera.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_map_control.h"

namespace FldStg::Common::Floating {

using engine::Vector3;

// The nearest room to her right or left in the picture, rather where she looks than where she came from.
Vector3 PlaceBesideGirl(const FldStgMapControl& map) {
    constexpr float kBeside = 0.5f;
    constexpr float kAngles[] = {90.0f, -90.0f, 60.0f, -60.0f, 120.0f, -120.0f, 180.0f, 0.0f};
    const scr_CharaBaseControl& girl = *map.m_ControlTargetCharaCtrl;
    const scr_CharaBaseControl& cat = *map.m_ControlTargetPartnerCtrl;
    const engine::Transform& eye = CameraOf(&map)->object().transform();
    // Flattened, so that the tilt of the camera neither shortens the step nor leads it into the
    // ground.
    const Vector3 view = eye.Forward().Flat().Normalised();
    // If she faces the left of the picture, all angles are mirrored: the first try is -90 instead
    // of 90.
    const float side = Dot(girl.GetRotation() * Vector3::kForward, eye.Right()) < 0.0f ? -1.0f : 1.0f;
    for (const float angle : kAngles) {
        const Vector3 way = engine::Quaternion::Euler({0.0f, angle * side, 0.0f}) * view * kBeside;
        const Vector3 place = cat.m_ChrCtrl->PlaceAfter(girl.GetPosition(), way - Vector3::kUp * 0.1f);
        // The small drop in the step is left out by comparing flat positions. A cat stopped by a
        // wall after 0.35 of the 0.5 is 0.15 short, so that direction is refused, as is one
        // without ground nearby.
        if (Distance(place.Flat(), (girl.GetPosition() + way).Flat()) < 0.1f &&
            engine::navigation::NearestGround(place, 0.2f)) {
            return place;
        }
    }
    return girl.GetPosition();
}

}  // namespace FldStg::Common::Floating
