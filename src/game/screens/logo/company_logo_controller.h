#pragma once

#include "game/system/fades/fade_screen_client.h"
#include "game/system/input/input_check_data.h"
#include "game/system/pages/page_controller.h"

namespace CompanyLogo {

// The maker's logo, then the advice to play with sound. A tap shortens both.
class CompanyLogoController final : public Page::PageContorller {
public:
    using PageContorller::PageContorller;

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnFirstFrame() override;
    void CallOnLastFrame() override;
    void GameUpdate(Status pageStatus) override;
    void CleanUp() override {}

private:
    enum class CtrlStatus { CompanyLogo, RecomendSound, Exit };
    enum class LogoStep { Show, WhiteOut };

    void ShowLogo();
    void ShowRecomend();
    bool HasBeenSeen() const;

    float _ctrlStatusSec = 0.0f;  // in the current step
    engine::Ref<engine::SceneObject> _objLogo;
    engine::Ref<engine::SceneObject> _objRecomend;
    SystemFade::FadeScreenClient _fadeScrnClient;
    engine::Ref<Game::Common::InputCheckData> _inputCheck;  // the whole screen
};

}  // namespace CompanyLogo
