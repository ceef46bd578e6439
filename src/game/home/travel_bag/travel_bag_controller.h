#pragma once

#include <vector>

#include "game/home/swipe.h"
#include "game/home/travel_bag/costume_icon_object.h"
#include "game/home/travel_bag/costume_model_object.h"
#include "game/system/input/button_control.h"
#include "game/system/pages/page_controller.h"

namespace Home::TravelBag {

// The girl's costumes: the player taps one that is owned, and turns her to look at it. She keeps on what she wears
// when the bag is closed.
class TravelBagController final : public Page::PageContorller {
public:
    explicit TravelBagController(PageID page);

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    engine::Task<> SetupAsync(PageID prevPage, PageSetupPrmPtr setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnStartStatusUpdate() override;
    void GameUpdate(Status pageStatus) override;
    void AfterGameUpdate(Status pageStatus) override;
    void CallOnEndStatusUpdate() override;
    engine::Task<> BeforeCleaUpAsync() override;
    void CleanUp() override;

private:
    void CreateIcons();
    void CreateBackground();
    void CreateButtons();

    void CallbackTouchEvent(eCostumeID costume);
    float TurnOfThisFrame();
    void ViewUpdate();
    CostumeIconObject& IconOf(eCostumeID costume);

    void SendAnalytics() const;
    void SaveData_Write() const;

    std::vector<CostumeIconObject> listCostumeIcon;
    engine::Owned<CostumeModelObject> dispCharaModel;
    Game::Common::BackButtonControl btnHome;
    Game::Common::ButtonControl btnRotL;
    Game::Common::ButtonControl btnRotR;
    Game::Common::ButtonControl swipe_area_;
    Swipe swipe_;
    eCostumeID startCostume{};
    eCostumeID nowCostume{};
    eCostumeID selectedIcon{};  // tapped last; worn from the next update on
    float rotationModel_AngleY = 0.0f;
};

}  // namespace Home::TravelBag
