#include "engine/run/wait.h"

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
    for (const Sleeper& sleeper : std::exchange(s_waiting->sleepers, {})) {
        if (sleeper.wake_at <= now) {
            sleeper.task.resume();
        } else {
            s_waiting->sleepers.push_back(sleeper);
        }
    }
}

void ResumeAtEndOfFrame() {
    for (const std::coroutine_handle<> task : std::exchange(s_waiting->at_end_of_frame, {})) {
        task.resume();
    }
}

}  // namespace engine
