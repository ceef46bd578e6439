/*
 * Finds the picture for a catalogue id or a name. Names are looked up in an index made once from
 * the catalogue's sprites; a listed one becomes its own drawing, else a miniature, else a grey
 * stopgap, so it always has something to show. Names outside the catalogue are tried as drawings
 * or emoji and may end with none. Drawings, emoji and stopgaps share one cache keyed by the plain
 * name, so for a listed name the drawing is tried before a stopgap is put there.
 */
#include "standin/art/pictures.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>
#include <unordered_map>
#include <vector>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/base/run_static.h"
#include "standin/cache.h"
#include "standin/drawings/drawing.h"
#include "standin/drawings/drawing_files.h"
#include "standin/names.h"
#include "standin/scenes/maps/miniature.h"

namespace standin {

using engine::Rect;
using engine::SpritePtr;
using engine::TexturePtr;
using engine::Vector2;
using kvatRsrc::RsrcPng::eID;

namespace {

class StopgapTexture final : public engine::Texture {
public:
    static constexpr int kSide = 60;

    explicit StopgapTexture(std::string_view name) : Texture(std::string(name), kSide, kSide, PaintGrey) {}

private:
    static engine::Image PaintGrey() {
        engine::Image image(kSide, kSide);
        // Fills all four bytes of a pixel, alpha too, so the square is slightly see-through.
        std::ranges::fill(image.pixels, 200);
        return image;
    }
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
            // The texture is looked up again only where the address differs from that of the
            // sprite before. Within a sheet the sprites keep the order of their ids.
            if (sprites.GetGuid(id) != address) {
                address = sprites.GetGuid(id);
                texture = kvatRsrc::FindAsset(address).value();
            }
            const std::string_view name = sprites.GetSubAssetName(id);
            by_texture[texture].push_back(name);
            // The key is a string of its own, the value still points to the catalogue's name. Of
            // two names with the same id form the later one stays.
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
    // In UTF-8 each byte of a character beyond ASCII is 0x80 or more. The byte has to be taken as
    // unsigned: where char is signed, the comparison would never hold.
    return std::ranges::any_of(name, [](unsigned char c) { return c >= 0x80; });
}

SpritePtr ListedSprite(std::string_view name) {
    SpritePtr drawn = DrawnSprite(name);
    drawn = drawn != nullptr ? drawn : MiniatureNamed(name);
    return drawn != nullptr ? drawn : Stopgap(name);
}

// "prf0302quebgrbase" shows "spr0302quebgrbase".
std::string SpriteIdOf(std::string_view thing) {
    std::string id = kvatRsrc::IdNameOf(thing);
    if (id.starts_with("prf") || id.starts_with("mdl") || id.starts_with("ani")) {
        id.replace(0, 3, "spr");
    }
    return id;
}

}  // namespace

TexturePtr TextureOf(eID id) {
    const auto sheet = Index().by_texture.find(static_cast<std::int32_t>(id));
    // A sheet with a single sprite takes that sprite's picture, unless there is a drawing under
    // the texture's own name. With several sprites, or none, the texture's name decides.
    const bool is_one_sprite = sheet != Index().by_texture.end() && sheet->second.size() == 1;
    const std::string_view name = engine::NameOf(id);
    return ListedSprite(is_one_sprite && FindDrawing(name) == nullptr ? sheet->second.front() : name)->texture();
}

bool HasSprites(eID id) {
    return Index().by_texture.contains(static_cast<std::int32_t>(id));
}

std::shared_ptr<engine::SpriteList> SpritesOf(eID id) {
    auto list = std::make_shared<engine::SpriteList>();
    if (HasSprites(id)) {
        std::ranges::transform(Index().by_texture.at(static_cast<std::int32_t>(id)), std::back_inserter(list->sprites),
                               ListedSprite);
    }
    return list;
}

SpritePtr SpriteNamed(std::string_view name) {
    const auto found = Index().by_id.find(kvatRsrc::IdNameOf(name));
    return found != Index().by_id.end() ? ListedSprite(found->second) : nullptr;
}

SpritePtr PictureNamed(std::string_view name) {
    if (IsEmoji(name)) {
        const std::string emoji(name);
        return s_own->Get(emoji, [&] { return SpriteOf(DrawEmoji(emoji), emoji, "a ready picture"); });
    }
    // A listed name without a drawing comes back as a stopgap, not as none, so the last step is
    // reached only by names that the catalogue lacks.
    SpritePtr listed = SpriteNamed(name);
    return listed != nullptr ? listed : DrawnSprite(name);
}

SpritePtr FittedInto(Vector2 size, const engine::Sprite& sprite) {
    const engine::Bounds& bounds = sprite.bounds();
    // Where the origin lies as a share of the size: bounds from -1 to 3 give 0.25. Neither side
    // may be zero.
    const Vector2 pivot = {-bounds.Min().x / bounds.Size().x, -bounds.Min().y / bounds.Size().y};
    // The larger ratio makes both sides fit: 100 by 50 pixels into 2 by 2 units gives 50 pixels a
    // unit, so the picture is 2 by 1.
    const float pixels_per_unit = std::max(sprite.area().width / size.x, sprite.area().height / size.y);
    return std::make_shared<engine::Sprite>(sprite.name(), sprite.texture(), sprite.area(), pivot, pixels_per_unit);
}

std::vector<SpritePtr> FramesOf(std::string_view name) {
    const std::string id = SpriteIdOf(name);
    std::vector<SpritePtr> frames;
    // Counts from 0 and accepts "x3" as well as "x03", the short form first. The first number
    // missing in both forms ends the film, even if higher ones exist.
    for (int number = 0;; ++number) {
        auto found = Index().by_id.find(id + std::to_string(number));
        if (found == Index().by_id.end()) {
            found = Index().by_id.find(fmt::format("{}{:02}", id, number));
        }
        if (found == Index().by_id.end()) {
            break;
        }
        frames.push_back(ListedSprite(found->second));
    }
    if (frames.empty()) {
        if (const auto found = Index().by_id.find(id); found != Index().by_id.end()) {
            frames.push_back(ListedSprite(found->second));
        }
    }
    return frames;
}

SpritePtr DrawnPictureOf(std::string_view thing) {
    constexpr std::size_t kFewestWords = 5;  // the kind, two numbers, the group and one of its own
    // Each round drops the last word, down to five: six words are tried whole, then the first
    // five. Stopping there keeps a thing from getting the picture of a mere group. A name with
    // fewer words gets none.
    for (std::size_t words = WordsOf(thing).size(); words >= kFewestWords; --words) {
        // The still picture goes before frame 0, and both before a shorter name.
        for (const char* at_rest : {"", "0"}) {
            if (const std::string id = SpriteIdOf(thing) + at_rest; FindDrawing(id) != nullptr) {
                return PictureNamed(id);
            }
        }
        thing = thing.substr(0, thing.rfind('_'));
    }
    return nullptr;
}

SpritePtr PictureOf(std::string_view thing) {
    SpritePtr drawn = DrawnPictureOf(thing);
    return drawn != nullptr ? drawn : Stopgap(thing);
}

SpritePtr Stopgap(std::string_view name) {
    return s_own->Get(std::string(name), [name] {
        return std::make_shared<engine::Sprite>(std::string(name), std::make_shared<StopgapTexture>(name),
                                                Rect{0.0f, 0.0f, StopgapTexture::kSide, StopgapTexture::kSide});
    });
}

bool IsStopgap(const engine::Texture& texture) {
    return dynamic_cast<const StopgapTexture*>(&texture) != nullptr;
}

}  // namespace standin
