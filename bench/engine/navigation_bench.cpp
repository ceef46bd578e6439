#include "bench/measure.h"
#include "engine/navigation/navigation.h"
#include "engine/physics3d/collider.h"
#include "engine/run/run.h"
#include "engine/scene/scene.h"

namespace engine {
namespace {

BoxCollider* AddBox(const Vector3& centre, const Vector3& size) {
    SceneObject* object = SceneObject::Create("box");
    object->transform().SetPosition(centre);
    auto* box = object->Add<BoxCollider>();
    box->SetSize(size);
    return box;
}

// 40 by 40 units with 100 things on them.
NavAgent* BuildStage() {
    SceneObject::Create("surface")->Add<NavSurface>();
    AddBox({0.0f, -0.5f, 0.0f}, {40.0f, 1.0f, 40.0f});
    for (int i = 0; i < 100; ++i) {
        AddBox({i % 10 * 3.7f - 17.0f, 0.5f, i / 10 * 3.7f - 17.0f}, {0.5f + i % 3, 1.0f, 0.5f + i % 4});
    }
    SceneObject* object = SceneObject::Create("agent");
    object->transform().SetPosition({-19.0f, 0.0f, -19.0f});
    return object->Add<NavAgent>();
}

void PathAcrossAStage(benchmark::State& state) {
    Run run;
    NavAgent* agent = BuildStage();
    bench::Measure(state, [agent] { agent->RequestPath({19.0f, 0.0f, 19.0f}); });
    if (agent->Corners().size() < 3) {
        state.SkipWithError("There is no way.");
    }
}
BENCHMARK(PathAcrossAStage)->Unit(benchmark::kMicrosecond);

// A thing moves within one tile.
void RebuildOfATile(benchmark::State& state) {
    Run run;
    NavAgent* agent = BuildStage();
    BoxCollider* door = AddBox({2.0f, 0.5f, 2.0f}, {1.0f, 1.0f, 0.2f});
    float width = 1.0f;
    bench::Measure(state, [agent, door, &width] {
        door->SetSize({width += 0.00001f, 1.0f, 0.2f});
        agent->IsOnGround();
    });
}
BENCHMARK(RebuildOfATile)->Unit(benchmark::kMicrosecond);

// An area that was shown before comes back.
void ReturnToAStage(benchmark::State& state) {
    Run run;
    NavAgent* agent = BuildStage();
    auto* surface = world::FindFirst<NavSurface>();
    bench::Measure(state, [agent, surface] {
        surface->Rebuild();
        agent->IsOnGround();
    });
}
BENCHMARK(ReturnToAStage)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace engine
