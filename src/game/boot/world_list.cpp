/*
 * Knows the class and the profile of each stage's world. kWorlds is the fixed table, checked for
 * names when compiling; s_replaced holds rows that take precedence over it. Only WorldClassOf
 * looks at the replacements, while Worlds and ProfileOf stay with the table, so replacing a world
 * changes what is made but not the profile reported for the stage.
 */
#include "game/field/world_list.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/base/enum_key.h"
#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "game/worlds/adu/adu_map_control.h"
#include "game/worlds/blue/blue_map_control.h"
#include "game/worlds/cld/cld_map_control.h"
#include "game/worlds/fnl/fnl_map_control.h"
#include "game/worlds/green/green_map_control.h"
#include "game/worlds/mago/mago_map_control.h"
#include "game/worlds/old/old_map_control.h"
#include "game/worlds/red/red_map_control.h"
#include "game/worlds/tutorial/tutorial_map_control.h"
#include "game/worlds/water_blue/water_blue_map_control.h"
#include "game/worlds/yellow/yellow_map_control.h"
#include "game/worlds/yng/yng_map_control.h"

namespace FldStg {

namespace {

// Takes the maker and the profile from the same type, so a row can't mix two worlds. T needs a
// static kProfile that lives as long as the program, as only its address is kept.
template <class T>
constexpr WorldClass World(eStageID stage) {
    return {stage, &MakeWorld<T>, &T::kProfile};
}

// Every world of the game.
constexpr WorldClass kWorlds[] = {
    World<Tutrial::FldStgMapControlTutrial>(eStageID::Tutrial),
    World<Red::FldStgMapControlRed>(eStageID::Red),
    World<WaterBlue::FldStgMapControlWaterBlue>(eStageID::WaterBlue),
    World<Yellow::FldStgMapControlYellow>(eStageID::Yellow),
    World<Green::FldStgMapControlGreen>(eStageID::Green),
    World<Mago::FldStgMapControlMgo>(eStageID::Mago),
    World<Blue::FldStgMapControlBlue>(eStageID::Blue),
    World<Cld::FldStgMapControlCld>(eStageID::Cld),
    World<Yng::FldStgMapControlYng>(eStageID::Yng),
    World<Adu::FldStgMapControlAdu>(eStageID::Adu),
    World<Old::FldStgMapControlOld>(eStageID::Old),
    World<Fnl::FldStgMapControlFnl>(eStageID::Fnl),
};

constexpr bool HasName(const WorldClass& world) {
    // Exactly one: a count of 0 means the name is missing, a count of 2 that the value is listed
    // twice, and both stop the build.
    return std::ranges::count(kStageNames, static_cast<int>(world.stage), &engine::EnumName::value) == 1;
}
static_assert(std::ranges::all_of(kWorlds, HasName), "A world has no name in src/game/system/stage_id.h");

engine::RunStatic<std::vector<WorldClass>> s_replaced;

// Throws rather than returning null, so callers may use the result unchecked; the message names
// the stage and the file to extend.
const WorldClass& Listed(eStageID stage) {
    if (const WorldClass* world = engine::FindIn(kWorlds, stage, &WorldClass::stage)) {
        return *world;
    }
    throw std::logic_error(engine::EnumKey(stage).ToString() + " has no row in src/game/boot/world_list.cpp");
}

}  // namespace

std::span<const WorldClass> Worlds() {
    return kWorlds;
}

// Listed is asked only without a replacement, so a replaced stage needs no row in kWorlds here. A
// reference to a replaced row holds until the next ReplaceWorldClass.
const WorldClass& WorldClassOf(eStageID stage) {
    const WorldClass* world = s_replaced.Exists() ? engine::FindIn(*s_replaced, stage, &WorldClass::stage) : nullptr;
    return world != nullptr ? *world : Listed(stage);
}

const WorldProfile& ProfileOf(eStageID stage) {
    return *Listed(stage).profile;
}

void ReplaceWorldClass(const WorldClass& world) {
    // In front, so that the latest replacement of a stage is met before older ones.
    s_replaced->insert(s_replaced->begin(), world);
}

}  // namespace FldStg
