#pragma once

#include <optional>
#include <vector>

#include "engine/base/maths.h"
#include "engine/base/tracked.h"

class FldStgActionObject;
class FldStgFloatingControl;
class FldStgMapControl;

// Turns the one touch on the field into steps of the girl: a short tap sends her to a point, a held finger steers her.
// It starts no gimmick; for that she has to arrive and the icon has to be tapped.
class FldStgApproachControl {
public:
    enum class eTouchMoveLimitMode { None, NotTouch };  // taps do nothing, fingers still steer

    explicit FldStgApproachControl(FldStgFloatingControl* _ParentFloatingCtrl)
        : m_ParentFloatingCtrl(_ParentFloatingCtrl) {}

    void Update();  // once per frame while the area is active
    void Reset() { m_Touch = eTouchSTATUS::None; }
    void ReqSetTouchMoveLimit(eTouchMoveLimitMode limitMode) { m_TouchLimitMode = limitMode; }
    void ReqResetTouchMoveLimit() { m_TouchLimitMode = eTouchMoveLimitMode::None; }

    // The player has touched the field or pushed the stick in this frame.
    bool m_IsUserInputApproach() const { return m_IsUserInput; }

    // What a tap along the ray would do.
    struct Aim {
        const FldStgActionObject* object = nullptr;  // none: the map
        std::optional<engine::Vector3> goal;         // none: she stays
    };
    Aim AimOf(const engine::Ray& ray) const;

private:
    enum class eTouchSTATUS {
        None,
        Triger,   // for one frame
        Now,      // while it is held
        Release,  // for one frame
    };
    enum class eHitObjectType { CtrlCharaPlane, ActionObject, MapFloor, MapWall, MapWallOut, MapShielding };
    struct ApproachHitObject {
        eHitObjectType m_ObjType = eHitObjectType::CtrlCharaPlane;  // nothing: the height of the girl counts
        engine::Ref<FldStgActionObject> m_ActionObject;
        engine::Vector3 point;
        engine::Vector3 normal;
        float distance = 0.0f;

        // The whole map is one thing; each action object is another.
        bool IsSameAs(const ApproachHitObject& other) const {
            return m_ActionObject == other.m_ActionObject &&
                   (m_ObjType == eHitObjectType::CtrlCharaPlane) == (other.m_ObjType == eHitObjectType::CtrlCharaPlane);
        }
    };
    enum class eTouchCtrlACTION { None, Tap, TapElsewhere, Steer, EndSteering };

    const FldStgMapControl* MapControl() const;
    void UpdateTouch();
    std::vector<ApproachHitObject> _Raycast(const engine::Ray& ray) const;
    static ApproachHitObject _CheckNo1Target(std::vector<ApproachHitObject> hits);
    eTouchCtrlACTION _TouchCtrlActionAnalzye(const ApproachHitObject& target);
    eTouchCtrlACTION ActionOfRelease() const;
    void _CtrlActionExecute(eTouchCtrlACTION action, const ApproachHitObject& target, const engine::Ray& ray);
    void Steer();
    void WalkTo(const ApproachHitObject& target, const engine::Ray& ray);

    // Where a tap on the target sends the girl; none when it sends her nowhere.
    std::optional<engine::Vector3> _ReqSearchMoveTargetPoint(const ApproachHitObject& target,
                                                             const engine::Ray& ray) const;
    std::optional<engine::Vector3> PointBeforeWall(const ApproachHitObject& wall) const;
    std::optional<engine::Vector3> PointAtHeightOfGirl(const engine::Ray& ray) const;
    engine::Vector3 _GeCtlrCharaApproachPoint_FromActObj(const FldStgActionObject& object) const;

    engine::Ref<FldStgFloatingControl> m_ParentFloatingCtrl;
    eTouchMoveLimitMode m_TouchLimitMode = eTouchMoveLimitMode::None;
    bool m_IsUserInput = false;

    eTouchSTATUS m_Touch = eTouchSTATUS::None;
    engine::Vector2 m_TouchPos_Now;     // parts of the screen
    engine::Vector2 m_TouchPos_Triger;  // where it began
    ApproachHitObject m_TouchHitObjec_Triger;
    ApproachHitObject m_TouchHitObjec_Now;
    float m_TouchNowTimer = 0.0f;
    float m_TouchPressMoveLengthMax = 0.0f;  // how far it has been from where it began, on a screen of 1024 by 768
    bool m_IsSteering = false;
};
