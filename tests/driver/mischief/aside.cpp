#include "tests/driver/mischief/aside.h"

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>

#include "tests/driver/driver.h"

namespace driver {

namespace {

[[noreturn]] void DoAndEnd(Driver& driver, const TemporaryFolder& saves, const std::function<void()>& mischief) {
    int result = 0;
    try {
        driver.CopySavesTo(saves.path());
        mischief();
        FailOnReportedErrors();
    } catch (const std::exception& error) {
        std::printf("%s\n", error.what());
        result = 1;
    }
    std::fflush(nullptr);
    ::_exit(result);
}

}  // namespace

void DoAside(Driver& driver, const std::string& who, const std::function<void()>& mischief) {
    if (driver.has_drawn()) {
        throw Failure("What has drawn can't draw in a copy of the process: this comes before the first picture.");
    }
    const TemporaryFolder saves;
    std::fflush(nullptr);
    const pid_t copy = ::fork();
    if (copy == 0) {
        DoAndEnd(driver, saves, mischief);
    }
    int status = -1;
    if (copy < 0 || ::waitpid(copy, &status, 0) != copy || status != 0) {
        throw Failure(WIFSIGNALED(status) ? "The game has crashed under " + who + "."
                                          : "A fault is shown by " + who + ".");
    }
}

}  // namespace driver
