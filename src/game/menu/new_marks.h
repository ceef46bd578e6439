#pragma once

// What the marks on the menu's buttons tell. boot/ answers, which knows whom to ask.

namespace Menu::NewMarks {

bool CanPlayGacha();
bool HasNews();  // something hasn't been read

}  // namespace Menu::NewMarks
