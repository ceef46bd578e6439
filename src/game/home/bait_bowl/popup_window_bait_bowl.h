#pragma once

#include <vector>

#include "game/home/bait_bowl/bait_bowl_data.h"
#include "game/home/bait_bowl/bait_data.h"
#include "game/home/stamp_card/stamp_view_window.h"
#include "game/popups/popup_window.h"

namespace Popup {

// The bowl's window. On one page the player puts fish into the bowl, one by one or by a recipe that has worked before;
// the other shows the visitors' stamp cards. It answers whom the fish will call, and spends none of them.
class PopupWindowBaitBowl final : public PopupWindow {
public:
    struct SetupData final : ISetupData {
        explicit SetupData(bool isTutrial) : m_IsTutrial(isTutrial) {}
        bool m_IsTutrial;  // the only way on is the red fish, then OK
    };
    struct BaitBowlResultData final : ResultData {
        BaitBowlData::eCHARA m_eChara = BaitBowlData::eCHARA::CAT_RED;
    };

    static void SetLoadResource();  // what it needs of the home page

    explicit PopupWindowBaitBowl(const SetupDataPtr& setupData);

    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;
    void Update() override;

private:
    enum class eMODE { BAIT, STAMP };
    enum class eSUBSTEP { SHOW_TUTRIAL_POPUP1, TUTRIAL_POPUP1, TUTRIAL_POPUP2, MAIN, CLOSED };
    enum class eBLACK_PNL_STEP { NONE, FOR_SEL_FISH, FOR_SEL_OK };

    void SetUpButtons();
    void AddRecipeRow(const RecipeData& recipe, BaitBowlData::eRECIPE_STATUS status);
    void ShowFishOf(const RecipeData& recipe, engine::SceneObject& row_button);
    void SetUpRecipeButton(const RecipeData& recipe, engine::SceneObject& row_button);

    void Open();
    void UpdateMain();
    void UpdateBaitPage();
    void UpdateStampPage();
    void TurnTo(eMODE page);
    void ReqCreateBlackPnl(eBLACK_PNL_STEP step);

    void OnClickRecipe(const RecipeData* recipe);
    void OnClickOK();
    void OnClickClose();
    void CloseWith(eRESULT result);

    BaitData& ButtonOf(BaitBowlData::eFISH fish) { return m_BaitList[static_cast<std::size_t>(fish)]; }
    std::vector<BaitBowlData::eFISH> SelectedFish();

    bool m_isTutrial = false;
    eSUBSTEP m_eSubStep = eSUBSTEP::MAIN;
    eMODE m_NowMode = eMODE::BAIT;
    eBLACK_PNL_STEP m_BlackPnlStep = eBLACK_PNL_STEP::NONE;
    int m_BlackPnlID = -1;

    engine::Ref<engine::SceneObject> m_BaitPopupObj;
    engine::Ref<engine::SceneObject> m_StampPopupObj;
    TouchArea m_InputCheckStamp;  // the tabs, by the page that they lead to
    TouchArea m_InputCheckBait;
    engine::Ref<engine::ui::Button> m_OKButton;
    std::vector<BaitData> m_BaitList;  // by eFISH
    engine::Owned<StampViewWindow> m_StampViewWindow;
};

}  // namespace Popup
