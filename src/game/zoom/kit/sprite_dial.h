#pragma once

#include <memory>
#include <span>
#include <vector>

#include "catalogue/ids.h"
#include "engine/base/tracked.h"

namespace engine {
class SceneObject;
class Sprite;
class SpriteRenderer;
}  // namespace engine

namespace Zoom {

// A symbol that the player steps through: it shows one of a list of sprites, by its index. Nothing is shown before the
// first sign is set.
class ZoomContentReplaceOrderSprite {
public:
    enum class ChengeKind { Plus, Minus };

    // A negative bound counts as 0. The index begins at the lower one.
    explicit ZoomContentReplaceOrderSprite(const engine::SceneObject& obj, int maxNum = -1, int minNum = 0);

    void SetSprites(std::span<const kvatRsrc::RsrcSprite::eID> sprites);  // loaded ones; the last is the upper bound

    int GetNum() const { return index; }

    void SetSign();         // shows the index
    void SetSign(int num);  // nothing below 0 or above the upper bound
    void Reset();           // shows the lower bound

    // A step that isn't shown yet. With a direction it goes round through 0, whatever the lower bound is.
    void SetIndex() { index = index < max ? index + 1 : min; }
    void SetIndex(ChengeKind kind);
    void ChangeSign();  // a plain step, shown

private:
    std::vector<std::shared_ptr<engine::Sprite>> contentSprites;
    engine::Ref<engine::SpriteRenderer> spriteRenderer;
    int max;
    int min;
    int index;
};

extern const kvatRsrc::RsrcSprite::eID kDigits[10];
extern const kvatRsrc::RsrcSprite::eID kDisplayDigits[10];  // as on a screen

}  // namespace Zoom
