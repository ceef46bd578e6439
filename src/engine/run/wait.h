#pragma once

#include <coroutine>

// What a task can wait for besides other tasks:
//     co_await NextFrame();   co_await Seconds(0.5f);   co_await EndOfFrame();

namespace engine {

enum class WaitKind { Time, EndOfFrame };

class Wait {
public:
    Wait(WaitKind kind, double seconds) : kind_(kind), seconds_(seconds) {}
    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<> task) const;
    void await_resume() const {}

private:
    WaitKind kind_;
    double seconds_;
};

// Goes on in the next frame, before its frame hooks.
inline Wait NextFrame() {
    return {WaitKind::Time, 0.0};  // at least one frame passes
}
// Frame time counts; at least one frame passes.
inline Wait Seconds(double seconds) {
    return {WaitKind::Time, seconds};
}
// Goes on in this frame, after drawing.
inline Wait EndOfFrame() {
    return {WaitKind::EndOfFrame, 0.0};
}

void ResumeWaitingTasks();  // called by the frame
void ResumeAtEndOfFrame();  // called by the frame

}  // namespace engine
