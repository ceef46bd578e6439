#pragma once

#include "game/field/area/area_types.h"

namespace FldStg::Common {

// Shows a second area at a gimmick's request, while the girl stays where she is. Its works run; nobody enters it.
class FldStgSubFloatingControl final : public engine::Tracked {
public:
    explicit FldStgSubFloatingControl(FldStgMapControl* map);

    void ReqSubFloating(FloatingID floatingID) { _reqActiveSubFloatingID = floatingID; }
    void ReqClearSubFloating() { _reqClearSubFloating = true; }
    void GameUpdateBeforeFloatingUpdate();

    FloatingID GetNowActiceSubFloatingID() const { return _nowActiveSubFloatingID; }
    FloatingID GetNextActiceSubFloatingID() const { return _reqActiveSubFloatingID; }

private:
    void BringUp();
    void TakeDown();

    const engine::Ref<FldStgMapControl> _parMapCtrl;
    FloatingID _reqActiveSubFloatingID;
    FloatingID _nowActiveSubFloatingID;
    bool _reqClearSubFloating = false;
};

}  // namespace FldStg::Common
