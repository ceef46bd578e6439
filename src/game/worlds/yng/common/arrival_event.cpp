#include "game/worlds/yng/common/arrival_event.h"

namespace FldStg::Yng {

ArrivalEvent::ArrivalEvent(FldStgFloatingControl* area, const Setup& setup)
    : FSCW_CommonFirstInEvent(area, {.tlId = setup.tlId, .isRestored = setup.isRestored, .done = setup.done}),
      m_secondTlId(setup.secondTlId),
      m_when(setup.when) {}

void ArrivalEvent::ControlUpdate() {
    if (m_isDue) {
        FSCW_CommonFirstInEvent::ControlUpdate();
    }
}

engine::Task<> ArrivalEvent::Perform() {
    co_await FSCW_CommonFirstInEvent::Perform();
    co_await Play({.eID = m_secondTlId,
                   .eType = eSTART_TYPE::NOT_MOVE,
                   ._MoveAppMoceChr = eControlTargetMoveAppMODE::Cancel,
                   ._MoveAppMoceCat = eControlTargetMoveAppMODE::Cancel});
}

}  // namespace FldStg::Yng
