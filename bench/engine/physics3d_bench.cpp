#include "bench/measure.h"
#include "engine/physics3d/character_body.h"
#include "engine/physics3d/physics3d.h"
#include "engine/picture/material.h"
#include "engine/run/run.h"
#include "engine/scene/scene_object.h"

namespace engine {
namespace {

// A floor of 800 triangles with 499 boxes, spheres and capsules on it.
void BuildStage() {
    const auto floor = std::make_shared<Mesh>("floor");
    for (int z = 0; z <= 20; ++z) {
        for (int x = 0; x <= 20; ++x) {
            floor->points.push_back({x * 2.0f - 20.0f, 0.0f, z * 2.0f - 20.0f});
            if (x < 20 && z < 20) {
                const auto at = static_cast<unsigned>(z * 21 + x);
                floor->triangles.insert(floor->triangles.end(), {at, at + 21, at + 22, at, at + 22, at + 1});
            }
        }
    }
    SceneObject::Create("floor")->Add<MeshCollider>()->SetMesh(floor);
    for (int i = 0; i < 499; ++i) {
        SceneObject* object = SceneObject::Create("thing");
        object->transform().SetPosition({i % 23 * 1.6f - 18.0f, 0.5f, i / 23 * 1.6f - 18.0f});
        object->transform().SetEulerAngles({0.0f, i * 17.0f, 0.0f});
        if (i % 3 == 0) {
            object->Add<BoxCollider>()->SetSize({0.5f, 1.0f, 0.5f});
        } else if (i % 3 == 1) {
            object->Add<SphereCollider>()->SetRadius(0.3f);
        } else {
            object->Add<CapsuleCollider>()->SetRadius(0.25f);
        }
    }
}

void RayAgainst500Colliders(benchmark::State& state) {
    Run run;
    BuildStage();
    const Ray ray{{30.0f, 20.0f, -30.0f}, {-0.6f, -0.42f, 0.6f}};
    bench::Measure(state, [&ray] { benchmark::DoNotOptimize(physics3d::RaycastAll(ray)); });
}
BENCHMARK(RayAgainst500Colliders)->Unit(benchmark::kMicrosecond);

void StepOfABody(benchmark::State& state) {
    Run run;
    BuildStage();
    auto* body = SceneObject::Create("body")->Add<CharacterBody>();
    body->SetRadius(0.3f);
    body->SetHeight(1.7f);
    body->SetCentre({0.0f, 0.88f, 0.0f});
    body->skin = 0.03f;
    int step = 0;
    bench::Measure(state, [body, &step] {
        if (++step % 5000 == 0) {
            body->object().transform().SetPosition({});  // or it leaves the floor some time
        }
        const float angle = static_cast<float>(step / 100);
        body->MoveAtSpeed(Quaternion::Euler(0.0f, angle * 100.0f, 0.0f) * Vector3{0.0f, 0.0f, 2.0f});
    });
}
BENCHMARK(StepOfABody)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace engine
