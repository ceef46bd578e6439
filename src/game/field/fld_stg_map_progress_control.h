#pragma once

#include "engine/base/tracked.h"

namespace FldStg::Common {

// Base of each world's progress record, which lives in the save record of the stage.
class FldStgMapProgressControl : public engine::Tracked {
public:
    virtual void StartUp() {}
    virtual void Reset() {}
};

}  // namespace FldStg::Common
