#pragma once

#include <span>
#include <string_view>

#include "engine/run/clock.h"
#include "enums/Localization.LocalizationDefine.StringCode.h"
#include "game/screens/news/news_catalog_types.h"

namespace News {

// One item of the news. A text that is empty here is looked up by its code.
struct NewsContentData {
    using StringCode = Localization::LocalizationDefine::StringCode;

    NewsCatalog::ContentID _ID{};
    std::string_view _Version{};
    engine::clock::DateTime _Date{};
    std::string_view _Category{};
    std::string_view _Title{};
    std::string_view _Content{};
    StringCode _CategoryLocaleID{};
    StringCode _TitleLocaleID{};
    StringCode _ContentLocaleID{};
};

// The game's news.
namespace NewsCatalog {

std::span<const NewsContentData> ContentDatabase();

void RequestAchievementOpen();  // of everything that is listed: it is new now, unless the game has known it before
bool IsNewArrival();            // something hasn't been read

}  // namespace NewsCatalog

}  // namespace News
