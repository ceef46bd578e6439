#pragma once

#include <array>

#include "game/debug/frame/test_driver.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/system/fades/fade_screen_manager.h"

namespace Debug {

// Drives the screen's fade: directly, and through two clients with a colour and a time each.
class testDriverFadeScreen final : public TestDriver {
public:
    void OnFrame() override;

private:
    using Manager = SystemFade::FadeScreenManager;
    using Client = SystemFade::FadeScreenClient;
    enum class Look { Black, White, Movie, Obj3D, Sprite };  // as the dropdowns list them
    struct ClientTest {
        std::shared_ptr<Client> client;
        Look look = Look::Black;
    };

    void Begin() override;
    void AddManagerButton(std::string_view name, void (*action)(Manager&));
    void AddClientControls(int index);

    engine::Task<> OnClick_Init();
    void WithManager(void (*action)(Manager&));
    void CreateClient(int index);
    void Kick(int index, void (Client::*kick)());
    void OnChanged_Color(int index, int choice) { clients_[index].look = static_cast<Look>(choice); }
    void OnEndEdit_FadeTime(int index, const std::string& text);
    void TellEvent(SystemFade::eFadeEvent event);
    engine::Task<> OnClick_MovTest();

    engine::Ref<Manager> fadeScreenManager;  // none before Init
    std::array<ClientTest, 2> clients_;
    std::optional<int> kicker_;  // the client that has begun the last fade
};

}  // namespace Debug
