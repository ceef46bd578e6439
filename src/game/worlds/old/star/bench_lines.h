#pragma once

#include "game/zoom/kit/slot.h"

namespace FldStg::Old::Star {

// The twelve lines round the bench's four squares. They lie (H) or stand (V); then come their row and their column.
enum Line { H_TL, H_TR, H_CL, H_CR, H_BL, H_BR, V_TL, V_TC, V_TR, V_BL, V_BC, V_BR, kLineCount };
enum Light { OFF, ON };

// The answer. Clue: street_lamp.cpp. Hint: spr0330hntimgBans00, ST10_PIECE_B_3_0_ANSWER.
inline constexpr Zoom::Wheel kLines[] = {
    // part, starts as, must show; in the order of Line
    {H_TL, OFF, OFF}, {H_TR, OFF, OFF},                    //
    {H_CL, OFF, ON},  {H_CR, OFF, OFF},                    //
    {H_BL, OFF, ON},  {H_BR, OFF, ON},                     //
    {V_TL, OFF, ON},  {V_TC, OFF, ON},  {V_TR, OFF, OFF},  //
    {V_BL, OFF, ON},  {V_BC, OFF, OFF}, {V_BR, OFF, ON},
};

constexpr bool MustBeLit(Line line) {
    return kLines[line].answer == Zoom::Code(ON);
}

}  // namespace FldStg::Old::Star
