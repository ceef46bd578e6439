#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/zoom/input_touch_object.h"
#include "game/zoom/kit/create_random_num.h"
#include "game/zoom/kit/grid_panel.h"
#include "game/zoom/kit/prop.h"
#include "game/zoom/kit/sprite_dial.h"
#include "game/zoom/kit/waits.h"
#include "game/zoom/zoom_content_catalog.h"
#include "tests/support/run_test.h"

namespace Zoom {
namespace {

using engine::SceneObject;
using engine::Vector3;
using testing::ElementsAre;
using ZoomKitTest = engine::RunTest;

TEST_F(ZoomKitTest, TheCatalogueListsEveryCloseUpUnderItsWorld) {
    using namespace ZoomContentCatalog;
    // Of those whose ids are binding; later ones stand behind them.
    const auto count = [](eZoomContentStage stage) {
        return std::ranges::count_if(GetListContentID(stage), [](auto id) { return id <= eZoomContentID::stFnlDoor; });
    };
    std::vector<std::ptrdiff_t> counts;
    for (int stage = 0; stage <= static_cast<int>(eZoomContentStage::stFnl); ++stage) {
        counts.push_back(count(static_cast<eZoomContentStage>(stage)));
    }
    EXPECT_THAT(counts, ElementsAre(0, 1, 4, 7, 14, 19, 18, 18, 25, 12, 22, 7, 21, 19));
    EXPECT_EQ(count(eZoomContentStage::All), 187);
    EXPECT_EQ(GetListContentID(eZoomContentStage::All).back(), eZoomContentID::stCmn_EntDoor);
    EXPECT_EQ(static_cast<int>(GetContentID("stFnlDoor")), 189);
    EXPECT_EQ(GetContentID("stfnldoor"), eZoomContentID::None);
    EXPECT_EQ(UseStage(eZoomContentID::stCld_5), eZoomContentStage::None);
}

TEST_F(ZoomKitTest, APieceIsCutOutOfABoardAndBoundWhereItFits) {
    SceneObject* hand = SceneObject::Create("hand");
    ZoomContentGridPanelCtrl panels;
    ZoomContenGridPanel& board = *panels.AddPanel({3, 3}, SceneObject::Create("board"), {1.0f, 1.0f});
    EXPECT_EQ(board.GetWorldPosition({0, 0}), Vector3(-1.0f, 1.0f));
    EXPECT_EQ(board.GetIndex({0.5f, 0.0f}), (GridIndex{2, 1}));  // halves go to the even cell
    EXPECT_EQ(board.GetIndex({-0.5f, 0.0f}), (GridIndex{0, 1}));

    std::vector<GridIndex> corner = {{1, 1}, {2, 1}, {2, 2}};
    for (const GridIndex cell : corner) {
        board.SetItem(cell, 7);
    }
    board.SetItem({0, 1}, board.ITEM_DISABLE);
    ZoomContenGridPanel& piece = *panels.CutPanel(board, corner, hand);
    EXPECT_THAT(corner, ElementsAre(GridIndex{0, 0}, GridIndex{1, 0}, GridIndex{1, 1}));
    EXPECT_TRUE(board.CheckEmpty());

    const auto drop_at = [&](Vector3 place) {
        hand->transform().SetLocalPosition(place);
        return panels.BindPanel(board, piece);
    };
    EXPECT_FALSE(drop_at({1.5f, 0.5f}));    // over the edge
    EXPECT_FALSE(drop_at({-0.5f, -0.5f}));  // on the disabled cell
    EXPECT_TRUE(board.CheckEmpty());
    EXPECT_TRUE(drop_at({-0.5f, 0.5f}));  // round it
    EXPECT_THAT(panels.GetWorldPositionAll(7), ElementsAre(Vector3(-1, 1), Vector3(0, 1), Vector3(0, 0)));
}

TEST_F(ZoomKitTest, OnlyAPlainStepOfADialKeepsToItsLowerBound) {
    using enum ZoomContentReplaceOrderSprite::ChengeKind;
    ZoomContentReplaceOrderSprite dial(*SceneObject::Create("dial"), 3, 2);
    std::vector<int> seen;
    for (const auto kind : {std::optional<decltype(Plus)>(), {}, {Plus}, {Plus}, {Minus}}) {
        kind ? dial.SetIndex(*kind) : dial.SetIndex();
        seen.push_back(dial.GetNum());
    }
    EXPECT_THAT(seen, ElementsAre(3, 2, 3, 0, 3));
}

TEST_F(ZoomKitTest, AButtonIsPushedWhileItsOtherPictureIsShown) {
    const auto texture = std::make_shared<engine::Texture>("buttons", 8, 8);
    const auto on = std::make_shared<engine::Sprite>("on", texture, engine::Rect{0, 0, 4, 8});
    const auto off = std::make_shared<engine::Sprite>("off", texture, engine::Rect{4, 0, 4, 8});
    SceneObject* object = SceneObject::Create("button");
    object->Add<engine::SpriteRenderer>()->sprite = on;
    const InputTouchObject touch(object, nullptr);
    EXPECT_FALSE(InputTouchBtn(touch, nullptr, off).IsPush());
    const InputTouchBtn button(touch, on, off);
    EXPECT_TRUE(button.IsPush());
    button.ReleaseBtn();
    EXPECT_FALSE(button.IsPush());
}

TEST_F(ZoomKitTest, AButtonIsWhiteAtRestHoweverItsTemplateIsSaved) {
    const engine::Color saved = engine::Color::FromText("#808080");
    const engine::Color held = engine::Color::FromText("#AC857F");
    for (const bool has_own_tint : {false, true}) {
        SceneObject* object = SceneObject::Create("button");
        auto* renderer = object->Add<engine::SpriteRenderer>();
        renderer->color = saved;
        Prop button(Slot(0, "button").Touched(), *object);
        for (const bool is_held : {false, true, false}) {
            button.SetNoticed(is_held);
            button.ActAsButton({.tint = held, .has_own_tint = has_own_tint});
            EXPECT_EQ(renderer->color, is_held ? held : has_own_tint ? saved : engine::Color::kWhite);
        }
    }
}

TEST_F(ZoomKitTest, WaitsEndInTheirFrame) {
    WaitTimer timer;
    EXPECT_TRUE(timer.GetIsFinish());
    timer.StartTimer(0.0f);
    int frames = 0;
    for (; !timer.GetIsFinish(); ++frames) {
        timer.TimerUpdate();
    }
    EXPECT_EQ(frames, 23) << "0.75 s";

    WaitManager waits;
    EXPECT_TRUE(waits.UpdateWait());
    waits.AddWaitTime(0.0f);
    waits.AddWaitTime(1.0f);
    waits.AddWaitTime(0.0f);
    for (frames = 1; !waits.UpdateWait(); ++frames) {
    }
    EXPECT_EQ(frames, 30) << "the longest counts";
}

TEST_F(ZoomKitTest, AnotherNumberLiesAboveAsOftenAsBelow) {
    using FldStg::Common::CreateRandomNum::GetRandomNum;
    int above = 0;
    for (int draw = 0; draw < 1000; ++draw) {
        const int avoided = draw % 4;
        ASSERT_THAT(GetRandomNum(0, 4, avoided), testing::AllOf(testing::Ne(avoided), testing::Ge(0), testing::Lt(4)));
        above += GetRandomNum(0, 4, 2) == 3 ? 1 : 0;
    }
    EXPECT_NEAR(above, 500, 60);
}

}  // namespace
}  // namespace Zoom
