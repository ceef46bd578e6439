#include <unistd.h>

#include <fstream>
#include <set>

#include "bench/measure.h"
#include "engine/device/device.h"
#include "engine/picture/picture.h"
#include "tests/driver/driver.h"
#include "tests/driver/values.h"

// Every world's road and the whole story, as their tests play them. Run from the project's root.

namespace {

using Milliseconds = std::chrono::duration<double, std::milli>;

template <class Work>
double Time(Work work) {
    const bench::Clock::time_point start = bench::Clock::now();
    work();
    return Milliseconds(bench::Clock::now() - start).count();
}

double MegabytesInUse() {
    long all = 0;
    long resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    return static_cast<double>(resident * ::sysconf(_SC_PAGESIZE)) / 1e6;
}

std::string View() {
    std::string view;
    for (const char* value : {"page", "stage", "area", "zoom"}) {
        view += *driver::ReadValue(value);
    }
    return view;
}

void Play(const std::filesystem::path& road, std::function<void(engine::Run&)> step) {
    driver::Driver({.takes_pictures = false, .step = std::move(step)}).Play(road);
}

// 0.1 ms on average, and none over 33 ms.
void RoadSteps(benchmark::State& state, const std::filesystem::path& road) {
    double sum = 0.0;
    double slowest = 0.0;
    double steps = 0.0;
    for (auto _ : state) {
        Play(road, [&](engine::Run& run) {
            const double taken = Time([&run] { run.Step(); });
            sum += taken;
            slowest = std::max(slowest, taken);
            ++steps;
        });
    }
    state.counters["mean_ms"] = sum / steps;
    state.counters["of_reference"] = sum / steps / 1000.0 / bench::ReferenceSeconds();
    state.counters["slowest_ms"] = slowest;
}

// Of each area and close-up the first picture, at most 150 ms, and the next, at most 33 ms. The road is played twice:
// under 300 MB, and no more the second time.
void RoadPictures(benchmark::State& state, const std::filesystem::path& road) {
    double first = 0.0;
    double next = 0.0;
    for (auto _ : state) {
        for (const char* memory : {"MB", "MB_again"}) {
            std::set<std::string> seen;
            double most = 0.0;
            Play(road, [&](engine::Run& run) {
                run.Step();
                if (seen.insert(View()).second) {
                    const bool is_in_stage = driver::ReadValue("area") != "none";  // before that, the device opens
                    const double times[] = {Time(engine::picture::TakePicture), Time(engine::picture::TakePicture)};
                    first = std::max(first, is_in_stage ? times[0] : 0.0);
                    next = std::max(next, is_in_stage ? times[1] : 0.0);
                    most = std::max(most, MegabytesInUse());
                }
            });
            state.counters[memory] = most;
        }
    }
    state.counters["first_ms"] = first;
    state.counters["next_ms"] = next;
    state.counters["of_reference"] = first / 1000.0 / bench::ReferenceSeconds();
}

// The longest time between two pictures on the way through the first pages, painting included: at most 250 ms.
void PageGaps(benchmark::State& state, int screen_height) {
    double slowest = 0.0;
    for (auto _ : state) {
        Play("tests/play/home/first_pages.play", [&](engine::Run& run) {
            engine::device::Data().screen_width = screen_height * 16 / 9;
            engine::device::Data().screen_height = screen_height;
            const double taken = Time([&run] {
                run.Step();
                engine::picture::TakePicture();
            });
            const bool is_open = driver::ReadValue("page") != "none";  // before that, the device opens
            slowest = std::max(slowest, is_open ? taken : 0.0);
        });
    }
    state.counters["slowest_ms"] = slowest;
    state.counters["of_reference"] = slowest / 1000.0 / bench::ReferenceSeconds();
}

const bool kRegistered = [] {
    for (const auto& [name, height] : {std::pair("RoadGaps/window", 576), {"RoadGaps/full_screen", 1080}}) {
        benchmark::RegisterBenchmark(name, &PageGaps, height)->Iterations(1)->Unit(benchmark::kSecond);
    }
    std::error_code ignored;
    std::set<std::filesystem::path> folders;
    for (const auto& entry : std::filesystem::directory_iterator("tests/play", ignored)) {
        folders.insert(entry.path());
    }
    for (const std::filesystem::path& folder : folders) {
        const std::filesystem::path road = folder / (folder.filename() == "story" ? "story.play" : "road.play");
        if (std::filesystem::exists(road, ignored)) {
            for (const auto& [name, measure] :
                 {std::pair("RoadSteps/", &RoadSteps), {"RoadPictures/", &RoadPictures}}) {
                benchmark::RegisterBenchmark((name + folder.filename().string()).c_str(), measure, road)
                    ->Iterations(1)
                    ->Unit(benchmark::kSecond);
            }
        }
    }
    return true;
}();

}  // namespace
