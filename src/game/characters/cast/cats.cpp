#include "game/characters/cast/cats.h"

#include "catalogue/rsrc_animclip.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"

using Clip = kvatRsrc::RsrcAnimclip::eID;
using Model = kvatRsrc::RsrcTemplate::eID;
using Cry = kvatRsrc::RsrcWav::eID;
using eAcp = scr_CharaCatBaseControl::eAcpCatBaseID;
using eMode = AnimClipPackSetInfo::eAnimPlayMODE;

namespace {

constexpr eMode kLoop = eMode::Loop;

// What all partner cats do alike, and what one has for itself.
std::vector<AnimClipPackSetInfo> CatAnimations(std::initializer_list<AnimClipPackSetInfo> own) {
    // clang-format off
    std::vector<AnimClipPackSetInfo> table = {
        {eAcp::Idle, Clip::mot1011catcomidldef_catcomidldef, kLoop},
        {eAcp::WalkRun, {Clip::mot1011catcomactwalk_catcomactwalk, Clip::mot1011catcomactrun_catcomactrun}, kLoop,
         AnimClipPackSetInfo::eSyncTimeMode::Max},
        {eAcp::Eat, Clip::mot1011catredacteat_catredacteat},
        {eAcp::PiggyBack_In, Clip::mot1011catwblactsgm_catwblactsgmin},
        {eAcp::PiggyBack_Lp, Clip::mot1011catwblactsgm_catwblactsgmlp, kLoop},
        {eAcp::PiggyBack_Ed, Clip::mot1011catwblactsgm_catwblactsgmend},
        {eAcp::Idle_Nobi, Clip::mot1011catcomidlnobi_catcomidlnobi},
        {eAcp::Idle_Hunt, Clip::mot1011catcomidlcatch_catcomidlcatch},
        {eAcp::Idle_Aim, Clip::mot1011catcomidlaim_catcomidlaim},
        {eAcp::Idle_Egy_In, Clip::mot1011catcomidlegy_catcomidlegyin},
        {eAcp::Idle_Egy_Lp, Clip::mot1011catcomidlegy_catcomidlegylp, kLoop},
        {eAcp::Idle_Egy_EndDef, Clip::mot1011catcomidlegy_catcomidlegyend},
        {eAcp::Idle_Egy_EndFst, Clip::mot1011catcomidlegy_catcomidlegyendfast},
        {eAcp::Idle_Egy_Grm, Clip::mot1011catcomidlegygrm_catcomidlegygrm},
        {eAcp::Idle_Kbk_In, Clip::mot1011catcomidlkbk_catcomidlkbkin},
        {eAcp::Idle_Kbk_Lp, Clip::mot1011catcomidlkbk_catcomidlkbklp, kLoop},
        {eAcp::Idle_Kbk_EndDef, Clip::mot1011catcomidlkbk_catcomidlkbkend},
        {eAcp::Idle_Kbk_EndFst, Clip::mot1011catcomidlkbk_catcomidlkbkendfast},
        {eAcp::Idle_Kbk_Tail, Clip::mot1011catcomidlkbktail_catcomidlkbktail, kLoop},
        {eAcp::Idle_Sph_In, Clip::mot1011catcomidlsph_catcomidlsphin},
        {eAcp::Idle_Sph_Lp, Clip::mot1011catcomidlsph_catcomidlsphlp, kLoop},
        {eAcp::Idle_Sph_EndDef, Clip::mot1011catcomidlsph_catcomidlsphend},
        {eAcp::Idle_Sph_EndFst, Clip::mot1011catcomidlsph_catcomidlsphendfast},
        {eAcp::Idle_Sph_Tail, Clip::mot1011catcomidlsphtail_catcomidlsphtail, kLoop},
        {eAcp::Idle_DwnL_In, Clip::mot1011catcomidldwnL_catcomidldwnLin},
        {eAcp::Idle_DwnL_Lp, Clip::mot1011catcomidldwnL_catcomidldwnLlp, kLoop},
        {eAcp::Idle_DwnL_EndDef, Clip::mot1011catcomidldwnL_catcomidldwnLend},
        {eAcp::Idle_DwnL_EndFst, Clip::mot1011catcomidldwnL_catcomidldwnLendfast},
        {eAcp::Idle_DwnL_Tail, Clip::mot1011catcomidldwnLtail_catcomidldwnLtail, kLoop},
        {eAcp::Idle_DwnR_In, Clip::mot1011catcomidldwnR_catcomidldwnRin},
        {eAcp::Idle_DwnR_Lp, Clip::mot1011catcomidldwnR_catcomidldwnRlp, kLoop},
        {eAcp::Idle_DwnR_EndDef, Clip::mot1011catcomidldwnR_catcomidldwnRend},
        {eAcp::Idle_DwnR_EndFst, Clip::mot1011catcomidldwnR_catcomidldwnRendfast},
        {eAcp::Idle_DwnR_Tail, Clip::mot1011catcomidldwnRtail_catcomidldwnRtail, kLoop},
    };
    // clang-format on
    table.insert(table.end(), own);
    return table;
}

constexpr Clip kSit = Clip::mot1011catcomidlegy_catcomidlegylp;
constexpr Clip kSleep = Clip::mot1011catcomidlegyslp_catcomidlegyslplp;

}  // namespace

namespace Character::Cat {

CastAnimations scr_CharaCatBluControl::Animations() {
    static const auto table =
        CatAnimations({{eAcpCatBluID::FisrtEventIdle, Clip::mot1011catcomidldwnL_catcomidldwnLlp, kLoop},
                       {eAcpCatBluID::EgyIdle, kSit, kLoop}});
    return table;
}

CastAnimations scr_CharaCatGreControl::Animations() {
    static const auto table =
        CatAnimations({{eAcpCatGreID::FisrtEventIdle, kSleep, kLoop}, {eAcpCatGreID::EgyIdle, kSit, kLoop}});
    return table;
}

CastAnimations scr_CharaCatRedControl::Animations() {
    static const auto table =
        CatAnimations({{eAcpCatRedID::FisrtEventIdle, Clip::mot1011catcomidldwnR_catcomidldwnRlp, kLoop}});
    return table;
}

CastAnimations scr_CharaCatWblControl::Animations() {
    static const auto table = CatAnimations({{eAcpCatWblID::FisrtEventIdle, kSit, kLoop}});
    return table;
}

CastAnimations scr_CharaCatYelControl::Animations() {
    static const auto table =
        CatAnimations({{eAcpCatYelID::FisrtEventIdle, kSleep, kLoop}, {eAcpCatYelID::EgyIdle, kSit, kLoop}});
    return table;
}

PartnerCat scr_CharaCatBluControl::Own() {
    return {Model::prf1011catblu, Cry::snd1000sekitblu00};
}
PartnerCat scr_CharaCatGreControl::Own() {
    return {Model::prf1011catgre, Cry::snd1000sekitgre00};
}
PartnerCat scr_CharaCatRedControl::Own() {
    return {Model::prf1011catred, Cry::snd1000sekitred00};
}
PartnerCat scr_CharaCatWblControl::Own() {
    return {Model::prf1011catwbl, Cry::snd1000sekitwbl00};
}
PartnerCat scr_CharaCatYelControl::Own() {
    return {Model::prf1011catyel, Cry::snd1000sekityel00};
}

void scr_CharaCatBlkControl::ReqAddResources(FldStgMapControl* mapCtrl) {
    static const engine::EnumKey list[] = {kvatRsrc::RsrcFbx::eID::mot1011catcomidlegy};
    AddResources(mapCtrl, list);
}

scr_CharaCatBlkControl* scr_CharaCatBlkControl::HierTemplateInitSetting(kvatRsrc::RsrcHieTemplate::eID id) {
    static const AnimClipPackSetInfo table[] = {{eAcpCatBlkID::EgyIdle, kSit, kLoop}};
    return MakeCharacter<scr_CharaCatBlkControl>(id, kCatHeight, kCatRadius, table);
}

}  // namespace Character::Cat
