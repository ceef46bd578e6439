#include "game/worlds/old/star/fence.h"

#include "catalogue/rsrc_anim.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/field/timeline/own_timeline.h"
#include "game/items/item_inventory_manager.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Old::Star {

namespace {

namespace Inventory = Item::ItemInventoryManager;

enum class Part { Base, Fence, Sticks, Stick };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0330quefenbase),
    Slot(Part::Fence, prf0330quefenfen),
    Slot(Part::Sticks, prf0330quefenstktl),
    Slot(Part::Stick, "prf_03_30_que_fen_stk").Under(Part::Sticks).Tapped(),
};

}  // namespace

ZoomFence::ZoomFence() : AreaCloseUp(kParts, {ani0330quefenstk1miss, snd0330sefenstkmiss, snd0330sefenstkclear}) {}

// A state that was saved in the middle of a move goes on from its beginning.
void ZoomFence::ContentRunning() {
    if (Status() == FenceStatus::Getted) {
        return;
    }
    if (Status() >= FenceStatus::SuccAnimating) {
        Play(FishOutTheCoin());
    } else if (The(Part::Stick).IsTapped()) {
        const bool is_whole = Inventory::RequestItemUse(eItemID::Old_StickParts, true) == Inventory::eItemUseVerify::OK;
        Play(is_whole ? FishOutTheCoin() : FallShort());
    }
}

Task<> ZoomFence::FallShort() {
    Status() = FenceStatus::FailAnimating;
    Sound(snd0330sefenstkmiss);
    co_await The(Part::Stick).Animate(ani0330quefenstk1miss);
    The(Part::Stick).LetGoOfClip();  // or it would pull the stick back from where the coin's timeline leaves it
    Status() = FenceStatus::Wait;
}

Task<> ZoomFence::FishOutTheCoin() {
    Status() = FenceStatus::SuccAnimating;
    Sound(snd0330sefenstkclear);
    co_await Zoom::PlayOwnTimeline(The(Part::Sticks), "tl_03_30_que_fen_stk");
    co_await WaitForItemBar();
    Inventory::RequestItemAdd(eItemID::Old_SilverCoin);
    Status() = FenceStatus::Getted;
    co_await WaitForItemBar();
}

}  // namespace FldStg::Old::Star
