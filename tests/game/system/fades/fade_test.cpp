/*
 * Checks the screen fade as a state machine that moves one step with each FadeUpdate. Clients hold
 * a time, colour and type and kick the one shared manager, which passes through FadeOutEND and
 * FadeOutHOLD on the way out and FadeInEND and None on the way back. The tests call FadeUpdate
 * themselves, so durations are counted in updates and not measured by a clock.
 */
#include "engine/scene/scene.h"
#include "engine/ui/graphic.h"
#include "game/system/fades/fade_control.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/system/fades/fade_screen_manager.h"
#include "middle/resource/resource_manager.h"
#include "tests/support/run_test.h"

using SystemFade::eFadeStatus;
using SystemFade::FadeScreenClient;

class FadeTest : public engine::RunTest {
protected:
    FadeTest() {
        kvatMiddle::ResourceManager::Initialize();
        manager().Setup();
    }

    static SystemFade::FadeScreenManager& manager() { return SystemFade::FadeScreenManager::GetInstance(); }

    // Gives 0 if the status is already reached. The limit of 1000 turns a status that never comes
    // into a failed comparison instead of an endless loop.
    static int UpdatesUntil(eFadeStatus status) {
        int updates = 0;
        while (manager().FadeStatus() != status && updates < 1000) {
            manager().FadeUpdate();
            ++updates;
        }
        return updates;
    }
    static engine::Color ShownColor(const char* element = "fade_image") {
        return engine::world::FindActiveObject(element)->Get<engine::ui::Graphic>()->color;
    }
    // The canvas object stays active while hidden, since it has to be found by name; it is the
    // Canvas component that is switched.
    static bool IsShown() {
        return engine::world::FindActiveObject("Canvas_FadeScreen")->Get<engine::ui::Canvas>()->IsEnabled();
    }
};

TEST_F(FadeTest, TakesItsTimeInFrames) {
    struct Case {
        float seconds;
        int updates;
    };
    // Zero seconds takes the same ten updates as 0.3 and is not an instant cut. Very short times
    // level out at four updates, and a minute still ends after 100.
    for (const auto& [seconds, updates] :
         {Case{0.0f, 10}, {0.3f, 10}, {0.6f, 20}, {0.15f, 4}, {0.01f, 4}, {60.0f, 100}}) {
        SCOPED_TRACE(seconds);
        FadeScreenClient client;
        client.SetFadeTime(seconds);
        client.KickFadeOut(FadeScreenClient::eFadeColor::White);
        EXPECT_EQ(UpdatesUntil(eFadeStatus::FadeOutEND), updates);
        EXPECT_EQ(ShownColor(), engine::Color::kWhite);
        EXPECT_EQ(UpdatesUntil(eFadeStatus::FadeOutHOLD), 1);
        client.KickFadeIn();
        EXPECT_EQ(UpdatesUntil(eFadeStatus::FadeInEND), updates);
        EXPECT_EQ(ShownColor().a, 0.0f);
        EXPECT_TRUE(IsShown());
        // Back at None the next row starts from a clear screen.
        EXPECT_EQ(UpdatesUntil(eFadeStatus::None), 1);
        EXPECT_FALSE(IsShown());
    }
}

// The last kick wins, and every fade comes to its end.
TEST_F(FadeTest, GoesOnFromWhereItIs) {
    FadeScreenClient black;
    FadeScreenClient white;
    white.SetFadeColor(FadeScreenClient::eFadeColor::White);
    black.KickFadeOut();
    for (int i = 0; i < 3; ++i) {
        manager().FadeUpdate();
    }
    // The alpha moves by 0.11 an update, so three updates give 0.33. The other client's fade in
    // takes over from there in its own colour: 0.22, then 0.11 and 0, which is why two more
    // updates end it.
    EXPECT_EQ(ShownColor(), (engine::Color{0.0f, 0.0f, 0.0f, 0.33f}));
    white.KickFadeIn();
    manager().FadeUpdate();
    EXPECT_EQ(ShownColor(), (engine::Color{1.0f, 1.0f, 1.0f, 0.22f}));
    EXPECT_EQ(UpdatesUntil(eFadeStatus::FadeInEND), 2);

    white.KickFadeIn();  // on a clear screen
    // The status was FadeInEND before this kick, so a count of 1 and not 0 also shows that the
    // kick started a new fade.
    EXPECT_EQ(UpdatesUntil(eFadeStatus::FadeInEND), 1);
    black.ReadyFadeIn();
    // The alpha is set in percent, and a fade that is merely ready holds it through an update.
    manager().SetFadeAlpha(50);
    manager().FadeUpdate();
    EXPECT_EQ(ShownColor().a, 0.5f);
    black.KickFadeOut();  // on a covered one
    // Climbing from 0.5 in steps of 0.11 would take five updates; here the fade out ends in one.
    EXPECT_EQ(UpdatesUntil(eFadeStatus::FadeOutEND), 1);

    black.SetFadeType(FadeScreenClient::eFadeType::Obj3D);
    black.KickFadeOut();
    manager().FadeUpdate();
    // The type picks the element that covers the screen, so the image is cleared when the 3D
    // object takes over.
    EXPECT_EQ(ShownColor().a, 0.0f);
    EXPECT_EQ(ShownColor("fade_obj3d").a, 0.5f);
}

TEST_F(FadeTest, FadesASingleSprite) {
    auto* sprite = engine::SceneObject::Create("sprite")->Add<engine::SpriteRenderer>();
    SystemFade::FadeControl fade;
    fade.Setup(sprite);
    fade.FadeUpdate();
    EXPECT_EQ(sprite->color.a, 1.0f);  // nobody has asked for a fade
    fade.KickFadeOut();
    // Ten updates fade the sprite out and the eleventh moves the status from FadeOutEND to
    // FadeOutHOLD.
    for (int i = 0; i < 11; ++i) {
        fade.FadeUpdate();
    }
    EXPECT_EQ(fade.FadeStatus(), eFadeStatus::FadeOutHOLD);
    fade.KickFadeIn();
    fade.FadeUpdate();
    EXPECT_FLOAT_EQ(sprite->color.a, 0.89f);
}
