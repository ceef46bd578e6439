#include "game/screens/tutorial/tutorial_controller.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace Tutorial {

using kvatRsrc::RsrcTemplate::eID::prf101303tut01;
using kvatRsrc::RsrcWav::eID::snd1013bgm03tut01;
using kvatRsrc::RsrcWebm::eID::vid101303tut01;
using SkipEvent = Movie::MovieSkipContoroller::SkipEvent;
namespace AchievementManager = Achievement::AchievementManager;
namespace ResourceManager = kvatMiddle::ResourceManager;

bool TutorialController::IsViewdEntryMovie() {
    return AchievementManager::IsUnlocked(vid101303tut01);
}

engine::Task<> TutorialController::SetupAsync(PageID /*prevPage*/, PageSetupPrmPtr /*setUpPrm*/) {
    co_await ResourceManager::ReqLoadResourceAsync(prf101303tut01);
    co_await ResourceManager::ReqLoadResourceAsync(snd1013bgm03tut01);
}

void TutorialController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    SetUpFlatCamera();
    ReqChangeStatus(CtrlStatus::PlayMovie);
}

void TutorialController::CallOnFirstFrame() {
    StopTimeline();
    const engine::SceneObject* movie = HierObjGrp().CreateSceneObject(prf101303tut01);
    auto* player = movie != nullptr ? movie->GetInTree<engine::TimelinePlayer>() : nullptr;
    _kvatPD = player != nullptr ? kvatPlayableDirectorManager::Create(player, true, false, nullptr) : nullptr;
    if (_kvatPD) {
        _kvatPD->m_PlayEndEventHandler = engine::Bind(this, &TutorialController::OnEndPlayTimeline);
        SoundManager::PlayMovieBGM(snd1013bgm03tut01);
    } else {
        ReqChangeStatus(CtrlStatus::EndMovie);  // nothing would ever end it
    }

    _skipCtrl._onEventCallBack = engine::Bind(this, &TutorialController::OnSkipButton);
    _skipCtrl.ReqDraw(HierObjGrp(), vid101303tut01, Movie::SkipBtnType::Full, true);
}

void TutorialController::GameUpdate(Status /*pageStatus*/) {
    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::PlayMovie:
            _skipCtrl.GameUpdate();
            break;
        case CtrlStatus::EndMovie:
            AchievementManager::RequestAchievementOpen(vid101303tut01);
            ReqNextPage(PageID::WorldMap, ChangeType::WhiteOut);
            ReqChangeStatus(CtrlStatus::Exit);
            break;
        case CtrlStatus::Exit:
            break;
    }
}

void TutorialController::OnSkipButton(SkipEvent ev) {
    switch (ev) {
        case SkipEvent::PopupDraw:
            _kvatPD->Pause(true);
            SoundManager::PauseMovieBGM();
            break;
        case SkipEvent::PopupCancel:
            _kvatPD->Pause(false);
            SoundManager::ResumeMovieBGM();
            break;
        case SkipEvent::PopupExec:
            ReqChangeStatus(CtrlStatus::EndMovie);
            break;
    }
}

void TutorialController::OnEndPlayTimeline(kvatPlayableDirector* /*director*/) {
    ReqChangeStatus(CtrlStatus::EndMovie);
}

void TutorialController::CallOnLastFrame() {
    StopTimeline();
    SoundManager::StopMovieBGM();
    _skipCtrl.Remove();
}

void TutorialController::StopTimeline() {
    if (_kvatPD) {
        _kvatPD->m_PlayEndEventHandler = nullptr;
        _kvatPD->Stop();
        _kvatPD = nullptr;
    }
}

void TutorialController::CleanUp() {
    OrthoCamera::OrthoCameraController::Release();
    ResourceManager::UnloadResource(prf101303tut01);
    ResourceManager::UnloadResource(snd1013bgm03tut01);
}

}  // namespace Tutorial
