#pragma once

#include "game/field/approach/fld_stg_action_object_bring.h"

namespace FldStg::Green::Market {

// A potted cactus that the girl can carry about.
class PlantBringObject final : public FldStgActionObjectBring {
public:
    PlantBringObject(FldStgCtrlWork* work, engine::SceneObject* object);

    void _Reset();  // to where it stood at first, without a sound
    void GoHome();  // the same, and it may be heard

    bool m_isPlaySe = false;
    bool m_isPickUp1st = false;  // has been moved since it was last at home
    engine::Callback<void()> m_putAction;

private:
    void ControlUpdate() override;
    void _PickUpEvent() override;
    void _PutEvent(bool isFree) override;
    void Rustle() const;

    bool m_isInHerHands = false;  // or about to be
};

// A panel in the floor that takes one cactus.
class PanelPlaceObject final : public FldStgActionObjectPlace {
public:
    PanelPlaceObject(FldStgCtrlWork* work, engine::SceneObject* object);

    void _Reset();
    void ForcePassedEvent(PlantBringObject& plant);  // without the girl

private:
    enum class eCtrlSTATUS { Idle, Receiving, Received };

    void ControlUpdate() override;
    void _PassedEvent(FldStgActionObjectBring* bring) override;

    eCtrlSTATUS m_status = eCtrlSTATUS::Idle;
};

}  // namespace FldStg::Green::Market
