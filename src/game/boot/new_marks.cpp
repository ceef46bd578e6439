/*
 * Answers the menu's two yes-or-no questions by passing each one straight to the feature
 * concerned.
 */
#include "game/menu/new_marks.h"

#include "game/gacha/gacha_controller.h"
#include "game/screens/news/news_catalog.h"

namespace Menu::NewMarks {

bool CanPlayGacha() {
    return Gacha::GachaController::IsEnablePlayGacha();
}

bool HasNews() {
    return News::NewsCatalog::IsNewArrival();
}

}  // namespace Menu::NewMarks
