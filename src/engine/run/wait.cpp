#include "engine/run/wait.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/base/run_static.h"
#include "engine/run/clock.h"

namespace engine {

namespace {

struct Sleeper {
    std::coroutine_handle<> task;
    double wake_at;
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
        s_waiting->sleepers.push_back({task, clock::SecondsSinceStart() + seconds_});
    }
}

void ResumeWaitingTasks() {
    // A little slack, so that a wait of three frames isn't four for a rounding error.
    const double now = clock::SecondsSinceStart() + 1e-5;
    const auto is_due = [now](const Sleeper& sleeper) { return sleeper.wake_at <= now; };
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
