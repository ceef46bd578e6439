#pragma once

#include <coroutine>
#include <exception>
#include <memory>
#include <optional>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/tracked.h"

// Tasks: functions that can wait. A task runs inside the call up to its first unfinished wait and goes on at
// once over what has already ended. Everything happens on the main thread.
//
//     Task<> Door::Open() {
//         co_await LoadPictures();
//         co_await NextFrame();
//     }
//     Start(door->Open());          // lets it run on its own
//
// The parameters of a task are values: no references, no string_view, no closure as a task. A task pins its
// object: when the object is destroyed meanwhile, the task goes on with memory that is still there.

namespace engine {

template <class T = void>
class Task;

// What a task and its waiters share.
class TaskState {
public:
    bool IsDone() const { return done_; }
    const std::exception_ptr& error() const { return error_; }
    void AddWaiter(std::coroutine_handle<> waiter) { waiters_.push_back(waiter); }
    void RemoveWaiter(std::coroutine_handle<> waiter) { std::erase(waiters_, waiter); }

    // Ends the task and resumes its waiters, in the order in which they came.
    void End(std::exception_ptr error);

    void RethrowError() {
        error_seen_ = true;
        if (error_) {
            std::rethrow_exception(error_);
        }
    }
    ~TaskState();  // an error that nobody has awaited goes to the diagnostics

private:
    void ReportLostError();

    bool done_ = false;
    bool error_seen_ = false;
    std::exception_ptr error_;
    std::vector<std::coroutine_handle<>> waiters_;
};

template <class T>
class TaskResult : public TaskState {
public:
    std::optional<T> value;
};
template <>
class TaskResult<void> : public TaskState {};

// A frame of a suspended or running task. The run ends those that are left over.
class TaskFrame {
public:
    TaskFrame();
    TaskFrame(const TaskFrame&) = delete;
    TaskFrame& operator=(const TaskFrame&) = delete;
    ~TaskFrame();

    static void DestroyAll();

    std::coroutine_handle<> handle;

private:
    TaskFrame* previous_ = nullptr;
    TaskFrame* next_ = nullptr;
};

template <class T>
class TaskPromiseBase {
public:
    TaskPromiseBase() = default;
    // A member function's task gets its object first.
    template <class Self, class... Args>
    requires std::derived_from<Self, Tracked>
    explicit TaskPromiseBase(const Self& self, const Args&...) : pin_(&self) {}

    std::suspend_never initial_suspend() noexcept { return {}; }
    auto final_suspend() noexcept {
        struct EndAwaiter {
            bool await_ready() noexcept { return false; }
            void await_suspend(std::coroutine_handle<> handle) noexcept {
                // The frame goes first: its object may be waiting to be freed before anybody goes on.
                const std::shared_ptr<TaskResult<T>> ended = std::move(promise->result_);
                std::exception_ptr error = std::move(promise->error_);
                handle.destroy();
                ended->End(std::move(error));
            }
            void await_resume() noexcept {}
            TaskPromiseBase* promise;
        };
        return EndAwaiter{this};
    }
    void unhandled_exception() { error_ = std::current_exception(); }

protected:
    Pin pin_;
    TaskFrame frame_;
    std::shared_ptr<TaskResult<T>> result_ = std::make_shared<TaskResult<T>>();
    std::exception_ptr error_;
};

template <class T>
class TaskPromise : public TaskPromiseBase<T> {
public:
    using TaskPromiseBase<T>::TaskPromiseBase;
    Task<T> get_return_object() {
        this->frame_.handle = std::coroutine_handle<TaskPromise>::from_promise(*this);
        return Task<T>(this->result_);
    }
    template <class U>
    void return_value(U&& value) {
        this->result_->value.emplace(std::forward<U>(value));
    }
};
template <>
class TaskPromise<void> : public TaskPromiseBase<void> {
public:
    using TaskPromiseBase<void>::TaskPromiseBase;
    Task<void> get_return_object();
    void return_void() {}
};

template <class T>
class [[nodiscard]] Task {
public:
    using promise_type = TaskPromise<T>;

    Task() = default;
    explicit Task(std::shared_ptr<TaskResult<T>> result) : result_(std::move(result)) {}

    // An empty task counts as ended.
    bool IsDone() const { return result_ == nullptr || result_->IsDone(); }
    bool IsDoneWithoutError() const { return result_ == nullptr || (result_->IsDone() && !result_->error()); }

    auto operator co_await() const {
        struct Awaiter {
            ~Awaiter() {
                if (waiter) {  // the run may have ended the waiter before the task
                    result->RemoveWaiter(waiter);
                }
            }
            bool await_ready() { return result == nullptr || result->IsDone(); }
            void await_suspend(std::coroutine_handle<> task) {
                waiter = task;
                result->AddWaiter(task);
            }
            T await_resume() {
                if (result != nullptr) {
                    result->RethrowError();
                }
                if constexpr (!std::is_void_v<T>) {
                    return *result->value;
                }
            }
            std::shared_ptr<TaskResult<T>> result;
            std::coroutine_handle<> waiter = nullptr;
        };
        return Awaiter{result_};
    }

    // The result of a task that has ended.
    T Result() const {
        result_->RethrowError();
        if constexpr (!std::is_void_v<T>) {
            return *result_->value;
        }
    }

private:
    std::shared_ptr<TaskResult<T>> result_;
};

inline Task<void> TaskPromise<void>::get_return_object() {
    frame_.handle = std::coroutine_handle<TaskPromise>::from_promise(*this);
    return Task<void>(result_);
}

// Lets a task run on its own to its end. An error that nobody awaits goes to the diagnostics.
template <class T>
void Start(const Task<T>&) {}

// A task that somebody else ends: a load, an answer of a service.
template <class T = void>
class TaskSource {
public:
    Task<T> task() const { return Task<T>(result_); }
    bool IsDone() const { return result_->IsDone(); }
    template <class... U>
    void End(U&&... value) {
        if constexpr (!std::is_void_v<T>) {
            result_->value.emplace(std::forward<U>(value)...);
        }
        const std::shared_ptr<TaskResult<T>> keep = result_;
        keep->End(nullptr);
    }

private:
    std::shared_ptr<TaskResult<T>> result_ = std::make_shared<TaskResult<T>>();
};

}  // namespace engine
