#include "game/home/home_controller.h"

#include "catalogue/rsrc_template.h"
#include "engine/ui/create.h"
#include "game/menu/menu_manager.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/input/game_input_manager.h"

namespace Home {

using kvatRsrc::RsrcTemplate::eID;

void HomeController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    RegistCollectResource(eID::prf0101hombgvid);
}

void HomeController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    HierObjGrp().CreateSceneObject(eID::prf0101hombgvid);
    engine::SceneObject* notice = HierObjGrp().CreateSceneObject("home_notice");
    engine::ui::MakeCanvas(*notice, 0);
    engine::ui::CreateImage("card", notice, {0.0f, -30.0f}, {620.0f, 130.0f}, {1.0f, 0.98f, 0.93f, 0.92f});
    engine::ui::CreateText("text", notice, {0.0f, -30.0f}, {580.0f, 110.0f},
                           "The girl's home is still being built.\nThe menu works already.", 28.0f);

    OrthoCamera::OrthoCameraController::SetUpCamera();
    Game::Common::GameInputManager::SetCamera2D(OrthoCamera::OrthoCameraController::Camera());
    Menu::MenuManager::SetUpForPage(PageID::Home, nullptr);
}

void HomeController::CleanUp() {
    OrthoCamera::OrthoCameraController::Release();
    Menu::MenuManager::CleanUp();
}

}  // namespace Home
