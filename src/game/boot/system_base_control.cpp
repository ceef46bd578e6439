/*
 * Brings the game up and then drives its frames. OnStart starts the services and two loads that
 * run side by side: the scene for the game master, and the popup manager in StartProcAsync.
 * Meanwhile SystemUpdate steps from Boot to Init and waits there until both are done and the game
 * master has finished its own setup. From then on each frame hands the game master its four
 * updates, placed between those of input, timelines and fades.
 */
#include "game/boot/system_base_control.h"

#include "catalogue/dev_scene.h"
#include "catalogue/dev_template.h"
#include "engine/base/log.h"
#include "engine/device/services.h"
#include "engine/scene/scene.h"
#include "game/save/save_data_manager.h"
#include "game/system/fades/fade_screen_manager.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/timeline/playable_director.h"
#include "middle/movie/movie_manager.h"
#include "middle/resource/resource_manager.h"

using engine::Bind;
using kvatRsrc::DevScene::eID::scnGameMaster;
using kvatRsrc::DevTemplate::eID::prfPopupManager;
namespace GameInputManager = Game::Common::GameInputManager;
namespace HierarchyObjectManager = HierarchyObject::HierarchyObjectManager;
namespace ResourceManager = kvatMiddle::ResourceManager;

void SystemBaseControl::OnCreated() {
    engine::world::SetFrameDriver(this);
}

void SystemBaseControl::OnStart() {
    system_camera_ = object().GetInTree<engine::Camera>();
    system_camera_->background = engine::Color::kBlack;

    HierarchyObjectManager::Initialize(object().scene());  // before anything else makes objects
    SaveData::SaveDataManager::Initialize();
    SoundManager::CreateSoundManagerObj();
    kvatMiddle::MovieManager::InitializeForEngine();
    kvatMiddle::MovieManager::CreatePlayers(4);
    GameInputManager::Initialize();
    // Must be set before StartProcAsync starts, which uses it at once, and before the first
    // SystemUpdate, which calls it without a check.
    fade_scrn_mngr_ = &SystemFade::FadeScreenManager::GetInstance();
    // This load and StartProcAsync may finish in either order; IsEndStartProcAsync waits for both.
    ResourceManager::ReqLoadResource(scnGameMaster, Bind(this, &SystemBaseControl::OnCompleteLoad_GameMasterScene));
    Start(StartProcAsync());
}

engine::Task<> SystemBaseControl::StartProcAsync() {
    co_await fade_scrn_mngr_->SetupAsync();
    co_await ResourceManager::ReqLoadResourceAsync(prfPopupManager);
    HierarchyObjectManager::CreateSceneObject(prfPopupManager, Page::PageID::None);
    // Set last, so that the main loop can't begin before the popup manager has been made.
    is_start_up_end_ = true;
}

void SystemBaseControl::OnCompleteLoad_GameMasterScene() {
    engine::SceneObject* master = engine::SceneObject::Create("GameMaster");
    engine::log::Write(master->name() + " は " + master->scene()->name() + " で生まれた。");
    ResourceManager::GetLoadedResource(scnGameMaster)->MoveHere(master);
    // Set only after the loaded scene has been moved: from here on OnSuspend and the boot check
    // reach the game master.
    ref_game_master_ = master->Add<GameMaster>();
}

void SystemBaseControl::OnFrame() {
    // Input has two steps with the game's early update between them; the second comes before
    // SystemUpdate, so GameUpdate runs after the input update of its own frame.
    GameInputManager::PreUpdate();
    SystemEarlyUpdate();
    GameInputManager::Update();
    kvatPlayableDirectorManager::Update();
    SystemUpdate();
    SystemAfterUpdate();
}

void SystemBaseControl::OnLateFrame() {
    SystemLateUpdate();
    kvatPlayableDirectorManager::LateUpdate();
    GameInputManager::LateUpdate();
}

void SystemBaseControl::SystemEarlyUpdate() {
    if (IsPlaying()) {
        ref_game_master_->GameEarlyUpdate();
    }
}

void SystemBaseControl::SystemUpdate() {
    switch (system_status_) {
        case eSystemStatus::Boot:
            // The first frame only changes the status; the boot check starts with the second.
            system_status_ = eSystemStatus::Init;
            break;
        case eSystemStatus::Init:
            SystemBootSequence();
            break;
        case eSystemStatus::MainLoop:
            if (ref_game_master_) {
                ref_game_master_->GameUpdate();
            }
            break;
    }
    fade_scrn_mngr_->FadeUpdate();  // last: whoever waits for a fade sees its end in the next frame
}

void SystemBaseControl::SystemAfterUpdate() {
    if (IsPlaying()) {
        ref_game_master_->AfterGameUpdate();
    }
}

void SystemBaseControl::SystemLateUpdate() {
    if (IsPlaying()) {
        ref_game_master_->GameLateUpdate();
    }
}

// Three conditions, since the master, its setup and the popup manager become ready independently.
bool SystemBaseControl::IsEndStartProcAsync() const {
    return ref_game_master_ && ref_game_master_->IsEndInitProc() && is_start_up_end_;
}

void SystemBaseControl::SystemBootSequence() {
    if (IsEndStartProcAsync()) {
        system_camera_->SetEnabled(false);
        ref_game_master_->NoticeOnGameStart();
        // After the notice, so the game master hears of the start before any update. If this
        // happens in frame 2, IsPlaying is already true for the rest of that frame:
        // AfterGameUpdate and GameLateUpdate run once before the first GameEarlyUpdate and
        // GameUpdate in frame 3.
        system_status_ = eSystemStatus::MainLoop;
    }
}

void SystemBaseControl::OnSuspend(bool suspended) {
    // The app can go to the background while the game master is still loading; there is nobody to
    // tell then.
    if (!ref_game_master_) {
        return;
    }
    if (suspended) {
        ref_game_master_->CallOnSuspend();
    } else {
        ref_game_master_->CallOnResume();
    }
}

void SystemBaseControl::RequestReview() {
    engine::services::StoreReview().RequestFlow(Bind(this, &SystemBaseControl::OnReviewRequested));
}

void SystemBaseControl::OnReviewRequested(const std::optional<std::string>& error, const std::string& token) {
    // A failed request skips the store's flow but still ends in OnReviewEnd, so whoever asked
    // isn't left waiting.
    if (error) {
        OnReviewEnd();
    } else {
        engine::services::StoreReview().LaunchFlow(token, Bind(this, &SystemBaseControl::OnReviewEnd));
    }
}
