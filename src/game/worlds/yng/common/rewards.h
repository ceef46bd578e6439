#pragma once

#include "game/works/everyday/pick_ups.h"
#include "game/works/requests/request.h"

// What she gets for a puzzle, or for a favour.

namespace FldStg::Yng {

// An item that isn't there before its `when`.
class Prize final : public Common::Implement::FSCW_CommonGetItem {
public:
    Prize(FldStgFloatingControl* area, const Setup& setup) : FSCW_CommonGetItem(area, setup), m_when(setup.when) {}

private:
    void _LocalStartUpSetting() override { ShowIfDue(); }
    void ControlUpdate() override;
    void ShowIfDue() { object().SetActive(m_when.IsReached() && !CheckClear()); }

    Common::Milestone m_when;
};

// Somebody who thanks her with a door piece, and then steps aside.
class RequestForPiece : public Common::GimickBigSpeechBubble::GimickRequest {
public:
    struct Thanks {
        Common::ObjectID piece;
        Common::eItemID item;
        Common::TimelineID stepsAside;
    };
    RequestForPiece(FldStgFloatingControl* area, const Setup& setup, const Thanks& thanks)
        : GimickRequest(area, setup), m_thanks(thanks) {}

protected:
    void InitializeSetting() override;
    Task<> Thank() override;

private:
    Thanks m_thanks;
};

}  // namespace FldStg::Yng
