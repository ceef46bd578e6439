#pragma once

#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/worlds/tutorial/tutorial_progress.h"

namespace FldStg::Tutrial {

// Four rooms in a row, whose lessons teach walking, carrying, items, close-ups and the map. The door in the second
// room takes four pieces: two lie there, and two in the last room. There is no cat, and there are no hints.
class FldStgMapControlTutrial final : public FldStgMapControl {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlTutrial(const FldStgMapStartUpPrm& startUpPrm);

private:
    void _LocalLoadedAfterSetting() override { CreateGirl(); }
};

// The living room, the room with the door, the passage, the attic.
enum class eFloatingID { _01, _02, _03, _04 };

// What the four have in common: sparkles in the air.
class FldStgFloatingCtrl_CommonTut : public FldStgFloatingControl {
public:
    FldStgFloatingCtrl_CommonTut(FldStgMapControl* map, const FloatingLIST_I& row);
};

inline FldStgMapProgressControlTut& Progress() {
    return ProgressOf<FldStgMapProgressControlTut>();
}

}  // namespace FldStg::Tutrial
