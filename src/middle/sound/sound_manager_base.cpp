#include "middle/sound/sound_manager_base.h"

#include "catalogue/rsrc_wav.h"
#include "engine/audio/sound_clip.h"
#include "engine/base/log.h"

kvatRsrc::RsrcWav::eID kvatMiddle::SoundManagerBase::GetEnum(const engine::SoundClip& clip) {
    using kvatRsrc::RsrcWav::eID;
    const auto id = engine::ValueOf<eID>(kvatRsrc::IdNameOf(clip.name()));
    if (!id) {
        engine::log::Write("指定のクリップのIDが見つかりません:" + clip.name(), engine::LogKind::Error);
    }
    return id.value_or(eID::NONE);
}
