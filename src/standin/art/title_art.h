#pragma once

#include <string_view>

#include "standin/art/sketch.h"

// The pictures that the title is put together from: a meadow, and who is out there.

namespace standin {

void PaintMeadow(Sketch& sketch, std::string_view name);
void PaintCloud(Sketch& sketch, std::string_view name);
void PaintTitleGirl(Sketch& sketch, std::string_view name);  // without her head and the arm that waves
void PaintTitleArm(Sketch& sketch, std::string_view name);
void PaintTitleCat(Sketch& sketch, std::string_view name);  // sits; without head and tail
void PaintTitleTail(Sketch& sketch, std::string_view name);
void PaintTitleLetter(Sketch& sketch, std::string_view name);  // the name's last word
void PaintTitleApp(Sketch& sketch, std::string_view name);     // somebody's face, as a program's icon
void PaintStartButton(Sketch& sketch, std::string_view name);

}  // namespace standin
