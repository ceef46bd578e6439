#pragma once

#include "game/worlds/blue/blue_types.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Blue {

enum class eLeverMachine { Left2F, Left1F, Right2F };

LeverColor& LeverIn(eLeverMachine machine);  // in the stage's record

// The socket of a lever machine. Any lever fits, and can be taken out again; the one that has the colour of the machine
// in the field lights up and stays.
class ZoomLeverMachineCommon final : public Zoom::CloseUp, public Zoom::IZoomContentInput {
public:
    explicit ZoomLeverMachineCommon(eLeverMachine machine);

private:
    enum class eState { Play, LightWaiting, Finish };

    void ContentLocalStart() override;
    void ContentRunning() override;
    void AcceptItems() override;
    void OfferItems() override;
    Zoom::eValidateResult Validate() override;

    void SetLever(LeverColor color);
    engine::Task<> LightUp();

    eLeverMachine m_eMachineKind;
    eState m_eState = eState::Play;
};

}  // namespace FldStg::Blue
