#include "app/game.h"
#include "bench/measure.h"
#include "engine/run/run.h"
#include "game/system/pages/page_controller.h"
#include "game/system/pages/page_manager.h"

namespace {

// From nothing to the first page, with its end. At most 50 ms.
void BootToTheFirstPage(benchmark::State& state) {
    bench::Measure(state, [] {
        engine::Run run;
        app::StartGame({.saves = {}, .seed = 1});
        while (Page::PageManager::MainPage() == nullptr) {
            run.Step();
        }
    });
}
BENCHMARK(BootToTheFirstPage)->Unit(benchmark::kMillisecond);

}  // namespace
