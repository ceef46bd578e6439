#include "game/popups/popup_window_manager.h"

namespace Popup::PopupWindowManager {

PopupWindow* Show(eKIND, SetupDataPtr) {
    return nullptr;
}
eRESULT GetResult(eKIND) {
    return eRESULT::NONE;
}
const ResultData* GetResultData(eKIND) {
    return nullptr;
}
void Close(eKIND) {}
bool IsExec() {
    return false;
}
int GetBlackPnlID(eKIND) {
    return -1;
}
void RegistReqLoadResources() {}

}  // namespace Popup::PopupWindowManager
