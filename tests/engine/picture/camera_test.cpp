#include "engine/picture/camera.h"

#include "engine/picture/picture.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::FloatNear;

struct CameraTest : RunTest {
    Camera* camera = SceneObject::Create("camera")->Add<Camera>();
};

TEST_F(CameraTest, OrthographicPointsDontDependOnDepth) {
    camera->object().transform().SetPosition({0.0f, 0.0f, -10.0f});
    camera->orthographic = true;
    camera->orthographic_size = 2.88f;
    for (const float depth : {0.0f, -10.0f, 7.5f, 1000.0f}) {
        const Vector3 world = camera->PixelToWorld({924.0f, 88.0f, depth});
        EXPECT_THAT(world.x, FloatNear(4.12f, 1e-5f)) << depth;
        EXPECT_THAT(world.y, FloatNear(-2.0f, 1e-5f)) << depth;
        EXPECT_EQ(world.z, depth - 10.0f);
        EXPECT_EQ(camera->WorldToPixel(world).xy(), (Vector2{924.0f, 88.0f})) << depth;
    }
    EXPECT_EQ(camera->PixelToRay({512.0f, 288.0f}).direction, Vector3::kForward);
}

TEST_F(CameraTest, PerspectivePointsGoThereAndBackWithThePoseOfTheMoment) {
    Transform& at = camera->object().transform();
    camera->field_of_view = 8.0f;
    at.SetPosition({3.0f, 12.0f, -4.0f});
    at.SetEulerAngles({30.0f, 313.5f, 0.0f});
    const Vector3 point = at.Position() + at.Forward() * 25.0f + at.Right() * 0.7f;
    const Vector3 pixel = camera->WorldToPixel(point);
    EXPECT_THAT(pixel.z, FloatNear(25.0f, 1e-4f));
    EXPECT_LT((camera->PixelToWorld(pixel) - point).Length(), 1e-4f);

    const Ray ray = camera->PixelToRay(pixel.xy());
    EXPECT_LT(Cross(ray.direction, point - ray.origin).Length(), 1e-4f);

    // What is drawn stands where the conversions say.
    const Matrix& m = camera->ViewProjection();
    const float w = m.m[3][0] * point.x + m.m[3][1] * point.y + m.m[3][2] * point.z + m.m[3][3];
    EXPECT_THAT((m.TransformPoint(point).x / w + 1.0f) * 512.0f, FloatNear(pixel.x, 0.01f));

    at.SetPosition(at.Position() + at.Right() * 0.7f);
    EXPECT_LT((camera->WorldToPixel(point).xy() - Vector2{512.0f, 288.0f}).Length(), 0.01f);
}

TEST_F(CameraTest, AnOverlayOrATargetIsNotTheMainCamera) {
    EXPECT_EQ(Camera::Main(), camera);
    camera->is_overlay = true;
    EXPECT_EQ(Camera::Main(), nullptr);
    camera->is_overlay = false;
    camera->target = std::make_shared<RenderTexture>("picture", 256, 128);
    EXPECT_EQ(Camera::Main(), nullptr);
    EXPECT_EQ(camera->Aspect(), 2.0f);
    camera->target = nullptr;
    camera->object().SetActive(false);
    EXPECT_EQ(Camera::Main(), nullptr);
}

TEST_F(CameraTest, SpritesOfOneSheetAreOneBatchFromBackToFront) {
    camera->orthographic = true;
    const auto sheet = std::make_shared<Texture>("sheet", 64, 64);
    const auto other = std::make_shared<Texture>("other", 64, 64);
    DrawList list(*camera);
    const auto add = [&](const TexturePtr& texture, float z) {
        SceneObject* object = SceneObject::Create("sprite");
        object->transform().SetPosition({0.0f, 0.0f, z});
        auto* renderer = object->Add<SpriteRenderer>();
        renderer->sprite = std::make_shared<Sprite>("sprite", texture, Rect{0.0f, 0.0f, 32.0f, 32.0f});
        renderer->Draw(list);
    };
    for (int i = 0; i < 20; ++i) {
        add(sheet, 1.0f + 0.05f * static_cast<float>(i));
    }
    add(other, 0.0f);
    list.Finish();
    ASSERT_EQ(list.batches().size(), 2u);
    EXPECT_EQ(list.batches()[0].count, 120u);
    EXPECT_EQ(list.batches()[1].surface.texture, other.get());
    EXPECT_GT(list.vertices()[list.indices()[0]].position.z, 1.9f);
}

TEST_F(CameraTest, ARenderersMaterialIsItsOwnOnceItHasBeenRead) {
    const auto shared = std::make_shared<Material>("shared");
    auto* first = SceneObject::Create("first")->Add<SpriteRenderer>();
    first->SetMaterial(shared);
    first->OwnMaterial()->color = Color::kBlack;
    EXPECT_EQ(shared->color, Color::kWhite);
    EXPECT_EQ(first->OwnMaterial(), first->SharedMaterial());

    auto* copy = Instantiate(&first->object())->Get<SpriteRenderer>();
    copy->OwnMaterial()->color = Color::kClear;
    EXPECT_EQ(first->SharedMaterial()->color, Color::kBlack);
}

}  // namespace
}  // namespace engine
