#include "game/system/fades/fade_screen_client.h"

#include "game/system/fades/fade_screen_manager.h"

namespace SystemFade {

eFadeStatus FadeScreenClient::GetFadeStatus() const {
    return FadeScreenManager::GetInstance().FadeStatus();
}

void FadeScreenClient::HandOver() const {
    FadeScreenManager& manager = FadeScreenManager::GetInstance();
    manager.SetFadeType(FadeType());
    manager.SetFadeColor(FadeColor());
}

void FadeScreenClient::SetManagerTime() const {
    FadeScreenManager& manager = FadeScreenManager::GetInstance();
    if (fade_time_ != 0.0f) {
        manager.SetFadeTime(fade_time_);
    } else {
        manager.SetFadeFrame();
    }
}

void FadeScreenClient::KickFadeOut() {
    SetManagerTime();
    HandOver();
    FadeScreenManager::GetInstance().KickFadeOut(this);
}
void FadeScreenClient::KickFadeOut(eFadeColor color) {
    SetFadeColor(color);
    KickFadeOut();
}

void FadeScreenClient::KickFadeIn() {
    SetManagerTime();
    HandOver();
    FadeScreenManager::GetInstance().KickFadeIn(this);
}

void FadeScreenClient::ReadyFadeIn() {
    HandOver();
    FadeScreenManager::GetInstance().ReadyFadeIn(this);
}
void FadeScreenClient::ReadyFadeIn(eFadeColor color) {
    SetFadeColor(color);
    ReadyFadeIn();
}

}  // namespace SystemFade
