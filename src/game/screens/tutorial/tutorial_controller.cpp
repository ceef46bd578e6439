/*
 * Plays the tutorial movie as a timeline and then moves on to the world map. SetupAsync loads the
 * template and the sound, CallOnFirstFrame starts the movie, and GameUpdate watches it until it is
 * over, unlocks it and requests the next page.
 */
#include "game/screens/tutorial/tutorial_controller.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace Tutorial {

using kvatRsrc::RsrcTemplate::eID::prf101303tut01;
using kvatRsrc::RsrcWav::eID::snd1013bgm03tut01;
using kvatRsrc::RsrcWebm::eID::vid101303tut01;
namespace AchievementManager = Achievement::AchievementManager;
namespace ResourceManager = kvatMiddle::ResourceManager;

engine::Task<> TutorialController::SetupAsync(PageID /*prevPage*/, PageSetupPrmPtr /*setUpPrm*/) {
    // Loaded directly and not through RegistCollectResource, so CleanUp has to unload the same
    // two.
    co_await ResourceManager::ReqLoadResourceAsync(prf101303tut01);
    co_await ResourceManager::ReqLoadResourceAsync(snd1013bgm03tut01);
}

void TutorialController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    SetUpFlatCamera();
    ReqChangeStatus(CtrlStatus::PlayMovie);
}

void TutorialController::CallOnFirstFrame() {
    _movie.Play(HierObjGrp(), prf101303tut01, {vid101303tut01, snd1013bgm03tut01}, true);
}

void TutorialController::GameUpdate(Status /*pageStatus*/) {
    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::PlayMovie:
            _movie.GameUpdate();
            if (_movie.IsOver()) {
                ReqChangeStatus(CtrlStatus::EndMovie);
            }
            break;
        case CtrlStatus::EndMovie:
            // EndMovie lasts for one update: the change to Exit keeps the unlock and the page
            // request from being repeated.
            AchievementManager::RequestAchievementOpen(vid101303tut01);
            ReqNextPage(PageID::WorldMap, ChangeType::WhiteOut);
            ReqChangeStatus(CtrlStatus::Exit);
            break;
        case CtrlStatus::Exit:
            break;
    }
}

void TutorialController::CallOnLastFrame() {
    // A fade time of zero, so the music doesn't linger into the next page.
    _movie.Stop(0.0f);
}

void TutorialController::CleanUp() {
    OrthoCamera::OrthoCameraController::Release();
    ResourceManager::UnloadResource(prf101303tut01);
    ResourceManager::UnloadResource(snd1013bgm03tut01);
}

}  // namespace Tutorial
