#pragma once

#include <gmock/gmock.h>

#include <optional>

#include "engine/base/log.h"
#include "engine/run/run.h"

namespace engine {

// A test with a run of its own. It fails when the engine has reported errors that the test hasn't taken.
class RunTest : public testing::Test {
protected:
    ~RunTest() override {
        run_.reset();
        EXPECT_THAT(TakeReportedErrors(), testing::IsEmpty());
    }

    void Step(int count = 1) { run_->Steps(count); }

    std::optional<engine::Run> run_{std::in_place};
};

}  // namespace engine
