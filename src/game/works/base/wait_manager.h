#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "engine/run/clock.h"

namespace FldStg::Common {

// Things to wait for, all at once. Ask once in every frame:
//
//     if (!m_wait.UpdateWait()) return;
class WaitManager {
public:
    void AddWait(engine::Callback<bool()> condition) { m_waitTask.push_back(std::move(condition)); }
    void AddWaitTime(float seconds) {
        AddWait([seconds, waited = 0.0f]() mutable { return (waited += engine::clock::FrameTime()) >= seconds; });
    }

    // Forgets what is met now. True when nothing is left.
    bool UpdateWait() {
        for (std::size_t index = 0; index < m_waitTask.size();) {  // a condition may add another
            if (m_waitTask[index]()) {
                m_waitTask.erase(m_waitTask.begin() + static_cast<std::ptrdiff_t>(index));
            } else {
                ++index;
            }
        }
        return m_waitTask.empty();
    }

private:
    std::vector<engine::Callback<bool()>> m_waitTask;
};

}  // namespace FldStg::Common
