#pragma once

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"

// Ids by their bare names, which tell their kind anyway. For source files that name many:
//
//     using namespace kvatRsrc::Names;
//     SoundManager::PlaySE(snd0329secrw);
//
// Each catalogue has a namespace of its own in here, since all of them have a NONE.

namespace kvatRsrc::Names {

// clang-format off
inline namespace Clips { using enum RsrcAnim::eID; }
inline namespace Objects { using enum RsrcHieTemplate::eID; }
inline namespace Timelines { using enum RsrcHieTimeline::eID; }
inline namespace Scenes { using enum RsrcScene::eID; }
inline namespace Sprites { using enum RsrcSprite::eID; }
inline namespace Templates { using enum RsrcTemplate::eID; }
inline namespace Sounds { using enum RsrcWav::eID; }
// clang-format on

}  // namespace kvatRsrc::Names
