/*
 * Plays the meeting with a cat up to the moment when the girl has its bell, as one script.
 */
#include "game/works/cats/cat_meeting.h"

#include "game/characters/scr_chara_base_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"

namespace FldStg::Common {

using engine::Task;

Task<> CatMeeting::TakeBell(TimelineSetup timeline, eItemID bell, ObjectID glitter) {
    partner()->m_FldStgActObject->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    // Holds the timeline at its start, so the cat's idle motion can be cleared before it runs.
    timeline.b_isTLKickWait = true;
    FldStgPlayableDirector::Create(timeline);
    while (!FldStgPlayableDirector::IsTLKickWait(timeline.eID)) {
        co_await NextUpdate();
    }
    partner()->ClearOrderIdleMotion();
    FldStgPlayableDirector::TLKickWaitToGo(timeline.eID);
    co_await WaitFor(timeline.eID);

    // The glitter vanishes at her touch, before the bell is raised.
    co_await RaiseItem(bell, &ObjectOf(glitter), eCharaActionEventCODE::ItemGetPickUpPoint);
    co_await WaitForItemBar();
}

}  // namespace FldStg::Common
