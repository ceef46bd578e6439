#pragma once

#include <vector>

#include "game/worldmap/icons/icon_controller.h"

namespace WorldMap {

// The icons of the map's state. The blue man has four of them and stands at one at a time. Whatever is asked of an
// icon that the state hasn't got does nothing.
class EventIconManager {
public:
    enum class BlueManPosition { None = -1, Rock, Forest, River };

    void AddIcon(const EventIconController& iconCtrl) { _iconCtrls.push_back(iconCtrl); }
    const EventIconController* Find(EventIconCode code) const;
    bool IsShown(EventIconCode code) const;

    void SetActive(bool flag);  // all of them
    void SetEnable(EventIconCode code, bool flag);

    void ReqBlueManIconPosition(BlueManPosition type);
    void ReqEnableBlueManHill(bool flg);  // on the hill he forgets where he stood

private:
    std::vector<EventIconController> _iconCtrls;
    BlueManPosition _blueManPosition = BlueManPosition::None;
};

}  // namespace WorldMap
