#include <fmt/format.h>

#include "standin/names.h"
#include "standin/sketch.h"
#include "standin/sounds.h"

namespace standin {

namespace {

constexpr int kWidth = 512;
constexpr int kHeight = 288;
constexpr int kPicturesPerSecond = 30;

engine::Image PaintFrame(const std::string& name, int frame, int count) {
    engine::Image image(kWidth, kHeight);
    Sketch sketch(image);
    const engine::Color color = ColorOf(name);
    sketch.Fill(Darker(color, 0.55f), Darker(color, 0.2f));
    sketch.RoundedBox({24.0f, 24.0f, kWidth - 48.0f, 10.0f}, 5.0f, Darker(color, 0.7f));
    const float share = static_cast<float>(frame + 1) / static_cast<float>(count);
    sketch.RoundedBox({24.0f, 24.0f, (kWidth - 48.0f) * share, 10.0f}, 5.0f, Lighter(color));
    sketch.Circle({kWidth * 0.5f, 160.0f}, 52.0f + 6.0f * static_cast<float>(frame % 10), Darker(color, 0.4f));
    sketch.Text(std::to_string(frame), {0.0f, 110.0f, kWidth, 100.0f}, 64.0f, Lighter(color, 0.8f));
    sketch.Text(name, {20.0f, 44.0f, kWidth - 40.0f, 40.0f}, 22.0f, Lighter(color, 0.6f));
    return image;
}

}  // namespace

engine::VideoClipPtr VideoNamed(std::string_view name) {
    // Two are started while their page is still being set up.
    const bool is_long = name == "vid101303stg11Cend" || name == "vid101303stg11Bfnl";
    auto video = std::make_shared<engine::VideoClip>();
    video->name = name;
    video->length = is_long ? 2.0f : 1.0f;
    video->width = kWidth;
    video->height = kHeight;
    video->frame_count = static_cast<int>(video->length) * kPicturesPerSecond;
    if (HashOf(name) % 2 == 0) {
        video->sound = SoundNamed(name);
    }
    video->paint = [name = std::string(name), count = video->frame_count](int frame) {
        return PaintFrame(name, frame, count);
    };
    return video;
}

}  // namespace standin
