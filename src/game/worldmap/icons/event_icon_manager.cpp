/*
 * Looks map icons up by their code and switches their scene objects on and off; for a code that
 * isn't on the map, Find gives null and nothing is switched.
 */
#include "game/worldmap/icons/event_icon_manager.h"

#include "engine/base/lists.h"

namespace WorldMap {

const EventIconController* EventIconManager::Find(EventIconCode code) const {
    return engine::FindIn(_iconCtrls, code, &EventIconController::IconCode);
}

bool EventIconManager::IsShown(EventIconCode code) const {
    const EventIconController* icon = Find(code);
    return icon != nullptr && icon->Obj()->IsActiveSelf();
}

void EventIconManager::SetActive(bool flag) {
    for (const EventIconController& icon : _iconCtrls) {
        icon.Obj()->SetActive(flag);
    }
}

void EventIconManager::SetEnable(EventIconCode code, bool flag) {
    if (const EventIconController* icon = Find(code)) {
        icon->Obj()->SetActive(flag);
    }
}

void EventIconManager::ReqBlueManIconPosition(BlueManPosition type) {
    using enum EventIconCode;
    _blueManPosition = type;
    // The place is kept even when one of the three icons is missing, but then none of them is
    // switched.
    if (Find(BlueManRock) != nullptr && Find(BlueManForest) != nullptr && Find(BlueManRiver) != nullptr) {
        SetEnable(BlueManRock, type == BlueManPosition::Rock);
        SetEnable(BlueManForest, type == BlueManPosition::Forest);
        SetEnable(BlueManRiver, type == BlueManPosition::River);
    }
}

void EventIconManager::ReqEnableBlueManHill(bool flg) {
    SetEnable(EventIconCode::BlueManHill, flg);
    // True stores None over the last place, so a later false shows none of the three until a new
    // place is requested.
    ReqBlueManIconPosition(flg ? BlueManPosition::None : _blueManPosition);
}

}  // namespace WorldMap
