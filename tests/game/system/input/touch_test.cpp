/*
 * Checks how touches find their way to registered input areas, and what buttons make of them. A
 * test feeds finger or mouse events in pixels; Frame lets the engine take them in and then has the
 * registry hand them to the areas by priority, after which trigger, press and release can be asked
 * for. An area owns a touch that began on it, and much of what is checked here follows from that.
 * The later fixture adds a camera and colliders, so that areas can also be objects in the world.
 */
#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/physics2d/collider2d.h"
#include "engine/physics3d/collider.h"
#include "engine/picture/camera.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/canvas.h"
#include "game/system/input/button_control.h"
#include "game/system/input/game_input_manager.h"
#include "middle/input/input_upper_master.h"
#include "tests/support/run_test.h"

namespace Game::Common {
namespace {

using engine::Rect;
using engine::Ref;
using engine::Vector2;
using testing::ElementsAre;
using testing::IsEmpty;
using enum InputCheckData::ePRIORITY;
namespace Registry = GameInputManager;
namespace feed = engine::input::feed;

class TouchTest : public engine::RunTest {
protected:
    TouchTest() {
        kvatMiddle::Input::InputUpperMaster::Initialize();
        Registry::Initialize();
    }

    static void SetScreen(int width, int height) {
        engine::device::Data().screen_width = width;
        engine::device::Data().screen_height = height;
    }
    // Tests give positions as fractions of the screen, the unit that CheckArea takes, while the
    // feed wants pixels. The size is read at each call, so SetScreen has to come first: {0.5, 0.5}
    // is {975, 450} on 1950 x 900.
    static Vector2 Pixel(Vector2 position) {
        const engine::device::Device& device = engine::device::Data();
        return {position.x * static_cast<float>(device.screen_width),
                position.y * static_cast<float>(device.screen_height)};
    }
    // Down, Move and Up share finger 1, so they describe a single touch and must come in that
    // order.
    static void Down(Vector2 position) { feed::TouchDown(1, Pixel(position)); }
    static void Move(Vector2 position) { feed::TouchMove(1, Pixel(position)); }
    static void Up(Vector2 position) { feed::TouchUp(1, Pixel(position)); }

    // One frame of the game; `early` makes the areas that live for one frame.
    void Frame(const std::function<void()>& early = [] {}) {
        Step();
        Registry::PreUpdate();
        // Areas for one frame are made between PreUpdate and Update, so that they exist when
        // Update deals out the touches.
        early();
        Registry::Update();
    }

    // Puts the three answers into one string, so a comparison also catches a state that should not
    // be there. "trigger " and "press " keep their trailing space. A removed area arrives as null
    // and gives an empty string.
    static std::string Seen(const Ref<InputCheckData>& area) {
        return std::string(Registry::IsTrigger(area.get()) ? "trigger " : "") +
               (Registry::IsPress(area.get()) ? "press " : "") + (Registry::IsRelease(area.get()) ? "release" : "");
    }
};

TEST_F(TouchTest, ATouchGoesToTheHighestPriorityThatItHits) {
    struct Area {
        InputCheckData::ePRIORITY priority;
        Rect range;
        bool is_reverse = false;
    };
    struct Case {
        const char* what;
        std::vector<Area> areas;
        Vector2 touch;
        // Indices into `areas` of those that should get the touch.
        std::vector<int> takers;
        InputCheckData::ePRIORITY least = NONE;
    };
    const Rect left{0.0f, 0.0f, 0.5f, 1.0f};
    const Rect all{0.0f, 0.0f, 1.0f, 1.0f};
    const Rect middle{0.25f, 0.25f, 0.5f, 0.5f};
    // In "an edge belongs to the area" the touch at x = 0.5, y = 1.0 lies exactly on the right and
    // upper limits of `left`, and still counts as a hit. In "below the least priority" the touch
    // at x = 0.75 misses POPUP, which ends at 0.5, and TUTRIAL is hit but ranks below the minimum,
    // so nobody takes it.
    const std::vector<Case> cases = {
        {"the topmost of three", {{HOME, all}, {POPUP, all}, {ITEM_LIST, all}}, {0.5f, 0.5f}, {1}},
        {"what lies beside the topmost", {{HOME, all}, {POPUP, left}}, {0.75f, 0.5f}, {0}},
        {"an edge belongs to the area", {{HOME, all}, {POPUP, left}}, {0.5f, 1.0f}, {1}},
        {"equal ones share", {{HOME, all}, {HOME, left}, {TOP, all}}, {0.25f, 0.5f}, {0, 1}},
        {"the fade's mask", {{FADE_SCREEN, all}, {BLACK_CURTAIN, all}, {OFFSCREEN, left}}, {0.75f, 0.5f}, {0}},
        {"above the fade's mask", {{FADE_SCREEN, all}, {OFFSCREEN, left}}, {0.25f, 0.5f}, {1}},
        {"outside a reversed one", {{HOME, all}, {POPUP, middle, true}}, {0.1f, 0.5f}, {1}},
        {"inside a reversed one", {{HOME, all}, {POPUP, middle, true}}, {0.5f, 0.5f}, {0}},
        {"below the least priority", {{TUTRIAL, all}, {POPUP, left}}, {0.75f, 0.5f}, {}, POPUP},
        {"at the least priority", {{TUTRIAL, all}, {POPUP, left}}, {0.25f, 0.5f}, {1}, POPUP},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        std::vector<InputCheckData*> areas;
        for (const Area& area : c.areas) {
            // Registered in the order of the case, which keeps the index of an area equal to its
            // number in `takers`.
            areas.push_back(Registry::RegistInputData(area.priority, area.range, area.is_reverse));
        }
        // Set for each case, also when it is NONE, so the minimum of one case does not reach the
        // next.
        Registry::SetMinPriority(c.least);
        Down(c.touch);
        Frame();
        std::vector<int> takers;
        for (std::size_t i = 0; i < areas.size(); ++i) {
            if (Registry::IsTrigger(areas[i])) {
                takers.push_back(static_cast<int>(i));
            }
        }
        EXPECT_EQ(takers, c.takers);
        // The finger is lifted and a frame run while the areas still exist, so the next case
        // begins without a touch in progress.
        Up(c.touch);
        Frame();
        std::ranges::for_each(areas, &Registry::RemoveInputData);
    }
}

TEST_F(TouchTest, RangesLieOnTheDesignCanvasInTheMiddleOfTheScreen) {
    struct Case {
        int width, height;
        Vector2 inside, outside;
    };
    // A full range covers a 16:9 canvas centred on the screen, not the whole screen. On 800 x 600
    // it is 450 high, leaving bars of 75 pixels, or 0.125 of the height: 0.13 is inside and 0.12
    // outside. On 1950 x 900 it is 1600 wide, leaving 175 at each side, or about 0.09 of the
    // width.
    for (const Case& c :
         {Case{800, 600, {0.01f, 0.13f}, {0.5f, 0.12f}}, Case{1950, 900, {0.1f, 0.99f}, {0.08f, 0.5f}}}) {
        SCOPED_TRACE(c.width);
        SetScreen(c.width, c.height);
        const auto* area = Registry::RegistInputData(HOME, {0.0f, 0.0f, 1.0f, 1.0f}, false);
        EXPECT_TRUE(area->CheckArea(c.inside));
        EXPECT_FALSE(area->CheckArea(c.outside));

        // An element of the interface lies there, too.
        auto* canvas = engine::SceneObject::Create("canvas");
        engine::ui::RectOf(*canvas);
        canvas->Add<engine::ui::CanvasScaler>();
        canvas->Add<engine::ui::Canvas>();
        auto& form = engine::ui::RectOf(*engine::SceneObject::Create("element", canvas, engine::Keep::Local));
        form.SetSizeDelta({100.0f, 60.0f});
        form.SetPosition({200.0f, 100.0f});
        const Rect on_screen = form.ScreenArea();
        const auto* element = Registry::RegistInputDataUI(HOME, form, false);
        const auto* off_screen = Registry::RegistInputDataOffScreen(HOME, form, false);
        // Points as fractions of the element: two just within opposite corners, one past the right
        // side and one under the lower side.
        for (const Vector2 part :
             {Vector2{0.02f, 0.05f}, Vector2{0.98f, 0.95f}, Vector2{1.05f, 0.5f}, Vector2{0.5f, -0.05f}}) {
            const Vector2 pixel{on_screen.x + part.x * on_screen.width, on_screen.y + part.y * on_screen.height};
            const Vector2 position{pixel.x / static_cast<float>(c.width), pixel.y / static_cast<float>(c.height)};
            // Testing two sides is enough, because the points leave the element only to the right
            // and below.
            const bool is_inside = part.x < 1.0f && part.y > 0.0f;
            EXPECT_EQ(element->CheckArea(position), is_inside) << part.x << " " << part.y;
            EXPECT_EQ(off_screen->CheckArea(position), is_inside) << part.x << " " << part.y;
        }
    }
}

TEST_F(TouchTest, ATouchStaysWithTheAreaOnWhichItBegan) {
    const Ref<InputCheckData> button = Registry::RegistInputData(HOME, {0.0f, 0.0f, 0.5f, 1.0f}, false);
    const Ref<InputCheckData> any_touch = Registry::RegistInputData(HOME, {0.0f, 0.0f, 0.5f, 1.0f}, false);
    // Without this flag the area takes a touch wherever it began, so the two areas of equal range
    // and priority differ in nothing else.
    any_touch->m_isPrioritizeTrigger = false;
    Down({0.2f, 0.5f});
    Frame();
    EXPECT_EQ(Seen(button), "trigger press ");

    // A mask comes over it: the button still hears of its own touch, and only of that.
    const Ref<InputCheckData> mask = Registry::RegistInputData(FADE_SCREEN);
    Frame();
    EXPECT_EQ(Seen(button), "press ");
    // The mask outranks this area and it has no claim to the touch, so it loses it. The mask gets
    // nothing either, as the touch did not begin there.
    EXPECT_EQ(Seen(any_touch), "");
    EXPECT_EQ(Seen(mask), "");
    EXPECT_THAT(Registry::GetPressPosition(button.get()), ElementsAre(Vector2{0.2f, 0.5f}));
    Move({0.8f, 0.5f});
    Frame();
    EXPECT_EQ(Seen(button), "");
    // Off the button the touch gives no press and no position, but it stays the button's own:
    // lifting it back on the button still counts as a release.
    EXPECT_THAT(Registry::GetPressPosition(button.get()), IsEmpty());
    Up({0.2f, 0.5f});
    Frame();
    EXPECT_EQ(Seen(button), "release");

    // What begins on the mask is never a press of the button, also when the mask goes.
    Down({0.2f, 0.5f});
    Frame();
    Registry::RemoveInputData(mask.get());
    // Removal destroys the area at once, without waiting for a frame.
    EXPECT_EQ(mask, nullptr);
    EXPECT_EQ(Seen(mask), "");
    Frame();
    EXPECT_EQ(Seen(button), "");
    // With the mask gone the touch is free for an area that does not ask where it began, while the
    // button goes on ignoring it.
    EXPECT_EQ(Seen(any_touch), "press ");
    Up({0.2f, 0.5f});
    Frame();
    EXPECT_EQ(Seen(button), "");
    EXPECT_EQ(Seen(any_touch), "release");
}

TEST_F(TouchTest, AreasForOneFrameGoOnWithTheirTouches) {
    Ref<InputCheckData> area;
    // The area is asked for anew in each frame, yet the second frame below must give "press "
    // without "trigger ", so the touch has to be carried over from one frame's area to the next.
    const auto make = [&] { area = Registry::SetInputData(HOME, {0.0f, 0.0f, 0.5f, 1.0f}, false); };
    for (const bool is_mouse : {false, true}) {
        SCOPED_TRACE(is_mouse ? "mouse" : "finger");
        const auto move = [&](Vector2 to) { is_mouse ? feed::MoveMouse(Pixel(to)) : Move(to); };
        const auto down = [&](Vector2 at) {
            // The comma expression moves the mouse before pressing its button, so that the press
            // happens at the new place.
            is_mouse                                                         ? feed::MoveMouse(Pixel(at)),
                feed::SetMouseButton(engine::input::MouseButton::Left, true) : Down(at);
        };
        const auto up = [&](Vector2 at) {
            // The mouse button is released wherever the mouse was last moved; `at` matters only
            // for the finger.
            is_mouse ? feed::SetMouseButton(engine::input::MouseButton::Left, false) : Up(at);
        };
        down({0.2f, 0.5f});
        Frame(make);
        EXPECT_EQ(Seen(area), "trigger press ");
        Frame(make);
        EXPECT_EQ(Seen(area), "press ");
        up({0.2f, 0.5f});
        Frame(make);
        EXPECT_EQ(Seen(area), "release");

        // A touch that begins beside the area and slides onto it gives neither a press nor a
        // release.
        down({0.8f, 0.5f});
        Frame(make);
        move({0.2f, 0.5f});
        Frame(make);
        EXPECT_EQ(Seen(area), "");
        up({0.2f, 0.5f});
        Frame(make);
        EXPECT_EQ(Seen(area), "");
        // A frame in which the area is not asked for ends its life.
        Frame();
        EXPECT_EQ(area, nullptr);
    }
}

TEST_F(TouchTest, TouchesThatAreRefreshedAreForgotten) {
    const Ref<InputCheckData> mask = Registry::RegistInputData(FRONTMOST);
    Down({0.2f, 0.5f});
    Frame();
    // The finger is still down, but its touch is dropped for good: no press follows and lifting it
    // brings no release. Only a new touch counts again.
    Registry::RefreshTouch();
    Frame();
    EXPECT_EQ(Seen(mask), "");
    Up({0.2f, 0.5f});
    Frame();
    EXPECT_EQ(Seen(mask), "");
    Down({0.2f, 0.5f});
    Frame();
    EXPECT_EQ(Seen(mask), "trigger press ");
}

class ColliderTouchTest : public TouchTest {
protected:
    static constexpr Vector2 kOnIt{0.5f, 0.5f};
    static constexpr Vector2 kBeside{0.9f, 0.5f};

    // The camera looks at the origin from z = -10, so the middle of the screen, kOnIt, falls on
    // the button there. button_ is initialised before this body runs, though it is declared after
    // camera_.
    ColliderTouchTest() : camera_(engine::SceneObject::Create("camera")->Add<engine::Camera>()) {
        camera_->orthographic = true;
        camera_->object().transform().SetLocalPosition({0.0f, 0.0f, -10.0f});
        button_->Add<engine::SpriteRenderer>();
        button_->Add<engine::BoxCollider2D>()->SetSize({2.0f, 2.0f});
    }

    engine::Camera* camera_;
    engine::SceneObject* button_ = engine::SceneObject::Create("button");
};

TEST_F(ColliderTouchTest, CollidersAreTouchedThroughTheCameraOfTheirMaking) {
    auto* flat = button_->Get<engine::Collider2D>();
    auto* solid = engine::SceneObject::Create("solid")->Add<engine::BoxCollider>();
    solid->SetSize({2.0f, 2.0f, 2.0f});
    // Stands between the camera and `solid`, and must not keep `solid` from being hit.
    auto* nearer = engine::SceneObject::Create("nearer")->Add<engine::BoxCollider>();
    nearer->SetSize({4.0f, 4.0f, 1.0f});
    nearer->object().transform().SetLocalPosition({0.0f, 0.0f, -5.0f});

    // An area keeps the camera that was set when it was registered. This one had none, so it
    // answers no everywhere even though it is reversed, and setting the cameras later does not
    // change that.
    const auto* without_camera = Registry::RegistInputData2D(HOME, flat, true);
    Registry::SetCamera2D(camera_);
    Registry::SetCamera3D(camera_);
    EXPECT_FALSE(without_camera->CheckArea(kOnIt));
    EXPECT_FALSE(without_camera->CheckArea(kBeside));
    for (const bool is_reverse : {false, true}) {
        for (const auto* area : {Registry::RegistInputData2D(HOME, flat, is_reverse),
                                 Registry::RegistInputData3D(HOME, solid, is_reverse)}) {
            EXPECT_EQ(area->CheckArea(kOnIt), !is_reverse);
            EXPECT_EQ(area->CheckArea(kBeside), is_reverse);
        }
    }
    const auto* area = Registry::RegistInputData2D(HOME, flat, false);
    // An inactive object cannot be hit.
    button_->SetActive(false);
    EXPECT_FALSE(area->CheckArea(kOnIt));
}

TEST_F(ColliderTouchTest, AButtonIsGreyWhilePressedAndClickedOnce) {
    // Has to come before RegistInputCheck, as the button's area takes its camera at registration.
    Registry::SetCamera2D(camera_);
    ButtonControl button(HOME);
    button.SetObject(button_);
    // The colour and the click are read after GameUpdate, which works from the touch states that
    // Frame has just settled.
    const auto frame = [&] {
        Frame();
        button.GameUpdate(true);
        const bool is_grey = button_->Get<engine::SpriteRenderer>()->color == engine::Color::FromText("#808080");
        return std::string(is_grey ? "grey" : "white") + (button._IsRelease ? " clicked" : "");
    };
    Down(kOnIt);
    EXPECT_EQ(frame(), "white");  // nothing is registered yet
    // Ends the early touch, so that the press below is a new one that begins on the registered
    // button.
    Up(kOnIt);
    frame();

    button.RegistInputCheck();
    Down(kOnIt);
    EXPECT_EQ(frame(), "grey");
    // Grey follows the finger: it goes when the finger slides off and returns when it slides back,
    // since the touch still belongs to the button.
    Move(kBeside);
    EXPECT_EQ(frame(), "white");
    Move(kOnIt);
    EXPECT_EQ(frame(), "grey");
    Up(kOnIt);
    EXPECT_EQ(frame(), "white clicked");
    // The click lasts for one frame.
    EXPECT_EQ(frame(), "white");

    Down(kOnIt);
    frame();
    // Lifting the finger beside the button gives no click, although the touch began on it.
    Up(kBeside);
    EXPECT_EQ(frame(), "white");

    // Down and up between two frames: finger and mouse click alike.
    Down(kOnIt);
    Up(kOnIt);
    // A press and release within one frame are spread over two, so the button is grey for a frame
    // before the click and a quick tap is not lost.
    EXPECT_EQ(frame(), "grey");
    EXPECT_EQ(frame(), "white clicked");
    feed::MoveMouse(Pixel(kOnIt));
    feed::SetMouseButton(engine::input::MouseButton::Left, true);
    feed::SetMouseButton(engine::input::MouseButton::Left, false);
    EXPECT_EQ(frame(), "grey");
    EXPECT_EQ(frame(), "white clicked");
    EXPECT_EQ(frame(), "white");

    button.CleanUp();
    // CleanUp leaves the input area in place; it takes RemoveInputCheck to drop it.
    EXPECT_TRUE(button._InputCheck);
    button.RemoveInputCheck();
    EXPECT_FALSE(button._InputCheck);
}

}  // namespace
}  // namespace Game::Common
