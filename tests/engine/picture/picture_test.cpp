#include "engine/picture/picture.h"

#include "engine/picture/camera.h"
#include "engine/picture/line_renderer.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/create.h"
#include "tests/support/pictures.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

constexpr int kOverlayLayer = 30;

// A white disc with a soft edge, 100 pixels wide.
Image PaintDisc() {
    Image image(100, 100);
    for (int y = 0; y < 100; ++y) {
        for (int x = 0; x < 100; ++x) {
            const float distance = Distance(Vector2{49.5f, 49.5f}, {static_cast<float>(x), static_cast<float>(y)});
            std::uint8_t* pixel = &image.pixels[(y * 100 + x) * 4];
            pixel[0] = pixel[1] = pixel[2] = distance < 50.0f ? 255 : 0;
            pixel[3] = static_cast<std::uint8_t>(Clamp01(50.0f - distance) * 255.0f);
        }
    }
    return image;
}

struct PictureTest : RunTest {
    PictureTest() {
        camera->orthographic = true;
        camera->orthographic_size = 2.88f;
        camera->background = Color::FromText("#334455");
        camera->object().transform().SetPosition({0.0f, 0.0f, -10.0f});
    }

    SpriteRenderer* AddSprite(const Vector3& place, float size, const Color& color, const SpritePtr& sprite) {
        SceneObject* object = SceneObject::Create("sprite");
        object->transform().SetPosition(place);
        object->transform().SetLocalScale({size, size, 1.0f});
        auto* renderer = object->Add<SpriteRenderer>();
        renderer->sprite = sprite;
        renderer->color = color;
        return renderer;
    }

    MeshRenderer* AddBox(const Vector3& place, float size, const Color& color) {
        const auto mesh = std::make_shared<Mesh>("box");
        mesh->AddBox({}, Vector3::kOne * size, color);
        SceneObject* object = SceneObject::Create("box");
        object->transform().SetPosition(place);
        auto* renderer = object->Add<MeshRenderer>();
        renderer->mesh = mesh;
        renderer->SetMaterial(std::make_shared<Material>("lit", Shader::Lit));
        return renderer;
    }

    Camera* camera = SceneObject::Create("camera")->Add<Camera>();
    TexturePtr disc_texture = std::make_shared<Texture>("disc", 100, 100, PaintDisc);
    SpritePtr disc = std::make_shared<Sprite>("disc", disc_texture, Rect{0.0f, 0.0f, 100.0f, 100.0f});
    SpritePtr square = std::make_shared<Sprite>("square", disc_texture, Rect{40.0f, 40.0f, 20.0f, 20.0f});
};

TEST_F(PictureTest, AnOverlayCameraDrawsItsLayerOverTheField) {
    camera->orthographic = false;
    camera->field_of_view = 8.0f;
    camera->layers &= ~LayerBit(kOverlayLayer);
    camera->object().transform().SetPosition({20.0f, 17.0f, -20.0f});
    camera->object().transform().LookAt({});
    AddBox({-0.8f, 0.5f, 0.0f}, 1.0f, Color::FromText("#ff8844"));
    AddBox({0.8f, 0.5f, 0.5f}, 1.0f, Color::FromText("#44cc66"));
    AddBox({0.0f, -2.0f, 0.0f}, 4.0f, Color::FromText("#aaaaaa"));
    AddSprite({0.0f, 0.6f, -1.2f}, 1.0f, {1.0f, 1.0f, 0.0f, 0.8f}, disc);
    AddSprite({-1.7f, 0.9f, 0.9f}, 1.2f, {1.0f, 0.0f, 0.0f, 1.0f}, disc);  // behind a box

    auto* overlay = SceneObject::Create("overlay")->Add<Camera>();
    overlay->is_overlay = true;
    overlay->orthographic = true;
    overlay->orthographic_size = 2.88f;
    overlay->layers = LayerBit(kOverlayLayer);
    overlay->object().transform().SetPosition({0.0f, 0.0f, -10.0f});
    camera->overlays.push_back(overlay);
    AddSprite({-4.0f, 2.0f, 0.0f}, 1.0f, {0.5f, 0.7f, 1.0f, 1.0f}, disc)->object().SetLayer(kOverlayLayer);
    AddBox({-3.6f, 1.7f, 0.0f}, 0.6f, Color::kWhite)->object().SetLayer(kOverlayLayer);  // half in front of the disc
    auto* line = SceneObject::Create("line")->Add<LineRenderer>();
    line->object().SetLayer(kOverlayLayer);
    line->points = {{-4.5f, -2.4f}, {0.0f, -1.9f}, {4.5f, -2.4f}};
    line->start_width = 0.1f;
    line->end_width = 0.4f;
    line->end_color = Color::FromText("#ff66cc");

    ExpectPicture(picture::TakePicture(), "layered_cameras");
}

TEST_F(PictureTest, ACanvasWithANegativeOrderLiesBetweenTheSceneAndOverlays) {
    camera->layers &= ~LayerBit(kOverlayLayer);
    auto* overlay = SceneObject::Create("overlay")->Add<Camera>();
    overlay->is_overlay = true;
    overlay->orthographic = true;
    overlay->layers = LayerBit(kOverlayLayer);
    overlay->object().transform().SetPosition({0.0f, 0.0f, -10.0f});
    camera->overlays.push_back(overlay);
    AddSprite({}, 4.0f, Color::kWhite, square)->object().SetLayer(kOverlayLayer);
    AddSprite({-3.0f, 0.0f}, 4.0f, Color::kWhite, square);

    const Color red = Color::FromText("#ff0000");
    ui::Canvas* canvas = ui::MakeCanvas(*SceneObject::Create("canvas"), -10);
    ui::CreateImage("light", &canvas->object(), {}, {1024.0f, 576.0f}, red);
    const auto pixel = [](int x) {
        const Image cut = picture::Cut(picture::TakePicture(), x, 288, 1, 1);
        return Color::FromBytes(cut.pixels[0], cut.pixels[1], cut.pixels[2]);
    };
    EXPECT_EQ(pixel(212), red);
    EXPECT_EQ(pixel(512), Color::kWhite);
    canvas->SetSortingOrder(10);
    EXPECT_EQ(pixel(512), red);
}

TEST_F(PictureTest, MasksHolesAndSoftLight) {
    // A dark layer with a hole over the right box.
    AddBox({2.5f, 0.0f, 0.0f}, 1.4f, Color::FromText("#ff8844"));
    AddBox({-2.5f, 0.0f, 0.0f}, 1.4f, Color::FromText("#ff8844"));
    const auto hole = std::make_shared<Material>("hole", Shader::Hole);
    AddSprite({2.5f, 0.0f, -3.0f}, 4.0f, {0.0f, 0.0f, 0.0f, 0.7f}, disc)->SetMaterial(hole);

    // Squares shown only inside the round mask, drawn later than they.
    for (int i = 0; i < 5; ++i) {
        const float at = static_cast<float>(i);
        AddSprite({-4.3f + 0.9f * at, 0.0f, -2.0f}, 4.0f, {0.2f * at, 1.0f, 0.5f, 1.0f}, square)->only_inside_masks =
            true;
    }
    AddSprite({-2.5f, 0.0f, 0.0f}, 2.5f, Color::kWhite, disc)
        ->SetMaterial(std::make_shared<Material>("m", Shader::Mask));

    const auto light = std::make_shared<Material>("light", Shader::SoftLight);
    light->textures[kSoftLightTexture] = disc_texture;
    AddSprite({0.0f, 2.0f, -5.0f}, 10.0f, {1.0f, 0.9f, 0.2f, 1.0f}, square)->SetMaterial(light);

    ExpectPicture(picture::TakePicture(), "mask_and_hole");
}

TEST_F(PictureTest, ADarkLayerWithoutAHoleCoversEverything) {
    const auto plain = std::make_shared<Sprite>("plain", nullptr, Rect{0.0f, 0.0f, 100.0f, 100.0f});
    AddSprite({}, 20.0f, Color::kWhite, plain)->SetMaterial(std::make_shared<Material>("hole", Shader::Hole));
    EXPECT_THAT(picture::Cut(picture::TakePicture(), 512, 288, 1, 1).pixels, testing::ElementsAre(255, 255, 255, 255));
}

TEST_F(PictureTest, ACameraDrawsIntoATextureThatOthersShow) {
    camera->layers = LayerBit(0);
    auto* inner = SceneObject::Create("inner")->Add<Camera>();
    const auto target = std::make_shared<RenderTexture>("target", 64, 64);
    inner->target = target;
    inner->layers = LayerBit(5);
    inner->background = Color::FromText("#00ff00");
    inner->object().transform().SetPosition({0.0f, 0.0f, -10.0f});
    const auto screen = std::make_shared<Sprite>("screen", target, Rect{0.0f, 0.0f, 64.0f, 64.0f});
    AddSprite({}, 4.0f, Color::kWhite, screen);

    const auto middle = [] {
        const Image pixel = picture::Cut(picture::TakePicture(), 512, 288, 1, 1);
        return Color::FromBytes(pixel.pixels[0], pixel.pixels[1], pixel.pixels[2]);
    };
    EXPECT_EQ(middle(), Color::FromText("#00ff00"));
    target->Release();
    EXPECT_EQ(middle(), Color::FromText("#00ff00"));
    inner->SetEnabled(false);
    target->Release();
    EXPECT_EQ(middle(), camera->background);
}

TEST_F(PictureTest, WhatCodePaintsIsSeenAfterApply) {
    const auto texture = std::make_shared<Texture>("drawing", 4, 4);
    const auto sprite = std::make_shared<Sprite>("drawing", texture, Rect{0.0f, 0.0f, 4.0f, 4.0f});
    AddSprite({}, 100.0f, Color::kWhite, sprite);
    // The texture's lower left pixel covers the screen's from (312, 88) on, 100 pixels wide.
    const auto corner = [] { return picture::Cut(picture::TakePicture(), 330, 100, 1, 1).pixels; };
    const auto before = corner();
    texture->SetPixel(0, 0, {1.0f, 0.0f, 0.0f, 1.0f});
    EXPECT_EQ(corner(), before);
    texture->Apply();
    EXPECT_THAT(corner(), testing::ElementsAre(255, 0, 0, 255));
}

}  // namespace
}  // namespace engine
