#include "standin/art/pictures.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>
#include <unordered_map>
#include <vector>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/base/run_static.h"
#include "standin/art/sprite_art.h"
#include "standin/cache.h"
#include "standin/drawings/drawing.h"
#include "standin/drawings/drawing_files.h"
#include "standin/scenes/maps/miniature.h"

namespace standin {

using engine::Rect;
using engine::SpritePtr;
using engine::TexturePtr;
using engine::Vector2;
using kvatRsrc::RsrcPng::eID;

namespace {

// Its look follows from its name alone.
class GuessedTexture final : public engine::Texture {
public:
    using Texture::Texture;
};

engine::RunStatic<SharedCache<engine::Sprite>> s_own;

// The catalogue's sprites by their sheets and by their ids. Fixed once it is made.
struct SpriteIndex {
    std::unordered_map<std::int32_t, std::vector<std::string_view>> by_texture;
    std::map<std::string, std::string_view, std::less<>> by_id;

    SpriteIndex() {
        const kvatRsrc::Catalogue& sprites = kvatRsrc::RsrcSprite::kClass;
        std::string_view address;
        std::int32_t texture = -1;
        for (std::int32_t id = 0; id < static_cast<std::int32_t>(sprites.sub_assets.size()); ++id) {
            if (sprites.GetGuid(id) != address) {
                address = sprites.GetGuid(id);
                texture = kvatRsrc::FindAsset(address).value();
            }
            const std::string_view name = sprites.GetSubAssetName(id);
            by_texture[texture].push_back(name);
            by_id[kvatRsrc::IdNameOf(name)] = name;
        }
    }
};
const SpriteIndex& Index() {
    static const SpriteIndex kIndex;
    return kIndex;
}

// None when there is no drawing of that name.
SpritePtr DrawnSprite(std::string_view name) {
    const Element* element = FindDrawing(name);
    if (element == nullptr) {
        return nullptr;
    }
    return s_own->Get(std::string(name),
                      [&] { return SpriteOf(DrawPicture(*element), std::string(name), element->Where()); });
}

bool IsEmoji(std::string_view name) {
    return std::ranges::any_of(name, [](unsigned char c) { return c >= 0x80; });
}

SpritePtr DrawnOrGuessed(std::string_view name) {
    SpritePtr drawn = DrawnSprite(name);
    drawn = drawn != nullptr ? drawn : MiniatureNamed(name);
    return drawn != nullptr ? drawn : OwnPicture(name);
}

// "prf0302quebgrbase" shows "spr0302quebgrbase".
std::string SpriteIdOf(std::string_view thing) {
    std::string id = kvatRsrc::IdNameOf(thing);
    if (id.starts_with("prf") || id.starts_with("mdl") || id.starts_with("ani")) {
        id.replace(0, 3, "spr");
    }
    return id;
}

std::size_t CommonLength(std::string_view a, std::string_view b) {
    return static_cast<std::size_t>(std::ranges::mismatch(a, b).in1 - a.begin());
}

}  // namespace

TexturePtr TextureOf(eID id) {
    const auto sheet = Index().by_texture.find(static_cast<std::int32_t>(id));
    const bool is_one_sprite = sheet != Index().by_texture.end() && sheet->second.size() == 1;
    const std::string_view name = engine::NameOf(id);
    return DrawnOrGuessed(is_one_sprite && FindDrawing(name) == nullptr ? sheet->second.front() : name)->texture();
}

bool HasSprites(eID id) {
    return Index().by_texture.contains(static_cast<std::int32_t>(id));
}

std::shared_ptr<engine::SpriteList> SpritesOf(eID id) {
    auto list = std::make_shared<engine::SpriteList>();
    if (HasSprites(id)) {
        std::ranges::transform(Index().by_texture.at(static_cast<std::int32_t>(id)), std::back_inserter(list->sprites),
                               DrawnOrGuessed);
    }
    return list;
}

SpritePtr SpriteNamed(std::string_view name) {
    const auto found = Index().by_id.find(kvatRsrc::IdNameOf(name));
    return found != Index().by_id.end() ? DrawnOrGuessed(found->second) : nullptr;
}

SpritePtr PictureNamed(std::string_view name) {
    if (IsEmoji(name)) {
        const std::string emoji(name);
        return s_own->Get(emoji, [&] { return SpriteOf(DrawEmoji(emoji), emoji, "a ready picture"); });
    }
    SpritePtr listed = SpriteNamed(name);
    return listed != nullptr ? listed : DrawnSprite(name);
}

SpritePtr FittedInto(Vector2 size, const engine::Sprite& sprite) {
    const engine::Bounds& bounds = sprite.bounds();
    const Vector2 pivot = {-bounds.Min().x / bounds.Size().x, -bounds.Min().y / bounds.Size().y};
    const float pixels_per_unit = std::max(sprite.area().width / size.x, sprite.area().height / size.y);
    return std::make_shared<engine::Sprite>(sprite.name(), sprite.texture(), sprite.area(), pivot, pixels_per_unit);
}

std::vector<SpritePtr> FramesOf(std::string_view name) {
    const std::string id = SpriteIdOf(name);
    std::vector<SpritePtr> frames;
    for (int number = 0;; ++number) {
        auto found = Index().by_id.find(id + std::to_string(number));
        if (found == Index().by_id.end()) {
            found = Index().by_id.find(fmt::format("{}{:02}", id, number));
        }
        if (found == Index().by_id.end()) {
            break;
        }
        frames.push_back(DrawnOrGuessed(found->second));
    }
    if (frames.empty()) {
        if (const auto found = Index().by_id.find(id); found != Index().by_id.end()) {
            frames.push_back(DrawnOrGuessed(found->second));
        }
    }
    return frames;
}

SpritePtr PictureOf(std::string_view thing) {
    SpritePtr listed = ListedPictureOf(thing);
    return listed != nullptr ? listed : OwnPicture(thing);
}

SpritePtr ListedPictureOf(std::string_view thing) {
    const std::string id = SpriteIdOf(thing);
    if (IsAssetName(id) && FindDrawing(id) != nullptr) {
        return PictureNamed(id);
    }
    const auto& sorted = Index().by_id;
    const auto next = sorted.lower_bound(id);
    for (const char* rest : {"def", "def0", "idl", "0"}) {  // how it looks when nothing happens
        if (const auto found = Index().by_id.find(id + rest); found != Index().by_id.end()) {
            return DrawnOrGuessed(found->second);
        }
    }
    // The neighbours in the alphabet have the longest beginning in common: kind, area and group at least.
    constexpr std::size_t kLeast = 3 + 4 + 3 + 3;
    const auto before = next != sorted.begin() ? std::prev(next) : next;
    auto best = next;
    if (next == sorted.end() || CommonLength(before->first, id) > CommonLength(next->first, id)) {
        best = before;
    }
    if (best->first == id || CommonLength(best->first, id) >= std::max(kLeast, id.size() - 3)) {
        return DrawnOrGuessed(best->second);
    }
    return nullptr;
}

SpritePtr OwnPicture(std::string_view name, Vector2 size) {
    if (size == Vector2{}) {
        size = SpriteSize(name);
    }
    return s_own->Get(fmt::format("{} {} {}", name, size.x, size.y), [name, size] {
        const int width = static_cast<int>(size.x);
        const int height = static_cast<int>(size.y);
        auto texture = std::make_shared<GuessedTexture>(std::string(name), width, height,
                                                        [name = std::string(name), width, height] {
                                                            engine::Image image(width, height);
                                                            Sketch sketch(image);
                                                            PaintSprite(sketch, name);
                                                            return image;
                                                        });
        return std::make_shared<engine::Sprite>(std::string(name), std::move(texture),
                                                Rect{0.0f, 0.0f, size.x, size.y});
    });
}

bool IsStopgap(const engine::Texture& texture) {
    return dynamic_cast<const GuessedTexture*>(&texture) != nullptr && NeedsDrawing(texture.name());
}

}  // namespace standin
