#include "game/popups/popup_window_manager.h"

#include "game/popups/popup_service.h"

namespace Popup::PopupWindowManager {

PopupWindow* Show(eKIND eKind, SetupDataPtr setupData) {
    PopupService* service = PopupService::Get();
    return service != nullptr ? service->ShowWindow(eKind, setupData) : nullptr;
}

eRESULT GetResult(eKIND eKind) {
    const ResultData* data = GetResultData(eKind);
    return data != nullptr ? data->m_eResult : eRESULT::NONE;
}

const ResultData* GetResultData(eKIND eKind) {
    const PopupService* service = PopupService::Get();
    return service != nullptr ? service->GetResultData(eKind) : nullptr;
}

void Close(eKIND eKind) {
    if (PopupService* service = PopupService::Get()) {
        service->CloseWindow(eKind);
    }
}

bool IsExec() {
    const PopupService* service = PopupService::Get();
    return service != nullptr && service->IsExec();
}

int GetBlackPnlID(eKIND eKind) {
    const PopupService* service = PopupService::Get();
    return service != nullptr ? service->GetBlackPnlID(eKind) : -1;
}

}  // namespace Popup::PopupWindowManager
