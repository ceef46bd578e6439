#pragma once

#include "game/works/requests/big_speech_bubble_steps.h"
#include "game/works/works.h"

class kvatPlayableDirector;
class scr_CharaHmnBluControl;

namespace FldStg::Blue::NightForest {

// He asks for a scoop, digs out the spaceship, and all go aboard. When its core is mended it flies off, and he is back
// in the forest beside the last piece of the door.
class FSCW_GimickBlueYoung final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void OnRestored() override;
    void _LocalStartUpSetting() override;
    void _ReqActiveRelease() override;
    void ControlUpdate() override;

    Task<> DigAndBoard();
    Task<> PlayCutIn();
    void OnEndPlayMovie(kvatPlayableDirector*) { _isCutInOver = true; }
    Task<> SayFarewell();
    void LookAtTheSky() const;
    scr_CharaHmnBluControl& man() const;

    GimickBigSpeechBubbleStepCtrl _request{this};
    bool _isCutInOver = false;
};

// Between his digging and its farewell, the ship stands in the forest and is the way back in.
class FSCW_GimickUFO final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;

    engine::Ref<FldStgActionObject> _actObjUFO;
};

}  // namespace FldStg::Blue::NightForest
