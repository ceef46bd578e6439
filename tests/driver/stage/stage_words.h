#pragma once

#include <span>

#include "tests/driver/values.h"
#include "tests/driver/words.h"

// What scripts can do and read in a stage.

namespace engine {
class FieldVisitor;
}

namespace driver {

std::span<const Word> StageWords();
std::span<const GameValue> StageValues();
void VisitStageRecord(engine::FieldVisitor& visit);  // the running stage's, as "record"

}  // namespace driver
