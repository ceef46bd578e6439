#pragma once

#include "game/works/cats/sonar_objects.h"
#include "game/works/works.h"

namespace FldStg::Blue {

// A panel in the floor, and what is hidden round it. The bell sends the cat onto the panel, and while it sits there the
// hidden spots show blue icons. It comes back when all are found, when the panel is touched again, or when the girl
// goes too far.
class FldStgSonarPointCommon final : public Gimmick {
public:
    // The first touch finds it, the second is the last. With an `openTL` it is a button, and that presses it. Without
    // any timeline the first is the last: the object may be a machine that other works go on with.
    struct Spot {
        bool IsOverWhenFound() const { return foundTL == kNoTimeline && openTL == kNoTimeline; }

        ObjectID object;
        ObjectID cover = kNoObject;  // goes when it is found
        SoundID sound = kNoSound;
        TimelineID foundTL = kNoTimeline;
        Milestone found = {};
        TimelineID openTL = kNoTimeline;
        TimelineID openTLFollows = kNoTimeline;  // with this, openTL is restored, after it
        Milestone opened = {};
    };
    struct Setup {
        ObjectID panel;
        ObjectID waves;
        TimelineID sonarTL;
        std::vector<Spot> spots;
        Milestone ridden = {};  // noted when the cat sits there
    };

    FldStgSonarPointCommon(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

    void CatLeave();

private:
    using Icon = FldStgBlueIconObject2ndCommon;

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void ControlUpdate() override;

    void RestoreSpot(const Spot& spot, Icon& icon);
    bool VisitReachedSpot();
    Task<> Find(std::size_t index);
    Task<> TouchAgain(std::size_t index);
    void RingAtPanel();
    void FollowGirl();
    Task<> CatGetsOn();
    Task<> CatGetsOff();
    void OnWaves(engine::SceneObject*, ObjectAnimationController::eLayerLIST, ClipPackPlayer::eUpdateRES result,
                 ClipPackPlayer::eTermINFO term);
    void ShowBlueIcons(bool shown) const;
    void RetirePanelIfAllFound();
    static void Retire(Icon& icon);

    Setup m_setup;
    engine::Ref<FldStgActionObject> m_panel;
    std::vector<engine::Ref<Icon>> m_icons;  // one for each spot
    bool m_isCatOn = false;
    bool m_hasLoopEnded = false;
};

}  // namespace FldStg::Blue
