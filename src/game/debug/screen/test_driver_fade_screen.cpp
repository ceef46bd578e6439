/*
 * Tries the fade screen with buttons, directly on its manager or through two clients that have a
 * look and a fade time of their own. The manager's buttons and the clients' kicks do nothing until
 * OnClick_Init has set fadeScreenManager; from then on OnFrame steps the fade and passes its event
 * to TellEvent. kicker_ names the client that began the fade and is empty when the manager was
 * used last, which decides whether an event is also logged for a client.
 */
#include "game/debug/screen/test_driver_fade_screen.h"

#include <fmt/format.h>

#include "catalogue/rsrc_template.h"
#include "engine/base/log.h"
#include "engine/device/device.h"
#include "engine/ui/create.h"
#include "game/system/objects/create_object.h"
#include "middle/movie/movie_manager.h"
#include "middle/resource/resource_manager.h"

namespace Debug {

using engine::Bind;
using Color = SystemFade::FadeScreenBase::eFadeColor;
using Type = SystemFade::FadeScreenBase::eFadeType;
namespace ResourceManager = kvatMiddle::ResourceManager;
namespace ui = engine::ui;

namespace {

// The event's value is the index into kNames, so the names have to stay in the order of
// eFadeEvent, and a new event needs a name here.
void Tell(std::string_view listener, SystemFade::eFadeEvent event) {
    constexpr const char* kNames[] = {"None", "FadeOutEND", "FadeInST", "FadeInEND", "FadeRunning"};
    engine::log::Write(fmt::format("{} ->{}", listener, kNames[static_cast<int>(event)]));
}

// Takes the base class, so that the manager and the clients can both use it.
void Solid(SystemFade::FadeScreenBase& fade, Color color) {
    fade.SetFadeType(Type::Solid);
    fade.SetFadeColor(color);
}

}  // namespace

void testDriverFadeScreen::Begin() {
    kvatMiddle::MovieManager::InitializeForEngine();
    kvatMiddle::MovieManager::CreatePlayers(1);
    SetUpFrameRate();

    AddButton("OnClick_Init", &testDriverFadeScreen::OnClick_Init);
    AddManagerButton("OnClick_ResetFPS", [](Manager& fade) { fade.SetFadeFrame(); });
    AddManagerButton("OnClick_FadeOut", [](Manager& fade) { fade.KickFadeOut(nullptr); });
    AddManagerButton("OnClick_FadeIn", [](Manager& fade) { fade.KickFadeIn(&fade); });
    AddManagerButton("OnClick_SetWhite", [](Manager& fade) { Solid(fade, Color::White); });
    AddManagerButton("OnClick_SetBlack", [](Manager& fade) { Solid(fade, Color::Black); });
    AddManagerButton("OnClick_SetMovie", [](Manager& fade) { fade.SetFadeType(Type::Movie); });
    AddManagerButton("OnClick_SetObj3D", [](Manager& fade) { fade.SetFadeType(Type::Obj3D); });
    AddManagerButton("OnClick_SetFullAlpha", [](Manager& fade) { fade.SetFadeAlpha(100); });
    AddManagerButton("OnClick_SetHalfAlpha", [](Manager& fade) { fade.SetFadeAlpha(50); });
    // At full alpha and 30 frames a second this takes about 3.3 seconds.
    AddManagerButton("OnClick_FadeSlow", [](Manager& fade) { fade.SetFadeFrame(100); });  // 1 percent a frame
    AddManagerButton("OnClick_FadeFast", [](Manager& fade) { fade.SetFadeTime(0.25f); });
    AddManagerButton("OnClick_Fade1s", [](Manager& fade) { fade.SetFadeFrame(33); });  // 3 percent
    AddClientControls(0);
    AddClientControls(1);
    AddButton("OnClick_MovTest", &testDriverFadeScreen::OnClick_MovTest);
    AddManagerButton("OnClick_CleanUp", [](Manager& fade) { fade.CleanUp(); });
}

// The action is a plain function pointer, so the lambdas given to it can't capture anything.
// WithManager hands them the manager when the button is pressed, not when it is made.
void testDriverFadeScreen::AddManagerButton(std::string_view name, void (*action)(Manager&)) {
    AddButton(name, &testDriverFadeScreen::WithManager, action);
}

void testDriverFadeScreen::AddClientControls(int index) {
    using Self = testDriverFadeScreen;
    // The index counts from 0 and the names from 1: index 0 belongs to "OnClick_CreateClient1" and
    // "Dropdown_ChangeColorClient1". The buttons are made here, but the dropdown and the input
    // field must be in the scene: Control throws without them, and Begin then ends before the
    // remaining buttons exist.
    const std::string client = fmt::format("Client{}", index + 1);
    AddButton("OnClick_Create" + client, &Self::CreateClient, index);
    AddButton("OnClick_FadeOut" + client, &Self::Kick, index, &Client::KickFadeOut);
    AddButton("OnClick_ReadyFadeIn" + client, &Self::Kick, index, &Client::ReadyFadeIn);
    AddButton("OnClick_FadeIn" + client, &Self::Kick, index, &Client::KickFadeIn);

    auto& look = Control<ui::Dropdown>("Dropdown_ChangeColor" + client);
    look.SetOptions({"Black", "White", "Movie", "Obj3D", "Sprite"});
    look.changed.Add(Bind(this, &Self::OnChanged_Color, index));
    auto& time = Control<ui::InputField>("InputField_FadeTime" + client);
    // Set before the listener is added, so this "0" isn't taken as a fade time that somebody
    // typed.
    time.SetValue("0");
    time.ended.Add(Bind(this, &Self::OnEndEdit_FadeTime, index));
}

void testDriverFadeScreen::OnFrame() {
    if (fadeScreenManager) {
        // The fade is stepped first, so that the event asked for below belongs to this frame.
        fadeScreenManager->FadeUpdate();
        TellEvent(fadeScreenManager->SendEvent());
    }
}

engine::Task<> testDriverFadeScreen::OnClick_Init() {
    co_await Manager::GetInstance().SetupAsync();
    // The pointer is set only after the set-up has ended, which keeps OnFrame away from the
    // manager until then. The exchange returns null just once, so pressing again doesn't add the
    // listeners a second time.
    if (!std::exchange(fadeScreenManager, &Manager::GetInstance())) {
        for (const char* listener : {"test_callback_1", "test_callback_2"}) {
            fadeScreenManager->CallbackFadeEvent([listener](SystemFade::eFadeEvent event) { Tell(listener, event); });
        }
    }
}

void testDriverFadeScreen::WithManager(void (*action)(Manager&)) {
    if (fadeScreenManager) {
        // Any button of the manager takes the fade away from the client, even one that only sets a
        // colour: later events are no longer logged under the client's name.
        kicker_.reset();
        action(*fadeScreenManager);
    }
}

void testDriverFadeScreen::CreateClient(int index) {
    // Pressing again replaces the client with a new one. A time typed earlier isn't carried over;
    // it has to be entered again.
    clients_[index].client = std::make_shared<Client>();
}

void testDriverFadeScreen::Kick(int index, void (Client::*kick)()) {
    const auto& [client, look] = clients_[index];
    if (!fadeScreenManager || client == nullptr) {
        return;
    }
    // The look is applied at each kick, so a newly created client gets it too, and a look chosen
    // during a fade waits for the next kick.
    switch (look) {
        case Look::Black:
        case Look::White:
            Solid(*client, look == Look::Black ? Color::Black : Color::White);
            break;
        case Look::Movie:
            client->SetFadeType(Type::Movie);
            break;
        case Look::Obj3D:
            client->SetFadeType(Type::Obj3D);
            break;
        case Look::Sprite:
            client->SetFadeType(Type::Sprite);
            break;
    }
    // Recorded before the kick, so that the events that follow are already put down to this
    // client.
    kicker_ = index;
    (*client.*kick)();
}

// A client has no callback of its own: its events are those of the fade that it has begun.
void testDriverFadeScreen::TellEvent(SystemFade::eFadeEvent event) {
    // None is left out, as OnFrame comes here in every frame. Index 0 is logged as
    // "test_callback_client1".
    if (kicker_ && event != SystemFade::eFadeEvent::None) {
        Tell(fmt::format("test_callback_client{}", *kicker_ + 1), event);
    }
}

void testDriverFadeScreen::OnEndEdit_FadeTime(int index, const std::string& text) {
    // Text that isn't a number changes nothing, and neither does a time entered before the client
    // has been created.
    if (const std::optional<float> seconds = Number(text); seconds && clients_[index].client != nullptr) {
        clients_[index].client->SetFadeTime(*seconds);
    }
}

// Two surfaces for a video. Nobody starts one here.
engine::Task<> testDriverFadeScreen::OnClick_MovTest() {
    constexpr auto kPlane = kvatRsrc::RsrcTemplate::eID::prf0101homplane;
    // The plane has to be loaded before it can be looked up and copied.
    co_await ResourceManager::ReqLoadResourceAsync(kPlane);
    HierarchyObject::CopyTemplate(ResourceManager::GetLoadedResource(kPlane), nullptr);
    engine::SceneObject* screen = engine::SceneObject::Create("Canvas_MovieScreen");
    screen->Add<ui::Canvas>();
    // Created as a child of the canvas object, so that the image belongs to that canvas. Each
    // press makes another plane and another canvas.
    engine::SceneObject::Create("image_movie_test", screen)->Add<ui::RawImage>();
}

}  // namespace Debug
