#include "game/home/gallery/thumbnail_manager.h"

#include <algorithm>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "engine/base/lists.h"
#include "engine/physics2d/collider2d.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/home/gallery/gallery_item.h"
#include "game/items/medal_manager.h"
#include "game/popups/popup_window_manager.h"
#include "game/popups/windows/setup_data.h"
#include "game/save/save_data_manager.h"
#include "game/save/unlock_sections.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/show_part.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace Home::Gallery {

using engine::Color;
using engine::SceneObject;
using engine::ui::Image;
using GalleryItem::GalleryItemType;
using GalleryItem::GetItem;
using HierarchyObject::HierarchyObjectGroup;
using Popup::PopupWindowManager::eKIND;
using Png = kvatRsrc::RsrcPng::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
namespace AchievementManager = Achievement::AchievementManager;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

constexpr int GetMedalCnt = 2;  // the gift on a comic

Template TemplateOf(GalleryItemType type) {
    switch (type) {
        case GalleryItemType::Picture:
            return Template::prf0102galsmnimg;
        case GalleryItemType::EpsodeComic:
            return Template::prf0102galsmnnum;
        default:
            return Template::prf0102galsmnmov;
    }
}

bool HasBeenViewed(ItemCode item) {
    return SaveData::SaveDataManager::GetGalleryData().IsUnlockFlags.at(static_cast<std::size_t>(item));
}

}  // namespace

// --- One thumbnail --------------------------------------------------------------------------------------------------

ThumbnailControl::ThumbnailControl(ItemCode itemCode, HierarchyObjectGroup& hierGrp, SceneObject* parentObj)
    : _ItemCode(itemCode),
      _Obj(hierGrp.CreateSceneObject(TemplateOf(GetItem(itemCode)->_ItemType), parentObj)),
      _objNewMark(hierGrp.CreateSceneObject(Template::prf0102galsmnnew, _Obj.get())) {
    _Obj->Get<Image>()->sprite = kvatMiddle::ResourceManager::GetLoadedResource(GetItem(itemCode)->_smnSprID);
}

void ThumbnailControl::UpdateStatus() {
    _IsLock = GetItem(_ItemCode)->_ItemType == GalleryItemType::EpsodeComic && !HasBeenViewed(_ItemCode);
    _Obj->Get<Image>()->color = _IsLock ? Color::FromText("#808080") : Color::kWhite;
    if (SceneObject* gift = _Obj->FindBelow("prf_01_02_gal_img_gift")) {
        const engine::Vector3 place = gift->transform().LocalPosition();
        gift->transform().SetLocalPosition({place.x, 0.0f, place.z});
        gift->SetActive(_IsLock);
    }
    if (!_IsLock) {
        HierarchyObject::ShowPart(*_Obj, "prf_01_02_gal_btn_lock", false);
    }
    _objNewMark->SetActive(engine::Contains(*AchievementManager::GetNewArrival<ItemCode>(), _ItemCode));
}

void ThumbnailControl::GameEarlyUpdate() {
    _inputCheck =
        GameInputManager::SetInputDataUI(GameInputManager::ePRIORITY::GALLERY, engine::ui::RectOf(*_Obj), false);
}

bool ThumbnailControl::IsTouch() const {
    return GameInputManager::IsRelease(_inputCheck.get());
}

// --- All of them ----------------------------------------------------------------------------------------------------

void ThumbnailManager::RegistLoadResources(engine::EnumKey tag) {
    const engine::EnumKey resources[] = {
        Template::prf0102galsmnimg, Template::prf0102galsmnmov, Template::prf0102galsmnnum, Png::spr0102galsmn00,
        Png::spr0102galsmn0100,     Png::spr0102galsmn0200,     Png::spr0102galsmn0300,     Png::spr0102galsmncat00,
        Png::spr0102galsmncat200,   Template::prf0102galsmnnew, Template::prf0102galsmncol};
    kvatMiddle::ResourceManager::RegistCollectResource(resources, tag);
}

ThumbnailManager::ThumbnailManager(std::span<const ItemCode> items, HierarchyObjectGroup& hierGrp,
                                   SceneObject& scrollView) {
    for (const ItemCode item : items) {
        if (AchievementManager::IsUnlocked(item)) {
            _thumbCtrls.emplace_back(item, hierGrp, scrollView.FindBelow("Content"));
        }
    }
    SceneObject* mask = hierGrp.CreateSceneObject(Template::prf0102galsmncol, scrollView.Parent()->Parent());
    _colMask = mask->Get<engine::BoxCollider2D>();
}

void ThumbnailManager::ReqStartSelectItem() {
    _reqPlayItemCode = ItemCode::None;
    _ctrlStatus = CtrlStatus::SelectItem;
    std::ranges::for_each(_thumbCtrls, &ThumbnailControl::UpdateStatus);
}

void ThumbnailManager::GameEarlyUpdate() {
    std::ranges::for_each(_thumbCtrls, &ThumbnailControl::GameEarlyUpdate);
    if (_ctrlStatus == CtrlStatus::SelectItem) {
        GameInputManager::SetInputData2D(GameInputManager::ePRIORITY::GALLERY_MASK, _colMask.get(), true);
    }
}

void ThumbnailManager::GameUpdate() {
    if (_ctrlStatus == CtrlStatus::SelectItem) {
        SelectItem();
    } else if (_ctrlStatus == CtrlStatus::PopupMedal) {
        WaitForPopupMedal();
    }
}

void ThumbnailManager::SelectItem() {
    if (const ThumbnailControl* thumbnail = engine::FindIn(_thumbCtrls, true, &ThumbnailControl::IsTouch)) {
        _reqPlayItemCode = thumbnail->Item();
        _ctrlStatus = CtrlStatus::ReqPlayEvent;
        if (thumbnail->IsLock()) {
            ReqPopupMedal();
        }
    }
}

void ThumbnailManager::ReqPopupMedal() {
    Popup::PopupWindowManager::Show(eKIND::GETMEDAL, std::make_shared<Popup::GetMedalSetupData>(GetMedalCnt));
    _ctrlStatus = CtrlStatus::PopupMedal;
}

void ThumbnailManager::WaitForPopupMedal() {
    if (Popup::PopupWindowManager::GetResult(eKIND::GETMEDAL) == Popup::PopupWindowManager::eRESULT::OK) {
        Game::Common::Medal::MedalManager::AddMedalCnt(GetMedalCnt,
                                                       false);  // saved with the item, which gives them once
        _ctrlStatus = CtrlStatus::ReqPlayEvent;
    }
}

ItemCode ThumbnailManager::GetRepPlayGalleryItemCode() const {
    return _ctrlStatus == CtrlStatus::ReqPlayEvent ? _reqPlayItemCode : ItemCode::None;
}

}  // namespace Home::Gallery
