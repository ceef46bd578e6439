#include "game/home/bait_bowl/popup_window_bait_bowl.h"

#include <algorithm>

#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/ui/controls.h"
#include "engine/ui/graphic.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/home/home_resources.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/home_sections.h"
#include "game/save/save_data_manager.h"
#include "game/system/panels/black_panel_manager.h"
#include "game/system/sound/sound_manager.h"

namespace Popup {

using BaitBowlData::eFISH;
using BaitBowlData::eRECIPE_STATUS;
using engine::Bind;
using engine::SceneObject;
using kvatMiddle::ResourceManager::GetLoadedResource;
using Material = kvatRsrc::RsrcMat::eID;
using Sprite = kvatRsrc::RsrcSprite::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Wav = kvatRsrc::RsrcWav::eID;
namespace BlackPanelManager = Game::Common::BlackPanel::BlackPanelManager;
namespace SaveDataManager = SaveData::SaveDataManager;
namespace ui = engine::ui;

namespace {

struct Fish {
    eFISH color;
    std::string_view button;
    std::string_view in_bowl;
    Sprite in_recipe;
};
constexpr Fish kFish[] = {
    {eFISH::RED, "prf_01_01_fed_sel_btn_0", "prf_01_01_fed_rcp_img_fbox_red", Sprite::spr0101fedrcpicnfedred},
    {eFISH::BLUE, "prf_01_01_fed_sel_btn_1", "prf_01_01_fed_rcp_img_fbox_blu", Sprite::spr0101fedrcpicnfedblu},
    {eFISH::YELLOW, "prf_01_01_fed_sel_btn_2", "prf_01_01_fed_rcp_img_fbox_yel", Sprite::spr0101fedrcpicnfedyel},
    {eFISH::WHITE, "prf_01_01_fed_sel_btn_3", "prf_01_01_fed_rcp_img_fbox_whi", Sprite::spr0101fedrcpicnfedwhi},
};

// Room for one to four fish in a recipe's row.
constexpr Template kFishRows[] = {Template::prf0101fedrsplistodrrsp1, Template::prf0101fedrsplistodrrsp2,
                                  Template::prf0101fedrsplistodrrsp3, Template::prf0101fedrsplistodrrsp4};

constexpr std::string_view kTab = "prf_01_01_fed_com_tab_fls";
constexpr engine::Color kLacksFish{200 / 255.0f, 200 / 255.0f, 200 / 255.0f, 0.5f};

void MarkRecipesAsSeen() {
    SaveData::BaitBowlData data = SaveDataManager::GetBaitBowlData();
    std::ranges::replace(data.KnownRecipes(), eRECIPE_STATUS::NEW, eRECIPE_STATUS::OPEN);
    SaveDataManager::SetBaitBowlData(data);
    SaveDataManager::Save();
}

}  // namespace

void PopupWindowBaitBowl::SetLoadResource() {
    Home::LoadWithHome({Template::prf0101imgtutfedrsp, Template::prf0101imgtutfedok, Material::mtl0101msktutfedrsp,
                        Material::mtl0101msktutfedok, Wav::snd0101sehominfed, Wav::snd0101sefedrspitemsel,
                        Wav::snd0101sefedrspitemunselect});
}

PopupWindowBaitBowl::PopupWindowBaitBowl(const SetupDataPtr& setupData)
    : PopupWindow(std::make_shared<BaitBowlResultData>()) {
    const auto* setup = dynamic_cast<const SetupData*>(setupData.get());
    m_isTutrial = setup != nullptr && setup->m_IsTutrial;
}

// --- Building the two pages -----------------------------------------------------------------------------------------

void PopupWindowBaitBowl::Initialize(SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    m_BaitPopupObj = AddPart(Template::prf0101fedrsp, object);
    m_StampPopupObj = AddPart(Template::prf0101fedstp, object);
    m_StampPopupObj->SetActive(false);
    SetUpButtons();

    const SaveData::BaitBowlData data = SaveDataManager::GetBaitBowlData();
    for (const Fish& fish : kFish) {
        m_BaitList.emplace_back(*FindPart(fish.button), *FindPart(fish.in_bowl), data.GetFishNum(fish.color));
    }
    for (const RecipeData& recipe : BaitBowlData::Recipes()) {
        AddRecipeRow(recipe, data.GetRecipeStatus(recipe.m_eChara));
    }
    m_StampViewWindow = engine::Make<StampViewWindow>(*m_StampPopupObj);
}

void PopupWindowBaitBowl::SetUpButtons() {
    m_OKButton = SetButton("prf_10_00_pup_btn_ora", Bind(this, &PopupWindowBaitBowl::OnClickOK), StringCode::CommonOK);
    constexpr std::string_view kClose = "prf_10_00_pup_b_btn_cls";
    const auto on_close = Bind(this, &PopupWindowBaitBowl::OnClickClose);
    for (ui::Button* close : {SetButton(kClose, on_close), SetButton(m_StampPopupObj.get(), kClose, on_close)}) {
        close->SetEnabled(!m_isTutrial);
    }
}

void PopupWindowBaitBowl::AddRecipeRow(const RecipeData& recipe, eRECIPE_STATUS status) {
    const bool is_known = status == eRECIPE_STATUS::OPEN || status == eRECIPE_STATUS::NEW;
    if (!is_known && status != eRECIPE_STATUS::CLOSE) {
        return;
    }
    SceneObject* row =
        AddPart(Template::prf0101fedrsplistodr, FindPart("prf_01_01_fed_rsp_list")->FindBelow("Content"));
    SceneObject& button = *row->FindBelow("prf_01_01_fed_rsp_list_odr_pup");
    row->GetBelow<ui::Image>("icn")->sprite =
        GetLoadedResource(is_known ? recipe.m_eIconSprite : Sprite::spr0101fedrcpicnlock);
    row->FindBelow("prf_10_00_com_icn_new_UI")->SetActive(status == eRECIPE_STATUS::NEW);
    if (is_known) {
        ShowFishOf(recipe, button);
        SetUpRecipeButton(recipe, button);
    } else {
        button.Get<ui::Button>()->SetEnabled(false);
    }
}

void PopupWindowBaitBowl::ShowFishOf(const RecipeData& recipe, SceneObject& row_button) {
    const std::vector<eFISH>& fish = recipe.m_FishList;
    const std::vector<ui::Image*> images = AddPart(kFishRows[fish.size() - 1], &row_button)->GetAllInTree<ui::Image>();
    for (std::size_t i = 0; i < std::min(fish.size(), images.size()); ++i) {
        images[i]->sprite = GetLoadedResource(engine::FindIn(kFish, fish[i], &Fish::color)->in_recipe);
    }
}

// The counts don't change while the window is open.
void PopupWindowBaitBowl::SetUpRecipeButton(const RecipeData& recipe, SceneObject& row_button) {
    const bool has_fish = std::ranges::all_of(recipe.m_FishList, [&](eFISH fish) { return ButtonOf(fish).HasFish(); });
    auto* button = row_button.Get<ui::Button>();
    button->clicked.Add(Bind(this, &PopupWindowBaitBowl::OnClickRecipe, &recipe));
    button->SetEnabled(has_fish);
    for (ui::Image* image : row_button.GetAllInTree<ui::Image>()) {
        image->color = has_fish ? engine::Color::kWhite : kLacksFish;
    }
}

// --- A frame --------------------------------------------------------------------------------------------------------

void PopupWindowBaitBowl::Update() {
    if (Step() == eSTEP::START) {
        Open();
    } else if (Step() == eSTEP::MAIN) {
        UpdateMain();
    }
    PopupWindow::Update();
}

void PopupWindowBaitBowl::Open() {
    if (m_isTutrial) {
        for (const Fish& fish : kFish) {
            ButtonOf(fish.color).SetEnableInputCheck(fish.color == eFISH::RED);
        }
        m_eSubStep = eSUBSTEP::SHOW_TUTRIAL_POPUP1;
    } else {
        m_InputCheckStamp.Regist(*m_BaitPopupObj->FindBelow(kTab));
        m_InputCheckBait.Regist(*m_StampPopupObj->FindBelow(kTab));
    }
    SoundManager::PlaySE(Wav::snd0101sehominfed);
}

void PopupWindowBaitBowl::UpdateMain() {
    switch (m_eSubStep) {
        case eSUBSTEP::SHOW_TUTRIAL_POPUP1:
            PopupWindowManager::Show(eKIND::BAIT_BOWL_TUTO2);
            m_eSubStep = eSUBSTEP::TUTRIAL_POPUP1;
            break;
        case eSUBSTEP::TUTRIAL_POPUP1:
            if (PopupWindowManager::GetResult(eKIND::BAIT_BOWL_TUTO2) == eRESULT::OK) {
                PopupWindowManager::Show(eKIND::BAIT_BOWL_TUTO3);
                m_eSubStep = eSUBSTEP::TUTRIAL_POPUP2;
            }
            break;
        case eSUBSTEP::TUTRIAL_POPUP2:
            if (PopupWindowManager::GetResult(eKIND::BAIT_BOWL_TUTO3) == eRESULT::OK) {
                ReqCreateBlackPnl(eBLACK_PNL_STEP::FOR_SEL_FISH);
                m_eSubStep = eSUBSTEP::MAIN;
            }
            break;
        case eSUBSTEP::MAIN:
            return m_NowMode == eMODE::BAIT ? UpdateBaitPage() : UpdateStampPage();
        case eSUBSTEP::CLOSED:
            break;
    }
}

void PopupWindowBaitBowl::UpdateBaitPage() {
    if (m_InputCheckStamp.IsRelease()) {
        TurnTo(eMODE::STAMP);
    }
    std::ranges::for_each(m_BaitList, &BaitData::Update);
    const bool is_filled = !SelectedFish().empty();
    if (is_filled && m_BlackPnlStep == eBLACK_PNL_STEP::FOR_SEL_FISH) {
        ButtonOf(eFISH::RED).SetEnableInputCheck(false);
        ReqCreateBlackPnl(eBLACK_PNL_STEP::FOR_SEL_OK);
    }
    m_OKButton->SetEnabled(is_filled);
}

void PopupWindowBaitBowl::UpdateStampPage() {
    if (m_InputCheckBait.IsRelease()) {
        TurnTo(eMODE::BAIT);
    }
    m_StampViewWindow->Update();
}

void PopupWindowBaitBowl::TurnTo(eMODE page) {
    m_NowMode = page;
    m_BaitPopupObj->SetActive(page == eMODE::BAIT);
    m_StampPopupObj->SetActive(page == eMODE::STAMP);
    SoundManager::PlaySE(Wav::snd1000secomswitching);
}

// Darkens everything but what is to be tapped next.
void PopupWindowBaitBowl::ReqCreateBlackPnl(eBLACK_PNL_STEP step) {
    m_BlackPnlStep = step;
    BlackPanelManager::ReqHideBlackPanel(m_BlackPnlID, BlackPanelManager::FadeType::Imm);
    m_BlackPnlID = -1;
    if (step == eBLACK_PNL_STEP::NONE) {
        return;
    }
    const bool is_fish = step == eBLACK_PNL_STEP::FOR_SEL_FISH;
    m_BlackPnlID = BlackPanelManager::ReqShowBlackPanelScrnCurtain(BlackPanelManager::FadeType::Imm);
    BlackPanelManager::ReqCreateChildObj(m_BlackPnlID,
                                         is_fish ? Template::prf0101imgtutfedrsp : Template::prf0101imgtutfedok);
    BlackPanelManager::ReqSetHollowOutMask(m_BlackPnlID, nullptr,
                                           is_fish ? Sprite::spr0101msktutfedrsp : Sprite::spr0101msktutfedok);
}

// --- The buttons ----------------------------------------------------------------------------------------------------

std::vector<eFISH> PopupWindowBaitBowl::SelectedFish() {
    std::vector<eFISH> selected;
    for (const Fish& fish : kFish) {
        if (ButtonOf(fish.color).IsSelect()) {
            selected.push_back(fish.color);
        }
    }
    return selected;
}

void PopupWindowBaitBowl::OnClickRecipe(const RecipeData* recipe) {
    for (const Fish& fish : kFish) {
        ButtonOf(fish.color).SetSelect(engine::Contains(recipe->m_FishList, fish.color));
    }
    SoundManager::PlaySE(Wav::snd0101sefedrspitemsel);
}

void PopupWindowBaitBowl::OnClickOK() {
    if (const RecipeData* recipe = BaitBowlData::FindRecipe(SelectedFish())) {
        PlaySE_OK();
        static_cast<BaitBowlResultData&>(*GetResultData()).m_eChara = recipe->m_eChara;
        CloseWith(eRESULT::OK);
    }
}

void PopupWindowBaitBowl::OnClickClose() {
    PlaySE_Cancel();
    CloseWith(eRESULT::CANCEL);
}

void PopupWindowBaitBowl::CloseWith(eRESULT result) {
    Answer(result);
    m_eSubStep = eSUBSTEP::CLOSED;
    m_StampViewWindow->Release();
    std::ranges::for_each(m_BaitList, &BaitData::Release);
    m_InputCheckStamp.Remove();
    m_InputCheckBait.Remove();
    MarkRecipesAsSeen();
    ReqCreateBlackPnl(eBLACK_PNL_STEP::NONE);
}

}  // namespace Popup
