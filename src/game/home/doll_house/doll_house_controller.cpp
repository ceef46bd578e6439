/*
 * Runs the doll house page around a DollHouseMain, which does the actual play. Setup creates that
 * object and picks the first step: a tutorial, an announcement or play itself. GameUpdate then
 * takes one step per frame until the main object asks for another page. The object has to live
 * until CleanUp, which writes its state to the save data before letting it go. The music is shared
 * with the gallery, so starting, stopping and unloading it depend on where the player comes from
 * or goes.
 */
#include "game/home/doll_house/doll_house_controller.h"

#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/home/doll_house/doll_house_main.h"
#include "game/home/gallery/gallery_set_up_prm.h"
#include "game/home/home_content_catalog_types.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/save_data_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace Home::DollHouse {

using Achievement::eOpenStatus;
using Gallery::GallerySetUpPrm;
using HomeContentCatalog::eHomeContentID;
using Popup::PopupWindowManager::eKIND;
namespace AchievementManager = Achievement::AchievementManager;

namespace {

constexpr auto kMusic = kvatRsrc::RsrcWav::eID::snd1000bgm00comolgorl;  // goes on in the gallery
constexpr float kMusicFadeTime = 0.3f;

}  // namespace

// In DollCatalog both parents belong to the stage Mago. This asks for them whenever that stage is
// already unlocked, without waiting for another clear.
void DollHouseController::ForceAchiveOptEvent() {
    if (AchievementManager::IsUnlocked(eStageID::Mago)) {
        AchievementManager::RequestAchievementOpen(DollID::Mother);
        AchievementManager::RequestAchievementOpen(DollID::Father);
    }
}

DollHouseController::DollHouseController(PageID page) : PageContorller(page) {}
// Defined here, where doll_house_main.h makes the type of ctrlWokrMain complete.
DollHouseController::~DollHouseController() = default;

void DollHouseController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    DollHouseMain::SetupResourceList();
    SetUpFlatCamera();
}

engine::Task<> DollHouseController::SetupAsync(PageID /*prevPage*/, PageSetupPrmPtr /*setUpPrm*/) {
    return kvatMiddle::ResourceManager::ReqLoadResource(kMusic);
}

void DollHouseController::SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) {
    // Parameters count only on the way back from the gallery. If they are absent or of another
    // type, the cast gives null and the house opens without a particular doll.
    const auto* gallery = prevPage == PageID::Gallery ? dynamic_cast<const GallerySetUpPrm*>(setUpPrm.get()) : nullptr;
    ctrlWokrMain =
        engine::Make<DollHouseMain>(HierObjGrp(), gallery != nullptr ? std::optional(gallery->_DollID) : std::nullopt);
    // Tutorial and announcements can come up only on arrival from home; a return from the gallery
    // goes straight to play.
    ReqChangeStatus(prevPage == PageID::Home ? WelcomeFromHome() : CtrlStatus::Main);
}

DollHouseController::CtrlStatus DollHouseController::WelcomeFromHome() {
    // The house counts as new until the tutorial is confirmed. That visit returns early, so it
    // sends no analytics event and doesn't look for news.
    if (engine::Contains(*AchievementManager::GetNewArrival<eHomeContentID>(), eHomeContentID::DollHouse)) {
        return CtrlStatus::Tutorial;
    }
    Analytics::AnalyticsBase::AnalyticsEvent(Analytics::AnalyticsBase::AnalyticsID::open_dollhouse);
    const bool has_news = !AchievementManager::GetRequiredNoticeAchievementInfo(PageID::DollHouse).empty();
    return has_news ? CtrlStatus::Anounce : CtrlStatus::Main;
}

void DollHouseController::CallOnStartStatusUpdate() {
    // After a visit to the gallery the music is still playing and must not be started a second
    // time.
    if (!SoundManager::IsPlay(kMusic)) {
        SoundManager::PlayBGM(kMusic);
    }
    ctrlWokrMain->RegistInput();
}

void DollHouseController::GameUpdate(Status pageStatus) {
    if (pageStatus != Status::Update) {
        return;
    }
    // Showing a popup or a notice and waiting for it are separate steps, so it is requested once
    // and then only polled.
    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::Tutorial:
            Popup::PopupWindowManager::Show(eKIND::DOOL_HOUSE_DETAIL);
            return ReqChangeStatus(CtrlStatus::ViewingTutorial);
        case CtrlStatus::ViewingTutorial:
            return WaitForTutorial();
        case CtrlStatus::Anounce:
            AchievementManager::RequestAchievementNotice(PageID::DollHouse);
            return ReqChangeStatus(CtrlStatus::ViewingAnounce);
        case CtrlStatus::ViewingAnounce:
            return WaitForAnounce();
        case CtrlStatus::Main:
            return Play();
    }
}

void DollHouseController::WaitForTutorial() {
    // Any other result leaves the step as it is, and the question is asked again in the next
    // frame.
    if (Popup::PopupWindowManager::GetResult(eKIND::DOOL_HOUSE_DETAIL) == Popup::PopupWindowManager::eRESULT::OK) {
        AchievementManager::SetOpenStatus(eHomeContentID::DollHouse, eOpenStatus::OPEN);
        // Saved at once, so the tutorial doesn't return even if the game ends before CleanUp.
        SaveData::SaveDataManager::Save();
        ReqChangeStatus(CtrlStatus::Main);
    }
}

void DollHouseController::WaitForAnounce() {
    if (AchievementManager::CheckControlStatus() == AchievementManager::eControlStatus::NotWork) {
        ReqChangeStatus(CtrlStatus::Main);
    }
}

void DollHouseController::Play() {
    ctrlWokrMain->DollHouseUpdate();
    const std::optional<PageRequst>& request = ctrlWokrMain->GetNextPageParameter();
    if (request && request->nextPage == PageID::Gallery) {
        // Hands over the tapped doll. The music is left running here, while the way home below
        // fades it out.
        ReqNextPage(PageID::Gallery, std::make_shared<GallerySetUpPrm>(request->dollID), ChangeType::Fade);
    } else if (request) {
        ReqNextPage(PageID::Home, ChangeType::Loading);
        SoundManager::StopBGM(kMusicFadeTime);
    }
}

void DollHouseController::CallOnEndStatusUpdate() {
    ctrlWokrMain->RemoveInput();
}

void DollHouseController::CleanUp() {
    OrthoCamera::OrthoCameraController::Release();
    // Music that still plays is in use by the gallery, so its resource must stay loaded.
    if (!SoundManager::IsPlay(kMusic)) {
        kvatMiddle::ResourceManager::UnloadResource(kMusic);
    }
    // Dolls that were unlocked but still new count as seen once the player leaves, so they aren't
    // new on the next visit.
    AchievementManager::SetOpenStatus(AchievementManager::GetUnlock<DollID>(), eOpenStatus::OPEN);
    // The main object puts its data into the save first, then everything is stored together with
    // the statuses above. Only after that may the object be released.
    ctrlWokrMain->SaveData_Write();
    SaveData::SaveDataManager::Save();
    ctrlWokrMain = nullptr;
}

}  // namespace Home::DollHouse
