#pragma once

#include <memory>

#include "enums/ids.h"

// What a caller and the popup service tell each other. The kinds of popups come from data/enums.

namespace Popup::PopupWindowManager {

enum class eRESULT {
    NONE,  // never shown
    EXEC,  // still open
    OK,
    CANCEL,
    WORLD_FIRST,
    WORLD_LOAD,
    WORLD_BACK,
    TERM,
    YES,
    NO,
    RETRY,
    TRANSFER_INPUT,
    TRANSFER_RESUT_SUCC,
    TRANSFER_RESUT_MISS,
};

// Base of the records that some windows want to know before they open.
struct ISetupData {
    virtual ~ISetupData() = default;
};
using SetupDataPtr = std::shared_ptr<const ISetupData>;

// What a window answers. Some answer more, in a record of their own.
struct ResultData {
    explicit ResultData(eRESULT result = eRESULT::EXEC) : m_eResult(result) {}
    virtual ~ResultData() = default;
    eRESULT m_eResult;
};

}  // namespace Popup::PopupWindowManager
