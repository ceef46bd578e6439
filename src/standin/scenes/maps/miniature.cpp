/*
 * Turns an area into a small sprite for its world's map. A name is matched to an area's id, and
 * the sprite's texture gets a function that builds the area, collects its scenery into a draw list
 * and has Snapshot paint it on the processor. Snapshot turns the vertices to the field's view,
 * fits them into the picture, then paints the triangles with a depth for each pixel.
 */
#include "standin/scenes/maps/miniature.h"

#include <algorithm>
#include <array>
#include <limits>

#include "catalogue/rsrc_scene.h"
#include "engine/base/lists.h"
#include "engine/picture/renderer.h"
#include "standin/names.h"
#include "standin/scenes/area_plan.h"
#include "standin/scenes/scenes.h"
#include "standin/shapes.h"

namespace standin {

using engine::DrawList;
using engine::Image;
using engine::Vector2;
using engine::Vector3;
using Scene = kvatRsrc::RsrcScene::eID;

namespace {

constexpr int kWidth = 600;
constexpr int kHeight = 400;
// Makes the whole sprite 2.4 by 1.6 units.
constexpr float kPixelsPerUnit = 250.0f;
// A child with another name is left out with all that is below it, even if something there has one
// of these names.
constexpr std::string_view kScenery[] = {kSceneryName, kGroundName, kSheerName, kHungPicture};

// The place alone. Doors and keys, people and machines change while she is there: a map that showed them would soon be
// wrong, or tell what she has yet to find.
void CollectScenery(const engine::SceneObject& object, DrawList& list) {
    // The object's own renderers are drawn whatever its name is; only children are chosen by name.
    // That lets the area's root be passed in.
    for (const auto* renderer : object.GetAll<engine::Renderer>()) {
        renderer->Draw(list);
    }
    for (const engine::SceneObject* child : object.Children()) {
        if (engine::Contains(kScenery, child->name())) {
            CollectScenery(*child, list);
        }
    }
}

// Paints triangles by itself: a picture is painted in the midst of a frame, or where there is no graphics device.
class Snapshot {
public:
    explicit Snapshot(const DrawList& list) : list_(list) {
        const engine::Quaternion to_view = engine::Quaternion::Euler(kFieldView).Inverse();
        // Keeps the order of the vertices, so that the list's indices fit points_ as well.
        std::ranges::transform(list.vertices(), std::back_inserter(points_),
                               [&](const engine::Vertex& vertex) { return to_view * vertex.position; });
        FitIntoPicture();
    }

    Image Paint() {
        // Solid surfaces go first and fill in the depths. The others are then blended over them,
        // and hidden where something solid is nearer.
        for (const bool is_solid : {true, false}) {
            for (const DrawList::Batch& batch : list_.batches()) {
                for (unsigned i = 0; batch.surface.solid == is_solid && i + 2 < batch.count; i += 3) {
                    PaintTriangle(&list_.indices()[batch.first + i], batch.surface);
                }
            }
        }
        return std::move(image_);
    }

private:
    void FitIntoPicture() {
        // The small extent keeps the size above zero, which the scale divides by, even with no
        // points or a single one.
        engine::Bounds all = {points_.empty() ? Vector3() : points_.front(), Vector3::kOne * 0.01f};
        for (const Vector3& point : points_) {
            all.Include(point);
        }
        // One scale for both directions keeps the proportions, and 0.98 leaves a narrow margin. A
        // view of 12 by 6 gets min(50, 66.7) * 0.98 = 49 pixels per unit.
        const float scale = 0.98f * std::min(kWidth / all.Size().x, kHeight / all.Size().y);
        for (Vector3& point : points_) {
            // Turns y over, because rows of pixels count downwards. The depth is only shifted, so
            // its order stays.
            point = {(point.x - all.centre.x) * scale + kWidth / 2, (all.centre.y - point.y) * scale + kHeight / 2,
                     point.z - all.centre.z};
        }
    }

    // Twice the area, with a sign for the direction of the corners: (0, 0), (4, 0), (0, 2) give 8.
    // The factor of two drops out when areas are divided.
    static float Area(const Vector3& a, const Vector3& b, const Vector3& c) {
        return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
    }

    void PaintTriangle(const unsigned* corners, const engine::Surface& surface) {
        const Vector3 &a = points_[corners[0]], &b = points_[corners[1]], &c = points_[corners[2]];
        const float whole = Area(a, b, c);
        // No area would mean a division by zero. A negative one is the back of a triangle, which
        // is skipped for solid surfaces only; others show from both sides.
        if (whole == 0.0f || (surface.solid && whole < 0.0f)) {
            return;
        }
        const auto [left, right] = std::minmax({a.x, b.x, c.x});
        const auto [top, bottom] = std::minmax({a.y, b.y, c.y});
        for (int y = std::max(engine::ToInt(top), 0); y <= std::min(engine::ToInt(bottom), kHeight - 1); ++y) {
            for (int x = std::max(engine::ToInt(left), 0); x <= std::min(engine::ToInt(right), kWidth - 1); ++x) {
                const Vector3 pixel = {static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f};
                // How much each corner counts at the middle of the pixel. In the triangle (0, 0),
                // (4, 0), (0, 2), the pixel at (1.5, 0.5) has 0.375, 0.375 and 0.25. Dividing by
                // the signed whole makes them positive inside for either direction, and one below
                // zero means outside.
                const Vector3 shares = Vector3{Area(pixel, b, c), Area(a, pixel, c), Area(a, b, pixel)} / whole;
                const float depth = a.z * shares.x + b.z * shares.y + c.z * shares.z;
                // Smaller is nearer. At equal depth the later triangle is painted over the earlier
                // one.
                if (std::min({shares.x, shares.y, shares.z}) >= 0.0f && depth <= depths_[y * kWidth + x]) {
                    depths_[y * kWidth + x] = surface.solid ? depth : depths_[y * kWidth + x];
                    Blend(&image_.pixels[(y * kWidth + x) * 4], ColorAt(corners, shares, surface.texture));
                }
            }
        }
    }

    using Parts = std::array<float, 4>;  // red, green, blue and alpha, from 0 to 255

    Parts ColorAt(const unsigned* corners, const Vector3& shares, engine::Texture* texture) const {
        const engine::Vertex &a = list_.vertices()[corners[0]], &b = list_.vertices()[corners[1]],
                             &c = list_.vertices()[corners[2]];
        Parts color;
        for (int part = 0; part < 4; ++part) {
            const auto of = [part](const engine::Vertex& vertex) {
                // Red is in the lowest byte and alpha in the highest.
                return static_cast<float>(vertex.color >> (8 * part) & 255);
            };
            color[part] = of(a) * shares.x + of(b) * shares.y + of(c) * shares.z;
        }
        if (texture != nullptr) {
            const Image& picture = texture->Pixels();
            const Vector2 uv = a.uv * shares.x + b.uv * shares.y + c.uv * shares.z;
            // Clamped, as a uv of 1 would be one pixel past the edge: with a width of 64, 64
            // becomes 63. Textures therefore don't repeat here.
            const int x = std::clamp(engine::ToInt(uv.x * static_cast<float>(picture.width)), 0, picture.width - 1);
            const int y =
                std::clamp(engine::ToInt((1.0f - uv.y) * static_cast<float>(picture.height)), 0, picture.height - 1);
            for (int part = 0; part < 4; ++part) {
                color[part] *= picture.pixels[(y * picture.width + x) * 4 + part] / 255.0f;
            }
        }
        return color;
    }

    // Weighs both colors by their alpha. Red 200 with alpha 128 over an opaque 100 gives (200 *
    // 128 + 100 * 127) / 255, stored as 150. The 0.001 avoids a division by zero where both are
    // clear.
    static void Blend(std::uint8_t* pixel, const Parts& color) {
        const float below = pixel[3] * (1.0f - color[3] / 255.0f);
        const float alpha = std::max(color[3] + below, 0.001f);
        for (int part = 0; part < 3; ++part) {
            pixel[part] = static_cast<std::uint8_t>((color[part] * color[3] + pixel[part] * below) / alpha);
        }
        // The 0.4 offsets small losses from cutting off the fraction, and still keeps 255 from
        // running over.
        pixel[3] = static_cast<std::uint8_t>(alpha + 0.4f);
    }

    const DrawList& list_;
    std::vector<Vector3> points_;  // in pixels, with their depth
    Image image_{kWidth, kHeight};
    std::vector<float> depths_ = std::vector<float>(kWidth * kHeight, std::numeric_limits<float>::max());
};

Image PaintMiniature(Scene area) {
    // Has to live until Paint is done, as the surfaces in the list hold plain pointers to
    // textures.
    const engine::Owned<engine::SceneObject> root = MakeArea(area);
    DrawList list;
    CollectScenery(*root, list);
    list.Finish();
    return Snapshot(list).Paint();
}

}  // namespace

std::optional<Scene> AreaNamed(std::string_view name, int world) {
    constexpr std::size_t kBeginning = 10;  // "scn0302red"
    const std::string letters = kvatRsrc::IdNameOf(name);
    std::optional<Scene> found;
    for (const engine::EnumName& scene : kvatRsrc::RsrcScene::kClass.ids.names) {
        // The first match from any world is taken, then replaced by matches from the wanted world.
        // So another world's area is found only if this one has none.
        if (scene.name.size() > kBeginning && scene.name.substr(kBeginning) == letters &&
            (!found || WorldOf(scene.name) == world)) {
            found = static_cast<Scene>(scene.value);
        }
    }
    return found;
}

engine::SpritePtr MiniatureOf(Scene area, std::string name) {
    // The function keeps its own copy of the area, since the texture outlives this call. The name
    // is copied here and moved only afterwards.
    auto texture = std::make_shared<engine::Texture>(name, kWidth, kHeight, [area] { return PaintMiniature(area); });
    return std::make_shared<engine::Sprite>(std::move(name), std::move(texture),
                                            engine::Rect{0.0f, 0.0f, kWidth, kHeight}, Vector2{0.5f, 0.5f},
                                            kPixelsPerUnit);
}

engine::SpritePtr MiniatureNamed(std::string_view sprite) {
    constexpr std::string_view kMark = "_map_scn_";
    const std::size_t mark = sprite.find(kMark);
    const std::optional<Scene> area =
        mark != sprite.npos ? AreaNamed(sprite.substr(mark + kMark.size()), WorldOf(sprite)) : std::nullopt;
    return area ? MiniatureOf(*area, std::string(sprite)) : nullptr;
}

}  // namespace standin
