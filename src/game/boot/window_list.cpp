/*
 * Turns a popup type into its window object with one switch. Windows that are built from the
 * caller's data get setupData in their constructor; the others are made without it.
 */
#include "game/popups/window_list.h"

#include "game/hints/popup_window_hint.h"
#include "game/hints/popup_window_hint_zoom.h"
#include "game/home/bait_bowl/popup_window_bait_bowl.h"
#include "game/home/stamp_album/popup_window_get_stamp.h"
#include "game/home/stamp_card/popup_window_stamp_card.h"
#include "game/popups/windows/popup_window_button2.h"
#include "game/popups/windows/popup_window_button3.h"
#include "game/popups/windows/popup_window_gdpr.h"
#include "game/popups/windows/popup_window_ok.h"
#include "game/popups/windows/popup_window_option.h"
#include "game/popups/windows/reward_windows.h"
#include "game/screens/news/popup_window_news.h"

namespace Popup {

using engine::Make;

// The caller owns the window. A new type needs a case here, otherwise it comes out as the OK
// window.
engine::Owned<PopupWindow> MakeWindow(eTYPE type, const PopupWindow::SetupDataPtr& setupData) {
    switch (type) {
        case eTYPE::NOBUTTON:
            // No setupData here, nor for the other cases with empty brackets: what the caller
            // passed along isn't used by this function for them.
            return Make<PopupWindowNoButton>();
        case eTYPE::BUTTON2:
            return Make<PopupWindowButton2>();
        case eTYPE::BUTTON3:
            return Make<PopupWindowButton3>();
        case eTYPE::OPTION:
            return Make<PopupWindowOption>();
        case eTYPE::GETMEDAL:
            return Make<PopupWindowGetMedal>(setupData);
        case eTYPE::BAIT_BAWL:
            return Make<PopupWindowBaitBowl>(setupData);
        case eTYPE::STAMP_CARD:
            return Make<PopupWindowStampCard>(setupData);
        case eTYPE::GACHA:
            return Make<PopupWindowGacha>(setupData);
        case eTYPE::GDPR:
            return Make<PopupWindowGDPR>();
        case eTYPE::GET_STAMP:
            return Make<PopupWindowGetStamp>(setupData);
        case eTYPE::NEWS:
            return Make<PopupWindowNews>();
        case eTYPE::HINT:
            return Make<PopupWindowHint>(setupData);
        case eTYPE::HINT_ZOOM:
            return Make<PopupWindowHintZoom>(setupData);
        // Both are named instead of using a default label, so a compiler that warns about switches
        // can point out a type without a case.
        case eTYPE::NONE:
        case eTYPE::OK:
            break;
    }
    // Reached by OK, by NONE and by a value outside the enum, so no path ends without a window.
    return Make<PopupWindowOK>(setupData);
}

}  // namespace Popup
