#pragma once

// The controls that all input layers name, and what may be asked of them.

namespace kvatMiddle::Input::Code {

// PRESS: held now; TRIGGER: went down in this frame; RELEASE: came up in this frame.
enum class eKVATINPUTMODE { NONE, PRESS, TRIGGER, RELEASE };

enum class eKVATINPUTAXIS { X, Y };
enum class eKVATINPUTDIRECTION { UP, DOWN, RIGHT, LEFT };

enum class eKVATMOUSEBUTTONCODE { LEFT, MIDDLE, RIGHT, BACK, FORWARD, MAX };
enum class eKVATPADSTICKCODE { L, R, MAX };
enum class eKVATPADTRIGGERCODE { L, R, MAX };

// Names that are lent to the fingers on the screen, see InputMiddleMaster.
enum class eKVATTOUCHCODE {
    NONE = -1,
    FINGER_00,
    FINGER_01,
    FINGER_02,
    FINGER_03,
    FINGER_04,
    FINGER_05,
    FINGER_06,
    FINGER_07,
    MIDDLE_STICK,
    MAX,
};

// Every face button has three names.
enum class eKVATPADBUTTONCODE {
    // clang-format off
    DPAD_UP, DPAD_DOWN, DPAD_LEFT, DPAD_RIGHT,
    NORTH, Y, TRIANGLE,
    EAST, B, CIRCLE,
    SOUTH, A, CROSS,
    WEST, X, SQUARE,
    L_STICKBUTTON, R_STICKBUTTON, L_SHOULDER, R_SHOULDER, START, SELECT,
    MAX
    // clang-format on
};

// ALT_GR is the right alt key; META, WINDOWS, APPLE and COMMAND are names of one key on each side.
enum class eKVATKEYCODE {
    // clang-format off
    SPACE, ENTER, TAB, BACKQUOTE, QUOTE, SEMICOLON, COMMA, PERIOD, SLASH, BACKSLASH, LEFT_BRACKET, RIGHT_BRACKET,
    MINUS, EQUALS,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    DIGIT1, DIGIT2, DIGIT3, DIGIT4, DIGIT5, DIGIT6, DIGIT7, DIGIT8, DIGIT9, DIGIT0,
    LEFT_SHIFT, RIGHT_SHIFT, LEFT_ALT, RIGHT_ALT, ALT_GR, LEFT_CTRL, RIGHT_CTRL,
    LEFT_META, LEFT_WINDOWS, LEFT_APPLE, LEFT_COMMAND, RIGHT_META, RIGHT_WINDOWS, RIGHT_APPLE, RIGHT_COMMAND,
    CONTEXTMENU, ESCAPE, LEFT_ARROW, RIGHT_ARROW, UP_ARROW, DOWN_ARROW,
    BACKSPACE, PAGEDOWN, PAGEUP, HOME, END, INSERT, DELETE, CAPSLOCK, NUMLOCK, PRINTSCREEN, SCROLLLOCK, PAUSE,
    NUMPAD_ENTER, NUMPAD_DIVIDE, NUMPAD_MULTIPLY, NUMPAD_PLUS, NUMPAD_MINUS, NUMPAD_PERIOD, NUMPAD_EQUALS,
    NUMPAD_0, NUMPAD_1, NUMPAD_2, NUMPAD_3, NUMPAD_4, NUMPAD_5, NUMPAD_6, NUMPAD_7, NUMPAD_8, NUMPAD_9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    OEM1, OEM2, OEM3, OEM4, OEM5,
    MAX
    // clang-format on
};

}  // namespace kvatMiddle::Input::Code
