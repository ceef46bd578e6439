#pragma once

#include <vector>

#include "engine/animation/animation_clip.h"
#include "engine/base/callback.h"
#include "game/characters/chara_postion_move_navigator.h"
#include "game/field/approach/fld_stg_app_sen_buoy.h"
#include "game/field/approach/fld_stg_approach_control.h"
#include "game/field/objects/field_object_collider.h"

class FldStgMapControl;

// One area of a stage.
class FldStgFloatingControl : public engine::Tracked {
public:
    enum class eFieldCtrlMODE { FreeRun, ExecZoomContent, NowEvent_Default, NowEvent_StartUp, StartUp, Memo };

    explicit FldStgFloatingControl(FldStgMapControl* _ParentMapCtrl);

    // Adds the map's colliders on the object and on what is active below it.
    void _ColliderMapAdd(const engine::SceneObject* object);

    bool m_IsActionIconEnable() const { return m_FieldCtrlMode == eFieldCtrlMODE::FreeRun; }
    void _ReqSensorBuoyAdd(FldStgAppSenBuoy* _buoy) { m_FldStgSppSenBuoyList.emplace_back(_buoy); }

    // The buoys' part of a frame: new histories first, then what the girl's finder touches.
    void ApproachingSensorBuoyFreamTopReset();
    void ApproachingSensorBuoyUpdate();

    // What happens in the characters' animations.
    using AnimClipEventHandler = engine::Callback<void(const engine::ClipEvent&, const std::string&)>;
    void AnimClipEvent(const engine::ClipEvent& event);
    void AnimClipEvent_Add(AnimClipEventHandler listener) { m_OnAnimClipEvents.Add(std::move(listener)); }
    void AnimClipEvent_Remove(const AnimClipEventHandler& listener) { m_OnAnimClipEvents.Remove(listener); }
    void AnimClipEvent_Clear() { m_OnAnimClipEvents.Clear(); }

    engine::Ref<FldStgMapControl> m_ParentMapCtrl;
    engine::Ref<engine::SceneObject> m_MapRootObject;  // everything the area shows is below it
    eFieldCtrlMODE m_FieldCtrlMode = eFieldCtrlMODE::StartUp;
    // What taps on the map are tested against.
    std::vector<engine::Ref<FieldObjectCollider>> m_ColliderMapFloors;
    std::vector<engine::Ref<FieldObjectCollider>> m_ColliderMapWalls;
    std::vector<engine::Ref<FieldObjectCollider>> m_ColliderMapWallOuts;
    std::vector<engine::Ref<FieldObjectCollider>> m_ColliderMapShieldings;
    FldStgApproachControl m_FldStgApproachControl;
    CharaPostionMoveNavigator m_CharaPostionMoveNavigator;
    std::vector<engine::Ref<FldStgAppSenBuoy>> m_FldStgSppSenBuoyList;
    bool m_IsFreeRunCancel = false;        // nobody walks or idles by itself
    int m_HitSensorCheckBit = 0;           // bit 0: a buoy that is on is reached; bit 1: any buoy
    int m_i_MoveObjAppPointEndTriger = 0;  // cleared at the top of each frame

protected:
    virtual void _local_AnimClipEvent(const engine::ClipEvent& /*event*/, const std::string& /*text*/) {}

private:
    engine::Event<const engine::ClipEvent&, const std::string&> m_OnAnimClipEvents;
};
