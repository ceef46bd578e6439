/*
 * Runs the gallery page of one doll, moving between choosing a thumbnail and watching an item. The
 * thumbnail manager reports the chosen item, the event viewer prepares and shows it, and this
 * class changes from one to the other while the screen is fully white. Loading comes in two steps:
 * the first fixes the doll and registers what it needs, and the second builds the scene from the
 * loaded resources. Each frame updates the helpers before the state is handled, so decisions rest
 * on their results from that same frame.
 */
#include "game/home/gallery/gallery_controller.h"

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "game/home/gallery/doll.h"
#include "game/home/gallery/event_viewer.h"
#include "game/home/gallery/gallery_set_up_prm.h"
#include "game/home/gallery/thumbnail_manager.h"
#include "game/save/save_data_manager.h"
#include "game/save/unlock_sections.h"
#include "game/system/analytics/analytics_base.h"
#include "game/unlocks/achievement_manager.h"
#include "middle/resource/resource_manager.h"

namespace Home::Gallery {

using engine::SceneObject;
using kvatMiddle::ResourceManager::GetLoadedResource;
using SystemFade::FadeScreenClient;
using Template = kvatRsrc::RsrcTemplate::eID;
namespace SaveDataManager = SaveData::SaveDataManager;

GalleryController::GalleryController(PageID page)
    : PageContorller(page), _backBtnCtrl(Game::Common::InputCheckData::ePRIORITY::GALLERY_BUTTON) {}
// Defined here, where the types of both owned helpers are complete.
GalleryController::~GalleryController() = default;

void GalleryController::SettingBeforeResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& setUpPrm) {
    // The cast gives null both for missing parameters and for those of another page, and in either
    // case the page falls back to RedObasan.
    const auto* prm = dynamic_cast<const GallerySetUpPrm*>(setUpPrm.get());
    _dollID = prm != nullptr ? prm->_DollID : Game::Common::GameDefine::DollID::RedObasan;

    // _dollID must be settled by now, since the doll's texture here and its items below depend on
    // it.
    RegistCollectResources({Template::prf0102galbg1, Template::prf0102galcvs, Template::prf0102galsmn,
                            Doll::GetDollRsrc(_dollID)._IconTexID, kvatRsrc::RsrcPng::eID::spr0102gal00,
                            Template::prf0102galdoll, Template::prf1000combtnback});
    ThumbnailManager::RegistLoadResources(MyPage());
    EventViewer::RegistLoadResources(GalleryItem::GetDollItems(_dollID), MyPage());
}

void GalleryController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) {
    HierarchyObject::HierarchyObjectGroup& group = HierObjGrp();
    SceneObject* root = group.CreateSceneObject("SelItemRoot");
    group.CreateSceneObject(Template::prf0102galbg1, root);
    SceneObject* canvas = group.CreateSceneObject(Template::prf0102galcvs, root);
    ShowDoll(canvas);
    // The manager gets the same item list that was registered for loading, so its thumbnails stand
    // for items whose resources were requested.
    _thumbMngr = engine::Make<ThumbnailManager>(GalleryItem::GetDollItems(_dollID), group,
                                                *group.CreateSceneObject(Template::prf0102galsmn, canvas));
    _backBtnCtrl.SetObject(group.CreateSceneObject(Template::prf1000combtnback, root));
    _objSelItemRoot = root;
    _eventViewer = engine::Make<EventViewer>(group);
    SetUpFlatCamera();
    ReqChangeStatus(CtrlStatus::SelectItem);
}

// The images are told apart by object name, so renaming "doll" or "sdw" in the template would
// leave that image with its old sprite. Images with other names are left alone.
void GalleryController::ShowDoll(SceneObject* canvas) {
    const Doll::DollRsrcPrm& pictures = Doll::GetDollRsrc(_dollID);
    const SceneObject* doll = HierObjGrp().CreateSceneObject(Template::prf0102galdoll, canvas);
    for (auto* image : doll->GetAllInTree<engine::ui::Image>()) {
        if (image->ObjectName() == "doll") {
            image->sprite = GetLoadedResource(pictures._IconSprID);
        } else if (image->ObjectName() == "sdw") {
            image->sprite = GetLoadedResource(pictures._ShadowSprID);
        }
    }
}

void GalleryController::CallOnFirstFrame() {
    _thumbMngr->ReqStartSelectItem();
}

void GalleryController::CleanUp() {
    _thumbMngr = nullptr;
    _eventViewer = nullptr;
}

void GalleryController::GameEarlyUpdate(Status /*pageStatus*/) {
    _thumbMngr->GameEarlyUpdate();
    _eventViewer->GameEarlyUpdate();
}

void GalleryController::GameUpdate(Status /*pageStatus*/) {
    _thumbMngr->GameUpdate();
    _eventViewer->GameUpdate();
    _backBtnCtrl.GameUpdate(true);
    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::SelectItem:
            return SelectItem();
        case CtrlStatus::StartPlayEventFadeOuting:
            return WaitForItem();
        case CtrlStatus::PlayEvent:
            return WaitForEnd();
        case CtrlStatus::EndPlayEventFadeIning:
            return ReturnToThumbnails();
        // The page change has been requested, so nothing more is started from here.
        case CtrlStatus::ToDollHouse:
            return;
    }
}

void GalleryController::SelectItem() {
    // The back button is checked first and wins if a thumbnail is chosen in the same frame.
    if (_backBtnCtrl._IsRelease) {
        ReqNextPage(PageID::DollHouse, std::make_shared<GallerySetUpPrm>(_dollID), ChangeType::Fade);
        ReqChangeStatus(CtrlStatus::ToDollHouse);
    } else if (const ItemCode item = _thumbMngr->GetRepPlayGalleryItemCode(); item != ItemCode::None) {
        // Preparing starts together with the fade, so loading time is partly hidden by it.
        _eventViewer->ReqPrepare(item);
        _fadeScrnClient.KickFadeOut(FadeScreenClient::eFadeColor::White);
        ReqChangeStatus(CtrlStatus::StartPlayEventFadeOuting);
    }
}

void GalleryController::WaitForItem() {
    // The fade to white is already under way, so no second one is kicked. ReturnToThumbnails waits
    // for it to finish and then cleans up as after a normal item.
    if (_eventViewer->IsEnd()) {
        return ReqChangeStatus(CtrlStatus::EndPlayEventFadeIning);  // it has failed, and stays unseen
    }
    // Both conditions are needed, and either may come first: a slow video keeps the screen white,
    // and a quick picture waits for the fade.
    if (!IsScreenWhite() || !_eventViewer->IsPrepared()) {
        return;
    }
    _thumbMngr->ReqPlay();
    _eventViewer->ReqPlay();
    // Hidden while the screen is white, so the player doesn't see the thumbnails vanish. The event
    // viewer's objects aren't below this root and stay visible.
    _objSelItemRoot->SetActive(false);
    Analytics::AnalyticsBase::AnalyticsEvent(Analytics::AnalyticsBase::AnalyticsID::watch_gallery);
    MarkAsViewed();
    _fadeScrnClient.KickFadeIn();
    ReqChangeStatus(CtrlStatus::PlayEvent);
}

// Must run between ReqPrepare and ReqStop, because ReqStop resets the item code to None. The flags
// are changed in a local copy, so they have to be set back before Save for the change to be
// stored.
void GalleryController::MarkAsViewed() const {
    const ItemCode item = _eventViewer->PlayItemCode();
    SaveData::GalleryData saved = SaveDataManager::GetGalleryData();
    // The item code is the index into the flags, so changing the order of the codes would change
    // what existing saves mean.
    saved.IsUnlockFlags.at(static_cast<std::size_t>(item)) = true;
    SaveDataManager::SetGalleryData(saved);
    Achievement::AchievementManager::SetOpenStatus(item, Achievement::eOpenStatus::OPEN);
    SaveDataManager::Save();
}

void GalleryController::WaitForEnd() {
    if (_eventViewer->IsEnd()) {
        _fadeScrnClient.KickFadeOut(FadeScreenClient::eFadeColor::White);
        ReqChangeStatus(CtrlStatus::EndPlayEventFadeIning);
    }
}

// Reached after a normal end and after a failed preparation. In the second case the thumbnails
// were never hidden, and showing them again changes nothing.
void GalleryController::ReturnToThumbnails() {
    if (IsScreenWhite()) {
        _thumbMngr->ReqStartSelectItem();
        _eventViewer->ReqStop();
        _objSelItemRoot->SetActive(true);
        _fadeScrnClient.KickFadeIn();
        ReqChangeStatus(CtrlStatus::SelectItem);
    }
}

bool GalleryController::IsScreenWhite() const {
    // True only once the fade out is complete and held; a fade still running doesn't count, so
    // scene changes wait for full cover.
    return _fadeScrnClient.GetFadeStatus() == SystemFade::eFadeStatus::FadeOutHOLD;
}

}  // namespace Home::Gallery
