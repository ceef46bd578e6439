#include "bench/measure.h"
#include "catalogue/rsrc_scene.h"
#include "engine/picture/camera.h"
#include "engine/picture/picture.h"
#include "engine/run/run.h"
#include "engine/scene/scene.h"
#include "standin/scenes/area_plan.h"
#include "standin/scenes/scenes.h"
#include "standin/shapes.h"
#include "standin/standin.h"
#include "standin/templates.h"

namespace standin {
namespace {

// One with many parts of its own, and a large window from a layout.
void MakeOneTemplate(benchmark::State& state, const char* name) {
    engine::Run run;
    MakeStandinSource();
    MakeTemplate(name);  // reads the layouts
    bench::Measure(state, [name] { MakeTemplate(name); });
}
BENCHMARK_CAPTURE(MakeOneTemplate, person, "prf_10_10_chr_bht")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(MakeOneTemplate, options, "prf_10_00_pup_b_opt")->Unit(benchmark::kMicrosecond);

void MakeAScene(benchmark::State& state, kvatRsrc::RsrcScene::eID scene) {
    engine::Run run;
    MakeStandinSource();
    bench::Measure(state, [scene] { MakeListedScene(scene); });
}
BENCHMARK_CAPTURE(MakeAScene, largest, kvatRsrc::RsrcScene::eID::scn0328yngned)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(MakeAScene, house, kvatRsrc::RsrcScene::eID::scn0329aduhou)->Unit(benchmark::kMicrosecond);

void DrawAnArea(benchmark::State& state) {
    constexpr auto kHouse = kvatRsrc::RsrcScene::eID::scn0329aduhou;
    engine::Run run;
    MakeStandinSource();
    engine::world::OpenScene("area")->Adopt(MakeListedScene(kHouse).roots);
    engine::SceneObject* eye = engine::SceneObject::Create("eye");
    eye->transform().SetEulerAngles(kFieldView);
    eye->transform().SetPosition(PlanOf(kHouse).InWorld({}) - eye->transform().Forward() * 48.0f);
    eye->Add<engine::Camera>()->field_of_view = 8.0f;
    bench::Measure(state, [] { engine::picture::TakePicture(); });
}
BENCHMARK(DrawAnArea)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
}  // namespace standin
