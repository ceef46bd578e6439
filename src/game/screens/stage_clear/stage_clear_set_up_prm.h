#pragma once

#include "game/screens/stage/play_type.h"
#include "game/system/pages/page_setup_prm.h"
#include "game/system/stage_id.h"

namespace StageClear {

// Which stage has been cleared, and in what kind of play.
struct StageClearSetUpPrm : Page::PageSetupPrm {
    StageClearSetUpPrm(eStageID stageID, Stage::PlayType playType) : StageID(stageID), PlayType(playType) {}

    eStageID StageID;
    Stage::PlayType PlayType;
};

}  // namespace StageClear
