/*
 * Shows two images one after the other, joined by a white fade, and then asks for the title page.
 * GameUpdate adds the frame time to the clock of the current step and hands over to the method for
 * the current status. Both of those methods ask HasBeenSeen, which weighs that clock against the
 * input registered on the first frame.
 */
#include "game/screens/logo/company_logo_controller.h"

#include "catalogue/rsrc_template.h"
#include "engine/run/clock.h"
#include "engine/ui/text.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/texts/localization_manager.h"

namespace CompanyLogo {

using kvatRsrc::RsrcTemplate::eID;
using Localization::LocalizationDefine::StringCode;
namespace GameInputManager = Game::Common::GameInputManager;

void CompanyLogoController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    for (const eID id : {eID::prf30syscvs, eID::prf30sysbase, eID::prf30sysimgKvatLogo, eID::prf30sysimgBGM}) {
        RegistCollectResource(id);
    }
}

void CompanyLogoController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    engine::SceneObject* canvas = HierObjGrp().CreateSceneObject(eID::prf30syscvs);
    HierObjGrp().CreateSceneObject(eID::prf30sysbase, canvas);
    _objLogo = HierObjGrp().CreateSceneObject(eID::prf30sysimgKvatLogo, canvas);
    _objRecomend = HierObjGrp().CreateSceneObject(eID::prf30sysimgBGM, canvas);
    Localization::LocalizationManager::SetLocalizeText(_objRecomend->GetInTree<engine::ui::Text>(),
                                                       StringCode::CompanyLogoRecomendSound);
    // Stays hidden until ShowLogo swaps the two images behind the full white.
    _objRecomend->SetActive(false);

    SetUpFlatCamera();
    _ctrlStatusSec = 0.0f;
    ReqChangeStatus(CtrlStatus::CompanyLogo);
}

void CompanyLogoController::CallOnFirstFrame() {
    _inputCheck = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::COMAPNYLOGO);
}

void CompanyLogoController::CallOnLastFrame() {
    GameInputManager::RemoveInputData(_inputCheck.get());
}

void CompanyLogoController::GameUpdate(Status /*pageStatus*/) {
    _ctrlStatusSec += engine::clock::FrameTime();
    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::CompanyLogo:
            return ShowLogo();
        case CtrlStatus::RecomendSound:
            return ShowRecomend();
        case CtrlStatus::Exit:
            return;
    }
}

void CompanyLogoController::ShowLogo() {
    if (GetCtrlPrm<LogoStep>() == LogoStep::Show) {
        if (HasBeenSeen()) {
            _fadeScrnClient.SetFadeTime(0.3f);
            _fadeScrnClient.KickFadeOut(SystemFade::FadeScreenClient::eFadeColor::White);
            // Leaving Show keeps the next frames from kicking the fade again while it still runs.
            ReqChangeParam(LogoStep::WhiteOut);
        }
    } else if (_fadeScrnClient.GetFadeStatus() == SystemFade::eFadeStatus::FadeOutHOLD) {
        // The fade holds at full cover here, so the swap isn't seen.
        _objLogo->SetActive(false);
        _objRecomend->SetActive(true);
        _fadeScrnClient.KickFadeIn();
        ReqChangeStatus(CtrlStatus::RecomendSound);
        // The clock has run on through the fade. Left at about 1.8 s (1.5 shown, 0.3 faded) it
        // would end the second image on its first frame.
        _ctrlStatusSec = 0.0f;
    }
}

void CompanyLogoController::ShowRecomend() {
    if (HasBeenSeen()) {
        ReqNextPage(PageID::Title, ChangeType::WhiteOut, true);
        // Exit does nothing in GameUpdate, so the page is requested only once.
        ReqChangeStatus(CtrlStatus::Exit);
    }
}

// A release is looked at only from 0.5 s on: at 0.3 s it changes nothing, at 0.7 s it ends the
// step. At 1.5 s the step ends without one.
bool CompanyLogoController::HasBeenSeen() const {
    constexpr float kLongest = 1.5f;
    constexpr float kShortest = 0.5f;
    return _ctrlStatusSec >= kLongest ||
           (_ctrlStatusSec >= kShortest && GameInputManager::IsRelease(_inputCheck.get()));
}

}  // namespace CompanyLogo
