#pragma once

#include <array>

#include "engine/physics3d/collider.h"
#include "game/system/cameras/camera_manager.h"

// The one camera that looks at the field. Each mode has its view; a change may blend from one to the other. The two
// views that follow something are worked out anew in every frame, the others are set.
class FldStgCameraViewControl final : public engine::Component {
public:
    enum class eCamCtrlMODE {
        Free,
        FldStgTargetQV,     // follows the girl, from above and aside
        FldStgTargetQV_ex,  // the same with whatever a gimmick wants to be seen
        FldMapFixed,
        PD_TimeLine,
        FldFixed,
        _nMAX
    };
    struct CamAttitude {
        engine::Vector3 m_pos;
        engine::Quaternion m_rot;
        float m_fov = 8.0f;  // vertical, on a screen of 16 to 9 or wider
    };

    // Makes it, with its camera and the flat one that draws over it.
    static FldStgCameraViewControl* ReqCreateCameraViewControl();
    void GameUpdate();
    void CleanUp();

    void ReqChangeCamCtrlMode(eCamCtrlMODE CamCtrlMode, float _time = 0.0f);
    // A blend that begins with what is seen at this moment, whatever mode or blend shows it.
    void KeepPresentViewAsFree() { Attitude(eCamCtrlMODE::Free) = BlendedAttitude(); }
    void BlendFromFree(eCamCtrlMODE mode, float time);
    bool CheckChagnedCamCtrlMode(eCamCtrlMODE mode) const { return m_CamCtrlMode == mode && !IsNowLerpMoving(); }
    bool IsNowLerpMoving() const { return m_InterpCount > 0.0f; }

    void SetFldStgNormalTarget(engine::SceneObject* target) { m_FldStgNorTargetObject = target; }
    void _SetFldStgExtTargetObject(engine::SceneObject* target) { m_FldStgExtTargetObject = target; }
    void _FldStgTargetQV_FitClear();  // at once on the girl
    // Keeps the girl's view inside a box that is turned like the view; none at the origin.
    void SetLimit(const engine::Vector3& pos, const engine::Vector3& size);
    void SetSetFldMapFixedPrm(const engine::Vector3& pos, const engine::Quaternion& rot, float fov);
    void SetFldFixedPrm(const engine::Vector3& pos, const engine::Quaternion& rot, float fov);
    void _SetCamAttitude(eCamCtrlMODE _mode, const CamAttitude& _CamAttitude) { Attitude(_mode) = _CamAttitude; }
    void _SetCamAttitude_NowCamAttitude(eCamCtrlMODE _mode) { Attitude(_mode) = GetNowRefCamAttitude(); }
    const CamAttitude& GetNowRefCamAttitude() { return Attitude(m_CamCtrlMode); }
    CamAttitude SettledAttitude();  // the same, once it has caught up with the girl

    engine::Vector3 NowMainCameraPostion() const;
    engine::Vector2 On2DLayer(const engine::Vector3& point) const;  // what lies there covers that point of the field
    // From pixels to a screen of 1024 by 768.
    static float GetBaseScreenScale();

    void OnCreated() override;

    eCamCtrlMODE m_CamCtrlMode = eCamCtrlMODE::Free;
    eCamCtrlMODE m_CamCtrlModeBfr = eCamCtrlMODE::Free;
    engine::Ref<engine::Camera> m_AtachCamera;
    engine::Ref<GameCamera::CameraControl> m_AtachCameraCtrl;
    engine::Ref<engine::Camera> cam2D;
    int layer2D = 0;
    float m_TqvOrderTargetYOffset = 1.0f;           // of the point that is looked at, above the target
    bool m_IsFldStgTargetQV_HoseiFitReset = false;  // the next frame doesn't follow, but jumps

private:
    CamAttitude& Attitude(eCamCtrlMODE mode) { return m_CamAttitudes[static_cast<std::size_t>(mode)]; }
    CamAttitude LookAt(const engine::Vector3& point);
    CamAttitude LookWithinLimit(const engine::Vector3& point);
    CamAttitude BlendedAttitude();

    std::array<CamAttitude, static_cast<std::size_t>(eCamCtrlMODE::_nMAX)> m_CamAttitudes;
    engine::Vector3 m_TqvLookAtPoint;  // follows the girl softly
    float m_InterpCount = 0.0f;        // seconds that are left of a blend
    float m_InterpTime = 0.0f;
    engine::Ref<engine::SceneObject> m_FldStgNorTargetObject;
    engine::Ref<engine::SceneObject> m_FldStgExtTargetObject;
    engine::Ref<engine::BoxCollider> m_LimitColider;
    bool m_IsLimit = false;
};
