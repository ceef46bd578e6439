#pragma once

#include <string>

#include "catalogue/rsrc_wav.h"

// The house and Mago's room each have a theme.

namespace FldStg::Mago {

inline constexpr auto kHouseTheme = kvatRsrc::RsrcWav::eID::snd0306bgm00idealreal;
inline constexpr auto kMagoTheme = kvatRsrc::RsrcWav::eID::snd1000bgm00comolgorl;

enum class eBGMID { MagoIn, MagoOut };

void ChangeBGM(eBGMID id);                     // a cross-fade, if the other theme is playing
void FollowMusicCue(const std::string& text);  // of a timeline that lowers the music for a while

}  // namespace FldStg::Mago
