#include "game/works/everyday/events.h"

#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/field/timeline/fld_stg_playable_director.h"

namespace FldStg::Common::Implement {

using engine::Task;

// --- The first visit

void FSCW_CommonFirstInEvent::InitializeSetting() {
    if (!CheckClear()) {
        return;
    }
    _ReqChangeCtrlStatus(m_setup.isRestored ? eCtrlSTATUS::SETUP : eCtrlSTATUS::SOLVED);
    if (m_setup.isRestored) {
        Restore(m_setup.tlId);
    }
}

void FSCW_CommonFirstInEvent::ControlUpdate() {
    if (m_CtrlStatus() == eCtrlSTATUS::TIMELINE && m_setup.when.Allows()) {
        Run(PerformAndNote());
    }
}

// The timeline begins behind the fade-in, before the field can be had.
Task<> FSCW_CommonFirstInEvent::Perform() {
    FldStgPlayableDirector::Create({.eID = m_setup.tlId,
                                    .eType = eSTART_TYPE::NOT_MOVE,
                                    ._MoveAppMoceChr = eControlTargetMoveAppMODE::Cancel,
                                    ._MoveAppMoceCat = eControlTargetMoveAppMODE::Cancel});
    co_await NextUpdate();
    co_await WaitForEvent();
    co_await WaitFor(m_setup.tlId);
}

Task<> FSCW_CommonFirstInEvent::PerformAndNote() {
    co_await Perform();
    SetClear();
    _ReqChangeCtrlStatus(eCtrlSTATUS::SOLVED);
    if (m_setup.popup != PopupKind::NONE) {
        co_await ShowPopup(m_setup.popup);
        _ReqControlCharaAction(eHumanActionID::Free);
    }
    _ReqFieldCtrlEventFinsh();
}

// --- A timeline

FSCW_CommonPlayTimeline::FSCW_CommonPlayTimeline(FldStgFloatingControl* area, const Setup& setup)
    : TouchGimmick(area, {setup.objId, setup.isReUse, setup.when, setup.done}),
      m_tlId(setup.tlId),
      m_itemId(setup.itemId) {}

TouchGimmick::eTriggerCheckResult FSCW_CommonPlayTimeline::TriggerCheck() {
    const bool plays = m_obj()->_IsActionIconApproachCheck() && (m_itemId == eItemID::NONE || UseItem(m_itemId));
    return plays ? eTriggerCheckResult::Play : eTriggerCheckResult::None;
}

// --- A clip

FSCW_CommonPlayAnimation::FSCW_CommonPlayAnimation(FldStgFloatingControl* area, const Setup& setup)
    : TouchGimmick(area, {setup.objId, setup.isReUse, setup.when, setup.done}), m_setup(setup) {}

Task<> FSCW_CommonPlayAnimation::LoadAsync() {
    ReqAddLoadResource({m_setup.animId, m_setup.sound});
    return {};
}

void FSCW_CommonPlayAnimation::InitializeSetting() {
    m_anim.SetObject(ObjectOf(m_setup.objId));
    TouchGimmick::InitializeSetting();
}

Task<> FSCW_CommonPlayAnimation::Perform() {
    PlaySound(m_setup.sound);
    PlayTiming();
    return Play(&m_anim, m_setup.animId);
}

}  // namespace FldStg::Common::Implement
