#pragma once

#include <concepts>

#include "middle/sound/sound_manager_base.h"

// All sounds of the game, by what they are: music, surroundings, effects, voices and the sound of videos. Music doesn't
// end other music: stop that first, or cross-fade with StartCrossFade.
//
//     SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd0101setitstart);
//     SoundManager::PlayBGM(intro, false, Bind(this, &Home::PlayMusic));
//
// An object's sound is the clip of its own audio source, which plays where the object is. Those calls do nothing
// without object, source or clip. Times are seconds.
class SoundManager final : public kvatMiddle::SoundManagerBase {
public:
    using SceneObject = engine::SceneObject;

    static void CreateSoundManagerObj();  // once, when the game starts
    void Initialize() override;

    static void PlayBGM(eID id);  // in a loop
    static void PlayBGM(eID id, bool isLoop, EndEvent endEvent, float fadeinTime = 0.0f);
    static void StopBGM(float time = 0.0f) { Stop(eGROUP::BGM, time); }
    static void PauseBGM() { Pause(eGROUP::BGM); }
    static void ResumeBGM() { Resume(eGROUP::BGM); }
    static void SetVolumeBGM(float volume, float time = 0.0f) { SetVolume(eGROUP::BGM, volume, time); }

    static void PlayENV(eID id, float time = 0.0f);  // in a loop
    static void PlayENV(eID id, bool isLoop, EndEvent endEvent, float time = 0.0f);
    static void PlayENV(const SceneObject* object) { PlayObject(eGROUP::ENV, object); }
    static void StopENV(float time = 0.0f) { Stop(eGROUP::ENV, time); }
    static void StopENV(const SceneObject* object, float time = 0.0f) { StopObject(eGROUP::ENV, object, time); }
    static void PauseENV() { Pause(eGROUP::ENV); }
    static void ResumeENV() { Resume(eGROUP::ENV); }
    static void SetVolumeENV(float volume, float time = 0.0f) { SetVolume(eGROUP::ENV, volume, time); }

    static void PlaySE(eID id) { Play(eGROUP::SE, id, false); }
    // Only for a real bool: a function given as end event would turn into one.
    static void PlaySE(eID id, std::same_as<bool> auto isLoop) { Play(eGROUP::SE, id, isLoop); }
    static void PlaySE(eID id, EndEvent endEvent);
    // Of a work or a close-up: reported when it has forgotten to load it.
    static void PlayListedSE(eID id, bool isLoop = false);
    static void PlaySE(const SceneObject* object) { PlayObject(eGROUP::SE, object); }
    static void PlaySE(const kvatMiddle::SoundPlayer::Param& param) { Play(eGROUP::SE, param); }
    static void StopSE(float time = 0.0f) { Stop(eGROUP::SE, time); }
    static void StopSE(eID id, float time = 0.0f) { Stop(eGROUP::SE, id, time); }
    static void StopSE(const SceneObject* object, float time = 0.0f) { StopObject(eGROUP::SE, object, time); }
    static void SetVolumeSE(float volume, float time = 0.0f);  // and of the voices

    // The sound of a video, beside it.
    static void PlayMovieBGM(eID id) { Play(eGROUP::MOVIE, id, false); }
    static void StopMovieBGM(float time = 0.0f) { Stop(eGROUP::MOVIE, time); }
    static void PauseMovieBGM() { Pause(eGROUP::MOVIE); }
    static void ResumeMovieBGM() { Resume(eGROUP::MOVIE); }
    static void SetVolumeMovieBGM(float volume, float time = 0.0f) { SetVolume(eGROUP::MOVIE, volume, time); }

    // Music, surroundings and videos together: the player's music volume drives them all.
    static void SetVolumeBGMs(float volume, float time = 0.0f);
    static void SetDefVolumeBGMs(float time = 0.0f) { SetVolumeBGMs(GetDefBgmVol(), time); }
    static float GetDefBgmVol();

    static void PlayVoice(const SceneObject* object) { PlayObject(eGROUP::VOICE, object); }
    static void StopVoice(const SceneObject* object, float time = 0.0f) { StopObject(eGROUP::VOICE, object, time); }
    static void PauseVoice() { Pause(eGROUP::VOICE); }
    static void ResumeVoice() { Resume(eGROUP::VOICE); }

private:
    static void PlayObject(eGROUP group, const SceneObject* object);
    static void StopObject(eGROUP group, const SceneObject* object, float time);
};
