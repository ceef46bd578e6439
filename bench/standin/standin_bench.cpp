#include "bench/measure.h"
#include "catalogue/rsrc_scene.h"
#include "engine/run/run.h"
#include "standin/layout/layout.h"
#include "standin/scenes/scenes.h"
#include "standin/templates.h"

namespace standin {
namespace {

// One with many parts of its own, and a large window from a layout.
void MakeOneTemplate(benchmark::State& state, const char* name) {
    engine::Run run;
    UseLayouts("data/standin");
    MakeTemplate(name);  // reads the layouts
    bench::Measure(state, [name] { MakeTemplate(name); });
}
BENCHMARK_CAPTURE(MakeOneTemplate, person, "prf_10_10_chr_bht")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(MakeOneTemplate, options, "prf_10_00_pup_b_opt")->Unit(benchmark::kMicrosecond);

void MakeTheLargestScene(benchmark::State& state) {
    engine::Run run;
    UseLayouts("data/standin");
    bench::Measure(state, [] { MakeListedScene(kvatRsrc::RsrcScene::eID::scn0328yngned); });
}
BENCHMARK(MakeTheLargestScene)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace standin
