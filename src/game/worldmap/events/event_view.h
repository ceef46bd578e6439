#pragma once

#include <optional>
#include <vector>

#include "engine/base/enum_key.h"
#include "game/screens/movie/movie_play_work.h"
#include "game/system/animation/object_animation_controller.h"
#include "game/system/fades/fade_timer.h"
#include "game/worldmap/events/event_view_skip_button.h"
#include "game/worldmap/events/world_map_event_data.h"

class kvatPlayableDirector;

namespace WorldMap {

// Plays one story event at a time, videos in a row or a timeline, in a framed window over the map. It offers to skip
// the event, sees to music and surroundings meanwhile, and tells its caller how it ended:
//
//     view->PlayMovie(code, videos, sound, Bind(this, &Flow::OnEventEnd));
//     view->GameUpdate();  // in every frame
//
// `evCode` is a RequireEventCode, an OptionalEventCode or a NiboshiEventCode. Marking it as seen is up to the caller.
class EventView final : public engine::Tracked {
public:
    using EventType = EventViewType;
    enum class PlayEvent { End, SkipEnd, ErrEnd };
    using CBEvent = engine::Callback<void(engine::EnumKey evCode, PlayEvent result)>;

    // What is heard during an event.
    struct Sound {
        Movie::SoundID _wavID = Movie::kNoSound;
        bool _isEnvMask = false;  // the surroundings are silent
        float _bgmVolVal = 1.0f;  // what is left of the music
    };

    static void RegistLoadResources(engine::EnumKey tag);
    void SetupAfterResouceLoaded();

    void PlayMovie(engine::EnumKey evCode, std::vector<Movie::VideoID> movIDs, Sound sound, CBEvent cbEvent);
    void PlayTimeline(engine::EnumKey evCode, kvatRsrc::RsrcTemplate::eID prefID, Sound sound, CBEvent cbEvent);
    void GameUpdate();

private:
    enum class CtrlStatus {
        Idle,
        MoviePreparing,
        MovieStartWait,
        BaseIning,
        BaseInEnd,
        Playing,
        ShowSkipDialog,
        BaseOutStart,
        BaseOuting,
        End,
    };

    // All that is known of the event that plays.
    struct PlayEventPrm {
        engine::EnumKey _evCode;
        EventType _view = EventType::Window;
        Sound _sound;
        CBEvent _cbEvent;
        std::vector<Movie::VideoID> _movIDs;        // none for a timeline
        std::optional<std::size_t> _nowPlayMovIdx;  // none before the first
        engine::EnumKey _shown;                     // the timeline's template, or the video that was started last
        bool _isOver = false;                       // nothing is left to play
        bool _isSkiped = false;
        bool _isErrEnd = false;
    };

    // Where videos are shown.
    struct Plane {
        engine::Ref<engine::SceneObject> object;
        engine::MaterialPtr material;
    };

    static constexpr float FadeTime = 0.2f;

    static Plane CreatePlane(kvatRsrc::RsrcTemplate::eID id, engine::SceneObject* parent, float z);
    const Plane& PlaneOfEvent() const;
    bool IsMovie() const { return !_playEvPrm._movIDs.empty(); }

    void PlayCommon(engine::EnumKey evCode, Sound sound, CBEvent cbEvent);
    void WaitForVideos();
    void WaitForFirstPicture();
    void ReqStartBaseIn();
    void FadeIn();
    void GoOnPlaying();
    void WatchSkipButton();
    void WaitForSkipAnswer();
    void Skip();
    void Pause(bool is_paused);
    void StartBaseOut();
    void FadeOut();
    void EndEvent();

    void StartTimeline();
    void StartSound() const;
    void RestoreSound(const Sound& sound) const;
    void UpdateFadeCol();
    void PlayBaseAnimation(kvatRsrc::RsrcAnim::eID animation);
    void LocalPlayMovie(std::size_t index);

    void OnBaseAnim(engine::SceneObject*, ObjectAnimationController::eLayerLIST,
                    ObjectAnimationController::eUpdateRES result, ObjectAnimationController::eTermINFO);
    void PlayDrctPDEndCallback(kvatPlayableDirector*);
    void MoviePlayCallBack(std::size_t index, Movie::MoviePlayer* player, Movie::MoviePlayer::Event ev,
                           Movie::MoviePlayWork* work);
    void OnVideoOver(std::size_t index);

    CtrlStatus _ctrlStatus = CtrlStatus::Idle;
    PlayEventPrm _playEvPrm;

    engine::Ref<engine::SceneObject> _objBase;  // the frame
    engine::MaterialPtr _matBase;
    engine::Vector3 _posBase;
    bool _isBaseAnimating = false;
    SystemFade::FadeTimer _fade{FadeTime, false};

    Plane _planeWindow;
    Plane _planeFullScrn;
    engine::Ref<engine::SceneObject> _tlPrefObj;
    engine::Ref<kvatPlayableDirector> _kvatPD;
    EventViewSkipBtnCtrl _skipBtnCtrl;
};

}  // namespace WorldMap
