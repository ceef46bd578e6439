/*
 * Ties the names under which components are stored to the classes that implement them, and hands
 * the whole table to the engine's registry in one call. The table is the single place in this code
 * where a game component gets its name, so a new class needs its header above and an entry below
 * before it can be found by name. Test drivers register themselves separately, after the table.
 */
#include "game/boot/components.h"

#include "engine/scene/component_registry.h"
#include "game/boot/system_base_control.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/debug/test_scenes.h"
#include "game/field/approach/action_icon_types.h"
#include "game/field/objects/field_object_collider.h"
#include "game/field/objects/field_object_markers.h"
#include "game/popups/popup_service.h"
#include "game/system/objects/bill_board_manager.h"
#include "game/system/objects/note_comp.h"
#include "game/system/timeline/marker_receivers.h"

namespace {

using engine::ComponentNamed;

// The names are plain strings, independent of the C++ types. Renaming a class changes nothing for
// the scenes that hold it, while changing a string, even to mend its spelling, cuts the link to
// them. Namespaces are left out: Popup::PopupService is known as PopupWindowManager, and
// EventControl::CheckColliderMarkerReceiver by its last part alone. Two classes with the same last
// part would thus need different strings.
constexpr engine::ComponentClass kComponents[] = {
    ComponentNamed<SystemBaseControl>("SystemBaseControl"),
    ComponentNamed<Popup::PopupService>("PopupWindowManager"),
    ComponentNamed<NoteComp>("NoteComp"),

    // What timelines tell.
    ComponentNamed<AnimStateChangeMerker::AnimStateChangeMerkerReceiver>("AnimStateChangeMerkerReceiver"),
    ComponentNamed<BgmControlMerker::BgmControlMarkerReceiver>("BgmControlMarkerReceiver"),
    ComponentNamed<CallBackEventControl::CallBackEventMarkerReceiver>("CallBackEventMarkerReceiver"),
    ComponentNamed<EventControl::CheckColliderMarkerReceiver>("CheckColliderMarkerReceiver"),
    ComponentNamed<EventControl::KeepLastMotionMarkerReceiver>("KeepLastMotionMarkerReceiver"),
    ComponentNamed<PlaySoundMarker::PlaySoundMarkerReceiver>("PlaySoundMarkerReceiver"),
    ComponentNamed<TouchControl::TouchControlReceiver>("TouchControlReceiver"),

    // Objects in the field.
    ComponentNamed<FieldObjectAnimControlEvent>("FieldObjectAnimControlEvent"),
    ComponentNamed<FieldObjectApWarpIcon>("FieldObjectApWarpIcon"),
    ComponentNamed<FieldObjectColliderApStart>("FieldObjectColliderApStart"),
    ComponentNamed<FieldObjectColliderApWarp>("FieldObjectColliderApWarp"),
    ComponentNamed<FieldObjectColliderMapFloor>("FieldObjectColliderMapFloor"),
    ComponentNamed<FieldObjectColliderMapShielding>("FieldObjectColliderMapShielding"),
    ComponentNamed<FieldObjectColliderMapWall>("FieldObjectColliderMapWall"),
    ComponentNamed<FieldObjectColliderMapWallOut>("FieldObjectColliderMapWallOut"),
    ComponentNamed<FieldObjectColliderNoPut>("FieldObjectColliderNoPut"),
    ComponentNamed<FieldObjectColliderPhysics>("FieldObjectColliderPhysics"),
    ComponentNamed<FieldObjectColliderSensor>("FieldObjectColliderSensor"),
    ComponentNamed<FieldObjectColliderTouch>("FieldObjectColliderTouch"),
    ComponentNamed<FieldObjectMapStartPoint>("FieldObjectMapStartPoint"),
    ComponentNamed<FieldObjectNavMeshSurface>("FieldObjectNavMeshSurface"),
    ComponentNamed<FieldObjectOffsetSettings>("FieldObjectOffsetSettings"),
    ComponentNamed<FieldPlaceObjectSettings>("FieldPlaceObjectSettings"),
    ComponentNamed<FiledObjectApproachPoint>("FiledObjectApproachPoint"),
    ComponentNamed<FiledObjectApproachPointPartner>("FiledObjectApproachPointPartner"),
    ComponentNamed<FiledObjectApproachPointTouchMove>("FiledObjectApproachPointTouchMove"),
    ComponentNamed<FldStgActionIconOrder>("FldStgActionIconOrder"),
    ComponentNamed<kvatBillBoard>("kvatBillBoard"),
    ComponentNamed<scr_CharaHumanGirlSettings>("scr_CharaHumanGirlSettings"),
    ComponentNamed<scr_CharaHumanSettings>("scr_CharaHumanSettings"),
};

}  // namespace

void RegisterGameComponents() {
    engine::RegisterComponents(kComponents);
    Debug::RegisterTestDrivers();
}
