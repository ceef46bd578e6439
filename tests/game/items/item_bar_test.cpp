#include "engine/device/device.h"
#include "engine/input/input.h"
#include "game/components.h"
#include "game/field/fld_stg_camera_view_control.h"
#include "game/items/item_catalog.h"
#include "game/items/item_inventory_manager.h"
#include "game/items/item_selector.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/layers.h"
#include "standin/standin.h"
#include "tests/game/system/system_test.h"

namespace Item {
namespace {

using engine::Vector2;
using testing::ElementsAre;
using enum ItemCatalog::eItemID;
namespace Inventory = ItemInventoryManager;
namespace feed = engine::input::feed;
using Inventory::eControlStatus;
using Inventory::eControlTrigger;
using Inventory::eItemUseVerify;

// A page that does for the inventory and its bar what a field stage does.
class ItemBarTest : public SystemTest {
protected:
    ItemBarTest() {
        RegisterGameComponents();
        engine::assets::SetSource(standin::MakeStandinSource());
        Page::ReplacePageClass({Page::PageID::Agreement, "Test.TestPage", &Page::MakePage<TestPage>});
        OpenStartScene();
        StepUntil([] {
            const Page::PageContorller* page = Page::PageManager::MainPage();
            return page != nullptr && page->NowStatus() == Page::PageDefine::Status::Update;
        });
        Start(LoadAsync());
        StepUntil([this] { return is_loaded_; });
        Game::Common::GameInputManager::SetCamera2D(FldStgCameraViewControl::ReqCreateCameraViewControl()->cam2D.get());
        TestPage::state->scripts[Page::PageID::Agreement].on_update = [this](TestPage&) {
            if (Inventory::IsInitialized()) {
                Inventory::CallUpdate();
            }
            Bar().CallUpdate();
            triggers_.push_back(Inventory::CheckControlTrigger());
        };
        OpenStage();
    }

    static ItemSelector& Bar() { return ItemSelector::GetInstance(); }

    engine::Task<> LoadAsync() {
        co_await Bar().SetupAsync();
        Bar().Create(Layer::k2D);
        co_await ItemCatalog::ResourceLoadAsync(ItemCatalog::eItemUseStage::stRed);
        is_loaded_ = true;
    }

    void OpenStage() {
        Inventory::Initialize();
        Bar().SetCamera();
        Inventory::RegistItemControlUI(&Bar());
        Inventory::Reset();
        Inventory::ItemAdd(saved_.GetItemList(0));
        Bar().Open(Inventory::GetInventoryList());
    }
    void LeaveStage() {
        saved_.SetItemList(0, Inventory::GetInventoryItemDataList());
        Inventory::Finish();
        Bar().Close();
        Bar().UnsetCamera();
    }

    // In units of the flat camera, which looks at the middle of the screen.
    static void Touch(bool down, Vector2 place) {
        const engine::device::Device& device = engine::device::Data();
        const float pixels = static_cast<float>(device.screen_height) / 5.76f;
        const Vector2 pixel{static_cast<float>(device.screen_width) / 2.0f + place.x * pixels,
                            static_cast<float>(device.screen_height) / 2.0f + place.y * pixels};
        down ? feed::TouchDown(1, pixel) : feed::TouchUp(1, pixel);
    }
    void Tap(Vector2 place) {
        Touch(true, place);
        Step(2);
        Touch(false, place);
        Step();
    }
    static Vector2 SlotPlace(int slot) { return {std::array{-1.19f, -0.455f, 0.114f, 0.678f, 1.246f}[slot], -2.45f}; }

    void Rest() {
        StepUntil([] { return Inventory::CheckControlStatus() == eControlStatus::NotWork && Bar().IsOperable(); });
    }
    void Get(ItemCatalog::eItemID item) {
        Inventory::RequestItemAdd(item);
        Step(20);
        Tap({0.0f, 0.5f});
        Rest();
    }

    ItemInventorySaveData saved_;
    std::vector<eControlTrigger> triggers_;
    bool is_loaded_ = false;
};

TEST_F(ItemBarTest, ItemsAreGotChosenAndUsed) {
    Inventory::RequestItemAdd(Red_BUN);
    Step(5);
    Step(10);
    Step(5);
    Tap({0.0f, 0.5f});
    Step(4);
    Rest();
    Get(Red_CHEESE);
    Get(Red_LETTUCE);
    EXPECT_THAT(Bar().GetItemList(), ElementsAre(NONE, Red_LETTUCE, Red_CHEESE, Red_BUN, NONE));
    EXPECT_EQ(Inventory::RequestItemUse(Red_CHEESE, false), eItemUseVerify::NONE);

    Tap(SlotPlace(2));
    Step(15);
    EXPECT_EQ(Bar().CurItemID(), Red_CHEESE);
    EXPECT_EQ(Inventory::RequestItemUse(Red_BUN, false), eItemUseVerify::NG);
    EXPECT_EQ(Inventory::RequestItemUse(Red_CHEESE, false), eItemUseVerify::OK);
    Step(3);
    Rest();
    EXPECT_EQ(Bar().CurItemID(), NONE);

    LeaveStage();
    Step(5);
    OpenStage();
    Step();
    EXPECT_THAT(Bar().GetItemList(), ElementsAre(NONE, Red_LETTUCE, Red_BUN, NONE, NONE));
}

}  // namespace
}  // namespace Item
