#include "game/worlds/blue/ship/elevator.h"

#include "catalogue/rsrc_wav.h"
#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_human_control.h"

namespace FldStg::Blue {

using engine::Task;

Task<> FSCW_GimickElevatorCommonCtrl::LoadAsync() {
    ReqAddLoadResource({m_setup.m_upAnim, m_setup.m_downAnim, SoundID::snd0326sestereoplfmov});
    return {};
}

void FSCW_GimickElevatorCommonCtrl::InitializeSetting() {
    if (m_setup.m_leverID != kNoObject) {
        m_leverObject = AddActionObject(m_setup.m_leverID);
    }
    if (m_setup.m_elevatorID == kNoObject) {
        return;
    }
    engine::SceneObject& elevator = ObjectOf(m_setup.m_elevatorID);
    engine::SceneObject* moving_part = elevator.FindBelow("plf_lift");  // not every lift is made of parts
    m_elevatorObject =
        AddActionObject<PlaceEnergyBall>(moving_part != nullptr ? moving_part : &elevator, FindBallSeat(elevator));
    m_animObj.SetObject(elevator);
}

void FSCW_GimickElevatorCommonCtrl::_LocalStartUpSetting() {
    SetColliders(IsDown());
    m_animObj.ShowEnd(IsDown() ? m_setup.m_downAnim : m_setup.m_upAnim);
}

// The lever is also a hidden spot and a machine that lacks its handle: until it works, those have the touches.
void FSCW_GimickElevatorCommonCtrl::ControlUpdate() {
    const bool works = m_setup.when.IsReached();
    if (m_elevatorObject) {
        const bool takes_ball = works && girl().m_IsNowPickUp() && !platform().IsReceived();
        platform()._SetApproachCtrlMode(takes_ball ? eApproachCtrlMODE::Active : eApproachCtrlMODE::SensorOff);
    }
    if (!m_leverObject) {
        return;
    }
    m_leverObject->_SetApproachCtrlMode(works ? eApproachCtrlMODE::Active : eApproachCtrlMODE::SensorOff);
    if (works && m_leverObject->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickElevatorCommonCtrl::Move);
    }
}

Task<> FSCW_GimickElevatorCommonCtrl::Move() {
    const bool goes_down = !IsDown();
    SetColliders(goes_down);
    PlaySound(SoundID::snd0326sestereoplfmov);
    co_await Play(&m_animObj, goes_down ? m_setup.m_downAnim : m_setup.m_upAnim);
    *m_setup.place = goes_down ? ePlaceKind::Down : ePlaceKind::Up;
    OnEndMove();
}

void FSCW_GimickElevatorCommonCtrl::SetColliders(bool is_down) const {
    SetShown(m_setup.m_upColID, !is_down);
    SetShown(m_setup.m_downColID, is_down);
}

}  // namespace FldStg::Blue
