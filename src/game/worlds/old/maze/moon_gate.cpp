/*
 * Works one door of the maze together with its moons. Each update checks the moons for a touch and
 * starts a script that puts a key in or takes it out; both scripts call UpdateDoor, which compares
 * the saved keys with the state of the door and turns it if they disagree. The keys live in the
 * saved maze record, from which InitializeSetting sets up moons and door again.
 */
#include "game/worlds/old/maze/moon_gate.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/items/item_inventory_manager.h"

namespace FldStg::Old::Maze {

using namespace kvatRsrc::Names;
using engine::Task;
namespace Inventory = Item::ItemInventoryManager;

Task<> MoonGate::LoadAsync() {
    ReqAddLoadResource({ani0330actmazgateopen, ani0330actmazgateclose, snd0330segatedormov});
    return {};
}

void MoonGate::InitializeSetting() {
    for (const Moon& moon : m_gate.moons) {
        m_switches.emplace_back(AddActionObject(moon.object));
        ShowKey(moon, TheMaze().*moon.key);
    }
    m_door.SetObject(ObjectOf(m_gate.door));
    m_isOpen = m_gate.IsUnlocked(TheMaze());
    if (m_isOpen) {
        Restore(&m_door, ani0330actmazgateopen);
    }
}

// She has come in, and what closed behind her before is forgotten. A look at the map starts the room again, too.
void MoonGate::_LocalStartUpSetting() {
    if (!area().m_reqResettingOnBackFromMapView()) {
        TheMaze().ResetGate();
    }
}

void MoonGate::ShowKey(const Moon& moon, eItemID key) {
    SetShown(moon.yellowKey, IsKey(key, eKeyKind::Yellow));
    SetShown(moon.greenKey, IsKey(key, eKeyKind::Green));
}

void MoonGate::ControlUpdate() {
    // The script check is repeated for each moon, so that an event begun at the first keeps the
    // second from starting another.
    for (std::size_t i = 0; i < m_switches.size() && !IsInScript(); ++i) {
        const Moon* moon = &m_gate.moons[i];
        const bool holds_key = TheMaze().*moon->key != eItemID::NONE;
        // The condition holds back empty moons only; a key that is in can be taken out regardless.
        m_switches[i]->_SetActionIconActive(holds_key || m_setup.when.Allows(), false);
        if (m_switches[i]->_IsActionIconApproachCheck()) {
            holds_key ? RunEvent(&MoonGate::TakeKey, moon) : OfferChosenKey(moon);
        }
    }
}

void MoonGate::OfferChosenKey(const Moon* moon) {
    // The colour isn't checked, so a wrong key goes in as well and merely leaves the door shut.
    for (const eItemID key : kKeys) {
        if (Inventory::RequestItemUse(key, false) == Inventory::eItemUseVerify::OK) {
            return RunEvent(&MoonGate::SetKey, moon, key);
        }
    }
    Refuse();
}

Task<> MoonGate::SetKey(const Moon* moon, eItemID key) {
    ShowKey(*moon, key);
    TheMaze().*moon->key = key;
    co_await UpdateDoor();
    co_await WaitForItemBar();
}

Task<> MoonGate::TakeKey(const Moon* moon) {
    ShowKey(*moon, eItemID::NONE);
    // The field is emptied as the key is handed over, so UpdateDoor already finds the moon empty.
    Inventory::RequestItemAdd(std::exchange(TheMaze().*moon->key, eItemID::NONE));
    co_await WaitForItemBar();
    co_await UpdateDoor();
}

Task<> MoonGate::UpdateDoor() {
    constexpr float kDelay = 0.2f;
    // With one key in a door of two moons both sides are false, and it ends here without delay or
    // sound.
    if (m_gate.IsUnlocked(TheMaze()) == m_isOpen) {
        co_return;
    }
    co_await Wait(kDelay);
    m_isOpen = !m_isOpen;
    if (m_gate.flag) {
        m_isOpen ? TheMaze().DelGateKind(*m_gate.flag) : TheMaze().SetGateKind(*m_gate.flag);
    }
    if (m_isOpen) {
        m_setup.opened.Reach();
    }
    PlaySound(snd0330segatedormov);
    co_await Play(&m_door, m_isOpen ? ani0330actmazgateopen : ani0330actmazgateclose);
}

}  // namespace FldStg::Old::Maze
