#include "game/save/stages/fld_stg_data.h"

namespace SaveData {

void FldStgData::StartUp() {
    _IsPlaying = false;
    _IsPartnerJoin = false;
    _ClearCnt = 0;
    _PlayFloatingID = 0;
    _StartInApPointId = -1;
    _FldStgItemInventory.Reset();
    _achieveOenStatus = Achievement::eOpenStatus::LOCK;
    _isNotified = false;
    _clearTime = 0.0f;
}

void FldStgData::Reset() {
    _IsPlaying = false;
    _PlayFloatingID = 0;
    _FldStgItemInventory.Reset();
}

void FldStgData::Fields(engine::FieldVisitor& visit) {
    visit("_IsPlaying", _IsPlaying);
    visit("_PlayFloatingID", _PlayFloatingID);
    visit("_StartInApPointId", _StartInApPointId);
    visit("_TargetCharaPos", _TargetCharaPos);
    visit("_TargetCharaRot", _TargetCharaRot);
    visit("_TargetPartnerPos", _TargetPartnerPos);
    visit("_TargetPartnerRot", _TargetPartnerRot);
    visit("_IsPartnerJoin", _IsPartnerJoin);
    visit("_ClearCnt", _ClearCnt);
    visit("_achieveOenStatus", _achieveOenStatus);
    visit("_isNotified", _isNotified);
    visit("_FldStgItemInventory", _FldStgItemInventory);
    visit("_clearTime", _clearTime);
}

}  // namespace SaveData
