/*
 * Holds the fixed table of dolls and gives access to it as a whole or by DollID. Each row joins a
 * doll's template and first place with the rule that unlocks it and the way its arrival is told.
 * The lookup uses the ID as an index, so the order of the rows is part of the data.
 */
#include "game/home/doll_house/doll_catalog.h"

#include "catalogue/rsrc_template.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"

namespace Home::DollHouse::DollCatalog {

namespace {

using Achievement::AchievementInfo;
using Achievement::AchievementCatalog::eNoticeType;
using Game::Common::GameDefine::DollID;
using Page::PageID;
using Popup::PopupWindowManager::eKIND;
using Template = kvatRsrc::RsrcTemplate::eID;
using enum Achievement::eUnlockCategory;

const AchievementInfo kSilent;
const AchievementInfo kNoted{.useNotice = true};  // new until it has been seen, without a word
// The notice is bound to the doll house page, where DollHouseController asks for pending news when
// the player comes from home.
const AchievementInfo kAnnounced{.useNotice = true,
                                 .noticeType = eNoticeType::Popup,
                                 .noticePage = PageID::DollHouse,
                                 .popupID = eKIND::DOOL_HOUSE_ANOUNCE};

const DollData kDolls[] = {
    {DollID::Mago, Template::prf0102dolicnmgo, {0, 1}, {kSilent, Default, PageID::Home, eStageID::Red}},
    {DollID::RedObasan, Template::prf0102dolicnred, {0, 2}, {kAnnounced, Event, PageID::StageClear, eStageID::Red}},
    {DollID::WblBoy, Template::prf0102dolicnwbl, {0, 3}, {kSilent, Event, PageID::StageClear, eStageID::WaterBlue}},
    {DollID::YelDocter, Template::prf0102dolicnyel, {0, 4}, {kSilent, Event, PageID::StageClear, eStageID::Yellow}},
    {DollID::GrnOld, Template::prf0102dolicngr1, {0, 5}, {kSilent, Event, PageID::StageClear, eStageID::Green}},
    {DollID::GrnYoung, Template::prf0102dolicngr2, {0, 6}, {kSilent, Event, PageID::StageClear, eStageID::Green}},
    {DollID::BluYouth, Template::prf0102dolicnblu, {0, 11}, {kSilent, Event, PageID::StageClear, eStageID::Blue}},
    {DollID::PupLady, Template::prf0102dolicnpur, {0, 20}, {kSilent, Event, PageID::StageClear, eStageID::Fnl}},
    {DollID::Grandfather, Template::prf0102dolicngf3, {0, 12}, {kSilent, Event, PageID::StageClear, eStageID::Cld}},
    {DollID::RedCat, Template::prf0102dolicncatred, {0, 7}, {kNoted, Event, PageID::Gacha, eStageID::Red}},
    {DollID::BlkCat, Template::prf0102dolicncatblk, {0, 0}, {kSilent, Default, PageID::Home, eStageID::Red}},
    {DollID::WblCat, Template::prf0102dolicncatwbl, {0, 8}, {kNoted, Event, PageID::Gacha, eStageID::Red}},
    {DollID::YelCat, Template::prf0102dolicncatyel, {0, 9}, {kNoted, Event, PageID::Gacha, eStageID::Red}},
    {DollID::GrnCat, Template::prf0102dolicncatgre, {0, 10}, {kNoted, Event, PageID::Gacha, eStageID::Red}},
    {DollID::Mother, Template::prf0102dolicnmom, {0, 13}, {kNoted, Event, PageID::StageClear, eStageID::Mago}},
    {DollID::Father, Template::prf0102dolicnfat, {0, 14}, {kNoted, Event, PageID::StageClear, eStageID::Mago}},
    {DollID::BluCat, Template::prf0102dolicncatblu, {0, 15}, {kNoted, Event, PageID::Gacha, eStageID::Red}},
    {DollID::Bear, Template::prf0102dolicnbea, {0, 16}, {kNoted, Event, PageID::Gacha, eStageID::Red}},
    {DollID::Rat, Template::prf0102dolicnmou, {0, 17}, {kNoted, Event, PageID::Gacha, eStageID::Red}},
    {DollID::Alien, Template::prf0102dolicnali, {0, 18}, {kNoted, Event, PageID::Gacha, eStageID::Red}},
    {DollID::GrandMother, Template::prf0102dolicngm3, {0, 19}, {kSilent, Event, PageID::StageClear, eStageID::Adu}},
    {DollID::PupCat, Template::prf0102dolicncatpur, {0, 21}, {kSilent, Event, PageID::StageClear, eStageID::Fnl}},
    {DollID::WhtGirl, Template::prf0102dolicnwht, {0, 22}, {kSilent, Event, PageID::StageClear, eStageID::Fnl}},
};
// Catches a missing or surplus row, but not two rows that have changed places.
static_assert(std::size(kDolls) == Game::Common::GameDefine::DollMax);

}  // namespace

// The view points into static data, so it stays valid and callers may keep it.
std::span<const DollData> Dolls() {
    return kDolls;
}

const AchievementInfo_DollHouse* GetDollHouseAchievementInfo(DollID id) {
    // The conversion to an unsigned type lets one comparison cover both ends: an ID of -1 becomes
    // a huge index and gives null, like an ID past the last doll.
    const auto index = static_cast<std::size_t>(id);
    return index < std::size(kDolls) ? &kDolls[index].achievementInfo : nullptr;
}

}  // namespace Home::DollHouse::DollCatalog
