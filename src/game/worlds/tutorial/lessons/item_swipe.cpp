#include "game/worlds/tutorial/lessons/item_swipe.h"

#include "catalogue/names.h"
#include "engine/physics2d/collider2d.h"
#include "game/items/item_inventory_manager.h"
#include "game/system/input/game_input_manager.h"

namespace FldStg::Tutrial {

using namespace kvatRsrc::Names;
namespace GameInputManager = Game::Common::GameInputManager;
namespace Inventory = Item::ItemInventoryManager;

namespace {

// In design pixels from the middle of the item bar, which is that of the screen.
constexpr float kStartsRightOf = -72.0f;  // on a small slot
constexpr float kEndsLeftOf = -105.0f;    // on the large one

}  // namespace

const Guide ItemSwipe::kGuide{prf0310coltut071itmswipe, spr0310msk071itmswipe, prf0310efftut07itmswipe};

bool ItemSwipe::Update() {
    if (m_isChosen) {
        return Inventory::CheckControlStatus() == Inventory::eControlStatus::NotWork;
    }
    if (!m_slideMask) {
        m_slideMask.emplace(m_curtain.HoleCollider());
    }
    if (IsSwipedOut()) {
        Inventory::RequestItemSel(m_item);
        m_isChosen = true;
    }
    return false;
}

bool ItemSwipe::IsSwipedOut() {
    const std::vector<engine::Vector2> fingers = GameInputManager::GetPressPosition(m_slideMask->area());
    if (fingers.empty()) {
        m_triggerPosX.reset();
        return false;
    }
    const float x = OnDesignScreen(fingers.front()).x;
    if (GameInputManager::IsTrigger(m_slideMask->area())) {
        m_triggerPosX = x;
    }
    return m_triggerPosX > kStartsRightOf && x < kEndsLeftOf;
}

}  // namespace FldStg::Tutrial
