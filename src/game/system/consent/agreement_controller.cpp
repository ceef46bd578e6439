/*
 * Makes the main camera flat, hands it to the input as the 2D camera and moves on to the next page
 * without waiting for the player.
 */
#include "game/system/consent/agreement_controller.h"

#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/input/game_input_manager.h"

namespace Agreement {

void AgreementController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    OrthoCamera::OrthoCameraController::SetUpCamera();
    Game::Common::GameInputManager::SetCamera2D(OrthoCamera::OrthoCameraController::Camera());
    ReqChangeStatus(CtrlStatus::EndAgreement);
}

void AgreementController::GameUpdate(Status pageStatus) {
    if (pageStatus == Status::Update && GetCtrlStatus<CtrlStatus>() == CtrlStatus::EndAgreement) {
        ReqNextPage(PageID::CompanyLogo, ChangeType::Fade);
        // Leaving EndAgreement keeps later frames from asking for the page again while this one is
        // still updated.
        ReqChangeStatus(CtrlStatus::Exit);
    }
}

}  // namespace Agreement
