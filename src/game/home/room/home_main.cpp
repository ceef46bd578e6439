#include "game/home/room/home_main.h"

#include <algorithm>
#include <utility>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/physics2d/collider2d.h"
#include "game/field/world_list.h"
#include "game/field/world_profile.h"
#include "game/home/bait_bowl/bait_bowl_controller.h"
#include "game/home/gallery/gallery_item.h"
#include "game/home/home_content_catalog.h"
#include "game/home/home_resources.h"
#include "game/home/stamp_album/stamp_album_controller.h"
#include "game/menu/menu_button_manager.h"
#include "game/save/save_data_manager.h"
#include "game/save/system_sections.h"
#include "game/system/input/game_input_manager.h"
#include "game/unlocks/achievement_manager.h"

namespace Home {

using Achievement::AchievementManager::GetNewArrival;
using Achievement::AchievementManager::GetUnlock;
using Achievement::AchievementManager::IsUnlocked;
using Game::Common::GameDefine::DollID;
using Game::Common::GameDefine::eCostumeID;
using HomeContentCatalog::ContentData;
using HomeContentCatalog::Contents;
using Template = kvatRsrc::RsrcTemplate::eID;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

constexpr Template kScenery[] = {
    Template::prf0101hombg,    Template::prf0101homtable, Template::prf0101hombgvid, Template::prf0101homspt01,
    Template::prf0101homspt02, Template::prf0101homspt03, Template::prf0101homspt04,
};

// A stage is still to be cleared, and none is being played.
bool IsNewStageWaiting() {
    return !std::ranges::all_of(FldStg::Worlds(), IsUnlocked, &FldStg::WorldClass::stage) &&
           SaveData::SaveDataManager::GetFldStgMngData()._ScnPlayStgID == -1;
}

bool IsOnTheClock(eStageID stage) {
    return FldStg::ProfileOf(stage).clock_piece.has_value();
}

bool HasNewPictures(DollID doll) {
    return !Gallery::GalleryItem::GetNewArrivalDollID(doll).empty();
}

// Something waits behind the content that the player hasn't seen.
bool HoldsSomethingNew(eHomeContentID id) {
    switch (id) {
        case eHomeContentID::BaitBowl:
            return BaitBowl::BaitBowlController::IsExistRecipeNew();
        case eHomeContentID::Clock:
            return std::ranges::any_of(*GetNewArrival<eStageID>(), &IsOnTheClock);
        case eHomeContentID::DollHouse:
            return !GetNewArrival<DollID>()->empty() || std::ranges::any_of(GetUnlock<DollID>(), &HasNewPictures);
        case eHomeContentID::TravelBag:
            return !GetNewArrival<eCostumeID>()->empty();
        case eHomeContentID::StampAlbum:
            return StampAlbum::StampAlbumController::IsExistNewStamp();
        default:
            return false;
    }
}

}  // namespace

void HomeMain::SetupResourceList() {
    using Png = kvatRsrc::RsrcPng::eID;
    using Wav = kvatRsrc::RsrcWav::eID;
    for (const Template scenery : kScenery) {
        LoadWithHome({scenery});
    }
    for (const ContentData& content : Contents()) {
        if (content.prfColliderID != Template::NONE) {
            LoadWithHome({content.prfColliderID});
        }
    }
    LoadWithHome({Template::prf1000comicnnewobj, Template::prf0101homicnwm, Png::spr0101msktut00, Png::spr0101msktut01,
                  Wav::snd0101sehominpost, Wav::snd0101sehominbag, Wav::snd0101sehominwm, Wav::snd0101sehomindoll});
}

HomeMain::HomeMain(HierarchyObject::HierarchyObjectGroup& group) {
    for (const Template scenery : kScenery) {
        group.CreateSceneObject(scenery)->SetActive(true);
    }
    for (const ContentData& content : Contents()) {
        HomeContentObject& object = ObjectOf(content.contentInfo.id);
        if (content.prfColliderID != Template::NONE) {
            object.collider = group.CreateSceneObject(content.prfColliderID)->Get<engine::BoxCollider2D>();
        }
        if (content.posNewMark) {
            object.objNewMark = group.CreateSceneObject(Template::prf1000comicnnewobj);
            object.objNewMark->transform().SetPosition(*content.posNewMark);
            object.objNewMark->SetActive(false);
        }
    }
    if (IsNewStageWaiting()) {
        group.CreateSceneObject(Template::prf0101homicnwm);
    }
}

void HomeMain::RegistInput() {
    for (HomeContentObject& object : objContent) {
        if (object.collider) {
            object.inputCheckData =
                GameInputManager::RegistInputData2D(GameInputManager::ePRIORITY::HOME, object.collider.get(), false);
        }
    }
}

void HomeMain::RemoveInput() {
    for (const HomeContentObject& object : objContent) {
        GameInputManager::RemoveInputData(object.inputCheckData.get());
    }
}

void HomeMain::LocalInitialize() {
    const std::vector<eHomeContentID> new_contents = *GetNewArrival<eHomeContentID>();
    for (const ContentData& content : Contents()) {
        const eHomeContentID id = content.contentInfo.id;
        if (content.posNewMark && (engine::Contains(new_contents, id) || HoldsSomethingNew(id))) {
            ObjectOf(id).objNewMark->SetActive(true);
        }
    }
    selection_.reset();
}

// Of several that are touched at once, the last one wins.
void HomeMain::HomeUpdate() {
    for (const ContentData& content : Contents()) {
        if (IsTouched(content.contentInfo.id)) {
            selection_ = content.contentInfo.id;
        }
    }
}

bool HomeMain::IsTouched(eHomeContentID id) {
    const HomeContentObject& object = ObjectOf(id);
    if (!object.collider) {
        return Menu::MenuButtonManager::IsTouch(Contents()[static_cast<std::size_t>(id)].menuID);
    }
    return !object.isDisable && GameInputManager::IsRelease(object.inputCheckData.get());
}

std::optional<eHomeContentID> HomeMain::GetNextPageParameter() {
    return std::exchange(selection_, std::nullopt);
}

void HomeMain::EnableOnly(eHomeContentID id) {
    for (HomeContentObject& object : objContent) {
        object.isDisable = &object != &ObjectOf(id);
    }
}

void HomeMain::EnableAll() {
    for (HomeContentObject& object : objContent) {
        object.isDisable = false;
    }
}

void HomeMain::UpdateBaitBowlNewIcon() {
    ObjectOf(eHomeContentID::BaitBowl).objNewMark->SetActive(HoldsSomethingNew(eHomeContentID::BaitBowl));
}

void HomeMain::UpdateStampAlbumNewIcon() {
    ObjectOf(eHomeContentID::StampAlbum).objNewMark->SetActive(HoldsSomethingNew(eHomeContentID::StampAlbum));
}

}  // namespace Home
