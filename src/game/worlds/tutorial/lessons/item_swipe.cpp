#include "game/worlds/tutorial/lessons/item_swipe.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "engine/physics2d/collider2d.h"
#include "game/items/item_inventory_manager.h"
#include "game/system/input/game_input_manager.h"

namespace FldStg::Tutrial {

using namespace kvatRsrc::Names;
namespace GameInputManager = Game::Common::GameInputManager;
namespace Inventory = Item::ItemInventoryManager;

namespace {

// In design pixels from the middle of the screen.
constexpr float kStartsRightOf = 266.24f;  // on a small slot
constexpr float kEndsLeftOf = 225.28f;     // in the middle of the large one, or beyond it

}  // namespace

const Guide ItemSwipe::kGuide{prf0310coltut071itmswipe, spr0310msk071itmswipe, prf0310efftut07itmswipe,
                              ani0310efftut07itmswipe};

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

// Only its start has to lie on the bar: whoever draws the item far out of it has understood, too.
bool ItemSwipe::IsSwipedOut() {
    const std::vector<engine::Vector2> fingers = GameInputManager::GetPressPosition();
    const bool begins = GameInputManager::IsTrigger(m_slideMask->area());
    if (fingers.empty() || (!begins && !GameInputManager::IsPress())) {
        m_triggerPosX.reset();
        return false;
    }
    const float x = OnDesignScreen(fingers.front()).x;
    if (begins) {
        m_triggerPosX = x;
    }
    return m_triggerPosX > kStartsRightOf && x < kEndsLeftOf;
}

}  // namespace FldStg::Tutrial
