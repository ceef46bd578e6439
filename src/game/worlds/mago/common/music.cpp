/*
 * Moves between the two themes with cross-fades of a second, and dips the music on the text cues
 * of timelines; other texts are ignored.
 */
#include "game/worlds/mago/common/music.h"

#include "game/system/sound/sound_manager.h"

namespace FldStg::Mago {

namespace {

constexpr float kFadeSec = 1.0f;
constexpr float kLowered = 0.2f;

}  // namespace

void ChangeBGM(eBGMID id) {
    if (id == eBGMID::MagoIn && SoundManager::IsPlay(kHouseTheme)) {
        SoundManager::StartCrossFade(kHouseTheme, kMagoTheme, true, "InMagBGM", kFadeSec, kFadeSec);
    } else if (id == eBGMID::MagoOut && SoundManager::IsPlay(kMagoTheme)) {
        SoundManager::StartCrossFade(kMagoTheme, kHouseTheme, true, "OutMagBGM", kFadeSec, kFadeSec);
    }
}

void FollowMusicCue(const std::string& text) {
    if (text == "bgm_ctr_change") {
        // Taken from the default volume, not the present one, so a cue given twice lowers it no
        // further.
        SoundManager::SetVolumeBGMs(SoundManager::GetDefBgmVol() * kLowered, kFadeSec);
    } else if (text == "bgm_ctr_return") {
        SoundManager::SetDefVolumeBGMs(kFadeSec);
    }
}

}  // namespace FldStg::Mago
