/*
 * Runs the item bar and the inventory from debug buttons and keys. Begin wires the controls and
 * registers the bar with the inventory; loading and creating the bar then follow by button, in
 * that order, and set flags that opening, closing and the item sequences check. OnFrame updates
 * input, inventory and bar, then watches the action started last. A bar sequence is watched until
 * the bar can be operated again, an inventory request until the inventory reports that it is not
 * working.
 */
#include "game/debug/stage/test_driver_item_selector.h"

#include "catalogue/rsrc_wav.h"
#include "engine/base/random.h"
#include "engine/base/run_static.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/ui/controls.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/items/bar/item_selector.h"
#include "game/items/item_catalog.h"
#include "game/system/layers.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "middle/input/lower/input_lower_master.h"
#include "middle/resource/resource_manager.h"

namespace Debug {

using engine::SceneObject;
using Item::ItemCatalog::eItemID;
using Item::ItemCatalog::eItemUseStage;
namespace Inventory = Item::ItemInventoryManager;
namespace ui = engine::ui;

namespace {

Item::ItemSelector& Bar() {
    return Item::ItemSelector::GetInstance();
}

// Without NONE, which comes first.
std::vector<std::string> ItemNames() {
    // The catalogue must return at least one name, since the copy starts at the second. An index
    // into the result is one less than in the catalogue's list: its entry 1 is entry 0 here.
    const std::vector<std::string_view> names = Item::ItemCatalog::GetListItemName(eItemUseStage::All);
    return {names.begin() + 1, names.end()};
}

eItemID GenRandomItem() {
    const std::vector<std::string> names = ItemNames();
    // NONE can't be drawn, since ItemNames leaves it out. The catalogue must hold at least one
    // real item for this to have something to pick.
    return Item::ItemCatalog::NameToItemID(names[engine::random::Range(0, static_cast<int>(names.size()))]);
}

SceneObject* MakeSign(const char* name, const engine::Vector3& place, bool is_round) {
    auto mesh = std::make_shared<engine::Mesh>(name);
    is_round ? mesh->AddCylinder({}, 0.5f, 1.0f) : mesh->AddBox({}, engine::Vector3::kOne);
    SceneObject* sign = SceneObject::Create(name);
    sign->transform().SetPosition(place);
    sign->SetLayer(Layer::k2D);
    sign->Add<engine::MeshRenderer>()->mesh = std::move(mesh);
    return sign;
}

// The bar can't be shown before it is made, nor made before it is loaded.
struct BarState {
    bool is_loaded = false;
    bool is_created = false;
};
engine::RunStatic<BarState> s_bar;

engine::Task<> OnClick_LoadResource() {
    co_await Bar().SetupAsync();
    // Set as soon as the bar itself is ready, so it can be created while the sound and the items'
    // resources are still loading.
    s_bar->is_loaded = true;
    co_await kvatMiddle::ResourceManager::ReqLoadResourceAsync(kvatRsrc::RsrcWav::eID::snd1000seselitem);
    co_await Item::ItemCatalog::ResourceLoadAsync(eItemUseStage::All);
}

void OnClick_Create() {
    if (s_bar->is_loaded) {
        Bar().SetCamera();
        Bar().Create();
        Bar().Open();
        // Set last, so the buttons that check it act on a bar that has been created and opened.
        s_bar->is_created = true;
    }
}

}  // namespace

void testDriverItemSelector::Begin() {
    using Self = testDriverItemSelector;
    HierarchyObject::HierarchyObjectManager::Initialize(object().scene());
    SetUpInput();
    SetUpSound();
    SetUpFrameRate();
    dispInput = MakeSign("InputSelector", {3.0f, -1.0f, 0.0f}, true);
    Inventory::Initialize();
    Inventory::RegistItemControlUI(&Bar());
    Control<ui::Dropdown>("Dropdown_GetItemList").SetOptions(ItemNames());
    Control<ui::Dropdown>("Dropdown_ItemSelector").changed.Add([](int index) { Bar().SelItemIndex(index); });

    AddButton("OnClick_LoadResource", [] { Start(OnClick_LoadResource()); });
    AddButton("OnClick_Create", &OnClick_Create);
    // Both branches of the conditional must have the same type, so void() stands for doing
    // nothing.
    AddButton("OnClick_Close", [] { s_bar->is_created ? Bar().Close() : void(); });
    AddButton("OnClick_Open", [] { s_bar->is_created ? Bar().Open() : void(); });
    AddButton("OnClick_StopMove", [] { Bar().StopMoveSelector(); });
    AddButton("OnClick_AddItemRandom", [] {
        Bar().AddItem(GenRandomItem());
        UpdateDropdown_ItemSelector();
    });
    AddButton("OnClick_InsItemRandom", [] {
        Bar().InsItem(GenRandomItem());
        UpdateDropdown_ItemSelector();
    });
    AddButton("OnClick_DelItemSelected", [] {
        Bar().DelSelectedItem();
        UpdateDropdown_ItemSelector();
    });
    AddButton("OnClick_GetItemAction", &Self::OnClick_GetItemAction);
    AddButton("OnClick_UseItemAction", &Self::OnClick_UseItemAction);
    AddButton("OnClick_InventoryRequestAdd", &Self::OnClick_InventoryRequestAdd);
    AddButton("OnClick_InventoryRequestUse", &Self::OnClick_InventoryRequestUse);
    for (const char* idle : {"OnClick_InventoryRequestDel", "OnClick_InventoryRequestUseDel",
                             "OnClick_InventoryRequestSel", "OnClick_InventoryChangePermanent"}) {
        AddButton(idle);
    }
}

void testDriverItemSelector::OnFrame() {
    // Keys are read after the input update and before the inventory's, so a request made by key is
    // already there for this frame's update. The watching comes after both updates and sees their
    // outcome.
    UpdateInput();
    ReadKeys();
    Inventory::CallUpdate();
    Bar().CallUpdate();
    // The bar being operable ends the watch just for a sequence started on the bar itself. An
    // inventory request is judged by the inventory's own status.
    if (selectAction == eSelectAction::BarAction && Bar().IsOperable()) {
        EndWatching();
    } else if (selectAction == eSelectAction::InventoryRequest) {
        WatchInventory();
    }
    dispInput->SetActive(Inventory::IsInputItemSelector());
}

void testDriverItemSelector::ReadKeys() {
    using namespace kvatMiddle::Input;
    const auto is_struck = [](Code::eKVATKEYCODE key) {
        return Low::InputLowerMaster::GetKey(key, Code::eKVATINPUTMODE::TRIGGER);
    };
    // The keys are tested separately, not as a chain: with Space and U struck in one frame, both
    // requests are made, the add first.
    if (is_struck(Code::eKVATKEYCODE::SPACE)) {
        OnClick_InventoryRequestAdd();
    }
    if (is_struck(Code::eKVATKEYCODE::U)) {
        OnClick_InventoryRequestUse();
    }
    if (is_struck(Code::eKVATKEYCODE::S)) {
        Bar().StopMoveSelector();
    }
}

// Follows a request by its triggers: ItemGetStart puts up the cube, ItemGetInSelector hides it and
// ItemGetEnd destroys it. The status is checked after the trigger, so if the end and NotWork fall
// in the same frame, the cube is gone before the watch stops.
void testDriverItemSelector::WatchInventory() {
    const Inventory::eControlTrigger trigger = Inventory::CheckControlTrigger();
    if (trigger == Inventory::eControlTrigger::ItemGetStart) {
        dispStatus = MakeSign("ItemGetSequence", {3.0f, 0.0f, 0.0f}, false);
    } else if (trigger == Inventory::eControlTrigger::ItemGetInSelector && dispStatus) {
        dispStatus->SetActive(false);
    } else if (trigger == Inventory::eControlTrigger::ItemGetEnd) {
        engine::DestroyNow(dispStatus.get());
    }
    if (Inventory::CheckControlStatus() == Inventory::eControlStatus::NotWork) {
        EndWatching();
    }
}

void testDriverItemSelector::EndWatching() {
    UpdateDropdown_ItemSelector();
    selectAction = eSelectAction::None;
}

void testDriverItemSelector::UpdateDropdown_ItemSelector() {
    Control<ui::Dropdown>("Dropdown_ItemSelector").SetOptions({});
}

void testDriverItemSelector::OnClick_GetItemAction() {
    const eItemID item = Item::ItemCatalog::NameToItemID(Control<ui::Dropdown>("Dropdown_GetItemList").SelectedText());
    // If the text maps to NONE or the bar isn't created, nothing starts and selectAction keeps its
    // value, so a watch already running goes on.
    if (item != eItemID::NONE && s_bar->is_created) {
        Bar().GetItemSequenceStart(item);
        selectAction = eSelectAction::BarAction;
    }
}

void testDriverItemSelector::OnClick_UseItemAction() {
    if (s_bar->is_created) {
        Bar().UseDelItemSequenceStart(Bar().CurItemID());
        selectAction = eSelectAction::BarAction;
    }
}

void testDriverItemSelector::OnClick_InventoryRequestAdd() {
    if (s_bar->is_created) {
        Inventory::RequestItemAdd(GenRandomItem());
        // One action is watched at a time: a request made during a bar sequence moves the watch to
        // the inventory.
        selectAction = eSelectAction::InventoryRequest;
    }
}

void testDriverItemSelector::OnClick_InventoryRequestUse() {
    if (s_bar->is_created) {
        Inventory::RequestItemUse(Bar().CurItemID(), false);
        selectAction = eSelectAction::InventoryRequest;
    }
}

}  // namespace Debug
