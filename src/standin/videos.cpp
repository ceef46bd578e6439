#include "standin/videos.h"

#include <array>
#include <cmath>
#include <utility>

#include "standin/art/sketch.h"
#include "standin/art/sprite_art.h"
#include "standin/art/symbols.h"
#include "standin/drawings/drawing_files.h"
#include "standin/drawings/film.h"
#include "standin/names.h"
#include "standin/sounds/sounds.h"

namespace standin {

namespace {

constexpr float kBar = 26.0f;  // above and below the picture
constexpr int kWidth = 512;
constexpr int kHeight = 288;
constexpr int kPicturesPerSecond = 30;

void PaintLand(engine::Image& image, const std::string& name) {
    Sketch sketch(image);
    PaintSprite(sketch, "bg_daytime_" + name);
    for (const float y : {0.0f, kHeight - kBar}) {
        sketch.RoundedBox({0.0f, y, kWidth, kBar}, 0.0f, engine::Color::FromBytes(40, 30, 36));
    }
}

// They hop through the picture from the first frame to the last.
void PaintWalkers(Sketch& sketch, int frame, float share) {
    const std::array<std::pair<const char*, float>, 3> kWalkers = {
        {{"girl red", 84.0f}, {"cat ora", 62.0f}, {"cat wbl", 56.0f}}};
    float x = -150.0f + (kWidth + 60.0f) * share;
    for (std::size_t i = 0; i < kWalkers.size(); ++i) {
        const auto& [who, size] = kWalkers[i];
        const float hop = std::abs(std::sin(static_cast<float>(frame) * 0.3f + static_cast<float>(i))) * 9.0f;
        PaintFace(sketch, who, {x, 48.0f + hop, size, size});
        x += size + 6.0f;
    }
}

engine::Image PaintFrame(const engine::Image& land, int frame, int count) {
    engine::Image image = land;
    Sketch sketch(image);
    PaintWalkers(sketch, frame, static_cast<float>(frame) / static_cast<float>(count - 1));
    return image;
}

}  // namespace

engine::VideoClipPtr VideoNamed(std::string_view name) {
    if (const Element* film = FindDrawing(name)) {
        return VideoOfFilm(*film, name);
    }
    auto video = std::make_shared<engine::VideoClip>();
    video->name = name;
    video->length = 1.0f;
    video->width = kWidth;
    video->height = kHeight;
    video->frame_count = kPicturesPerSecond;
    if (HashOf(name) % 2 == 0) {
        video->sound = SoundNamed(name);
    }
    video->paint = [name = std::string(name), land = engine::Image(), count = video->frame_count](int frame) mutable {
        if (land.width == 0) {  // the same in all frames
            land = engine::Image(kWidth, kHeight);
            PaintLand(land, name);
        }
        return PaintFrame(land, frame, count);
    };
    return video;
}

}  // namespace standin
