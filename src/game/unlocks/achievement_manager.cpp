/*
 * Sends each question about an unlockable thing to the provider of its kind, and shows the popups
 * that unlocks bring. The enum type of an id picks the provider, while a cleared stage or a
 * started page goes to all of them. Providers answer with the notice that is due, AddNotice queues
 * it, and GameUpdate shows the queue one popup at a time. All of them share one Registry, and the
 * queue moves on only while GameUpdate is called.
 */
#include "game/unlocks/achievement_manager.h"

#include <deque>

#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/save_data_manager.h"
#include "game/save/unlock_sections.h"
#include "game/unlocks/provider_list.h"

namespace Achievement::AchievementManager {

namespace {

struct Registry {
    std::vector<ProviderOfKind> kinds = MakeProviders();
    bool is_initialized = false;

    // Plain pointers: an info must stay alive until its popup has closed, since GameUpdate keeps
    // asking for the result by its popupID.
    std::deque<const AchievementInfo*> notices;
    const AchievementInfo* shown = nullptr;
    bool is_closed = false;  // the player has seen the shown one
};
engine::RunStatic<Registry> s_registry;

IAchievementProvider* ProviderOf(const engine::EnumType& type) {
    const ProviderOfKind* kind = engine::FindIn(s_registry->kinds, &type, &ProviderOfKind::type);
    return kind != nullptr ? kind->provider.get() : nullptr;
}

// Whether there is something to show.
bool AddNotice(const AchievementInfo* info) {
    // Only Popup is queued. For the other types RequestAchievementOpen answers None, though the
    // provider may have unlocked the thing.
    if (info == nullptr || info->noticeType != AchievementCatalog::eNoticeType::Popup) {
        return false;
    }
    s_registry->notices.push_back(info);
    return true;
}

}  // namespace

void Initialize() {
    s_registry->is_initialized = true;
    s_registry->shown = nullptr;
}

bool IsInitialized() {
    return s_registry->is_initialized;
}

// One step a call. With two notices queued, call 1 shows the first; if its result leaves EXEC by
// call 5, that call sets is_closed, call 6 clears shown and call 7 opens the second.
void GameUpdate() {
    Registry& registry = *s_registry;
    if (registry.shown == nullptr) {
        if (!registry.notices.empty()) {
            registry.shown = registry.notices.front();
            registry.notices.pop_front();
            // Still true from the notice before; left so, the next call would drop this one
            // without asking for its result.
            registry.is_closed = false;
            Popup::PopupWindowManager::Show(registry.shown->popupID, registry.shown->setupData);
        }
    } else if (registry.is_closed) {
        registry.shown = nullptr;  // the next one comes in the next frame
    } else {
        registry.is_closed =
            Popup::PopupWindowManager::GetResult(registry.shown->popupID) != Popup::PopupWindowManager::eRESULT::EXEC;
    }
}

eControlStatus CheckControlStatus() {
    // PopupWork lasts until shown is cleared, one call after the popup's end was seen. Between two
    // notices it is AnyWork, so waiting for NotWork covers the whole queue.
    return s_registry->shown != nullptr   ? eControlStatus::PopupWork
           : !s_registry->notices.empty() ? eControlStatus::AnyWork
                                          : eControlStatus::NotWork;
}

Ids GetUnlock(const engine::EnumType& kind) {
    const IAchievementProvider* provider = ProviderOf(kind);
    return provider != nullptr ? provider->GetUnlock() : Ids();
}

bool IsUnlocked(engine::EnumKey id) {
    const Ids unlocked = GetUnlock(*id.type());
    return engine::Contains(unlocked, id.value());
}

std::optional<Ids> GetNewArrival(const engine::EnumType& kind) {
    const IAchievementProvider* provider = ProviderOf(kind);
    // A kind without a provider gives an empty list here, not nullopt.
    return provider != nullptr ? provider->GetNewArrival() : Ids();
}

AchievementCatalog::eNoticeType RequestAchievementOpen(engine::EnumKey id) {
    IAchievementProvider* provider = ProviderOf(*id.type());
    const bool is_noticed = provider != nullptr && AddNotice(provider->RequestAchievementOpen(id.value()));
    return is_noticed ? AchievementCatalog::eNoticeType::Popup : AchievementCatalog::eNoticeType::None;
}

void SetOpenStatus(const engine::EnumType& kind, const Ids& ids, eOpenStatus status) {
    if (IAchievementProvider* provider = ProviderOf(kind)) {
        provider->SetOpenStatus(ids, status);
    }
}

void RequestAchievementOpen(eStageID stage) {
    for (const ProviderOfKind& kind : s_registry->kinds) {
        kind.provider->RequestStageAchievementOpen(stage);
    }
}

std::vector<const AchievementInfo*> GetRequiredNoticeAchievementInfo(Page::PageID page_id) {
    std::vector<const AchievementInfo*> infos;
    for (const ProviderOfKind& kind : s_registry->kinds) {
        for (const AchievementInfo* info : kind.provider->GetRequiredNoticeAchievementInfo()) {
            if (info->noticePage == page_id) {
                infos.push_back(info);
            }
        }
    }
    return infos;
}

void RequestAchievementNotice(Page::PageID page_id) {
    for (const ProviderOfKind& kind : s_registry->kinds) {
        // The ids are a list of their own, so marking things as notified inside the loop doesn't
        // disturb it. AddNotice drops the null that comes for a thing waiting for another page.
        for (const int id : kind.provider->GetRequiredNotice()) {
            AddNotice(kind.provider->RequestAchievementNotice(id, page_id));
        }
    }
}

void AchieveGoal(Game::Common::GameDefine::AchievementID id) {
    SaveData::AchievementData data = SaveData::SaveDataManager::GetAchievementData();
    // Throws for an id beyond the flags, before anything is written back.
    data.Flags.at(static_cast<std::size_t>(id)) = true;
    SaveData::SaveDataManager::SetAchievementData(data);
    SaveData::SaveDataManager::Save();
}

}  // namespace Achievement::AchievementManager
