#include "game/characters/cast/girl.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_animclip.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/random.h"
#include "engine/run/clock.h"
#include "game/unlocks/costume_catalog.h"

using Clip = kvatRsrc::RsrcAnimclip::eID;
using Face = kvatRsrc::RsrcAnim::eID;
using File = kvatRsrc::RsrcFbx::eID;
using eAcp = scr_CharaBaseControl::eAcpCharaBaseID;
using eID = eAcpHumanBlackID;
using eMode = AnimClipPackSetInfo::eAnimPlayMODE;
using eSync = AnimClipPackSetInfo::eSyncTimeMode;

namespace {

constexpr eMode kLoop = eMode::Loop;
constexpr eMode kOnce = eMode::TermEnd;
constexpr float kHeight = 1.6f;
constexpr float kRadius = 0.25f;

// clang-format off
CastAnimations GirlAnimations() {
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chrbhtidldef_chrbhtidldef, Face::ani1010chrbhtcomdeffac, kLoop},
        {eAcp::WalkRun, {Clip::mot1010chrbhtactwalk_chrbhtactwalk, Clip::mot1010chrbhtactrun_chrbhtactrun}, kLoop, eSync::Max},
        {eID::PickUp_Def, Clip::mot1010chrbhtactpgpick_chrbhtactpgpick, Face::ani1010chrbhtcomdeffac, kOnce},
        {eID::PickUp_High, Clip::mot1010chrbhtactpguldhigh_chrbhtactpguldhigh, Face::ani1010chrbhtcomdeffac, kOnce},
        {eID::PickUp_Idle, Clip::mot1010chrbhtidlpick_chrbhtidlpick, Face::ani1010chrbhtcomdeffac, kLoop},
        {eID::PickUp_Walk, {Clip::mot1010chrbhtactwalkpick_chrbhtactwalkpick, Clip::mot1010chrbhtactpgrunpick_chrbhtactpgrunpick}, kLoop, eSync::Max},
        {eID::Put_Def, Clip::mot1010chrbhtactpgput_chrbhtactpgput, Face::ani1010chrbhtcomdeffac, kOnce},
        {eID::Put_High, Clip::mot1010chrbhtactpgputhigh_chrbhtactpgputhigh, Face::ani1010chrbhtcomdeffac, kOnce},
        {eID::IyaIya_Def, Clip::mot1010chrbhtactpgiya_chrbhtactpgiya, Face::ani1010chrbhtcomfusfac, kOnce},
        {eID::IyaIya_Pick, Clip::mot1010chrbhtactpgpickiya_chrbhtactpgpickiya, Face::ani1010chrbhtcomfusfac, kOnce},
        {eID::GetItemActionIN_def, Clip::mot1010chrbhtactgetcom_chrbhtactgetcomin, Face::ani1010chrbhtcomdeffac, kOnce},
        {eID::GetItemActionIN_pce, Clip::mot1010chrbhtactgetrare_chrbhtactgetrarein, Face::ani1010chrbhtactgetrareinfac, kOnce},
        {eID::GetItemActionLP_pce, Clip::mot1010chrbhtactgetrare_chrbhtactgetrarelp, Face::ani1010chrbhtcomsmifac, kLoop},
        {eID::PeekIN, Clip::mot1010chrbhtactpgpeek_chrbhtactpgpeekin, Face::ani1010chrbhtcomdeffac, kOnce},
        {eID::PeekLP, Clip::mot1010chrbhtactpgpeek_chrbhtactpgpeeklp, Face::ani1010chrbhtcomdeffac, kLoop},
        {eID::PeekENDFail, Clip::mot1010chrbhtactpgpeek_chrbhtactpgpeekfail, Face::ani1010chrbhtcomdeffac, kOnce},
        {eID::PeekENDSurprised, Clip::mot1010chrbhtactpgpeek_chrbhtactpgpeekstartled, Face::ani1010chrbhtactpeekstartledfac, kOnce},
        {eID::ReachOutIN, Clip::mot1010chrbhtactrch_chrbhtactrchin, Face::ani1010chrbhtcomfusfac, kOnce},
        {eID::ReachOutLP, Clip::mot1010chrbhtactrch_chrbhtactrchlp, Face::ani1010chrbhtcomfusfac, kLoop},
        {eID::ChangeConstume, Clip::mot1010chrbhtacthsn_chrbhtacthsn, kOnce},
        {eID::KyoroKyoro, Clip::mot1010chrbhtactkyoro_chrbhtactkyoro, kOnce},
        {eID::LookAround, Clip::mot1010chrbhtactmmw_chrbhtactmmw, kOnce},
        {eID::WaveHhandsIN, Clip::mot1010chrbhtactlwv_chrbhtactlwvin, kOnce},
        {eID::WaveHhandsLP, Clip::mot1010chrbhtactlwv_chrbhtactlwvlp, kLoop},
        {eID::Stretching, Clip::mot1010chrbhtidlsrh_chrbhtidlsrh, kOnce},
        {eID::Sing, Clip::mot1010chrbhtidlsng_chrbhtidlsng, kOnce},
        {eID::DecisivePose, Clip::mot1010chrbhtacthsn_chrbhtacthsn, kOnce},
    };
    return table;
}

CastAnimations MagoAnimations() {
    static const AnimClipPackSetInfo table[] = {
        {eAcp::Idle, Clip::mot1010chrbhtidldef_chrbhtidldef, Face::ani1010chrmgocomdeffac, kLoop},
        {eAcp::WalkRun, {Clip::mot1010chrbhtactwalk_chrbhtactwalk, Clip::mot1010chrbhtactrun_chrbhtactrun}, kLoop, eSync::Max},
        {eID::PickUp_Def, Clip::mot1010chrbhtactpick_chrbhtactpick, Face::ani1010chrmgocomdeffac, kOnce},
        {eID::PickUp_High, Clip::mot1010chrbhtactuldhigh_chrbhtactuldhigh, Face::ani1010chrmgocomdeffac, kOnce},
        {eID::PickUp_Idle, Clip::mot1010chrbhtidlpick_chrbhtidlpick, Face::ani1010chrmgocomdeffac, kLoop},
        {eID::PickUp_Walk, {Clip::mot1010chrbhtactwalkpick_chrbhtactwalkpick, Clip::mot1010chrbhtactwalkpick_chrbhtactwalkpick}, kLoop, eSync::Max},
        {eID::Put_Def, Clip::mot1010chrbhtactput_chrbhtactput, Face::ani1010chrmgocomdeffac, kOnce},
        {eID::Put_High, Clip::mot1010chrbhtactputhigh_chrbhtactputhigh, Face::ani1010chrmgocomdeffac, kOnce},
        {eID::IyaIya_Def, Clip::mot1010chrbhtactiya_chrbhtactiya, Face::ani1010chrbhtcomfusfac, kOnce},
        {eID::IyaIya_Pick, Clip::mot1010chrbhtactpickiya_chrbhtactpickiya, Face::ani1010chrbhtcomfusfac, kOnce},
        {eID::GetItemActionIN_def, Clip::mot1010chrbhtactgetcom_chrbhtactgetcomin, Face::ani1010chrmgocomdeffac, kOnce},
        {eID::GetItemActionIN_pce, Clip::mot1010chrbhtactgetrare_chrbhtactgetrarein, Face::ani1010chrbhtactgetrareinfac, kOnce},
        {eID::GetItemActionLP_pce, Clip::mot1010chrbhtactgetrare_chrbhtactgetrarelp, Face::ani1010chrbhtcomsmifac, kLoop},
        {eID::PeekIN, Clip::mot1010chrbhtactpgpeek_chrbhtactpgpeekin, Face::ani1010chrmgocomdeffac, kOnce},
        {eID::PeekLP, Clip::mot1010chrbhtactpgpeek_chrbhtactpgpeeklp, Face::ani1010chrmgocomdeffac, kLoop},
        {eID::PeekENDFail, Clip::mot1010chrbhtactpgpeek_chrbhtactpgpeekfail, Face::ani1010chrmgocomdeffac, kOnce},
        {eID::PeekENDSurprised, Clip::mot1010chrbhtactpgpeek_chrbhtactpgpeekstartled, Face::ani1010chrbhtactpeekstartledfac, kOnce},
        {eID::ReachOutIN, Clip::mot1010chrbhtactrch_chrbhtactrchin, Face::ani1010chrbhtcomfusfac, kOnce},
        {eID::ReachOutLP, Clip::mot1010chrbhtactrch_chrbhtactrchlp, Face::ani1010chrbhtcomfusfac, kLoop},
        {eID::ChangeConstume, Clip::mot1010chrbhtacthsn_chrbhtacthsn, kOnce},
    };
    return table;
}
// clang-format on

// What she does when she is left alone. One in the list twice comes twice as often.
struct Idle {
    CharaAcpID pack;
    CharaAcpID intro;
    int least_ends = 1;  // how often it plays
    int most_ends = 1;
};
constexpr Idle kIdles[] = {
    {eAcp::Idle, {}, 5, 10},
    {eID::KyoroKyoro, {}},
    {eID::LookAround, {}},
    {eID::LookAround, {}},
    {eID::WaveHhandsLP, eID::WaveHhandsIN},
    {eID::Stretching, {}},
    {eID::Sing, {}},
    {eID::DecisivePose, {}},
};
constexpr int kIdleCount = static_cast<int>(std::size(kIdles));
constexpr float kIdleAfter = 3.0f;

void SetCarryingPacks(scr_CharaHumanControl& character) {
    character.m_AcpId_PickUp_Def = eID::PickUp_Def;
    character.m_AcpId_PickUp_High = eID::PickUp_High;
    character.m_AcpId_PickUp_Idle = eID::PickUp_Idle;
    character.m_AcpId_PickUp_Walk = eID::PickUp_Walk;
    character.m_AcpId_Put_Def = eID::Put_Def;
    character.m_AcpId_Put_High = eID::Put_High;
    character.m_AcpId_IyaIya_Def = eID::IyaIya_Def;
    character.m_AcpId_IyaIya_Pick = eID::IyaIya_Pick;
}

}  // namespace

void scr_CharaHmnBlackControl::ReqAddResources(FldStgMapControl* mapCtrl, eCostumeID _CostumeId) {
    const engine::EnumKey model[] = {Costume::CostumeCatalog::GetCostumeModelData(_CostumeId).prfModelID};
    static const engine::EnumKey list[] = {File::mot1010chrbhtactpgiya,
                                           File::mot1010chrbhtactpgpickiya,
                                           File::mot1010chrbhtactpass,
                                           File::mot1010chrbhtactpgpick,
                                           File::mot1010chrbhtactpguldhigh,
                                           File::mot1010chrbhtactpgput,
                                           File::mot1010chrbhtactpgputhigh,
                                           File::mot1010chrbhtactrun,
                                           File::mot1010chrbhtactwalk,
                                           File::mot1010chrbhtactwalkpick,
                                           File::mot1010chrbhtactpgrunpick,
                                           File::mot1010chrbhtidldef,
                                           File::mot1010chrbhtidlpick,
                                           File::mot1010chrbhtactgetrare,
                                           File::mot1010chrbhtactgetcom,
                                           File::mot1010chrbhtactbak,
                                           File::mot1010chrbhtacttrnl,
                                           File::mot1010chrbhtacttrnr,
                                           File::mot1010chrbhtactpgpeek,
                                           File::mot1010chrbhtactrch,
                                           File::mot1010chrbhtacthsn,
                                           File::mot1010chrbhtactkyoro,
                                           File::mot1010chrbhtactmmw,
                                           File::mot1010chrbhtactlwv,
                                           File::mot1010chrbhtidlsrh,
                                           File::mot1010chrbhtidlsng,
                                           Face::ani1010chrbhtcomdeffac,
                                           Face::ani1010chrbhtcomfusfac,
                                           Face::ani1010chrbhtactgetrareinfac,
                                           Face::ani1010chrbhtcomsmifac,
                                           Face::ani1010chrbhtactpeekstartledfac,
                                           kvatRsrc::RsrcWav::eID::snd1000semotpiece};
    AddResources(mapCtrl, model);
    AddResources(mapCtrl, list);
}

scr_CharaHmnBlackControl* scr_CharaHmnBlackControl::_Instantiate(eCostumeID _CostumeId) {
    auto* girl = MakeCharacter<scr_CharaHmnBlackControl>(
        Costume::CostumeCatalog::GetCostumeModelData(_CostumeId).prfModelID, kHeight, kRadius, GirlAnimations());
    if (girl != nullptr) {
        SetCarryingPacks(*girl);
        girl->m_AcpId_ChangeCos = eID::ChangeConstume;
    }
    return girl;
}

CharaAcpID scr_CharaHmnBlackControl::_FreeRunIdleRandumAnimCtrlUpdate(float&, AcpID& _IntroAcpId) {
    if (m_IdleStep == eIdleStep::None) {
        m_IdleStep = eIdleStep::Wait;
        m_f_FreeRunIdleRandumReadyTimer = kIdleAfter;
        return eAcp::Idle;
    }
    if (m_IdleStep == eIdleStep::Wait) {
        m_f_FreeRunIdleRandumReadyTimer -= engine::clock::FrameTime();
        if (m_f_FreeRunIdleRandumReadyTimer > 0.0f) {
            return eAcp::Idle;
        }
        m_IdleStep = eIdleStep::Play;
        m_i_FreeRunIdleRandumAnimIndex = 0;
        m_i_FreeRunIdleAnimLoopCount = 0;
        DrawIdle();
    }
    if (m_i_FreeRunIdleAnimLoopCount >= m_i_FreeRunIdleRandumAnimLoopNum) {
        if (m_i_FreeRunIdleRandumAnimIndex == 0) {
            DrawIdle();
        } else {
            ChooseIdle(0);
        }
        m_i_FreeRunIdleAnimLoopCount = 0;
    }
    const Idle& idle = kIdles[m_i_FreeRunIdleRandumAnimIndex];
    _IntroAcpId = idle.intro;
    return idle.pack;
}

void scr_CharaHmnBlackControl::DrawIdle() {
    std::vector<int> candidates;
    for (int i = 0; i < kIdleCount; ++i) {
        if (i != m_i_FreeRunIdleRandumAnimIndex && i != m_i_FreeRunIdleRandumAnimLastIndex) {
            candidates.push_back(i);
        }
    }
    const int drawn = engine::random::Range(0, static_cast<int>(candidates.size()));
    ChooseIdle(candidates[drawn]);
    if (m_i_FreeRunIdleRandumAnimIndex != 0) {
        m_i_FreeRunIdleRandumAnimLastIndex = m_i_FreeRunIdleRandumAnimIndex;
    }
}

void scr_CharaHmnBlackControl::ChooseIdle(int index) {
    m_i_FreeRunIdleRandumAnimIndex = index;
    m_i_FreeRunIdleRandumAnimLoopNum = engine::random::Range(kIdles[index].least_ends, kIdles[index].most_ends + 1);
}

namespace Character::Human {

void scr_CharaHmnMagoControl::ReqAddResources(FldStgMapControl* mapCtrl) {
    static const engine::EnumKey list[] = {kvatRsrc::RsrcTemplate::eID::prf1010chrmgo,
                                           File::mot1010chrbhtactiya,
                                           File::mot1010chrbhtactpickiya,
                                           File::mot1010chrbhtactpass,
                                           File::mot1010chrbhtactpick,
                                           File::mot1010chrbhtactuldhigh,
                                           File::mot1010chrbhtactput,
                                           File::mot1010chrbhtactputhigh,
                                           File::mot1010chrbhtactrun,
                                           File::mot1010chrbhtactwalk,
                                           File::mot1010chrbhtactwalkpick,
                                           File::mot1010chrbhtidldef,
                                           File::mot1010chrbhtidlpick,
                                           File::mot1010chrbhtactgetrare,
                                           File::mot1010chrbhtactgetcom,
                                           File::mot1010chrbhtactbak,
                                           File::mot1010chrbhtacttrnl,
                                           File::mot1010chrbhtacttrnr,
                                           File::mot1010chrbhtactpgpeek,
                                           File::mot1010chrbhtactrch,
                                           File::mot1010chrbhtacthsn,
                                           Face::ani1010chrmgocomdeffac,
                                           Face::ani1010chrbhtcomfusfac,
                                           Face::ani1010chrbhtactgetrareinfac,
                                           Face::ani1010chrbhtcomsmifac,
                                           Face::ani1010chrbhtactpeekstartledfac,
                                           kvatRsrc::RsrcWav::eID::snd1000semotpiece};
    AddResources(mapCtrl, list);
}

scr_CharaHmnMagoControl* scr_CharaHmnMagoControl::_Instantiate() {
    auto* character = MakeCharacter<scr_CharaHmnMagoControl>(kvatRsrc::RsrcTemplate::eID::prf1010chrmgo, kHeight,
                                                             kRadius, MagoAnimations());
    if (character != nullptr) {
        SetCarryingPacks(*character);
    }
    return character;
}

}  // namespace Character::Human
