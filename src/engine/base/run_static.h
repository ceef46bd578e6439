#pragma once

#include <memory>
#include <typeinfo>
#include <utility>

namespace engine {

// What a RunStatic tells the run, so that it can be cleared.
struct RunStaticSlot {
    void (*clear)(RunStaticSlot*) = nullptr;
    const std::type_info* type = nullptr;
};

void RegisterRunStatic(RunStaticSlot* slot);

// The only place for mutable statics: made at first use, cleared with the run, newest first.
//     static RunStatic<State> s_state;   ...   s_state->pages.push_back(page);
template <class T>
class RunStatic : private RunStaticSlot {
public:
    constexpr RunStatic() = default;
    RunStatic(const RunStatic&) = delete;
    RunStatic& operator=(const RunStatic&) = delete;

    T* operator->() { return &**this; }
    T& operator*() {
        if (value_ == nullptr) {
            type = &typeid(T);
            clear = [](RunStaticSlot* slot) { delete std::exchange(static_cast<RunStatic*>(slot)->value_, nullptr); };
            auto value = std::make_unique<T>();  // what this uses is older, and is cleared after it
            RegisterRunStatic(this);
            value_ = value.release();
        }
        return *value_;
    }
    bool Exists() const { return value_ != nullptr; }

private:
    T* value_ = nullptr;
};

// For the run itself: nothing can be made before Open, and Close clears everything, newest first. What is
// called in the middle of that is made anew, reported by name, and cleared again.
void OpenRunStatics();
void CloseRunStatics();

}  // namespace engine
