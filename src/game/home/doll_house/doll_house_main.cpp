#include "game/home/doll_house/doll_house_main.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "game/home/doll_house/house_catalog.h"
#include "game/save/save_data_manager.h"
#include "game/save/unlock_sections.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace Home::DollHouse {

using Analytics::AnalyticsBase::AnalyticsID;
using engine::SceneObject;
using HierarchyObject::HierarchyObjectGroup;
using HouseCatalog::eHouseID;
using Page::PageID;
using std::ranges::for_each;
using Sprite = kvatRsrc::RsrcSprite::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
using Wav = kvatRsrc::RsrcWav::eID;

namespace {

constexpr eHouseID kHouses[] = {eHouseID::_A, eHouseID::_B};
constexpr float scrollSpeed = 0.05f;  // of the way to the other house, each frame
constexpr float kFurnitureDepth = -0.1f;
constexpr float kEditShadowDepth = -0.2f;
constexpr float kDollsBeforeFurniture = 0.5f;

// The other dolls have no event.
constexpr std::pair<DollID, AnalyticsID> kMoveEvents[] = {
    {DollID::BlkCat, AnalyticsID::move_blkcat},   {DollID::Mago, AnalyticsID::move_mgo},
    {DollID::RedObasan, AnalyticsID::move_red},   {DollID::WblBoy, AnalyticsID::move_wbl},
    {DollID::YelDocter, AnalyticsID::move_yel},   {DollID::GrnOld, AnalyticsID::move_greold},
    {DollID::GrnYoung, AnalyticsID::move_greyng}, {DollID::RedCat, AnalyticsID::move_redcat},
    {DollID::WblCat, AnalyticsID::move_wblcat},   {DollID::YelCat, AnalyticsID::move_yelcat},
    {DollID::GrnCat, AnalyticsID::move_grecat},   {DollID::BluYouth, AnalyticsID::move_bluyng},
    {DollID::Mother, AnalyticsID::move_mother},   {DollID::Father, AnalyticsID::move_father},
};

}  // namespace

// --- Building -------------------------------------------------------------------------------------------------------

void DollHouseMain::SetupResourceList() {
    std::vector<engine::EnumKey> list = {Template::prf0102dolbg};
    for (const eHouseID house : kHouses) {
        list.push_back(HouseCatalog::GetHouse(house).interiorTemplateID);
    }
    for (const DollData& doll : DollCatalog::Dolls()) {
        list.push_back(doll.templateID);
    }
    list.insert(list.end(),
                {kvatRsrc::RsrcAnim::eID::ani0102dolicnget, Template::prf0102dolbgsdw, Template::prf0102dolbgwall,
                 Template::prf0102dolbtnsort, Template::prf0102dolbtnok, Template::prf1000combtnback,
                 Template::prf0102dolbtnarrL, Template::prf0102dolbtnarrR, kvatRsrc::RsrcPng::eID::spr0102dolfur00,
                 Wav::snd1000secompzlgrab, Wav::snd1000secompzlset, Wav::snd0101sehompopdoll});
    kvatMiddle::ResourceManager::RegistCollectResource(list, PageID::DollHouse);
}

DollHouseMain::DollHouseMain(HierarchyObjectGroup& group, std::optional<DollID> shownDoll)
    : objInHouseRoot(group.CreateSceneObject("InHouseRoot")),
      btnHome(Sprite::spr1000quebtnbackoff, Sprite::spr1000quebtnbackon),
      btnEdit(Sprite::spr0102dolbtnsortoff, Sprite::spr0102dolbtnsorton),
      btnOK(Sprite::spr1000quebtnokoff, Sprite::spr1000quebtnokon) {
    CreateDolls(group, CreateHouses(group) - kDollsBeforeFurniture);
    group.CreateSceneObject(Template::prf0102dolbgwall);
    CreateButtons(group);
    PlaceDolls();

    const auto* shown = shownDoll ? engine::FindIn(dollInventory, *shownDoll, &DollObject::Id) : nullptr;
    SetCurrentHouse(shown != nullptr ? (*shown)->place.houseNo : 0);
    ChangePlayMode(ePlayMode::View);
}

float DollHouseMain::CreateHouses(HierarchyObjectGroup& group) {
    float depth = 0.0f;
    for (const eHouseID id : kHouses) {
        const HouseCatalog::HouseData& house = HouseCatalog::GetHouse(id);
        SceneObject* root = group.CreateSceneObject(Template::prf0102dolbg, objInHouseRoot.get());
        root->transform().SetPosition(house.position);
        root->transform().SetLocalScale(house.scale);
        SceneObject* interior = group.CreateSceneObject(house.interiorTemplateID, root);
        interior->transform().SetLocalPosition({0.0f, 0.0f, kFurnitureDepth});
        SceneObject* shadow = group.CreateSceneObject(Template::prf0102dolbgsdw, root);
        shadow->transform().SetLocalPosition({0.0f, 0.0f, kEditShadowDepth});
        edit_shadows_.emplace_back(shadow);
        depth = interior->transform().Position().z;
    }
    return depth;
}

void DollHouseMain::CreateDolls(HierarchyObjectGroup& group, float depth) {
    for (const DollData& doll : DollCatalog::Dolls()) {
        using enum Achievement::eUnlockCategory;
        const auto category = doll.achievementInfo.unlockCategory;
        if ((category == Default || category == Event) && Achievement::AchievementManager::IsUnlocked(doll.id)) {
            SceneObject* object = group.CreateSceneObject(doll.templateID, objInHouseRoot.get());
            dollInventory.push_back(engine::Make<DollObject>(doll, *object, depth));
        }
    }
}

void DollHouseMain::CreateButtons(HierarchyObjectGroup& group) {
    btnHome.SetObject(group.CreateSceneObject(Template::prf1000combtnback));
    btnEdit.SetObject(group.CreateSceneObject(Template::prf0102dolbtnsort));
    btnOK.SetObject(group.CreateSceneObject(Template::prf0102dolbtnsort));
    btnArrowL.SetObject(group.CreateSceneObject(Template::prf0102dolbtnarrL));
    btnArrowR.SetObject(group.CreateSceneObject(Template::prf0102dolbtnarrR));
}

// A new doll gives way to those that the player has put somewhere, unless it is one of them.
void DollHouseMain::PlaceDolls() {
    const SaveData::DollHouseControl saved = SaveData::SaveDataManager::GetDollHouseControl();
    std::vector<DollObject*> newcomers;
    for (const auto& doll : dollInventory) {
        const PlaceInfo& place = saved.dollData.at(static_cast<std::size_t>(doll->Id())).placeInfo;
        if (doll->IsNew() && place == doll->place) {
            newcomers.push_back(doll.get());
        } else {
            shelves_.SetDollPlace(*doll, place);
        }
        if (doll->IsNew()) {
            doll->Appear();
        }
    }
    for (DollObject* doll : newcomers) {
        shelves_.SetDollPlace(*doll, doll->place);
    }
    if (std::ranges::any_of(dollInventory, &DollObject::IsNew)) {
        SoundManager::PlaySE(Wav::snd0101sehompopdoll);
    }
}

void DollHouseMain::RegistInput() {
    for_each(dollInventory, &DollObject::RegistInput);
    for_each(Buttons(), &Game::Common::ButtonControl::RegistInputCheck);
}

void DollHouseMain::RemoveInput() {
    for_each(dollInventory, &DollObject::RemoveInput);
    for_each(Buttons(), &Game::Common::ButtonControl::RemoveInputCheck);
}

void DollHouseMain::SaveData_Write() const {
    SaveData::DollHouseControl saved = SaveData::SaveDataManager::GetDollHouseControl();
    for (const auto& doll : dollInventory) {
        saved.dollData.at(static_cast<std::size_t>(doll->Id())).placeInfo = doll->place;
    }
    SaveData::SaveDataManager::SetDollHouseControl(saved);
}

// --- A frame --------------------------------------------------------------------------------------------------------

void DollHouseMain::DollHouseUpdate() {
    for_each(dollInventory, &DollObject::ClearIsSelPress);
    if (scrollDir == eScrorllDir::NONE && !WatchArrows()) {
        if (PlayMode == ePlayMode::View) {
            WatchExits();
        }
        if (PlayMode != ePlayMode::None) {
            for_each(dollInventory, &DollObject::inputCheckDrag);
            WatchModeButtons();
        }
        if (PlayMode == ePlayMode::Edit) {
            Edit();
        } else if (PlayMode == ePlayMode::View) {
            for_each(dollInventory, &DollObject::PressCheck);
        }
    }
    ViewUpdate();
}

void DollHouseMain::ViewUpdate() {
    if (scrollDir != eScrorllDir::NONE) {
        Slide();
    }
    for_each(dollInventory, &DollObject::ViewUpdate);
    if (PlayMode == ePlayMode::Edit && dragingDoll) {
        dragingDoll->FollowFinger();
    }
}

void DollHouseMain::WatchExits() {
    if (btnHome.inputCheck()) {
        SoundManager::PlaySE(Wav::snd1000secomback);
        request_ = {PageID::Home};
        SendAnalytics();
    }
    if (const auto* doll = engine::FindIn(dollInventory, true, &DollObject::IsTappedForGallery)) {
        SoundManager::PlaySE(Wav::snd1000secomselclo);
        request_ = {PageID::Gallery, (*doll)->Id()};
    }
    if (request_) {
        PlayMode = ePlayMode::None;
    }
}

void DollHouseMain::SendAnalytics() const {
    for (const auto& [doll, event] : kMoveEvents) {
        if (engine::Contains(moved_dolls_, doll)) {
            Analytics::AnalyticsBase::AnalyticsEvent(event);
        }
    }
}

// --- From house to house --------------------------------------------------------------------------------------------

bool DollHouseMain::WatchArrows() {
    if (btnArrowL.inputCheck()) {
        scrollDir = eScrorllDir::LEFT;
    } else if (btnArrowR.inputCheck()) {
        scrollDir = eScrorllDir::RIGHT;
    } else {
        return false;
    }
    SoundManager::PlaySE(Wav::snd1000secomsendpage);
    return true;
}

void DollHouseMain::Slide() {
    const int step = static_cast<int>(scrollDir);
    scrollRatio = engine::Clamp01(scrollRatio + scrollSpeed);
    const float eased = scrollRatio * scrollRatio * (3.0f - 2.0f * scrollRatio);
    ScrollTo(static_cast<float>(currentHouseIdx) + static_cast<float>(step) * eased);
    if (scrollRatio >= 1.0f) {
        SetCurrentHouse(currentHouseIdx + step);
        scrollDir = eScrorllDir::NONE;
        scrollRatio = 0.0f;
    }
}

void DollHouseMain::SetCurrentHouse(int index) {
    constexpr int kLast = HouseCatalog::HouseMax - 1;
    currentHouseIdx = std::clamp(index, 0, kLast);
    btnArrowL.SetActive(currentHouseIdx > 0);
    btnArrowR.SetActive(currentHouseIdx < kLast);
    ScrollTo(static_cast<float>(currentHouseIdx));
}

void DollHouseMain::ScrollTo(float house) {
    objInHouseRoot->transform().SetPosition({-DollShelves::scrollWidth() * house, 0.0f});
}

// --- Editing --------------------------------------------------------------------------------------------------------

void DollHouseMain::WatchModeButtons() {
    if (btnEdit.inputCheck()) {
        SoundManager::PlaySE(Wav::snd1000secomswitching);
        ChangePlayMode(ePlayMode::Edit);
    }
    if (btnOK.inputCheck()) {
        SoundManager::PlaySE(Wav::snd1000secomok);
        ChangePlayMode(ePlayMode::View);
        SaveData_Write();
        SaveData::SaveDataManager::Save();
    }
}

void DollHouseMain::ChangePlayMode(ePlayMode mode) {
    const bool is_edit = mode == ePlayMode::Edit;
    btnHome.SetActive(!is_edit);
    btnEdit.SetActive(!is_edit);
    btnOK.SetActive(is_edit);
    for (const auto& shadow : edit_shadows_) {
        shadow->SetActive(is_edit);
    }
    for (const auto& doll : dollInventory) {
        DollShelves::PutBack(*doll);
        doll->SetEditable(is_edit);
        is_edit ? doll->HideNewIcon() : doll->UpdateNewIcon();
    }
    PlayMode = mode;
}

void DollHouseMain::Edit() {
    for (const auto& doll : dollInventory) {
        doll->target = false;
        if (doll->DragStatus() == DollObject::eDragStatus::DRAG) {
            dragingDoll = doll.get();
        }
    }
    if (!dragingDoll) {
        return;
    }
    const std::optional<PlaceInfo> place = shelves_.Hover(*dragingDoll, currentHouseIdx);
    if (dragingDoll->DragStatus() == DollObject::eDragStatus::DROP) {
        return Drop(place);
    }
    for (ArrowButtonObject* arrow : {&btnArrowL, &btnArrowR}) {
        if (arrow->Touches(dragingDoll->GetUpdateRect())) {
            arrow->PressByHand();
        }
    }
}

// Dropped on nothing, a doll goes back. If that is to the other house, the view slides there first, and the drop is
// tried again.
void DollHouseMain::Drop(std::optional<PlaceInfo> place) {
    if (place) {
        moved_dolls_.push_back(dragingDoll->Id());
        if (const DollObject* other = shelves_.Move(*dragingDoll, *place)) {
            moved_dolls_.push_back(other->Id());
        }
    } else if (const int house = dragingDoll->place.houseNo; house != currentHouseIdx) {
        return (house < currentHouseIdx ? btnArrowL : btnArrowR).PressByHand();
    }
    DollShelves::PutBack(*dragingDoll);
    dragingDoll->Settle();
    dragingDoll = nullptr;
}

}  // namespace Home::DollHouse
