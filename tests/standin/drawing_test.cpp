#include "standin/drawings/drawing.h"

#include <fstream>

#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "standin/art/pictures.h"
#include "standin/drawings/drawing_files.h"
#include "standin/templates.h"
#include "tests/support/run_test.h"
#include "tests/support/temporary_folder.h"

namespace standin {
namespace {

using engine::Vector2;
using engine::Vector3;
using testing::ElementsAre;
using testing::EndsWith;

class DrawingTest : public engine::RunTest {
protected:
    DrawingTest() {
        Write("drawings/palette.svg", R"(<rect id="color_ink" fill="#000000"/><rect id="color_paper" fill="#ffffff"/>
                                         <rect id="color_red" fill="#ff0000"/><circle id="knob" size="100"/>)");
        UseDrawings(folder_.path());
    }

    void Write(const std::string& file, std::string_view elements) {
        std::filesystem::create_directories((folder_.path() / file).parent_path());
        std::ofstream(folder_.path() / file) << "<svg>" << elements << "</svg>";
    }

    // Red, green, blue and alpha at a point of the drawing.
    static std::vector<int> PixelAt(const engine::Sprite& sprite, Vector2 point) {
        const engine::Image& image = sprite.texture()->Pixels();
        const Vector2 inside = InUnits(point) - sprite.bounds().Min().xy();
        const int x = engine::ToInt(inside.x / sprite.bounds().Size().x * static_cast<float>(image.width));
        const int y = engine::ToInt(inside.y / sprite.bounds().Size().y * static_cast<float>(image.height));
        const auto pixel = image.pixels.begin() + ((image.height - 1 - y) * image.width + x) * 4;
        return {pixel, pixel + 4};
    }

    TemporaryFolder folder_;
};

TEST_F(DrawingTest, IsMeasuredWithoutBeingPainted) {
    struct Case {
        std::string_view element;
        Vector2 low;
        Vector2 size;
    };
    constexpr Case kCases[] = {
        {R"(<rect size="40 20" at="5 0"/>)", {-15, -10}, {40, 20}},
        {R"(<rect width="40" height="20" turn="90"/>)", {-20, 0}, {20, 40}},
        {R"(<circle size="100" turn="45" scale="2 1"/>)", {-79, -79}, {158, 158}},
        {R"(<path d="m10 10h20v-30l-5-5z"/>)", {10, -25}, {20, 35}},
        {R"(<path d="M0 0Q20-40 40 0T80 0"/>)", {0, -20}, {80, 40}},
        {R"(<path d="M0 0A10 10 0 0 1 40 0"/>)", {0, -20}, {40, 20}},
        {R"(<path d="M0 20A20 20 0 1 0-20 0"/>)", {-20, -20}, {40, 40}},
        {R"(<use href="#knob" size="30 80" at="100 0"/>)", {85, -15}, {30, 30}},
        {R"-(<g transform="translate(10) scale(2)" box="0 0 5 6"><circle r="99"/></g>)-", {10, 0}, {10, 12}},
    };
    for (const Case& shape : kCases) {
        const std::string file = "shape" + std::to_string(&shape - kCases) + ".svg";
        Write(file, shape.element);
        const Extent body = DrawWhole(*DrawingFilesAt(folder_.path() / file).front()).Body();
        EXPECT_LT(Distance(body.low(), shape.low) + Distance(body.Size(), shape.size), 1.0f) << shape.element;
    }
}

TEST_F(DrawingTest, MakesTemplatesAsTheyLieInTheFile) {
    Write("worlds/adu/post.svg", R"(
        <defs><circle id="spr0329quepstbtncir" size="60" fill="red"/></defs>
        <g id="prf0329quepstbase" at="0 100">
          <rect size="400 200" stroke="none"/>
          <g name="slot" at="50 -20"/>
          <use id="prf0329quepstbtnTL" href="#spr0329quepstbtncir" at="-100 0" turn="90" touch="circle"/>
        </g>
        <g id="prf0329quepstmarble" touch="box 80 60 0 -20" hidden="yes"/>)");
    const auto base = MakeTemplate("prf_03_29_que_pst_base");
    const auto button = MakeTemplate("prf_03_29_que_pst_btn_TL");
    const auto marble = MakeTemplate("prf_03_29_que_pst_marble");

    EXPECT_EQ(base->FindBelow("slot")->transform().Position().xy(), (Vector2{0.5f, -0.8f}));
    EXPECT_THAT(PixelAt(*base->Get<engine::SpriteRenderer>()->sprite, {-100, 0}), ElementsAre(255, 255, 255, 255));

    EXPECT_EQ(button->transform().LocalPosition(), Vector3(-1.0f, -1.0f, 0.5f));
    EXPECT_NEAR(button->transform().LocalRotation().EulerAngles().z, 270.0f, 0.01f);
    EXPECT_EQ(button->Get<engine::SpriteRenderer>()->sprite->name(), "spr_03_29_que_pst_btn_cir");
    EXPECT_NEAR(button->Get<engine::CircleCollider2D>()->radius(), 0.3f, 0.001f);

    EXPECT_FALSE(marble->IsActiveSelf());
    EXPECT_EQ(marble->Get<engine::SpriteRenderer>(), nullptr);
    EXPECT_EQ(marble->Get<engine::BoxCollider2D>()->offset(), (Vector2{0.0f, 0.2f}));
}

TEST_F(DrawingTest, UsesTheNearestDrawingRecolouredAndSwitched) {
    Write("worlds/red/lamp/lamp.svg",
          R"(<g id="lamp"><rect size="40"/><rect name="light" at="50 0" size="20" hidden="yes"/></g>)");
    Write("worlds/blue/lamp.svg", R"(<circle id="lamp" size="500"/>)");
    Write("worlds/red/hints.svg",
          R"(<g id="hint"><use href="#lamp" fill="red" show="light"/><emoji at="0 100">🍏</emoji></g>)");
    const engine::SpritePtr hint = PictureNamed("hint");
    EXPECT_THAT(PixelAt(*hint, {50, 0}), ElementsAre(255, 0, 0, 255));
    EXPECT_THAT(PixelAt(*hint, {30, 0}), ElementsAre(0, 0, 0, 0));
    const std::vector<int> apple = PixelAt(*hint, {0, 110});
    EXPECT_GT(apple[1], apple[2] + 50);
}

TEST_F(DrawingTest, MistakesNameFileLineAndId) {
    Write("bad.svg", R"(<g id="bad"><rect size="10"/>
        <use href="#nothing"/>
        <rect size="10" fill="mauve"/>
        <rect size="10" colour="red"/>
        <path d="M0 0 L5"/>
        <use href="#bad"/></g>)");
    Write("broken.svg", "\n<g id=\"broken\">");
    EXPECT_NE(PictureNamed("bad"), nullptr);
    EXPECT_EQ(PictureNamed("broken"), nullptr);
    EXPECT_THAT(
        engine::TakeReportedErrors(),
        testing::IsSupersetOf({EndsWith("bad.svg:2: bad: there is no drawing '#nothing'"),
                               EndsWith("bad.svg:3: bad: the palette has no colour 'mauve'"),
                               EndsWith("bad.svg:4: bad: there is no attribute 'colour'"),
                               EndsWith("bad.svg:5: bad: \"M0 0 L5\" can't be read from \"\" on"),
                               EndsWith("bad.svg:6: bad: it uses itself"), EndsWith("broken.svg:2: mismatched tag")}));
}

}  // namespace
}  // namespace standin
