/*
 * Runs canvas elements the way a player meets them: touches and typed text are fed to the input,
 * Step lets a frame handle them, and the test reads what the elements did. Buttons write their
 * names into a shared diary, which TakeDiary empties, so each check sees just what happened since
 * the one before. Layout is checked in pixels against a reference of 1024 by 576 units. Line
 * breaking is tested by plain calls, without input or frames.
 */
#include <gmock/gmock.h>

#include "engine/device/device.h"
#include "engine/device/texts.h"
#include "engine/input/input.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/camera.h"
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
    // Touches reach the elements through this module. A test below destroys it and then expects a
    // tap to do nothing.
    UiTest() { SceneObject::Create("EventSystem")->Add<InputModule>(); }

    void SetScreen(int width, int height) {
        device::Data().screen_width = width;
        device::Data().screen_height = height;
    }

    // Moves a finger along the points, one step each, and lifts it.
    void Drag(std::initializer_list<Vector2> points) {
        // The list must hold at least one point, since the first is read unchecked. One step
        // follows the touch, one each move and one the release, so three points take four steps.
        // The finger lifts at the last point.
        const Vector2* last = points.begin();
        input::feed::TouchDown(1, *last);
        Step();
        for (; last + 1 != points.end(); Step()) {
            input::feed::TouchMove(1, *++last);
        }
        input::feed::TouchUp(1, *last);
        Step();
    }
    // With one point there is no move: touch, step, release, step.
    void Tap(Vector2 point) { Drag({point}); }

    // A button that writes its name into the diary.
    Button* AddButton(const std::string& name, SceneObject* parent, Vector2 place = {}, Vector2 size = {100, 100}) {
        Button* button = CreateButton(name, parent, place, size, name);
        // The name is captured by value, because the handler runs long after this call has
        // returned.
        button->clicked.Add([this, name] { diary_.push_back(name); });
        return button;
    }
    std::vector<std::string> TakeDiary() { return std::exchange(diary_, {}); }

    std::vector<std::string> diary_;
    SceneObject* canvas_ = &MakeCanvas(*SceneObject::Create("canvas"), 10)->object();
};

TEST_F(UiTest, RectanglesHangOnTheirParents) {
    // Width allows 2048 / 1024 = 2 pixels a unit and height 1536 / 576 = 2.67, and the smaller one
    // counts. The panel's centre is then (1024 + 200, 768 + 100) = (1224, 868) and its lower left
    // corner (824, 668).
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
    // The second case hangs on the lower left corner: 824 + 2 * 5 = 834 and 668 + 2 * 5 = 678. The
    // fourth is stretched with the panel, so its size is what the offsets leave: 400 - 20 = 380 by
    // 200 - 40 = 160.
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
        EXPECT_EQ(rect.ScreenPosition(), c.pixel);
    }

    // What code makes on the fly covers the middle of its parent.
    SceneObject* flash = SceneObject::Create("flash", canvas_);
    flash->Add<Image>()->rect().SetSize({1024.0f, 576.0f});
    EXPECT_EQ(RectOf(*flash).ScreenPosition(), (Vector2{1024.0f, 768.0f}));
    EXPECT_EQ(RectOf(*flash).ScreenArea().width, 2048.0f);

    // Another screen counts at once, also below an object that is no element itself.
    SceneObject* group = SceneObject::Create("group", canvas_, Keep::Local);
    const Image* inner = CreateImage("inner", group, {10.0f, 20.0f}, {30.0f, 30.0f});
    SetScreen(1024, 576);
    // Now a pixel is a unit and the middle is (512, 288), so (10, 20) lands at (522, 308). No step
    // lies between, as the area is worked out when asked for. The transform below is read after a
    // step.
    EXPECT_EQ(inner->rect().ScreenPosition(), (Vector2{522.0f, 308.0f}));
    Step();
    EXPECT_EQ(panel->transform().Position(), (Vector3{612.0f, 338.0f}));
    panel->transform().SetLocalPosition({0.0f, 40.0f});  // as a window that slides in
    EXPECT_EQ(RectOf(*panel).Position(), (Vector2{0.0f, 40.0f}));
    // The centre is at 288 + 40 = 328, and half the height of 200 below it is 228.
    EXPECT_EQ(RectOf(*panel).ScreenArea().y, 228.0f);
}

constexpr Vector2 kCentre{512.0f, 288.0f};

TEST_F(UiTest, OnlyTheForemostElementTakesAClick) {
    AddButton("back", canvas_);
    SceneObject* front_canvas = &MakeCanvas(*SceneObject::Create("front canvas"), 20)->object();
    AddButton("front", front_canvas);
    // Moved by 30 it still covers the middle, as it reaches 50 to each side. Being made after
    // "front" it lies above it.
    Button* later = AddButton("later", front_canvas, {30.0f, 0.0f});
    Text* label = CreateText("label", front_canvas, {}, {1024.0f, 576.0f}, "over everything, takes nothing");
    // The other cases rest on this: the label is the last made and covers the whole screen, so it
    // would swallow each tap if it took the pointer.
    ASSERT_FALSE(label->takes_pointer);

    const struct {
        const char* what;
        std::function<void(bool)> change;
        std::vector<std::string> clicked;
    } kCases[] = {
        {"as made", [](bool) {}, {"later"}},
        {"the later one hidden", [&](bool on) { later->object().SetActive(!on); }, {"front"}},
        {"the later one moved away",
         [&](bool on) {
             RectOf(later->object()).SetPosition({on ? 300.0f : 30.0f, 0.0f});
         },
         {"front"}},
        {"a disabled button still covers", [&](bool on) { later->SetEnabled(!on); }, {}},
        {"the canvas disabled", [&](bool on) { front_canvas->Get<Canvas>()->SetEnabled(!on); }, {"back"}},
        {"the canvas takes no events", [&](bool on) { front_canvas->Get<PointerCaster>()->SetEnabled(!on); }, {"back"}},
        {"the order changed", [&](bool on) { front_canvas->Get<Canvas>()->SetSortingOrder(on ? 5 : 20); }, {"back"}},
    };
    for (const auto& c : kCases) {
        c.change(true);
        Tap(kCentre);
        EXPECT_EQ(TakeDiary(), c.clicked) << c.what;
        // Undoes the change, so that each case starts from the same scene.
        c.change(false);
    }

    DestroyNow(world::FindFirst<InputModule>());
    Tap(kCentre);
    EXPECT_THAT(TakeDiary(), IsEmpty());
}

TEST_F(UiTest, APressEndsInAClickOnlyOverItsElement) {
    Button* button = AddButton("button", canvas_);
    // The button reaches 50 from its centre, so a finger lifted at 40 is still on it and one
    // lifted at 80 is not.
    Drag({kCentre, kCentre + Vector2{40.0f, 0.0f}});
    EXPECT_THAT(TakeDiary(), ElementsAre("button"));
    Drag({kCentre, kCentre + Vector2{80.0f, 0.0f}});
    EXPECT_THAT(TakeDiary(), IsEmpty());

    // A touch that begins and ends between two frames, and a button that goes with its own click.
    button->clicked.Add([button] { DestroyNow(&button->object()); });
    // Both are fed before any step, so the press and the release wait for the same frame and
    // neither may be lost.
    input::feed::TouchDown(1, kCentre);
    input::feed::TouchUp(1, kCentre);
    Step(2);
    EXPECT_THAT(TakeDiary(), ElementsAre("button"));
    Tap(kCentre);
    EXPECT_THAT(TakeDiary(), IsEmpty());
}

// Sits on the slider's own object and counts releases, to show that the slider's handling does not
// keep them from other components.
struct ReleaseWatcher : Component, PointerUpHandler {
    int releases = 0;
    void OnPointerUp(const PointerEvent&) override { ++releases; }
};

TEST_F(UiTest, ASliderFollowsTheFinger) {
    Slider* slider = CreateSlider("slider", canvas_, {}, {200.0f, 20.0f});
    auto* watcher = slider->object().Add<ReleaseWatcher>();
    std::vector<float> values;
    slider->changed.Add([&](float value) { values.push_back(value); });
    slider->SetValue(0.5f);
    // Setting the same value again reports nothing, so 0.5 stands once at the head of the list.
    slider->SetValue(0.5f);
    // The slider is 200 wide, so 50 right of its centre is (100 + 50) / 200 = 0.75. The last point
    // is far off to the left and above, yet the drag still counts and the value is held at 0. The
    // release there also reaches the slider.
    Drag({kCentre + Vector2{50.0f, 0.0f}, kCentre, kCentre + Vector2{-400.0f, 100.0f}});
    EXPECT_THAT(values, ElementsAre(0.5f, 0.75f, 0.5f, 0.0f));
    EXPECT_EQ(watcher->releases, 1);
}

TEST_F(UiTest, AScrolledListStillTakesClicks) {
    ScrollView* view = CreateScrollView("view", canvas_, {}, {210.0f, 100.0f});
    auto* grid = view->Content()->Add<GridLayout>();
    grid->cell_size = {100.0f, 50.0f};
    for (int i = 0; i < 10; ++i) {
        AddButton(std::to_string(i), view->Content());
    }
    // Two columns and five lines, two of them visible.
    EXPECT_EQ(RectOf(*view->Content()).Size(), (Vector2{200.0f, 250.0f}));
    // The view reaches 50 up and down, so its second line lies between -50 and 0. On the right
    // that is button 1 * 2 + 1 = 3.
    const Vector2 second_line_right = kCentre + Vector2{40.0f, -25.0f};
    Tap(second_line_right);
    EXPECT_THAT(TakeDiary(), ElementsAre("3"));

    // A drag over 50 units scrolls by one line and must not click. The last point comes twice, so
    // the finger rests for a step before it lifts.
    Drag({second_line_right, second_line_right + Vector2{0.0f, 50.0f}, second_line_right + Vector2{0.0f, 50.0f}});
    EXPECT_THAT(TakeDiary(), IsEmpty());
    Tap(second_line_right);
    EXPECT_THAT(TakeDiary(), ElementsAre("5"));
    Tap(kCentre + Vector2{40.0f, 75.0f});  // the first line is there, outside the view
    EXPECT_THAT(TakeDiary(), IsEmpty());

    auto* bar = view->object().GetInTree<ScrollBar>();
    // The content is 250 high and the view 100, so 150 can be scrolled. After 50 the bar stands at
    // 1 - 50 / 150 = 2/3, as 1 is the top and 0 the bottom.
    EXPECT_NEAR(bar->Value(), 2.0f / 3.0f, 0.001f);
    view->SetPosition(0.0f);
    Step();
    EXPECT_EQ(bar->Value(), 0.0f);
    bar->SetValue(1.0f);
    EXPECT_EQ(view->Position(), 1.0f);
    Tap(second_line_right);
    EXPECT_THAT(TakeDiary(), ElementsAre("3"));

    // Without button 0 the fourth place holds button 4.
    view->Content()->Child(0)->SetActive(false);  // the others close up
    Tap(second_line_right);
    EXPECT_THAT(TakeDiary(), ElementsAre("4"));
}

TEST_F(UiTest, ADropdownOffersItsOptions) {
    Dropdown* dropdown = CreateDropdown("dropdown", canvas_, {}, {200.0f, 40.0f});
    // Lies under the opened list. Its name must not appear in the diary, which shows that the list
    // takes the tap meant for the second line.
    AddButton("below", canvas_, {0.0f, -60.0f});
    dropdown->changed.Add([&](int index) { diary_.push_back(std::to_string(index)); });
    dropdown->SetOptions({"France", "Spain", "Italy"});
    EXPECT_EQ(dropdown->object().FindBelow("Label")->Get<Text>()->text, "France");

    Tap(kCentre);
    EXPECT_TRUE(dropdown->IsOpen());
    // The list starts at the field's lower edge, at -20. With lines of 40 the second one runs from
    // -60 to -100.
    Tap(kCentre + Vector2{0.0f, -80.0f});  // the second line of the list
    EXPECT_FALSE(dropdown->IsOpen());
    EXPECT_EQ(dropdown->SelectedText(), "Spain");
    Tap(kCentre);
    // A tap elsewhere closes the list without a choice, so "1" stays the one entry.
    Tap({10.0f, 10.0f});
    EXPECT_FALSE(dropdown->IsOpen());
    EXPECT_THAT(TakeDiary(), ElementsAre("1"));
    SetScreen(320, 180);
    Tap({160.0f, 90.0f});
    EXPECT_TRUE(dropdown->IsOpen());
    Tap({5.0f, 5.0f});
    EXPECT_FALSE(dropdown->IsOpen());
    // The index was 1, which the new list of one option does not have, so it goes back to 0.
    dropdown->SetOptions({"Peru"});
    EXPECT_EQ(dropdown->Index(), 0);
}

TEST_F(UiTest, WhatIsTypedStandsInTheField) {
    InputField* field = CreateInputField("field", canvas_, {}, {200.0f, 40.0f}, "age");
    // Counts characters, not bytes: "aé猫" takes six bytes in UTF-8 but leaves room for one more.
    field->most_characters = 4;
    const Text* text = field->object().FindBelow("Text")->Get<Text>();
    const auto type = [&](const char* typed) {
        input::feed::TypeText(typed);
        Step();
        return text->text;
    };
    EXPECT_EQ(type("1"), "");  // nobody has asked for it
    Tap(kCentre);
    EXPECT_EQ(type("aé猫"), "aé猫");
    // Two are taken off the end, leaving "a", then 1, 2 and 3 fill the field and the rest is
    // dropped.
    EXPECT_EQ(type("\b\b12345"), "a123");
    EXPECT_EQ(type("\x1c\x1c\b"), "a23");         // two to the left
    EXPECT_EQ(type("é!"), "aé23");                // full
    // The backspace at the start does nothing. Then the character ahead goes twice: first the a,
    // then, one step to the right, the 2.
    EXPECT_EQ(type("\x1e\b\x7f\x1d\x7f"), "é3");  // home, and one to the right
    // The literal is split because a hex escape takes all hex digits that follow, so the 4 would
    // become part of it. The move to the right at the end of the text does nothing.
    EXPECT_EQ(type("\x1f\x1d"
                   "4"),
              "é34");
    EXPECT_EQ(type("\n"), "é34");
    EXPECT_FALSE(field->IsTyping());
    Tap(kCentre);
    Tap({10.0f, 10.0f});
    EXPECT_FALSE(field->IsTyping());
}

TEST_F(UiTest, TheCursorStandsWhereALongTextIsMended) {
    InputField* field = CreateInputField("field", canvas_, {}, {200.0f, 40.0f}, "");
    field->SetValue("000000000000000X000000000000000");
    const Text* text = field->object().FindBelow("Text")->Get<Text>();
    // If the text fitted at full size, the check below would not show that the caret follows the
    // shrunken letters.
    ASSERT_LT(text->Lines().size, text->style.size);  // drawn smaller, to fit
    Tap(kCentre);
    input::feed::TypeText("\x1e" + std::string(16, '\x1d'));  // home, and behind the X
    Step();
    // The X is the 16th of 31 characters of about the same width, so its end lies near 16/31 of
    // the line. The 3 pixels of tolerance take up the difference.
    const float end_of_x = text->rect().ScreenArea().x + text->Lines().width * 16.0f / 31.0f;
    EXPECT_NEAR(RectOf(*field->object().FindBelow("Caret")).ScreenArea().Centre().x, end_of_x, 3.0f);
    input::feed::TypeText("\b8");
    Step();
    EXPECT_EQ(field->Value(), "0000000000000008000000000000000");
}

TEST_F(UiTest, CollidersTakeEventsBehindTheCanvases) {
    SceneObject* camera_object = SceneObject::Create("camera");
    camera_object->transform().SetLocalPosition({0.0f, 0.0f, -10.0f});
    auto* camera = camera_object->Add<Camera>();
    camera->orthographic = true;
    // With 5.76 units over 576 pixels a unit is 100 pixels, so doors at x = 1 stand 100 right of
    // the middle.
    camera->orthographic_size = 2.88f;
    std::vector<Button*> doors;
    // The camera looks from z -10, so the second door, at -0.5, is the nearer one and takes the
    // tap while both are seen.
    for (const float z : {0.0f, -0.5f}) {
        SceneObject* door = SceneObject::Create("door " + std::to_string(doors.size()));
        door->transform().SetLocalPosition({1.0f, 0.0f, z});
        door->Add<BoxCollider2D>();
        doors.push_back(door->Add<Button>());
        doors.back()->clicked.Add([this, door] { diary_.push_back(door->name()); });
    }
    const Vector2 door = kCentre + Vector2{100.0f, 0.0f};
    Tap(door);
    EXPECT_THAT(TakeDiary(), IsEmpty());
    // Colliders get no events until the camera carries a caster, so the tap before this one finds
    // nothing.
    camera_object->Add<PointerCaster>();
    Tap(door);
    EXPECT_THAT(TakeDiary(), ElementsAre("door 1"));
    doors[1]->object().SetLayer(3);
    // The nearer door is now on layer 3, which the camera leaves out, so the tap goes through to
    // the one behind it.
    camera->layers = LayerBit(0);
    Tap(door);
    EXPECT_THAT(TakeDiary(), ElementsAre("door 0"));
    AddButton("button", canvas_, {100.0f, 0.0f});
    Tap(door);
    EXPECT_THAT(TakeDiary(), ElementsAre("button"));
}

TEST_F(UiTest, ABoundTextFollowsItsKeyAndTheLocale) {
    static constexpr texts::Text kEnglish[] = {{"CommonOK", "OK"}, {"CommonNo", "No"}};
    // There is no "CommonOK" here, so the key is changed to "CommonNo" before this locale is
    // chosen.
    static constexpr texts::Text kJapanese[] = {{"CommonNo", "いいえ"}};
    texts::AddTable("en", kEnglish);
    texts::AddTable("ja", kJapanese);

    Text* text = CreateText("text", canvas_, {}, {200.0f, 40.0f}, "");
    text->object().SetActive(false);
    auto* binding = text->object().Add<LocalizedText>();
    binding->SetKey("CommonOK");
    EXPECT_EQ(text->text, "OK");  // also while it is hidden
    text->object().SetActive(true);
    binding->SetKey("CommonNo");
    EXPECT_EQ(text->text, "No");
    texts::SelectLocale("ja");
    EXPECT_EQ(text->text, "いいえ");
    // With the binding gone the text belongs to the caller again, and the change of locale below
    // must leave it alone.
    DestroyNow(binding);
    text->text = "mine";
    texts::SelectLocale("en");
    EXPECT_EQ(text->text, "mine");
}

TEST_F(UiTest, LinesBreakWhereTheScriptAllows) {
    const struct {
        const char* text;
        // A width of 0 means no limit, so that text breaks just at its own line ends.
        float width;  // in characters of Han
        std::vector<std::string> lines;
        // Left fills each line as far as it goes. Centre evens the lines out, so the same sentence
        // breaks after "sleep" and not after "the", and a word too long for the width is kept
        // whole.
        Align align = Align::Left;
    } kCases[] = {
        {"", 5, {}},
        {"one\n\ntwo", 0, {"one", "", "two"}},
        {"the cat sleeps", 4, {"the cat", "sleeps"}},
        {"unbreakable", 3, {"unbre", "akabl", "e"}},
        {"猫が寝ています。", 4, {"猫が寝て", "います。"}},
        {"猫がいます。", 5, {"猫がいま", "す。"}},  // a stop never begins a line
        {"고양이가 자고 있어요", 5, {"고양이가", "자고 있어요"}},
        {"the cats sleep in the sun", 10, {"the cats sleep in the", "sun"}},
        {"the cats sleep in the sun", 10, {"the cats sleep", "in the sun"}, Align::Centre},
        {"a unbreakable b", 6, {"a", "unbreakable", "b"}, Align::Centre},  // words stay whole
    };
    for (const auto& c : kCases) {
        // A Han character is as wide as the font size, so a width of 5 becomes 5 * 20 = 100 units.
        EXPECT_EQ(BreakLines(c.text, {.size = 20.0f, .align = c.align}, c.width * 20.0f).lines, c.lines) << c.text;
    }
}

}  // namespace
}  // namespace engine::ui
