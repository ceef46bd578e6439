#pragma once

#include "game/system/fades/fade_screen_client.h"

namespace FldStg::Fnl {

// A work with two more verbs, for what it does in the dark.
template <class Work>
class Fading : public Work {
public:
    using Work::Work;

protected:
    engine::Task<> Darken(float seconds_in_the_dark = 0.0f) {
        m_fade.KickFadeOut(SystemFade::FadeScreenClient::eFadeColor::Black);
        while (m_fade.GetFadeStatus() != SystemFade::eFadeStatus::FadeOutHOLD) {
            co_await this->NextUpdate();
        }
        co_await this->Wait(seconds_in_the_dark);
    }

    engine::Task<> Brighten() {
        m_fade.KickFadeIn();
        do {
            co_await this->NextUpdate();
        } while (m_fade.GetFadeStatus() == SystemFade::eFadeStatus::FadeInRUN);
    }

private:
    SystemFade::FadeScreenClient m_fade;
};

}  // namespace FldStg::Fnl
