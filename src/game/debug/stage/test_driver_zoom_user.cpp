/*
 * Opens close-ups in the zoom window without a stage, together with the item bar, the inventory
 * and the save data. Begin starts a coroutine that sets these up, and OnFrame does nothing until
 * it has finished. A close-up is then loaded, created and opened in that order; loadedContent and
 * createdContent record how far it has come, and the second keeps it from being created twice.
 * Save records are held by stage in saveData, and the one a close-up needs is lent out before its
 * data is accessed.
 */
#include "game/debug/stage/test_driver_zoom_user.h"

#include <fmt/format.h>

#include "catalogue/dev_template.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/storage/json.h"
#include "engine/ui/controls.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/world_list.h"
#include "game/items/bar/item_selector.h"
#include "game/save/save_data_manager.h"
#include "game/services/ads/ads_manager.h"
#include "game/system/fades/fade_screen_manager.h"
#include "game/system/layers.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/panels/black_panel_manager.h"
#include "game/system/texts/localization_manager.h"
#include "game/zoom/zoom_content_catalog.h"
#include "middle/movie/movie_manager.h"
#include "middle/resource/resource_manager.h"

namespace Debug {

using namespace kvatMiddle::ResourceManager;
using namespace kvatRsrc::Names;
using Item::ItemCatalog::eItemUseStage;
using Zoom::eZoomContentID;
using Zoom::ZoomContentCatalog::eZoomContentStage;
namespace Inventory = Item::ItemInventoryManager;
namespace SaveDataManager = SaveData::SaveDataManager;
namespace ui = engine::ui;

namespace {

Zoom::ZoomWindowControl& Window() {
    return Zoom::ZoomWindowControl::GetInstance();
}

Item::ItemSelector& Bar() {
    return Item::ItemSelector::GetInstance();
}

std::vector<std::string> Texts(const std::vector<std::string_view>& names) {
    return {names.begin(), names.end()};
}

// A world's table of close-ups is known to its map control, which does nothing before it is loaded.
void RegisterCloseUpsOfAllWorlds() {
    for (const FldStg::WorldClass& world : FldStg::Worlds()) {
        Zoom::ZoomContentCatalog::Register(world.make({})->CloseUps());
    }
}

}  // namespace

// A stage id is one less than the matching close-up stage: from stTut on, a stage with the value 5
// gives the id 4. A stage below stTut has no such match and falls back to Red.
eStageID testDriverZoomUser::CovertStageID(eZoomContentID content) {
    const eZoomContentStage stage = Zoom::ZoomContentCatalog::UseStage(content);
    return stage >= eZoomContentStage::stTut ? static_cast<eStageID>(static_cast<int>(stage) - 1) : eStageID::Red;
}

void testDriverZoomUser::Begin() {
    Start(SetUp());
}

Task<> testDriverZoomUser::SetUp() {
    constexpr auto kPopups = kvatRsrc::DevTemplate::eID::prfPopupManager;
    HierarchyObject::HierarchyObjectManager::Initialize(object().scene());
    SetUpInput();
    SetUpSound();
    kvatMiddle::MovieManager::InitializeForEngine();
    kvatMiddle::MovieManager::CreatePlayers(1);
    co_await SystemFade::FadeScreenManager::GetInstance().SetupAsync();

    SaveDataManager::Initialize();
    SaveDataManager::Load();
    Inventory::Initialize();
    Inventory::RegistItemControlUI(&Bar());
    std::vector<Item::ItemCatalog::eItemID> items = Item::ItemCatalog::GetListItemID(eItemUseStage::All);
    // The inventory gets the whole catalogue except NONE, which is not an item to own.
    std::erase(items, Item::ItemCatalog::eItemID::NONE);
    Inventory::ItemAdd(items);
    Game::Common::BlackPanel::BlackPanelManager::Initialize();
    Ads::AdsManager::Initialize();
    co_await Localization::LocalizationManager::SetupAsync();
    co_await ReqLoadResourceAsync(kPopups);
    HierarchyObject::HierarchyObjectManager::CreateSceneObject(kPopups, Page::PageID::None);

    // Must come before the two calls below that list the contents, or the close-ups of the worlds
    // would be absent from them.
    RegisterCloseUpsOfAllWorlds();
    Window().SetZoomCamera(Camera2D());
    m_ZoomNazotokiList = Zoom::ZoomContentCatalog::GetListContentID(eZoomContentStage::All);
    Control<ui::Dropdown>("Dropdown_ContentList")
        .SetOptions(Texts(Zoom::ZoomContentCatalog::GetListContentName(eZoomContentStage::All)));
    // Unlike the inventory, this list keeps NONE, so it can be chosen for OnClick_SetItem and
    // OnClick_SetParam.
    Control<ui::Dropdown>("Dropdown_ItemList")
        .SetOptions(Texts(Item::ItemCatalog::GetListItemName(eItemUseStage::All)));
    // A start value, so OnClick_SetParam finds a number even if nothing has been typed.
    Control<ui::InputField>("InputField_Number").SetValue("0");
    AddButtons();
    // Set at the very end, because frames can pass during the waits above and OnFrame must not
    // update what isn't initialised yet.
    is_set_up_ = true;
}

void testDriverZoomUser::AddButtons() {
    using Self = testDriverZoomUser;
    using enum Zoom::eZoomWindowSuspendControl;
    AddButton("OnClick_LoadResource2D", &Self::OnClick_LoadResource2D);
    AddButton("OnClick_Create", &Self::OnClick_Create);
    AddButton("OnClick_Open", &Self::OnClick_Open);
    AddButton("OnClick_SetItem", [] { Bar().SelItem(ChosenItem()); });
    for (const char* idle : {"OnClick_SetSuccess", "OnClick_SetFailure", "OnClick_Reset", "OnClick_Init"}) {
        AddButton(idle);
    }
    AddButton("OnClick_SetSaveData", &Self::OnClick_SetSaveData);
    AddButton("OnClick_AccessSaveData_Init", &Self::OnClick_AccessSaveData_Init);
    AddButton("OnClick_AccessSaveData_Read", &Self::OnClick_AccessSaveData_Read);
    AddButton("OnClick_AccessSaveData_Write", &Self::OnClick_AccessSaveData_Write);
    AddButton("OnClick_Resume", &Self::Command, Resume);
    AddButton("OnClick_SuspendDispOff", &Self::Command, DispOff);
    AddButton("OnClick_SuspendDispOn", &Self::Command, DispOn);
    AddButton("OnClick_SetParam", &Self::OnClick_SetParam);
    AddButton("OnClick_GetParam", &Self::OnClick_GetParam);
    AddButton("OnClick_Close", [] { Window().IsClose() ? void() : Window().Close(); });
    AddButton("OnClick_CleanUp", &Self::OnClick_CleanUp);
}

void testDriverZoomUser::OnFrame() {
    if (!is_set_up_) {
        return;
    }
    UpdateInput();
    Inventory::CallUpdate();
    Bar().CallUpdate();
    SystemFade::FadeScreenManager::GetInstance().FadeUpdate();

    Window().ZoomUpdate();
    // The command is taken and reset to Continue in each frame, even if the window isn't
    // suspended. One given too early is thus dropped and can't act on a later suspension.
    const auto command = std::exchange(suspendControl, Zoom::eZoomWindowSuspendControl::Continue);
    if (Window().IsSuspend()) {
        Window().SuspendControl(command);
    }
    const Zoom::eZoomContentResult result = Window().CheckResultCurrentContent();
    // The window closes by itself once the content waits at its finish with a definite result.
    // None and Keep leave it open.
    if (Window().CheckStatusCurrentContent() == Zoom::eZoomContentStatus::FinishWait &&
        result != Zoom::eZoomContentResult::None && result != Zoom::eZoomContentResult::Keep) {
        Window().Close();
    }
}

// Takes the contents by value, since a coroutine can outlive its caller's variables. One load runs
// at a time: a call during another returns at once and loads nothing, so callers have to check
// loadedContent, as Create does.
Task<> testDriverZoomUser::Load(Contents contents) {
    if (std::exchange(is_loading_, true)) {
        co_return;
    }
    co_await ReqLoadResourceAsync(kvatRsrc::RsrcPng::eID::spr1000com00);
    co_await Window().SetupAsync();
    // The list is registered under the page first, because the load that follows is started by
    // page and takes no list.
    RegistCollectResource(Window().SetupResourceList(contents), Page::PageID::Stage);
    co_await CollectResourceLoadStartAsync(Page::PageID::Stage);
    co_await SetupItemResource();
    // Added after all the waits, so a content counts as loaded just when its resources and the
    // item bar are ready. Loading it again adds a second entry, which makes no difference to the
    // lookup.
    loadedContent.insert(loadedContent.end(), contents.begin(), contents.end());
    is_loading_ = false;
}

Task<> testDriverZoomUser::SetupItemResource() {
    // The flag is set before the first wait, so a second call can't start the same loads.
    // OnClick_CleanUp leaves it set, and the bar is kept.
    if (std::exchange(loadedItemResource, true)) {
        co_return;
    }
    co_await Bar().SetupAsync();
    co_await ReqLoadResourceAsync(snd1000sequetrue);
    co_await ReqLoadResourceAsync(snd1000seusehourglass);
    Bar().SetCamera();
    Bar().Create();
    Bar().Open(Inventory::GetInventoryList());
    co_await Item::ItemCatalog::ResourceLoadAsync(eItemUseStage::All);
}

void testDriverZoomUser::Create(const Contents& contents) {
    for (const eZoomContentID content : contents) {
        // Contents not yet loaded and those already created are skipped, so the same list can be
        // passed again.
        if (engine::Contains(loadedContent, content) && !engine::Contains(createdContent, content)) {
            Window().Create(Layer::k2D);
            // The record is handed over first, so it is in place when the content is created.
            SetSaveData(content);
            Window().CreateContent({&content, 1});
            createdContent.push_back(content);
        }
    }
}

// Brings the stored data of the content's stage into saveData, lends it out and gives it to the
// window. Contents of the same stage share one record.
void testDriverZoomUser::SetSaveData(eZoomContentID content) {
    const eStageID stage = CovertStageID(content);
    engine::Owned<SaveData::FldStgData> stored = SaveDataManager::GetFldStgData(stage);
    auto& record = saveData[stage];
    if (!record) {
        record = std::move(stored);
    } else {
        // An existing record is overwritten in place by way of JSON, not replaced, so pointers to
        // it that were handed out earlier stay valid.
        engine::FromJson(engine::ToJson(*stored), *record);
    }
    FldStg::LendRecord(record.get());
    Window().SetSaveDataContent({&content, 1}, record.get());
}

Task<> testDriverZoomUser::OnClick_Open() {
    const eZoomContentID content =
        Zoom::ZoomContentCatalog::GetContentID(Control<ui::Dropdown>("Dropdown_ContentList").SelectedText());
    const Contents only = {content};
    co_await Load(only);
    Create(only);
    // The content may not have been created, if Load returned early because another load was
    // running; then nothing opens. An open window isn't replaced either, though the chosen content
    // has been loaded and created by now.
    if (Window().IsClose() && engine::Contains(createdContent, content)) {
        // Repeated before opening, so the content starts from what the save manager holds and not
        // from what earlier tries left in the record.
        SetSaveData(content);
        Window().Open(content);
    }
}

void testDriverZoomUser::OnClick_CleanUp() {
    // Refused during a load, which would add its contents to the list after it had been cleared.
    if (!is_loading_) {
        Window().CleanUpContent();
        loadedContent.clear();
        createdContent.clear();
    }
}

void testDriverZoomUser::OnClick_SetSaveData() {
    for (const eZoomContentID content : createdContent) {
        SetSaveData(content);
    }
}

void testDriverZoomUser::OnClick_AccessSaveData_Init() {
    Access(&Zoom::ZoomWindowControl::AccessSaveDataContent_Init);
}

void testDriverZoomUser::OnClick_AccessSaveData_Read() {
    Access(&Zoom::ZoomWindowControl::AccessSaveDataContent_Read);
}

void testDriverZoomUser::OnClick_AccessSaveData_Write() {
    Access(&Zoom::ZoomWindowControl::AccessSaveDataContent_Write);
    // The contents write into the records first and the records go to the save manager afterwards;
    // the other way round, the old values would be stored. This covers every stage in saveData.
    for (const auto& [stage, record] : saveData) {
        SaveDataManager::SetFldStgData(record.get());
    }
}

// Each content finds the record of its own world, and the one that is open has its own again afterwards.
void testDriverZoomUser::Access(void (Zoom::ZoomWindowControl::*access)(std::span<const eZoomContentID>)) {
    // Contents are passed one by one, because the lent record may have to change between them. A
    // single call for the whole list would leave them all with one stage's record.
    for (const eZoomContentID content : createdContent) {
        FldStg::LendRecord(saveData[CovertStageID(content)].get());
        (Window().*access)({&content, 1});
    }
    if (const Zoom::ZoomContentBase* open = Window().CurrentContent()) {
        FldStg::LendRecord(saveData[CovertStageID(open->myID)].get());
    }
}

Item::ItemCatalog::eItemID testDriverZoomUser::ChosenItem() {
    return Item::ItemCatalog::NameToItemID(Control<ui::Dropdown>("Dropdown_ItemList").SelectedText());
}

void testDriverZoomUser::OnClick_SetParam() {
    // Text that isn't a whole number sends nothing and leaves the earlier gParam as it was.
    if (const std::optional<int> number = WholeNumber(Control<ui::InputField>("InputField_Number").Value())) {
        // A new object for each click, so one handed over earlier isn't altered. gParam keeps it
        // for the comparison in OnClick_GetParam.
        gParam = std::make_shared<TestContentParam>();
        gParam->number = *number;
        gParam->turnOn = Control<ui::Toggle>("Toggle_TurnOn").IsOn();
        gParam->itemID = ChosenItem();
        Window().SetParameterContent(gParam);
    }
}

void testDriverZoomUser::OnClick_GetParam() {
    // The cast gives null both for no parameter and for one of another type; the field and the log
    // are then left alone.
    if (const auto param = std::dynamic_pointer_cast<TestContentParamReturn>(Window().GetParameterContent())) {
        Control<ui::InputField>("InputField_Number").SetValue(std::to_string(param->number_return));
        // Until OnClick_SetParam has succeeded once, gParam is null and global.number is written
        // as empty text.
        engine::log::Write(fmt::format("param.number = {} global.number = {}", param->number_return,
                                       gParam != nullptr ? std::to_string(gParam->number) : ""));
    }
}

}  // namespace Debug
