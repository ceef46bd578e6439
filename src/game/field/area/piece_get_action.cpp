/*
 * Leads the girl through picking up a piece, as a chain of states that Update advances. Start only
 * notes the request, and the next Update begins her action. The action's events then put the
 * object into her hand and the item into the inventory. The last two steps wait for the inventory,
 * and IsEnd holds again once it is idle.
 */
#include "game/field/area/piece_get_action.h"

#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/items/item_inventory_manager.h"

namespace FldStg::Common::Floating {

namespace Inventory = Item::ItemInventoryManager;

namespace {

void TakeIntoHand(scr_CharaBaseControl* girl, engine::SceneObject& object) {
    const auto* human = dynamic_cast<scr_CharaHumanControl*>(girl);
    // A character without this attachment leaves the object where it is, and the rest of the
    // sequence runs on.
    if (human != nullptr && human->m_CharaHumanSettings && human->m_CharaHumanSettings->m_Atach_loc_c) {
        object.SetParent(human->m_CharaHumanSettings->m_Atach_loc_c.get());
        object.transform().SetLocalPosition({});
        object.transform().SetLocalRotation({});
    }
}

}  // namespace

bool PieceGetAction::Start(Item::ItemCatalog::eItemID item, engine::SceneObject* object, FldStgActionObject* touched) {
    // A request during a running sequence is refused and changes nothing, so the caller has to
    // look at the result.
    if (!IsEnd()) {
        return false;
    }
    m_PieceGetItemId = item;
    m_PieceGetItemObject = object;
    m_Touched = touched;
    m_PieceGetStatus = ePieceGetSTATUS::GetStart;
    return true;
}

void PieceGetAction::Update(scr_CharaBaseControl* girl) {
    // Without a girl the sequence stands still. It isn't ended, so IsEnd stays false and Start
    // goes on refusing.
    if (girl == nullptr) {
        return;
    }
    switch (m_PieceGetStatus) {
        case ePieceGetSTATUS::GetStart:
            return Lift(*girl);
        case ePieceGetSTATUS::GetNow:
            return LetGoOnArrival(*girl);
        case ePieceGetSTATUS::EndWait:
            if (Inventory::CheckControlStatus() == Inventory::eControlStatus::NotWork) {
                m_PieceGetStatus = ePieceGetSTATUS::None;
            }
            return;
        case ePieceGetSTATUS::None:
        // In GetWait only OnAction moves things on, when her action reaches the raise point.
        case ePieceGetSTATUS::GetWait:
            return;
    }
}

void PieceGetAction::Lift(scr_CharaBaseControl& girl) {
    if (m_Touched) {
        m_Touched->_SetActionIconActive(false, false);
    }
    girl._ActionCtrlReqChange(eHumanActionID::GetItemActionRar, false, engine::Bind(this, &PieceGetAction::OnAction));
    m_PieceGetStatus = ePieceGetSTATUS::GetWait;
}

void PieceGetAction::OnAction(scr_CharaBaseControl* girl, eCharaActionEventCODE code) {
    if (code == eCharaActionEventCODE::ItemGetPickUpPoint && m_PieceGetItemObject) {
        TakeIntoHand(girl, *m_PieceGetItemObject);
    } else if (code == eCharaActionEventCODE::ItemGetRaisePoint) {
        // The item is added while she still holds the object up; the object is hidden later, once
        // the inventory reports the arrival.
        Inventory::RequestItemAdd(m_PieceGetItemId);
        m_PieceGetStatus = ePieceGetSTATUS::GetNow;
    }
}

void PieceGetAction::LetGoOnArrival(scr_CharaBaseControl& girl) {
    if (Inventory::CheckControlTrigger() != Inventory::eControlTrigger::ItemGetInSelector) {
        return;
    }
    if (m_PieceGetItemObject) {
        m_PieceGetItemObject->SetActive(false);
    }
    // She is free from here on, but a new piece has to wait until the inventory has finished.
    girl._ActionCtrlReqChange(eHumanActionID::Free);
    m_PieceGetStatus = ePieceGetSTATUS::EndWait;
}

}  // namespace FldStg::Common::Floating
