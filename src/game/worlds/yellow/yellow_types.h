#pragma once

// Ids of the Yellow world's gimmicks that its save record keeps; the gimmicks call them their own.

namespace FldStg::Yellow {

// ElectricPanelManager's eTYPE.
enum class ElectricPanel {
    CENTER_1,
    CENTER_2,
    CENTER_3,
    CENTER_4,
    CENTER_5,
    LAMP_LEFT,
    LAMP_BOTTOM,
    FOUNTAIN,
    CAFE,
    CM4_1,
    CM4_2,
    MAX,
};

// ZoomContentBook's eContentPage.
enum class BookPage { MemoClose, MemoOpen };

}  // namespace FldStg::Yellow
