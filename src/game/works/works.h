#pragma once

#include "game/field/fld_stg_floating_control.h"
#include "game/works/everyday/events.h"
#include "game/works/everyday/gift_box.h"
#include "game/works/everyday/pick_ups.h"
#include "game/works/everyday/zoom_gimmick.h"

// What nearly every area makes, in one include. README.md tells which work is for what. Inside a world's namespace all
// works, also those of the other headers, go by their short names.

namespace FldStg {

namespace Common {
namespace DoorWay {}
namespace Electric {}
namespace GimickBigSpeechBubble {}
namespace GimickDoor {}
namespace MagicCircle {}
namespace MoyaEat {}
namespace PicFrame {}
}  // namespace Common

using namespace Common;
using namespace Common::AdsBox;
using namespace Common::DoorWay;
using namespace Common::Electric;
using namespace Common::GimickBigSpeechBubble;
using namespace Common::GimickDoor;
using namespace Common::Implement;
using namespace Common::JoinBuddy;
using namespace Common::MagicCircle;
using namespace Common::MoyaEat;
using namespace Common::PicFrame;

}  // namespace FldStg
