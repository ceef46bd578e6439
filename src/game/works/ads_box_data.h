#pragma once

#include "catalogue/ids.h"
#include "game/field/fld_stg_define.h"
#include "game/field/stage_id.h"
#include "game/works/ads_box_save_data.h"

namespace SaveData {
struct FldStgData;
}

// Where the gift boxes of each world stand, and where it notes the open ones.
namespace FldStg::Common::AdsBox::AdsBoxData {

kvatRsrc::RsrcHieTemplate::eID GetPrfId(eStageID stage, FldStgDefine::eAdsBoxID box);  // NONE for no such box
AdsBoxSaveData* GetSaveData(eStageID stage, SaveData::FldStgData* record);             // none for a world without boxes

}  // namespace FldStg::Common::AdsBox::AdsBoxData
