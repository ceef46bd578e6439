#include "game/worlds/blue/ship/energy_ball.h"

#include "catalogue/rsrc_wav.h"
#include "game/characters/scr_chara_human_control.h"

namespace FldStg::Blue {

namespace {

constexpr SoundID kMoveSound = SoundID::snd1000seitmmoves;

}  // namespace

// --- The ball

BringEnergyBall::BringEnergyBall(FldStgCtrlWork* work, engine::SceneObject* object, Milestone usedUp,
                                 engine::Callback<void()> putOnGround)
    : CarriedObject(work, object, kMoveSound),
      _usedUp(std::move(usedUp)),
      m_putGroundAction(std::move(putOnGround)),
      m_bringFirstPosition(object->transform().Position()) {}

void BringEnergyBall::_PutEvent(bool b_IsFree) {
    if (b_IsFree) {
        m_putGroundAction();
    }
    CarriedObject::_PutEvent(true);  // on a receiver too it keeps its icon
}

void BringEnergyBall::SetClear() {
    _usedUp.Reach();
    m_AtachSceneObject->SetActive(false);
    _isUsedUp = true;
}

void BringEnergyBall::PutBackAt(const engine::Vector3& position) {
    InitValueReset(false);
    m_AtachSceneObject->transform().SetPosition(position);
    m_AtachSceneObject->SetActive(true);
    _isUsedUp = false;
}

// --- Receivers

BringEnergyBall* PlaceEnergyBallBase::Ball() const {
    auto* ball = dynamic_cast<BringEnergyBall*>(m_PassedActionObject.get());
    return ball != nullptr && ball->m_ActObjPlace.get() == this ? ball : nullptr;
}

void PlaceEnergyBallBase::_PassedEvent(FldStgActionObjectBring* ball) {
    engine::SceneObject& object = *ball->m_AtachSceneObject;
    if (!m_PlaceObjSettings) {
        object.SetParent(_seat ? _seat.get() : m_AtachSceneObject.get());
        ball->ReqSetLocalOffset(eOffsetTYPE::Catch);
    }
    object.transform().SetRotation(engine::Quaternion::LookRotation(-engine::Vector3::kForward));
    m_ParentCtrlWork->_ReqFieldCtrlEventFinsh();
}

void PlaceEnergyBall::ControlUpdate() {
    if (IsReceived()) {
        return;
    }
    m_PassedActionObject = nullptr;
    if (!_isTouched && _IsCheckAIconTouchApproach(m_ParentCtrlWork->girl().m_IsNowPickUp())) {
        m_ParentCtrlWork->_ReqFieldCtrlEventStart();
        _isTouched = true;
    }
    if (_isTouched) {
        TakeWhenReady();
    }
}

void PlaceEnergyBall::TakeWhenReady() {
    if (m_touchFunc && !m_touchFunc()) {
        return;
    }
    _isTouched = false;
    if (!m_ParentCtrlWork->_ReqControlCharaObjectHandOver(this)) {
        m_ParentCtrlWork->_ReqFieldCtrlEventFinsh();  // no ball will come to end it
    }
}

engine::SceneObject* FindBallSeat(const engine::SceneObject& lift) {
    return lift.FindBelow("prf_03_26_act_leb_eneloc");
}

}  // namespace FldStg::Blue
