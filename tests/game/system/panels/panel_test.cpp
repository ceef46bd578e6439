/*
 * Checks the dark panels behind menus and popups, the screen effect and the hole in a curtain. A
 * request to show a panel returns an id, which later calls use to hide it or cut a hole, and of
 * the panels asked for just the topmost is drawn. PanelTest reads the drawn object from the scene,
 * while CurtainTest taps the screen and compares a picture. Both constructors set up the main
 * camera and hand it to the touch input before a panel is requested.
 */
#include "game/system/panels/black_panel_manager.h"

#include <fmt/format.h>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/create.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/effects/screen_effect_manager.h"
#include "game/system/input/game_input_manager.h"
#include "middle/resource/resource_manager.h"
#include "tests/game/system/system_test.h"
#include "tests/support/pictures.h"

using engine::Vector2;
using Game::Common::BlackPanel::BlackPanelManager::FadeStatus;
using Game::Common::BlackPanel::BlackPanelManager::FadeType;
using kvatRsrc::RsrcTemplate::eID;
using ePRIORITY = Game::Common::InputCheckData::ePRIORITY;
namespace Panels = Game::Common::BlackPanel::BlackPanelManager;
namespace Registry = Game::Common::GameInputManager;
namespace ScreenEffect = Game::Common::ScreenEffectManager;

class PanelTest : public PageTest {
protected:
    PanelTest() {
        // Both panels start with an alpha of 0.5, which is their full darkness in the
        // expectations; 0.25 is halfway through a fade.
        assets_->fill[eID::prf1000comblackpanel] = [](engine::SceneObject& object) {
            object.Add<engine::SpriteRenderer>()->color.a = 0.5f;
        };
        assets_->fill[eID::prf1000comblackpanelUI] = [](engine::SceneObject& object) {
            engine::ui::MakeCanvas(object, 0);
            engine::ui::CreateImage("blackpanel", &object, {}, {1024.0f, 576.0f})->color.a = 0.5f;
        };
        BootTo(PageID::Agreement);
        OrthoCamera::OrthoCameraController::SetUpCamera(engine::Camera::Main());
        Registry::SetCamera2D(engine::Camera::Main());
    }

    // What is drawn: where it lies, and how dark it is.
    static std::string Shown() {
        // The canvas panel is looked for first and told by its sorting order, the one in the world
        // by its depth. Inactive objects are not found, so hidden panels read as "none".
        if (const auto* object = engine::world::FindActiveObject("prf1000comblackpanelUI")) {
            const float alpha = object->FindBelow("blackpanel")->Get<engine::ui::Image>()->color.a;
            return fmt::format("order {}, {:.2f}", object->Get<engine::ui::Canvas>()->SortingOrder(), alpha);
        }
        if (const auto* object = engine::world::FindActiveObject("prf1000comblackpanel")) {
            return fmt::format("depth {:.1f}, {:.2f}", object->transform().Position().z,
                               object->Get<engine::SpriteRenderer>()->color.a);
        }
        return "none";
    }

    static engine::SceneObject* ObjectAt(const engine::Vector3& place) {
        engine::SceneObject* object = engine::SceneObject::Create("object");
        object->transform().SetPosition(place);
        return object;
    }
};

TEST_F(PanelTest, OnlyTheTopmostIsDrawn) {
    const int menu = Panels::ReqShowBlackPanelMat(ObjectAt({3.0f, 2.0f, 1.0f}), ePRIORITY::MENU_MASK, FadeType::Imm);
    // Both have the same priority, so the depth decides: the object at 0.5 wins over the one at
    // 1.0, and the panel lies 0.1 behind it, at 0.6.
    const int nearer = Panels::ReqShowBlackPanelMat(ObjectAt({0.0f, 0.0f, 0.5f}), ePRIORITY::MENU_MASK, FadeType::Imm);
    Step();
    EXPECT_EQ(Shown(), "depth 0.6, 0.50");
    // The panel goes two orders below the canvas it belongs to: 102 gives 100.
    auto* canvas = engine::ui::MakeCanvas(*engine::SceneObject::Create("popup"), 102);
    const int popup = Panels::ReqShowBlackPanelMat(canvas, ePRIORITY::POPUP, FadeType::Imm);
    Step();
    EXPECT_EQ(Shown(), "order 100, 0.50");
    const int curtain = Panels::ReqShowBlackPanelScrnCurtain(FadeType::Fade);
    Step(3);
    EXPECT_EQ(Shown(), "order 8900, 0.25");
    // One above the curtain's own order of 8900, so what is drawn with it lies on top of the
    // curtain.
    EXPECT_EQ(Panels::GetUISortOrder(), 8901);
    Step(4);
    EXPECT_EQ(Panels::GetFadeStatus(curtain), FadeStatus::FadeInHold);

    Panels::ReqHideBlackPanel(curtain, FadeType::Fade);
    Step(3);
    EXPECT_EQ(Shown(), "order 8900, 0.25");
    Step(5);
    // Eight frames after the request the curtain has given way, and the popup's panel is back at
    // full darkness without a fade of its own. The curtain's status still reads FadeOut.
    EXPECT_EQ(Shown(), "order 100, 0.50");
    EXPECT_EQ(Panels::GetFadeStatus(curtain), FadeStatus::FadeOut);
    for (const int id : {popup, nearer, menu}) {
        Panels::ReqHideBlackPanel(id, FadeType::Imm);
    }
    Step();
    EXPECT_EQ(Shown(), "none");

    // Hidden panels give their ids back: the four used above are free again, so the ids run from 0
    // to 7. A ninth request finds no panel and gets -1.
    for (int id = 0; id < 8; ++id) {
        EXPECT_EQ(Panels::ReqShowBlackPanelScrnCurtain(FadeType::Imm), id);
    }
    EXPECT_EQ(Panels::ReqShowBlackPanelScrnCurtain(FadeType::Imm), -1);
}

TEST_F(PanelTest, TheScreenEffectChangesWithTheWorld) {
    using enum ScreenEffect::eTYPE;
    const auto is_shown = [] { return engine::world::FindActiveObject("prfZaraEffect") != nullptr; };
    StepUntil(&ScreenEffect::IsReadyEnd);
    EXPECT_FALSE(is_shown());
    ScreenEffect::SetVisible(true);
    EXPECT_TRUE(is_shown());
    ScreenEffect::ChangeType(STAGE1);
    ScreenEffect::ChangeType(STAGE2);  // too early
    // The change hides the effect at once. It comes back by itself when the new one is ready,
    // since SetVisible(true) still holds.
    EXPECT_FALSE(is_shown());
    StepUntil(&ScreenEffect::IsReadyEnd);
    EXPECT_TRUE(is_shown());
    ScreenEffect::ChangeType(NONE);
    // NONE has nothing to wait for, so it is ready without a step in between.
    EXPECT_TRUE(ScreenEffect::IsReadyEnd());
    EXPECT_FALSE(is_shown());
}

class CurtainTest : public RealAssetsTest {
protected:
    CurtainTest() {
        OrthoCamera::OrthoCameraController::SetUpCamera(engine::Camera::Main());
        Registry::SetCamera2D(engine::Camera::Main());
    }

    // Whether a tap on a point of the screen, 0 to 1, reaches the area.
    bool Reaches(Game::Common::InputCheckData* area, Vector2 point) {
        const engine::device::Device& device = engine::device::Data();
        // A point is a share of the screen: 0.5 on a screen 1000 pixels wide is pixel 500.
        const Vector2 pixel = {point.x * static_cast<float>(device.screen_width),
                               point.y * static_cast<float>(device.screen_height)};
        engine::input::feed::TouchDown(1, pixel);
        // The area is asked in the very frame of the touch. Lifting the finger and stepping twice
        // lets the next call begin with a new touch.
        Step();
        const bool reaches = Registry::IsTrigger(area);
        engine::input::feed::TouchUp(1, pixel);
        Step(2);
        return reaches;
    }
};

TEST_F(CurtainTest, TheHoleIsSeenAndLetsTouchesPass) {
    constexpr auto kShape = kvatRsrc::RsrcSprite::eID::spr0310msk02tap;
    Start(kvatMiddle::ResourceManager::ReqLoadResource(kvatRsrc::RsrcPng::eID::spr0310msk00));
    engine::SceneObject* page = &engine::ui::MakeCanvas(*engine::SceneObject::Create("page"), 0)->object();
    engine::ui::CreateImage("paper", page, {}, {1024.0f, 576.0f}, engine::Color::FromText("#f4ead8"));
    // These buttons are there for the picture. The touches are asked of the area registered below,
    // which spans the whole screen.
    for (const float x : {-256.0f, 0.0f, 256.0f}) {
        engine::ui::CreateButton("button", page, {x, 0.0f}, {200.0f, 80.0f}, "Go on",
                                 engine::Color::FromText("#ffb050"));
    }
    auto* button = Registry::RegistInputData(ePRIORITY::HOME, {0.0f, 0.0f, 1.0f, 1.0f}, false);

    auto* hole = engine::SceneObject::Create("hole")->Add<engine::BoxCollider2D>();
    // At the camera's own position the collider lies in the middle of the screen, the point {0.5,
    // 0.5} that is tapped below.
    hole->object().transform().SetPosition(engine::Camera::Main()->object().transform().Position());
    const int curtain = Panels::ReqShowBlackPanelScrnCurtain(FadeType::Imm);
    EXPECT_FALSE(Reaches(button, {0.5f, 0.5f}));
    Panels::ReqSetHollowOutMask(curtain, hole, kShape);
    EXPECT_TRUE(Reaches(button, {0.5f, 0.5f}));
    EXPECT_FALSE(Reaches(button, {0.1f, 0.5f}));
    engine::ExpectPicture(engine::picture::TakePicture(), "curtain_with_hole");

    // A shape alone darkens and keeps nothing back. Whoever takes the panel next starts without it.
    Panels::SetHollowOutInputCheck(curtain, nullptr);
    EXPECT_TRUE(Reaches(button, {0.1f, 0.5f}));
    Panels::ReqHideBlackPanel(curtain, FadeType::Imm);
    // The same id comes back, so this is the panel that had the hole, and the blocked tap shows
    // that the hole is gone.
    EXPECT_EQ(Panels::ReqShowBlackPanelScrnCurtain(FadeType::Imm), curtain);
    EXPECT_FALSE(Reaches(button, {0.5f, 0.5f}));
}
