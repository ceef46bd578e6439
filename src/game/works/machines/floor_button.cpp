#include "game/works/machines/floor_button.h"

#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Common::Implement {

using engine::Quaternion;
using engine::Task;
using eMoveCtrlMode = scr_CharaBaseControl::eMoveCtrlMode;

Task<> FSCW_GimickButtonCommonCtrl::LoadAsync() {
    ReqAddLoadResource({m_fieldButtonClass.onAnimID, m_fieldButtonClass.offAnimID, m_fieldButtonClass.sound});
    return {};
}

void FSCW_GimickButtonCommonCtrl::InitializeSetting() {
    const Setup& setup = m_fieldButtonClass;
    m_button = AddActionObject(setup.targetBtnObjID);
    m_button->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
    const engine::SceneObject& object = *m_button->m_AtachSceneObject;
    m_parentObj = object.FindBelow(setup.parentName);
    if (!m_parentObj) {
        throw std::logic_error(object.name() + " has no part " + std::string(setup.parentName) + " to stand on.");
    }
    if (setup.targetBtnFloorColObjID != kNoObject) {
        m_colButtonFloorObj = &ObjectOf(setup.targetBtnFloorColObjID);
    } else if (FieldObjectCollider* body = m_button->Collider(FldStgActionObject::eColliderTYPE::Physics)) {
        m_colButtonFloorObj = &body->object();
    }

    if (!setup.done.IsReached()) {
        return;
    }
    ShowAsPressed();
    if (!setup.isReplay) {
        m_button->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        ActiveCol(false);
    }
}

void FSCW_GimickButtonCommonCtrl::ControlUpdate() {
    if (m_button->_IsActionIconApproachCheck()) {
        Run(Press());
    }
}

Task<> FSCW_GimickButtonCommonCtrl::Press() {
    const Setup& setup = m_fieldButtonClass;
    m_button->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    _ReqFieldCtrlEventStart();
    TouchTiming();
    const engine::Vector3 came_from = girl().GetPosition();
    co_await NextUpdate();

    co_await StepOn();
    co_await GoDown();
    const bool does_something = setup.finishTlID != kNoTimeline;
    co_await PlayInPlace(setup.finishTlID);
    if (does_something ? setup.isReplay : ComesUpByItself()) {
        co_await StepBack(came_from);
        co_await ComeUp();
    } else if (does_something) {
        co_await PlayInPlace(setup.endTlID);
    }
    FinishEvent();
}

Task<> FSCW_GimickButtonCommonCtrl::StepOn() {
    girl().object().SetParent(m_parentObj.get());
    girl().ReqMoveCtrlModeObjApproachPoint(m_button->m_AtachSceneObject->transform().Position(), girl().GetRotation(),
                                           NoteArrival(), eMoveCtrlMode::Scarecrow);
    SetShown(m_fieldButtonClass.targetBtnColObjID, false);
    co_await WaitForArrival();
    ShowFloor(false);
}

Task<> FSCW_GimickButtonCommonCtrl::StepBack(engine::Vector3 position) {
    if (!m_fieldButtonClass.isReversePosition) {
        co_return;
    }
    HoldGirl(false);
    girl().ReqMoveCtrlModeObjApproachPoint(position, girl().GetRotation() * Quaternion::Euler({0.0f, 180.0f, 0.0f}),
                                           NoteArrival(), eMoveCtrlMode::UserFreeRun);
    co_await WaitForArrival();
}

void FSCW_GimickButtonCommonCtrl::FinishEvent() {
    FinishTiming();
    girl().SetMoveCtrlMode(eMoveCtrlMode::UserFreeRun);
    girl().object().SetParent(area().m_MapRootObject());
    HoldGirl(false);
    _ReqFieldCtrlEventFinsh();
    if (m_fieldButtonClass.isReplay) {
        ActiveCol(true);
        m_button->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
    } else {
        SetShown(m_fieldButtonClass.targetBtnOnColObjID, true);
    }
}

void FSCW_GimickButtonCommonCtrl::BeginToGoDown() {
    HoldGirl(true);
    PlaySound(m_fieldButtonClass.sound);
    PushAction();
}

void FSCW_GimickButtonCommonCtrl::HoldGirl(bool held) {
    using enum scr_CharaBaseControl::eExternalMODE;
    girl()._SetExternalMode(held ? ETC : NONE);
}

void FSCW_GimickButtonCommonCtrl::ShowFloor(bool shown) {
    if (m_colButtonFloorObj) {
        m_colButtonFloorObj->SetActive(shown);
    }
}

void FSCW_GimickButtonCommonCtrl::ActiveCol(bool shown) {
    SetShown(m_fieldButtonClass.targetBtnColObjID, shown);
    ShowFloor(shown);
}

// --- By clips

void FSCW_GimickButtonAnimCommonCtrl::InitializeSetting() {
    m_anim.SetObject(ObjectOf(m_fieldButtonClass.targetBtnObjID));
    FSCW_GimickButtonCommonCtrl::InitializeSetting();
}

void FSCW_GimickButtonAnimCommonCtrl::ShowAsPressed() {
    Restore(m_fieldButtonClass.finishTlID);
    if (!m_fieldButtonClass.isReplay) {
        m_anim.ShowEnd(m_fieldButtonClass.onAnimID);
    }
}

Task<> FSCW_GimickButtonAnimCommonCtrl::GoDown() {
    BeginToGoDown();
    return Play(&m_anim, m_fieldButtonClass.onAnimID);
}

Task<> FSCW_GimickButtonAnimCommonCtrl::ComeUp() {
    HoldGirl(true);
    ReleaseAction();
    co_await Play(&m_anim, m_fieldButtonClass.offAnimID);
    co_await PlayInPlace(m_fieldButtonClass.endTlID);
}

// --- By timelines

Task<> FSCW_GimickButtonTLCommonCtrl::GoDown() {
    if (m_fieldButtonClass.pushStartTlID != kNoTimeline) {
        const Task<> going_down = Play(m_fieldButtonClass.pushStartTlID);
        BeginToGoDown();
        co_await going_down;
        HoldGirl(false);
    }
}

Task<> FSCW_GimickButtonTLCommonCtrl::ComeUp() {
    if (m_fieldButtonClass.isReversePosition) {
        ShowFloor(true);
    }
    if (m_fieldButtonClass.pushFinishTlID != kNoTimeline) {
        ReleaseAction();
        co_await PlayInPlace(m_fieldButtonClass.pushFinishTlID);
        co_await PlayInPlace(m_fieldButtonClass.endTlID);
    }
}

}  // namespace FldStg::Common::Implement
