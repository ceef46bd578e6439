#pragma once

#include <string>
#include <vector>

#include "middle/sound/sound_player.h"

// The pools behind SoundManagerBase: groups of players, made once.

namespace kvatMiddle {

class SoundPlayerGroup {
public:
    using eID = SoundPlayer::eID;

    SoundPlayerGroup(int num, float vol);

    std::vector<SoundPlayer>& GetPlayerList() { return players_; }
    SoundPlayer* GetBlankPlayer();  // none while all play
    std::vector<SoundPlayer*> GetExistSoundPlayer(eID id, const std::string& attribute);

    void Play(const SoundPlayer::Param& param);  // dropped while all players play
    void Stop(eID id, const std::string& attribute, float fadeoutTime = 0.0f);
    bool IsPlay() const;
    // Later sounds of the group begin at this volume too.
    void SetVolume(eID id, const std::string& attribute, float volume, float changeTime = 0.0f);
    void Pause(eID id, const std::string& attribute);
    void Resume(eID id, const std::string& attribute);
    void Update();

private:
    std::vector<SoundPlayer> players_;
    float volume_;
};

class SoundPlayerManager {
public:
    struct BuilderData {
        int m_Index;  // the group; they are listed in order
        int m_Num;    // of players
    };

    void Init(const std::vector<BuilderData>& builderList);
    SoundPlayerGroup* GetSoundPlayerList(int groupId);  // none outside the list
    std::vector<SoundPlayerGroup>& Groups() { return groups_; }

    bool m_IsPlayDisable = false;  // requests are dropped

private:
    std::vector<SoundPlayerGroup> groups_;
};

}  // namespace kvatMiddle
