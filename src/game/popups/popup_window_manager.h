#pragma once

#include "game/popups/popup_types.h"

// Shows every message box, question and notice of the game, one on top of the other. Ask once, then look every frame:
//
//     PopupWindowManager::Show(eKIND::QUESTION_RESET);
//     ...
//     switch (PopupWindowManager::GetResult(eKIND::QUESTION_RESET)) {
//         case eRESULT::EXEC: return;  // still open
//         case eRESULT::OK: Reset();
//     }
//
// An answer stays until the same kind is shown again. A popup that is asked for while another is open lies on top of
// it; the lower one waits, frozen. Popups stay over changes of the page.

namespace Popup {

class PopupWindow;

namespace PopupWindowManager {

// None when this kind was the last to be asked for and is still open: nothing happens then.
PopupWindow* Show(eKIND eKind, SetupDataPtr setupData = nullptr);

eRESULT GetResult(eKIND eKind);
const ResultData* GetResultData(eKIND eKind);  // none when it was never shown
// As the record of its own window; none when it is another.
template <class T>
const T* GetResultData(eKIND eKind) {
    return dynamic_cast<const T*>(GetResultData(eKind));
}

// Most windows close by their buttons alone and don't listen.
void Close(eKIND eKind);

bool IsExec();                   // something is open, or on its way
int GetBlackPnlID(eKIND eKind);  // of the dark panel behind the window; -1 for none

}  // namespace PopupWindowManager

}  // namespace Popup
