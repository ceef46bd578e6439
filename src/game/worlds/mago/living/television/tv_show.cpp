#include "game/worlds/mago/living/television/tv_show.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/run/clock.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/system/sound/sound_manager.h"
#include "game/worlds/mago/living/television/remote_control.h"
#include "game/worlds/mago/mago_map_control.h"

namespace FldStg::Mago::Living {

namespace {

using namespace kvatRsrc::Names;
using Common::kNoSound;
using eCHANNEL = FSCW_GimmickTvShow::eCHANNEL;

constexpr int kNoNumber = -1;

struct Programme {
    eCHANNEL channel;
    int number;
    Common::ObjectID screen;
    Common::SoundID voice;
    float silence;  // of the music, in seconds
};
// The answer. Clue: remote_control.svg. Hint: spr0306hntimgCans02, ST5_PIECE_C_1_3_ANSWER.
constexpr Programme kProgrammes[] = {
    {eCHANNEL::NONE, kNoNumber, scn_03_06_mgo_lvn_prf_03_06_act_lvn_tv_sc_0, kNoSound, 0.0f},
    {eCHANNEL::BEAR, 655, scn_03_06_mgo_lvn_prf_03_06_act_lvn_tv_sc_1, snd0306setvbear, 3.0f},
    {eCHANNEL::FLOG, 656, scn_03_06_mgo_lvn_prf_03_06_act_lvn_tv_sc_2, snd0306setvfrog, 3.0f},
    {eCHANNEL::BEE, 657, scn_03_06_mgo_lvn_prf_03_06_act_lvn_tv_sc_3, kNoSound, 5.0f},
    {eCHANNEL::COLOR, 658, scn_03_06_mgo_lvn_prf_03_06_act_lvn_tv_sc_4, snd0306setvcolor, 0.0f},
    {eCHANNEL::CAT, 659, scn_03_06_mgo_lvn_prf_03_06_act_lvn_tv_sc_5, snd0306setvcat, 3.0f},
    {eCHANNEL::STORM, kNoNumber, scn_03_06_mgo_lvn_prf_03_06_act_lvn_tv_sc_6, snd0306setvsstorm, 0.0f},
};

constexpr Common::SoundID m_changeSe = snd1000secomtvb2;
constexpr float kMusicOutSec = 0.1f;
constexpr float kMusicInSec = 0.5f;

eCHANNEL& SavedChannel() {
    return RecordOf<SaveData::FldStgDataMago>()._FldStgMgoGimickLiving.m_tv;
}

const Programme* ProgrammeOf(eCHANNEL channel) {
    return engine::FindIn(kProgrammes, channel, &Programme::channel);
}

}  // namespace

FSCW_GimmickTvShow::FSCW_GimmickTvShow(FldStgFloatingControl* area)
    : GimickZoomCommonCtrl(area, {scn_03_06_mgo_lvn_prf_03_06_act_lvn_rmt, Zoom::eZoomContentID::stMgo_20}) {}

engine::Task<> FSCW_GimmickTvShow::LoadAsync() {
    ReqAddLoadResource(m_changeSe);
    for (const Programme& programme : kProgrammes) {
        ReqAddLoadResource(programme.voice);
    }
    return {};
}

void FSCW_GimmickTvShow::Initialize() {
    m_nowChannel = ProgrammeOf(SavedChannel()) != nullptr ? SavedChannel() : eCHANNEL::NONE;
    ShowScreen();
}

void FSCW_GimmickTvShow::_ReqActiveRelease() {
    SavedChannel() = m_nowChannel;
    if (m_nextReturn) {
        BringMusicBack(0.0f);  // nobody would in the other rooms
    }
}

// Closed without OK, the window hands back what it had before: at most the number of the channel that is on.
engine::Task<> FSCW_GimmickTvShow::Change() {
    co_await NextUpdate();  // the window closes
    const auto typed = std::dynamic_pointer_cast<Zoom_GimmickTvControler::OutData>(area().ReqGetParamZoomNazotoki());
    if (!typed) {
        co_return;
    }
    const Programme* found = engine::FindIn(kProgrammes, typed->m_number, &Programme::number);
    const eCHANNEL channel = found != nullptr ? found->channel : eCHANNEL::STORM;
    if (std::exchange(m_nowChannel, channel) != channel) {
        ShowScreen();
        PlayProgramme();
    }
}

void FSCW_GimmickTvShow::ShowScreen() const {
    for (const Programme& programme : kProgrammes) {
        SetShown(programme.screen, programme.channel == m_nowChannel);
    }
}

void FSCW_GimmickTvShow::PlayProgramme() {
    PlaySound(m_changeSe);
    if (m_nowChannel == eCHANNEL::BEE && LivingRecord().IsBearExit()) {
        return;
    }
    const Programme& programme = *ProgrammeOf(m_nowChannel);
    if (programme.voice != kNoSound) {
        SoundManager::StopSE();
        PlaySound(programme.voice);
    }
    if (programme.silence > 0.0f) {
        SoundManager::SetVolumeBGM(0.0f, kMusicOutSec);
        m_nextReturn = programme.silence;
    }
}

void FSCW_GimmickTvShow::Update() {
    if (m_nextReturn && (*m_nextReturn -= engine::clock::FrameTime()) <= 0.0f) {
        BringMusicBack(kMusicInSec);
    }
}

void FSCW_GimmickTvShow::BringMusicBack(float seconds) {
    SoundManager::SetVolumeBGM(SoundManager::GetDefBgmVol(), seconds);
    m_nextReturn.reset();
}

}  // namespace FldStg::Mago::Living
