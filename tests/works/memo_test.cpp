#include <gmock/gmock.h>

#include "engine/device/recorded_services.h"
#include "engine/picture/picture.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/field/memo/memo_drawing.h"
#include "tests/driver/things.h"
#include "tests/works/workshop.h"

namespace workshop {
namespace {

using engine::Image;
using engine::Vector2;
using FldStg::Common::Memo::MemoDrawing;

// Counted from the lower left.
const std::uint8_t* PixelOf(const Image& image, int x, int y) {
    return &image.pixels[static_cast<std::size_t>((image.height - 1 - y) * image.width + x) * 4];
}

std::string Inked(const Image& image) {
    std::string rows;
    for (int y = image.height - 1; y >= 0; --y) {
        for (int x = 0; x < image.width; ++x) {
            rows += PixelOf(image, x, y)[3] != 0 ? '#' : '.';
        }
        rows += '\n';
    }
    return rows;
}

TEST(MemoDrawing, AStrokeHasNoGapsAndEndsAtTheBrushAndAtTheArea) {
    MemoDrawing drawing({14, 7}, {1, 0}, {13, 7});
    const MemoDrawing::Brush dot{engine::Color::kWhite, 1};
    drawing.Draw({7, 3}, dot);
    drawing.Draw({3, 1}, dot);  // halves go to the even row
    drawing.Draw({0, 6}, dot);  // steep, and out of the area
    drawing.EndStroke();
    drawing.Draw({11, 3}, {engine::Color::kWhite, 3});
    drawing.EndStroke();
    drawing.Draw({11, 3}, {{0.0f, 0.0f, 0.0f, 0.0f}, 1});
    EXPECT_EQ(Inked(drawing.texture()->Pixels()),
              "..............\n"
              ".#.......####.\n"
              ".#.......####.\n"
              "..#....#.##.#.\n"
              "..#.###..####.\n"
              "...#.....####.\n"
              "..............\n");
}

class Memo : public WorkshopTest {
protected:
    void Open() { Play("wait\nrun 30\ntap prf1001actbtnmemo\nuntil prf0300membase\nrun 20"); }
    void Close() { Play("tap prf0300memicncls\nuntil no prf0300membase\ncheck control = field"); }

    // From the units of the flat view.
    static Vector2 OnScreen(Vector2 place) {
        const Vector2 screen{static_cast<float>(engine::picture::ScreenWidth()),
                             static_cast<float>(engine::picture::ScreenHeight())};
        return screen / 2.0f + place * std::min(screen.x / 10.24f, screen.y / 5.76f);
    }
    void Tap(Vector2 place) {
        driver_.TapAt(OnScreen(place));
        driver_.Step(8);
    }
    void Stroke(Vector2 from, Vector2 to) { driver_.DragAlong({OnScreen(from), OnScreen(to)}, 3); }

    static bool IsRed(const Image& picture, Vector2 pixel) {
        const std::uint8_t* color = PixelOf(picture, engine::ToInt(pixel.x), engine::ToInt(pixel.y));
        return std::abs(color[0] - 225) < 8 && std::abs(color[1] - 73) < 8 && std::abs(color[2] - 64) < 8;
    }
    static bool IsRedAt(Vector2 place) { return IsRed(engine::picture::TakePicture(), OnScreen(place)); }

    static constexpr Vector2 kPenTab{-4.4f, 1.355f};
    static constexpr Vector2 kColorTab{-4.4f, 0.6f};
    static constexpr Vector2 kEraserTab{-4.4f, -0.155f};
};

class MemoOnScreen : public Memo, public testing::WithParamInterface<std::pair<int, int>> {};

TEST_P(MemoOnScreen, TheLineLiesUnderTheFingerAndEndsAtThePaper) {
    driver_.SetScreen(GetParam().first, GetParam().second);
    Enter(Area::Cats);
    Open();
    Tap(kColorTab);
    constexpr Vector2 kFrom{-2.0f, -2.0f};
    constexpr Vector2 kTo{3.7f, 1.0f};  // the brush reaches over the paper's edge
    Stroke(kFrom, kTo);

    const Image picture = engine::picture::TakePicture();
    const Vector2 from = OnScreen(kFrom);
    const Vector2 way = OnScreen(kTo) - from;
    const Vector2 low = OnScreen({-3.46f, -2.6f});
    const Vector2 high = OnScreen({3.84f, 1.6f});
    int wrong = 0;
    for (float y = low.y + 2.0f; y < high.y - 2.0f; ++y) {
        for (float x = low.x + 2.0f; x < high.x + 20.0f; ++x) {
            const Vector2 off = Vector2{x, y} - from;
            const float along = engine::Clamp01((off.x * way.x + off.y * way.y) / (way.x * way.x + way.y * way.y));
            const float distance = std::hypot(off.x - way.x * along, off.y - way.y * along);
            const bool must_be_red = distance < 9.5f && x < high.x - 2.0f;
            const bool may_be_red = distance < 14.5f && x < high.x + 1.0f;
            wrong += IsRed(picture, {x, y}) ? !may_be_red : must_be_red;
        }
    }
    EXPECT_EQ(wrong, 0);
}

INSTANTIATE_TEST_SUITE_P(Shapes, MemoOnScreen, testing::Values(std::pair(800, 600), std::pair(1280, 540)));

TEST_F(Memo, TheDrawingStaysUntilItIsErased) {
    Enter(Area::Cats);
    Open();
    Tap(kColorTab);
    Tap(kPenTab);
    Stroke({-2.0f, 0.0f}, {2.0f, 0.0f});
    Play("picture works/memo");
    auto& events = engine::recorded_services::Analytics().events;
    events.clear();
    Close();
    using Event = engine::RecordedAnalytics::LoggedEvent;
    EXPECT_THAT(events, testing::ElementsAre(Event{"paint", {}}, Event{"draw_sharp", {}}, Event{"draw_red", {}}));
    EXPECT_FALSE(IsRedAt({0.0f, 0.0f}));

    Open();
    Tap(kEraserTab);
    Stroke({0.0f, -1.0f}, {0.0f, 1.0f});
    EXPECT_FALSE(IsRedAt({0.0f, 0.0f}));
    Play("picture works/memo_eraser\ntap prf0300memicndelall\nanswer MEMO_CLEAR with prf_10_00_pup_btn_gry\nrun 20");
    EXPECT_TRUE(IsRedAt({1.0f, 0.0f}));
    Play("tap prf0300memicndelall\nanswer MEMO_CLEAR\nrun 20");
    EXPECT_FALSE(IsRedAt({1.0f, 0.0f}));
}

TEST_F(Memo, ItOpensOverACloseUpWhichWaits) {
    Enter(Area::Machines);
    Play("touch prf_03_03_act_ire_swh_4");
    Open();
    Tap(kColorTab);
    Stroke({-3.3f, 0.0f}, {3.3f, 0.0f});
    Play("picture works/memo_over_close_up\ntap prf0300memicnshot\nrun 5\ntap prf0300memSSicnshot\nrun 25");
    Play("picture works/memo_of_close_up\ntap prf0300memicncls\nuntil no prf0300membase\ncheck control = close-up");
}

TEST_F(Memo, ASecondSnapshotAsksBeforeItReplacesTheFirst) {
    const auto shown = [] { return driver::FindObject("pnl")->Get<engine::SpriteRenderer>()->sprite; };
    const auto shoot = [this] {
        Play("tap prf0300memicnshot\nrun 5\npicture works/memo_finder\ntap prf0300memSSicnshot\nrun 25");
    };
    Enter(Area::Cats);
    Open();
    const engine::SpritePtr paper = shown();
    shoot();
    Play("expect popup = none\npicture works/memo_snapshot");
    const engine::SpritePtr first = shown();
    EXPECT_EQ(first->texture()->width(), 732);

    shoot();
    Play("answer MEMO_OVERWRITE with prf_10_00_pup_btn_gry\nrun 20");
    EXPECT_EQ(shown(), first);
    shoot();
    Play("answer MEMO_OVERWRITE\nrun 20");
    EXPECT_NE(shown(), first);
    EXPECT_EQ(first.use_count(), 1) << "only this test still holds it";

    Play("tap prf0300memicnmemo\nrun 2");
    EXPECT_EQ(shown(), paper);
    Close();
    Play("come-back");
}

}  // namespace
}  // namespace workshop
