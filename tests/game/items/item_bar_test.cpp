/*
 * Runs the item inventory and the item bar together on real assets, from getting an item through
 * choosing it to using it up. The fixture does a field stage's work: a page update drives the
 * inventory, then the bar, and notes the control trigger seen after both. Requests go straight to
 * the inventory, while taps are fed to the engine as pixels, and the displays play out over the
 * frames that are stepped. The last case looks at the item catalogue alone.
 */
#include <set>

#include "catalogue/rsrc_png.h"
#include "engine/device/device.h"
#include "engine/input/input.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/items/bar/item_selector.h"
#include "game/items/item_catalog.h"
#include "game/items/item_inventory_manager.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/layers.h"
#include "middle/resource/resource_manager.h"
#include "tests/game/system/system_test.h"

namespace Item {
namespace {

using engine::Vector2;
using testing::Contains;
using testing::ElementsAre;
using testing::SizeIs;
using enum ItemCatalog::eItemID;
namespace Inventory = ItemInventoryManager;
namespace feed = engine::input::feed;
using Inventory::eControlStatus;
using Inventory::eControlTrigger;
using Inventory::eItemUseVerify;
using enum Inventory::eControlTrigger;

// Lies well above the slots, which are at y -2.45, so a tap here dismisses the display of a new
// item without choosing from the bar.
constexpr Vector2 kMiddle{0.0f, 0.5f};

// A page that does for the inventory and its bar what a field stage does.
class ItemBarTest : public RealAssetsTest {
protected:
    // The bar and the pictures are loaded before OpenStage, which works on the created bar. The
    // camera goes to the input manager before the first touch, because the taps are placed in its
    // units.
    ItemBarTest() {
        Start(LoadAsync());
        StepUntil([this] { return is_loaded_; });
        Game::Common::GameInputManager::SetCamera2D(FldStgCameraViewControl::ReqCreateCameraViewControl()->cam2D.get());
        Script().on_update = [this](TestPage&) {
            // Between LeaveStage and OpenStage the inventory is finished while the bar still gets
            // its updates, so the inventory's part is left out then.
            if (Inventory::IsInitialized()) {
                Inventory::CallUpdate();
            }
            Bar().CallUpdate();
            // Read once per page update, after both: a trigger that stayed up for two updates
            // would be listed twice and fail an ElementsAre check.
            if (Inventory::CheckControlTrigger() != eControlTrigger::None) {
                triggers_.push_back(Inventory::CheckControlTrigger());
            }
        };
        OpenStage();
    }

    static ItemSelector& Bar() { return ItemSelector::GetInstance(); }

    engine::Task<> LoadAsync() {
        co_await Bar().SetupAsync();
        Bar().Create(Layer::k2D);
        // Pictures are asked for one stage only, so an item of another stage may lack its own, as
        // Wbl_SHELL_A does below. The flag is set last, so the constructor can't go on while they
        // are still loading.
        co_await ItemCatalog::ResourceLoadAsync(ItemCatalog::eItemUseStage::stRed);
        is_loaded_ = true;
    }

    // The bar is registered as the inventory's control UI before items arrive and is opened last,
    // with a list that already holds the saved ones. After a LeaveStage this brings back what the
    // player held.
    void OpenStage() {
        Inventory::Initialize();
        Bar().SetCamera();
        Inventory::RegistItemControlUI(&Bar());
        Inventory::Reset();
        Inventory::ItemAdd(Inventory::eItemManageTag::PRIMARY, saved_.GetItemList(0));
        Bar().Open(Inventory::GetInventoryList());
    }
    void LeaveStage() {
        // Copied while the inventory is still up; the next OpenStage starts from this copy.
        saved_.SetItemList(0, Inventory::GetInventoryItemDataList(Inventory::eItemManageTag::PRIMARY));
        Inventory::Finish();
        Bar().Close();
        Bar().UnsetCamera();
    }

    // In units of the flat camera, which looks at the middle of the screen.
    static Vector2 Pixel(Vector2 place) {
        const engine::device::Device& device = engine::device::Data();
        // The view is 5.76 units high. On a screen of 1152 pixels a unit is 200 pixels, so
        // kMiddle's y of 0.5 lies at 576 + 100 = 676. The width uses the same unit, so x doesn't
        // stretch with the screen's shape.
        const float unit = static_cast<float>(device.screen_height) / 5.76f;
        return {static_cast<float>(device.screen_width) / 2.0f + place.x * unit,
                static_cast<float>(device.screen_height) / 2.0f + place.y * unit};
    }
    static void Touch(bool down, Vector2 place) {
        down ? feed::TouchDown(1, Pixel(place)) : feed::TouchUp(1, Pixel(place));
    }
    static void Move(Vector2 place) { feed::TouchMove(1, Pixel(place)); }
    // The finger is down for two frames and one more follows the release, so that updates see both
    // changes.
    void Tap(Vector2 place) {
        Touch(true, place);
        Step(2);
        Touch(false, place);
        Step();
    }
    // Slot numbers match the indexes of GetItemList: 0 is the selected place and 1 the one next to
    // it. The slot must be from 0 to 4.
    static Vector2 SlotPlace(int slot) { return {std::array{2.21f, 2.945f, 3.514f, 4.078f, 4.646f}[slot], -2.45f}; }

    void Rest() {
        StepUntil([] { return Inventory::CheckControlStatus() == eControlStatus::NotWork; });
    }
    void Get(ItemCatalog::eItemID item) {
        Inventory::RequestItemAdd(item);
        // Twenty frames are enough for the display to take the tap; after ten, as the first case
        // shows, it is too early. Rest then waits until the item has been put away.
        Step(20);
        Tap(kMiddle);
        Rest();
    }

    // Empties the record as well, so a later call lists just what has come since.
    std::vector<eControlTrigger> TakeTriggers() { return std::exchange(triggers_, {}); }

    // Stands for the save file: it outlives LeaveStage and feeds the next OpenStage of the same
    // case.
    ItemInventorySaveData saved_;
    std::vector<eControlTrigger> triggers_;
    bool is_loaded_ = false;
};

TEST_F(ItemBarTest, ItemsAreGotChosenAndUsed) {
    Inventory::RequestItemAdd(Red_BUN);
    // The inventory counts the item at once, before a frame has run; the display comes after.
    EXPECT_EQ(Inventory::GetItemData(Red_BUN).count_down, 1);
    Step(10);
    Tap(kMiddle);  // too early
    Step(30);
    EXPECT_EQ(Inventory::CheckControlViewStatus(), Inventory::eControlViewStatus::ItemGetDisp);
    Tap(kMiddle);
    Rest();
    EXPECT_THAT(TakeTriggers(), ElementsAre(ItemGetStart, ItemGetInSelector, ItemGetEnd));
    Get(Red_CHEESE);
    Get(Red_LETTUCE);
    // The selected place is empty and the newest item stands next to it, so what was got as bun,
    // cheese, lettuce reads backwards.
    EXPECT_THAT(Bar().GetItemList(), ElementsAre(NONE, Red_LETTUCE, Red_CHEESE, Red_BUN, NONE));

    // The three answers: NONE with nothing selected, NG when another item is selected than the one
    // asked for, OK when they match. The tap between them goes to slot 2, the cheese in the list
    // above.
    EXPECT_EQ(Inventory::RequestItemUse(Red_CHEESE, false), eItemUseVerify::NONE);
    Tap(SlotPlace(2));
    Step(15);
    EXPECT_EQ(Bar().CurItemID(), Red_CHEESE);
    EXPECT_EQ(Inventory::RequestItemUse(Red_BUN, false), eItemUseVerify::NG);
    EXPECT_EQ(Inventory::RequestItemUse(Red_CHEESE, false), eItemUseVerify::OK);
    Rest();
    EXPECT_EQ(Bar().CurItemID(), NONE);

    LeaveStage();
    OpenStage();
    // Refilled from the saved list: the used cheese is gone and the other two keep their order.
    EXPECT_THAT(Bar().GetItemList(), ElementsAre(NONE, Red_LETTUCE, Red_BUN, NONE, NONE));
}

TEST_F(ItemBarTest, TheRingFollowsAFinger) {
    Inventory::ItemAdd({Red_BUN, Red_CHEESE, Red_LETTUCE});
    // The fixture opened the bar with nothing in it; opening it again shows the three items, which
    // were added without a display.
    Bar().Open(Inventory::GetInventoryList());
    // One slot to the left, slowly: half of the finger's way counts.
    Touch(true, {4.4f, SlotPlace(1).y});
    for (float x = 4.4f; x > 2.5f; x -= 0.1f) {
        // A frame runs before each move, so the way is spread over about nineteen small swipes of
        // 0.1 instead of one big one.
        Step();
        Move({x, SlotPlace(1).y});
    }
    Touch(false, {2.5f, SlotPlace(1).y});
    Step(20);
    EXPECT_EQ(Bar().CurItemID(), Red_LETTUCE);
}

TEST_F(ItemBarTest, ABellStaysAndThePlayerIsHelpedToIt) {
    Get(Red_BUN);
    Get(Red_BELL);
    Get(Red_CHEESE);
    // Asks the inventory instead of tapping: the bar turns to the bell by itself, and Rest waits
    // for it.
    Inventory::RequestItemSel(Red_BELL);
    Rest();
    EXPECT_EQ(Bar().CurItemID(), Red_BELL);
    // With false the bell outlasts its use, unlike the cheese in the first case, and the second
    // round shows that it can still be used. With true it leaves both the bar and the inventory.
    for (int times = 0; times < 2; ++times) {
        EXPECT_EQ(Inventory::RequestItemUse(Red_BELL, false), eItemUseVerify::OK);
        Rest();
        EXPECT_EQ(Bar().CurItemID(), Red_BELL);
    }
    EXPECT_EQ(Inventory::RequestItemUse(Red_BELL, true), eItemUseVerify::OK);
    Rest();
    EXPECT_EQ(Bar().CurItemID(), NONE);
    EXPECT_EQ(Inventory::GetItemData(Red_BELL).item_id, NONE);
}

TEST_F(ItemBarTest, WhatIsUsedUpLeavesTheBarThoughTheStripHasMovedOn) {
    Get(Red_BUN);
    Get(Red_CHEESE);
    Bar().SelItem(Red_CHEESE);
    EXPECT_EQ(Inventory::RequestItemUse(Red_CHEESE, true), eItemUseVerify::OK);
    Bar().SelItem(Red_BUN);  // a gliding strip gets there before the use is shown
    Rest();
    // The bun is selected by the time the cheese goes, so the removal has to look for the used
    // item; clearing the selected place would lose the bun.
    EXPECT_THAT(Bar().GetItemList(), ElementsAre(Red_BUN, NONE, NONE, NONE, NONE));
}

// Gimmicks hide the bar for their events, and the player may leave the stage, whatever the bar is showing.
TEST_F(ItemBarTest, ADisplayThatIsCutShortLeavesNothingBehind) {
    Inventory::RequestItemAdd(Red_BUN);
    // Far enough for the display to be under way. Nobody taps, so hiding the bar alone has to
    // bring the control to rest within three frames.
    Step(25);
    Bar().SetVisible(false);
    Step(3);
    EXPECT_EQ(Inventory::CheckControlStatus(), eControlStatus::NotWork);
    Bar().SetVisible(true);
    Rest();
    EXPECT_THAT(Bar().GetItemList(), Contains(Red_BUN));
    // The bun is the only item, so it stands next to the empty selected place, in slot 1.
    Tap(SlotPlace(1));  // nothing lies over the bar
    Step(15);
    EXPECT_EQ(Bar().CurItemID(), Red_BUN);

    // Got while the bar is hidden.
    Bar().SetVisible(false);
    // The control has to come to rest without a visible bar, or the Rest in Get would wait in
    // vain.
    Get(Red_CHEESE);
    Bar().SetVisible(true);
    Rest();
    EXPECT_THAT(Bar().GetItemList(), Contains(Red_CHEESE));

    // The bar comes back while the player still looks at a new item.
    Bar().SetVisible(false);
    Inventory::RequestItemAdd(Red_LETTUCE);
    Step(20);
    Bar().SetVisible(true);
    Step(5);
    EXPECT_EQ(Inventory::CheckControlViewStatus(), Inventory::eControlViewStatus::ItemGetDisp);
    Tap(kMiddle);
    Rest();
    EXPECT_THAT(Bar().GetItemList(), Contains(Red_LETTUCE));
}

TEST_F(ItemBarTest, WhatSheHoldsAndNobodyCanSeeIsReported) {
    for (const auto& [item, cause] : {std::pair(Yng_Lantern_B, "Yng_Lantern_B can't be seen: it has no row"),
                                      std::pair(Wbl_SHELL_A, "Wbl_SHELL_A can't be seen: its picture isn't loaded")}) {
        Get(item);
        // Exactly one report is accepted although Get steps more than twenty frames, so a report
        // repeated in each frame would fail.
        EXPECT_THAT(engine::TakeReportedErrors(), ElementsAre(testing::HasSubstr(cause)));
    }
}

TEST_F(ItemBarTest, EveryItemHasItsPictureAndItsStage) {
    using ItemCatalog::eItemUseStage;
    using Png = ItemCatalog::PngID;
    // Of the items whose ids are binding; later ones stand behind them.
    EXPECT_EQ(std::ranges::count_if(ItemCatalog::GetListItemID(eItemUseStage::All),
                                    [](ItemCatalog::eItemID item) { return item <= Fnl_PIECE_D; }),
              188);
    // Looks for duplicates in the whole list, then cuts it to the leading count, whose order
    // matters. A list shorter than count would be padded and fail the comparison.
    const auto first_pictures = [](eItemUseStage stage, std::size_t count) {
        std::vector<Png> pictures = ItemCatalog::GetListItemPng(stage);
        EXPECT_EQ(std::set(pictures.begin(), pictures.end()).size(), pictures.size()) << "one is loaded twice";
        pictures.resize(count);
        return pictures;
    };
    EXPECT_THAT(first_pictures(eItemUseStage::stCld, 2), ElementsAre(Png::spr0327itm00, Png::spr0327itm01));
    EXPECT_THAT(first_pictures(eItemUseStage::stFnl, 7),
                ElementsAre(Png::spr0331itm000, Png::spr0331itm100, Png::spr0302itm00, Png::spr0303itm00,
                            Png::spr0304itm00, Png::spr0305itm01, Png::spr0326itm00));
    EXPECT_THAT(ItemCatalog::GetListItemUseWav(Yel_BOARD), SizeIs(1));  // got and used with the same sound
    // Without a row the lantern has no parameters and can't be found by its name either, though
    // the enum has it.
    EXPECT_EQ(ItemCatalog::GetItemParams(Yng_Lantern_B).item_id, NONE);
    EXPECT_EQ(ItemCatalog::NameToItemID("Yng_Lantern_B"), NONE);
    EXPECT_EQ(ItemCatalog::NameToItemID("Tut_BROOM"), Tut_BROOM);

    // The sprite is there because the fixture loaded the red stage. Two ids share it, so the way
    // back from sprite to item has to settle on one of them.
    const engine::SpritePtr bell = kvatMiddle::ResourceManager::GetLoadedResource(ItemCatalog::GetSpriteID(Red_BELL));
    EXPECT_EQ(ItemCatalog::SpriteToItemID(bell.get()), Red_BELL) << "Fnl_CatBellRed has the same picture";
    EXPECT_EQ(ItemCatalog::SpriteToItemID(nullptr), NONE);
}

}  // namespace
}  // namespace Item
