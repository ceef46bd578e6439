#pragma once

#include "engine/base/tracked.h"

namespace Game::Common {

// An area that takes touches. A touch goes to the areas of the highest priority that it hits.
class InputCheckData : public engine::Tracked {
public:
    enum class ePRIORITY {
        NONE,
        TOP,
        FIELD_TOUCH = TOP,
        FIELD_AICON,
        WORLDMAP,
        WORLDMAP_SPCHBBL,
        WORLDMAP_BUTTON,
        WORLDMAP_ALBUMMASK,
        WORLDMAP_ALBUM,
        WORLDMAP_ALBUM_BUTTON,
        WORLDMAP_ALBUEXMMASK,
        WORLDMAP_ALBUM_BUTTON_BACK,
        WORLDMAP_ALBUMEX,
        HOME,
        GACHA_HOME_BTN,
        GACHA_SCRN,
        CLOCK_SCRN,
        CLOCK_BUTTON_PIECE,
        CLOCK_BUTTON,
        DOLLHOUSE,
        TRAVELBAG,
        GALLERY,
        GALLERY_MASK,
        GALLERY_EPCOMIC_BGBUTTON,
        GALLERY_BUTTON,
        STAMP_ALBUM,
        STAGECLEAR,
        COMAPNYLOGO,
        TITLE,
        TITLE_BTN,
        BIG_SPEECH_BUBBLE_IN,
        BIG_SPEECH_BUBBLE_OUT,
        SCALE_WND_IN,
        SCALE_WND_OUT,
        MENU_DISABLE,
        SCALE_WND,
        FIELD_UI,
        MEMO_BASE,
        MEMO,
        BANNER_BG,
        ITEM_LIST,
        ITEM_GET,
        FLDSTG_MOV_MASK,
        MOVIE_SKIP,
        MENU_MASK,
        MENU,
        TUTRIAL,
        POPUP,
        FIELD_INPUT_MASK,
        BLACK_CURTAIN,
        FADE_SCREEN,
        OFFSCREEN,
        FRONTMOST,
        MAX,
    };
};

}  // namespace Game::Common
