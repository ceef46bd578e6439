/*
 * Holds the device's data and the answers waiting for the next frame, both cleared with the run,
 * so that answers still waiting then are dropped without being called.
 */
#include "engine/device/device.h"

#include <utility>
#include <vector>

#include "engine/base/log.h"
#include "engine/base/run_static.h"

namespace engine::device {

namespace {

struct Answers {
    std::vector<Callback<void()>> waiting;
};

RunStatic<Device> s_device;
RunStatic<Answers> s_answers;

}  // namespace

Device& Data() {
    return *s_device;
}

Reachability NetworkReachability() {
    return s_device->ask_reachability ? s_device->ask_reachability() : Reachability::LocalNetwork;
}

void OpenAddress(const std::string& address) {
    // Set before the call, so that the callback already finds it in Data().
    s_device->opened_address = address;
    s_device->open_address(address);
}

void AnswerLater(Callback<void()> answer) {
    s_answers->waiting.push_back(std::move(answer));
}

void DeliverAnswers() {
    // What is asked by an answer waits for the next frame.
    for (const Callback<void()>& answer : std::exchange(s_answers->waiting, {})) {
        // Caught one by one, so that an answer that throws a std::exception doesn't cost those
        // behind it their turn.
        try {
            answer();
        } catch (const std::exception& error) {
            ReportError(std::string("Whoever got a service's answer failed: ") + error.what());
        }
    }
}

}  // namespace engine::device
