#pragma once

#include "game/works/machines/carried_object.h"

namespace FldStg::Green::Market {

// A potted cactus that the girl can carry about.
class Cactus final : public Common::PlantBringObject {
public:
    Cactus(FldStgCtrlWork* work, engine::SceneObject* object);

    void LetItRustle();  // it is silent while the area is set up

    engine::Callback<void()> m_putAction;

private:
    bool IsOffered() const override { return !m_ActObjPlace; }  // neither on a panel nor in her hands
    bool IsHigh() const override { return false; }
    void _PutEvent(bool isFree) override;
};

// A panel in the floor that takes one cactus.
class PanelPlaceObject final : public FldStgActionObjectPlace {
public:
    PanelPlaceObject(FldStgCtrlWork* work, engine::SceneObject* object);

    void _Reset();
    void ForcePassedEvent(Cactus& plant);  // without the girl

private:
    enum class eCtrlSTATUS { Idle, Receiving, Received };

    void ControlUpdate() override;
    void _PassedEvent(FldStgActionObjectBring* bring) override;

    eCtrlSTATUS m_status = eCtrlSTATUS::Idle;
};

}  // namespace FldStg::Green::Market
