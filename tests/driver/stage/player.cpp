#include "tests/driver/stage/player.h"

#include <fmt/format.h>

#include <ranges>

#include "engine/navigation/navigation.h"
#include "engine/picture/camera.h"
#include "engine/ui/canvas.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/approach/action_icon_manager.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/items/bar/item_selector.h"
#include "game/system/input/game_input_manager.h"
#include "game/zoom/zoom_window_control.h"
#include "tests/driver/driver.h"
#include "tests/driver/things.h"
#include "tests/driver/values.h"

namespace driver {

using namespace engine;
using Game::Common::GameInputManager::ePRIORITY;

namespace {

constexpr int kLongestEvent = 3600;  // steps
constexpr int kLongestWalk = 900;
constexpr int kCalmSteps = 5;  // longer than the gap between two events that follow each other
constexpr int kMostTapsOfAWay = 40;
constexpr float kArrived = 0.25f;

FldStgMapControl& Map() {
    return *FldStgMapControl::MyInstance();
}
FldStgFloatingControl& Area() {
    return *Map().m_NowActiveFloatingCtrl;
}
FloatingID AreaNow() {
    return FldStgMapControl::MyInstance() != nullptr ? Map().GetNowActiveFloatingID() : FloatingID();
}
scr_CharaBaseControl& Girl() {
    return *Map().m_ControlTargetCharaCtrl;
}

ePRIORITY PriorityAt(Vector2 pixel) {
    const Vector2 screen = ui::ScreenSize();
    return IsOnScreen(pixel) ? Game::Common::GameInputManager::PriorityAt({pixel.x / screen.x, pixel.y / screen.y})
                             : ePRIORITY::NONE;
}

// Of all points within reach whose touches go to this priority, the nearest.
std::optional<Vector2> PointOf(ePRIORITY priority, Vector2 near, int reach) {
    constexpr int kSpacing = 12;
    for (int ring = 0; ring <= reach; ring += kSpacing) {
        for (int y = -ring; y <= ring; y += kSpacing) {
            for (int x = -ring; x <= ring; x += std::abs(y) == ring ? kSpacing : 2 * ring) {
                const Vector2 pixel = near + Vector2{static_cast<float>(x), static_cast<float>(y)};
                if (PriorityAt(pixel) == priority) {
                    return pixel;
                }
            }
        }
    }
    return std::nullopt;
}

std::optional<Vector2> PointOf(ePRIORITY priority) {
    return PointOf(priority, ui::ScreenSize() / 2.0f, ToInt(ui::ScreenSize().x / 2.0f));
}

bool IsFieldFree() {
    return Area().m_FieldCtrlMode() == FldStgFloatingControl::eFieldCtrlMODE::FreeRun && !Area().m_IsFreeRunCancel &&
           Girl().m_MoveCtrlMode() == scr_CharaBaseControl::eMoveCtrlMode::UserFreeRun && !Girl().m_IsActionNow();
}

bool IsCloseUpWaiting() {
    const auto& window = Zoom::ZoomWindowControl::GetInstance();
    const Zoom::eZoomContentStatus status = window.CheckStatusCurrentContent();
    return window.ZoomWindowStatus() == Zoom::eZoomWindowStatus::Opened &&
           (status == Zoom::eZoomContentStatus::Running || status == Zoom::eZoomContentStatus::Completed);
}

// None: the tap would not reach the field.
std::optional<FldStgApproachControl::Aim> AimAt(Vector2 pixel) {
    if (PriorityAt(pixel) != ePRIORITY::FIELD_TOUCH) {
        return std::nullopt;
    }
    return Area().m_FldStgApproachControl.AimOf(CameraOf(&Map())->PixelToRay(pixel));
}

// Points a small step apart, from the girl to the goal or as near to it as she can come.
std::vector<Vector3> WayTo(const Vector3& goal) {
    SceneObject* scout = SceneObject::Create("scout");
    scout->transform().SetPosition(Girl().GetPosition());
    auto* agent = scout->Add<NavAgent>();
    const std::vector<Vector3> corners =
        agent->RequestPath(goal) ? agent->Corners() : std::vector<Vector3>{Girl().GetPosition(), goal};
    DestroyNow(scout);

    std::vector<Vector3> way;
    for (std::size_t i = 1; i < corners.size(); ++i) {
        const int steps = 1 + ToInt((corners[i] - corners[i - 1]).Length() / kArrived);
        for (int step = 1; step <= steps; ++step) {
            way.push_back(Lerp(corners[i - 1], corners[i], static_cast<float>(step) / static_cast<float>(steps)));
        }
    }
    return way;
}

bool IsNear(const Vector3& a, const Vector3& b) {
    return Vector2{a.x - b.x, a.z - b.z}.Length() < kArrived && std::abs(a.y - b.y) < 0.6f;
}

// The thing itself, or the one that it is a part of or holds.
const FldStgActionObject& ActionObjectOf(const SceneObject& thing) {
    const FldStgActionObject* found = nullptr;
    const auto rank = [&thing](const FldStgActionObject& object) {
        const SceneObject* own = object.m_AtachSceneObject.get();
        if (own == nullptr ||
            (own != &thing && !Contains(own->AllBelow(), &thing) && !Contains(thing.AllBelow(), own))) {
            return 0;
        }
        // Of two works on one thing, the one whose icon is on.
        const bool is_active = object.m_ApproachCtrlMode == FldStgActionObject::eApproachCtrlMODE::Active;
        return 1 + !object.m_ActionIconOff + 2 * is_active + 4 * (own == &thing);
    };
    for (const Ref<FldStgAppSenBuoy>& buoy : Area().m_FldStgSppSenBuoyList) {
        const FldStgActionObject* object = buoy ? buoy->m_FldStgActObject.get() : nullptr;
        if (object != nullptr && rank(*object) > (found != nullptr ? rank(*found) : 0)) {
            found = object;
        }
    }
    if (found == nullptr) {
        throw Failure("No work of this area acts on " + thing.name() + ".");
    }
    return *found;
}

// A point of the screen at which a tap means this thing.
std::optional<Vector2> PixelOn(const FldStgActionObject& thing) {
    const FieldObjectCollider* touch = thing._GetTouchCollider();
    if (touch == nullptr) {
        return std::nullopt;
    }
    const Vector2 middle = PointOnScreen(touch->object());
    for (const Vector2 offset : {Vector2{0, 0}, {0, 15}, {0, -15}, {15, 0}, {-15, 0}, {0, 30}, {30, 0}, {-30, 0}}) {
        if (const auto aim = AimAt(middle + offset); aim && aim->object == &thing) {
            return middle + offset;
        }
    }
    return std::nullopt;
}

Vector3 PlaceBefore(const FldStgActionObject& thing) {
    const Component* point = thing._GetApproachPointObject(FldStgActionObject::eApproachPointTARGET::ControlChara);
    return (point != nullptr ? point->object() : *thing.m_AtachSceneObject).transform().Position();
}

bool ShowsIcon(const FldStgActionObject& thing) {
    return thing.m_ActionIconData && thing.m_ActionIconData->IsShown();
}

std::string WhereSheIs(const Vector3& goal) {
    const Vector3 at = Girl().GetPosition();
    return fmt::format("She stands at {:.2f} {:.2f} {:.2f} of the world, {:.2f} from {:.2f} {:.2f} {:.2f}. {}", at.x,
                       at.y, at.z, (goal - at).Length(), goal.x, goal.y, goal.z, WhatIsThere());
}

}  // namespace

Control ControlNow() {
    if (ReadValue("popup") != "none") {
        return Control::Popup;
    }
    if (const std::string page = *ReadValue("page"); page != "Stage Update") {
        return page.ends_with(" Update") ? Control::NoStage : Control::None;
    }
    const ePRIORITY in_the_middle = PriorityAt(ui::ScreenSize() / 2.0f);
    if (in_the_middle == ePRIORITY::ITEM_GET) {
        return Control::NewItem;
    }
    if (in_the_middle == ePRIORITY::MENU_MASK) {
        return Control::Menu;
    }
    const FldStgMapControl* map = FldStgMapControl::MyInstance();
    if (GirlOf(map) == nullptr || !map->m_NowActiveFloatingCtrl || in_the_middle == ePRIORITY::FADE_SCREEN ||
        Item::ItemInventoryManager::CheckControlStatus() != Item::ItemInventoryManager::eControlStatus::NotWork) {
        return Control::None;
    }
    if (in_the_middle == ePRIORITY::BIG_SPEECH_BUBBLE_IN || in_the_middle == ePRIORITY::BIG_SPEECH_BUBBLE_OUT) {
        return Control::Request;
    }
    if (IsCloseUpWaiting()) {
        return Control::CloseUp;
    }
    return IsFieldFree() ? Control::Field : Control::None;
}

std::string NameOf(Control control) {
    constexpr const char* kNames[] = {"none", "field", "close-up", "request", "new-item", "menu", "popup", "no-stage"};
    return kNames[static_cast<int>(control)];
}

Control Player::Wait() {
    Control last = Control::None;
    int calm = 0;
    FloatingID area = AreaNow();
    driver_.StepUntil(
        [&] {
            const FloatingID before = std::exchange(area, AreaNow());
            if (driver_.options().quits_on_arrival && before != area && before != FloatingID() &&
                area != FloatingID()) {
                driver_.Restart(Map().GetStageID());
                area = FloatingID();
            }
            const Control now = ControlNow();
            if (now == Control::NewItem) {
                driver_.TapAt(ui::ScreenSize() / 2.0f);
            }
            calm = now == std::exchange(last, now) && now != Control::None && now != Control::NewItem ? calm + 1 : 0;
            return calm == kCalmSteps;
        },
        "The player has no control", kLongestEvent);
    return last;
}

void Player::WaitFor(Control control) {
    if (Wait() != control) {
        throw Failure("The game waits for something else than the " + NameOf(control) + ". " + WhatIsThere());
    }
}

// Until she stands still, and the camera, which follows her late, as well.
Player::Progress Player::TapAndWalk(Vector2 pixel) {
    const Vector3 start = Girl().GetPosition();
    const FldStgFloatingControl* area = &Area();
    const auto is_interrupted = [area] { return ControlNow() != Control::Field || &Area() != area; };
    driver_.TapAt(pixel);
    Vector3 last = start;
    Vector3 last_view;
    int standing = 0;
    for (int step = 0; step < kLongestWalk && standing < 8; ++step) {
        if (is_interrupted()) {
            return Progress::Interrupted;
        }
        const Vector3 view = CameraOf(&Map())->object().transform().Position();
        const bool stands = (Girl().GetPosition() - last).Length() < 0.005f && (view - last_view).Length() < 0.02f;
        standing = stands ? standing + 1 : 0;
        last = Girl().GetPosition();
        last_view = view;
        driver_.Step();
    }
    return (last - start).Length() > 0.05f ? Progress::Walked : Progress::Stuck;
}

// One tap, on the farthest piece of the way that can be seen.
Player::Progress Player::WalkTowards(const Vector3& goal) {
    const std::vector<Vector3> way = WayTo(goal);
    for (const Vector3& point : std::views::reverse(way)) {
        const Vector2 pixel = CameraOf(&Map())->WorldToPixel(point).xy();
        const auto aim = AimAt(pixel);
        const bool leads_there = aim && aim->goal && (IsNear(*aim->goal, point) || IsNear(*aim->goal, goal));
        if (leads_there && !IsNear(point, Girl().GetPosition())) {
            return TapAndWalk(pixel);
        }
    }
    return WalkBesideTheWay(way, goal);
}

// The item bar may hide all of the way: then a player taps the ground above the bar.
Player::Progress Player::WalkBesideTheWay(const std::vector<Vector3>& way, const Vector3& goal) {
    constexpr float kAside[] = {60.0f, 100.0f, 140.0f};
    const float left = Distance(Girl().GetPosition(), goal);
    for (const Vector3& point : std::views::reverse(way)) {
        for (const float aside : kAside) {
            const Vector2 pixel = CameraOf(&Map())->WorldToPixel(point).xy() + Vector2{0.0f, aside};
            const auto aim = AimAt(pixel);
            if (aim && aim->goal && Distance(*aim->goal, goal) < left - 0.5f) {
                return TapAndWalk(pixel);
            }
        }
    }
    return Progress::Stuck;
}

void Player::WalkTo(const Vector3& goal) {
    WaitFor(Control::Field);
    for (int taps = 0; !IsNear(Girl().GetPosition(), goal); ++taps) {
        const Progress progress = WalkTowards(goal);
        if (progress == Progress::Interrupted) {
            return;
        }
        if ((progress == Progress::Stuck || taps == kMostTapsOfAWay) && !IsNear(Girl().GetPosition(), goal)) {
            throw Barred("She doesn't get there. " + WhereSheIs(goal));
        }
    }
}

void Player::Touch(const SceneObject& object) {
    WaitFor(Control::Field);
    const FldStgActionObject& thing = ActionObjectOf(object);
    const FloatingID area = AreaNow();
    for (int taps = 0; !ShowsIcon(thing); ++taps) {
        const std::optional<Vector2> pixel = PixelOn(thing);
        Progress progress = pixel ? TapAndWalk(*pixel) : Progress::Stuck;
        if (progress == Progress::Stuck && !ShowsIcon(thing)) {
            progress = WalkTowards(PlaceBefore(thing));
        }
        if (progress == Progress::Interrupted) {
            WaitFor(Control::Field);
            if (AreaNow() != area) {
                throw Barred("The way there leads out of the area. " + WhatIsThere());
            }
        } else if ((progress == Progress::Stuck || taps == kMostTapsOfAWay) && !ShowsIcon(thing)) {
            const bool has_body = thing._GetTouchCollider() != nullptr;
            throw Barred((has_body ? "Its icon doesn't come. "
                                   : "It can't be touched: its area's layout has no line for it, or touch = no. ") +
                         WhereSheIs(PlaceBefore(thing)));
        }
    }
    TapIcon(thing);
}

void Player::TapIcon(const FldStgActionObject& thing) {
    constexpr int kRadiusOfAnIcon = 24;
    const auto pixel =
        PointOf(ePRIORITY::FIELD_AICON, PointOnScreen(thing.m_ActionIconData->object()), kRadiusOfAnIcon);
    if (!pixel) {
        throw Failure("Its icon is covered, or off the screen. " + WhereSheIs(PlaceBefore(thing)));
    }
    driver_.TapAt(*pixel);
    driver_.StepUntil(
        [] { return Girl().m_MoveCtrlMode() != scr_CharaBaseControl::eMoveCtrlMode::MoveObjApproachPoint; },
        "She hasn't arrived", kLongestWalk);
    driver_.Step(2);  // the work learns of it
}

void Player::Select(Item::ItemCatalog::eItemID item) {
    Wait();
    const Item::ItemSelector& bar = Item::ItemSelector::GetInstance();
    const std::vector<Item::ItemCatalog::eItemID>& ring = bar.GetItemList();
    if (!Contains(ring, item)) {
        throw Failure("She hasn't got it. " + WhatIsThere());
    }
    for (int taps = 0; bar.CurItemID() != item; ++taps) {
        if (taps == kMostTapsOfAWay) {
            throw Failure("The item bar doesn't follow. " + WhatIsThere());
        }
        const auto size = std::ssize(ring);
        const auto ahead = (std::ranges::find(ring, item) - ring.begin() - bar.SelectedItemIndex() + size) % size;
        long slot = std::min<long>(ahead, Item::ItemSelectView::IconPlaceMax - 1);
        while (slot > 1 && ring[(bar.SelectedItemIndex() + slot) % size] == Item::ItemCatalog::eItemID::NONE) {
            --slot;  // an empty one takes no tap
        }
        driver_.Obey(fmt::format("tap itm_box_base_{}", slot));
        driver_.StepUntil([&bar] { return bar.IsAtRest(); }, "The item bar doesn't come to rest", 300);
        driver_.Step(2);
    }
}

void Player::TapRequest() {
    WaitFor(Control::Request);
    driver_.Step(30);  // the asker may still be getting ready
    const std::optional<Vector2> pixel = PointOf(ePRIORITY::BIG_SPEECH_BUBBLE_IN);
    if (!pixel) {
        throw Failure("The speech bubble is covered, or off the screen.");
    }
    driver_.TapAt(*pixel);
    // It is answered, and may stay a moment to show that.
    for (int step = 0; step < 45 && ControlNow() != Control::Field; ++step) {
        driver_.Step();
    }
}

void Player::TapOutside() {
    const Control control = Wait();
    const ePRIORITY outside = control == Control::Request ? ePRIORITY::BIG_SPEECH_BUBBLE_OUT : ePRIORITY::SCALE_WND_OUT;
    const std::optional<Vector2> pixel = PointOf(outside);
    if (!pixel) {
        throw Failure("Nothing is open that could be closed. " + WhatIsThere());
    }
    driver_.TapAt(*pixel);
    driver_.StepUntil([control] { return ControlNow() != control; }, "It stays open", 90);
}

void Player::GoHome() {
    WaitFor(Control::Field);
    for (const char* line : {"run 30", "tap prf_10_01_mnu_menu", "run 15", "tap prf_10_01_mnu_home",
                             "answer BACK_TO_HOME", "until page = \"Home Update\" within 900"}) {
        driver_.Obey(line);
    }
}

}  // namespace driver
