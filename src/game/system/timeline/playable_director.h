#pragma once

#include <span>
#include <vector>

#include "engine/timeline/timeline_player.h"
#include "game/system/timeline/marker_receivers.h"

// Runs timelines for the game's screens and stages, at most sixteen at a time:
//
//     kvatPlayableDirector* opening = kvatPlayableDirectorManager::Create(player, true, true, onEvent);
//     if (opening != nullptr) {
//         opening->m_PlayEndEventHandler = Bind(this, &Door::OnOpened);
//     }

// One place of the pool: it watches for the end of a timeline and tells the caller once.
class kvatPlayableDirector final : public engine::Tracked {
public:
    using ppdEventHandler = engine::Callback<void(kvatPlayableDirector* director)>;
    using EventHandler = CallBackEventControl::CallBackEventMarkerReceiver::EventHandler;

    void Create(engine::TimelinePlayer* _AtachPD, bool isAutoStart, bool isStopDestroy, EventHandler onEvent);

    void Play();
    void Stop();  // ends the timeline: the end handler is called now
    void Pause(bool isPause);
    void Release();     // gives the place back and leaves the player alone
    void SetEndTime();  // the last frame shows at once

    engine::TimelineAssetPtr GetPlayableAsset() const;
    // This timeline is played here, by itself or right inside the one that is.
    bool IsSamePlayableAsset(const engine::TimelineAsset* playableAsset) const;
    // The animators whose parameters the timeline sets.
    std::vector<engine::Animator*> GetBindAnimatorList() const;

    bool m_IsUse() const { return m_IsUse_; }
    engine::TimelinePlayer* AtachPD() const { return m_AtachPD.get(); }

    ppdEventHandler m_PlayEndEventHandler;  // set it after Create; called once, at the end or by Stop

    double m_EndOverTime = 0.0;  // seconds past the duration when the end was seen

    void Update();      // called by the manager while it is taken
    void LateUpdate();  // the same

private:
    void CallEndHandler();

    engine::Ref<engine::TimelinePlayer> m_AtachPD;
    bool m_IsUse_ = false;
    bool m_IsDestory = false;      // free from the next update on
    bool m_IsStopDestroy = false;  // at the end: stop the player and give the place back
    bool m_IsReqStop = false;      // stop the player in the late update
};

namespace kvatPlayableDirectorManager {

inline constexpr int LIST_MAX = 16;

// None when all places are taken. A timeline created without `isStopDestroy` keeps its place after its end until
// somebody stops or releases it.
kvatPlayableDirector* Create(engine::TimelinePlayer* _AtachPD, bool isAutoStart, bool isStopDestroy,
                             kvatPlayableDirector::EventHandler onEvent);
kvatPlayableDirector* GetFreePlayableDirector();

std::span<kvatPlayableDirector> m_PDList();

// Called by the frame driver.
void Update();
void LateUpdate();

}  // namespace kvatPlayableDirectorManager
