#pragma once

#include <optional>

#include "game/worlds/fnl/fnl_progress.h"

// What the walls on the track do, and how far the car gets. Each wall leans on one moya and slides along its groove
// when that is eaten, until something stops it: the grooves show the answer.

namespace FldStg::Fnl::RailCar {

using Moya = FldStgProgressCtrl_RailCar::eKind;

enum class Slide { A_ToMiddle, A_ToEnd, B_ToMiddle, B_ToEnd, B_OnToEnd, B_IntoC, C_ToMiddle, C_ToEnd };

// In the order in which the track passes them.
enum class Stop { B_AtEnd, MoyaB, A_AtStart, MoyaE, C_InMiddle, B_AtStart, A_AtEnd, Goal };

// After a moya has been noted as eaten: moves the wall that it has held, if any.
std::optional<Slide> UpdateWall(FldStgProgressCtrl_RailCar& track, Moya eaten);
Stop WhereTheCarStops(const FldStgProgressCtrl_RailCar& track);

}  // namespace FldStg::Fnl::RailCar
