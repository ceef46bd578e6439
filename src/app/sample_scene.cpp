/*
 * Sets up a scene with a camera, a cushion and a tappable cat whose pictures are computed instead
 * of loaded. PaintSprite gives a texture its painter, AddSprite puts the sprite on a new object,
 * and JumpingCat then moves the cat frame by frame. A tap counts only where the cat's collider
 * holds the point that the main camera finds for the pixel, so both must exist.
 */
#include "app/sample_scene.h"

#include <algorithm>
#include <cmath>

#include "engine/input/input.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/camera.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene.h"

namespace app {

using namespace engine;

namespace {

// An ellipse that fills its picture, with two ears if it is a head.
SpritePtr PaintSprite(const std::string& name, int width, int height, bool ears) {
    // Captures copies, so the painter can still run after this call has returned.
    const auto paint = [width, height, ears] {
        Image image(width, height);
        std::size_t at = 0;
        for (int y = 0; y < height; ++y) {
            for (int x = 0; x < width; ++x, at += 4) {
                // Pixel centres run from -1 to 1: in a picture 200 wide, x = 0 gives -0.995 and x
                // = 199 gives 0.995.
                const float u = (static_cast<float>(x) + 0.5f) / static_cast<float>(width) * 2.0f - 1.0f;
                const float v = 1.0f - (static_cast<float>(y) + 0.5f) / static_cast<float>(height) * 2.0f;
                // Leaves room above the head for the ears: its ellipse ends at v = 0.667, where
                // this is 1, but still reaches down to v = -1.
                const float top = ears ? v * 1.2f + 0.2f : v;
                // Each ear is a triangle around |u| = 0.6, reaching 0.35 to either side at v = 0
                // and closing to a point at v = 1.
                const bool in_ear = ears && v > 0.0f && std::abs(std::abs(u) - 0.6f) < (1.0f - v) * 0.35f;
                const bool in_eye = ears && std::hypot(std::abs(u) - 0.35f, v + 0.05f) < 0.1f;
                const std::uint8_t shade = in_eye ? 40 : 255;
                image.pixels[at] = image.pixels[at + 1] = image.pixels[at + 2] = shade;
                image.pixels[at + 3] = in_ear || std::hypot(u, top) < 1.0f ? 255 : 0;
            }
        }
        return image;
    };
    const Rect area{0.0f, 0.0f, static_cast<float>(width), static_cast<float>(height)};
    return std::make_shared<Sprite>(name, std::make_shared<Texture>(name, width, height, paint), area);
}

class JumpingCat : public Component {
public:
    void OnFrame() override {
        if (IsPressed()) {
            ++taps_;
            // Units per frame. From the ground the steps are 0.14, 0.13 and so on, so the cat
            // peaks at about 1.05 after 14 frames. A tap in mid-air starts the same rise from
            // there.
            speed_ = 0.15f;
        }
        const Vector3 place = object().transform().LocalPosition();
        speed_ -= 0.01f;
        const float height = std::max(place.y + speed_, 0.0f);
        object().transform().SetLocalPosition({place.x, height, place.z});
    }

    void Fields(FieldVisitor& visit) override { visit("taps", taps_); }

private:
    bool IsPressed() const {
        const input::Mouse* mouse = input::CurrentMouse();
        if (mouse != nullptr && mouse->Get(input::MouseButton::Left).went_down && IsAt(mouse->position)) {
            return true;
        }
        return std::ranges::any_of(input::Touches(),
                                   [this](const input::Touch& t) { return t.began && IsAt(t.position); });
    }
    bool IsAt(Vector2 pixel) const {
        return object().Get<Collider2D>()->HoldsPoint(Camera::Main()->PixelToWorld(pixel).xy());
    }

    int taps_ = 0;
    float speed_ = 0.0f;
};

SceneObject* AddSprite(SceneObject* parent, const SpritePtr& sprite, const Vector3& place, const Color& color) {
    SceneObject* object = SceneObject::Create(sprite->name(), parent, Keep::Local);
    object->transform().SetLocalPosition(place);
    auto* renderer = object->Add<SpriteRenderer>();
    renderer->sprite = sprite;
    renderer->color = color;
    return object;
}

}  // namespace

void OpenSampleScene() {
    world::OpenScene("sample");
    SceneObject* eye = SceneObject::Create("camera");
    eye->transform().SetPosition({0.0f, 0.0f, -10.0f});
    auto* camera = eye->Add<Camera>();
    camera->orthographic = true;
    camera->orthographic_size = 2.88f;
    camera->background = Color::FromText("#F4E3C8");

    AddSprite(nullptr, PaintSprite("cushion", 360, 90, false), {0.0f, -1.0f, 1.0f}, Color::FromText("#C8553D"));
    // The cat's height is local to the seat, so moving the seat also moves the ground that the cat
    // lands on.
    SceneObject* seat = SceneObject::Create("seat");
    SceneObject* cat = AddSprite(seat, PaintSprite("cat", 200, 180, true), {}, Color::FromText("#E8A33D"));
    cat->Add<BoxCollider2D>();
    cat->Add<JumpingCat>();
}

}  // namespace app
