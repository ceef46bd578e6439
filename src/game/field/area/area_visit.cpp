// How the girl enters an area, and leaves it: many times in a stage.

#include "engine/base/log.h"
#include "engine/picture/camera.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/area/area_scenery.h"
#include "game/field/area/partner_place.h"
#include "game/field/area/warp_point.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/map/stage_zoom.h"
#include "game/menu/panels/stage_panels.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/sound/sound_manager.h"

using engine::Vector3;
using eMoveMode = scr_CharaBaseControl::eMoveCtrlMode;

// Opens a visit. The calls build on each other: the flags, approach control and touch limit are
// reset first, then the girl is placed, then the partner, whose place may depend on hers, and then
// the camera is taken in. The hooks of the area and its works follow, so they find the characters
// standing. Warp icons, music and effects come after the hooks, and _LocalStartUpSettingBottom
// closes the sequence.
void FldStgFloatingControl::_ReqStartUpSetting(eAreaPointID _StartApIdx, bool isMapStartUp) {
    _ReqChangeFieldCtrlMode(eFieldCtrlMODE::StartUp, true);
    _LocalStartUpSettingTop();
    m_IsFreeRunCancel = false;
    m_IsWarping = false;
    for (const engine::Ref<FldStgActionObjectAreqPoint>& warp : m_ApWarpObjects) {
        warp->m_LinkSensorBuoy->_FirstTrigerSkip();
    }
    m_FldStgApproachControl.Reset();
    ReqResetTouchMoveLimit();

    // An area without a list of points gets a default row. Its ids are all -1, so StartPose
    // answers with a default pose instead of looking up an object.
    const AreqPointPARAMS point = m_AreaPointParamsList.empty() ? AreqPointPARAMS() : AreaPoint(_StartApIdx);
    // The area's own start objects win only when the whole map starts up and they are set. With
    // isMapStartUp true and an own id of -1, the point's object is still used; on a warp it is
    // used in any case.
    const auto start = [&](kvatRsrc::RsrcHieTemplate::eID own, kvatRsrc::RsrcHieTemplate::eID of_point) {
        return isMapStartUp && IsSomething(own) ? own : of_point;
    };
    const kvatRsrc::RsrcHieTemplate::eID girl_start = start(m_MapStartPointObjID, point.m_ApStartGirl);
    const kvatRsrc::RsrcHieTemplate::eID cat_start = start(m_MapPartnerStartPointObjID, point.m_ApStartCat);
    if (map().m_ControlTargetCharaCtrl) {
        TakeInGirl(StartPose(girl_start));
    }
    if (map().m_ControlTargetPartnerCtrl) {
        Pose pose = StartPose(cat_start);
        // Also true when both ids are NONE, as -1 equals -1. Only the position is replaced; the
        // cat keeps the rotation of the start object. The girl must have been taken in by now,
        // because PlaceBesideGirl measures from where she stands.
        if (map().m_ControlTargetCharaCtrl && cat_start == girl_start) {
            pose.position = FldStg::Common::Floating::PlaceBesideGirl(map());
        }
        TakeInPartner(pose);
    }
    TakeInCamera();
    m_StartPoint = _StartApIdx;

    RunStartUpHooks();
    map().m_FldStgCamViewCtrl->_FldStgTargetQV_FitClear();
    map().zoom().ReadContent(m_ZoomNazotokiList);
    // Comes after the hooks, so whatever they change is in place when each warp asks whether it is
    // open.
    std::ranges::for_each(m_ApWarpObjects, &FldStgActionObjectAreqPoint::_ReqStartUpSetting);
    // Music that is already playing is left alone, so two areas with the same id share it without
    // a restart.
    if (IsSomething(m_SoundBgmID) && !SoundManager::IsPlay(m_SoundBgmID)) {
        map().CrossFadeBGM(m_SoundBgmID);
    }
    m_Scenery->ShowEffects(m_EffectPrms, map().m_FldStgCamViewCtrl->m_AtachCamera->object());
    map().SetFloatingBGControl(m_bgPrefID);
    map().SetFloatingScrnEffect(m_ScrnEffPrefID, m_ScrnEffType);
    _LocalStartUpSettingBottom();
}

// The short form of the start-up. Girl, partner, warps and hooks are left as they are, which
// matches _ReqActiveRelease with b_SubFlating set: that doesn't let the characters go either. The
// camera does change its parent.
void FldStgFloatingControl::_ReqStartUpSettingForSub() {
    m_IsWarping = false;
    _ReqChangeFieldCtrlMode(eFieldCtrlMODE::StartUp, true);
    _StartUpFadeInEnd();
    if (IsSomething(m_SoundBgmID)) {
        map().CrossFadeBGM(m_SoundBgmID);
    }
    TakeInCamera();
}

// The works are handed to the stage panel after the base hook and before the area's own hook. The
// hooks of the works run last, so they can build on what the area has set up.
void FldStgFloatingControl::RunStartUpHooks() {
    _LocalBaseStartUpSetting();
    // Plain pointers for the call only; the area's list goes on owning the works.
    std::vector<engine::Tracked*> works;
    for (const engine::Owned<FldStgCtrlWork>& work : m_FldStgCtrlWorkList) {
        works.push_back(work.get());
    }
    PanelUI::PanelControl2D_Stage::GetInstance().RegistInterface(works);
    m_Scenery->StartAmbience();
    _LocalStartUpSetting();
    ForEachWork(&FldStgCtrlWork::_LocalStartUpSetting);
}

FldStgFloatingControl::Pose FldStgFloatingControl::StartPose(kvatRsrc::RsrcHieTemplate::eID start) {
    if (!IsSomething(start)) {
        return {};
    }
    const engine::Transform& transform = FldStgCtrlWork::ObjectOf(start).transform();
    return {transform.Position(), transform.Rotation()};
}

// Used on arrival and again after a change of costume, so all that a visit needs of her has to be
// set here and not in the caller.
void FldStgFloatingControl::TakeInGirl(const Pose& pose) {
    scr_CharaBaseControl& girl = *map().m_ControlTargetCharaCtrl;
    // Her own icon puts down what she carries.
    girl.m_FldStgActObject->m_ActionIconEmergeType = FldStgActionObject::eActionIconEmergeTYPE::Unconditional;
    TakeIn(girl, pose);
    girl.SetMoveCtrlMode(eMoveMode::UserFreeRun);
    girl.object().SetActive(true);
    // The position is read back after she has been placed, the rotation is the one asked for.
    // ResetCharPosToStartPos returns her to this pose. After a change of costume it is the spot
    // where she changed, no longer the point of arrival.
    m_GirlStart = {girl.GetPosition(), pose.rotation};
}

// A cat that has not joined is taken in as well, but inactive and without following. It is thus
// registered with the area in both cases, and LetGo needs no distinction on leaving.
void FldStgFloatingControl::TakeInPartner(const Pose& pose) {
    scr_CharaBaseControl& partner = *map().m_ControlTargetPartnerCtrl;
    const bool has_joined = map().m_IsPartnerCat_Join;
    TakeIn(partner, pose);
    partner.SetMoveCtrlMode(has_joined ? eMoveMode::ControlCharaFollow : eMoveMode::Unknow);
    partner.object().SetActive(has_joined);
    if (has_joined) {  // beside her it would hide the icon that puts things down
        partner.m_FldStgActObject->_SetApproachCtrlMode(FldStgActionObject::eApproachCtrlMODE::SensorOff);
    }
    m_PartnerStart = {partner.GetPosition(), pose.rotation};
}

// Common to both characters. The parent is set before the pose, so that the pose is applied under
// this area's root, and the navigation controller is made last, when the character stands in its
// place. LetGo undoes the registrations and the controller.
void FldStgFloatingControl::TakeIn(scr_CharaBaseControl& character, const Pose& pose) {
    character.object().SetParent(m_Root.get());
    AddBodyOf(character);
    character.m_FldStgActObject->_SetActionIconActive(false, true);
    character._SetExternalMode(scr_CharaBaseControl::eExternalMODE::NONE);
    character.m_IsMoveChild = false;
    character._ActionCtrlReqChange(0);
    PutAt(character, pose);
    character.m_MoveNaviController = m_CharaPostionMoveNavigator._CreateNaviController(&character.object());
}

// Two registrations, one for the action object and one for the sensor. LetGo must remove both, or
// the area would keep pointers to a character that has moved on.
void FldStgFloatingControl::AddBodyOf(scr_CharaBaseControl& character) {
    m_RootCtrlWork->_ReqActionObjectAdd(character.m_FldStgActObject.get());
    _ReqSensorBuoyAdd(character.m_FldStgAppSenBuoy.get());
}

void FldStgFloatingControl::PutAt(scr_CharaBaseControl& character, const Pose& pose) {
    character.SetPostion(pose.position, false, true);
    character.SetRotattion(pose.rotation);
    character._MoveCtrlParamReset(false);
}

void FldStgFloatingControl::TakeInCamera() {
    map().m_FldStgCamViewCtrl->m_AtachCameraCtrl->Obj()->SetParent(m_Root.get());
}

// The counterpart of TakeIn. The parent is not touched here; the next area's TakeIn sets a new
// one.
void FldStgFloatingControl::LetGo(scr_CharaBaseControl& character) {
    m_RootCtrlWork->_ReqActionObjectRemove(character.m_FldStgActObject.get());
    std::erase(m_FldStgSppSenBuoyList, character.m_FldStgAppSenBuoy.get());
    // Fetched before the reset, so that the navigator is given the right controller even if the
    // reset clears the character's reference.
    CharaPostionMoveNavigator::NaviController* way = character.m_MoveNaviController.get();
    character._MoveCtrlParamReset(true);
    m_CharaPostionMoveNavigator._RemoveNaviController(way);
}

// Each character that is given enters the map's list and becomes an obstacle for navigation. Only
// one with an action icon also gets field controls, which must exist before AddBodyOf registers
// them.
void FldStgFloatingControl::RegistHumanControlTemplate(scr_CharaHumanControl* hmnCtrl, bool isEnableActionIcon) {
    if (hmnCtrl == nullptr) {
        return;  // not in the scene, which has been reported
    }
    hmnCtrl->_SetNavMeshObstacleActive(true);
    if (isEnableActionIcon) {
        hmnCtrl->_SetCreateFldStgControls(&map());
        AddBodyOf(*hmnCtrl);
    }
    map().m_CharaBaseControls.emplace_back(hmnCtrl);
}

// Puts both back to the poses recorded when they were taken in. Nothing else of the visit is
// reset.
void FldStgFloatingControl::ResetCharPosToStartPos() {
    if (map().m_ControlTargetCharaCtrl) {
        PutAt(*map().m_ControlTargetCharaCtrl, m_GirlStart);
    }
    if (map().m_ControlTargetPartnerCtrl) {
        PutAt(*map().m_ControlTargetPartnerCtrl, m_PartnerStart);
    }
}

void FldStgFloatingControl::_ReqControlTargetGirlChangeCostume(Game::Common::GameDefine::eCostumeID costume) {
    scr_CharaBaseControl* girl = GirlOf(m_ParentMapCtrl.get());
    if (girl == nullptr) {
        return;
    }
    // Noted before the change, so that she goes on where she stood. TakeInGirl asks the map for
    // the girl again, so the pointer from above isn't used after the change.
    const Pose pose{girl->GetPosition(), girl->GetRotation()};
    if (map()._ReqControlTargetGirlChangeCostume(costume)) {
        TakeInGirl(pose);
    }
}

void FldStgFloatingControl::ReqActiveReleaseOnFldCamMapFixed() {
    ForEachWork(&FldStgCtrlWork::LocalActiveReleaseOnFldCamMapFixed);
}

// Runs the same release of the works as leaving does, but keeps the characters, the marks and the
// music. A work's _ReqActiveRelease therefore can't take it for granted that the area is being
// left.
void FldStgFloatingControl::_ReqManualSave() {
    ForEachWork(&FldStgCtrlWork::_ReqActiveRelease);
    map().zoom().WriteContent(m_ZoomNazotokiList);
}

// The flag set here holds until the next _ReqStartUpSetting clears it.
void FldStgFloatingControl::CallOnChageFloating() {
    m_IsFreeRunCancel = true;
    m_Scenery->CallOnChageFloating();
    _LocalCallOnChageFloating();
}

// Closes a visit. What the girl carries is returned before she is let go, while she still belongs
// to the area. Both characters leave the lists before the works are released, and the close-ups
// are written after that, so changes made by a work's release are included.
void FldStgFloatingControl::_ReqActiveRelease(bool b_SubFlating, kvatRsrc::RsrcWav::eID nextFloatingBGMID) {
    _LocalActiveRelease();
    m_FldStgApproachControl.Reset();
    if (scr_CharaBaseControl* girl = GirlOf(&map()); girl != nullptr && !b_SubFlating) {
        girl->_ReqCatchItemReturn();
        LetGo(*girl);
    }
    if (map().m_ControlTargetPartnerCtrl && !b_SubFlating) {
        LetGo(*map().m_ControlTargetPartnerCtrl);
    }
    // Size and element are read anew on each pass, so a work added to the list during a release
    // does no harm to the loop and gets its turn too.
    for (std::size_t i = 0; i < m_FldStgCtrlWorkList.size(); ++i) {
        m_FldStgCtrlWorkList[i]->_ReqActiveRelease();
        m_FldStgCtrlWorkList[i]->_ReqActiveRelease_AIconViewCtrl();
    }
    m_FldStgCtrlWorkInputMngr.ActiveRelease();
    map().zoom().WriteContent(m_ZoomNazotokiList);
    map().EndAreaBGM(m_SoundBgmID, nextFloatingBGMID);
    m_Scenery->ActiveRelease();
}

// The two log lines enclose the works' clean-up: a Start without its End names the area in which
// it broke off.
void FldStgFloatingControl::CleanUp() {
    const std::string name(m_FloatingListI.m_strRootObject);
    engine::log::Write(name + " CleanUp Start");
    ForEachWork(&FldStgCtrlWork::CleanUp);
    engine::log::Write(name + " CleanUp End");
}
