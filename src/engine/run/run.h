#pragma once

#include "engine/base/task.h"

namespace engine {

// One life of the program, from start to end. A test starts, plays and ends many in one process.
// The end has an order: suspended tasks, then scenes while all facades still live, then facades, newest first.
class Run {
public:
    Run();
    ~Run();
    Run(const Run&) = delete;
    Run& operator=(const Run&) = delete;

    enum class Drawing { On, Off };

    // One step of the game: 1/30 s.
    void Step(Drawing drawing = Drawing::On);
    void Steps(int count) {
        for (int i = 0; i < count; ++i) {
            Step();
        }
    }
};

}  // namespace engine
