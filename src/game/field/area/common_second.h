#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace SpeechBubble {
struct Data;
}

namespace FldStg::Common::Floating {

// An area that can't be left while a cat is needed in it: on a warp the girl shakes her head, and says why.
class FldStgFloatingCtrl_CommonSecond : public FldStgFloatingControl {
public:
    using FldStgFloatingControl::FldStgFloatingControl;

    virtual bool GetIsUseCat() = 0;
    void IyaIyaPlay();  // also for works that refuse something for the same reason

protected:
    virtual void SetData() = 0;  // chooses the bubble, once the area is loaded

    void _LocalLoadedAfterSetting() override { SetData(); }
    bool _LocalIsEnableWarpNextFloating(const FldStgActionObjectAreqPoint& warp) override;
    bool IsRefusing() const;

    const SpeechBubble::Data* m_spdData = nullptr;
    int m_useSpdIndex = 0;  // among its bubbles; -1 for none

private:
    void OnEndCantWarpIyaiya(scr_CharaBaseControl* character, eCharaActionEventCODE code);

    bool m_IsRefusing = false;
};

}  // namespace FldStg::Common::Floating
