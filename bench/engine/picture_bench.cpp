#include <algorithm>
#include <cstdlib>

#include "bench/measure.h"
#include "engine/picture/camera.h"
#include "engine/picture/device/window.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/run/run.h"
#include "engine/scene/scene_object.h"

namespace engine {
namespace {

// What a full stage shows: 500 sprites of ten sheets, 300 boxes and the grain over them. 33 ms is the limit, with
// software OpenGL too.
void PictureOfAFullStage(benchmark::State& state) {
    Run run;
    auto* camera = SceneObject::Create("camera")->Add<Camera>();
    camera->field_of_view = 8.0f;
    camera->object().transform().SetPosition({40.0f, 34.0f, -40.0f});
    camera->object().transform().LookAt({});

    const auto mesh = std::make_shared<Mesh>("box");
    mesh->AddBox({}, Vector3::kOne);
    const auto material = std::make_shared<Material>("box", Shader::Lit);
    for (int i = 0; i < 300; ++i) {
        auto* renderer = SceneObject::Create("box")->Add<MeshRenderer>();
        renderer->object().transform().SetPosition(
            {static_cast<float>(i % 20) * 0.6f - 6.0f, 0.0f, static_cast<float>(i / 20) * 0.8f - 6.0f});
        renderer->mesh = mesh;
        renderer->SetMaterial(material);
    }
    std::vector<SpritePtr> sprites;
    for (int sheet = 0; sheet < 10; ++sheet) {
        const auto texture = std::make_shared<Texture>("sheet", 512, 512, [] {
            Image image(512, 512);
            std::ranges::fill(image.pixels, std::uint8_t{200});
            return image;
        });
        sprites.push_back(std::make_shared<Sprite>("sprite", texture, Rect{0.0f, 0.0f, 100.0f, 100.0f}));
    }
    for (int i = 0; i < 500; ++i) {
        auto* renderer = SceneObject::Create("sprite")->Add<SpriteRenderer>();
        renderer->object().transform().SetPosition(
            {static_cast<float>(i % 25) * 0.5f - 6.0f, 1.0f, static_cast<float>(i / 25) * 0.6f - 6.0f});
        renderer->sprite = sprites[i / 50];
    }
    // The grain that lies over every stage.
    auto* grain = SceneObject::Create("grain", &camera->object(), Keep::Local)->Add<SpriteRenderer>();
    grain->object().transform().SetLocalPosition({0.0f, 0.0f, 1.0f});
    grain->sprite = sprites.front();
    grain->SetMaterial(std::make_shared<Material>("grain", Shader::SoftLight));

    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    window::Open("bench");
    bench::Measure(state, [&run] { run.Step(); });
}
BENCHMARK(PictureOfAFullStage)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace engine
