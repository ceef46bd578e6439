/*
 * Lends out a fixed pool of directors, which watch a timeline player, report its end and can stop
 * it. Create takes a free slot; Update notices the end and calls the handler, LateUpdate stops the
 * player if that was asked for, and the next Update gives the slot back. LateUpdate has to run
 * between two Updates: a slot that is already free is passed over there, and its player wouldn't
 * be stopped. m_IsUse_ marks a slot as taken, m_IsDestory as due to be freed.
 */
#include "game/system/timeline/playable_director.h"

#include <array>
#include <utility>

#include "engine/base/log.h"
#include "engine/base/run_static.h"

namespace {

engine::RunStatic<std::array<kvatPlayableDirector, kvatPlayableDirectorManager::LIST_MAX>> s_directors;

}  // namespace

void kvatPlayableDirector::Create(engine::TimelinePlayer* _AtachPD, bool isAutoStart, bool isStopDestroy,
                                  EventHandler onEvent) {
    m_AtachPD = _AtachPD;
    m_IsDestory = false;
    m_IsUse_ = true;
    m_IsStopDestroy = isStopDestroy;
    m_IsReqStop = false;
    m_PlayEndEventHandler = nullptr;  // the last user's
    m_EndOverTime = 0.0;
    // A director without a player still occupies its slot: the first Update marks it and the
    // second frees it.
    if (!m_AtachPD) {
        return;
    }
    // Set before Play, so that markers at the very start reach the new handler. Without this
    // receiver on the object the handler is dropped.
    if (auto* receiver = m_AtachPD->object().Get<CallBackEventControl::CallBackEventMarkerReceiver>()) {
        receiver->SetOnEvent(std::move(onEvent));
    }
    if (isAutoStart) {
        m_AtachPD->Play();
    }
}

void kvatPlayableDirector::Play() {
    if (m_AtachPD) {
        m_AtachPD->Play();
    }
    // Withdraws a stop that Update has asked for and LateUpdate hasn't carried out yet.
    m_IsReqStop = false;
}

void kvatPlayableDirector::Stop() {
    if (m_AtachPD) {
        m_AtachPD->Stop();
        // The slot is still taken while the handler runs, so a Create from there gets another one.
        // The next Update frees it, and from then on the pointer may belong to another user.
        CallEndHandler();
        m_IsDestory = true;
    }
}

void kvatPlayableDirector::Pause(bool isPause) {
    if (m_AtachPD) {
        isPause ? m_AtachPD->Pause() : m_AtachPD->Resume();
    }
}

// Gives the slot up without stopping the player or calling the end handler.
void kvatPlayableDirector::Release() {
    m_IsDestory = true;
}

void kvatPlayableDirector::SetEndTime() {
    if (m_AtachPD) {
        // At the full duration the next Update takes the timeline as ended.
        m_AtachPD->SetTime(m_AtachPD->Duration());
    }
}

engine::TimelineAssetPtr kvatPlayableDirector::GetPlayableAsset() const {
    return m_AtachPD ? m_AtachPD->asset : nullptr;
}

bool kvatPlayableDirector::IsSamePlayableAsset(const engine::TimelineAsset* playableAsset) const {
    const engine::TimelineAssetPtr played = GetPlayableAsset();
    if (played == nullptr) {
        return false;
    }
    if (played.get() == playableAsset) {
        return true;
    }
    // Looks one level down: timelines run by control clips count too, but not those nested in
    // them.
    for (const auto& track : played->tracks) {
        for (const engine::TimelineClip& clip : track->clips) {
            const engine::TimelinePlayer* nested =
                track->kind == engine::TrackKind::Control ? m_AtachPD->Controlled(clip) : nullptr;
            if (nested != nullptr && nested->asset != nullptr && nested->asset.get() == playableAsset) {
                return true;
            }
        }
    }
    return false;
}

std::vector<engine::Animator*> kvatPlayableDirector::GetBindAnimatorList() const {
    std::vector<engine::Animator*> animators;
    if (const engine::TimelineAssetPtr played = GetPlayableAsset()) {
        for (const auto& track : played->tracks) {
            auto* animator = m_AtachPD->Bound<engine::Animator>(*track);
            // An animator bound to two such tracks is listed twice.
            if (animator != nullptr && dynamic_cast<const AnimStateChangeTrack*>(track.get()) != nullptr) {
                animators.push_back(animator);
            }
        }
    }
    return animators;
}

void kvatPlayableDirector::CallEndHandler() {
    // Taken out first, so that a handler which stops the timeline isn't called again.
    const ppdEventHandler handler = std::exchange(m_PlayEndEventHandler, nullptr);
    handler(this);
}

void kvatPlayableDirector::Update() {
    if (m_IsDestory) {
        m_IsUse_ = false;
        return;
    }
    if (!m_AtachPD) {
        m_IsDestory = true;
        return;
    }
    if (m_AtachPD->Time() >= m_AtachPD->Duration()) {
        // How far the end was overrun: time 5.25 with duration 5.0 gives 0.25.
        m_EndOverTime = m_AtachPD->Time() - m_AtachPD->Duration();
        CallEndHandler();
        // Otherwise the slot stays taken until Stop, Release or the loss of the player. The
        // handler was taken out when called, so later Updates at the end don't repeat it.
        if (m_IsStopDestroy) {
            m_IsReqStop = m_IsDestory = true;
        }
    }
}

void kvatPlayableDirector::LateUpdate() {
    if (std::exchange(m_IsReqStop, false)) {
        if (m_AtachPD) {
            m_AtachPD->Stop();
        }
        m_IsDestory = true;
    }
}

std::span<kvatPlayableDirector> kvatPlayableDirectorManager::m_PDList() {
    return *s_directors;
}

kvatPlayableDirector* kvatPlayableDirectorManager::GetFreePlayableDirector() {
    for (kvatPlayableDirector& director : *s_directors) {
        if (!director.m_IsUse()) {
            return &director;
        }
    }
    engine::log::Write("GetFreePlayableDirector is Noting!!!", engine::LogKind::Warning);
    return nullptr;
}

kvatPlayableDirector* kvatPlayableDirectorManager::Create(engine::TimelinePlayer* _AtachPD, bool isAutoStart,
                                                          bool isStopDestroy,
                                                          kvatPlayableDirector::EventHandler onEvent) {
    kvatPlayableDirector* director = GetFreePlayableDirector();
    if (director != nullptr) {
        director->Create(_AtachPD, isAutoStart, isStopDestroy, std::move(onEvent));
    }
    return director;
}

void kvatPlayableDirectorManager::Update() {
    for (kvatPlayableDirector& director : *s_directors) {
        if (director.m_IsUse()) {
            director.Update();
        }
    }
}

void kvatPlayableDirectorManager::LateUpdate() {
    for (kvatPlayableDirector& director : *s_directors) {
        if (director.m_IsUse()) {
            director.LateUpdate();
        }
    }
}
