#pragma once

#include "game/popups/popup_table.h"
#include "game/popups/popup_window.h"

namespace Popup {

// A window of that class. Some lie in the rooms that show them, so the list stands in boot/, which may know everybody.
engine::Owned<PopupWindow> MakeWindow(eTYPE type, const PopupWindow::SetupDataPtr& setupData);

}  // namespace Popup
