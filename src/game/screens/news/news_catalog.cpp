#include "game/screens/news/news_catalog.h"

#include "game/unlocks/achievement_manager.h"

namespace News::NewsCatalog {

namespace {

constexpr NewsContentData kContents[] = {
    {._ID = ContentID::Update_ver_1_0_0,
     ._Version = "1.0.0",
     ._Date = {2026, 3, 12},
     ._CategoryLocaleID = NewsContentData::StringCode::NewsCategory_Ver1_0_0,
     ._TitleLocaleID = NewsContentData::StringCode::NewsTitle_Ver1_0_0,
     ._ContentLocaleID = NewsContentData::StringCode::NewsDetail_Ver1_0_0},
};

}  // namespace

std::span<const NewsContentData> ContentDatabase() {
    return kContents;
}

void RequestAchievementOpen() {
    for (const NewsContentData& news : kContents) {
        Achievement::AchievementManager::RequestAchievementOpen(news._ID);
    }
}

bool IsNewArrival() {
    return !Achievement::AchievementManager::GetNewArrival<ContentID>()->empty();
}

}  // namespace News::NewsCatalog
