#include "game/works/machines/carried_object.h"

#include "catalogue/rsrc_wav.h"
#include "game/system/sound/sound_manager.h"

namespace FldStg::Common {

namespace {

void Sound(SoundID sound) {
    if (sound != kNoSound) {
        SoundManager::PlayListedSE(sound);
    }
}

}  // namespace

void CarriedObject::ControlUpdate() {
    if (IsOffered() && _IsActionIconApproachCheck()) {
        HaveItPickedUp();
    }
}

bool CarriedObject::HaveItPickedUp() {
    const bool is_accepted = m_ParentCtrlWork->_ReqControlCharaObjectPickUp(this, IsHigh());
    if (is_accepted) {
        _SetApproachCtrlMode(eApproachCtrlMODE::VisualOnly);
    } else {
        m_ParentCtrlWork->Refuse();
    }
    return is_accepted;
}

void CarriedObject::_Reset() {
    InitValueReset(false);
    m_isPickUp1st = false;
}

void CarriedObject::_PickUpEvent() {
    m_isPickUp1st = true;
    Sound(m_sound);
}

void CarriedObject::_PutEvent(bool b_IsFree) {
    if (b_IsFree) {
        _SetApproachCtrlMode(eApproachCtrlMODE::Active);
    }
    Sound(m_sound);
}

PlantBringObject::PlantBringObject(FldStgCtrlWork* work, engine::SceneObject* object)
    : CarriedObject(work, object, SoundID::snd1000seitmmovem) {
    m_ApproachMovePointType = eMovePointTYPE::CtrlCharaLine;
}

bool PlantBringObject::IsHigh() const {
    return m_AtachSceneObject->transform().LocalPosition().y >= kHighUp;
}

}  // namespace FldStg::Common
