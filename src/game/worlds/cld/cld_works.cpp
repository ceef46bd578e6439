#include "game/worlds/cld/cld_works.h"

#include "catalogue/rsrc_wav.h"
#include "game/items/item_inventory_manager.h"

namespace FldStg::Cld {

using engine::Task;
namespace Inventory = Item::ItemInventoryManager;

void CatAnnouncement::ControlUpdate() {
    const bool is_free = area().m_FieldCtrlMode() == FldStgFloatingControl::eFieldCtrlMODE::FreeRun;
    if (!_isTold && is_free && _setup.when.IsReached()) {
        _isTold = true;
        RunEvent(&CatAnnouncement::Announce);
    }
}

Task<> CatAnnouncement::Announce() {
    PlaySound(snd1000mepupnakama);
    return ShowPopup(_setup.popup);
}

Task<> ItemChanger::LoadAsync() {
    ReqAddLoadResource(_setup.sound);
    return {};
}

TouchGimmick::eTriggerCheckResult ItemChanger::TriggerCheck() {
    if (!m_obj()->_IsActionIconApproachCheck()) {
        return eTriggerCheckResult::None;
    }
    if (Inventory::RequestItemUse(_setup.takes, true) == Inventory::eItemUseVerify::OK) {
        return eTriggerCheckResult::Play;
    }
    if (_setup.otherwise == Otherwise::ShakesHead) {
        return eTriggerCheckResult::Iyaiya;
    }
    RunEvent(&ItemChanger::PeekInVain);
    return eTriggerCheckResult::None;
}

Task<> ItemChanger::Perform() {
    PlaySound(_setup.sound);
    co_await WaitForItemBar();
    Inventory::RequestItemAdd(_setup.gives);
    co_await WaitForItemBar();
    _ReqControlCharaAction(eHumanActionID::Free);
}

}  // namespace FldStg::Cld
