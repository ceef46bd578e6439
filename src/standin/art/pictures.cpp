#include "standin/art/pictures.h"

#include <fmt/format.h>

#include <algorithm>
#include <unordered_map>
#include <vector>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/base/run_static.h"
#include "standin/art/sprite_art.h"
#include "standin/cache.h"
#include "standin/drawings/drawing.h"
#include "standin/drawings/drawing_files.h"

namespace standin {

using engine::Rect;
using engine::SpritePtr;
using engine::TexturePtr;
using engine::Vector2;
using kvatRsrc::RsrcPng::eID;

namespace {

constexpr float kSheetWidth = 2048.0f;
constexpr float kGap = 2.0f;  // between cells, so that no neighbour shows at the edges

struct Cell {
    std::string_view name;
    Rect area;
};

// A texture with its sprites. Each of them, handed out, keeps the whole sheet.
struct Sheet {
    TexturePtr texture;
    std::vector<std::unique_ptr<engine::Sprite>> sprites;
};

engine::RunStatic<SharedCache<Sheet>> s_sheets;
engine::RunStatic<SharedCache<engine::Sprite>> s_own;

// Which sprites a texture holds, and where a name is. Fixed once it is made.
struct SpriteIndex {
    struct Place {
        std::int32_t texture;
        std::size_t place;  // on its sheet
    };
    std::unordered_map<std::int32_t, std::vector<std::string_view>> by_texture;
    std::unordered_map<std::string, Place> by_id;
    std::vector<std::string> sorted;  // ids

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
            std::vector<std::string_view>& sheet = by_texture[texture];
            std::string spelt = kvatRsrc::IdNameOf(name);
            by_id[spelt] = {texture, sheet.size()};
            sorted.push_back(std::move(spelt));
            sheet.push_back(name);
        }
        std::ranges::sort(sorted);
    }
};
const SpriteIndex& Index() {
    static const SpriteIndex kIndex;
    return kIndex;
}

// Line by line from the upper left corner.
std::vector<Cell> LayOut(const std::vector<std::string_view>& names, Vector2& size) {
    std::vector<Cell> cells;
    float x = 0.0f;
    float y = 0.0f;
    float line = 0.0f;
    size = {};
    for (const std::string_view name : names) {
        const Vector2 cell = SpriteSize(name);
        if (x > 0.0f && x + cell.x > kSheetWidth) {
            x = 0.0f;
            y += line + kGap;
            line = 0.0f;
        }
        cells.push_back({name, {x, y, cell.x, cell.y}});
        x += cell.x + kGap;
        line = std::max(line, cell.y);
        size = {std::max(size.x, x - kGap), y + line};
    }
    for (Cell& cell : cells) {  // sprites count from below
        cell.area.y = size.y - cell.area.y - cell.area.height;
    }
    return cells;
}

std::shared_ptr<Sheet> MakeSheet(std::int32_t id) {
    const std::string_view name = kvatRsrc::RsrcPng::kClass.ids.NameOf(id);
    const auto found = Index().by_texture.find(id);
    const bool has_sprites = found != Index().by_texture.end();
    Vector2 size;
    std::vector<Cell> cells = LayOut(has_sprites ? found->second : std::vector{name}, size);
    const int width = static_cast<int>(size.x);
    const int height = static_cast<int>(size.y);

    auto sheet = std::make_shared<Sheet>();
    sheet->texture = std::make_shared<engine::Texture>(std::string(name), width, height, [cells, width, height] {
        engine::Image image(width, height);
        for (const Cell& cell : cells) {
            Sketch sketch(image, cell.area);
            PaintSprite(sketch, cell.name);
        }
        return image;
    });
    if (has_sprites) {
        for (const Cell& cell : cells) {
            sheet->sprites.push_back(
                std::make_unique<engine::Sprite>(std::string(cell.name), sheet->texture, cell.area));
        }
    }
    return sheet;
}

std::shared_ptr<Sheet> SheetOf(std::int32_t id) {
    return s_sheets->Get(std::to_string(id), [id] { return MakeSheet(id); });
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

// A sprite that is drawn has a texture of its own, so that only what is seen gets painted.
SpritePtr SpriteAt(SpriteIndex::Place place) {
    if (SpritePtr drawn = DrawnSprite(Index().by_texture.at(place.texture)[place.place])) {
        return drawn;
    }
    const std::shared_ptr<Sheet> sheet = SheetOf(place.texture);
    return {sheet, sheet->sprites[place.place].get()};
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
    if (const SpritePtr drawn = DrawnSprite(engine::NameOf(id))) {
        return drawn->texture();
    }
    if (const auto sheet = Index().by_texture.find(static_cast<std::int32_t>(id));
        sheet != Index().by_texture.end() && sheet->second.size() == 1) {
        return SpriteAt({sheet->first, 0})->texture();
    }
    const std::shared_ptr<Sheet> sheet = SheetOf(static_cast<std::int32_t>(id));
    return {sheet, sheet->texture.get()};
}

bool HasSprites(eID id) {
    return Index().by_texture.contains(static_cast<std::int32_t>(id));
}

std::shared_ptr<engine::SpriteList> SpritesOf(eID id) {
    const std::shared_ptr<Sheet> sheet = SheetOf(static_cast<std::int32_t>(id));
    auto list = std::make_shared<engine::SpriteList>();
    for (std::size_t place = 0; place < sheet->sprites.size(); ++place) {
        list->sprites.push_back(SpriteAt({static_cast<std::int32_t>(id), place}));
    }
    return list;
}

SpritePtr SpriteNamed(std::string_view name) {
    const auto found = Index().by_id.find(kvatRsrc::IdNameOf(name));
    return found != Index().by_id.end() ? SpriteAt(found->second) : nullptr;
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
        frames.push_back(SpriteAt(found->second));
    }
    if (frames.empty()) {
        if (const auto found = Index().by_id.find(id); found != Index().by_id.end()) {
            frames.push_back(SpriteAt(found->second));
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
    const auto& sorted = Index().sorted;
    const auto next = std::ranges::lower_bound(sorted, id);
    for (const char* rest : {"def", "def0", "idl", "0"}) {  // how it looks when nothing happens
        if (const auto found = Index().by_id.find(id + rest); found != Index().by_id.end()) {
            return SpriteAt(found->second);
        }
    }
    // The neighbours in the alphabet have the longest beginning in common: kind, area and group at least.
    constexpr std::size_t kLeast = 3 + 4 + 3 + 3;
    const auto before = next != sorted.begin() ? next - 1 : next;
    auto best = next;
    if (next == sorted.end() || CommonLength(*before, id) > CommonLength(*next, id)) {
        best = before;
    }
    if (*best == id || CommonLength(*best, id) >= std::max(kLeast, id.size() - 3)) {
        return SpriteAt(Index().by_id.at(*best));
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
        auto texture = std::make_shared<engine::Texture>(std::string(name), width, height,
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

}  // namespace standin
