#pragma once

#include <vector>

#include "game/worlds/cld/cld_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Cld::Child {

// A toy box with three coloured buttons, and the gramophone's handle and the green bell behind its door. The last eight
// presses count; the juice in the kitchen's glass shows them, from the bottom up.
class ZoomContentToy final : public Zoom::AreaCloseUp<&FldStgMapProgressControlCld::_Child>,
                             public Zoom::IZoomContentInput,
                             public Zoom::IZoomContentInputOK,
                             public Zoom::IZoomContentInputReset {
public:
    enum class Part;

    ZoomContentToy();

private:
    void ContentInit() override { ShowState(); }
    void ContentRunning() override;
    void OfferItems() override;
    bool IsActiveOK() override { return State() == ToyState::Nazotoki; }
    bool IsEnableOK() override { return !m_inputQueue.empty(); }
    bool IsActiveRESET() override { return IsActiveOK(); }
    bool IsEnableRESET() override { return IsEnableOK(); }
    void PushRESET() override { m_inputQueue.clear(); }
    Zoom::eValidateResult Validate() override;

    void NotePresses();
    void ShowState();
    engine::Task<> OpenDoor();
    ToyState& State() const { return Record().toyState; }

    std::vector<Part> m_inputQueue;  // the oldest first
};

}  // namespace FldStg::Cld::Child
