#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Common::Floating {

// An area that can't be left while a cat is needed in it: on a warp the girl shakes her head, and says why.
class FldStgFloatingCtrl_CommonSecond : public FldStgFloatingControl {
public:
    // Whom she thinks of when she refuses, as her bubbles are listed. Nobody: there is no bubble.
    enum class Missed { Nobody = -1, YellowCat, BlueCat };

    using FldStgFloatingControl::FldStgFloatingControl;

    virtual bool GetIsUseCat() = 0;
    void IyaIyaPlay();  // also for works that refuse something for the same reason
    void ChangeSpdIndex(Missed missed) { m_useSpdIndex = static_cast<int>(missed); }

protected:
    bool _LocalIsEnableWarpNextFloating(const FldStgActionObjectAreqPoint& warp) override;
    bool IsRefusing() const;

private:
    void OnEndCantWarpIyaiya(scr_CharaBaseControl* character, eCharaActionEventCODE code);

    int m_useSpdIndex = 0;  // among her bubbles; a world with one cat has one
    bool m_IsRefusing = false;
};

}  // namespace FldStg::Common::Floating
