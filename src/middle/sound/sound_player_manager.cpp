/*
 * Passes sound requests on to fixed pools of players, one pool per group. A request takes the
 * first silent player of its group, while stop, pause, resume and volume calls go to the players
 * that match an id and an attribute. Beside the players, a group keeps only the volume at which
 * its next sound begins.
 */
#include "middle/sound/sound_player_manager.h"

#include <algorithm>

namespace kvatMiddle {

SoundPlayerGroup::SoundPlayerGroup(int num, float vol) : players_(static_cast<std::size_t>(num)), volume_(vol) {}

SoundPlayer* SoundPlayerGroup::GetBlankPlayer() {
    const auto found = std::ranges::find_if(players_, [](const SoundPlayer& player) { return !player.IsPlay(); });
    return found != players_.end() ? &*found : nullptr;
}

std::vector<SoundPlayer*> SoundPlayerGroup::GetExistSoundPlayer(eID id, const std::string& attribute) {
    std::vector<SoundPlayer*> found;
    // The pointers lead into players_, so they hold only while that vector keeps its size.
    for (SoundPlayer& player : players_) {
        if (player.Matches(id, attribute)) {
            found.push_back(&player);
        }
    }
    return found;
}

void SoundPlayerGroup::Play(const SoundPlayer::Param& param) {
    if (SoundPlayer* player = GetBlankPlayer()) {
        // Set even when null: this drops a source attached by an earlier request, and the player
        // falls back to its own.
        player->SetAudioSource(param.m_AudioSource);
        player->SetVolume(volume_);
        player->Play(param);
    }
}

void SoundPlayerGroup::Stop(eID id, const std::string& attribute, float fadeoutTime) {
    for (SoundPlayer* player : GetExistSoundPlayer(id, attribute)) {
        player->Stop(fadeoutTime);
    }
}

bool SoundPlayerGroup::IsPlay() const {
    return std::ranges::any_of(players_, &SoundPlayer::IsPlay);
}

void SoundPlayerGroup::SetVolume(eID id, const std::string& attribute, float volume, float changeTime) {
    volume_ = volume;
    for (SoundPlayer* player : GetExistSoundPlayer(id, attribute)) {
        player->SetVolume(volume, changeTime);
    }
}

void SoundPlayerGroup::Pause(eID id, const std::string& attribute) {
    for (SoundPlayer* player : GetExistSoundPlayer(id, attribute)) {
        player->Pause();
    }
}

void SoundPlayerGroup::Resume(eID id, const std::string& attribute) {
    for (SoundPlayer* player : GetExistSoundPlayer(id, attribute)) {
        player->Resume();
    }
}

void SoundPlayerGroup::Update() {
    for (SoundPlayer& player : players_) {
        player.Update();
    }
}

void SoundPlayerManager::Init(const std::vector<BuilderData>& builderList) {
    for (const BuilderData& pool : builderList) {
        // A group's number is its place in the list, as m_Index is not read here: the third entry
        // answers to 2.
        groups_.emplace_back(pool.m_Num, 1.0f);
    }
}

SoundPlayerGroup* SoundPlayerManager::GetSoundPlayerList(int groupId) {
    return groupId >= 0 && groupId < std::ssize(groups_) ? &groups_[groupId] : nullptr;
}

}  // namespace kvatMiddle
