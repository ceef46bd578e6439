#include "game/screens/stage/direct_start.h"

#include "game/save/save_data_manager.h"
#include "game/save/stages/fld_stg_data.h"

namespace Stage {

std::shared_ptr<DirectStartPrm> PrepareDirectStart(eStageID stage, PlayType type) {
    const bool is_in_progress = SaveData::SaveDataManager::GetFldStgData(stage)->_IsPlaying;
    if (!is_in_progress) {
        SaveData::SaveDataManager::ResetFldStgData(stage);
    }
    return std::make_shared<DirectStartPrm>(stage, is_in_progress, type);
}

}  // namespace Stage
