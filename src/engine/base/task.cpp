/*
 * Ends tasks, wakes their waiters and keeps a linked list of the living frames. A frame enters the
 * list at construction and unlinks itself in its destructor, wherever it stands. DestroyAll relies
 * on that: destroying the newest frame moves s_newest on, until none is left.
 */
#include "engine/base/task.h"

#include <string>

#include "engine/base/log.h"

namespace engine {

namespace {

TaskFrame* s_newest = nullptr;

}  // namespace

TaskFrame::TaskFrame() : previous_(s_newest) {
    if (previous_ != nullptr) {
        previous_->next_ = this;
    }
    s_newest = this;
}

TaskFrame::~TaskFrame() {
    if (previous_ != nullptr) {
        previous_->next_ = next_;
    }
    if (next_ != nullptr) {
        next_->previous_ = previous_;
    } else {
        s_newest = previous_;
    }
}

void TaskFrame::DestroyAll() {
    while (s_newest != nullptr) {
        s_newest->handle.destroy();
    }
}

void TaskState::End(std::exception_ptr error) {
    done_ = true;
    error_ = std::move(error);
    // The list is taken out first, since a resumed waiter removes itself from waiters_ while this
    // loop runs.
    for (const std::coroutine_handle<> waiter : std::exchange(waiters_, {})) {
        waiter.resume();
    }
}

TaskState::~TaskState() {
    // RethrowError sets error_seen_, so an error that reached somebody isn't reported again.
    if (error_ && !error_seen_) {
        ReportLostError();
    }
}

void TaskState::ReportLostError() {
    try {
        std::rethrow_exception(error_);
    } catch (const std::exception& error) {
        ReportError(std::string("A task ended with an error: ") + error.what());
    } catch (...) {
        ReportError("A task ended with an unknown error.");
    }
}

}  // namespace engine
