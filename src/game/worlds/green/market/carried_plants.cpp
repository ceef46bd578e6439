#include "game/worlds/green/market/carried_plants.h"

#include "catalogue/rsrc_wav.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_ctrl_work.h"

namespace FldStg::Green::Market {

// --- A cactus

Cactus::Cactus(FldStgCtrlWork* work, engine::SceneObject* object) : PlantBringObject(work, object) {
    m_sound = Common::kNoSound;
}

void Cactus::LetItRustle() {
    m_sound = Common::SoundID::snd1000seitmmovem;
}

void Cactus::_PutEvent(bool isFree) {
    PlantBringObject::_PutEvent(isFree);
    m_putAction();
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

void PanelPlaceObject::ForcePassedEvent(Cactus& plant) {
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
