/*
 * Decides whether the girl may take a warp, and plays her refusal while GetIsUseCat holds. The
 * warp check starts the refusal, which is an action of hers with a bubble, and the callback at the
 * action's end clears the flag and the bubble. The map must have a girl whenever a refusal starts
 * or is checked.
 */
#include "game/field/area/common_second.h"

#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/area/warp_point.h"
#include "game/field/fld_stg_map_control.h"

namespace FldStg::Common::Floating {

bool FldStgFloatingCtrl_CommonSecond::_LocalIsEnableWarpNextFloating(const FldStgActionObjectAreqPoint& warp) {
    if (!GetIsUseCat()) {
        return !IsRefusing();
    }
    // Bound to the sensor's trigger, so that the refusal isn't started anew by each check while
    // she stands on the warp.
    if (warp.m_LinkSensorBuoy->m_IsSensorOnTriger()) {
        IyaIyaPlay();
    }
    return false;
}

void FldStgFloatingCtrl_CommonSecond::IyaIyaPlay() {
    scr_CharaBaseControl& girl = *map().m_ControlTargetCharaCtrl;
    girl._ActionCtrlReqChange(eHumanActionID::IyaIya, true,
                              engine::Bind(this, &FldStgFloatingCtrl_CommonSecond::OnEndCantWarpIyaiya));
    map().m_SpeechBubbleManager->ShowOwnBubble(&girl.object(), m_useSpdIndex);
    m_IsRefusing = true;
}

// Another action drops the callback unheard: the warps would then stay shut for good.
bool FldStgFloatingCtrl_CommonSecond::IsRefusing() const {
    // The flag alone isn't enough: it counts only while she is still performing that action.
    return m_IsRefusing && map().m_ControlTargetCharaCtrl->_IsCheckNowActionCtrlID(eHumanActionID::IyaIya);
}

void FldStgFloatingCtrl_CommonSecond::OnEndCantWarpIyaiya(scr_CharaBaseControl* character, eCharaActionEventCODE code) {
    // Other events of the action are ignored, so flag and bubble last until it ends.
    if (code == eCharaActionEventCODE::ActionEnd) {
        m_IsRefusing = false;
        map().m_SpeechBubbleManager->DeleteSpeechBubble(&character->object());
    }
}

}  // namespace FldStg::Common::Floating
