#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Fnl::Album {

// The lock of an album. Its hole has the sign and the colour of the key that fits.
class ZoomGateKeyHole final : public Zoom::CloseUp {
public:
    enum class Type { A, B, C };

    explicit ZoomGateKeyHole(Type type);

private:
    void AcceptItems() override;
    engine::Task<> SetKey();

    Zoom::eItemID _UseItemID;
};

// The last lock, which is only watched: at first it glows; opened with an EventParam, the grandfather's key goes in.
class ZoomGateKeyHoleD final : public Zoom::CloseUp {
public:
    struct EventParam final : Zoom::IZoomContentParameter {};

    ZoomGateKeyHoleD();

private:
    bool HoldWindow() override { return true; }
    void ContentLocalStart() override;
    void ContentRunning() override;

    bool _isKeyDue = false;
};

}  // namespace FldStg::Fnl::Album
