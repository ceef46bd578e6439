/*
 * Runs an alien who waits for an energy ball, repairs his machine with it, hands over an item and
 * from then on only greets. ControlUpdate steps through the states: Wait until the setup's `when`
 * is reached, WaitEnergyBall while his bubble asks, HelloWait for the rest. Repair is a coroutine
 * that carries the hand-over through to the reward and reaches `done` near its end; a start that
 * finds `done` reached goes straight to greeting.
 */
#include "game/worlds/blue/ship/repairing_alien.h"

#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/items/item_inventory_manager.h"

namespace FldStg::Blue {

void FSCW_GimickAlian::InitializeSetting() {
    m_targetObject = AddActionObject<PlaceEnergyBallBase>(m_setup.alien);
    if (m_setup.done.IsReached()) {
        Restore(m_setup.repairTL, m_setup.skipTL);
        _status = eCtrlSTATUS::HelloWait;
    } else {
        // The approach stays off until AskForBall sets it to Active, together with the bubble.
        m_targetObject->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    }
}

void FSCW_GimickAlian::_LocalStartUpSetting() {
    if (_status == eCtrlSTATUS::WaitEnergyBall) {
        map().m_SpeechBubbleManager->LoopAnimSpeechBubble(&ObjectOf(m_setup.alien));
    }
}

void FSCW_GimickAlian::ControlUpdate() {
    switch (_status) {
        case eCtrlSTATUS::Wait:
            if (m_setup.when.IsReached()) {
                AskForBall();
            }
            break;
        case eCtrlSTATUS::WaitEnergyBall:
            if (m_targetObject->_IsCheckAIconTouchApproach(girl().m_IsNowPickUp())) {
                RunEvent(&FSCW_GimickAlian::Repair);
            }
            break;
        case eCtrlSTATUS::HelloWait:
            if (m_targetObject->_IsActionIconApproachCheck()) {
                RunEvent(&FSCW_GimickAlian::Greet);
            }
            break;
    }
}

void FSCW_GimickAlian::AskForBall() {
    scr_SpeechBubbleManager& bubbles = *map().m_SpeechBubbleManager;
    engine::SceneObject* alien = &ObjectOf(m_setup.alien);
    bubbles.RegisterSpeechBubble(alien, *bubbles.GetOwnBubble(alien), {.animObject = &ObjectOf(m_setup.bubble)});
    bubbles.RegisterSpeechBubbleSound(false);
    m_targetObject->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
    _status = eCtrlSTATUS::WaitEnergyBall;
}

void FSCW_GimickAlian::HideBubble() const {
    map().m_SpeechBubbleManager->DisPlaySpeechBubble(&ObjectOf(m_setup.alien), false, false);
}

engine::Task<> FSCW_GimickAlian::Repair() {
    if (m_setup.giveTL != kNoTimeline) {
        HideBubble();
        co_await PlayInPlace(m_setup.giveTL);
    }
    // The hand-over can be refused, so it is asked for again each update until it is accepted; the
    // ball's arrival is a separate wait after that.
    while (!_ReqControlCharaObjectHandOver(m_targetObject.get(), true)) {
        co_await NextUpdate();
    }
    while (!m_targetObject->IsReceived()) {
        co_await NextUpdate();
    }
    _ReqFieldCtrlEventStart();  // the ball's arrival has ended it
    m_targetObject->Ball()->SetClear();
    HideBubble();
    co_await PlayInPlace(m_setup.repairTL);
    Item::ItemInventoryManager::RequestItemAdd(m_setup.itemID);
    co_await WaitForItemBar();
    // Reached only after the item has been requested and the item bar waited for, because a start
    // that sees it skips the whole repair, reward included.
    m_setup.done.Reach();
    m_targetObject->_PlaceReset();
    _status = eCtrlSTATUS::HelloWait;
}

}  // namespace FldStg::Blue
