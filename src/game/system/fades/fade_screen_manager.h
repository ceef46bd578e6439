#pragma once

#include <memory>

#include "engine/base/callback.h"
#include "engine/base/task.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "game/system/fades/fade_value.h"
#include "middle/movie/movie_player.h"

namespace Game::Common {
class InputCheckData;
}

namespace SystemFade {

// The one overlay that covers the screen. While a fade-out holds it, touches reach only what lies above it. Everybody
// but the system base uses it through a FadeScreenClient.
class FadeScreenManager final : public FadeScreenBase {
public:
    static FadeScreenManager& GetInstance();

    engine::Task<> SetupAsync();
    void Setup();  // when its templates are loaded already
    void CleanUp();

    // Without a kicker the events go to the callback.
    void KickFadeOut(const FadeScreenBase* kicker);
    void KickFadeIn(const FadeScreenBase* kicker);
    void ReadyFadeIn(const FadeScreenBase* kicker);
    void FadeUpdate();  // once a frame, after everything else

    void SetFadeFrame() { value_.SetFadeFrame(); }
    void SetFadeFrame(int frames) { value_.SetFadeFrame(frames); }
    void SetFadeTime(float seconds) { value_.SetFadeTime(seconds); }
    void SetFadeAlpha(int percent) { value_.most_alpha = percent; }

    eFadeStatus FadeStatus() const { return value_.status; }
    eFadeEvent SendEvent() const { return send_event_; }  // for one frame
    // Shows a video during fades of the kind Movie: the callback to play it with.
    void MoviePlayCallBack(kvatMiddle::MoviePlayer* player, kvatMiddle::MoviePlayer::Event ev);
    void CallbackFadeEvent(engine::Callback<void(eFadeEvent)> callback) { callback_event_.Add(std::move(callback)); }

private:
    void BuildCanvas();
    void InitParam();
    void Kick(const FadeScreenBase* kicker, eFadeStatus status);
    void Report(eFadeEvent event);
    void End();
    void ShowLoadingScene(bool is_shown);
    void ViewUpdate();

    FadeValue value_;
    bool has_kicker_ = false;
    eFadeEvent send_event_ = eFadeEvent::None;
    engine::Event<eFadeEvent> callback_event_;

    engine::Ref<engine::SceneObject> root_;
    engine::Ref<engine::ui::Canvas> fade_canvas_;
    engine::Ref<engine::ui::Image> fade_panel_;
    engine::Ref<engine::ui::RawImage> fade_movie_;
    engine::Ref<engine::ui::RawImage> fade_obj3d_;
    engine::Ref<engine::SceneObject> fade_obj_loading_;
    std::shared_ptr<engine::RenderTexture> fade_render_texture_;
    engine::Ref<Game::Common::InputCheckData> input_mask_;
};

}  // namespace SystemFade
