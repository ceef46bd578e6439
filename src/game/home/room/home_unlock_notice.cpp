#include "game/home/room/home_unlock_notice.h"

#include "engine/base/lists.h"
#include "game/unlocks/achievement_info.h"
#include "game/unlocks/achievement_manager.h"

namespace Home {

namespace AchievementManager = Achievement::AchievementManager;

bool HomeUnlockNotice::IsDue() {
    return engine::Contains(AchievementManager::GetRequiredNoticeAchievementInfo(Page::PageID::Home),
                            Achievement::AchievementCatalog::eNoticeType::Popup,
                            &Achievement::AchievementInfo::noticeType);
}

void HomeUnlockNotice::HomeUpdate() {
    switch (controlLocalStep) {
        case eControlLocalStep::Start:
            AchievementManager::RequestAchievementNotice(Page::PageID::Home);
            controlLocalStep = eControlLocalStep::ViewingPopup;
            break;
        case eControlLocalStep::ViewingPopup:
            if (AchievementManager::CheckControlStatus() == AchievementManager::eControlStatus::NotWork) {
                controlLocalStep = eControlLocalStep::End;
            }
            break;
        case eControlLocalStep::End:
            break;
    }
}

}  // namespace Home
