#include "game/worlds/yng/common/bridges.h"

#include "engine/base/lists.h"
#include "game/field/timeline/fld_stg_playable_director.h"

namespace FldStg::Yng {

const BridgeColour* FSCW_GimickBridge::Find(BridgeKind kind) const {
    return engine::FindIn(m_colours, kind, &BridgeColour::kind);
}

void FSCW_GimickBridge::InitializeSetting() {
    for (const BridgeColour& colour : m_colours) {
        Restore(colour.kind == m_raised ? colour.up : colour.down);
    }
    SetBlockers();
}

void FSCW_GimickBridge::NoteAsRaised(BridgeKind kind) {
    m_raised = kind;
    SetBlockers();
}

// The walkable ground follows by itself.
void FSCW_GimickBridge::SetBlockers() const {
    for (const BridgeColour& colour : m_colours) {
        SetShown(colour.blocker, colour.kind != m_raised);
    }
}

// --- A button

FSCW_GimickBridgeButton::FSCW_GimickBridgeButton(FldStgFloatingControl* area, FSCW_GimickBridge* bridges,
                                                 const BridgeButton& button)
    : FSCW_GimickButtonTLCommonCtrl(area, {.targetBtnObjID = button.object,
                                           .parentName = "loc",
                                           .pushStartTlID = bridges->Find(button.kind)->pressed,
                                           .pushFinishTlID = bridges->Find(button.kind)->released,
                                           .isReplay = true}),
      m_bridges(bridges),
      m_button(button) {}

void FSCW_GimickBridgeButton::InitializeSetting() {
    SetShown(m_button.collider, false);
    FSCW_GimickButtonTLCommonCtrl::InitializeSetting();
}

void FSCW_GimickBridgeButton::TouchTiming() {
    m_fieldButtonClass.finishTlID = m_bridges->Raised() == &Own() ? kNoTimeline : Own().up;
}

void FSCW_GimickBridgeButton::PushAction() {
    if (const BridgeColour* raised = m_bridges->Raised(); raised != nullptr && raised != &Own()) {
        FldStgPlayableDirector::Create({.eID = raised->down, .eType = eSTART_TYPE::NOT_MOVE});
    }
}

}  // namespace FldStg::Yng
