#pragma once

// What the Yellow world's save record speaks of. The values are the stored format.

namespace FldStg::Yellow {

// The panels of the town's power network, at which the cat can stay.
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

// Where the book at the fountain lies open.
enum class BookPage { MemoClose, MemoOpen };

}  // namespace FldStg::Yellow
