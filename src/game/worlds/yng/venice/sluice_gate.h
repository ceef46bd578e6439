#pragma once

#include "game/worlds/yng/yng_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Yng::Venice {

// The sluice's works. Once both are fitted, the lever chooses one of three meters and the handle moves its light. The
// telescope shows at which of seven posts the fish, the bird and the boat are.
class ZoomSluiceGate final : public Zoom::AreaCloseUp<&FldStgMapProgressControlYng::_Venice>,
                             public Zoom::IZoomContentInput,
                             public Zoom::IZoomContentInputOK {
public:
    ZoomSluiceGate();

private:
    void ContentInit() override;
    void ContentRunning() override;
    void AcceptItems() override;
    bool IsActiveOK() override { return Record().isSetSluiceGateHandle && Record().isSetSluiceGateLever; }
    Zoom::eValidateResult Validate() override;

    engine::Task<> TurnHandle();
    void MoveLight();
    void MoveLever();
    void ShowFittings();

    int _leverPos = 1;  // the meter that it points at, from the top
    int _leverMovDir = 1;
    int _marks[3] = {3, 3, 3};
    float _handleAngle = 0.0f;
};

}  // namespace FldStg::Yng::Venice
