#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Fnl::IntoWater {

// The river's bed, reached and left by ropes. On one side a net holds a board, and a wall bars the way to the yard; on
// the other, levers, caves and currents lie between the girl and the eraser that rubs out the big fence.
class FldStgFloating_IntoWater final : public FldStgFloatingControl {
public:
    FldStgFloating_IntoWater(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalStartUpSetting() override;

    void AddLever(kvatRsrc::RsrcHieTemplate::eID lever, kvatRsrc::RsrcHieTemplate::eID fence,
                  kvatRsrc::RsrcHieTemplate::eID wall, bool& is_pulled);
};

}  // namespace FldStg::Fnl::IntoWater
