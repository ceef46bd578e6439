#include "game/worlds/red/common/carrying.h"

#include "game/characters/scr_chara_human_control.h"

namespace FldStg::Red {

using engine::Task;

// --- What is carried

bool Carried::IsInHands() const {
    return m_ActObjPlace.get() == m_ParentCtrlWork->girl().m_FldStgActObject.get();
}

void Carried::Reset() {
    if (auto* holder = dynamic_cast<Holder*>(m_ActObjPlace.get())) {
        holder->m_PassedActionObject = nullptr;
        holder->m_isPut = false;
    }
    _Reset();
}

void Carried::DropAt(const engine::Vector3& local) {
    Reset();
    m_AtachSceneObject->transform().SetLocalPosition(local);
}

// --- Where it is put

void Holder::ForcePassedEvent(Carried& thing) {
    thing.Reset();
    _Passed(&thing, ePassTYPE::RotKeep);
    thing._SetApproachCtrlMode(eApproachCtrlMODE::VisualOnly);
    m_isPut = false;
}

void Holder::ControlUpdate() {
    FldStgCtrlWork& work = *m_ParentCtrlWork;
    if (Held() != nullptr) {
        if (_IsActionIconApproachCheck() && work._ReqControlCharaObjectPickUp(Held(), IsHigh())) {
            m_PassedActionObject = nullptr;
            m_isRelease = true;
            OnTakingBack();
        }
        return;
    }
    const FldStgActionObjectBring* carried = work.girl().m_NowBringActionObjTarget.get();
    if (_IsCheckAIconTouchApproach(carried != nullptr && Accepts(*carried)) &&
        work._ReqControlCharaObjectHandOver(this, IsHigh())) {
        OnHandingOver();
    }
}

void Holder::_PassedEvent(FldStgActionObjectBring* thing) {
    Seat(*thing);
    m_isPut = true;
}

// --- The reset button

void ResettableGimmick::ControlUpdate() {
    if (std::exchange(m_isResetWanted, false)) {
        Run(Reset());
    } else {
        UpdatePuzzle();
    }
}

Task<> ResettableGimmick::Reset() {
    co_await WaitForEvent();
    co_await FadeOut();
    PutBack();
    area().ResetCharPosToStartPos();
    co_await FadeIn();
    _ReqFieldCtrlEventFinsh();
}

bool IsClearMarkShown(const FldStgFloatingControl& area, const IFldStgCtrlWorkInput* work) {
    return area.ReqCheckCtrlWorkInputWorkStatus(work) != IFldStgCtrlWorkInput::WorkStatus::NotWork;
}

}  // namespace FldStg::Red
