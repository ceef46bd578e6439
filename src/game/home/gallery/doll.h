#pragma once

#include "catalogue/ids.h"
#include "game/system/game_define.h"

// The large pictures of the dolls: beside their galleries, and as prizes.
namespace Home::Gallery::Doll {

struct DollRsrcPrm {
    Game::Common::GameDefine::DollID _DollID;
    kvatRsrc::RsrcPng::eID _IconTexID;
    kvatRsrc::RsrcSprite::eID _IconSprID;
    kvatRsrc::RsrcSprite::eID _ShadowSprID;  // all in one texture, the gallery's own
};

const DollRsrcPrm& GetDollRsrc(Game::Common::GameDefine::DollID doll);

}  // namespace Home::Gallery::Doll
