#pragma once

#include <string>
#include <vector>

#include "engine/base/maths.h"
#include "middle/sound/sound_player_manager.h"

namespace kvatMiddle {

// Plays every sound of the game, through five groups of players that are made once. A sound whose group is busy is
// dropped, and so is one that isn't loaded. Times are seconds.
//
// Players are chosen by group, by sound or by attribute; what isn't named is any. A volume becomes that of the whole
// group, for later sounds too.
class SoundManagerBase : public engine::Component {
public:
    using eID = kvatRsrc::RsrcWav::eID;
    using EndEvent = engine::Callback<void()>;
    using Text = const std::string&;

    enum class eGROUP { BGM, ENV, SE, VOICE, MOVIE, MAX };

    static void Play(eGROUP group, const SoundPlayer::Param& param);
    static void Play(eGROUP group, eID id, bool isLoop, float fadeinTime = 0.0f);
    static void Play(eGROUP group, eID id, bool isLoop, EndEvent endEvent, float fadeinTime = 0.0f);
    static void Play(eGROUP group, eID id, bool isLoop, Text attribute, EndEvent endEvent, float fadeinTime = 0.0f);

    static void Stop(eGROUP group, eID id, Text attribute, float fadeoutTime = 0.0f);
    static void Stop(eGROUP group, eID id, float fadeoutTime = 0.0f) { Stop(group, id, "", fadeoutTime); }
    static void Stop(eGROUP group, float fadeoutTime = 0.0f) { Stop(group, kAnySound, "", fadeoutTime); }
    static void Stop(eID id, Text attribute, float fadeoutTime = 0.0f);
    static void Stop(eID id, float fadeoutTime = 0.0f) { Stop(id, "", fadeoutTime); }
    static void Stop(Text attribute, float fadeoutTime = 0.0f) { Stop(kAnySound, attribute, fadeoutTime); }
    static void AllStop(float fadeoutTime = 0.0f) { Stop(kAnySound, "", fadeoutTime); }

    static bool IsPlay(eGROUP group);
    static bool IsPlay(eID id);

    static void SetVolume(eGROUP group, eID id, Text attribute, float volume, float changeTime = 0.0f);
    static void SetVolume(eGROUP group, eID id, float volume, float changeTime = 0.0f) {
        SetVolume(group, id, "", volume, changeTime);
    }
    static void SetVolume(eGROUP group, float volume, float changeTime = 0.0f) {
        SetVolume(group, kAnySound, "", volume, changeTime);
    }
    static void SetVolume(eID id, Text attribute, float volume, float changeTime = 0.0f);
    static void SetVolume(eID id, float volume, float changeTime = 0.0f) { SetVolume(id, "", volume, changeTime); }
    static void SetVolume(Text attribute, float volume, float changeTime = 0.0f) {
        SetVolume(kAnySound, attribute, volume, changeTime);
    }
    static void SetMasterVolume(float vol);

    // Music gives way to other music. Without the first id: whatever music plays, when it is exactly one.
    static void StartCrossFade(eID id1st, eID id2nd, bool isLoop, Text attribute, float fadeoutTime, float fadeinTime);
    static void StartCrossFade(eID id, bool isLoop, Text attribute, float fadeoutTime, float fadeinTime);

    static void Pause(eGROUP group);
    static void Resume(eGROUP group);
    static void SetPlayDisable(bool isDisable);

    static eID GetEnum(const engine::SoundClip& clip);  // by its name; NONE when that is no sound's
    static engine::AudioSource* GetMovieAudioSource(int index);

    static void SetAudioListener(engine::SceneObject* object);
    static void SetPosAudioListener(const engine::Vector3& position);

    void Setup(std::vector<SoundPlayerManager::BuilderData> builderList) { builder_list_ = std::move(builderList); }
    virtual void Initialize();  // makes the players

    void OnFrame() override;

private:
    static const eID kAnySound;

    std::vector<SoundPlayerManager::BuilderData> builder_list_{{0, 2}, {1, 1}, {2, 32}, {3, 0}, {4, 1}};
};

}  // namespace kvatMiddle
