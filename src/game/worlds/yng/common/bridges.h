#pragma once

#include <span>

#include "game/save/stages/yng_stage_data.h"
#include "game/works/machines/floor_button.h"

// The bridges of Venice and of Itsuku: those of one colour are up, and a button in the floor raises its own instead.

namespace FldStg::Yng {

using SaveData::BridgeKind;

// All bridges and buttons of one colour in an area.
struct BridgeColour {
    BridgeKind kind;
    Common::ObjectID blocker;  // keeps her off them while they are down
    Common::TimelineID up;
    Common::TimelineID down;
    Common::TimelineID pressed;
    Common::TimelineID released;
};

struct BridgeButton {
    BridgeKind kind;
    Common::ObjectID object;
    Common::ObjectID collider;  // would keep her off the button, and is hidden for good
};

// Shows them as they were left, and keeps which colour is up.
class FSCW_GimickBridge final : public Common::Gimmick {
public:
    FSCW_GimickBridge(FldStgFloatingControl* area, std::span<const BridgeColour> colours, BridgeKind& raised)
        : Gimmick(area), m_colours(colours), m_raised(raised) {}

    const BridgeColour* Find(BridgeKind kind) const;
    const BridgeColour* Raised() const { return Find(m_raised); }  // none in a damaged record
    void NoteAsRaised(BridgeKind kind);

private:
    void InitializeSetting() override;
    void SetBlockers() const;

    std::span<const BridgeColour> m_colours;
    BridgeKind& m_raised;  // in the stage's record
};

// The bridges that were up sink with the button, its own rise, and it comes up again.
class FSCW_GimickBridgeButton final : public Common::Implement::FSCW_GimickButtonTLCommonCtrl {
public:
    FSCW_GimickBridgeButton(FldStgFloatingControl* area, FSCW_GimickBridge* bridges, const BridgeButton& button);

private:
    void InitializeSetting() override;
    void TouchTiming() override;
    void PushAction() override;
    void FinishTiming() override { m_bridges->NoteAsRaised(m_button.kind); }

    const BridgeColour& Own() const { return *m_bridges->Find(m_button.kind); }

    engine::Ref<FSCW_GimickBridge> m_bridges;
    BridgeButton m_button;
};

}  // namespace FldStg::Yng
