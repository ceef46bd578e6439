#pragma once

#include "game/gacha/gacha_types.h"
#include "game/popups/popup_types.h"
#include "game/system/pages/page_controller.h"

namespace Gacha {

class GachaFront;
class GachaShow;
namespace GachaMachine {
enum class Payment;
}

// The page of the capsule machine: the player chooses a series, pays with a medal or a free play, and sees what comes
// out. Visits from the world map are a lesson, until one of them has led to a play.
class GachaController final : public Page::PageContorller {
public:
    static bool IsEnablePlayGacha();  // there is a medal, or a free play is left today

    explicit GachaController(PageID page);
    ~GachaController() override;

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnFirstFrame() override;
    void CallOnStartStatusUpdate() override;
    void GameUpdate(Status pageStatus) override;
    void CallOnEndStatusUpdate() override;
    void CallOnLastFrame() override;
    void CleanUp() override;

private:
    enum class CtrlStatus { Explain, Explaining, PointAtMedal, Choose, Asking, Showing };

    void PrepareTutorial();
    void Explain();
    void DrawCurtain();
    void WaitForMedalButton();

    void Choose();
    void Pay(GachaMachine::Payment payment);
    bool CanPlay() const;
    void Ask(Popup::PopupWindowManager::eKIND question);
    void WaitForAnswer();
    void Play();
    void WaitForShow();

    engine::Owned<GachaFront> front_;
    engine::Owned<GachaShow> show_;
    HousingType series_ = HousingType::None;
    GachaMachine::Payment payment_{};
    Popup::PopupWindowManager::eKIND question_{};
    bool _IsTutrial = false;
    int curtain_ = -1;
};

}  // namespace Gacha
