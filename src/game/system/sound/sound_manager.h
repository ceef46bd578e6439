#pragma once

#include "catalogue/ids.h"

// All sounds of the game.
namespace SoundManager {

inline void CreateSoundManagerObj() {}
inline void SetDefVolumeBGMs(float /*time*/ = 0.0f) {}  // the music's saved volume
inline void SetVolumeBGM(float /*volume*/, float /*time*/ = 0.0f) {}
inline void SetVolumeENV(float /*volume*/, float /*time*/ = 0.0f) {}
inline void SetVolumeSE(float /*volume*/, float /*time*/ = 0.0f) {}
inline void PlaySE(kvatRsrc::RsrcWav::eID /*id*/, bool /*isLoop*/ = false) {}
inline void Stop(kvatRsrc::RsrcWav::eID /*id*/, float /*fadeTime*/ = 0.0f) {}

}  // namespace SoundManager
