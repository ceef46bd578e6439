#pragma once

#include "engine/base/fields.h"
#include "engine/base/tracked.h"

namespace FldStg::Common {

// Base of each world's progress record, which lives in the save record of the stage.
class FldStgMapProgressControl : public engine::Tracked {
public:
    virtual void StartUp() {}
    virtual void Reset() {}
};

// For areas and gimmicks that keep nothing: they have their place in the stored text all the same.
struct NoProgress {
    void Fields(engine::FieldVisitor&) {}
};

}  // namespace FldStg::Common
