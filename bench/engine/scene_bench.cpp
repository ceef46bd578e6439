#include "bench/measure.h"
#include "engine/run/run.h"
#include "engine/scene/scene.h"

namespace engine {
namespace {

struct Turning : Component {
    int frames = 0;
    void OnFrame() override { ++frames; }
};

// 10 areas with 599 objects each below them; every sixth object does something in each frame.
void BuildStage() {
    int count = 0;
    for (int area = 0; area < 10; ++area) {
        SceneObject* root = SceneObject::Create("area " + std::to_string(area));
        SceneObject* parent = root;
        for (int i = 0; i < 599; ++i) {
            SceneObject* object = SceneObject::Create("object " + std::to_string(i), parent, Keep::Local);
            parent = i % 12 == 11 ? root : object;
            if (++count % 6 == 0) {
                object->Add<Turning>();
            }
        }
    }
}

void StepOfAFullStage(benchmark::State& state) {
    Run run;
    BuildStage();
    run.Step();
    bench::Measure(state, [&run] { run.Step(); });
}
BENCHMARK(StepOfAFullStage)->Unit(benchmark::kMicrosecond);

void FindByPath(benchmark::State& state) {
    Run run;
    BuildStage();
    const SceneObject* root = world::AllRoots().front();
    bench::Measure(state, [root] { benchmark::DoNotOptimize(root->FindPath("object 588/object 589/object 590")); });
    if (root->FindPath("object 588/object 589/object 590") == nullptr) {
        state.SkipWithError("The object isn't found.");
    } else if (state.counters["allocations"] > 0.0) {
        state.SkipWithError("Finding an object by its path takes memory.");
    }
}
BENCHMARK(FindByPath);

}  // namespace
}  // namespace engine
