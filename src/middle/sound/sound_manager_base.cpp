#include "middle/sound/sound_manager_base.h"

#include <array>
#include <utility>

#include "catalogue/rsrc_wav.h"
#include "engine/audio/audio.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/scene/scene_object.h"

namespace kvatMiddle {

namespace {

constexpr std::array kGroupNames = {"BGM", "ENV", "SE", "VOICE", "MOVIE"};

engine::RunStatic<SoundPlayerManager> s_players;
engine::RunStatic<engine::Ref<engine::AudioListener>> s_listener;

SoundPlayerGroup* GroupOf(SoundManagerBase::eGROUP group) {
    return s_players->GetSoundPlayerList(static_cast<int>(group));
}

}  // namespace

const SoundManagerBase::eID SoundManagerBase::kAnySound = eID::MAX;

void SoundManagerBase::Initialize() {
    s_players->Init(builder_list_);
    for (std::size_t i = 0; i < kGroupNames.size(); ++i) {
        engine::SceneObject* sources = engine::SceneObject::Create(kGroupNames[i], &object());
        if (SoundPlayerGroup* group = s_players->GetSoundPlayerList(static_cast<int>(i))) {
            for (SoundPlayer& player : group->GetPlayerList()) {
                player.Initialize(sources->Add<engine::AudioSource>());
            }
        }
    }
}

void SoundManagerBase::OnFrame() {
    for (SoundPlayerGroup& group : s_players->Groups()) {
        group.Update();
    }
}

void SoundManagerBase::Play(eGROUP group, const SoundPlayer::Param& param) {
    SoundPlayerGroup* players = GroupOf(group);
    if (players != nullptr && !s_players->m_IsPlayDisable) {
        players->Play(param);
    }
}

void SoundManagerBase::Play(eGROUP group, eID id, bool isLoop, float fadeinTime) {
    Play(group, id, isLoop, nullptr, fadeinTime);
}

void SoundManagerBase::Play(eGROUP group, eID id, bool isLoop, EndEvent endEvent, float fadeinTime) {
    SoundPlayer::Param param;
    param.m_eID = id;
    param.m_IsLoop = isLoop;
    param.m_EndEvent = std::move(endEvent);
    param.m_FadeinTime = fadeinTime;
    Play(group, param);
}

void SoundManagerBase::Play(eGROUP group, eID id, bool isLoop, Text attribute, EndEvent endEvent, float fadeinTime) {
    SoundPlayer::Param param;
    param.m_eID = id;
    param.m_IsLoop = isLoop;
    param.m_AttrList = {attribute};
    param.m_EndEvent = std::move(endEvent);
    param.m_FadeinTime = fadeinTime;
    Play(group, param);
}

void SoundManagerBase::Stop(eGROUP group, eID id, Text attribute, float fadeoutTime) {
    if (SoundPlayerGroup* players = GroupOf(group)) {
        players->Stop(id, attribute, fadeoutTime);
    }
}

void SoundManagerBase::Stop(eID id, Text attribute, float fadeoutTime) {
    for (SoundPlayerGroup& group : s_players->Groups()) {
        group.Stop(id, attribute, fadeoutTime);
    }
}

bool SoundManagerBase::IsPlay(eGROUP group) {
    const SoundPlayerGroup* players = GroupOf(group);
    return players != nullptr && players->IsPlay();
}

bool SoundManagerBase::IsPlay(eID id) {
    for (SoundPlayerGroup& group : s_players->Groups()) {
        for (const SoundPlayer& player : group.GetPlayerList()) {
            if (player.ID() == id && player.IsPlay()) {
                return true;
            }
        }
    }
    return false;
}

void SoundManagerBase::SetVolume(eGROUP group, eID id, Text attribute, float volume, float changeTime) {
    if (SoundPlayerGroup* players = GroupOf(group)) {
        players->SetVolume(id, attribute, volume, changeTime);
    }
}

void SoundManagerBase::SetVolume(eID id, Text attribute, float volume, float changeTime) {
    for (SoundPlayerGroup& group : s_players->Groups()) {
        group.SetVolume(id, attribute, volume, changeTime);
    }
}

void SoundManagerBase::SetMasterVolume(float vol) {
    engine::audio::SetMasterVolume(vol);
}

void SoundManagerBase::StartCrossFade(eID id1st, eID id2nd, bool isLoop, Text attribute, float fadeoutTime,
                                      float fadeinTime) {
    Stop(eGROUP::BGM, id1st, fadeoutTime);
    Play(eGROUP::BGM, id2nd, isLoop, attribute, nullptr, fadeinTime);
}

void SoundManagerBase::StartCrossFade(eID id, bool isLoop, Text attribute, float fadeoutTime, float fadeinTime) {
    std::vector<eID> playing;
    if (SoundPlayerGroup* music = GroupOf(eGROUP::BGM)) {
        for (const SoundPlayer& player : music->GetPlayerList()) {
            if (player.IsPlay()) {
                playing.push_back(player.ID());
            }
        }
    }
    if (playing.size() != 1) {
        engine::log::Write("BGMが2本以上流れているか１本も流れていないためクロスフェード対象のIDがわかりません。");
        return;
    }
    StartCrossFade(playing.front(), id, isLoop, attribute, fadeoutTime, fadeinTime);
}

void SoundManagerBase::Pause(eGROUP group) {
    if (SoundPlayerGroup* players = GroupOf(group)) {
        players->Pause(kAnySound, "");
    }
}

void SoundManagerBase::Resume(eGROUP group) {
    if (SoundPlayerGroup* players = GroupOf(group)) {
        players->Resume(kAnySound, "");
    }
}

void SoundManagerBase::SetPlayDisable(bool isDisable) {
    s_players->m_IsPlayDisable = isDisable;
}

SoundManagerBase::eID SoundManagerBase::GetEnum(const engine::SoundClip& clip) {
    if (const auto id = engine::ValueOf<eID>(kvatRsrc::IdNameOf(clip.name()))) {
        return *id;
    }
    engine::log::Write("指定のクリップのIDが見つかりません:" + clip.name(), engine::LogKind::Error);
    return eID::NONE;
}

engine::AudioSource* SoundManagerBase::GetMovieAudioSource(int index) {
    SoundPlayerGroup* movies = GroupOf(eGROUP::MOVIE);
    if (movies == nullptr || index < 0 || index >= static_cast<int>(movies->GetPlayerList().size())) {
        return nullptr;
    }
    return movies->GetPlayerList()[index].Source();
}

void SoundManagerBase::SetAudioListener(engine::SceneObject* object) {
    engine::DestroyNow(s_listener->get());
    *s_listener = object->Add<engine::AudioListener>();
}

void SoundManagerBase::SetPosAudioListener(const engine::Vector3& position) {
    if (*s_listener) {
        (*s_listener)->object().transform().SetPosition(position);
    }
}

}  // namespace kvatMiddle
