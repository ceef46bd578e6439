#pragma once

#include "game/works/works.h"
#include "game/worlds/blue/ship/transfer_panel.h"

namespace FldStg::Blue {

// The flash in which somebody goes or comes. It begins anew, however the scene has left it; none if that lacks it.
engine::SceneObject* StartFlash(ObjectID flash);

// A teleporter, known by its kind: AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::Left2F). The button that is
// chosen on its panel takes the girl and her cat to the machine above or below, which may stand in another area.
class GimickTransferMachineCommonCtrl final : public GimickZoomCommonCtrl {
public:
    struct Machine;

    GimickTransferMachineCommonCtrl(FldStgFloatingControl* area, eMachineKind kind);

private:
    void _LocalStartUpSetting() override;
    bool CustomizeZoomStartFlag() override;
    bool BeforeOpenZoomEvent() override;
    void FinishEvent() override { _isDue = true; }
    void Update() override;

    Task<> Transfer();
    Task<> Vanish();
    Task<> AppearAt(const Machine& goal);
    bool FetchesCat() const { return m_eMachineKind == eMachineKind::Center2F; }  // from its seat beside the core

    eMachineKind m_eMachineKind;
    std::shared_ptr<ZoomTransferMachineCommon::OutData> _choice;
    bool _isDue = false;
};

}  // namespace FldStg::Blue
