#pragma once

// The points of an area where characters start and warps lead to. FldStgMapControl::AreqPointPARAMS calls it
// its own.
enum class eAreaPointID { NONE = -1, A, B, C, D, E, F, G };
