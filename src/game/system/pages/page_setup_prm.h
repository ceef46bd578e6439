#pragma once

#include <memory>

#include "engine/base/tracked.h"

namespace Page {

// Base of what one page hands to the next. Each page that takes parameters derives its own.
struct PageSetupPrm : engine::Tracked {};
using PageSetupPrmPtr = std::shared_ptr<PageSetupPrm>;

}  // namespace Page
