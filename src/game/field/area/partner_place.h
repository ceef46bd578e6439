#pragma once

#include "engine/base/maths.h"

class FldStgMapControl;

namespace FldStg::Common::Floating {

// Where the cat arrives if one point serves both: beside the girl, who is there already, or it would stand inside her.
// So near that both are on the same teleporter.
engine::Vector3 PlaceBesideGirl(const FldStgMapControl& map);

}  // namespace FldStg::Common::Floating
