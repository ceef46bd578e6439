#pragma once

#include <optional>
#include <utility>

#include "engine/base/task.h"

namespace engine {

// A task that goes on where its owner steps it, and that can be left in the middle:
//
//     scene_.Run(OpenUp());                   // up to its first wait
//     if (scene_.IsWaiting()) scene_.Step();  // once a frame
//
//     Task<> Door::OpenUp() {
//         do { Turn(); co_await scene_.NextStep(); } while (!IsOpen());
//     }
class SteppedTask {
public:
    void Run(Task<> task) { Start(Follow(std::move(task))); }
    Task<> NextStep() {
        if (!next_step_) {
            next_step_.emplace();
        }
        co_await next_step_->task();
        if (is_abandoned_) {
            throw Abandoned();
        }
    }

    bool IsWaiting() const { return next_step_.has_value(); }
    void Step() { std::exchange(next_step_, std::nullopt)->End(); }
    // Nothing that follows its wait is done any more.
    void Abandon() {
        if (IsWaiting()) {
            is_abandoned_ = true;
            Step();
            is_abandoned_ = false;
        }
    }

private:
    struct Abandoned {};

    static Task<> Follow(Task<> task) {
        try {
            co_await task;
        } catch (const Abandoned&) {
            // Its owner has no more use for it.
        }
    }

    std::optional<TaskSource<>> next_step_;  // while somebody waits for it
    bool is_abandoned_ = false;
};

}  // namespace engine
