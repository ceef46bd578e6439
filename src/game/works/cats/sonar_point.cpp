#include "game/works/cats/sonar_point.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/scr_chara_human_control.h"

namespace FldStg::Common::Implement {

namespace {

using engine::Task;

constexpr float WAIT_TIME = 0.3f;  // before a spot's function

}  // namespace

Task<> FldStgSonarPoint2ndCommon::LoadAsync() {
    ReqAddLoadResource(
        {SoundID::snd0302sebgrjdgpnldown, AnimID::ani0326effsonarlp, kvatRsrc::RsrcMat::eID::mtl0300icnactblu});
    return {};
}

void FldStgSonarPoint2ndCommon::InitializeSetting() {
    m_panel = AddActionObject<FldStgSonarPanelObject2ndCommon>(m_setup.panel.m_panelId, m_setup.panel);
    for (const IconData& data : m_setup.icons) {
        m_icons.emplace_back(AddActionObject<Icon>(data.m_objId, data));
    }
    if (CheckEndTouchBlueIcon()) {
        m_panel->_SetActionIconActive(false, false);
        m_IsLocalSetuping = true;
        SetUpStart();
    }
}

void FldStgSonarPoint2ndCommon::OnRestored() {
    if (!CheckEndTouchBlueIcon()) {
        return;
    }
    const bool is_complete = CheckClear();
    for (const engine::Ref<Icon>& icon : m_icons) {
        icon->SetIcon(is_complete && !icon->m_iconData.m_isReplay ? eIconKind::End : eIconKind::Default);
    }
    _ReqChangeCtrlStatus(is_complete ? eCtrlSTATUS::Complete : eCtrlSTATUS::TouchBlueIcon);
}

// While a spot's event runs, the panel waits.
void FldStgSonarPoint2ndCommon::ControlUpdate() {
    VisitReachedIcon();
    if (IsInScript()) {
        return;
    }
    m_panel->isOff() ? RingAtPanel() : m_panel->Update();
    FollowPanel();
}

// --- The spots

void FldStgSonarPoint2ndCommon::VisitReachedIcon() {
    for (const engine::Ref<Icon>& icon : m_icons) {
        if (icon->_IsCheckAIconTouchApproach(!girl().m_IsNowPickUp())) {
            m_visitedIcon = icon;
            icon->Kind() == eIconKind::BlueIcon ? VisitFirstTime(*icon) : VisitAgain(*icon);
            return;
        }
    }
}

void FldStgSonarPoint2ndCommon::VisitFirstTime(Icon& icon) {
    if (!GetIsContinueBlueIcon()) {
        icon.SetIcon(eIconKind::Default);
    }
    Run(PlayEvent(icon.m_iconData.m_blueIconTouchFunc, icon.m_iconData.m_blueIconTouchTLId, true));
    if (GetisEndAllBlueIconTouch() && isOn()) {
        Complete(true);
    }
}

void FldStgSonarPoint2ndCommon::VisitAgain(Icon& icon) {
    Run(PlayEvent(icon.m_iconData.m_aftFunc, icon.m_iconData.m_defaultIconTouchTLId, false));
    if (!icon.m_iconData.m_isReplay) {
        icon.SetIcon(eIconKind::End);
    }
}

Task<> FldStgSonarPoint2ndCommon::PlayEvent(engine::Callback<bool()> function, TimelineID timeline,
                                            bool is_first_visit) {
    const bool is_event = function || timeline != kNoTimeline;
    if (is_event) {
        _ReqFieldCtrlEventStart();
        co_await Wait(function ? WAIT_TIME : 0.0f);
        do {
            co_await NextUpdate();
        } while (function && !function());
        co_await Play(timeline);
    }
    if (!is_first_visit) {
        EndEventDefaultIconTouch();
    } else if (!GetIsContinueBlueIcon()) {
        EndEventBlueIconTouch();
    }
    if (is_event) {
        _ReqFieldCtrlEventFinsh();
    }
}

void FldStgSonarPoint2ndCommon::EndEventBlueIconTouch() {
    if (!m_setup.done.IsNone() && GetisEndAllBlueIconTouch()) {
        m_setup.done.Reach();
        ManualClear();
    }
}

bool FldStgSonarPoint2ndCommon::GetisEndAllBlueIconTouch() const {
    return std::ranges::none_of(m_icons, [](const auto& icon) { return icon->Kind() == eIconKind::BlueIcon; });
}

void FldStgSonarPoint2ndCommon::VisibleBlueIcon(bool visible) {
    for (const engine::Ref<Icon>& icon : m_icons) {
        icon->SetVisible(visible);
    }
}

// --- The cat

void FldStgSonarPoint2ndCommon::RingAtPanel() {
    if (m_panel->_IsActionIconApproachCheck() && UseItem(eItemID::Blu_BELL)) {
        m_setup.catBusy.IsReached() ? Refuse() : m_panel->CatGetOn();
    }
}

void FldStgSonarPoint2ndCommon::FollowPanel() {
    switch (m_CtrlStatus()) {
        case eCtrlSTATUS::Wait:
            if (isOn()) {
                VisibleBlueIcon(true);
                _ReqChangeCtrlStatus(eCtrlSTATUS::RideCat);
                RidePoint();
            }
            break;
        case eCtrlSTATUS::RideCat:
            if (!isOn()) {
                VisibleBlueIcon(false);
                _ReqChangeCtrlStatus(eCtrlSTATUS::LeaveCat);
            } else if (engine::Distance(girl().GetPosition(), m_panel->m_AtachSceneObject->transform().Position()) >=
                       m_setup.cancelCatDistance) {
                CatLeave(false);
            }
            break;
        case eCtrlSTATUS::LeaveCat:
            if (m_panel->isOff()) {
                _ReqChangeCtrlStatus(eCtrlSTATUS::Wait);
            }
            break;
        case eCtrlSTATUS::TouchBlueIcon:
        case eCtrlSTATUS::Complete:
            break;
    }
}

void FldStgSonarPoint2ndCommon::CatLeave(bool isEnd) {
    VisibleBlueIcon(false);
    m_panel->CatLeave(isEnd);
    _ReqChangeCtrlStatus(eCtrlSTATUS::Wait);
}

void FldStgSonarPoint2ndCommon::Complete(bool isEnd) {
    CatLeave(isEnd);
    m_panel->_SetActionIconActive(false, false);
    _ReqChangeCtrlStatus(eCtrlSTATUS::Complete);
}

void FldStgSonarPoint2ndCommon::ManualClear() {
    for (const engine::Ref<Icon>& icon : m_icons) {
        icon->SetIcon(eIconKind::End);
    }
    Complete(true);
    EndEventDefaultIconTouch();
}

void FldStgSonarPoint2ndCommon::ManualClear(Icon& icon) {
    icon.SetIcon(eIconKind::End);
    if (GetisEndAllBlueIconTouch()) {
        Complete(false);
        EndEventDefaultIconTouch();
    }
}

}  // namespace FldStg::Common::Implement
