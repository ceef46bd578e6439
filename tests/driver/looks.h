#pragma once

#include <set>
#include <string>

#include "engine/base/tracked.h"

namespace Zoom {
class ZoomContentBase;
}

namespace driver {

// Keeps an eye on the flat pictures while a script plays, and an ear on the loops, after each step.
class Looks {
public:
    // Throws a Failure when a close-up has just opened in which two touch areas cut into each other. One that lies
    // within another is a button on a plate, and no mistake.
    void CheckCloseUp();

    // Throws a Failure when a stopgap is shown for want of a drawing; `only_tells` prints each once instead.
    void CheckPictures(bool only_tells);

    // Throws a Failure when something that code lets sound in a loop has been started twice.
    static void CheckLoops();

private:
    engine::Ref<Zoom::ZoomContentBase> checked_;
    int steps_unchecked_ = 0;
    std::set<std::string> told_;
};

}  // namespace driver
