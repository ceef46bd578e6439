#include <cmath>

#include "app/game.h"
#include "bench/measure.h"
#include "engine/input/input.h"
#include "engine/picture/picture.h"
#include "engine/run/run.h"
#include "game/field/fld_stg_map_control.h"
#include "game/services/consent/agreement_manager.h"
#include "game/system/pages/page_controller.h"
#include "game/system/pages/page_manager.h"

namespace {

constexpr auto kUnseen = engine::Run::Drawing::Off;

// The game as `--stage` starts it, up to the moment before the stage is asked for.
void StartIn(engine::Run& run, eStageID stage) {
    app::StartGame({.saves = {}, .seed = 1, .stage = stage});
    while (Page::PageManager::MainPage() == nullptr) {
        run.Step(kUnseen);
    }
    Agreement::AgreementManager::AgreeTermsOfUse();
    Agreement::AgreementManager::SetCountryAndAge({}, 0);
}

// The girl runs after a finger, in circles so wide that her cat has to run, too. At most 0.1 ms a step.
void GirlAndCatOnTheirWay(benchmark::State& state) {
    engine::Run run;
    StartIn(run, eStageID::Yellow);
    run.Steps(150);
    if (GirlOf(FldStgMapControl::MyInstance()) == nullptr) {
        return state.SkipWithError("The stage hasn't started.");
    }
    float angle = 0.0f;
    engine::input::feed::TouchDown(1, {600.0f, 240.0f});
    bench::Measure(state, [&] {
        angle += 0.03f;
        engine::input::feed::TouchMove(1, {512.0f + 90.0f * std::cos(angle), 240.0f + 90.0f * std::sin(angle)});
        run.Step(kUnseen);
    });
}
BENCHMARK(GirlAndCatOnTheirWay)->Unit(benchmark::kMicrosecond);

// From the boot until she has taken her first steps: an area is built, and its ways are found. No step may take more
// than 33 ms; the longest is a column of its own.
void EnteringAStage(benchmark::State& state) {
    std::chrono::duration<double, std::milli> longest{};
    bench::Measure(state, [&] {
        engine::Run run;
        StartIn(run, eStageID::Yellow);
        longest = {};
        for (int step = 0; step < 180; ++step) {
            if (step == 150) {
                engine::input::feed::TouchDown(1, {700.0f, 240.0f});
            } else if (step == 152) {
                engine::input::feed::TouchUp(1, {700.0f, 240.0f});
            }
            const bench::Clock::time_point start = bench::Clock::now();
            run.Step(kUnseen);
            longest = std::max<decltype(longest)>(longest, bench::Clock::now() - start);
        }
    });
    state.counters["longest_step_ms"] = longest.count();
}
BENCHMARK(EnteringAStage)->Unit(benchmark::kMillisecond);

// 30 pictures a second: at most 33 ms. The first one, in which all is painted, may take 150.
void PicturesOfAnArea(benchmark::State& state) {
    engine::Run run;
    StartIn(run, eStageID::Yellow);
    engine::picture::TakePicture();  // opens the device
    run.Steps(150);
    const bench::Clock::time_point start = bench::Clock::now();
    engine::picture::TakePicture();
    const std::chrono::duration<double, std::milli> first = bench::Clock::now() - start;
    bench::Measure(state, [&] {
        run.Step(kUnseen);
        benchmark::DoNotOptimize(engine::picture::TakePicture());
    });
    state.counters["first_picture_ms"] = first.count();
}
BENCHMARK(PicturesOfAnArea)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
