#include "game/home/visitors/visitor_analytics.h"

#include "engine/base/lists.h"
#include "game/system/analytics/analytics_base.h"

namespace Home::VisitChara {

using namespace Analytics::AnalyticsBase;
using Popup::BaitBowlData::eCHARA;

namespace {

struct Events {
    eCHARA visitor;
    AnalyticsID first_visit;
    AnalyticsID touch;
    ParameterID group;
    ParameterWordID first_stamp;  // the words of the other nine follow it
};

using enum AnalyticsID;
constexpr Events kEvents[] = {
    {eCHARA::CAT_RED, openrecipe_red, touch_red, ParameterID::chara1, ParameterWordID::Red_1},
    {eCHARA::CAT_BLUE, openrecipe_blu, touch_blu, ParameterID::chara1, ParameterWordID::Blu_1},
    {eCHARA::CAT_YERROW, openrecipe_yel, touch_yel, ParameterID::chara1, ParameterWordID::Yel_1},
    {eCHARA::CAT_GREEN, openrecipe_gre, touch_gre, ParameterID::chara1, ParameterWordID::Gre_1},
    {eCHARA::CAT_PURPLE, openrecipe_pur, touch_pur, ParameterID::chara1, ParameterWordID::Pur_1},
    {eCHARA::DOG, openrecipe_dog, touch_dog, ParameterID::chara2, ParameterWordID::Dog_1},
    {eCHARA::RAT, openrecipe_mouse, touch_mouse, ParameterID::chara2, ParameterWordID::Mouse_1},
};

// Visitors that the service has no names for count as the red cat.
const Events& EventsOf(eCHARA visitor) {
    const Events* events = engine::FindIn(kEvents, visitor, &Events::visitor);
    return events != nullptr ? *events : kEvents[0];
}

}  // namespace

void ReportFirstVisit(eCHARA visitor) {
    AnalyticsEvent(EventsOf(visitor).first_visit);
}

void ReportTouch(eCHARA visitor) {
    AnalyticsEvent(EventsOf(visitor).touch);
}

void ReportFriendship(eCHARA visitor, int stamps) {
    const Events& events = EventsOf(visitor);
    AnalyticsEvent(friendship, events.group,
                   static_cast<ParameterWordID>(static_cast<int>(events.first_stamp) + stamps - 1));
}

}  // namespace Home::VisitChara
