#pragma once

#include <span>
#include <vector>

#include "game/system/animation/clip_pack_player.h"

// One animation of a character class, a row of its table:
//
//     static const std::vector<AnimClipPackSetInfo> kAnimations = {
//         {eAcpID::Wave, RsrcAnimclip::eID::com_wav, RsrcAnim::eID::fac_smile, eAnimPlayMODE::Loop},
//     };
struct AnimClipPackSetInfo {
    using ClipSetting = AnimatiionClipPack::ClipSetting;
    using ClipList = std::vector<ClipSetting>;
    using eAnimPlayMODE = AnimatiionClipPack::eAnimPlayMODE;
    using eSyncTimeMode = AnimatiionClipPack::eSyncTimeMode;
    using BodyID = kvatRsrc::RsrcAnimclip::eID;
    using FaceID = kvatRsrc::RsrcAnim::eID;

    AnimClipPackSetInfo() = default;
    AnimClipPackSetInfo(engine::EnumKey id, BodyID clip, eAnimPlayMODE play_mode = eAnimPlayMODE::TermEnd)
        : AnimClipPackSetInfo(id, ClipList{clip}, play_mode) {}
    AnimClipPackSetInfo(engine::EnumKey id, BodyID clip, FaceID face, eAnimPlayMODE play_mode)
        : m_AcpId(id), m_ClipList{clip}, m_FaceClipList{face}, m_AnimPlayMode(play_mode) {}
    AnimClipPackSetInfo(engine::EnumKey id, BodyID clip, FaceID face1, FaceID face2, eAnimPlayMODE play_mode)
        : m_AcpId(id), m_ClipList{clip}, m_FaceClipList{face1, face2}, m_AnimPlayMode(play_mode) {}
    AnimClipPackSetInfo(engine::EnumKey id, ClipList clips, eAnimPlayMODE play_mode = eAnimPlayMODE::TermEnd,
                        eSyncTimeMode sync_mode = eSyncTimeMode::Blend)
        : m_AcpId(id), m_ClipList(std::move(clips)), m_AnimPlayMode(play_mode), m_SyncTimeMode(sync_mode) {}

    engine::EnumKey m_AcpId;  // only its number counts: the slot of the character's packs
    ClipList m_ClipList;
    ClipList m_FaceClipList;  // played on the face layer; may be empty
    eAnimPlayMODE m_AnimPlayMode = eAnimPlayMODE::TermEnd;
    eSyncTimeMode m_SyncTimeMode = eSyncTimeMode::Blend;
};

// The packs of a character, by the number of their id.
inline constexpr std::size_t kClipPackSlots = 96;
using ClipPackSlots = std::array<engine::Ref<AnimatiionClipPack>, kClipPackSlots>;

// Makes a character's packs from its table. Of two rows with the same number the later one counts.
void CreateClipPacks(ClipPackPlayer& player, std::span<const AnimClipPackSetInfo> table, ClipPackSlots& body,
                     ClipPackSlots& face);
