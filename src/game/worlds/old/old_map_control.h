#pragma once

#include "game/field/fld_stg_map_control.h"
#include "game/worlds/old/old_field_map.h"
#include "game/worlds/old/old_progress.h"

namespace FldStg::Old {

enum class eFloatingID { Entrance, Evening, Train, Star, MazeS, Maze01, Maze02, Maze03, Maze04, Maze05, Maze06 };

// The grandparents' last journey. A night train takes the girl from an evening town (the first piece) to a park under
// the stars (the second) and on to a maze (the other two). The way out is a picture frame in the carriage.
class FldStgMapControlOld final : public FldStgMapControl {
public:
    static const WorldProfile kProfile;

    explicit FldStgMapControlOld(const FldStgMapStartUpPrm& startUpPrm);

    void UpdateHintStep() override;

private:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override { CreateGirl(); }
};

// Each area says at its start how far the journey has come.
void UpdateMap(FldStgMapControl& map, FldStgFieldMapControlOld::ePattern pattern);

inline FldStgMapProgressControlOld& Progress() {
    return ProgressOf<FldStgMapProgressControlOld>();
}

}  // namespace FldStg::Old
