#pragma once

#include "catalogue/ids.h"
#include "game/field/stage_id.h"
#include "game/unlocks/achievement_info.h"

// What belongs to the end of each stage.
namespace StageClear {

struct AchievementInfo_StageClear : Achievement::AchievementInfo {
    eStageID unlockStage;
};

// A video, or a timeline that stands for one.
struct MovPrm {
    enum class MovType { Movie, TimeLine };

    MovType _MovType;
    kvatRsrc::RsrcWebm::eID _MovID;  // in both cases the one that counts as watched
    kvatRsrc::RsrcTemplate::eID _MovPrefID;
    kvatRsrc::RsrcWav::eID _WavID;
};

// Comes before the picture.
struct EntMovPrm : MovPrm {
    bool IsNeedAlwaysSkipBtn;     // else it can be skipped once it has been seen
    bool IsNeedPlayOnSelectPlay;  // also when the stage was chosen on the clock
};

namespace StageClearCatalog {

const AchievementInfo_StageClear* GetAchievementInfo(eStageID stage);  // none for no stage

kvatRsrc::RsrcTemplate::eID GetClearPicture(eStageID stage);  // NONE where there is none
const EntMovPrm* GetEntryMovie(eStageID stage);
const MovPrm* GetEndMovie(eStageID stage);  // of the story only

}  // namespace StageClearCatalog

}  // namespace StageClear
