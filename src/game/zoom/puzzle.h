#pragma once

#include "catalogue/names.h"
#include "game/system/tween.h"
#include "game/zoom/kit/close_up.h"

// For the source file of a world's close-up, not for its header: inside a world's namespace the kit's words and the
// ids of all assets go by their short names.

namespace FldStg {

using namespace kvatRsrc::Names;
using engine::Seconds, engine::Task;
using Zoom::ButtonLook, Zoom::Prop, Zoom::Slot, Zoom::SpriteID, Zoom::Wheel;
using Zoom::eItemID, Zoom::eValidateResult, Zoom::eZoomContentResult, Zoom::eZoomContentStatus;

}  // namespace FldStg
