#pragma once

#include <memory>

#include "enums/ids.h"

// What the zoom window, its contents and the field tell each other.

namespace Zoom {

using ZoomContentCatalog::eZoomContentID;

enum class eZoomContentStatus {
    None,  // not open
    Running,
    FinishAction,  // decided; shows that for a moment
    FinishWait,    // waits for the field, which acts as soon as there is a result
    Completed,     // opened again after it was solved: only to look at
};

enum class eZoomContentResult {
    None,
    Cancel,
    Success,
    Failure,
    Keep,  // the field acts, and the window stays open
};

enum class eZoomWindowStatus {
    Closed,
    Opened,
    Suspend,
    CancelSequence,
    SuccessSequence,
    FailureSequence,
    UseItemSequence,
    GetItemSequence,
    ResetSequence,
    ReturnSequence,
    EventSequence,
};

// What the field wants of a suspended window.
enum class eZoomWindowSuspendControl { Continue, Resume, DispOff, DispOn };

// Base of what a gimmick hands to its content at the opening, and gets back at the closing.
struct IZoomContentParameter {
    virtual ~IZoomContentParameter() = default;
};
using ContentParameterPtr = std::shared_ptr<IZoomContentParameter>;

}  // namespace Zoom
