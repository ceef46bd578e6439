#pragma once

#include "game/system/pages/page_setup_prm.h"
#include "game/system/stage_id.h"

namespace Stage {

// Which stage the stage page plays:
//
//     ReqNextPage(PageID::Stage, std::make_shared<Stage::StageSetUpPrm>(stage, is_resume, false), ChangeType::Loading);
//
// Coming from the clock it is a chosen play, from anywhere else the story's. Whoever starts anew resets the record.
struct StageSetUpPrm : Page::PageSetupPrm {
    StageSetUpPrm(eStageID stageID, bool isResumePlay, bool isFromInMovie)
        : StageID(stageID), IsResumePlay(isResumePlay), IsFromInMovie(isFromInMovie) {}

    eStageID StageID;
    bool IsResumePlay;   // goes on where the stage's record says
    bool IsFromInMovie;  // its entry movie has just been seen
};

}  // namespace Stage
