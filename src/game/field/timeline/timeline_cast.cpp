#include "game/field/timeline/timeline_cast.h"

#include <algorithm>
#include <cmath>
#include <string_view>

#include "engine/base/lists.h"
#include "engine/picture/camera.h"
#include "game/characters/cast/cats.h"
#include "game/characters/cast/world_people.h"
#include "game/system/layers.h"

using engine::Animator;
using engine::SceneObject;
using engine::TimelineClip;
using engine::TimelinePlayer;
using engine::TimelineTrack;
using engine::TrackKind;

namespace FldStg::Common {

namespace {

using eTYPE = TimelineCast::eTYPE;

// What the tracks of the dummies are called.
constexpr std::string_view kGirlTracks[] = {"dmy_chr_bht", "dmy_chr_gf3", "dmy_chr_mgo"};
constexpr std::string_view kCatTracks[] = {"dmy_cat_red", "dmy_cat_blk", "dmy_cat_blu", "dmy_cat_wbl",
                                           "dmy_cat_gre", "dmy_cat_pur", "dmy_cat_yel", "dmy_chr_car"};
constexpr std::string_view kBabyTrack = "dmy_chr_bab";
constexpr std::string_view kCameraTrack = "dmy_cam";

constexpr std::string_view kBaby = "prf_10_10_chr_bab";

bool IsDummy(const TimelineTrack& track) {
    return engine::Contains(kGirlTracks, track.name) || engine::Contains(kCatTracks, track.name) ||
           track.name == kBabyTrack;
}

// The kind of track tells it too, since what it was bound to last may be gone, or have been nobody.
bool DrivesAnimator(TimelinePlayer& player, const TimelineTrack& track) {
    return track.kind == TrackKind::Animation || player.Bound<Animator>(track) != nullptr;
}

template <class T>
bool Is(const scr_CharaBaseControl& character) {
    return dynamic_cast<const T*>(&character) != nullptr;
}

eTYPE KindOfAlien(std::string_view name) {
    if (name == "prf_10_10_chr_ali_cnt_L") {
        return eTYPE::ALIAN_L;
    }
    return name == "prf_10_10_chr_ali_cnt_R" ? eTYPE::ALIAN_R : eTYPE::ALIAN;
}

// What markers call somebody who is neither the girl nor her cat.
eTYPE KindOf(const TimelineTrack& track, const scr_CharaBaseControl& character) {
    const std::pair<bool, eTYPE> kinds[] = {
        {track.name == "dmy_chr_red", eTYPE::RED},
        {track.name == "dmy_chr_gre_0", eTYPE::GRE_A},
        {track.name == "dmy_chr_gre_1", eTYPE::GRE_B},
        {Is<scr_CharaHmnWblControl>(character), eTYPE::WATERBLUE},
        {Is<scr_CharaHmnRedControl>(character), eTYPE::RED},
        {Is<scr_CharaHmnYelControl>(character), eTYPE::YERROW},
        {Is<scr_CharaHmnBluControl>(character), eTYPE::BLUE},
        {Is<scr_CharaHmnCldControl>(character), eTYPE::CLD},
        {Is<scr_CharaAlianControl>(character), KindOfAlien(character.object().name())},
        {Is<scr_CharaHmnOldGfControl>(character), eTYPE::OLD_GF},
        {Is<scr_CharaHmnOldGmControl>(character), eTYPE::OLD_GM},
        {Is<Character::Cat::scr_CharaCatBlkControl>(character), eTYPE::CAT_FST},
    };
    const auto* kind = engine::FindIn(kinds, true, &std::pair<bool, eTYPE>::first);
    return kind != nullptr ? kind->second : eTYPE::UNKNOW;
}

// Of two clips that begin together the longer one counts, and of two as long the one that fades in.
bool Replaces(const TimelineClip& clip, const TimelineClip& before) {
    if (before.animation == nullptr || clip.start != before.start) {
        return before.animation == nullptr || clip.start > before.start;
    }
    return clip.length != before.length ? clip.length > before.length : clip.blend_in > 0.0;
}

void GoOnWith(scr_CharaBaseControl& character, const TimelineClip& clip, double end_time) {
    using eAnimPlayMODE = scr_CharaBaseControl::eAnimPlayMODE;
    const bool loops = clip.animation->is_looping;
    const double length = clip.animation->length;
    const double played = end_time - clip.start;
    const double time = loops ? std::fmod(played, length) : std::min(played, length);
    character._ReqChangeAnimClip(scr_CharaBaseControl::eLayerLIST::MainAnim, clip.animation, static_cast<float>(time),
                                 0.0f, static_cast<float>(clip.time_scale),
                                 loops ? eAnimPlayMODE::Loop : eAnimPlayMODE::TermEnd);
}

}  // namespace

TimelineCast::TimelineCast(TimelinePlayer& player, const Leads& leads) {
    Cast(player, leads);
}

void TimelineCast::Cast(TimelinePlayer& player, const Leads& leads) {
    if (player.asset == nullptr) {
        return;
    }
    for (const auto& track : player.asset->tracks) {
        if (track->kind != TrackKind::Control) {
            CastTrack(player, *track, leads);
            continue;
        }
        for (const TimelineClip& clip : track->clips) {
            if (TimelinePlayer* nested = player.Controlled(clip)) {
                Cast(*nested, leads);
            }
        }
    }
}

void TimelineCast::CastTrack(TimelinePlayer& player, TimelineTrack& track, const Leads& leads) {
    if (engine::Contains(kGirlTracks, track.name)) {
        m_IsNowAttachChara |= CastLead(player, track, leads.girl, eTYPE::CHARA);
    } else if (engine::Contains(kCatTracks, track.name)) {
        m_IsNowAttachCat |= CastLead(player, track, leads.cat, eTYPE::CAT);
    } else if (track.name == kBabyTrack) {
        CastBaby(player, track, leads.cat);
    } else if (const Animator* animator = player.Bound<Animator>(track)) {
        if (track.name == kCameraTrack) {
            m_Camera = animator->object().Get<engine::Camera>();
            m_CameraStartFOV = m_Camera ? m_Camera->field_of_view : 0.0f;
        } else if (auto* character = animator->object().Get<scr_CharaBaseControl>()) {
            m_ChrCtrlLists.push_back({character, KindOf(track, *character)});
        }
    }
}

bool TimelineCast::CastLead(TimelinePlayer& player, TimelineTrack& track, scr_CharaBaseControl* lead, eTYPE kind) {
    if (lead == nullptr) {
        m_Bindings.push_back({&player, &track, nullptr});
        return false;
    }
    if (DrivesAnimator(player, track)) {
        m_Bindings.push_back({&player, &track, lead->object().GetOrAdd<Animator>()});
        m_ChrCtrlLists.push_back({lead, kind});
    } else {
        m_Bindings.push_back({&player, &track, &lead->object()});
    }
    return true;
}

// The baby lies in the pram, which takes the cat's part in its world.
void TimelineCast::CastBaby(TimelinePlayer& player, TimelineTrack& track, const scr_CharaBaseControl* pram) {
    engine::Tracked* baby = nullptr;
    if (pram != nullptr && DrivesAnimator(player, track)) {
        baby = pram->object().GetBelow<Animator>(std::string(kBaby).append(engine::kCopySuffix));
    } else if (pram != nullptr) {
        baby = pram->object().FindBelow(kBaby);
    }
    m_Bindings.push_back({&player, &track, baby});
}

void TimelineCast::Bind() {
    for (const Binding& binding : m_Bindings) {
        binding.player->Bind(*binding.track, binding.target);
    }
}

bool TimelineCast::SharesLeadWith(const TimelineCast& other) const {
    return (HoldsGirl() && other.HoldsGirl()) || (HoldsCat() && other.HoldsCat());
}

void TimelineCast::ResetCamera() {
    if (m_Camera) {
        m_Camera->field_of_view = m_CameraStartFOV;
    }
}

void TimelineCast::SetFloorFit(eTYPE who, bool is_enabled) {
    if (auto* actor = engine::FindIn(m_ChrCtrlLists, who, &RegTimelineTargetChrCTRL::m_CommonMakerType)) {
        actor->b_IsFloorFit = is_enabled;
    }
}

void TimelineCast::SetKeepsLastMotion(eTYPE who, bool is_enabled) {
    if (auto* actor = engine::FindIn(m_ChrCtrlLists, who, &RegTimelineTargetChrCTRL::m_CommonMakerType)) {
        actor->m_IsTermIdleOverride = is_enabled;
    }
}

void TimelineCast::SetTimeLineTarget(bool is_target) {
    for (const RegTimelineTargetChrCTRL& actor : m_ChrCtrlLists) {
        if (actor.m_ChrCtrl) {
            actor.m_ChrCtrl->_MoveCtrlParamReset(false);
            actor.m_ChrCtrl->m_IsTimeLineTarget = is_target;
        }
    }
}

void TimelineCast::FitToFloor() {
    for (const RegTimelineTargetChrCTRL& actor : m_ChrCtrlLists) {
        scr_CharaBaseControl* character = actor.m_ChrCtrl.get();
        if (character == nullptr) {
            continue;
        }
        SceneObject& object = character->object();
        const int layer = object.layer();
        const scr_CharaBaseControl::eExternalMODE mode = character->m_ExternalMode;
        object.SetLayer(Layer::kTimelineChara);  // the look for the floor passes through it
        character->_SetExternalMode(scr_CharaBaseControl::eExternalMODE::PD_TimeLine);
        character->SetPostion(object.transform().Position(), actor.b_IsFloorFit, true);
        character->SetRotattion(object.transform().Rotation());
        object.SetLayer(layer);
        character->_SetExternalMode(mode);
    }
}

void TimelineCast::FollowClips(TimelinePlayer& player, double lastTime, double rootTime) {
    _LastMainAnimTrackCheck(player, {lastTime, rootTime}, {0.0, player.Duration(), 0.0}, nullptr);
}

// A track without an animator of its own goes on with that of the track before it.
void TimelineCast::_LastMainAnimTrackCheck(TimelinePlayer& player, const Pass& pass, const Range& range,
                                           const SceneObject* source) {
    if (player.asset == nullptr) {
        return;
    }
    const bool is_active =
        pass.rootTime >= range.start && (pass.rootTime < range.start + range.length || pass.lastTime < range.start);
    for (const auto& track : player.asset->tracks) {
        if (const Animator* animator = player.Bound<Animator>(*track)) {
            source = &animator->object();
        } else if (IsDummy(*track)) {
            continue;  // a part that nobody has taken
        }
        if (track->kind == TrackKind::Animation && is_active) {
            TakeLatestClip(*track, pass, range, source);
        } else if (track->kind == TrackKind::Control) {
            for (const TimelineClip& clip : track->clips) {
                if (TimelinePlayer* nested = player.Controlled(clip)) {
                    _LastMainAnimTrackCheck(*nested, pass, {range.start + clip.start, clip.length, clip.clip_in},
                                            source);
                }
            }
        }
    }
}

void TimelineCast::TakeLatestClip(const TimelineTrack& track, const Pass& pass, const Range& range,
                                  const SceneObject* source) {
    const auto actor = std::ranges::find_if(m_ChrCtrlLists, [source](const RegTimelineTargetChrCTRL& each) {
        return each.m_ChrCtrl && &each.m_ChrCtrl->object() == source;
    });
    if (actor == m_ChrCtrlLists.end()) {
        return;
    }
    for (TimelineClip clip : track.clips) {
        const bool is_cut_off = clip.start + clip.length - range.clip_in <= 0.0;
        clip.start += range.start - range.clip_in;
        const bool has_just_begun = pass.lastTime < clip.start && clip.start <= pass.rootTime;
        if (!is_cut_off && has_just_begun && Replaces(clip, actor->m_TermClip)) {
            actor->m_TermClip = std::move(clip);
        }
    }
}

void TimelineCast::KeepLastMotions(double end_time, bool was_skipped) {
    for (const RegTimelineTargetChrCTRL& actor : m_ChrCtrlLists) {
        const bool stays_as_she_is = was_skipped && actor.m_CommonMakerType == eTYPE::CHARA;
        if (!actor.m_ChrCtrl || actor.m_TermClip.animation == nullptr || stays_as_she_is) {
            continue;
        }
        GoOnWith(*actor.m_ChrCtrl, actor.m_TermClip, end_time);
        if (actor.m_IsTermIdleOverride) {
            actor.m_ChrCtrl->_ReqMoveCtrlStatusIdleOverride();
        } else if (was_skipped) {
            actor.m_ChrCtrl->_ReqMoveCtrlStatusIdleOverrideClear();
        }
    }
}

}  // namespace FldStg::Common
