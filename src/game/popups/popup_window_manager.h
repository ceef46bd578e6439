#pragma once

// Shows popups, one after the other.
namespace Popup::PopupWindowManager {

inline void RegistReqLoadResources() {}

}  // namespace Popup::PopupWindowManager
