#pragma once

#include <array>

#include "engine/base/fields.h"
#include "engine/base/maths.h"
#include "engine/base/tracked.h"
#include "game/field/stage_types.h"
#include "game/save/stages/ads_box_save_data.h"
#include "game/save/stages/item_inventory_save_data.h"
#include "game/save/stages/stage_record.h"
#include "game/unlocks/achievement_types.h"

namespace SaveData {

using FldStg::Common::NoProgress;

// What a stage remembers between two plays. Every world derives its own record, with its progress and the
// state of its gimmicks. The stage works on a copy and hands it back at its save points.
struct FldStgData : engine::Tracked {
    static constexpr int CLEAR_CNT_MAX = 9999;

    bool _IsPlaying = false;    // a play is in progress
    int _PlayFloatingID = 0;    // the area in which it was saved
    int _StartInApPointId = 0;  // the point through which the girl entered that area
    engine::Vector3 _TargetCharaPos;
    engine::Quaternion _TargetCharaRot{0.0f, 0.0f, 0.0f, 0.0f};  // all zero: never played
    engine::Vector3 _TargetPartnerPos;
    engine::Quaternion _TargetPartnerRot{0.0f, 0.0f, 0.0f, 0.0f};
    bool _IsPartnerJoin = false;
    int _ClearCnt = 0;
    Achievement::eOpenStatus _achieveOenStatus = Achievement::eOpenStatus::LOCK;
    bool _isNotified = false;
    Item::ItemInventorySaveData _FldStgItemInventory;
    float _clearTime = 0.0f;  // seconds played

    explicit FldStgData(int item_lists = 1) : _FldStgItemInventory(item_lists) {}

    virtual FldStg::Common::FldStgMapProgressControl* GetProgressData() = 0;
    virtual FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() { return nullptr; }  // none in a world without any
    void StartUp();  // a world's own members are fresh as they are made
    void Reset();    // forgets the play in progress; clear count, unlock status and play time stay
    virtual void Fields(engine::FieldVisitor& visit);
};

// The pieces that are set into a world's door.
struct FldStgZoomContentData : engine::Tracked {
    std::array<bool, FldStgDefine::DOOR_PIECE_NUM> _StatusPieces{};

    void Fields(engine::FieldVisitor& visit) { visit("_StatusPieces", _StatusPieces); }
};

// What the area with the door keeps, under a name of its own in every world.
struct DoorRecord {
    FldStgZoomContentData _DoorZoomContentWork;

    void Fields(engine::FieldVisitor& visit) { visit("_DoorZoomContentWork", _DoorZoomContentWork); }
};

}  // namespace SaveData
