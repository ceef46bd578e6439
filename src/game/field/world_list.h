#pragma once

#include <span>

#include "game/field/map/map_types.h"
#include "game/system/stage_id.h"

// Which map control plays which stage. The list itself stands in boot/, which may know everybody.

namespace FldStg {

struct WorldClass {
    eStageID stage;
    engine::Owned<FldStgMapControl> (*make)(const Map::FldStgMapStartUpPrm&);
    const WorldProfile* profile = nullptr;  // none only for a world that takes another's place
};

template <class T>
engine::Owned<FldStgMapControl> MakeWorld(const Map::FldStgMapStartUpPrm& startUpPrm) {
    return engine::Make<T>(startUpPrm);
}

std::span<const WorldClass> Worlds();             // in the order in which they are cleared
const WorldClass& WorldClassOf(eStageID stage);   // throws for an id that isn't listed
const WorldProfile& ProfileOf(eStageID stage);    // the same
void ReplaceWorldClass(const WorldClass& world);  // for this run; tests bring worlds of their own

}  // namespace FldStg
