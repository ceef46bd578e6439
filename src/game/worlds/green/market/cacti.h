#pragma once

#include <array>

#include "game/menu/panels/stage_panels.h"
#include "game/works/works.h"
#include "game/worlds/green/market/carried_plants.h"

namespace FldStg::Green::Market {

// The left market's one cactus stands on the magic circle, which works once it has been put down anywhere.
class CactusOnTheCircle final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _ReqActiveRelease() override;

    engine::Ref<Cactus> m_plant;
};

// The right market's three cacti each belong on the panel that shows them. Together they light the magic circle.
class FSCW_GimmickPlantCarriage final : public Gimmick, public IFldStgCtrlWorkInput, public PanelUI::IPanelInputReset {
public:
    using Gimmick::Gimmick;

private:
    // A cactus, and the panel that it belongs on.
    struct Pair {
        engine::Ref<Cactus> plant;
        engine::Ref<PanelPlaceObject> panel;
        AnimClass light;
        bool isClearPut = false;
        bool isFlashing = false;

        bool IsTogether() const { return panel->m_PassedActionObject.get() == plant.get(); }
    };

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void ControlUpdate() override;
    void _ReqActiveRelease() override;
    eValidateResult Validate() override;
    bool IsActive() override;
    bool IsEnable() override;
    void PushRESET() override { RunEvent(&FSCW_GimmickPlantCarriage::Reset); }

    void WatchPanel(std::size_t index);
    void Lock();
    Task<> Clear();
    Task<> Reset();
    void ShowPlantIcons(bool shown);

    std::array<Pair, 3> m_pairs;
};

}  // namespace FldStg::Green::Market
