#include "game/worlds/yng/common/rewards.h"

namespace FldStg::Yng {

void Prize::ControlUpdate() {
    ShowIfDue();
    FSCW_CommonGetItem::ControlUpdate();
}

void RequestForPiece::InitializeSetting() {
    GimickRequest::InitializeSetting();
    if (CheckClear()) {
        Restore(m_thanks.stepsAside);
    }
}

engine::Task<> RequestForPiece::Thank() {
    m_targetObj()->_SetApproachCtrlMode(Common::eApproachCtrlMODE::SensorOff);
    SetShown(m_thanks.piece, true);
    co_await TakePiece(m_thanks.item, &ObjectOf(m_thanks.piece));
    co_await PlayInPlace(m_thanks.stepsAside);
}

}  // namespace FldStg::Yng
