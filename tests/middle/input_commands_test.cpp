/*
 * Tests how input commands combine their modules, and how touches turn into drags, swipes and
 * presses on objects. Frame() runs an engine step and then the input update, so whatever a test
 * has fed or changed before the call shows in commands and modules after it. Two tests take their
 * input from Fixed modules with set answers, the other two from touches fed in pixels.
 */
#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/canvas.h"
#include "middle/input/commands/area_modules.h"
#include "middle/input/commands/movement_modules.h"
#include "middle/input/input_upper_master.h"
#include "tests/support/run_test.h"

namespace kvatMiddle::Input {
namespace {

using Code::eKVATINPUTDIRECTION;
using Code::eKVATINPUTMODE;
using Code::eKVATTOUCHCODE;
using engine::SceneObject;
using engine::Vector2;
using testing::FloatNear;
namespace feed = engine::input::feed;

// A module that answers what the test says, and counts how often it is asked.
struct Fixed final : InputCmdModule {
    explicit Fixed(float value) : value(value) {}
    // The limit is exclusive: 0.9 counts as pressed, 0.25 doesn't. Both kinds of question raise
    // the same counter.
    bool ModuleUpdate_Bool() override { return ++asked, value > 0.5f; }
    float ModuleUpdate_Float() override { return ++asked, value; }

    float value;
    int asked = 0;
};

class CommandTest : public engine::RunTest {
protected:
    CommandTest() {
        engine::device::Data().target_frame_rate = 30;
        InputUpperMaster::Initialize();
    }
    void Frame() {
        Step();
        InputUpperMaster::InputUpdate();
    }
    static std::shared_ptr<FloatCommand> Value(float value) {
        return std::make_shared<FloatCommand>(CmdModules{std::make_shared<Fixed>(value)});
    }
};

TEST_F(CommandTest, CommandsCombineTheirParts) {
    const auto module = std::make_shared<Fixed>(1.4f);
    const auto held = std::make_shared<BoolCommand>(eKVATBOOLCMDID::Test01, CmdModules{module});
    const auto force = std::make_shared<FloatCommand>(CmdModules{module});
    const auto axis = std::make_shared<AxisCommand>(AxisCommand{{}, Value(0.8f), Value(0.3f)});
    const auto place = std::make_shared<PositionCommand>(PositionCommand{{}, Value(0.25f), Value(0.5f), held});
    InputUpperMaster::AddCommand(held);
    InputUpperMaster::AddCommand(force);
    InputUpperMaster::AddCommand(axis);
    InputUpperMaster::AddCommand(place);
    const auto all = [&] {
        const PositionCmdData& at = place->data;
        return std::vector<float>{
            held->data.value ? 1.0f : 0.0f, force->data.value, axis->data.value, at.trigger ? 1.0f : 0.0f, at.x, at.y};
    };
    using testing::ElementsAre;
    using testing::FloatEq;
    Frame();
    // 1.4 is cut to 1.0 in force, axis is 0.8 - 0.3 = 0.5, and place takes its trigger from held
    // and its position from its own two parts.
    EXPECT_THAT(all(), ElementsAre(1.0f, 1.0f, FloatEq(0.5f), 1.0f, 0.25f, 0.5f));

    module->value = 0.25f;
    force->data.reverse = axis->data.reverse = place->data.reverse = true;
    Frame();
    // Reversed, force gives 1 - 0.25 = 0.75 and axis changes its sign. held itself isn't reversed
    // and falls to false, which place turns into a set trigger; its position is then 1, 1 and not
    // 0.75, 0.5.
    EXPECT_THAT(all(), ElementsAre(0.0f, 0.75f, FloatEq(-0.5f), 1.0f, 1.0f, 1.0f));

    // Disabling wins over reversing: force is still reversed, yet gives 0 and not 1. Neither
    // command asks the module any more.
    held->data.enable = force->data.enable = false;
    module->asked = 0;
    Frame();
    EXPECT_EQ(force->data.value, 0.0f);
    EXPECT_EQ(module->asked, 0);

    // The lookup hands out the address of the command's own data, not a copy, and null for an id
    // that was never added.
    EXPECT_EQ(InputUpperMaster::GetCommand(eKVATBOOLCMDID::Test01), &held->data);
    EXPECT_EQ(InputUpperMaster::GetCommand(eKVATVECTORCMDID::VirtualStick), nullptr);
}

TEST_F(CommandTest, OnlyWhatDecidesIsAsked) {
    const auto off = std::make_shared<Fixed>(0.2f);
    const auto on = std::make_shared<Fixed>(0.9f);
    // off decides the And by itself, so on isn't asked. In the Or below on comes first and
    // decides, so off still has the one question from here.
    EXPECT_FALSE(AndLogicModule({off, on}).ModuleUpdate_Bool());
    EXPECT_EQ(on->asked, 0);
    EXPECT_TRUE(OrLogicModule({on, off}).ModuleUpdate_Bool());
    EXPECT_EQ(off->asked, 1);
    EXPECT_EQ(AndLogicModule({on, off}).ModuleUpdate_Float(), 0.2f);
    EXPECT_EQ(OrLogicModule({off, on}).ModuleUpdate_Float(), 0.9f);
    EXPECT_TRUE(AndLogicModule({}).ModuleUpdate_Bool());
    EXPECT_FALSE(OrLogicModule({}).ModuleUpdate_Bool());
    EXPECT_TRUE(XorLogicModule(on, off).ModuleUpdate_Bool());
}

TEST_F(CommandTest, DragsAndSwipesAreMeasured) {
    struct Case {
        const char* what;
        float from;            // pixels from the left
        float step;            // to the right in each frame
        float pushed, swiped;  // in the end
    };
    // 63 pixels make a centimetre here. The finger moves three times, the last time as it comes
    // up: 3 * 21 = 63 pixels are 1 cm, 3 * 3 = 9 are 0.14 cm. A drag against the direction gives
    // 0, not a negative value. The last case starts right of the middle at 512, which stops the
    // drag module but not the swipe.
    for (const Case& c :
         {Case{"1 cm in three frames", 100.0f, 21.0f, 1.0f, 0.42f}, Case{"half of it", 100.0f, 10.5f, 0.5f, 0.21f},
          Case{"too slow for a swipe", 100.0f, 3.0f, 0.14f, 0.0f}, Case{"to the left", 300.0f, -30.0f, 0.0f, 0.0f},
          Case{"a tap", 300.0f, 0.0f, 0.0f, 0.0f}, Case{"from the right half", 600.0f, 21.0f, 0.0f, 0.42f}}) {
        SCOPED_TRACE(c.what);
        // Both modules are built anew for each case, because isReleaseKeep lets the drag keep its
        // value when the finger comes up; the result below is read in that very frame.
        TouchStartDistanceCmdModule push(eKVATTOUCHCODE::FINGER_00, eKVATINPUTDIRECTION::RIGHT,
                                         {.max = 1.0f, .isReleaseKeep = true, .isOnlyLeftHalf = true});
        TouchSwipeCmdModule swipe(eKVATTOUCHCODE::FINGER_00, eKVATINPUTDIRECTION::RIGHT);
        float x = c.from;
        const auto frame = [&] {
            Frame();
            return Vector2{push.ModuleUpdate_Float(), swipe.ModuleUpdate_Float()};
        };
        frame();
        feed::TouchDown(1, {x, 100.0f});
        frame();
        for (int i = 0; i < 2; ++i) {
            feed::TouchMove(1, {x += c.step, 100.0f});
            frame();
        }
        feed::TouchUp(1, {x += c.step, 100.0f});
        const Vector2 result = frame();
        EXPECT_THAT(result.x, FloatNear(c.pushed, 0.01f));
        EXPECT_THAT(result.y, FloatNear(c.swiped, 0.01f));
        frame();
    }
}

TEST_F(CommandTest, ObjectsAndElementsArePressed) {
    auto* camera = SceneObject::Create("camera")->Add<engine::Camera>();
    camera->orthographic = true;
    camera->object().transform().SetLocalPosition({0.0f, 0.0f, -10.0f});
    SceneObject* box = SceneObject::Create("box");
    box->transform().SetLocalScale({2.0f, 2.0f, 2.0f});
    auto* canvas = SceneObject::Create("canvas");
    canvas->Add<engine::ui::Canvas>();
    SceneObject* element = SceneObject::Create("element", canvas, engine::Keep::Local);
    // With its pivot in the lower left corner the element spreads 100 pixels to the right and up
    // from the middle of the screen.
    engine::ui::RectOf(*element).SetPivot({0.0f, 0.0f});
    engine::ui::RectOf(*element).SetSizeDelta({100.0f, 100.0f});

    // Both cover about a hundred pixels: the box round the middle of the screen, the element right above of it.
    constexpr auto kFinger = eKVATTOUCHCODE::FINGER_00;
    Touch3dObjCmdModule on_box(box, {2.0f, 2.0f, 2.0f}, kFinger);
    // The last argument turns the area round: a finger beside the box counts, but there must be a
    // finger. With none down the answer is false too, as the end of the loop checks.
    Touch3dObjCmdModule beside_box(box, {2.0f, 2.0f, 2.0f}, kFinger, eKVATINPUTMODE::PRESS, true);
    TouchUiObjCmdModule on_element(element, kFinger);
    struct Case {
        Vector2 offset;
        bool is_on_box, is_on_element;
    };
    // 50 pixels from the middle is still on the box, 95 isn't. The element begins at the middle,
    // so (50, 50) lies on both and (-95, 0) on neither.
    for (const Case& c : {Case{{0.0f, -50.0f}, true, false}, Case{{50.0f, 50.0f}, true, true},
                          Case{{95.0f, 95.0f}, false, true}, Case{{-95.0f, 0.0f}, false, false}}) {
        const Vector2 place = Vector2{512.0f, 288.0f} + c.offset;
        feed::TouchDown(1, place);
        Frame();
        EXPECT_EQ(on_box.ModuleUpdate_Bool(), c.is_on_box) << c.offset.x;
        EXPECT_EQ(beside_box.ModuleUpdate_Bool(), !c.is_on_box) << c.offset.x;
        EXPECT_EQ(on_element.ModuleUpdate_Bool(), c.is_on_element) << c.offset.x;
        feed::TouchUp(1, place);
        Frame();
        Frame();
        EXPECT_FALSE(beside_box.ModuleUpdate_Bool());
    }
}

}  // namespace
}  // namespace kvatMiddle::Input
