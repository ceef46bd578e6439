#pragma once

#include <optional>
#include <vector>

#include "engine/base/enum_key.h"
#include "game/system/game_define.h"
#include "game/system/pages/page_define.h"
#include "game/system/stage_id.h"
#include "game/unlocks/achievement_types.h"

// The registry of everything that is locked at first: contents of the home, costumes, dolls, stages, events and album
// pictures of the world map, the gallery, videos, news. The enum of an id tells what kind of thing it is:
//
//     AchievementManager::RequestAchievementOpen(eCostumeID::_05_Kmn);   // new, from now on
//     for (const eCostumeID costume : AchievementManager::GetUnlock<eCostumeID>()) ...
//     AchievementManager::SetOpenStatus(eCostumeID::_05_Kmn, eOpenStatus::OPEN);   // the player has seen it
//
// Some unlocks are announced by popups, at once or when a certain page starts. They come one after the other; wait for
// CheckControlStatus() to be NotWork.
//
// Home, costumes, a single doll, videos and news save the game when they are unlocked. All else waits for the caller's
// next save.

namespace Achievement {

struct AchievementInfo;

namespace AchievementManager {

enum class eControlStatus {
    NotWork,
    AnyWork,    // a notice waits
    PopupWork,  // a notice is shown
};

void Initialize();
bool IsInitialized();
void GameUpdate();  // shows the notices
eControlStatus CheckControlStatus();

bool IsUnlocked(engine::EnumKey id);  // it is new or open

// Of any kind, by its enum; the templates below call these.
std::vector<int> GetUnlock(const engine::EnumType& kind);
std::optional<std::vector<int>> GetNewArrival(const engine::EnumType& kind);
AchievementCatalog::eNoticeType RequestAchievementOpen(engine::EnumKey id);
void SetOpenStatus(const engine::EnumType& kind, const std::vector<int>& ids, eOpenStatus status);

template <engine::Enum T>
std::vector<T> AsEnum(const std::vector<int>& ids) {
    std::vector<T> list;
    for (const int id : ids) {
        list.push_back(static_cast<T>(id));
    }
    return list;
}

// What is new or open.
template <engine::Enum T>
std::vector<T> GetUnlock() {
    return AsEnum<T>(GetUnlock(engine::TypeOf<T>()));
}
// What is new. Videos and events of the world map are never new: for them there is no list.
template <engine::Enum T>
std::optional<std::vector<T>> GetNewArrival() {
    const std::optional<std::vector<int>> ids = GetNewArrival(engine::TypeOf<T>());
    return ids ? std::optional(AsEnum<T>(*ids)) : std::nullopt;
}
// Popup when a notice follows at once.
template <engine::Enum T>
AchievementCatalog::eNoticeType RequestAchievementOpen(T id) {
    return RequestAchievementOpen(engine::EnumKey(id));
}
template <engine::Enum T>
void SetOpenStatus(T id, eOpenStatus status) {
    SetOpenStatus(engine::TypeOf<T>(), {static_cast<int>(id)}, status);
}
template <engine::Enum T>
void SetOpenStatus(const std::vector<T>& list, eOpenStatus status) {
    std::vector<int> ids;
    for (const T id : list) {
        ids.push_back(static_cast<int>(id));
    }
    SetOpenStatus(engine::TypeOf<T>(), ids, status);
}

// The stage is cleared: everything that comes with it is unlocked, the stage itself too.
void RequestAchievementOpen(eStageID stage);

// A page has started: the notices that wait for it are shown.
std::vector<const AchievementInfo*> GetRequiredNoticeAchievementInfo(Page::PageID page_id);
void RequestAchievementNotice(Page::PageID page_id);

// Goals: reached once, and saved.
void AchieveGoal(Game::Common::GameDefine::AchievementID id);

}  // namespace AchievementManager

}  // namespace Achievement
