#pragma once

#include "catalogue/ids.h"

namespace engine {
class SoundClip;
}

namespace kvatMiddle::SoundManagerBase {

// The id of a clip, by its name. NONE and a line in the log when no sound is called like that.
kvatRsrc::RsrcWav::eID GetEnum(const engine::SoundClip& clip);

}  // namespace kvatMiddle::SoundManagerBase
