#include "engine/run/wait.h"

#include <algorithm>
#include <cstdint>
#include <utility>
#include <vector>

#include "engine/base/run_static.h"
#include "engine/run/clock.h"

namespace engine {

namespace {

struct Sleeper {
    std::coroutine_handle<> task;
    double wake_at;
    std::int64_t since_frame;
};

struct Waiting {
    std::vector<Sleeper> sleepers;  // in the order in which they came
    std::vector<std::coroutine_handle<>> at_end_of_frame;
};

RunStatic<Waiting> s_waiting;

}  // namespace

void Wait::await_suspend(std::coroutine_handle<> task) const {
    if (kind_ == WaitKind::EndOfFrame) {
        s_waiting->at_end_of_frame.push_back(task);
    } else {
        s_waiting->sleepers.push_back({task, clock::SecondsSinceStart() + seconds_, clock::FrameCount()});
    }
}

void ResumeWaitingTasks() {
    // A little slack, so that a wait of three frames isn't four for a rounding error.
    const double now = clock::SecondsSinceStart() + 1e-5;
    // Who began to wait when a load ended, earlier in this frame, sleeps until the next one.
    const auto is_due = [now, frame = clock::FrameCount()](const Sleeper& sleeper) {
        return sleeper.wake_at <= now && sleeper.since_frame < frame;
    };
    std::vector<Sleeper> due;
    std::ranges::copy_if(s_waiting->sleepers, std::back_inserter(due), is_due);
    std::erase_if(s_waiting->sleepers, is_due);
    for (const Sleeper& sleeper : due) {
        sleeper.task.resume();
    }
}

void ResumeAtEndOfFrame() {
    for (const std::coroutine_handle<> task : std::exchange(s_waiting->at_end_of_frame, {})) {
        task.resume();
    }
}

}  // namespace engine
