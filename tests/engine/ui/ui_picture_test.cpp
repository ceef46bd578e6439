/*
 * Builds two full screens and hands a picture of each to ExpectPicture under a name, which is the
 * one check each test makes. The first fills four panels with text in several scripts and
 * alignments. The second lays a canvas with a dark layer and a window of controls over a scene
 * seen by a camera. Canvas places count from the middle of the parent, on an area of 1024 by 576
 * units.
 */
#include "engine/device/texts.h"
#include "engine/picture/camera.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/create.h"
#include "engine/ui/text_mesh.h"
#include "tests/support/pictures.h"
#include "tests/support/run_test.h"

namespace engine::ui {
namespace {

struct UiPictureTest : RunTest {
    SceneObject* canvas = &MakeCanvas(*SceneObject::Create("canvas"), 10)->object();
};

TEST_F(UiPictureTest, TextInFourScripts) {
    const struct {
        const char* text;
        TextStyle style;
    } kCases[] = {
        {"A menina e seus gatos não têm pressa. Девочка и её кошки никуда не спешат.", {}},
        {"女の子と猫たちは、「急がない」と言いながら骨のかたちの鍵を直しています。", {.align = Align::Centre}},
        {"소녀와 고양이들은 서두르지 않고 열쇠를 고치고 있어요.", {.align = Align::Right}},
        {"女孩和貓咪們不急著走，她們正在修理那把骨頭形狀的鑰匙。", {.vertical_align = VerticalAlign::Bottom}},
    };
    for (int i = 0; i < 4; ++i) {
        const auto& c = kCases[i];
        // Even cases go left and the first two go up, so case 1 lands at (256, 144), upper right.
        // A panel of 480 by 256 in a quarter of 512 by 288 leaves 16 units free on each side.
        const Vector2 place = {i % 2 == 0 ? -256.0f : 256.0f, i < 2 ? 144.0f : -144.0f};
        const Image* panel = CreateImage("panel", canvas, place, {480.0f, 256.0f}, Color::FromText("#f4ead8"));
        Text* text = CreateText("text", &panel->object(), {}, {440.0f, 220.0f}, c.text);
        // This replaces the whole style, so the size must be set after it or it would be lost.
        text->style = c.style;
        text->style.size = 32.0f;
    }
    texts::SelectLocale("ja");
    ExpectPicture(picture::TakePicture(), "text_in_four_scripts");
}

TEST_F(UiPictureTest, ACanvasOverTheScene) {
    auto* camera = SceneObject::Create("camera")->Add<Camera>();
    camera->orthographic = true;
    // This is half the height of the view: 5.76 units over 576 pixels make 100 pixels a unit.
    camera->orthographic_size = 2.88f;
    camera->background = Color::FromText("#5a8f6a");
    camera->object().transform().SetPosition({0.0f, 0.0f, -10.0f});
    const auto white = std::make_shared<Texture>("white", 1, 1, [] {
        // The namespace is needed, since a plain Image in here is the canvas element and not the
        // pixel buffer.
        engine::Image image(1, 1);
        image.pixels.assign(4, 255);
        return image;
    });
    auto* sprite = SceneObject::Create("sprite")->Add<SpriteRenderer>();
    sprite->sprite = std::make_shared<Sprite>("white", white, Rect{0.0f, 0.0f, 1.0f, 1.0f});
    sprite->color = Color::FromText("#d06040");
    sprite->object().transform().SetLocalPosition({-3.2f, 0.0f});
    sprite->object().transform().SetLocalScale({300.0f, 300.0f, 1.0f});
    auto* sign = SceneObject::Create("sign")->Add<TextMesh>();
    sign->text = "Behind";
    // At z -1 the sign is nearer to the camera at -10 than the sprite at 0.
    sign->object().transform().SetLocalPosition({-3.0f, 2.2f, -1.0f});

    // A dark layer with a hole over the sprite's corner.
    Image* dark = CreateImage("dark", canvas, {}, {1024.0f, 576.0f}, {0.0f, 0.0f, 0.0f, 0.6f});
    dark->sprite = std::make_shared<Sprite>("hole",
                                            std::make_shared<Texture>("hole", 16, 9,
                                                                      [] {
                                                                          engine::Image image(16, 9);
                                                                          for (int x = 1; x < 4; ++x) {
                                                                              // Four bytes a texel, the last one alpha: x = 1 in
                                                                              // row 4 is byte (64 + 1) * 4 + 3 = 263. Row 4 is the
                                                                              // middle of nine. Spread over 1024 by 576 units a
                                                                              // texel covers 64 by 64, so the marked strip runs
                                                                              // from 64 to 256 across.
                                                                              image.pixels[(4 * 16 + x) * 4 + 3] = 255;
                                                                          }
                                                                          return image;
                                                                      }),
                                            Rect{0.0f, 0.0f, 16.0f, 9.0f});
    dark->material = std::make_shared<Material>("hole", Shader::Hole);

    SceneObject* window =
        &CreateImage("window", canvas, {100.0f, 0.0f}, {560.0f, 420.0f}, {1.0f, 0.96f, 0.88f, 0.95f})->object();
    CreateText("title", window, {0.0f, 170.0f}, {500.0f, 50.0f}, "Options", 36.0f);
    CreateSlider("slider", window, {-120.0f, 110.0f}, {260.0f, 16.0f})->SetValue(0.7f);
    CreateToggle("toggle", window, {60.0f, 110.0f}, {30.0f, 30.0f})->SetOn(true);
    CreateButton("ok", window, {180.0f, -170.0f}, {140.0f, 44.0f}, "OK", Color::FromText("#ffb050"));
    CreateButton("faded", window, {62.0f, -170.0f}, {90.0f, 44.0f}, "Later", Color::FromText("#ffb050"))
        ->object()
        .Add<CanvasGroup>()
        ->alpha = 0.4f;
    CreateInputField("age", window, {180.0f, -60.0f}, {140.0f, 36.0f}, "Age")->SetValue("15");
    Dropdown* dropdown = CreateDropdown("country", window, {180.0f, 110.0f}, {140.0f, 36.0f});
    dropdown->SetOptions({"France", "Spain", "Italy"});
    ScrollView* view = CreateScrollView("view", window, {-120.0f, -40.0f}, {270.0f, 220.0f});
    auto* grid = view->Content()->Add<GridLayout>();
    grid->cell_size = {80.0f, 80.0f};
    grid->spacing = grid->margin = {5.0f, 5.0f};
    // At most three cells of 80 fit into a width of 270, so twelve need at least four lines, 320
    // units or more. The view is 220 high, so there is something to scroll. The colours run from
    // red to blue, which tells the lines apart.
    for (int i = 0; i < 12; ++i) {
        const float part = static_cast<float>(i) / 11.0f;
        CreateButton("cell", view->Content(), {}, {}, std::to_string(i + 1), {1.0f - part, 0.8f, part, 1.0f});
    }
    // One step runs with the finished window before it is scrolled and the list opened, and
    // another after, so that both changes are in the picture.
    Step();
    view->SetPosition(0.4f);
    dropdown->Open();
    Step();
    ExpectPicture(picture::TakePicture(), "canvas_over_scene");
}

}  // namespace
}  // namespace engine::ui
