#pragma once

#include "game/works/cats/electric_panel.h"
#include "game/works/everyday/zoom_gimmick.h"
#include "game/worlds/fnl/river/river.h"

// What runs on power at the river. The wall under water is down while panel B has power, but she can't dive while the
// yellow cat sits there: the battery from the post box has to take its place.

namespace FldStg::Fnl::River {

class FSCW_GimickElectricCtrl final : public FldStgFloating_River::Panel {
public:
    FSCW_GimickElectricCtrl(FldStgFloatingControl* area, const Setup& setup, Common::Milestone used)
        : FSCW_GimickElectricCommonCtrl(area, setup), m_used(std::move(used)) {}

private:
    void ActionUsePanel() override;

    Common::Milestone m_used;
};

// The post box, and the battery on its mast.
class FSCW_GimickElectricBox final : public Common::Implement::GimickZoomCommonCtrl {
public:
    FSCW_GimickElectricBox(FldStgFloatingControl* area, FldStgFloating_River* river);

private:
    Task<> LoadAsync() override;
    void Initialize() override;
    void _LocalStartUpSetting() override;
    void ActionTouchPoint() override;
    void ClearZoomEvent() override;
    void _ReqActiveRelease() override;

    void PutBatteryOn(FldStgFloating_River::Panel& panel);

    engine::Ref<FldStgFloating_River> m_river;
    engine::Ref<Common::Electric::BatteryActionObject> m_battery;
};

// Lets the wall follow panel B. The first time the view goes under water to show it, and comes back.
class FSCW_GimickEvent16 final : public Common::Gimmick {
public:
    FSCW_GimickEvent16(FldStgFloatingControl* area, FldStgFloating_River* river) : Gimmick(area), m_river(river) {}

private:
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;
    void _ReqActiveRelease() override;

    Task<> GoAndLook();
    Task<> ComeBack();
    Task<> Quake(Common::TimelineID timeline);

    engine::Ref<FldStgFloating_River> m_river;
};

}  // namespace FldStg::Fnl::River
