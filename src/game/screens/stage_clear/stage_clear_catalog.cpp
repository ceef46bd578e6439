#include "game/screens/stage_clear/stage_clear_catalog.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "engine/base/lists.h"

namespace StageClear::StageClearCatalog {

namespace {

using Achievement::AchievementCatalog::eNoticeType;
using Popup::PopupWindowManager::eKIND;
using Sound = kvatRsrc::RsrcWav::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Video = kvatRsrc::RsrcWebm::eID;
using enum eStageID;
using enum MovPrm::MovType;

AchievementInfo_StageClear Silent(eStageID stage) {
    return {{}, stage};
}
AchievementInfo_StageClear Announced(eStageID stage, eKIND popup) {
    return {{.useNotice = true, .noticeType = eNoticeType::Popup, .popupID = popup}, stage};
}

// By eStageID, from the tutorial on.
const AchievementInfo_StageClear kStages[] = {
    Silent(Tutrial),
    Silent(Red),
    Silent(WaterBlue),
    Silent(Yellow),
    Silent(Green),
    Announced(Mago, eKIND::STAGE05_CLEAR_NOTICE),
    Announced(Blue, eKIND::STAGE06_CLEAR_NOTICE),
    Silent(Cld),
    Silent(Yng),
    Silent(Adu),
    Silent(Old),
    Silent(Fnl),
};

template <class T>
struct Entry {
    eStageID stage;
    T value;
};

constexpr Entry<Template> kPictures[] = {
    {Red, Template::prf1013clered0},   {WaterBlue, Template::prf1013clewbl0}, {Yellow, Template::prf1013cleyel0},
    {Green, Template::prf1013clegre0}, {Mago, Template::prf1013clemgo0},      {Blue, Template::prf1013cleblu0},
    {Cld, Template::prf1013clecld0},   {Yng, Template::prf1013cleyng0},       {Adu, Template::prf1013cleadu0},
    {Old, Template::prf1013cleold0},
};

constexpr Entry<EntMovPrm> kEntryMovies[] = {
    {Tutrial, {{TimeLine, Video::vid101303tut02, Template::prf101303tut02, Sound::snd1013bgm03tut02}, true, false}},
    {Mago,
     {{TimeLine, Video::vid101303stgmBhospital, Template::prf101303stgmBhospital, Sound::snd1013bgm03stgmBhospital},
      false,
      true}},
    {Fnl, {{Movie, Video::vid101303stg11Bfnl, Template::NONE, Sound::snd1013bgm03stg11Bfnl}, false, true}},
};

constexpr Entry<MovPrm> kEndMovies[] = {
    {WaterBlue,
     {TimeLine, Video::vid101303stgwBevening, Template::prf101303stgwB01evening, Sound::snd1013bgm03stgwBevening}},
    {Cld, {Movie, Video::vid101303stg07Bcld, Template::NONE, Sound::snd1013bgm03stg07Bcld}},
    {Yng, {Movie, Video::vid101303stg08Byng, Template::NONE, Sound::snd1013bgm03stg08Byng}},
    {Adu, {Movie, Video::vid101303stg09Badu, Template::NONE, Sound::snd1013bgm03stg09Badu}},
    {Old, {Movie, Video::vid101303stg10Bold, Template::NONE, Sound::snd1013bgm03stg10Bold}},
};

template <class T, std::size_t size>
const T* Find(const Entry<T> (&list)[size], eStageID stage) {
    const auto* entry = engine::FindIn(list, stage, &Entry<T>::stage);
    return entry != nullptr ? &entry->value : nullptr;
}

}  // namespace

const AchievementInfo_StageClear* GetAchievementInfo(eStageID stage) {
    return engine::FindIn(kStages, stage, &AchievementInfo_StageClear::unlockStage);
}

Template GetClearPicture(eStageID stage) {
    const Template* picture = Find(kPictures, stage);
    return picture != nullptr ? *picture : Template::NONE;
}

const EntMovPrm* GetEntryMovie(eStageID stage) {
    return Find(kEntryMovies, stage);
}

const MovPrm* GetEndMovie(eStageID stage) {
    return Find(kEndMovies, stage);
}

}  // namespace StageClear::StageClearCatalog
