/*
 * Moves the field's camera once a frame. GameUpdate first works out the views that follow a
 * target, then counts a blend down, and lastly writes position, rotation and field of view to the
 * camera. Each mode has a slot in one array, so a view can be prepared while another is shown, and
 * a change of mode merely picks the two slots to blend between. ReqCreateCameraViewControl
 * supplies the camera that the rest works on; CleanUp gives the picture back to the main camera.
 */
#include "game/system/cameras/fld_stg_camera_view_control.h"

#include <algorithm>

#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/canvas.h"
#include "game/system/cameras/overlay_camera_builder.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/layers.h"

using engine::Quaternion;
using engine::Vector3;

namespace {

constexpr float kTargetFov = 8.0f;
constexpr Vector3 kTargetAngles{30.0f, 313.5f, 0.0f};
constexpr float kTargetDistance = 48.07645f;
constexpr float kLookAtHeight = 0.41f;  // of the screen, where the target is seen

constexpr float kFollowReach = 0.5f;  // further behind than this the view doesn't fall
constexpr float kFollowRest = 0.86f;  // of the way is left after each frame

float HeightByWidth() {
    const engine::Vector2 screen = engine::ui::ScreenSize();
    return screen.y / screen.x;
}

}  // namespace

FldStgCameraViewControl* FldStgCameraViewControl::ReqCreateCameraViewControl() {
    using namespace GameCamera;
    auto* control = engine::SceneObject::Create("FldStgCameraViewControl")->Add<FldStgCameraViewControl>();
    control->m_AtachCameraCtrl = CameraManager::AddSubCamera();
    CameraManager::SetEnableCamera(control->m_AtachCameraCtrl.get());
    engine::Camera* camera = control->m_AtachCameraCtrl->Camera();
    control->m_AtachCamera = camera;
    Game::Common::GameInputManager::SetCamera3D(camera);
    // A starting value: GameUpdate replaces it with the field of view of the current mode.
    camera->field_of_view = 10.0f;
    camera->near_plane = 0.2f;
    camera->far_plane = 500.0f;
    camera->post_processing = true;
    camera->layers &= ~engine::LayerBit(Layer::kFlatBackdrop);
    control->cam2D = OverlayCameraBuilder::CreateOverlayCamera(OverlayCameraBuilder::eTargetLayer::cam2D, camera);
    control->layer2D = OverlayCameraBuilder::GetTargetLayer(OverlayCameraBuilder::eTargetLayer::cam2D);
    return control;
}

void FldStgCameraViewControl::OnCreated() {
    m_LimitColider = object().Add<engine::BoxCollider>();
    m_LimitColider->SetSize({});
    m_LimitColider->SetTrigger(true);  // it stands in nobody's way
    m_LimitColider->SetEnabled(false);
}

void FldStgCameraViewControl::CleanUp() {
    // The input manager lets go of the camera before its object is destroyed, and the main camera
    // comes on once this one is out of the list.
    Game::Common::GameInputManager::SetCamera3D(nullptr);
    GameCamera::CameraManager::RemoveSubCamera(m_AtachCameraCtrl.get());
    GameCamera::CameraManager::SetEnableCamera(nullptr);
}

void FldStgCameraViewControl::ReqChangeCamCtrlMode(eCamCtrlMODE CamCtrlMode, float _time) {
    // Asking for the mode that is already set changes nothing, not even the time of a running
    // blend.
    if (m_CamCtrlMode != CamCtrlMode) {
        m_CamCtrlModeBfr = std::exchange(m_CamCtrlMode, CamCtrlMode);
        m_InterpCount = m_InterpTime = _time;
    }
}

void FldStgCameraViewControl::BlendFromFree(eCamCtrlMODE mode, float time) {
    // Free becomes the present mode first, so that the request takes its slot as the start of the
    // blend. To start from what is on the screen, fill that slot with KeepPresentViewAsFree
    // beforehand.
    m_CamCtrlMode = eCamCtrlMODE::Free;
    ReqChangeCamCtrlMode(mode, time);
}

void FldStgCameraViewControl::_FldStgTargetQV_FitClear() {
    if (m_FldStgNorTargetObject) {
        // Puts the followed point onto the target, so the next frame has no lag left to catch up.
        m_TqvLookAtPoint = m_FldStgNorTargetObject->transform().Position() + Vector3::kUp * m_TqvOrderTargetYOffset;
    }
}

void FldStgCameraViewControl::SetLimit(const Vector3& pos, const Vector3& size) {
    m_IsLimit = pos != Vector3::kZero;
    object().transform().SetPosition(pos);
    if (m_AtachCamera) {
        // The box takes the camera's rotation as it is during this call; a later turn of the view
        // doesn't turn the box.
        object().transform().SetRotation(m_AtachCamera->object().transform().Rotation());
    }
    m_LimitColider->SetSize(size);
    m_LimitColider->SetEnabled(m_IsLimit);
}

void FldStgCameraViewControl::SetSetFldMapFixedPrm(const Vector3& pos, const Quaternion& rot, float fov) {
    Attitude(eCamCtrlMODE::FldMapFixed) = {pos, rot, fov};
}

void FldStgCameraViewControl::SetFldFixedPrm(const Vector3& pos, const Quaternion& rot, float fov) {
    Attitude(eCamCtrlMODE::FldFixed) = {pos, rot, fov};
}

Vector3 FldStgCameraViewControl::NowMainCameraPostion() const {
    return m_AtachCamera ? m_AtachCamera->object().transform().Position() : Vector3{};
}

engine::Vector2 FldStgCameraViewControl::On2DLayer(const Vector3& point) const {
    // Goes by way of the pixel, which both cameras share: the field's camera tells where the point
    // is seen, the flat one what lies there in its own world. Both must exist.
    return cam2D->PixelToWorld(m_AtachCamera->WorldToPixel(point)).xy();
}

float FldStgCameraViewControl::GetBaseScreenScale() {
    const engine::Vector2 screen = engine::ui::ScreenSize();
    // This picks the smaller of the two factors. At 1920 by 1080 the shape is 0.5625, so the width
    // counts: 1024 / 1920 = 0.533. At 1200 by 1600 the height counts: 768 / 1600 = 0.48.
    return HeightByWidth() < 0.75f ? 1024.0f / screen.x : 768.0f / screen.y;
}

void FldStgCameraViewControl::GameUpdate() {
    // The flag holds for one call and is cleared even if that call returns early.
    const bool jumps = std::exchange(m_IsFldStgTargetQV_HoseiFitReset, false);
    if (!m_AtachCamera) {
        return;
    }
    if (m_FldStgNorTargetObject) {
        const Vector3 target = m_FldStgNorTargetObject->transform().Position() + Vector3::kUp * m_TqvOrderTargetYOffset;
        const Vector3 behind = target - m_TqvLookAtPoint;
        // The lag is cut to the reach first and then shrunk. A view 0.3 behind ends 0.258 behind;
        // one that is 2.0 behind is cut to 0.5 and ends 0.43 behind.
        const float rest = std::min(behind.Length(), kFollowReach) * kFollowRest;
        m_TqvLookAtPoint = jumps ? target : target - behind.Normalised() * rest;
        Attitude(eCamCtrlMODE::FldStgTargetQV) = LookWithinLimit(m_TqvLookAtPoint);
    }
    if (m_FldStgExtTargetObject) {
        Attitude(eCamCtrlMODE::FldStgTargetQV_ex) =
            LookAt(m_FldStgExtTargetObject->transform().Position() + Vector3::kUp);
    }
    // Counted down before the view is blended, so the first frame of a blend already moves: with
    // 0.5 seconds and a frame of 0.1 it shows a fifth of the way. Stopping at 0 ends the blend.
    m_InterpCount = std::max(m_InterpCount - engine::clock::FrameTime(), 0.0f);

    const CamAttitude attitude = BlendedAttitude();
    engine::Transform& transform = m_AtachCamera->object().transform();
    transform.SetPosition(attitude.m_pos);
    transform.SetRotation(attitude.m_rot);
    // On screens higher than 16 to 9 the angle grows with the shape, so that the sides aren't cut
    // off. At 1024 by 768 the factor is 0.75 / 0.5625 = 1.33, which turns 8 degrees into about
    // 10.7.
    m_AtachCamera->field_of_view = attitude.m_fov * std::max(HeightByWidth() / 0.5625f, 1.0f);
}

FldStgCameraViewControl::CamAttitude FldStgCameraViewControl::SettledAttitude() {
    if (m_CamCtrlMode != eCamCtrlMODE::FldStgTargetQV || !m_FldStgNorTargetObject) {
        return GetNowRefCamAttitude();
    }
    // Uses the target's own position instead of m_TqvLookAtPoint, which lags behind it, and stores
    // nothing.
    return LookWithinLimit(m_FldStgNorTargetObject->transform().Position() + Vector3::kUp * m_TqvOrderTargetYOffset);
}

FldStgCameraViewControl::CamAttitude FldStgCameraViewControl::LookWithinLimit(const Vector3& point) {
    CamAttitude view = LookAt(point);
    if (m_IsLimit) {
        // The position alone is clamped and the rotation stays, so at the edge of the box the
        // target leaves its usual place in the picture.
        view.m_pos = m_LimitColider->ClosestPointOnBounds(view.m_pos);
    }
    return view;
}

// The view from above that shows the point a little below the middle of the screen.
FldStgCameraViewControl::CamAttitude FldStgCameraViewControl::LookAt(const Vector3& point) {
    engine::Transform& transform = m_AtachCamera->object().transform();
    // The conversions between world and pixels depend on the camera's real place and angle. It is
    // therefore moved for a trial and put back below; otherwise a blend or another reader would
    // see the trial view as the present one.
    const CamAttitude before{transform.Position(), transform.Rotation(), m_AtachCamera->field_of_view};

    const Quaternion rotation = Quaternion::Euler(kTargetAngles);
    const Vector3 back = rotation * Vector3{0.0f, 0.0f, -kTargetDistance};
    transform.SetPosition(point + back);
    transform.SetRotation(rotation);
    m_AtachCamera->field_of_view = kTargetFov;
    // The trial view has the point in the middle of the screen. The place at the same depth but
    // 59% up is then taken as the new middle, which lowers the point to 41%. On a screen 1080
    // high, the new middle is at pixel 637.2, 97.2 above 540, so the point ends at 442.8.
    const Vector3 pixel = m_AtachCamera->WorldToPixel(point);
    const Vector3 middle =
        m_AtachCamera->PixelToWorld({pixel.x, engine::ui::ScreenSize().y * (1.0f - kLookAtHeight), pixel.z});

    transform.SetPosition(before.m_pos);
    transform.SetRotation(before.m_rot);
    m_AtachCamera->field_of_view = before.m_fov;
    return {middle + back, rotation, kTargetFov};
}

FldStgCameraViewControl::CamAttitude FldStgCameraViewControl::BlendedAttitude() {
    // The slots are read again in each call, so a blend towards a view that follows something
    // still ends on that view as it is by then.
    const CamAttitude& to = Attitude(m_CamCtrlMode);
    if (!IsNowLerpMoving()) {
        return to;
    }
    const CamAttitude& from = Attitude(m_CamCtrlModeBfr);
    // The count starts equal to the time, so the time isn't 0 while a blend runs. With 2 seconds
    // in all and 0.5 left, the part is 0.75.
    const float part = 1.0f - m_InterpCount / m_InterpTime;
    return {Lerp(from.m_pos, to.m_pos, part), Lerp(from.m_rot, to.m_rot, part),
            engine::Lerp(from.m_fov, to.m_fov, part)};
}
