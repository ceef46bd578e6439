#include "game/home/home_controller.h"

#include "catalogue/rsrc_template.h"
#include "engine/ui/text_mesh.h"
#include "game/menu/menu_manager.h"
#include "game/system/cameras/ortho_camera_controller.h"

namespace Home {

using kvatRsrc::RsrcTemplate::eID;

void HomeController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    RegistCollectResource(eID::prf0101hombgvid);
}

void HomeController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    HierObjGrp().CreateSceneObject(eID::prf0101hombgvid);
    engine::SceneObject* notice = HierObjGrp().CreateSceneObject("home_notice");
    notice->transform().SetPosition({0.0f, 0.9f, 0.0f});
    auto* text = notice->Add<engine::ui::TextMesh>();
    text->text = "The girl's home is still being built.\nThe menu works already.";
    text->color = engine::Color::FromBytes(92, 68, 62);

    SetUpFlatCamera();
    Menu::MenuManager::SetUpForPage(PageID::Home, nullptr);
}

void HomeController::CleanUp() {
    OrthoCamera::OrthoCameraController::Release();
    Menu::MenuManager::CleanUp();
}

}  // namespace Home
