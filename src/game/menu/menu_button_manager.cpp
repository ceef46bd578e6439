#include "game/menu/menu_button_manager.h"

#include <array>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_template.h"
#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "game/menu/new_marks.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/animation/object_animation_controller.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/layers.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/panels/black_panel_manager.h"
#include "game/system/resources/resident_resource_manager.h"
#include "middle/resource/resource_manager.h"

namespace Menu::MenuButtonManager {

using engine::EnumKey;
using engine::Owned;
using engine::Ref;
using engine::SceneObject;
using engine::SpriteRenderer;
using Game::Common::InputCheckData;
using HierarchyObject::HierarchyObjectManager::CreateSceneObject;
using Page::PageID;
using Resource::ResidentResouceManager::Tag;
using enum kvatRsrc::RsrcTemplate::eID;
namespace BlackPanelManager = Game::Common::BlackPanel::BlackPanelManager;
namespace GameInputManager = Game::Common::GameInputManager;
namespace RsrcAnim = kvatRsrc::RsrcAnim;

namespace {

enum class CtrlStatus { Idle, SubMenuOpening, IdleSubMenu, SubMenuClosing };

// What each page shows, from right to left.
struct MainMenuDefine {
    PageID page;
    std::array<MainMenuType, 3> types;
};
constexpr MainMenuDefine kMainMenuDefines[] = {
    {PageID::Title, {MainMenuType::Option, MainMenuType::None, MainMenuType::None}},
    {PageID::Home, {MainMenuType::Menu, MainMenuType::Gacha, MainMenuType::TV}},
    {PageID::WorldMap, {MainMenuType::Menu, MainMenuType::Gacha, MainMenuType::TV}},
    {PageID::Stage, {MainMenuType::Menu, MainMenuType::Hint, MainMenuType::None}},
};

// The menu's own buttons hang on each other, from the menu button down.
struct SubMenuObject {
    SubMenuType type;
    std::string_view name;
    std::string_view newIconName;
};
constexpr SubMenuObject kSubMenuObjects[] = {
    {SubMenuType::Topics, "prf_10_01_mnu_topics", "prf_10_01_mnu_new_topics"},
    {SubMenuType::Option, "prf_10_01_mnu_option", ""},
    {SubMenuType::Home, "prf_10_01_mnu_home", ""},
};

// From home there is no way home.
bool HasSubMenu(PageID page, SubMenuType type) {
    return type != SubMenuType::Home || page != PageID::Home;
}

struct State {
    std::array<Ref<SceneObject>, 3> _rootObjs;
    std::vector<Owned<MenuButtonController>> _mainMenuBtnCtrls;
    std::vector<Owned<MenuButtonController>> _subMenuBtnCtrls;
    Owned<MenuMedalControl> _medalCtrl;
    Ref<ObjectAnimationController> _mainMenuAnimCtrl;
    CtrlStatus _ctrlStatus = CtrlStatus::Idle;
    DrawFade _fade{0.3f, true};              // of the whole bar
    int _blkPnlID = -1;                      // behind the open menu
    Ref<InputCheckData> _inputMainMenuMask;  // of this frame, while the menu is open
};
engine::RunStatic<State> s_state;

template <class Action>
void ForEachButton(Action action) {
    for (const auto* list : {&s_state->_mainMenuBtnCtrls, &s_state->_subMenuBtnCtrls}) {
        for (const Owned<MenuButtonController>& button : *list) {
            action(*button);
        }
    }
}

MenuButtonController* FindButton(EnumKey type) {
    MenuButtonController* found = nullptr;
    ForEachButton([&](MenuButtonController& button) {
        if (found == nullptr && button.Type == type) {
            found = &button;
        }
    });
    return found;
}

void AddMainButton(SceneObject* object, const SceneObject* root, MainMenuType type, std::string_view newIconName) {
    if (object != nullptr) {
        auto* branch = root->Get<SpriteRenderer>();
        s_state->_mainMenuBtnCtrls.push_back(engine::Make<MenuButtonController>(object, branch, type, newIconName));
    }
}

void SetUpMenu(PageID page, SceneObject* root) {
    SceneObject* menu = root->FindBelow("prf_10_01_mnu_menu");
    if (menu == nullptr) {
        return;
    }
    AddMainButton(menu, root, MainMenuType::Menu, "prf_10_01_mnu_new_menu");
    s_state->_mainMenuAnimCtrl = ObjectAnimationController::TakeOver(*menu);
    for (const SubMenuObject& sub : kSubMenuObjects) {
        SceneObject* object = menu->FindBelow(sub.name);
        if (object == nullptr) {
            continue;
        }
        if (!HasSubMenu(page, sub.type)) {
            object->SetActive(false);
            continue;
        }
        s_state->_subMenuBtnCtrls.push_back(
            engine::Make<MenuButtonController>(object, nullptr, sub.type, sub.newIconName));
        s_state->_subMenuBtnCtrls.back()->Hide(ChangeDrawStatusType::Imm);
    }
    if (SceneObject* medals = CreateSceneObject(prf1000comimgcoin, page, menu)) {
        s_state->_medalCtrl = engine::Make<MenuMedalControl>(medals);
        s_state->_medalCtrl->Hide(ChangeDrawStatusType::Imm);
    }
}

void SetUpSlot(PageID page, std::size_t slot, MainMenuType type) {
    constexpr std::array kRoots = {prf1001mnu0, prf1001mnu1, prf1001mnu2};
    if (type == MainMenuType::None) {
        return;
    }
    SceneObject* root = CreateSceneObject(type == MainMenuType::Option ? prf0101mnuoption : kRoots[slot], page);
    s_state->_rootObjs[slot] = root;
    if (root == nullptr) {
        return;
    }
    switch (type) {
        case MainMenuType::Menu:
            SetUpMenu(page, root);
            break;
        case MainMenuType::Option:
            AddMainButton(root, root, type, "");
            break;
        case MainMenuType::Gacha:
            AddMainButton(CreateSceneObject(prf1001mnugacya, page, root), root, type, "prf_10_01_mnu_new_gacya");
            break;
        case MainMenuType::Hint:
            AddMainButton(CreateSceneObject(prf1001mnuhint, page, root), root, type, "");
            break;
        case MainMenuType::TV:
            AddMainButton(CreateSceneObject(prf1001mnutv, page, root), root, type, "");
            break;
        case MainMenuType::None:
            break;
    }
    if (page == PageID::Stage) {
        root->SetLayerInActiveTree(Layer::k2D);
    } else {
        root->SetLayerInActiveTree(Layer::kDefault);
    }
}

void PlayMenuAnimation(RsrcAnim::eID animation, ObjectAnimationController::AnimClipExecEventHandler handler) {
    if (s_state->_mainMenuAnimCtrl) {
        s_state->_mainMenuAnimCtrl->_ChangeSetAnimtion(animation, std::move(handler),
                                                       ClipPackPlayer::eAnimPlayMODE::TermEnd, false);
    }
}

void OnSubMenuOpening(SceneObject*, ObjectAnimationController::eLayerLIST, ClipPackPlayer::eUpdateRES result,
                      ClipPackPlayer::eTermINFO) {
    if (result == ClipPackPlayer::eUpdateRES::EXEC_END && s_state->_ctrlStatus == CtrlStatus::SubMenuOpening) {
        s_state->_ctrlStatus = CtrlStatus::IdleSubMenu;
    }
}

void OnSubMenuClosing(SceneObject*, ObjectAnimationController::eLayerLIST, ClipPackPlayer::eUpdateRES result,
                      ClipPackPlayer::eTermINFO) {
    if (result == ClipPackPlayer::eUpdateRES::EXEC_END && s_state->_ctrlStatus == CtrlStatus::SubMenuClosing) {
        for (const Owned<MenuButtonController>& button : s_state->_subMenuBtnCtrls) {
            button->Hide(ChangeDrawStatusType::Imm);
        }
        s_state->_ctrlStatus = CtrlStatus::Idle;
    }
}

void HideBlackPanel() {
    BlackPanelManager::ReqHideBlackPanel(s_state->_blkPnlID, BlackPanelManager::FadeType::Imm);
    s_state->_blkPnlID = -1;
}

}  // namespace

void Initialize() {
    *s_state = {};
}

void RegistReqLoadResources() {
    using kvatMiddle::ResourceManager::RegistCollectResource;
    RegistCollectResource(prf0101mnuoption, Tag::Title);
    for (const auto id :
         {prf1001mnu0, prf1001mnu1, prf1001mnu2, prf1001mnugacya, prf1001mnuhint, prf1001mnutv, prf1000comimgcoin}) {
        RegistCollectResource(id, Tag::Home);
    }
    RegistCollectResource(RsrcAnim::eID::ani1001mnumenuin, Tag::Home);
    RegistCollectResource(RsrcAnim::eID::ani1001mnumenuend, Tag::Home);
}

void Setup(PageID page) {
    s_state->_rootObjs = {};
    s_state->_mainMenuBtnCtrls.clear();
    s_state->_subMenuBtnCtrls.clear();
    const auto* define = engine::FindIn(kMainMenuDefines, page, &MainMenuDefine::page);
    if (define == nullptr) {
        return;
    }
    for (std::size_t slot = 0; slot < define->types.size(); ++slot) {
        SetUpSlot(page, slot, define->types[slot]);
    }
    UpdateNewIcons();
    s_state->_ctrlStatus = CtrlStatus::Idle;
}

void CleanUp() {
    HideBlackPanel();
    s_state->_rootObjs = {};
    s_state->_mainMenuBtnCtrls.clear();
    s_state->_subMenuBtnCtrls.clear();
    s_state->_medalCtrl = nullptr;
    s_state->_ctrlStatus = CtrlStatus::Idle;  // the next page may have no bar, and no mask then
}

void GameEarlyUpdate() {
    ForEachButton([](MenuButtonController& button) { button.GameEarlyUpdate(); });
    s_state->_inputMainMenuMask = s_state->_ctrlStatus != CtrlStatus::Idle
                                      ? GameInputManager::SetInputData(InputCheckData::ePRIORITY::MENU_MASK)
                                      : nullptr;
}

void GameUpdate() {
    const float alpha = s_state->_fade.Step();
    for (const Ref<SceneObject>& root : s_state->_rootObjs) {
        if (auto* branch = root ? root->Get<SpriteRenderer>() : nullptr) {
            branch->color = {1.0f, 1.0f, 1.0f, alpha};
        }
    }
    ForEachButton([alpha](MenuButtonController& button) {
        button.SetRootAlpha(alpha);
        button.GameUpdate();
    });
    if (s_state->_medalCtrl) {
        s_state->_medalCtrl->SetRootAlpha(alpha);
        s_state->_medalCtrl->DrawUpdate();
    }
}

void Show(ChangeDrawStatusType type) {
    s_state->_fade.Show(type);
}

void Hide(ChangeDrawStatusType type) {
    s_state->_fade.Hide(type);
}

bool IsTouch(EnumKey type) {
    const bool is_usable = s_state->_ctrlStatus == CtrlStatus::Idle || s_state->_ctrlStatus == CtrlStatus::IdleSubMenu;
    if (!is_usable || !s_state->_fade.IsIdle() || Popup::PopupWindowManager::IsExec()) {
        return false;
    }
    const MenuButtonController* button = FindButton(type);
    return button != nullptr && button->IsTouch;
}

void SetFunctionMask(EnumKey type, bool flag, bool colorMask) {
    if (MenuButtonController* button = FindButton(type)) {
        button->SetFunctionMask(flag, colorMask);
    }
}

void UpdateNewIcons() {
    if (MenuButtonController* gacha = FindButton(MainMenuType::Gacha)) {
        gacha->SetNewIconActive(NewMarks::CanPlayGacha());
    }
    const bool has_news = NewMarks::HasNews();
    for (const EnumKey type : {EnumKey(MainMenuType::Menu), EnumKey(SubMenuType::Topics)}) {
        if (MenuButtonController* button = FindButton(type)) {
            button->SetNewIconActive(has_news);
        }
    }
}

void ReqOpenSubMenu() {
    if (s_state->_ctrlStatus != CtrlStatus::Idle || s_state->_subMenuBtnCtrls.empty()) {
        return;
    }
    for (std::size_t i = 1; i < s_state->_mainMenuBtnCtrls.size(); ++i) {
        s_state->_mainMenuBtnCtrls[i]->Hide(ChangeDrawStatusType::Fade);
    }
    for (const Owned<MenuButtonController>& button : s_state->_subMenuBtnCtrls) {
        button->Show(ChangeDrawStatusType::Imm);
    }
    if (s_state->_medalCtrl) {
        s_state->_medalCtrl->Show(ChangeDrawStatusType::Fade);
    }
    s_state->_blkPnlID =
        BlackPanelManager::ReqShowBlackPanelMat(s_state->_subMenuBtnCtrls.back()->Obj(),
                                                InputCheckData::ePRIORITY::MENU_MASK, BlackPanelManager::FadeType::Imm);
    s_state->_ctrlStatus = CtrlStatus::SubMenuOpening;
    PlayMenuAnimation(RsrcAnim::eID::ani1001mnumenuin, &OnSubMenuOpening);
}

void ReqCloseSubMenu() {
    if (s_state->_ctrlStatus != CtrlStatus::IdleSubMenu) {
        return;
    }
    for (std::size_t i = 1; i < s_state->_mainMenuBtnCtrls.size(); ++i) {
        s_state->_mainMenuBtnCtrls[i]->Show(ChangeDrawStatusType::Fade);
    }
    if (s_state->_medalCtrl) {
        s_state->_medalCtrl->Hide(ChangeDrawStatusType::Fade);
    }
    HideBlackPanel();
    s_state->_ctrlStatus = CtrlStatus::SubMenuClosing;
    PlayMenuAnimation(RsrcAnim::eID::ani1001mnumenuend, &OnSubMenuClosing);
}

bool IsTouchSubMenuMask() {
    return s_state->_ctrlStatus == CtrlStatus::IdleSubMenu &&
           GameInputManager::IsRelease(s_state->_inputMainMenuMask.get());
}

}  // namespace Menu::MenuButtonManager
