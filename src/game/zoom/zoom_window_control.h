#pragma once

#include "engine/base/run_static.h"
#include "engine/base/task.h"

namespace Zoom {

// The window in which close-ups are played. It shows nothing yet.
class ZoomWindowControl final {
public:
    static ZoomWindowControl& GetInstance() {
        static engine::RunStatic<ZoomWindowControl> s_instance;
        return *s_instance;
    }

    engine::Task<> SetupAsync() { return {}; }
    void Create(int /*layer*/) {}
};

}  // namespace Zoom
