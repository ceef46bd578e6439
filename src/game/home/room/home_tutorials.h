#pragma once

#include "game/home/room/home_main.h"

// What a new player is shown at home, once and in this order: a word about the tutorial stage, the bait bowl,
// how to greet the cat that comes, and what greetings are good for. How far a tutorial has come isn't saved.

namespace Home {

// Begins by leaving only its own content to be tapped.
class HomeTutorial : public IHomeCtrlWork {
public:
    enum class Kind { TutorialStage, BaitBowl, VisitCharaStart, VisitCharaEnd };

    static engine::Owned<HomeTutorial> Create(Kind kind, HomeMain* room);
    static void SetupResourceList(Kind kind);

    Kind kind() const { return kind_; }
    // The others begin together, as soon as one of them has the say.
    bool WaitsForItsTurn() const { return kind_ == Kind::VisitCharaStart || kind_ == Kind::VisitCharaEnd; }

    void LocalInitialize() override;
    void HomeUpdate() override;
    bool IsEnd() const override { return false; }  // the page ends it, after what it has led to
    bool IsPageExit() const override { return controlTutorialStep == eControlTutorialStep::Exit; }
    virtual bool IsPageExitSub() const { return false; }  // it lets a selection through before it is over
    virtual void ClearUp() {}                             // the page is left

protected:
    HomeTutorial(Kind kind, HomeMain* room, eHomeContentID content)
        : kind_(kind), room_(room), tutorialContentID(content) {}

    virtual void TutorialStart() {}
    virtual void TutorialUpdate() = 0;
    virtual bool IsEndTutorial() const = 0;

    HomeMain& Room() const { return *room_; }

private:
    enum class eControlTutorialStep { Start, Update, Exit };

    const Kind kind_;
    const engine::Ref<HomeMain> room_;
    const eHomeContentID tutorialContentID;
    eControlTutorialStep controlTutorialStep = eControlTutorialStep::Start;
};

}  // namespace Home
