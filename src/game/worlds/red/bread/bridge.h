#pragma once

#include "game/works/works.h"

namespace FldStg::Red::Bread {

// The vegetables want to cross the river for a hot bath, and the onion says so. When the switch machine is solved the
// bridge comes down, and they run over it.
class FSCW_GimickBreadBridgeCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;

    Task<> HearOnion();
    Task<> VisitMachine();
    Task<> LowerBridge();
    void OpenTheWay();

    engine::Ref<FldStgActionObject> _levSwCtrl;
    engine::Ref<FldStgActionObject> m_oniActObj;
    AnimClass m_animCtrlLever;
    bool m_isWayOpen = false;
};

}  // namespace FldStg::Red::Bread
