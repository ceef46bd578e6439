#pragma once

#include "game/home/bait_bowl/bait_bowl_data_types.h"

// What the analytics service hears of the visitors.
namespace Home::VisitChara {

void ReportFirstVisit(Popup::BaitBowlData::eCHARA visitor);
void ReportTouch(Popup::BaitBowlData::eCHARA visitor);
void ReportFriendship(Popup::BaitBowlData::eCHARA visitor, int stamps);  // 1 to 10

}  // namespace Home::VisitChara
