#pragma once

#include <array>

#include "catalogue/rsrc_hie_template.h"
#include "game/works/everyday/touch_gimmick.h"
#include "game/works/machines/floor_button.h"

// Five currents, of which every second one flows and bars its way; the button in the ground swaps them. With the eraser
// on its stand, the next press washes it through the big fence.

namespace FldStg::Fnl::IntoWater {

inline constexpr Common::ObjectID kEraser = Common::ObjectID::scn_03_31_fnl_uwt_prf_03_31_act_uwt_eraser;

// The stand.
class FSCW_GimickEraserCtrl final : public Common::Implement::TouchGimmick {
public:
    explicit FSCW_GimickEraserCtrl(FldStgFloatingControl* area);

private:
    Task<> LoadAsync() override;
    void _LocalStartUpSetting() override;
    eTriggerCheckResult TriggerCheck() override;
    Task<> Perform() override;
    void ShowAsDone() override;
};

class FSCW_GimickWaterFlowCtrl final : public Common::Implement::FSCW_GimickButtonAnimCommonCtrl {
public:
    explicit FSCW_GimickWaterFlowCtrl(FldStgFloatingControl* area);

private:
    using Flaps = std::array<Common::AnimClass, 5>;

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void OnRestored() override;
    void _LocalStartUpSetting() override { ShowCurrents(); }
    void PushAction() override;
    void FinishTiming() override;

    void ShowCurrents();

    std::array<Flaps, 5> m_flaps;  // by current
};

}  // namespace FldStg::Fnl::IntoWater
