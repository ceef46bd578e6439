#include "game/worlds/yng/nether/fences.h"

#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::Nether {

namespace {

struct Colour {
    std::string_view cap;
    TimelineID othersSink;
    TimelineID rises;
};
constexpr Colour kRed{"prf_03_28_act_ned_btn_red", scn_03_28_yng_ned_tl_03_28_que_ned_00_00_fence_RB_0,
                      scn_03_28_yng_ned_tl_03_28_que_ned_00_00_fence_RB_1};
constexpr Colour kBlue{"prf_03_28_act_ned_btn_blu", scn_03_28_yng_ned_tl_03_28_que_ned_00_00_fence_BR_0,
                       scn_03_28_yng_ned_tl_03_28_que_ned_00_00_fence_BR_1};

const Colour& Standing() {
    return Saved()._Nether._IsRedFence ? kRed : kBlue;
}
const Colour& Sunk() {
    return Saved()._Nether._IsRedFence ? kBlue : kRed;
}

}  // namespace

void FSCW_GimickFence::InitializeSetting() {
    Restore(Standing().othersSink);
    Restore(Standing().rises, Standing().othersSink);
}

FSCW_GimickFenceButton::FSCW_GimickFenceButton(FldStgFloatingControl* area, ObjectID button, ObjectID collider)
    : FSCW_GimickButtonTLCommonCtrl(area, {.targetBtnObjID = button, .parentName = kRed.cap, .isReplay = true}),
      m_collider(collider) {}

void FSCW_GimickFenceButton::InitializeSetting() {
    SetShown(m_collider, false);
    FSCW_GimickButtonTLCommonCtrl::InitializeSetting();
}

void FSCW_GimickFenceButton::TouchTiming() {
    m_parentObj = Cap(Standing().cap);
    m_fieldButtonClass.pushStartTlID = Sunk().othersSink;
    m_fieldButtonClass.pushFinishTlID = Sunk().rises;
}

void FSCW_GimickFenceButton::ReleaseAction() {
    girl().object().SetParent(Cap(Sunk().cap));
}

void FSCW_GimickFenceButton::FinishTiming() {
    Saved()._Nether._IsRedFence = !Saved()._Nether._IsRedFence;
}

engine::SceneObject* FSCW_GimickFenceButton::Cap(std::string_view name) const {
    return ObjectOf(m_fieldButtonClass.targetBtnObjID).FindBelow(name);
}

}  // namespace FldStg::Yng::Nether
