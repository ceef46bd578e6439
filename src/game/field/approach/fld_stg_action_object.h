#pragma once

#include <array>
#include <cstdint>

#include "game/field/approach/action_icon_types.h"
#include "game/field/approach/fld_stg_app_sen_buoy.h"
#include "game/field/objects/field_object_collider.h"
#include "game/field/objects/field_object_markers.h"

class ActiionIconData;
class FldStgMapControl;

// A thing in a field that the girl can act on. She taps it and walks near; its icon appears; she taps the icon, is sent
// to its approach point, and the controller of the gimmick learns that she has arrived:
//
//     if (m_Lever->_IsCheckAIconTouchApproach(is_oiled)) { ... }   // every frame while it waits
class FldStgActionObject : public engine::Tracked {
public:
    enum class eOffsetTYPE { Default, Catch };
    enum class eColliderTYPE { Unknow, Physics, Touch, Sensor, ApWarp, MapFloor, MapWall, MapWallOut, _nMAX };
    enum class eApproachCtrlMODE {
        VisualOnly,     // not even in the way
        VisualPhysics,  // in the way, but nothing to act on
        SensorOff,      // the same
        Active,
    };
    enum class eActionIconEmergeTYPE { Default, Unconditional };
    enum class eAIconSettingPosORDER { Auto, OrderOffset };
    enum class eAIconColBoxSetPosMODE { Center, Top };
    // What a tap on the icon makes the girl do.
    enum class eAIconTouchMoveRotMODE { Default, MoveRot, MoveOnly, RotOnly, Cancel };
    enum class eApproachPointTARGET { ControlChara, PartnerChara };
    // From which side she comes when the object has no point for that.
    enum class eMovePointTYPE { Default, CtrlCharaLine, CameraDirection };

    struct SetOPTION {
        eAIconSettingPosORDER m_AIconSettingPosOrder = eAIconSettingPosORDER::Auto;
        eAIconColBoxSetPosMODE m_AIconColBoxSetPosMode = eAIconColBoxSetPosMODE::Center;
        engine::Vector3 m_AIconSettingOrderOffset;
    };

    FldStgActionObject(FldStgCtrlWork* _ParentCtrlWork, engine::SceneObject* object);
    FldStgActionObject(FldStgCtrlWork* _ParentCtrlWork, engine::SceneObject* object, const SetOPTION& _SetOpt);
    void Init();  // makes its icon and its buoy

    static eColliderTYPE _GetColliderType(const FieldObjectCollider* collider);
    FieldObjectCollider* Collider(eColliderTYPE type) const {
        return m_Colliders[static_cast<std::size_t>(type)].get();
    }
    FieldObjectCollider* _GetTouchCollider() const;
    FiledObjectApproachPointBase* _GetApproachPointObject(eApproachPointTARGET target) const;
    FiledObjectApproachPointBase* _GetApproachPointTouchMoveObject() const { return m_ApproachPoint_TouchMove.get(); }
    engine::Vector3 _GetAIconPostsion() const;  // the point of the field that the icon shows
    engine::Vector2 PlaceOfIcon() const;        // on the 2D layer, where taps hit the icon itself
    float _GetSensorCheckBoundZRadius() const;
    FldStgMapControl* m_MapControl() const { return _LocalGetMapControl(); }

    void _SetApproachCtrlMode(eApproachCtrlMODE _CtrlMode);
    void ReqSetColliderActive(eColliderTYPE type, bool b_Enable);
    void _SetActionIconActive(bool b_Enable, bool b_SyncAppCheckEnable);
    void _ReqCreateActionIcon(eActionIconTYPE type);
    void ReqSetLocalOffset(eOffsetTYPE type);
    void _PlaceReset();

    // Every frame.
    void _BaseControlUpdate();
    virtual void _ActionIconViewControlUpdate();
    void _ActionIconViewControlOnActiveRelease();

    // Has the girl arrived after a tap on the icon? True for one frame. With the condition not met she refuses.
    bool _IsCheckAIconTouchApproach(bool isCondiOK);
    bool _IsActionIconApproachCheck() { return _IsCheckAIconTouchApproach(true); }

    virtual void _LocalPlaceReset() {}

    engine::Ref<FldStgAppSenBuoy> m_LinkSensorBuoy;
    engine::Ref<FldStgCtrlWork> m_ParentCtrlWork;
    engine::Ref<engine::SceneObject> m_AtachSceneObject;
    engine::Ref<FieldPlaceObjectSettings> m_PlaceObjSettings;
    engine::Ref<FieldObjectOffsetSettings> m_OffsetSettings;
    engine::Ref<FldStgActionIconOrder> m_AIconOrder;
    eApproachCtrlMODE m_ApproachCtrlMode = eApproachCtrlMODE::Active;
    engine::Ref<ActiionIconData> m_ActionIconData;
    engine::Vector3 m_ActionIconLocalOffset;
    bool m_ActionIconCancelOrder = false;       // hides the icon until it is withdrawn
    bool m_ActionIconCancelOrder_1frm = false;  // for this frame
    bool m_ActionIconOff = false;
    bool m_IsTouchActionIconTrigger = false;  // the icon was tapped in this frame, and the girl is on her way
    eAIconTouchMoveRotMODE m_ActionIconTouchMoveRotMode = eAIconTouchMoveRotMODE::Default;
    eActionIconEmergeTYPE m_ActionIconEmergeType = eActionIconEmergeTYPE::Default;
    eMovePointTYPE m_ApproachMovePointType = eMovePointTYPE::Default;

protected:
    virtual FldStgMapControl* _LocalGetMapControl() const;
    virtual void ControlUpdate() {}
    virtual bool _LocalCheckActionIconEnable() const;
    virtual bool CanBeBehindWalls() const { return false; }  // then its icon needs a free line to the girl

private:
    engine::Vector3 IconOffset(const SetOPTION& options) const;
    void OnIconTapped();
    bool MayShowIcon() const;
    bool IsBehindWall() const;

    engine::Ref<FiledObjectApproachPoint> m_ApproachPoint;
    engine::Ref<FiledObjectApproachPointPartner> m_ApproachPoint_Partner;
    engine::Ref<FiledObjectApproachPointTouchMove> m_ApproachPoint_TouchMove;
    std::array<engine::Ref<FieldObjectCollider>, static_cast<std::size_t>(eColliderTYPE::_nMAX)> m_Colliders;
    engine::Owned<FldStgAppSenBuoy> m_OwnSensorBuoy;
    std::uint8_t m_b_AIconViewOnCheckBit = 0;  // frames in which the icon might show, the newest in bit 0
};
