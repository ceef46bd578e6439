#pragma once

#include <concepts>
#include <memory>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/tracked.h"

// Callbacks that end with their object: Bind(this, &Door::OnOpened) does nothing once the door is gone.

namespace engine {

template <class Signature>
class Callback;

template <class Result, class... Args>
class Callback<Result(Args...)> {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}
    Callback(const Callback& other) : target_(other.target_ ? other.target_->Copy() : nullptr) {}
    Callback(Callback&&) noexcept = default;
    Callback& operator=(Callback other) noexcept {
        target_ = std::move(other.target_);
        return *this;
    }

    // A plain function or a closure over values. A closure never holds `this`: that is what Bind is for.
    template <class F>
    requires(!std::same_as<std::remove_cvref_t<F>, Callback> && std::is_invocable_v<F&, Args...>) Callback(F&& function)
        : target_(std::make_shared<Holder<std::decay_t<F>>>(std::forward<F>(function))) {}

    // Calling an empty callback, or one whose object is gone, answers the default value.
    Result operator()(Args... args) const {
        const std::shared_ptr<Target> target = target_;  // the call may replace or destroy this callback
        return target != nullptr ? target->Call(args...) : Result();
    }
    explicit operator bool() const { return target_ != nullptr; }

    // Callbacks are equal when they call the same function of the same object.
    friend bool operator==(const Callback& a, const Callback& b) {
        if (a.target_ == nullptr || b.target_ == nullptr) {
            return a.target_ == b.target_;
        }
        return a.target_->IsSame(*b.target_);
    }

private:
    struct Target {
        virtual ~Target() = default;
        virtual Result Call(Args... args) = 0;
        virtual std::shared_ptr<Target> Copy() const = 0;
        virtual bool IsSame(const Target& other) const = 0;
    };

    template <class F>
    struct Holder final : Target {
        explicit Holder(F f) : function(std::move(f)) {}
        Result Call(Args... args) override { return static_cast<Result>(function(args...)); }
        std::shared_ptr<Target> Copy() const override { return std::make_shared<Holder>(function); }
        bool IsSame(const Target& other) const override {
            const auto* same = dynamic_cast<const Holder*>(&other);
            if (same == nullptr) {
                return false;
            }
            if constexpr (std::equality_comparable<F>) {
                return function == same->function;
            } else {
                return this == same;
            }
        }
        F function;
    };

    std::shared_ptr<Target> target_;  // not shared between callbacks: copies made with a tree point into the new one
};

template <class T, class Method, class... Bound>
struct BoundMethod {
    Ref<T> object;
    Method method;
    std::tuple<Bound...> bound;

    template <class... Args>
    requires std::is_invocable_v<Method, T&, const Bound&..., Args...>
    auto operator()(Args&&... args) const {
        using Result = std::invoke_result_t<Method, T&, const Bound&..., Args...>;
        T* target = object.get();
        if (target == nullptr) {
            return Result();
        }
        const Pin pin(target);  // the callback may destroy its own object
        return std::apply(
            [&](const Bound&... values) { return (target->*method)(values..., std::forward<Args>(args)...); }, bound);
    }

    friend bool operator==(const BoundMethod&, const BoundMethod&) = default;
};

// Values given here come before the arguments of the call.
template <class T, class Method, class... Bound>
auto Bind(T* object, Method method, Bound... bound) {
    return BoundMethod<T, Method, Bound...>{object, method, {std::move(bound)...}};
}

// A list of listeners. Raising calls those that were there when it began.
template <class... Args>
class Event {
public:
    using Listener = Callback<void(Args...)>;

    void Add(Listener listener) { listeners_.push_back(std::move(listener)); }
    void Remove(const Listener& listener) { std::erase(listeners_, listener); }
    void Clear() { listeners_.clear(); }
    bool IsEmpty() const { return listeners_.empty(); }

    void Raise(Args... args) const {
        const std::vector<Listener> snapshot = listeners_;
        for (const Listener& listener : snapshot) {
            listener(args...);
        }
    }

private:
    std::vector<Listener> listeners_;
};

}  // namespace engine
