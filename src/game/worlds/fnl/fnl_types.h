#pragma once

namespace FldStg::Fnl {

// Where a movable container stands. MoveContainerClass calls it ePos.
enum class ContainerPlace { RightUpper, RightLower, LeftUpper, LeftLower, Middle };

}  // namespace FldStg::Fnl
