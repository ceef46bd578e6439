#pragma once

#include <span>

#include "catalogue/ids.h"
#include "engine/base/tracked.h"

namespace FldStg::Common::Floating {

// What is heard in an area: one sound in a loop, or several in turn with pauses between. An area that only wants that
// says AddAmbience; one that starts and stops it by its story keeps one of these, and calls it from its hooks.
class FldStgFloatingPlayENV final : public engine::Tracked {
public:
    using WavID = kvatRsrc::RsrcWav::eID;

    void SetWavID(WavID wavID);
    void SetWavID(std::span<const WavID> wavIDList);  // a constant table of two or more

    // The pauses of a list, in seconds. What is heard already goes on.
    void StartUpSetting(float intervalMin = 0.0f, float intervalMax = 0.0f);
    void GameUpdate();
    void CallOnChageFloating();  // a list fades out; a loop goes on until the release
    void ActiveRelease();

private:
    enum class CtrlStatus { NotActive, OneLoopPlayWait, OneLoopPlaying, SwitchPlayWait, SwitchPlaying };

    void ResetSwitchPlayPrm();
    void PlayNextAfterPause();
    void OnEndSwitchPlay();
    WavID Current() const;
    bool IsSwitching() const;

    CtrlStatus _ctrlStatus = CtrlStatus::NotActive;
    WavID _oneLpPlayWavID{-1};
    std::span<const WavID> _swPlayWavIDs;
    int _swPlayWavIDTblIdx = 0;
    float _swPlayWait = 0.0f;
    float _playIntervalMin = 0.0f;
    float _playIntervalMax = 0.0f;
};

}  // namespace FldStg::Common::Floating
