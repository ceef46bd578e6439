#pragma once

#include <optional>
#include <string>

#include "engine/base/callback.h"
#include "engine/base/task.h"
#include "engine/picture/camera.h"
#include "game/boot/game_master.h"

namespace SystemFade {
class FadeScreenManager;
}

// Drives the game: brings up its services, has the game master made, and updates everybody once a frame, in the order
// that OnFrame and OnLateFrame list.
class SystemBaseControl final : public engine::Component {
public:
    enum class eSystemStatus { Boot, Init, MainLoop };

    eSystemStatus SystemStatus() const { return system_status_; }

    // Asks the player for a review in the store. The callback comes in any case; only the last one counts.
    void SetReviewEndCallBack(engine::Callback<void()> callback) { on_viewed_event_ = std::move(callback); }
    void RequestReview();

    void OnCreated() override;
    void OnStart() override;
    void OnFrame() override;
    void OnLateFrame() override;
    void OnSuspend(bool suspended) override;

private:
    engine::Task<> StartProcAsync();
    bool IsEndStartProcAsync() const;
    void OnCompleteLoad_GameMasterScene();

    void SystemEarlyUpdate();
    void SystemUpdate();
    void SystemAfterUpdate();
    void SystemLateUpdate();
    void SystemBootSequence();
    bool IsPlaying() const { return system_status_ == eSystemStatus::MainLoop && ref_game_master_; }

    void OnReviewRequested(const std::optional<std::string>& error, const std::string& token);
    void OnReviewEnd() { on_viewed_event_(); }

    eSystemStatus system_status_ = eSystemStatus::Boot;
    engine::Ref<GameMaster> ref_game_master_;
    engine::Ref<SystemFade::FadeScreenManager> fade_scrn_mngr_;
    engine::Ref<engine::Camera> system_camera_;  // shows black while the game boots
    bool is_start_up_end_ = false;
    engine::Callback<void()> on_viewed_event_;
};
