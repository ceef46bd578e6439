#include "game/worlds/tutorial/living_room/carrying_lesson.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/works/machines/carried_object.h"
#include "game/worlds/tutorial/tutorial_map_control.h"

namespace FldStg::Tutrial::_01 {

using namespace kvatRsrc::Names;
using engine::Task;
using State = FldStgProgressCtrl_01::eSTATE;

namespace {

constexpr Guide kPlantIcon{prf0310coltut03icon, spr0310msk03icon, prf0310tut03icon};
constexpr Guide kWayToSwitch{prf0310coltut040switch, spr0310msk040switch, prf0310tut040switch};
constexpr Guide kSwitchIcon{prf0310coltut041icon, spr0310msk041icon, prf0310tut041icon};

constexpr engine::Vector3 kClearPos{0.0f, 0.0f, 0.3f};  // of the first plant, once it has been carried

}  // namespace

class Plant final : public PlantBringObject {
public:
    using PlantBringObject::PlantBringObject;

    bool m_isLeftToLesson = false;  // which leads her to a spot of its own first

private:
    bool IsOffered() const override { return !m_isLeftToLesson; }
};

// What is put on it stays there.
class SwitchPlaceObject final : public FldStgActionObjectPlace {
public:
    SwitchPlaceObject(FldStgCtrlWork* work, engine::SceneObject* object) : FldStgActionObjectPlace(work, object) {
        m_ApproachMovePointType = eMovePointTYPE::CameraDirection;
    }

    bool IsReceived() const { return static_cast<bool>(m_PassedActionObject); }

    // Without a sound.
    void ForcePassedEvent(Plant* plant) {
        _Passed(plant, ePassTYPE::RotClear);
        plant->_SetApproachCtrlMode(eApproachCtrlMODE::VisualOnly);
    }

private:
    void ControlUpdate() override {
        if (!IsReceived() && _IsActionIconApproachCheck()) {
            m_ParentCtrlWork->_ReqControlCharaObjectHandOver(this);
        }
    }

    void _PassedEvent(FldStgActionObjectBring* plant) override { SeatAsHeld(*plant); }
};

FSCW_GimmickSwitch::FSCW_GimmickSwitch(FldStgFloatingControl* area)
    : Lesson(area, {kPlantIcon, kWayToSwitch, kSwitchIcon}) {}

// --- The room

Task<> FSCW_GimmickSwitch::LoadAsync() {
    ReqAddLoadResource({ani0310acttu1swhdown, ani0310acttu1swhdownidl, snd1000seitmmovem, snd0305sedevswiprs});
    return Lesson::LoadAsync();
}

void FSCW_GimmickSwitch::InitializeSetting() {
    m_buttonObj = AddActionObject<SwitchPlaceObject>(scn_03_10_tut_tu1_prf_03_10_act_tu1_swh);
    m_buttonObj->_SetActionIconActive(false, false);
    m_button.SetObject(*m_buttonObj->m_AtachSceneObject);
    m_plant0 = AddActionObject<Plant>(scn_03_10_tut_tu1_prf_03_06_act_lvn_plant_0);
    m_plant1 = AddActionObject<Plant>(scn_03_10_tut_tu1_prf_03_06_act_lvn_plant_1);
    m_plant1->m_isLeftToLesson = true;

    MoveFirstPlantAside();
    if (IsLearnt()) {
        m_buttonObj->ForcePassedEvent(m_plant1.get());
        SetShown(scn_03_10_tut_tu1_prf_03_10_col_tu1_swh_floor, false);
        SetShown(scn_03_10_tut_tu1_prf_03_10_ApEvent_04_0_col, false);
        ShowSwitchDown();
    }
}

void FSCW_GimmickSwitch::_ReqActiveRelease() {
    if (!m_plant0->m_ActObjPlace) {
        m_plant0->InitValueReset(false);
        MoveFirstPlantAside();
    }
    if (!m_plant1->m_ActObjPlace) {
        m_plant1->InitValueReset(false);
    }
}

void FSCW_GimmickSwitch::MoveFirstPlantAside() const {
    if (Progress()._01.IsPlantMove()) {
        m_plant0->m_AtachSceneObject->transform().SetLocalPosition(kClearPos);
    }
}

void FSCW_GimmickSwitch::ShowSwitchDown() {
    m_button.ShowEnd(ani0310acttu1swhdownidl);
    m_buttonObj->_SetActionIconActive(false, false);
    m_plant1->_SetActionIconActive(false, false);
}

// --- The lesson

bool FSCW_GimmickSwitch::IsLearnt() const {
    return Progress()._01.IsSwitchOn();
}

Task<> FSCW_GimmickSwitch::Teach() {
    if (!Progress()._01.IsPlantMove()) {
        co_await TeachCarrying();
    }
    co_await TeachPlacing();
    co_await PressSwitch();
}

Task<> FSCW_GimmickSwitch::TeachCarrying() {
    co_await Until({Progress()._01.m_state, State::TAP});
    _ReqFieldCtrlEventStart();
    co_await LeadTo(scn_03_10_tut_tu1_prf_03_10_ApEvent_03_trs);
    co_await ShowPopup(PopupKind::STAGE_TUTO03);
    Reach(Step::_03_AIconPickup);
    co_await HaveIconTapped(kPlantIcon, m_plant0.get());
    co_await WaitUntilSheHolds(m_plant0.get());
    {
        const InputMask between_popups;
        co_await ShowPopup(PopupKind::STAGE_TUTO04);
        co_await ShowPopup(PopupKind::STAGE_TUTO05);
    }
    _ReqFieldCtrlEventFinsh();
    while (girl().m_IsNowPickUp()) {
        co_await NextUpdate();
    }
    Progress()._01.m_state = State::MOVE;
}

Task<> FSCW_GimmickSwitch::TeachPlacing() {
    while (!m_plant1->_IsActionIconApproachCheck()) {
        co_await NextUpdate();
    }
    _ReqFieldCtrlEventStart();
    co_await LeadTo(scn_03_10_tut_tu1_prf_03_10_ApEvent_04_0_trs);
    while (!m_plant1->HaveItPickedUp()) {
        co_await NextUpdate();
    }
    co_await WaitUntilSheHolds(m_plant1.get());
    co_await ShowPopup(PopupKind::STAGE_TUTO06);

    // Her own icon might show through a hole, and with the plant on the floor the lesson could never end.
    girl().m_FldStgActObject->_SetActionIconActive(false, false);
    SetShown(scn_03_10_tut_tu1_prf_03_10_ApEvent_04_0_col, false);
    co_await HaveFloorTapped(kWayToSwitch, scn_03_10_tut_tu1_prf_03_10_act_tu1_swh);
    _ReqFieldCtrlEventStart();
    m_buttonObj->_SetActionIconActive(true, false);
    co_await LeadTo(scn_03_10_tut_tu1_prf_03_10_ApEvent_04_1_trs);
    co_await PointAtIcon(kSwitchIcon, m_buttonObj.get());
    co_await Until(m_buttonObj->m_IsTouchActionIconTrigger);
    m_curtain.reset();
    while (!m_buttonObj->IsReceived()) {
        co_await NextUpdate();
    }
    EndGuide();
}

// The field is this work's from the moment in which she bends down.
Task<> FSCW_GimmickSwitch::WaitUntilSheHolds(Plant* plant) {
    while (girl().m_NowBringActionObjTarget != plant) {
        co_await NextUpdate();
    }
    _ReqFieldCtrlEventStart();
    while (girl().m_IsActionNow()) {
        co_await NextUpdate();
    }
}

Task<> FSCW_GimmickSwitch::PressSwitch() {
    _ReqFieldCtrlEventStart();
    SetShown(scn_03_10_tut_tu1_prf_03_10_col_tu1_swh_floor, false);
    PlaySound(snd0305sedevswiprs);
    co_await Play(&m_button, ani0310acttu1swhdown);
    ShowSwitchDown();
    Progress()._01.m_state = State::OPEN;
    _ReqFieldCtrlEventFinsh();
    Reach(Step::_04_AIconPut);
}

}  // namespace FldStg::Tutrial::_01
