#pragma once

#include "engine/base/fields.h"
#include "game/save/stages/stage_record.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Adu {

using Common::FldStgMapProgressControl;

// States of close-ups.
enum class PostStatus { Solving, Solved, MarbleGetRedy, MarbleGet, MarbleGetting, MarbleGetted };
enum class BoxStatus { Solving, ButtonJudging, ButtonMoving, Solved, Opened, Getted };

struct FldStgProgressCtrl_House {
    enum class StageState { None, FirstEvent, CrowMoved, UsedBabyRattle };
    enum class eKind { A, B, C, D };

    StageState m_state{};
    PostStatus _PostStatus{};
    BoxStatus _BoxStatus{};
    int fenceFlags = 0;  // by eKind: the fence has been touched

    void Fields(engine::FieldVisitor& visit) {
        visit("m_state", m_state);
        visit("_PostStatus", _PostStatus);
        visit("_BoxStatus", _BoxStatus);
        visit("fenceFlags", fenceFlags);
    }
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlAdu : FldStgMapProgressControl {
    FldStgProgressCtrl_House _House;

    void Fields(engine::FieldVisitor& visit) { visit("_House", _House); }
};

}  // namespace FldStg::Adu
