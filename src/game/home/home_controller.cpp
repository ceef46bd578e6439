#include "game/home/home_controller.h"

#include <algorithm>

#include "catalogue/rsrc_wav.h"
#include "engine/base/log.h"
#include "game/home/bait_bowl/bait_bowl_controller.h"
#include "game/home/doll_house/doll_house_controller.h"
#include "game/home/doll_house/doll_house_setup_prm.h"
#include "game/home/gallery/gallery_item.h"
#include "game/home/girl/main_chara_controller.h"
#include "game/home/home_content_catalog.h"
#include "game/home/room/home_unlock_notice.h"
#include "game/home/visitors/visit_chara_controller.h"
#include "game/menu/menu_button_manager.h"
#include "game/menu/menu_manager.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/screens/end_roll/end_roll_controller.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/effects/screen_effect_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "game/worldmap/world_map_controller.h"

namespace Home {

using Achievement::eOpenStatus;
using engine::Make;
using HomeContentCatalog::ePageNoneType;
using HomeContentCatalog::GetHomeAchievementInfo;
using Page::PageID;
using VisitChara::ePOS;
using Wav = kvatRsrc::RsrcWav::eID;
namespace AchievementManager = Achievement::AchievementManager;
namespace SaveDataManager = SaveData::SaveDataManager;

namespace {

constexpr Wav kMusic = Wav::snd0101bgmhome00;
constexpr float kMusicFadeTime = 0.3f;

struct Exit {
    PageID page;
    Wav sound;
    bool stops_music;
};
constexpr Exit kExits[] = {
    {PageID::Clock, Wav::snd0101sehominclock, false},   {PageID::DollHouse, Wav::snd0101sehomindoll, true},
    {PageID::TravelBag, Wav::snd0101sehominbag, false}, {PageID::StampAlbum, Wav::snd0101sehominpost, false},
    {PageID::Gacha, Wav::snd1000seselitem, true},       {PageID::WorldMap, Wav::snd0101sehominwm, true},
};

ePOS SpotOf(eHomeContentID content) {
    return static_cast<ePOS>(static_cast<int>(content) - static_cast<int>(eHomeContentID::VisitChara1));
}

// In the order in which they are taught.
std::vector<eHomeContentID> ContentsWithDueTutorial() {
    std::vector<eHomeContentID> contents = *AchievementManager::GetNewArrival<eHomeContentID>();
    std::erase_if(contents, [](eHomeContentID id) {
        return GetHomeAchievementInfo(id)->noticeType != Achievement::AchievementCatalog::eNoticeType::Tutorial;
    });
    std::ranges::sort(contents, {}, [](eHomeContentID id) { return GetHomeAchievementInfo(id)->orderTutorial; });
    return contents;
}

bool HasGreetedSomebody() {
    return std::ranges::any_of(SaveDataManager::GetBaitBowlData().stampNumAry, [](int stamps) { return stamps > 0; });
}

// Dolls, events and the credits follow from the cleared stages, and the gallery from them all.
void CatchUpOnUnlocks() {
    DollHouse::DollHouseController::ForceAchiveOptEvent();
    WorldMap::WorldMapController::ForceAchiveOptEvent();
    if (AchievementManager::IsUnlocked(eStageID::Fnl)) {  // the game may have been closed during the credits
        EndRoll::EndRollController::OpenInGallery();
    }
    SaveDataManager::Save();
    Gallery::GalleryItem::UpdateItemAchivement();
}

}  // namespace

HomeController::HomeController(PageID page) : PageContorller(page) {}
HomeController::~HomeController() = default;

// --- Coming and going -----------------------------------------------------------------------------------------------

void HomeController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    due_tutorials_.clear();
    for (const eHomeContentID content : ContentsWithDueTutorial()) {
        AddTutoraiCtrlWork(content);
    }
    Menu::MenuManager::SetUpForPage(PageID::Home, nullptr);
    Menu::MenuButtonManager::Show(Menu::ChangeDrawStatusType::Imm);  // the map and the stages leave it hidden

    HomeMain::SetupResourceList();
    MainChara::MainCharaController::SetupResourceList();
    BaitBowl::BaitBowlController::SetLoadResource();
    VisitChara::VisitCharaController::SetLoadResource();
    std::ranges::for_each(due_tutorials_, &HomeTutorial::SetupResourceList);

    SetUpFlatCamera();
    Game::Common::ScreenEffectManager::SetVisible(false);
}

// The gacha teaches on its own page.
void HomeController::AddTutoraiCtrlWork(eHomeContentID content_id) {
    if (content_id == eHomeContentID::TutrialStage) {
        due_tutorials_.push_back(Kind::TutorialStage);
    } else if (content_id == eHomeContentID::BaitBowl && HasGreetedSomebody()) {
        engine::log::Write("CancelTutrial");
        AchievementManager::SetOpenStatus(eHomeContentID::BaitBowl, eOpenStatus::OPEN);
    } else if (content_id == eHomeContentID::BaitBowl) {
        due_tutorials_.insert(due_tutorials_.end(), {Kind::BaitBowl, Kind::VisitCharaStart, Kind::VisitCharaEnd});
    }
}

void HomeController::SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& /*setUpPrm*/) {
    using enum eHomeContentID;
    ctrlWokrMain = Make<HomeMain>(HierObjGrp());
    _MainCharaController = Make<MainChara::MainCharaController>();
    _MainCharaController->CreateHierarchy(HierObjGrp());
    CatchUpOnUnlocks();

    _VisitCharaController = Make<VisitChara::VisitCharaController>(
        HierObjGrp(), std::array{ctrlWokrMain->ColliderOf(VisitChara1), ctrlWokrMain->ColliderOf(VisitChara2),
                                 ctrlWokrMain->ColliderOf(VisitChara3)});
    _BaitBowlController = Make<Home::BaitBowl::BaitBowlController>(HierObjGrp(), _VisitCharaController.get());
    _isNeedBgmStart = prevPage != PageID::Title;  // whose music is the same
    _anotherMode = eAnotherMode::Normal;
    BeginWorks();
}

void HomeController::BeginWorks() {
    for (const Kind kind : due_tutorials_) {
        ctrlWokrTutorialList.push_back(HomeTutorial::Create(kind, ctrlWokrMain.get()));
    }
    if (HomeUnlockNotice::IsDue()) {
        notices_ = Make<HomeUnlockNotice>();
    }
    currentCtrlWork = notices_ ? notices_.get() : FirstInLine();
    ctrlWokrMain->LocalInitialize();
}

void HomeController::CallOnFirstFrame() {
    if (_isNeedBgmStart && !SoundManager::IsPlay(kMusic)) {
        SoundManager::PlayBGM(kMusic);
    }
}

void HomeController::CallOnStartStatusUpdate() {
    ctrlWokrMain->RegistInput();
}

void HomeController::CallOnEndStatusUpdate() {
    ctrlWokrMain->RemoveInput();
}

void HomeController::CleanUp() {
    OrthoCamera::OrthoCameraController::Release();
    for (const auto& tutorial : ctrlWokrTutorialList) {
        tutorial->ClearUp();
    }
    Menu::MenuManager::CleanUp();
    SaveDataManager::Save();

    ctrlWokrTutorialList.clear();
    notices_ = nullptr;
    ctrlWokrMain = nullptr;
    _BaitBowlController = nullptr;
    _VisitCharaController = nullptr;
    _MainCharaController = nullptr;
}

// --- A frame --------------------------------------------------------------------------------------------------------

void HomeController::GameUpdate(Status pageStatus) {
    if (pageStatus == Status::Update) {
        UpdateMode();
    }
    _VisitCharaController->ChrCtrlUpdate();
}

void HomeController::AfterGameUpdate(Status /*pageStatus*/) {
    _MainCharaController->DispModelAfterUpdate();
}

void HomeController::UpdateMode() {
    switch (_anotherMode) {
        case eAnotherMode::Normal:
            return UpdateWorks();
        case eAnotherMode::BaitBowl:
            return Feed();
        case eAnotherMode::ActionChara:
            return Greet();
    }
}

// --- Who has the say ------------------------------------------------------------------------------------------------

void HomeController::UpdateWorks() {
    if (AreTutorialsRunningTogether()) {
        for (const auto& tutorial : ctrlWokrTutorialList) {
            if (!tutorial->WaitsForItsTurn()) {
                tutorial->HomeUpdate();
            }
        }
    } else {
        currentCtrlWork->HomeUpdate();
    }
    UpdateCurrentCtrlWork();

    if (IHomeCtrlWork* work = GetPageExitCtrlWork()) {
        currentCtrlWork = work;
        if (const std::optional<eHomeContentID> content = ctrlWokrMain->GetNextPageParameter()) {
            Open(HomeContentCatalog::GetContentInfo(*content));
        }
    }
}

void HomeController::UpdateCurrentCtrlWork() {
    if (currentCtrlWork->IsEnd()) {
        DropCurrentTutorial();
        currentCtrlWork = FirstInLine();
    }
}

IHomeCtrlWork* HomeController::GetPageExitCtrlWork() const {
    if (AreTutorialsRunningTogether()) {
        if (const auto* over = engine::FindIn(ctrlWokrTutorialList, true, &HomeTutorial::IsPageExit)) {
            return over->get();
        }
        if (const auto* open = engine::FindIn(ctrlWokrTutorialList, true, &HomeTutorial::IsPageExitSub)) {
            return open->get();
        }
    }
    return currentCtrlWork->IsPageExit() ? currentCtrlWork.get() : nullptr;
}

IHomeCtrlWork* HomeController::FirstInLine() const {
    if (ctrlWokrTutorialList.empty()) {
        return ctrlWokrMain.get();
    }
    return ctrlWokrTutorialList.front().get();
}

HomeTutorial* HomeController::CurrentTutorial() const {
    return dynamic_cast<HomeTutorial*>(currentCtrlWork.get());
}

bool HomeController::IsTutorialRunning(Kind kind) const {
    return CurrentTutorial() != nullptr && CurrentTutorial()->kind() == kind;
}

bool HomeController::AreTutorialsRunningTogether() const {
    return CurrentTutorial() != nullptr && !CurrentTutorial()->WaitsForItsTurn();
}

void HomeController::DropCurrentTutorial() {
    std::erase_if(ctrlWokrTutorialList, [current = CurrentTutorial()](auto& each) { return each.get() == current; });
}

void HomeController::GoOnWith(Kind next) {
    DropCurrentTutorial();
    currentCtrlWork = engine::FindIn(ctrlWokrTutorialList, next, &HomeTutorial::kind)->get();
    currentCtrlWork->LocalInitialize();
}

// --- What the player has selected -----------------------------------------------------------------------------------

void HomeController::Open(const HomeContentCatalog::ContentInfo& content) {
    switch (content.ePageNoneType) {
        case ePageNoneType::None:
            return Leave(content.nextPage, content.changeType);
        case ePageNoneType::BaitBowl:
            return BeginFeeding();
        case ePageNoneType::Action:
            return BeginGreeting(SpotOf(content.id));
    }
}

void HomeController::Leave(PageID nextPage, ChangeType changeType) {
    std::shared_ptr<DollHouse::DollHouseSetUpPrm> prm;
    if (nextPage == PageID::DollHouse && CurrentTutorial() != nullptr) {
        prm = std::make_shared<DollHouse::DollHouseSetUpPrm>();
        prm->isTutorial = true;
    }
    ReqNextPage(nextPage, prm, changeType);

    const Exit& exit = *engine::FindIn(kExits, nextPage, &Exit::page);
    if (exit.stops_music) {
        SoundManager::StopBGM(kMusicFadeTime);
    }
    SoundManager::PlaySE(exit.sound);
}

void HomeController::BeginFeeding() {
    const bool is_tutorial = IsTutorialRunning(Kind::BaitBowl);
    if (is_tutorial) {
        AchievementManager::SetOpenStatus(eHomeContentID::BaitBowl, eOpenStatus::OPEN);
    }
    _BaitBowlController->Start(is_tutorial);
    _anotherMode = eAnotherMode::BaitBowl;
}

void HomeController::Feed() {
    _BaitBowlController->Update();
    if (!_BaitBowlController->IsEnd()) {
        return;
    }
    if (IsTutorialRunning(Kind::BaitBowl)) {
        GoOnWith(Kind::VisitCharaStart);
    }
    ctrlWokrMain->UpdateBaitBowlNewIcon();
    _anotherMode = eAnotherMode::Normal;
}

void HomeController::BeginGreeting(ePOS spot) {
    if (_VisitCharaController->IsCheckChara(spot)) {
        _VisitCharaController->Start(spot);
        _anotherMode = eAnotherMode::ActionChara;
    }
}

void HomeController::Greet() {
    _VisitCharaController->Update();
    if (!_VisitCharaController->IsEnd()) {
        return;
    }
    ctrlWokrMain->UpdateStampAlbumNewIcon();
    if (IsTutorialRunning(Kind::VisitCharaStart)) {
        GoOnWith(Kind::VisitCharaEnd);
    }
    _anotherMode = eAnotherMode::Normal;
}

}  // namespace Home
