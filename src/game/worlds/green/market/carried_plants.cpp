#include "game/worlds/green/market/carried_plants.h"

#include "catalogue/rsrc_wav.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "game/system/sound/sound_manager.h"

namespace FldStg::Green::Market {

// --- A cactus

PlantBringObject::PlantBringObject(FldStgCtrlWork* work, engine::SceneObject* object)
    : FldStgActionObjectBring(work, object) {
    m_ApproachMovePointType = eMovePointTYPE::CtrlCharaLine;
}

void PlantBringObject::_Reset() {
    const bool sounds = std::exchange(m_isPlaySe, false);
    GoHome();
    m_isPlaySe = sounds;
}

void PlantBringObject::GoHome() {
    InitValueReset(false);
    _SetApproachCtrlMode(eApproachCtrlMODE::Active);
    m_isInHerHands = false;
    m_isPickUp1st = false;
}

void PlantBringObject::ControlUpdate() {
    if (m_isInHerHands || !_IsActionIconApproachCheck()) {
        return;
    }
    m_isInHerHands = m_ParentCtrlWork->_ReqControlCharaObjectPickUp(this);
    if (m_isInHerHands) {
        _SetApproachCtrlMode(eApproachCtrlMODE::VisualOnly);
    } else {
        m_ParentCtrlWork->_ReqControlCharaAction(eHumanActionID::IyaIya);
    }
}

void PlantBringObject::_PickUpEvent() {
    m_isInHerHands = true;
    m_isPickUp1st = true;
    Rustle();
}

void PlantBringObject::_PutEvent(bool isFree) {
    if (isFree) {
        _SetApproachCtrlMode(eApproachCtrlMODE::Active);
    }
    Rustle();
    m_isInHerHands = false;
    m_putAction();
}

void PlantBringObject::Rustle() const {
    if (m_isPlaySe) {
        SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000seitmmovem);
    }
}

// --- A panel

PanelPlaceObject::PanelPlaceObject(FldStgCtrlWork* work, engine::SceneObject* object)
    : FldStgActionObjectPlace(work, object) {
    m_ApproachMovePointType = eMovePointTYPE::CameraDirection;
}

void PanelPlaceObject::_Reset() {
    m_status = eCtrlSTATUS::Idle;
    m_PassedActionObject = nullptr;
}

void PanelPlaceObject::ControlUpdate() {
    FldStgCtrlWork& work = *m_ParentCtrlWork;
    switch (m_status) {
        case eCtrlSTATUS::Idle:
            if (_IsCheckAIconTouchApproach(work.girl().m_IsNowPickUp()) && work._ReqControlCharaObjectHandOver(this)) {
                m_status = eCtrlSTATUS::Receiving;
            }
            break;
        case eCtrlSTATUS::Receiving:
            break;
        case eCtrlSTATUS::Received:
            if (_IsActionIconApproachCheck() && work._ReqControlCharaObjectPickUp(m_PassedActionObject.get())) {
                _Reset();
            }
            break;
    }
}

void PanelPlaceObject::_PassedEvent(FldStgActionObjectBring* bring) {
    m_status = eCtrlSTATUS::Received;
    if (bring != nullptr) {
        bring->m_AtachSceneObject->SetParent(m_AtachSceneObject.get());
        bring->ReqSetLocalOffset(eOffsetTYPE::Catch);
    }
}

void PanelPlaceObject::ForcePassedEvent(PlantBringObject& plant) {
    if (m_PassedActionObject || plant.m_ActObjPlace) {
        return;
    }
    _PassedEvent(&plant);
    m_PassedActionObject = &plant;
    plant._PutPlace();
    plant._SetApproachCtrlMode(eApproachCtrlMODE::VisualOnly);
    plant.m_ActObjPlace = this;
}

}  // namespace FldStg::Green::Market
