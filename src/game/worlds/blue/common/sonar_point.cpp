#include "game/worlds/blue/common/sonar_point.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/worlds/blue/common/blue_cat.h"

namespace FldStg::Blue {

using namespace kvatRsrc::Names;
using engine::Task;

namespace {

constexpr float WAIT_TIME = 0.3f;  // before a spot gives way
constexpr float kLeashLength = 4.92f;
constexpr float kCatsHeading = 135.0f;

}  // namespace

Task<> FldStgSonarPointCommon::LoadAsync() {
    ReqAddLoadResource(snd0302sebgrjdgpnldown);
    return {};
}

void FldStgSonarPointCommon::InitializeSetting() {
    m_panel = AddActionObject(m_setup.panel);
    for (const Spot& spot : m_setup.spots) {
        m_icons.emplace_back(AddActionObject<Icon>(spot.object, IconData{spot.object}));
        if (spot.found.IsReached()) {
            RestoreSpot(spot, *m_icons.back());
        }
    }
    RetirePanelIfAllFound();
}

void FldStgSonarPointCommon::RestoreSpot(const Spot& spot, Icon& icon) {
    SetShown(spot.cover, false);
    Restore(spot.foundTL);
    icon.SetIcon(eIconKind::Default);
    if (spot.opened.Allows()) {
        Retire(icon);
        Restore(spot.openTLFollows != kNoTimeline ? spot.openTL : kNoTimeline, spot.openTLFollows);
    }
}

void FldStgSonarPointCommon::ControlUpdate() {
    if (!VisitReachedSpot()) {
        m_isCatOn ? FollowGirl() : RingAtPanel();
    }
}

// --- The spots

bool FldStgSonarPointCommon::VisitReachedSpot() {
    for (std::size_t index = 0; index < m_icons.size(); ++index) {
        if (m_icons[index]->_IsCheckAIconTouchApproach(!girl().m_IsNowPickUp())) {
            const bool is_new = m_icons[index]->Kind() == eIconKind::BlueIcon;
            RunEvent(is_new ? &FldStgSonarPointCommon::Find : &FldStgSonarPointCommon::TouchAgain, index);
            return true;
        }
    }
    return false;
}

Task<> FldStgSonarPointCommon::Find(std::size_t index) {
    const Spot& spot = m_setup.spots[index];
    m_icons[index]->SetIcon(eIconKind::Default);
    RetirePanelIfAllFound();
    co_await Wait(WAIT_TIME);
    PlaySound(spot.sound);
    SetShown(spot.cover, false);
    spot.found.Reach();
    if (spot.IsOverWhenFound()) {
        Retire(*m_icons[index]);
    }
    co_await Play(spot.foundTL);
}

Task<> FldStgSonarPointCommon::TouchAgain(std::size_t index) {
    Retire(*m_icons[index]);
    co_await Play(m_setup.spots[index].openTL);
    m_setup.spots[index].opened.Reach();
}

void FldStgSonarPointCommon::Retire(Icon& icon) {
    icon.SetIcon(eIconKind::End);
    icon._SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
}

void FldStgSonarPointCommon::ShowBlueIcons(bool shown) const {
    for (const engine::Ref<Icon>& icon : m_icons) {
        icon->SetVisible(shown);
    }
}

// --- The panel

void FldStgSonarPointCommon::RetirePanelIfAllFound() {
    if (std::ranges::none_of(m_icons, [](const auto& icon) { return icon->Kind() == eIconKind::BlueIcon; })) {
        CatLeave();
        m_panel->_SetActionIconActive(false, false);
    }
}

void FldStgSonarPointCommon::RingAtPanel() {
    if (m_panel->_IsActionIconApproachCheck() && UseItem(eItemID::Blu_BELL)) {
        RunEvent(&FldStgSonarPointCommon::CatGetsOn);
    }
}

void FldStgSonarPointCommon::FollowGirl() {
    if (m_panel->_IsCheckAIconTouchApproach(!girl().m_IsNowPickUp())) {
        RunEvent(&FldStgSonarPointCommon::CatGetsOff);
    } else if (Distance(girl().GetPosition(), ObjectOf(m_setup.panel).transform().Position()) >= kLeashLength) {
        CatLeave();
    }
}

Task<> FldStgSonarPointCommon::CatGetsOn() {
    partner()->ReqMoveCtrlModeObjApproachPoint(ObjectOf(m_setup.panel).transform().Position(),
                                               engine::Quaternion::Euler({0.0f, kCatsHeading, 0.0f}), NoteArrival(),
                                               scr_CharaBaseControl::eMoveCtrlMode::Wait);
    co_await WaitForArrival();
    Cat::SitAndListen(*partner());
    co_await NextUpdate();
    co_await Play(m_setup.sonarTL);
    ObjectAnimationController::TakeOver(ObjectOf(m_setup.waves))
        ->_ChangeSetAnimtion(ani0326effsonarlp, engine::Bind(this, &FldStgSonarPointCommon::OnWaves),
                             ClipPackPlayer::eAnimPlayMODE::Loop, false);
    m_isCatOn = true;
    ShowBlueIcons(true);
    m_setup.ridden.Reach();
}

Task<> FldStgSonarPointCommon::CatGetsOff() {
    for (m_hasLoopEnded = false; !m_hasLoopEnded;) {
        co_await NextUpdate();
    }
    CatLeave();
}

void FldStgSonarPointCommon::OnWaves(engine::SceneObject*, ObjectAnimationController::eLayerLIST,
                                     ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO) {
    m_hasLoopEnded = m_hasLoopEnded || result == ClipPackPlayer::eUpdateRES::EXEC_LOOP;
}

void FldStgSonarPointCommon::CatLeave() {
    if (std::exchange(m_isCatOn, false)) {
        ShowBlueIcons(false);
        SetShown(m_setup.waves, false);
        Cat::Follow(*partner());
    }
}

}  // namespace FldStg::Blue
