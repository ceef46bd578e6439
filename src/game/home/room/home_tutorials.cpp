#include "game/home/room/home_tutorials.h"

#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/home/home_content_catalog.h"
#include "game/home/home_resources.h"
#include "game/menu/menu_button_manager.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/save_data_manager.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/panels/black_panel_manager.h"
#include "game/unlocks/achievement_manager.h"

namespace Home {

using Menu::MenuButtonManager::MainMenuType;
using Popup::PopupWindowManager::eKIND;
namespace BlackPanelManager = Game::Common::BlackPanel::BlackPanelManager;
namespace GameInputManager = Game::Common::GameInputManager;
namespace PopupWindowManager = Popup::PopupWindowManager;

namespace {

bool IsConfirmed(eKIND popup) {
    return PopupWindowManager::GetResult(popup) == PopupWindowManager::eRESULT::OK;
}

void LockMenuBar(bool is_locked) {
    for (const MainMenuType button : {MainMenuType::Menu, MainMenuType::Gacha, MainMenuType::TV}) {
        Menu::MenuButtonManager::SetFunctionMask(button, is_locked, false);
    }
}

// One popup.
class HomeTutorial_TutorialStage final : public HomeTutorial {
public:
    explicit HomeTutorial_TutorialStage(HomeMain* room) : HomeTutorial(Kind::TutorialStage, room, kContent) {}

    bool IsEnd() const override { return IsEndTutorial(); }

private:
    enum class eControlLocalStep { Start, ViewingPopup, SelectWait, End };
    using enum eControlLocalStep;
    static constexpr eHomeContentID kContent = eHomeContentID::TutrialStage;

    void TutorialStart() override {
        m_InputCheck = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::FRONTMOST);
        PopupWindowManager::Show(popupAchevementOpen);
    }

    void TutorialUpdate() override {
        switch (controlLocalStep) {
            case Start:
                controlLocalStep = ViewingPopup;
                break;
            case ViewingPopup:
                WaitForPopup();
                break;
            case SelectWait:
            case End:
                controlLocalStep = End;
                break;
        }
    }

    void WaitForPopup() {
        GameInputManager::RemoveInputData(m_InputCheck.get());
        if (IsConfirmed(popupAchevementOpen)) {
            Achievement::AchievementManager::SetOpenStatus(kContent, Achievement::eOpenStatus::OPEN);
            Room().EnableAll();
            SaveData::SaveDataManager::Save();
            controlLocalStep = SelectWait;
        }
    }

    bool IsEndTutorial() const override { return controlLocalStep == End; }

    const eKIND popupAchevementOpen = HomeContentCatalog::GetHomeAchievementInfo(kContent)->popupID;
    engine::Ref<Game::Common::InputCheckData> m_InputCheck;  // keeps touches away until the popup does
    eControlLocalStep controlLocalStep = Start;
};

// Waits, unseen, until the player finds the bowl; the bowl's own window does the teaching.
class HomeTutorial_BaitBowl final : public HomeTutorial {
public:
    explicit HomeTutorial_BaitBowl(HomeMain* room) : HomeTutorial(Kind::BaitBowl, room, eHomeContentID::BaitBowl) {}

    bool IsPageExitSub() const override { return Room().Selection().has_value(); }

private:
    void TutorialStart() override { Room().EnableAll(); }
    void TutorialUpdate() override {}
    bool IsEndTutorial() const override { return Room().Selection() == eHomeContentID::BaitBowl; }
};

// Darkens everything but the cat that has come, until it is tapped.
class HomeTutorial_VisitCharaStart final : public HomeTutorial {
public:
    static constexpr auto kHand = kvatRsrc::RsrcTemplate::eID::prf0101imgtutfedcat;

    explicit HomeTutorial_VisitCharaStart(HomeMain* room)
        : HomeTutorial(Kind::VisitCharaStart, room, eHomeContentID::VisitChara3) {}

    void ClearUp() override {
        BlackPanelManager::ReqHideBlackPanel(blkPnlID, BlackPanelManager::FadeType::Fade);
        blkPnlID = -1;
    }

private:
    enum class eControlLocalStep { Start, ShowBlackPanel, WaitSelect, End };
    using enum eControlLocalStep;

    void TutorialUpdate() override {
        switch (controlLocalStep) {
            case Start:
                LockMenuBar(true);
                blkPnlID = BlackPanelManager::ReqShowBlackPanelScrnCurtain(BlackPanelManager::FadeType::Fade);
                controlLocalStep = ShowBlackPanel;
                break;
            case ShowBlackPanel:
                if (BlackPanelManager::GetFadeStatus(blkPnlID) == BlackPanelManager::FadeStatus::FadeInHold) {
                    PointAtCat();
                    controlLocalStep = WaitSelect;
                }
                break;
            case WaitSelect:  // the gacha's button may have been tapped just before the bar was locked
                if (Room().Selection() == eHomeContentID::VisitChara3) {
                    ClearUp();
                    controlLocalStep = End;
                }
                break;
            case End:
                break;
        }
    }

    void PointAtCat() const {
        BlackPanelManager::ReqCreateChildObj(blkPnlID, kHand);
        BlackPanelManager::ReqSetHollowOutMask(blkPnlID, nullptr, kvatRsrc::RsrcSprite::eID::spr0101msktutfedcat);
    }

    bool IsEndTutorial() const override { return controlLocalStep == End; }

    int blkPnlID = -1;
    eControlLocalStep controlLocalStep = Start;
};

// Two popups after the first stamp; then the room is free.
class HomeTutorial_VisitCharaEnd final : public HomeTutorial {
public:
    explicit HomeTutorial_VisitCharaEnd(HomeMain* room)
        : HomeTutorial(Kind::VisitCharaEnd, room, eHomeContentID::VisitChara3) {}

    bool IsEnd() const override { return IsEndTutorial(); }

private:
    enum class eControlLocalStep { Start, ViewingPopup01, ViewingPopup02, End };
    using enum eControlLocalStep;

    void TutorialUpdate() override {
        switch (controlLocalStep) {
            case Start:
                LockMenuBar(true);
                PopupWindowManager::Show(eKIND::BAIT_BOWL_TUTO4);
                controlLocalStep = ViewingPopup01;
                break;
            case ViewingPopup01:
                if (IsConfirmed(eKIND::BAIT_BOWL_TUTO4)) {
                    PopupWindowManager::Show(eKIND::BAIT_BOWL_TUTO5);
                    controlLocalStep = ViewingPopup02;
                }
                break;
            case ViewingPopup02:
                if (IsConfirmed(eKIND::BAIT_BOWL_TUTO5)) {
                    Room().EnableAll();
                    LockMenuBar(false);
                    controlLocalStep = End;
                }
                break;
            case End:
                break;
        }
    }

    bool IsEndTutorial() const override { return controlLocalStep == End; }

    eControlLocalStep controlLocalStep = Start;
};

}  // namespace

engine::Owned<HomeTutorial> HomeTutorial::Create(Kind kind, HomeMain* room) {
    switch (kind) {
        case Kind::TutorialStage:
            return engine::Make<HomeTutorial_TutorialStage>(room);
        case Kind::BaitBowl:
            return engine::Make<HomeTutorial_BaitBowl>(room);
        case Kind::VisitCharaStart:
            return engine::Make<HomeTutorial_VisitCharaStart>(room);
        case Kind::VisitCharaEnd:
            break;
    }
    return engine::Make<HomeTutorial_VisitCharaEnd>(room);
}

void HomeTutorial::SetupResourceList(Kind kind) {
    if (kind == Kind::VisitCharaStart) {
        LoadWithHome({kvatRsrc::RsrcMat::eID::mtl0101msktutfedcat, HomeTutorial_VisitCharaStart::kHand});
    }
}

void HomeTutorial::LocalInitialize() {
    room_->LocalInitialize();
    controlTutorialStep = eControlTutorialStep::Start;
}

void HomeTutorial::HomeUpdate() {
    switch (controlTutorialStep) {
        case eControlTutorialStep::Start:
            room_->EnableOnly(tutorialContentID);
            TutorialStart();
            controlTutorialStep = eControlTutorialStep::Update;
            break;
        case eControlTutorialStep::Update:
            TutorialUpdate();
            if (IsEndTutorial()) {
                controlTutorialStep = eControlTutorialStep::Exit;
            }
            break;
        case eControlTutorialStep::Exit:
            break;
    }
    room_->HomeUpdate();
}

}  // namespace Home
