#include "game/worlds/green/common/town_works.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_wav.h"
#include "game/items/item_inventory_manager.h"
#include "game/system/sound/sound_manager.h"

namespace FldStg::Green {

using namespace kvatRsrc::Names;
using engine::Task;

// --- Vases

Task<> FSCW_GimmickPotItem::Perform() {
    if (m_setup.done.IsReached()) {
        co_await Act(eHumanActionID::PeekFail);
        co_return;
    }
    co_await Act(eHumanActionID::Peek);
    Item::ItemInventoryManager::RequestItemAdd(m_setup.itemID);
    co_await WaitForItemBar();
    m_setup.done.Reach();
    _ReqControlCharaAction(eHumanActionID::Free);
}

Task<> FSCW_GimmickPotSnake::LoadAsync() {
    ReqAddLoadResource({ani0305objsnkpot, snd1000semotpop, snd1000semotspr, snd1000semotback});
    return {};
}

void FSCW_GimmickPotSnake::InitializeSetting() {
    TouchGimmick::InitializeSetting();
    m_snake.SetObject(ObjectOf(m_setup.animObjID));
    m_snake.player().SetOnAnimEvent([](const engine::ClipEvent&, const std::string& text) {
        if (text == "se_spr") {
            PlaySound(snd1000semotspr);
        } else if (text == "se_back") {
            PlaySound(snd1000semotback);
        }
    });
}

Task<> FSCW_GimmickPotSnake::Perform() {
    co_await Act(eHumanActionID::PeekSurprise, eCharaActionEventCODE::PeekPoint);
    SetShown(m_setup.animObjBaseID, true);
    PlaySound(snd1000semotpop);
    co_await Play(&m_snake, ani0305objsnkpot);
    SetShown(m_setup.animObjBaseID, false);
    while (_IsControlCharaNowAction()) {
        co_await NextUpdate();
    }
}

// --- Doors that open by themselves

FSCW_GimmickOpenGate::Setup FSCW_GimmickOpenGate::PawDoor(ObjectID door, ObjectID collider, Milestone solved,
                                                          Milestone open) {
    return {.door = {.objId = door,
                     .animId = ani0305actcomdooropen,
                     .sound = snd0305sedoropndbl,
                     .when = std::move(solved),
                     .done = std::move(open)},
            .collider = collider,
            .pause = 0.75f};
}

// It lets another event end first, so that the player sees it open.
TouchGimmick::eTriggerCheckResult FSCW_GimmickOpenGate::TriggerCheck() {
    const bool is_free = area().m_FieldCtrlMode() == FldStgFloatingControl::eFieldCtrlMODE::FreeRun;
    return is_free ? eTriggerCheckResult::Play : eTriggerCheckResult::None;
}

Task<> FSCW_GimmickOpenGate::Perform() {
    co_await Wait(m_pause);
    co_await FSCW_CommonPlayAnimation::Perform();
    SetShown(m_collider, false);
}

void FSCW_GimmickOpenGate::ShowAsDone() {
    FSCW_CommonPlayAnimation::ShowAsDone();
    SetShown(m_collider, false);
}

}  // namespace FldStg::Green
