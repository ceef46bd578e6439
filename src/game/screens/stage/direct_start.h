#pragma once

#include <memory>

#include "game/screens/stage/play_type.h"
#include "game/screens/stage/stage_set_up_prm.h"

// Into a stage without world map or clock: `cats --stage`, and the tests.

namespace Stage {

struct DirectStartPrm : StageSetUpPrm {
    DirectStartPrm(eStageID stageID, bool isResumePlay, PlayType type)
        : StageSetUpPrm(stageID, isResumePlay, false), playType(type) {}

    PlayType playType;  // there is no page before to tell
};

// What the stage page is to be given. A play that is in progress goes on; else the stage's record is reset.
std::shared_ptr<DirectStartPrm> PrepareDirectStart(eStageID stage, PlayType type = PlayType::SelectPlay);

}  // namespace Stage
