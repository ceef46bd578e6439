#pragma once

#include "game/field/fld_stg_map_control.h"
#include "game/worlds/mago/mago_progress.h"

namespace FldStg::Mago {

// The family's house. Mago has shut herself into her room since the baby came. The girl takes the baby car through the
// rooms of mother, father and family, and each sends Mago a memory. At her door Mago herself becomes the one who is
// played, and the door pieces are handed out to her again.
class FldStgMapControlMgo final : public FldStgMapControl {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlMgo(const FldStgMapStartUpPrm& startUpPrm);

    void ReqChangeControlTargetCharaMago();  // for the rest of this visit of the stage
    void RequestItemSelector_ReOpen();       // empty

    void PlayBGM() override;
    void UpdateHintStep() override;

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
};

enum class eFloatingID { Mother, Father, Rouka01, Living, Rouka02, Mago, Ad01, Ad02 };

inline FldStgMapProgressControlMago& Progress() {
    return ProgressOf<FldStgMapProgressControlMago>();
}
inline FldStgProgressCtrl_Mother& MotherRecord() {
    return Progress()._Mother;
}
inline FldStgProgressCtrl_Father& FatherRecord() {
    return Progress()._Father;
}
inline FldStgProgressCtrl_Living& LivingRecord() {
    return Progress()._Living;
}
inline FldStgProgressCtrl_Mago& MagoRecord() {
    return Progress()._Mago;
}
inline FldStgProgressCtrl_DoorCommon& ExitDoorRecord() {
    return Progress()._Door;
}

}  // namespace FldStg::Mago
