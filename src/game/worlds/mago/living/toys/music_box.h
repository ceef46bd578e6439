#pragma once

#include <vector>

#include "game/worlds/mago/living/toys/dolls_dance.h"
#include "game/worlds/mago/mago_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::Living {

// The music box. Up to four of five cards are chosen, and OK plays them; each turns the two dolls to the places that it
// shows. The alarm clock's hands show the right dance. That opens a drawer with a photo; any other is played and
// undone.
class Zoom_GimmickMusicBox final : public Zoom::AreaCloseUp<&FldStgMapProgressControlMago::_Living>,
                                   public Zoom::IZoomContentInput,
                                   public Zoom::IZoomContentInputOK,
                                   public Zoom::IZoomContentInputReset,
                                   public Zoom::IZoomContentValidateSuccessCustomizable,
                                   public Zoom::IZoomContentValidateFailureCustomizable {
public:
    Zoom_GimmickMusicBox();

private:
    enum class eSTATE { SELECT, MOVE, RESET, OPEN };

    void ContentInit() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    void SetObjInit() override;
    void SetObjSuccess() override;
    void OfferItems() override;

    bool IsActiveOK() override { return m_state < eSTATE::OPEN; }
    bool IsEnableOK() override { return m_state == eSTATE::SELECT && !m_select.empty(); }
    void PushOK() override { m_state = eSTATE::MOVE; }
    bool IsActiveRESET() override { return IsActiveOK(); }
    bool IsEnableRESET() override { return IsEnableOK(); }
    void PushRESET() override { SetObjInit(); }
    Zoom::eSelfReset CheckSelfReset() override;

    // Either mark waits for the tune.
    Zoom::eValidateResult Validate() override;
    Zoom::eReadyStep SuccessActionReady() override { return ValidateAction(eSTATE::OPEN); }
    Zoom::eReadyStep FailureActionReady() override { return ValidateAction(eSTATE::RESET); }
    bool IsEndActionSuccess() override;

    Zoom::eReadyStep ValidateAction(eSTATE afterwards);
    void TurnHandleAndDolls(float rate);
    void FadeCardsOnTable(float rate);
    void FeedCard(float rate);

    void SetSelSprite();
    void SetDallPosition(DancePose pose);

    eSTATE m_state = eSTATE::SELECT;
    std::vector<int> m_select;         // the tune's cards
    std::array<int, 5> m_pushFrame{};  // for which a tapped card stays dim
    int m_count = 0;                   // cards that have sounded
    float m_time = 0.0f;               // since the last did
};

}  // namespace FldStg::Mago::Living
