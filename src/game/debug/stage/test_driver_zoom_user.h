#pragma once

#include <map>
#include <memory>
#include <vector>

#include "game/debug/frame/test_driver.h"
#include "game/items/item_catalog.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/system/stage_id.h"
#include "game/zoom/zoom_window_control.h"

namespace Debug {

// Opens any close-up of the game without its stage, with every item in the bar.
class testDriverZoomUser final : public TestDriver {
public:
    struct TestContentParam : Zoom::IZoomContentParameter {
        int number = 0;
        bool turnOn = false;
        Item::ItemCatalog::eItemID itemID{};
    };
    struct TestContentParamReturn : Zoom::IZoomContentParameter {
        int number_return = 0;
    };

    testDriverZoomUser() = default;
    testDriverZoomUser(const testDriverZoomUser& original)
        : TestDriver(original) {}  // a scene is copied before it begins

    static eStageID CovertStageID(Zoom::eZoomContentID content);  // whose record it works on
    void OnFrame() override;

private:
    using Contents = std::vector<Zoom::eZoomContentID>;

    void Begin() override;
    engine::Task<> SetUp();
    void AddButtons();

    engine::Task<> Load(Contents contents);
    engine::Task<> SetupItemResource();
    void Create(const Contents& contents);
    void SetSaveData(Zoom::eZoomContentID content);

    engine::Task<> OnClick_LoadResource2D() { return Load(m_ZoomNazotokiList); }
    void OnClick_Create() { Create(m_ZoomNazotokiList); }
    engine::Task<> OnClick_Open();
    void OnClick_CleanUp();
    void OnClick_SetSaveData();
    void OnClick_AccessSaveData_Init();
    void OnClick_AccessSaveData_Read();
    void OnClick_AccessSaveData_Write();
    void Access(void (Zoom::ZoomWindowControl::*access)(std::span<const Zoom::eZoomContentID>));
    void Command(Zoom::eZoomWindowSuspendControl command) { suspendControl = command; }
    void OnClick_SetParam();
    void OnClick_GetParam();
    static Item::ItemCatalog::eItemID ChosenItem();

    Contents m_ZoomNazotokiList;  // all
    Contents loadedContent;
    Contents createdContent;
    bool is_set_up_ = false;
    bool is_loading_ = false;
    bool loadedItemResource = false;
    // One for each stage, shared by its contents. Reading it anew fills the same record, which they keep pointing at.
    std::map<eStageID, engine::Owned<SaveData::FldStgData>> saveData;
    Zoom::eZoomWindowSuspendControl suspendControl = Zoom::eZoomWindowSuspendControl::Continue;
    std::shared_ptr<TestContentParam> gParam;
};

}  // namespace Debug
