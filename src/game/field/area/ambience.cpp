#include "game/field/area/ambience.h"

#include "catalogue/rsrc_wav.h"
#include "engine/base/random.h"
#include "engine/run/clock.h"
#include "game/services/ads/ads_manager.h"
#include "game/system/running_game.h"
#include "game/system/sound/sound_manager.h"

namespace FldStg::Common::Floating {

namespace {

constexpr float kFadeSec = 0.3f;
constexpr auto kGroup = SoundManager::eGROUP::ENV;

}  // namespace

void FldStgFloatingPlayENV::SetWavID(WavID wavID) {
    _oneLpPlayWavID = wavID;
    _swPlayWavIDs = {};
}

void FldStgFloatingPlayENV::SetWavID(std::span<const WavID> wavIDList) {
    _oneLpPlayWavID = WavID::NONE;
    _swPlayWavIDs = wavIDList;
}

void FldStgFloatingPlayENV::StartUpSetting(float intervalMin, float intervalMax) {
    _playIntervalMin = intervalMin;
    _playIntervalMax = intervalMax;
    const bool is_playing = _ctrlStatus == CtrlStatus::OneLoopPlaying || _ctrlStatus == CtrlStatus::SwitchPlaying;
    if (is_playing && SoundManager::IsPlay(Current())) {
        return;  // back from the map view
    }
    if (_oneLpPlayWavID != WavID::NONE) {
        _ctrlStatus = CtrlStatus::OneLoopPlayWait;
    } else if (!_swPlayWavIDs.empty()) {
        ResetSwitchPlayPrm();
    }
}

// Never the same sound twice in a row.
void FldStgFloatingPlayENV::ResetSwitchPlayPrm() {
    const int count = static_cast<int>(_swPlayWavIDs.size());
    _swPlayWavIDTblIdx = (_swPlayWavIDTblIdx + engine::random::Range(1, count - 1)) % count;
    _swPlayWait = _playIntervalMin + engine::random::Range(0.0f, _playIntervalMax - _playIntervalMin);
    _ctrlStatus = CtrlStatus::SwitchPlayWait;
}

void FldStgFloatingPlayENV::GameUpdate() {
    if (_ctrlStatus == CtrlStatus::OneLoopPlayWait) {
        SoundManager::PlayENV(_oneLpPlayWavID, kFadeSec);
        _ctrlStatus = CtrlStatus::OneLoopPlaying;
    } else if (_ctrlStatus == CtrlStatus::SwitchPlayWait) {
        PlayNextAfterPause();
    }
}

void FldStgFloatingPlayENV::PlayNextAfterPause() {
    if (RunningGame::IsInBackground() || Ads::AdsManager::IsNowSoundMask()) {
        return;
    }
    _swPlayWait -= engine::clock::FrameTime();
    if (_swPlayWait <= 0.0f) {
        SoundManager::PlayENV(Current(), false, engine::Bind(this, &FldStgFloatingPlayENV::OnEndSwitchPlay));
        _ctrlStatus = CtrlStatus::SwitchPlaying;
    }
}

void FldStgFloatingPlayENV::OnEndSwitchPlay() {
    if (_ctrlStatus == CtrlStatus::SwitchPlaying) {
        ResetSwitchPlayPrm();
    }
}

FldStgFloatingPlayENV::WavID FldStgFloatingPlayENV::Current() const {
    return _swPlayWavIDs.empty() ? _oneLpPlayWavID : _swPlayWavIDs[_swPlayWavIDTblIdx % _swPlayWavIDs.size()];
}

bool FldStgFloatingPlayENV::IsSwitching() const {
    return _ctrlStatus == CtrlStatus::SwitchPlayWait || _ctrlStatus == CtrlStatus::SwitchPlaying;
}

void FldStgFloatingPlayENV::CallOnChageFloating() {
    if (IsSwitching()) {
        _ctrlStatus = CtrlStatus::NotActive;
        SoundManager::Stop(kGroup, Current(), kFadeSec);
    }
}

void FldStgFloatingPlayENV::ActiveRelease() {
    if (std::exchange(_ctrlStatus, CtrlStatus::NotActive) != CtrlStatus::NotActive) {
        SoundManager::Stop(kGroup, Current());
    }
}

}  // namespace FldStg::Common::Floating
