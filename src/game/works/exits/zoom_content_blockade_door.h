#pragma once

#include "game/works/exits/entrance.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Entrance {

// The hall's gate from close by: three lamps, and a key that can always be pressed but turns only when all are lit.
// There is nothing to work out; the gate's work tells which lamps burn.
class ZoomContentBlockadeDoor final : public Zoom::CloseUp, public Zoom::IZoomContentInput {
public:
    struct ProgressParam final : Zoom::IZoomContentParameter, BlockadeLamps {
        explicit ProgressParam(const BlockadeLamps& lamps) : BlockadeLamps(lamps) {}
    };

    ZoomContentBlockadeDoor();

    Zoom::eValidateResult Validate() override;

private:
    enum class eState { Wait, AllLmp, Clear, Finish };

    void ContentLocalStart() override;
    void ContentRunning() override;

    eState m_state = eState::Wait;
};

}  // namespace FldStg::Entrance
