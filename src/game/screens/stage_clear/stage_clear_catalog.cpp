/*
 * Answers per-stage questions from the world profiles. The clear picture and the movies are read
 * from the profile at each call, while the unlock infos are built once from the list of worlds and
 * then searched by stage.
 */
#include "game/screens/stage_clear/stage_clear_catalog.h"

#include <vector>

#include "engine/base/lists.h"
#include "game/field/world_list.h"

namespace StageClear::StageClearCatalog {

namespace {

std::vector<AchievementInfo_StageClear> MakeInfos() {
    std::vector<AchievementInfo_StageClear> infos;
    for (const FldStg::WorldClass& world : FldStg::Worlds()) {
        AchievementInfo_StageClear& info = infos.emplace_back();
        info.unlockStage = world.stage;
        // A world without clear_notice still gets an entry, so its stage can be found, but
        // useNotice is left at its default.
        if (world.profile->clear_notice) {
            info.useNotice = true;
            info.noticeType = Achievement::AchievementCatalog::eNoticeType::Popup;
            info.popupID = *world.profile->clear_notice;
        }
    }
    return infos;
}

template <class T>
const T* PointerTo(const std::optional<T>& value) {
    // The pointer leads into the optional itself, so it lasts no longer than the profile.
    return value ? &*value : nullptr;
}

}  // namespace

const AchievementInfo_StageClear* GetAchievementInfo(eStageID stage) {
    static const std::vector<AchievementInfo_StageClear> kInfos = MakeInfos();
    return engine::FindIn(kInfos, stage, &AchievementInfo_StageClear::unlockStage);
}

kvatRsrc::RsrcTemplate::eID GetClearPicture(eStageID stage) {
    return FldStg::ProfileOf(stage).clear_picture;
}

const EntMovPrm* GetEntryMovie(eStageID stage) {
    return PointerTo(FldStg::ProfileOf(stage).entry_movie);
}

const MovPrm* GetEndMovie(eStageID stage) {
    return PointerTo(FldStg::ProfileOf(stage).end_movie);
}

}  // namespace StageClear::StageClearCatalog
