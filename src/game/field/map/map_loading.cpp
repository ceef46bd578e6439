// How a stage is put together and loaded.

#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/physics3d/physics3d.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/cast/girl.h"
#include "game/field/approach/action_icon_manager.h"
#include "game/field/approach/fld_stg_approach_target_eff_control.h"
#include "game/field/display/area_banner.h"
#include "game/field/display/stage_backdrop.h"
#include "game/field/display/stage_menu.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/fld_stg_virtual_pad.h"
#include "game/field/map/field_map.h"
#include "game/field/map/map_states.h"
#include "game/field/map/progress_analytics.h"
#include "game/field/map/stage_zoom.h"
#include "game/field/map/sub_floating_control.h"
#include "game/field/memo/fld_stg_memo_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/field/world_list.h"
#include "game/field/world_profile.h"
#include "game/items/bar/item_selector.h"
#include "game/items/item_catalog.h"
#include "game/items/item_inventory_manager.h"
#include "game/menu/panels/stage_panels.h"
#include "game/save/save_data_manager.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/save/unlock_sections.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/layers.h"
#include "game/system/objects/bill_board_manager.h"
#include "game/system/pages/page_define.h"
#include "game/zoom/zoom_content_catalog.h"
#include "middle/resource/resource_manager.h"

using engine::Make;
using engine::Task;
using namespace FldStg::Common;
using Motion = kvatRsrc::RsrcFbx::eID;
using Sound = kvatRsrc::RsrcWav::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

constexpr Motion kCatMotions[] = {
    Motion::mot1011catcomactrun,      Motion::mot1011catcomactwalk,      Motion::mot1011catcomactjmpdwn,
    Motion::mot1011catcomactjmpon,    Motion::mot1011catcomactjmpup,     Motion::mot1011catcomidlegyslp,
    Motion::mot1011catcomidldwnL,     Motion::mot1011catcomidldwnLcatch, Motion::mot1011catcomidldwnLlaway,
    Motion::mot1011catcomidldwnLtail, Motion::mot1011catcomactsgul,      Motion::mot1011catcomactsgur,
    Motion::mot1011catredacteat,      Motion::mot1011catwblactsgm,
};

// The camera of the map view.
constexpr engine::Vector3 kMapViewPosition{180.7f, 134.6f, -195.0f};
constexpr engine::Vector3 kMapViewAngles{24.5f, -42.5f, 0.0f};
constexpr float kFieldOfView = 8.0f;

engine::RunStatic<engine::Ref<FldStgMapControl>> s_running;

void SayWhoBumpsIntoWhom() {
    using engine::physics3d::SetLayersMeet;
    for (const int character : {Layer::kControlChara, Layer::kPartner, Layer::kTimelineChara}) {
        SetLayersMeet(character, Layer::kNotHitChara, false);
    }
    SetLayersMeet(Layer::kControlChara, Layer::kPartner, false);  // or the cat would stand in her way
    SetLayersMeet(Layer::kTimelineChara, Layer::kControlChara, false);
    SetLayersMeet(Layer::kTimelineChara, Layer::kPartner, false);
}

// All of an area's new neighbours come before any of theirs.
void AddNeighbours(const FldStgMapControl& map, FloatingID area, std::vector<FloatingID>& order) {
    const std::size_t first = order.size();
    for (const FloatingID neighbour : map.GetFldStgFloatingControl(area).Neighbours()) {
        if (!engine::Contains(order, neighbour)) {
            order.push_back(neighbour);
        }
    }
    for (std::size_t i = first, end = order.size(); i < end; ++i) {
        AddNeighbours(map, order[i], order);
    }
}

}  // namespace

FldStgMapControl::FldStgMapControl(std::span<const FloatingLIST_I> FloatingList, const FldStgMapStartUpPrm& startUpPrm)
    : m_SpeechBubbleManager(Make<scr_SpeechBubbleManager>()),
      m_StartUpPrm(startUpPrm),
      m_ActionIconManager(Make<ActionIconManager>()),
      m_EffCtrl(Make<FldStgApproachTargetEffControl>(this)),
      m_FloatingList(FloatingList),
      m_memoCtrl(Make<Memo::FldStgMemoControl>(this)),
      m_States(Make<MapStates>(this, m_memoCtrl.get())),
      m_Menu(Make<StageMenu>()),
      m_Zoom(Make<StageZoom>()),
      m_SubFloatingCtrl(Make<FldStgSubFloatingControl>(this)),
      m_FloatingNameCtrl(Make<FldStgFloatingNameCtrl>(this)),
      m_Analytics(Make<ProgressAnalytics>()) {
    *s_running = this;
    SayWhoBumpsIntoWhom();
    for (const FloatingLIST_I& row : FloatingList) {
        if (row.m_FloatingId.Index() != std::ssize(m_FloatingControls)) {
            throw std::logic_error(std::string(row.m_strRootObject) + " doesn't stand in the row of its id");
        }
        m_FloatingControls.push_back(row.m_ClassType(this, row));
    }
}

FldStgMapControl::~FldStgMapControl() = default;

FldStgMapControl* FldStgMapControl::MyInstance() {
    return s_running->get();
}

void FldStgMapControl::ReqGetSaveData(eStageID stgID) {
    m_StageID = stgID;
    m_Record = SaveData::SaveDataManager::GetFldStgData(stgID);
    FldStg::LendRecord(m_Record.get());
    _startCostume = SaveData::SaveDataManager::GetCostumeControl().nowCostume;
}

void FldStgMapControl::SettingBeforeResourceLoad() {
    CreateView();
    TakeStageInterface();
    Zoom::ZoomContentCatalog::Register(m_CloseUps);
    CheckStartUpPrm();
    _LocalSettingBeforeResourceLoad();
    CheckStartUpPrm();  // the world may have chosen another area
    std::ranges::for_each(m_FloatingControls, &FldStgFloatingControl::SettingBeforeResourceLoad);
}

void FldStgMapControl::CreateView() {
    m_FldStgCamViewCtrl = FldStgCameraViewControl::ReqCreateCameraViewControl();
    FldStgCameraViewControl& view = *m_FldStgCamViewCtrl;
    view.SetSetFldMapFixedPrm(kMapViewPosition, engine::Quaternion::Euler(kMapViewAngles), kFieldOfView);
    view.ReqChangeCamCtrlMode(FldStgCameraViewControl::eCamCtrlMODE::FldMapFixed);
    engine::Camera* camera = view.m_AtachCamera.get();
    camera->field_of_view = kFieldOfView;
    camera->near_plane = 0.3f;
    camera->far_plane = 1000.0f;

    m_FldStgVirtualPad = FldStgVirtualPad::ReqCreate();
    m_FieldTouchInputCheck = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::FIELD_TOUCH);
    GameInputManager::SetCamera2D(view.cam2D.get());
    BillBoardManager::SettingBillBorad(camera);
    m_SpeechBubbleManager->SetCamera3D(camera);
    m_ActionIconManager->Initialize(camera, view.cam2D.get(), view.layer2D);
}

// Item bar, panels and the close-up window belong to the whole run.
void FldStgMapControl::TakeStageInterface() {
    Item::ItemSelector& item_bar = Item::ItemSelector::GetInstance();
    item_bar.SetCamera();
    Item::ItemInventoryManager::RegistItemControlUI(&item_bar);
    PanelUI::PanelControl2D_Stage::GetInstance().InitMaskFlag();
    PanelUI::PanelControl2D_Tutrial::GetInstance().InitMaskFlag();
    PanelUI::PanelControl2D_Map::GetInstance().InitializeOnFldMapStart();
    m_Zoom->TakeWindow(m_FldStgCamViewCtrl->cam2D.get());
}

// The area and the point come from the saved game.
void FldStgMapControl::CheckStartUpPrm() {
    FloatingID& id = m_StartUpPrm._StartOrderFloatingID;
    eAreaPointID& point = m_StartUpPrm._StartInApPointId;
    const FldStgFloatingControl* area = _ReqGetFloatingCtrl(id);
    const bool has_points = area != nullptr && area->HasAreaPoint(eAreaPointID::A);
    const bool names_point = m_StartUpPrm._IsResumePlay && point != eAreaPointID::NONE;
    if (area == nullptr || (names_point && has_points && !area->HasAreaPoint(point))) {
        id = 0;
        point = eAreaPointID::NONE;
    }
}

FldStgFloatingControl& FldStgMapControl::StartArea() const {
    return GetFldStgFloatingControl(m_StartUpPrm._StartOrderFloatingID);
}

std::vector<FloatingID> FldStgMapControl::CalcLoadFloatingOrder() const {
    std::vector<FloatingID> order{StartArea().id()};
    AddNeighbours(*this, StartArea().id(), order);
    return order;
}

void FldStgMapControl::ReqAddLoadResource(engine::EnumKey id) {
    if (IsSomething(id)) {
        kvatMiddle::ResourceManager::RegistCollectResource(id, Page::PageID::Stage);
    }
}

void FldStgMapControl::ReqAddLoadResource(std::initializer_list<engine::EnumKey> ids) {
    ReqAddLoadResource(std::span(ids));
}

void FldStgMapControl::ReqAddItemResources(Item::ItemCatalog::eItemID item) {
    const kvatRsrc::RsrcPng::eID picture = Item::ItemCatalog::GetItemPng(item);
    if (picture != kvatRsrc::RsrcPng::eID::NONE) {  // without one nobody can use it
        ReqAddLoadResource(picture);
        ReqAddLoadResource(Item::ItemCatalog::GetListItemUseWav(item));
    }
}

Task<> FldStgMapControl::_ReqResourceLoad() {
    RegistStageResources();
    co_await kvatMiddle::ResourceManager::CollectResourceLoadStartAsync(Page::PageID::Stage);
    co_await StartArea()._ReqResourceLoad();
    co_await StartArea()._ReqSceneLoad();
}

void FldStgMapControl::RegistStageResources() {
    if (!IsSomething(m_PrefBGID) || m_CharFootSEPrms.empty()) {
        engine::ReportError("The map control of " + std::string(engine::NameOf(m_StageID)) +
                            " has to set m_PrefBGID and m_CharFootSEPrms");
    }
    ReqAddLoadResource(kCatMotions);
    ReqAddLoadResource({Template::prf0300icnactT, Template::prf0300icnactput, kvatRsrc::RsrcPng::eID::spr0300icn00,
                        Template::prf1000queeffclear, Template::prf1000objApWarpunm, Sound::snd1000seusehourglass,
                        Sound::snd1000sequetrue, Sound::snd1000mepupnakama});
    ReqAddLoadResource({m_SoundBgmIntroID, m_SoundBgmLpID, m_SoundEnvID, m_PrefBGID, m_ScrnEffPrefID});
    for (const Character::FootSE::CharaHmnFooSEparam& floor : m_CharFootSEPrms) {
        ReqAddLoadResource(floor._wavIDs);
    }
    FldStgApproachTargetEffControl::ReqAddResources(this);
    scr_CharaHmnBlackControl::ReqAddResources(this, _startCostume);

    const FldStg::WorldProfile& world = FldStg::ProfileOf(m_StageID);
    ReqAddLoadResource(Item::ItemCatalog::GetListItemPng(world.items));
    ReqAddLoadResource(Item::ItemCatalog::GetListItemUseWav(world.items));
    if (world.bubbles) {
        ReqAddLoadResource(m_SpeechBubbleManager->SetupResourceList(*world.bubbles));
    }
    _LocalRegistCollectResources();

    m_FieldMapCtrl->ResourceLoad();
    m_FloatingNameCtrl->ResourceLoad();
    m_memoCtrl->ResourceLoad();
}

void FldStgMapControl::_LoadedAfterSetting() {
    m_Backdrop =
        Make<StageBackdrop>(m_FldStgCamViewCtrl->m_AtachCamera.get(), m_PrefBGID, m_ScrnEffPrefID, m_ScreenEffectType);
    m_FloatingNameCtrl->LoadedAfterSetting();
    m_EffCtrl->LoadedAfterSetting();
    m_FieldMapCtrl->LoadedAfterSetting();
    _LocalLoadedAfterSetting();
    m_memoCtrl->LoadedAfterSetting();
    FldStgPlayableDirector::SetReplaceCharaObj(m_ControlTargetCharaCtrl.get(), m_ControlTargetPartnerCtrl.get());
    RestoreInventory();
    StartArea()._LoadedAfterSetting();
    if (StartArea().IsSetUped()) {
        m_States->SkipSetuping();
    }
    Start(StartNextFloatingsUpdate());
}

// While the player plays, one after the other.
Task<> FldStgMapControl::StartNextFloatingsUpdate() {
    for (const FloatingID id : CalcLoadFloatingOrder()) {
        FldStgFloatingControl& area = GetFldStgFloatingControl(id);
        if (m_IsCleanedUp || area.IsRsrcLoadStart()) {
            continue;
        }
        try {
            co_await area._ReqResourceLoad();
        } catch (const std::exception& error) {
            engine::ReportError(std::string(m_FloatingList[id.Index()].m_strRootObject) +
                                " is loaded again when the girl goes there: " + error.what());
        }
    }
}
