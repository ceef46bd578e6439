#include "game/field/world_list.h"

#include <vector>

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

// Every world of the game.
constexpr WorldClass kWorlds[] = {
    {eStageID::Tutrial, &MakeWorld<Tutrial::FldStgMapControlTutrial>},
    {eStageID::Red, &MakeWorld<Red::FldStgMapControlRed>},
    {eStageID::WaterBlue, &MakeWorld<WaterBlue::FldStgMapControlWaterBlue>},
    {eStageID::Yellow, &MakeWorld<Yellow::FldStgMapControlYellow>},
    {eStageID::Green, &MakeWorld<Green::FldStgMapControlGreen>},
    {eStageID::Mago, &MakeWorld<Mago::FldStgMapControlMgo>},
    {eStageID::Blue, &MakeWorld<Blue::FldStgMapControlBlue>},
    {eStageID::Cld, &MakeWorld<Cld::FldStgMapControlCld>},
    {eStageID::Yng, &MakeWorld<Yng::FldStgMapControlYng>},
    {eStageID::Adu, &MakeWorld<Adu::FldStgMapControlAdu>},
    {eStageID::Old, &MakeWorld<Old::FldStgMapControlOld>},
    {eStageID::Fnl, &MakeWorld<Fnl::FldStgMapControlFnl>},
};

engine::RunStatic<std::vector<WorldClass>> s_replaced;

}  // namespace

const WorldClass* FindWorldClass(eStageID stage) {
    const WorldClass* replaced = s_replaced.Exists() ? engine::FindIn(*s_replaced, stage, &WorldClass::stage) : nullptr;
    return replaced != nullptr ? replaced : engine::FindIn(kWorlds, stage, &WorldClass::stage);
}

void ReplaceWorldClass(const WorldClass& world) {
    s_replaced->insert(s_replaced->begin(), world);
}

}  // namespace FldStg
