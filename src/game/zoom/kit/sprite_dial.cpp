#include "game/zoom/kit/sprite_dial.h"

#include <algorithm>

#include "catalogue/rsrc_sprite.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "middle/resource/resource_manager.h"

namespace Zoom {

const kvatRsrc::RsrcSprite::eID kDigits[10] = {
    kvatRsrc::RsrcSprite::eID::spr1000fntL0, kvatRsrc::RsrcSprite::eID::spr1000fntL1,
    kvatRsrc::RsrcSprite::eID::spr1000fntL2, kvatRsrc::RsrcSprite::eID::spr1000fntL3,
    kvatRsrc::RsrcSprite::eID::spr1000fntL4, kvatRsrc::RsrcSprite::eID::spr1000fntL5,
    kvatRsrc::RsrcSprite::eID::spr1000fntL6, kvatRsrc::RsrcSprite::eID::spr1000fntL7,
    kvatRsrc::RsrcSprite::eID::spr1000fntL8, kvatRsrc::RsrcSprite::eID::spr1000fntL9,
};
const kvatRsrc::RsrcSprite::eID kDisplayDigits[10] = {
    kvatRsrc::RsrcSprite::eID::spr1000fntD0, kvatRsrc::RsrcSprite::eID::spr1000fntD1,
    kvatRsrc::RsrcSprite::eID::spr1000fntD2, kvatRsrc::RsrcSprite::eID::spr1000fntD3,
    kvatRsrc::RsrcSprite::eID::spr1000fntD4, kvatRsrc::RsrcSprite::eID::spr1000fntD5,
    kvatRsrc::RsrcSprite::eID::spr1000fntD6, kvatRsrc::RsrcSprite::eID::spr1000fntD7,
    kvatRsrc::RsrcSprite::eID::spr1000fntD8, kvatRsrc::RsrcSprite::eID::spr1000fntD9,
};

ZoomContentReplaceOrderSprite::ZoomContentReplaceOrderSprite(const engine::SceneObject& obj, int maxNum, int minNum)
    : spriteRenderer(obj.Get<engine::SpriteRenderer>()),
      max(std::max(0, maxNum)),
      min(std::max(0, minNum)),
      index(min) {}

void ZoomContentReplaceOrderSprite::SetSprites(std::span<const kvatRsrc::RsrcSprite::eID> sprites) {
    contentSprites.clear();
    for (const kvatRsrc::RsrcSprite::eID id : sprites) {
        contentSprites.push_back(kvatMiddle::ResourceManager::GetLoadedResource(id));
    }
    max = static_cast<int>(sprites.size()) - 1;
}

void ZoomContentReplaceOrderSprite::SetSign() {
    if (spriteRenderer) {
        spriteRenderer->sprite = contentSprites.at(static_cast<std::size_t>(index));
    }
}

void ZoomContentReplaceOrderSprite::SetSign(int num) {
    if (num >= 0 && num <= max) {
        index = num;
        SetSign();
    }
}

void ZoomContentReplaceOrderSprite::Reset() {
    index = min;
    SetSign();
}

void ZoomContentReplaceOrderSprite::SetIndex(ChengeKind kind) {
    if (kind == ChengeKind::Plus) {
        index = index < max ? index + 1 : 0;
    } else {
        index = index > 0 ? index - 1 : max;
    }
}

void ZoomContentReplaceOrderSprite::ChangeSign() {
    SetIndex();
    SetSign();
}

}  // namespace Zoom
