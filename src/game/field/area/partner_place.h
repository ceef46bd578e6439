#pragma once

#include "engine/base/maths.h"

class FldStgMapControl;

namespace FldStg::Common::Floating {

// Where the cat arrives with the girl, who is there already: at this place, or beside her if one would hide the other.
engine::Vector3 PlaceOfPartner(const FldStgMapControl& map, const engine::Vector3& place);

}  // namespace FldStg::Common::Floating
