/*
 * Brings the game's managers up in order and then passes each phase of the frame on to them.
 * OnStart loads the save data and starts InitProcAsync, a coroutine that waits for texts and
 * cameras, sets up the rest and ends by opening the agreement page. Frames may come while it is
 * still waiting. The suspended flag and the first stage are shared by the whole run, not held by
 * the object.
 */
#include "game/boot/game_master.h"

#include "engine/base/run_static.h"
#include "game/menu/menu_button_manager.h"
#include "game/menu/menu_manager.h"
#include "game/save/save_data_manager.h"
#include "game/save/save_notice.h"
#include "game/save/system_sections.h"
#include "game/screens/movie/movie_manager.h"
#include "game/screens/news/news_catalog.h"
#include "game/screens/stage/direct_start.h"
#include "game/screens/stage/stage_controller.h"
#include "game/services/ads/ads_manager.h"
#include "game/services/consent/agreement_controller.h"
#include "game/services/network/network_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/cameras/camera_manager.h"
#include "game/system/cameras/full_screen_pass.h"
#include "game/system/cameras/off_screen_manager.h"
#include "game/system/effects/screen_effect_manager.h"
#include "game/system/objects/bill_board_manager.h"
#include "game/system/pages/page_manager.h"
#include "game/system/panels/black_panel_manager.h"
#include "game/system/resources/resident_resource_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/texts/localization_manager.h"
#include "game/unlocks/achievement_manager.h"

namespace {

engine::RunStatic<bool> s_is_now_suspended;
engine::RunStatic<eStageID> s_first_stage;

// Tells the agreement page where to go next. Without a chosen stage it gets no parameters. The
// stage is read when InitProcAsync reaches its last step, so StartInStage has to be called before
// that.
Page::PageSetupPrmPtr WayAfterAgreement() {
    if (*s_first_stage == eStageID::None) {
        return nullptr;
    }
    return std::make_shared<Agreement::AgreementSetUpPrm>(Page::PageID::Stage,
                                                          Stage::PrepareDirectStart(*s_first_stage));
}

}  // namespace

void GameMaster::StartInStage(eStageID stage) {
    *s_first_stage = stage;
}

bool GameMaster::StoreStageInPlay() {
    auto* stage = dynamic_cast<Stage::StageController*>(Page::PageManager::MainPage());
    // Any main page but a stage has nothing to store and counts as success; otherwise the stage
    // itself decides.
    return stage == nullptr || stage->LeaveWithTheGame();
}

bool GameMaster::IsNowSupended() {
    return *s_is_now_suspended;
}

void GameMaster::OnStart() {
    // Must come first: the sound volume below is read from the loaded options.
    SaveData::SaveDataManager::Load();
    // The lines after this one don't wait for the coroutine to finish, so nothing here may count
    // on the managers that it sets up.
    Start(InitProcAsync());
    SoundManager::SetDefVolumeBGMs(0.0f);
    SoundManager::SetVolumeSE(SaveData::SaveDataManager::GetOptionData().SEVol, 0.0f);
    *s_is_now_suspended = false;
}

engine::Task<> GameMaster::InitProcAsync() {
    BillBoardManager::Initialize();
    Network::NetworkManager::Initialize();
    Network::NetworkManager::RegistReqLoadResources();
    co_await Localization::LocalizationManager::SetupAsync();  // pages have texts from the start
    SaveNotice::Create();

    Page::PageManager::Initialize();
    Page::PageManager::RegistReqLoadResources();
    Resource::ResidentResouceManager::Initialize();
    Resource::ResidentResouceManager::RegistReqLoadResources();

    GameCamera::CameraManager::Initialize();
    // Awaited, unlike the requests that other managers only register, because the next line works
    // with the loaded cameras.
    co_await GameCamera::CameraManager::ReqLoadResourcesAsync();
    GameCamera::CameraManager::SetupAfterResouceLoaded();

    Game::Common::OffScreen::OffScreenManager::RegistReqLoadResources();
    Game::Common::BlackPanel::BlackPanelManager::Initialize();
    Game::Common::BlackPanel::BlackPanelManager::RegistReqLoadResources();
    Ads::AdsManager::Initialize();
    Ads::AdsManager::RegistReqLoadResources();
    Movie::MovieManager::Intialize();
    Movie::MovieManager::RegistReqLoadResources();
    Menu::MenuManager::Initialize();
    Menu::MenuButtonManager::Initialize();
    Menu::MenuButtonManager::RegistReqLoadResources();
    Achievement::AchievementManager::Initialize();
    Game::Common::ScreenEffectManager::Initialize();
    SystemRenderFeature::FullScrnRenderFeatureManager::Initialize();

    // This and OpenFirstStages send requests to the AchievementManager or ask it what is open, so
    // they stand after its Initialize.
    News::NewsCatalog::RequestAchievementOpen();
    OpenFirstStages();

    co_await Page::PageManager::SetStartPageAsync(Page::PageID::Agreement, WayAfterAgreement());
    // Set only when the start page is there, so it stands for the whole sequence and not just for
    // the managers.
    is_end_init_proc_ = true;
}

// The later worlds are opened by playing.
void GameMaster::OpenFirstStages() {
    for (const eStageID stage : {eStageID::Tutrial, eStageID::Red, eStageID::WaterBlue, eStageID::Yellow,
                                 eStageID::Green, eStageID::Mago, eStageID::Blue}) {
        // Stages that are already open are passed over, so starting the game again doesn't request
        // them anew.
        if (!Achievement::AchievementManager::IsUnlocked(stage)) {
            Achievement::AchievementManager::RequestAchievementOpen(stage);
        }
    }
}

void GameMaster::GameEarlyUpdate() {
    // Buttons go before the page, here as in GameUpdate, so the page meets what they did in the
    // same frame.
    Menu::MenuButtonManager::GameEarlyUpdate();
    Page::PageManager::GameEarlyUpdate();
}

void GameMaster::GameUpdate() {
    // InitProcAsync waits twice before it initializes this manager, and frames can pass meanwhile.
    if (Achievement::AchievementManager::IsInitialized()) {
        Achievement::AchievementManager::GameUpdate();
    }
    Menu::MenuButtonManager::GameUpdate();
    Movie::MovieManager::GameUpdate();
    Page::PageManager::GameUpdate();
    Menu::MenuManager::GameUpdate();
    Network::NetworkManager::GameUpdate();
    Ads::AdsManager::GameUpdate();
    Resource::ResidentResouceManager::GameUpdate();
    Game::Common::BlackPanel::BlackPanelManager::GameUpdate();
    Game::Common::ScreenEffectManager::GameUpdate();
}

void GameMaster::AfterGameUpdate() {
    Page::PageManager::AfterGameUpdate();
}

void GameMaster::GameLateUpdate() {
    Page::PageManager::GameLateUpdate();
    // Comes after the page, so billboards follow what it has moved in this phase.
    BillBoardManager::LateUpdate();
}

void GameMaster::NoticeOnGameStart() {
    GameCamera::CameraManager::StartUpMainCamera();
}

// The flag is set first, so that whatever is called from here already finds the game suspended.
// The stage in play is not stored here; that is left to StoreStageInPlay.
void GameMaster::CallOnSuspend() {
    *s_is_now_suspended = true;
    Analytics::AnalyticsBase::AnalyticsEvent(Analytics::AnalyticsBase::AnalyticsID::go_background);
    Movie::MovieManager::CallOnSuspend();
}

void GameMaster::CallOnResume() {
    *s_is_now_suspended = false;
    Movie::MovieManager::CallOnResume();
}
