#pragma once

#include "game/works/works.h"

namespace FldStg::Red::Bread {

// The owner of the bread shop misses his two staff, and shows how they sleep: one in the lettuce field, one in the
// cheese shop. When both are back he gives the girl the bun.
class FSCW_GimickBreadShopCtrl final : public TouchGimmick {
public:
    explicit FSCW_GimickBreadShopCtrl(FldStgFloatingControl* area);

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    eTriggerCheckResult TriggerCheck() override;
    Task<> Perform() override;

    Task<> AskForStaff();
    Task<> HandOverBread();

    AnimClass m_owner;
};

// The staff, each seen in the shop from the time he is back. A work of its own, so that this holds in events, too.
class GimickBreadStaffCtrl final : public FldStgCtrlWork {
public:
    using FldStgCtrlWork::FldStgCtrlWork;

private:
    void ControlUpdate() override;
};

}  // namespace FldStg::Red::Bread
