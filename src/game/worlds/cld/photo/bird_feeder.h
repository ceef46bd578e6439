#pragma once

#include <array>

#include "game/worlds/cld/photo/two_views.h"

namespace FldStg::Cld::Photo {

// The bird feeder, with the gramophone's horn in a cage that rises when the dish sinks. The lid of the seeds opens when
// the three feathers on the stand are as high as those on the bird's head; the middle one is the bird's own button.
// Then the bird comes to eat, and weighs the dish down.
class ZoomContentBird final : public TwoViews, public Zoom::IZoomContentInput, public Zoom::IZoomContentInputOK {
public:
    ZoomContentBird();

private:
    void ContentInit() override;
    void ContentLocalStart() override;
    void ContentLocalCloseEnd() override;
    void OnMainView() override;
    void ContentRunning() override;
    void AcceptItems() override;
    void OfferItems() override;
    bool IsActiveOK() override { return IsInSubView(); }
    Zoom::eValidateResult Validate() override;
    bool HoldWindow() override { return TwoViews::HoldWindow() || IsLidDue(); }
    Zoom::eSelfReturn CheckSelfReturn() override;
    Zoom::eReturnAction ReturnActionStart() override;

    void MoveTappedFeather();
    void ShowFeathers();
    void ShowBirdEating();
    engine::Task<> ReachInVain();
    engine::Task<> OpenLid();
    engine::Task<> FeedBird();
    engine::Task<> PlayFeeder(std::string_view timeline);
    bool IsLidDue() const { return m_mainState == BirdState::Init && _areFeathersRight; }
    bool HasBirdCome() const;

    BirdState m_mainState = BirdState::Init;  // the record is told only of the states that last
    std::array<int, 3> _taps{};               // on each feather, within its round
    bool _areFeathersRight = false;
};

}  // namespace FldStg::Cld::Photo
