#pragma once

namespace FldStg::Yng {

// The cards of the Paris gates. ZoomContentCardKeyConst calls it its own.
enum class eCardKind { None, Woods, Iron, Stone };

}  // namespace FldStg::Yng
