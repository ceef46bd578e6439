#pragma once

#include <array>

#include "game/field/area/input_puzzles.h"
#include "game/menu/panels/stage_panels.h"
#include "game/works/base/gimmick.h"
#include "game/works/machines/carried_object.h"

namespace FldStg::Mago::Living {

// Two plants to carry, and a stand on each side of the television with a saucer in the colour of its plant. When both
// stand right, a photo rises from the television. RESET puts them back where they were.
class FSCW_GimmickTvStand final : public Common::Gimmick,
                                  public PanelUI::IPanelInputReset,
                                  public IFldStgCtrlWorkInput {
public:
    using Gimmick::Gimmick;

private:
    using PlantBringObject = Common::PlantBringObject;
    class TvStandPlaceObject;
    enum Side { Left, Right };  // of a stand, and of the plant that belongs there: blue, red

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void ControlUpdate() override;
    void _ReqActiveRelease() override;

    eValidateResult Validate() override;
    bool IsActive() override;
    bool IsEnable() override;
    void PushRESET() override;

    Task<> Reset();
    Task<> Celebrate();
    void Settle();
    bool IsCarriage() const;

    std::array<engine::Ref<PlantBringObject>, 2> m_plants;
    std::array<engine::Ref<TvStandPlaceObject>, 2> m_stands;
    bool m_isMove = false;  // a plant has been picked up in this visit of the stage
};

}  // namespace FldStg::Mago::Living
