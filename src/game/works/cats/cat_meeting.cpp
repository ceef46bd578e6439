#include "game/works/cats/cat_meeting.h"

#include "game/characters/scr_chara_base_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/items/item_inventory_manager.h"

namespace FldStg::Common {

using engine::Task;

Task<> CatMeeting::TakeBell(TimelineSetup timeline, eItemID bell, ObjectID glitter) {
    partner()->m_FldStgActObject->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    timeline.b_isTLKickWait = true;
    FldStgPlayableDirector::Create(timeline);
    while (!FldStgPlayableDirector::IsTLKickWait(timeline.eID)) {
        co_await NextUpdate();
    }
    partner()->ClearOrderIdleMotion();
    FldStgPlayableDirector::TLKickWaitToGo(timeline.eID);
    co_await WaitFor(timeline.eID);

    m_isRaised = false;
    _ReqControlCharaAction(eHumanActionID::GetItemAction, engine::Bind(this, &CatMeeting::OnTaking, glitter));
    while (!m_isRaised) {
        co_await NextUpdate();
    }
    Item::ItemInventoryManager::RequestItemAdd(bell);
    co_await WaitForItemBar();
}

void CatMeeting::OnTaking(ObjectID glitter, scr_CharaBaseControl*, eCharaActionEventCODE code) {
    if (code == eCharaActionEventCODE::ItemGetPickUpPoint) {
        SetShown(glitter, false);
    }
    m_isRaised = m_isRaised || code == eCharaActionEventCODE::ItemGetRaisePoint;
}

}  // namespace FldStg::Common
