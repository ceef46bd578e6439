#pragma once

namespace FldStg::Yng {

enum class eFloatingID { Entrance, Paris, Itsuku, Venice, Nether, Egypt, UnderWater, Stairs, Outlook };

// The cards of the Paris gates.
enum class eCardKind { None, Woods, Iron, Stone };

}  // namespace FldStg::Yng
