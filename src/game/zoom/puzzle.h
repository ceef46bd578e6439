#pragma once

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "game/system/tween.h"
#include "game/zoom/kit/close_up.h"

// For the source file of a world's close-up, not for its header: inside a world's namespace the kit's words and all
// ids go by their short names. Templates and sounds are here; whoever names clips or sprites includes their lists.

namespace FldStg {

using namespace kvatRsrc::Names;
using engine::Seconds, engine::Task;
using Zoom::ButtonLook, Zoom::Prop, Zoom::Slot, Zoom::SpriteID, Zoom::Wheel;
using Zoom::eItemID, Zoom::eValidateResult, Zoom::eZoomContentResult, Zoom::eZoomContentStatus;

}  // namespace FldStg
