/*
 * Lays out drawings on one large picture in rows, with a name and size below each. AddFile and
 * AddLarge paint each drawing to fit a cell and hand it to Add, which gives it its place from the
 * running position x_, y_ and the height of the open row. EndRow closes a row, and Paint draws
 * ground and labels as svg and then lays the finished cells over it. The places are fixed when a
 * cell is added, so the order of calls is the order on the sheet.
 */
#include "tests/draw/contact_sheet.h"

#include <fmt/format.h>

#include <algorithm>
#include <filesystem>

#include "engine/physics2d/collider2d.h"
#include "engine/picture/svg.h"
#include "engine/scene/scene_object.h"
#include "standin/drawings/drawing.h"
#include "standin/drawings/drawn_objects.h"
#include "standin/drawings/film.h"
#include "standin/drawings/shape.h"
#include "standin/names.h"

namespace draw {

using engine::Image;
using engine::Vector2;
using standin::Drawing;
using standin::Element;

namespace {

constexpr int kWidth = 1400;
constexpr int kGap = 8;
constexpr int kLabelHeight = 28;
constexpr int kNarrowest = 146;
// With one gap before it, the widest picture takes 1388 of the sheet's 1400.
constexpr Vector2 kLarge = {1380.0f, 800.0f};
constexpr Vector2 kSmall = {146.0f, 120.0f};
constexpr Vector2 kMiddling = {454.0f, 320.0f};  // for what is as large as a hint's picture

Image PaintWithin(Vector2 room, const Drawing& drawing, const Element& element) {
    const Vector2 size = drawing.Paint().Size();
    // The drawing must not be empty, as its size is a divisor here. The 1.0 keeps small drawings
    // from being enlarged. At 2760 wide in a room of 1380 the fit is 0.5 and the scale 0.25; that
    // makes 690 units, which the doubled sprite paints as 1380 pixels.
    const float scale = 0.5f * std::min({1.0f, room.x / size.x, room.y / size.y});  // sprites are twice as fine
    Drawing scaled = drawing;
    scaled.Place(standin::Placing::Scaled({scale, scale}));
    return SpriteOf(scaled, "cell", element.Where())->texture()->Pixels();
}

// A frame round each collider, and a dot for each empty child.
void MarkParts(Drawing& whole, const Element& root) {
    for (const Element* element : root.Tree()) {
        if (!element->IsAsset() || element->IsInDefs()) {
            continue;
        }
        // Colliders and empty children exist only on the built object, so each asset is built once
        // just to be measured.
        const auto part = engine::SceneObject::CreateTemplate("part");
        BuildDrawn(*part, *element);
        for (const auto* collider : part->GetAllInTree<engine::Collider2D>()) {
            const engine::Bounds box = collider->WorldBounds();
            const bool is_round = dynamic_cast<const engine::CircleCollider2D*>(collider) != nullptr;
            // A unit of the scene is 100 units of the drawing, and y points down there: a centre
            // of (1, 2) lies at (100, -200).
            const auto area =
                standin::Extent::Around(Vector2{box.centre.x, -box.centre.y} * 100.0f, box.Size().xy() * 100.0f);
            // For a circle rx is the full width; svg cuts it to half, which rounds the frame into
            // a circle.
            whole.svg +=
                fmt::format(R"(<rect x="{}" y="{}" width="{}" height="{}" rx="{}" fill="none" stroke="#f0f" )"
                            R"(stroke-width="1.5" stroke-dasharray="5 5"/>)",
                            area.low().x, area.low().y, area.Size().x, area.Size().y, is_round ? area.Size().x : 0.0f);
            whole.dots.push_back({area.low(), 1.0f});
            whole.dots.push_back({area.low() + area.Size(), 1.0f});
        }
        for (const engine::SceneObject* child : part->AllBelow()) {
            if (child != part.get() && child->Components().empty()) {
                const engine::Vector3 at = child->transform().Position() * 100.0f;
                whole.svg += fmt::format(R"(<circle cx="{}" cy="{}" r="3" fill="#f0f"/>)", at.x, -at.y);
            }
        }
    }
}

// The zoom window cuts off what lies outside.
void MarkZoomWindow(Drawing& whole, const Element& root) {
    const auto is_part = [](const Element* element) {
        return element->IsAsset() && standin::GroupOf(element->Ids().front()) == "que";
    };
    // One window is enough for the whole, however many such parts it has. It is 612 by 412 round
    // the origin, hence the corners at 306 and 206.
    if (!whole.IsEmpty() && std::ranges::any_of(root.Tree(), is_part)) {
        whole.svg +=
            R"(<rect x="-306" y="-206" width="612" height="412" fill="none" stroke="#08f" stroke-dasharray="9 5"/>)";
        whole.dots.push_back({{-306.0f, -206.0f}, 1.0f});
        whole.dots.push_back({{306.0f, 206.0f}, 1.0f});
    }
}

// Mixes by the picture's alpha and leaves the sheet's own alpha as it is: 200 over 100 at alpha
// 128 gives 150. Nothing is clipped, so the picture must lie wholly within the sheet.
void LayOver(Image& sheet, const Image& picture, int left, int top) {
    for (int y = 0; y < picture.height; ++y) {
        for (int x = 0; x < picture.width; ++x) {
            const std::uint8_t* from = &picture.pixels[static_cast<std::size_t>(y * picture.width + x) * 4];
            std::uint8_t* to = &sheet.pixels[static_cast<std::size_t>((top + y) * sheet.width + left + x) * 4];
            for (int part = 0; part < 3; ++part) {
                to[part] = static_cast<std::uint8_t>((from[part] * from[3] + to[part] * (255 - from[3])) / 255);
            }
        }
    }
}

// Takes one pixel of each block without averaging: at 5 times, pixel (2, 1) comes from (10, 5). A
// remainder at the right or lower edge is dropped.
Image Shrunk(const Image& image, int times) {
    Image small(image.width / times, image.height / times);
    for (int y = 0; y < small.height; ++y) {
        for (int x = 0; x < small.width; ++x) {
            std::copy_n(&image.pixels[static_cast<std::size_t>((y * image.width + x) * times) * 4], 4,
                        &small.pixels[static_cast<std::size_t>(y * small.width + x) * 4]);
        }
    }
    return small;
}

std::string LabelOf(const Element& element) {
    return element.Has("id") ? std::string(element.Ids().front())
                             : std::filesystem::path(*element.file).filename().string();
}

}  // namespace

void ContactSheet::AddFile(const Element& root) {
    EndRow();
    Drawing whole = DrawWhole(root);
    MarkParts(whole, root);
    MarkZoomWindow(whole, root);
    whole.svg = "<g>" + whole.svg + "</g>";
    if (!whole.IsEmpty()) {
        Add({PaintWithin(kLarge, whole, root), LabelOf(root), whole.Paint().Size()});
    }
    for (const Element* element : root.Tree()) {
        // The root is on the sheet already as the whole, and an element without an id could not be
        // asked for by name.
        if (element == &root || element->Ids().empty() || IsDefinition(*element)) {
            continue;
        }
        if (IsFilm(*element)) {
            AddFilm(*element);
            continue;
        }
        const Drawing drawing = DrawWhole(*element);
        if (!drawing.IsEmpty()) {
            // Wide drawings among the definitions get a cell of 454 by 320, since little could be
            // seen of them at 146 by 120.
            const bool is_picture = element->IsInDefs() && drawing.Paint().Size().x > 400.0f;
            Add({PaintWithin(is_picture ? kMiddling : kSmall, drawing, *element), LabelOf(*element),
                 drawing.Paint().Size()});
        }
    }
    EndRow();
}

void ContactSheet::AddFilm(const Element& film) {
    constexpr int kMoments = 5;
    const engine::VideoClipPtr video = VideoOfFilm(film, LabelOf(film));
    EndRow();
    for (int moment = 0; moment < kMoments; ++moment) {
        // Takes the middle of five equal stretches, so 100 frames give 10, 30, 50, 70 and 90.
        // Multiplying before dividing keeps short films from losing their moments to rounding.
        const int frame = video->frame_count * (2 * moment + 1) / (2 * kMoments);
        const float seconds = video->length * static_cast<float>(frame) / static_cast<float>(video->frame_count);
        // The size below the picture is that of the film's stage, not of the shrunk frame.
        Add({Shrunk(video->paint(frame), 5), fmt::format("{} at {:.1f} s", video->name, seconds), standin::kFilmStage});
    }
    EndRow();
}

// Does not end the row, so drawings asked for one after another stand side by side where they fit.
void ContactSheet::AddLarge(const Element& element) {
    if (IsFilm(element)) {
        return AddFilm(element);
    }
    const Drawing drawing = DrawWhole(element);
    if (!drawing.IsEmpty()) {
        Add({PaintWithin(kLarge, drawing, element), LabelOf(element), drawing.Paint().Size()});
    }
}

void ContactSheet::Add(Cell cell) {
    const int width = std::max(cell.picture.width, kNarrowest);
    // The gap counts too: small cells take 154 each, so nine fill 1386 and the tenth begins a new
    // row.
    if (x_ + kGap + width > kWidth) {
        EndRow();
    }
    cell.x = x_ + kGap;
    cell.y = y_ + kGap;
    x_ += kGap + width;
    // The tallest cell sets the height of the row, including the gap above it and the two lines of
    // label below.
    row_height_ = std::max(row_height_, kGap + cell.picture.height + kLabelHeight);
    cells_.push_back(std::move(cell));
}

// Calling it twice in a row is harmless, as the height is 0 after the first call and y_ stays.
// AddFile and AddFilm rely on this.
void ContactSheet::EndRow() {
    x_ = 0;
    y_ += std::exchange(row_height_, 0);
}

Image ContactSheet::Paint() const {
    // Counts the open row as well, so no EndRow is needed before: a single cell 120 high gives 156
    // for the row and 164 in all.
    const int height = y_ + row_height_ + kGap;
    std::string ground =
        fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {0} {1}" font-size="11" )"
                    R"(font-family="Noto Sans CJK JP"><rect width="{0}" height="{1}" fill="#c9d3d8"/>)",
                    kWidth, height);
    for (const Cell& cell : cells_) {
        const int below = cell.y + cell.picture.height;
        ground +=
            fmt::format(R"(<text x="{0}" y="{1}">{2}</text><text x="{0}" y="{3}" fill="#667">{4:.0f} x {5:.0f}</text>)",
                        cell.x, below + 12, standin::Escaped(cell.label), below + 24, cell.size.x, cell.size.y);
    }
    Image sheet = engine::picture::PaintSvg(ground + "</svg>", kWidth, height);
    // The pictures come last, because the ground would cover them.
    for (const Cell& cell : cells_) {
        LayOver(sheet, cell.picture, cell.x, cell.y);
    }
    return sheet;
}

}  // namespace draw
