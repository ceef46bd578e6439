#pragma once

#include <vector>

#include "game/field/area/input_puzzles.h"
#include "game/menu/panels/stage_panels.h"
#include "game/save/stages/yng_stage_data.h"
#include "game/works/base/gimmick.h"

namespace FldStg::Yng::UnderWater {

// Four blocks on four pedestals, to be carried into the opposite order; one has to wait on the floor meanwhile. The
// stone lantern beside them shows that order. It opens the door to the blue bell.
class FSCW_GimickBlockCtrl final : public Common::Gimmick,
                                   public IFldStgCtrlWorkInput,
                                   public PanelUI::IPanelInputReset {
public:
    using Gimmick::Gimmick;
    using eDAIZAID = SaveData::FldStgYngGimickUnderWater::eDAIZAID;

    eValidateResult Validate() override;

    // The reset button.
    bool IsActive() override;
    bool IsEnable() override;
    void PushRESET() override { Run(ResetInTheDark()); }

private:
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;
    void _ReqActiveRelease() override;

    Task<> OpenDoor();
    Task<> ResetInTheDark();
    void PutAll(eDAIZAID (*where)(std::size_t block));
    eDAIZAID PedestalOf(std::size_t block) const;
    void TakeIconsAway();

    std::vector<engine::Ref<FldStgActionObjectBring>> m_bringList;  // A to D
    std::vector<engine::Ref<FldStgActionObjectPlace>> m_placeList;
    bool m_isMoveObject = false;  // since the last reset
};

}  // namespace FldStg::Yng::UnderWater
