/*
 * Checks where canvas rectangles end up on the screen for given anchors, pivots and offsets, and
 * that they follow a new screen size and a move made through the transform. Expected places are in
 * pixels, with the canvas scaled from a reference of 1024 by 576 units. The fixture also has
 * helpers that feed touches, a step after each.
 */
#include <gmock/gmock.h>

#include "engine/device/device.h"
#include "engine/device/texts.h"
#include "engine/input/input.h"
#include "engine/scene/scene.h"
#include "engine/ui/create.h"
#include "engine/ui/localized_text.h"
#include "tests/support/run_test.h"

namespace engine::ui {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class UiTest : public RunTest {
protected:
    UiTest() { SceneObject::Create("EventSystem")->Add<InputModule>(); }

    void SetScreen(int width, int height) {
        device::Data().screen_width = width;
        device::Data().screen_height = height;
    }

    // Moves a finger along the points, one step each, and lifts it.
    void Drag(std::initializer_list<Vector2> points) {
        // The list must not be empty, as its first point is read unchecked. Each move is followed
        // by a step, and the finger lifts where it last was.
        const Vector2* last = points.begin();
        input::feed::TouchDown(1, *last);
        Step();
        for (; last + 1 != points.end(); Step()) {
            input::feed::TouchMove(1, *++last);
        }
        input::feed::TouchUp(1, *last);
        Step();
    }
    void Tap(Vector2 point) { Drag({point}); }

    SceneObject* canvas_ = &MakeCanvas(*SceneObject::Create("canvas"), 10)->object();
};

TEST_F(UiTest, RectanglesHangOnTheirParents) {
    SetScreen(2048, 1536);  // two pixels a unit, higher than the reference
    SceneObject* panel = &CreateImage("panel", canvas_, {100.0f, 50.0f}, {400.0f, 200.0f})->object();
    const struct {
        Vector2 anchor_min, anchor_max, pivot, offset_min, offset_max;
        Vector2 size, pixel;  // of the pivot
    } kCases[] = {
        {{0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 0.5f}, {-10, -10}, {10, 10}, {20, 20}, {1224, 868}},
        {{0, 0}, {0, 0}, {0, 0}, {5, 5}, {25, 15}, {20, 10}, {834, 678}},
        {{1, 1}, {1, 1}, {0, 0}, {-20, -10}, {0, 0}, {20, 10}, {1584, 1048}},
        {{0, 0}, {1, 1}, {0.5f, 0.5f}, {10, 20}, {-10, -20}, {380, 160}, {1224, 868}},
        {{0, 1}, {1, 1}, {0.5f, 1}, {0, -50}, {0, 0}, {400, 50}, {1224, 1068}},
    };
    // At two pixels a unit the panel's upper right corner is (1624, 1068). The third case starts
    // 20 left and 10 below it, so its pivot is at 1624 - 40 = 1584 and 1068 - 20 = 1048.
    for (const auto& c : kCases) {
        SceneObject* object = SceneObject::Create("element", panel, Keep::Local);
        object->SetActive(false);  // a hidden element is asked like any other
        LayoutRect& rect = RectOf(*object);
        rect.SetPivot(c.pivot);
        rect.SetAnchors(c.anchor_min, c.anchor_max);
        rect.SetOffsets(c.offset_min, c.offset_max);
        EXPECT_EQ(rect.Size(), c.size);
        EXPECT_EQ(rect.OffsetMin(), c.offset_min);
        EXPECT_EQ(rect.OffsetMax(), c.offset_max);
        EXPECT_EQ(object->transform().Position().xy(), c.pixel);
    }

    SetScreen(1024, 576);
    // The panel's transform takes its new place with the step: 512 + 100 and 288 + 50 at one pixel
    // a unit.
    Step();
    EXPECT_EQ(panel->transform().Position(), (Vector3{612.0f, 338.0f}));
    panel->transform().SetLocalPosition({0.0f, 40.0f});  // as a window that slides in
    EXPECT_EQ(RectOf(*panel).Position(), (Vector2{0.0f, 40.0f}));
    // The centre is now at 288 + 40 = 328 and the panel is 200 high, so its lower edge is at 228.
    EXPECT_EQ(RectOf(*panel).ScreenArea().y, 228.0f);
}

}  // namespace
}  // namespace engine::ui
