#include "game/worlds/old/common/journey_works.h"

#include "engine/ui/graphic.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/worlds/old/common/electric_param.h"

namespace FldStg::Old {

using engine::Task;

// --- The story

TimelineSetup StoryEvent::WhereSheStands(TimelineID timeline) {
    return {.eID = timeline,
            .eType = eSTART_TYPE::NOT_MOVE,
            ._MoveAppMoceChr = eControlTargetMoveAppMODE::Cancel,
            ._MoveAppMoceCat = eControlTargetMoveAppMODE::Cancel};
}

Task<> StoryEvent::PlayOnArrival(TimelineSetup timeline) {
    FldStgPlayableDirector::Create(timeline);
    co_await NextUpdate();
    co_await WaitForEvent();
    co_await WaitFor(timeline.eID);
}

void StoryEvent::TravelTo(eFloatingID area) {
    LeaveFor(InTheDarkTo(area));
    _ReqFieldCtrlEventFinsh();
}

void StoryEvent::LiftCurtain() const {
    ObjectOf(m_curtain).Get<engine::ui::Image>()->color.a = 0.0f;
}

// --- A door with a puzzle

PuzzleDoor::PuzzleDoor(FldStgFloatingControl* area, const Setup& setup)
    : GimickZoomCommonCtrl(area, {.targetObjID = setup.object,
                                  .zoomContentID = setup.closeUp,
                                  .isRePlay = setup.isRePlay,
                                  .done = setup.done}),
      m_openClip(setup.openClip),
      m_sound(setup.sound) {}

Task<> PuzzleDoor::LoadAsync() {
    ReqAddLoadResource({m_openClip, m_sound});
    return {};
}

void PuzzleDoor::ClearZoomEvent() {
    constexpr float WAIT_TIME = 0.3f;
    _ReqFieldCtrlEventStart();
    Run(Wait(WAIT_TIME));
}

void PuzzleDoor::FinishEvent() {
    SetClearObject();
    PlaySound(m_sound);
}

// --- Power

void PoweredThing::ActionTouchPoint() {
    area().ReqSetParamZoomNazotoki(std::make_shared<ElectricParam>(m_hasPower()));
}

// --- The grandfather

void FSCW_GimickGrandFatherCtrl::ControlUpdate() {
    Target()._SetActionIconActive(m_setup.when.Allows(), false);
    if (Target()._IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickGrandFatherCtrl::Talk);
    }
}

Task<> FSCW_GimickGrandFatherCtrl::Talk() {
    Target()._SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    co_await Say(&(*m_setup.grandfather)->object(), m_setup.bubble);
    Target()._SetApproachCtrlMode(eApproachCtrlMODE::Active);
}

FldStgActionObject& FSCW_GimickGrandFatherCtrl::Target() const {
    return *(*m_setup.grandfather)->m_FldStgActObject;
}

}  // namespace FldStg::Old
