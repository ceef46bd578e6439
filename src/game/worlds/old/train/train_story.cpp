#include "game/worlds/old/train/train_story.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_wav.h"
#include "game/system/sound/sound_manager.h"

namespace FldStg::Old::Train {

namespace {

using namespace kvatRsrc::Names;
using engine::Task;

constexpr TimelineID kRide = scn_03_30_old_tra_tl_03_30_que_tra_04_01_train;
constexpr TimelineID kPhoto = scn_03_30_old_tra_tl_03_30_que_tra_07_01_photo;
constexpr TimelineID kWhere = scn_03_30_old_tra_tl_03_30_que_tra_08_01_where;
constexpr TimelineID kFollow = scn_03_30_old_tra_tl_03_30_que_tra_10_01_follow_gm_1;
constexpr TimelineID kRideOn = scn_03_30_old_tra_tl_03_30_que_tra_10_03_follow_gm_3;

}  // namespace

TrainEvent::TrainEvent(FldStgFloatingControl* area, FSCW_GimickCharaCtrl* passengers)
    : StoryEvent(area, scn_03_30_old_tra_prf_10_00_com_pnl_fade), m_passengers(passengers) {}

// --- To the park

void FSCW_GimickFirstInEvent::InitializeSetting() {
    if (Story() >= State::Event4) {
        Restore(kRide);
    }
}

void FSCW_GimickFirstInEvent::ControlUpdate() {
    if (Story() == State::None) {
        Run(Ride());
    }
}

Task<> FSCW_GimickFirstInEvent::Ride() {
    co_await PlayOnArrival(WhereSheStands(kRide));
    Story() = State::Event4;
    m_passengers->ShowAsIn(State::Event4);
    TravelTo(eFloatingID::Star);
}

// --- To the maze

void FSCW_GimickEvent7_8::InitializeSetting() {
    if (Story() >= State::Event7_8) {
        Restore(kWhere, kRide);
    }
}

void FSCW_GimickEvent7_8::ControlUpdate() {
    if (Progress()._Star.isGetPieceB && Story() < State::Event7_8 && !m_isAsleep) {
        Run(LookAtThePhoto());
    }
}

Task<> FSCW_GimickEvent7_8::LookAtThePhoto() {
    co_await PlayOnArrival(WhereSheStands(kPhoto));
    TravelTo(eFloatingID::Train);
    map().ReqAdsOnChangeFloating();
    Story() = State::AD;
    m_isAsleep = true;
}

void FSCW_GimickEvent7_8::_LocalStartUpSetting() {
    if (std::exchange(m_isAsleep, false)) {
        Run(WakeUp());
    }
}

Task<> FSCW_GimickEvent7_8::WakeUp() {
    co_await PlayOnArrival(WhereSheStands(kWhere));
    Story() = State::Event7_8;
    m_passengers->ShowAsIn(State::Event7_8);
    _ReqFieldCtrlEventFinsh();
}

// --- The parting

void FSCW_GimickEvent10::InitializeSetting() {
    if (Story() >= State::Event10_1) {
        Restore(kFollow, kWhere);
    }
    if (Story() == State::Event10_3) {
        Restore(kRideOn, kFollow);
    }
}

void FSCW_GimickEvent10::_LocalStartUpSetting() {
    if (Progress()._MazeS.isFogClear) {
        SetShown(scn_03_30_old_tra_prf_03_30_ApWarp_tra_A, false);
    }
}

void FSCW_GimickEvent10::ControlUpdate() {
    const FldStgProgressCtrl_MazeS& platform = Progress()._MazeS;
    if (platform.isFogClear && Story() < State::Event10_1) {
        Run(FollowHer());
    } else if (platform.isEvent10_2 && Story() == State::Event10_1) {
        Run(RideOn());
    }
}

Task<> FSCW_GimickEvent10::FollowHer() {
    co_await PlayOnArrival({.eID = kFollow,
                            .eType = eSTART_TYPE::NOT_MOVE,
                            .onEvent = engine::Bind(this, &FSCW_GimickEvent10::OnEventCallBack)});
    Story() = State::Event10_1;
    TravelTo(eFloatingID::MazeS);
}

void FSCW_GimickEvent10::OnEventCallBack(const std::string& text) {
    if (text == "bgm_ctr_start") {
        SoundManager::StopBGM();
        SoundManager::PlayBGM(snd0330bgm03apart, false, nullptr);
        SoundManager::SetVolumeBGM(SoundManager::GetDefBgmVol());
    }
}

Task<> FSCW_GimickEvent10::RideOn() {
    m_passengers->ShowAsIn(State::Event10_3);
    co_await PlayOnArrival(WhereSheStands(kRideOn));
    Story() = State::Event10_3;
    UpdateMap(map(), MapPattern::D);
    _ReqFieldCtrlEventFinsh();
}

}  // namespace FldStg::Old::Train
