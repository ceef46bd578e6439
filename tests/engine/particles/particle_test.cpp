#include "engine/particles/particle_system.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene_object.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

class ParticleTest : public RunTest {
protected:
    std::size_t Drawn(const ParticleSystem* system) const {
        DrawList list(*camera);
        system->Draw(list);
        list.Finish();
        return list.indices().size() / 6;
    }
    Camera* camera = SceneObject::Create("camera")->Add<Camera>();
};

TEST_F(ParticleTest, PlaysFromTheBeginningWheneverItIsShown) {
    SceneObject* object = SceneObject::Create("sparks");
    object->SetActive(false);
    auto* burst = object->Add<ParticleSystem>();
    burst->burst = 20;
    auto* stream = SceneObject::Create("smoke", object)->Add<ParticleSystem>();
    stream->loops = true;
    stream->rate = 30.0f;
    Step(10);
    object->SetActive(true);
    EXPECT_EQ(burst->Time(), 0.0f);
    EXPECT_EQ(Drawn(burst), 20u);
    Step(15);
    EXPECT_NEAR(burst->Time(), 0.5f, 0.001f);
    EXPECT_NEAR(static_cast<double>(Drawn(stream)), 15.0, 1.0);
    Step(60);
    EXPECT_GE(burst->Time(), burst->duration);
    EXPECT_EQ(Drawn(burst), 0u);
    EXPECT_GE(stream->Time(), stream->duration);
    EXPECT_GT(Drawn(stream), 10u);

    object->SetActive(false);
    object->SetActive(true);
    EXPECT_EQ(Drawn(burst), 20u);
    burst->Simulate(2.0f);
    Step(3);
    EXPECT_EQ(stream->Time(), 2.0f);
    burst->Play();
    Step(3);
    EXPECT_NEAR(stream->Time(), 2.1f, 0.001f);
}

}  // namespace
}  // namespace engine
