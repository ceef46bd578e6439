#pragma once

#include "game/works/works.h"
#include "game/worlds/blue/ship/lever_socket.h"

namespace FldStg::Blue {

// The machine that works a lift once it has the lever of its colour. It shows the one that is in its socket.
class FSCW_GimickLeverMachine final : public GimickZoomCommonCtrl {
public:
    struct Setup {
        eLeverMachine kind;
        ObjectID machine;
        Zoom::eZoomContentID closeUp;
        ObjectID handles[3];  // by LeverColor
        Milestone when;
        Milestone done;
    };

    FSCW_GimickLeverMachine(FldStgFloatingControl* area, const Setup& setup)
        : GimickZoomCommonCtrl(
              area,
              {.targetObjID = setup.machine, .zoomContentID = setup.closeUp, .when = setup.when, .done = setup.done}),
          _setup(setup) {}

private:
    void Initialize() override { Update(); }
    void Update() override {
        for (int color = 0; const ObjectID handle : _setup.handles) {
            SetShown(handle, LeverIn(_setup.kind) == static_cast<LeverColor>(color++));
        }
    }

    Setup _setup;
};

}  // namespace FldStg::Blue
