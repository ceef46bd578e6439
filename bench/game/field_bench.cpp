#include <cmath>

#include "app/game.h"
#include "bench/measure.h"
#include "engine/input/input.h"
#include "engine/run/run.h"

namespace {

// The girl runs after a finger, in circles so wide that her cat has to run, too, for a third of the time. At most
// 0.1 ms a step.
void GirlAndCatOnTheirWay(benchmark::State& state) {
    engine::Run run;
    app::StartGame({.saves = {}, .seed = 1, .is_small_field = true});
    run.Steps(60);
    float angle = 0.0f;
    engine::input::feed::TouchDown(1, {600.0f, 240.0f});
    bench::Measure(state, [&] {
        angle += 0.012f;
        engine::input::feed::TouchMove(1, {512.0f + 90.0f * std::cos(angle), 240.0f + 90.0f * std::sin(angle)});
        run.Step(engine::Run::Drawing::Off);
    });
}
BENCHMARK(GirlAndCatOnTheirWay)->Unit(benchmark::kMicrosecond);

}  // namespace
