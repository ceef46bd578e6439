/*
 * Shows album pictures in two sizes and tells when one is tapped. Both classes put the sprite on a
 * child of their object through PutPicture and ask the input manager about taps through checks
 * that their owner has them register and remove. What counts as new is looked up afresh on each
 * call, so a mark changes without being told.
 */
#include "game/worldmap/album/album_pictures.h"

#include "catalogue/rsrc_template.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/unlocks/achievement_manager.h"
#include "game/worldmap/album/album_catalog.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap::Album {

namespace GameInputManager = Game::Common::GameInputManager;
using GameInputManager::ePRIORITY;
using Template = kvatRsrc::RsrcTemplate::eID;

namespace {

// The template needs a child "photo" with a SpriteRenderer, and the picture's sprite has to be
// loaded by now.
void PutPicture(const engine::SceneObject& mount, AlbumContentID picture) {
    mount.GetBelow<engine::SpriteRenderer>("photo")->sprite =
        kvatMiddle::ResourceManager::GetLoadedResource(WorldMapCatalog::GetAlbumContent(picture)._SprID);
}

}  // namespace

std::vector<AlbumContentID> NewPictures() {
    return Achievement::AchievementManager::GetNewArrival<AlbumContentID>().value();
}

ThumbnailControl::ThumbnailControl(Type type, ThumbnailPos pos, HierarchyObject::HierarchyObjectGroup& hierGrp,
                                   engine::SceneObject* parObj)
    : _pos(pos) {
    // The place must have a template in this album; AlbumViewer skips those that are NONE.
    _obj = hierGrp.CreateSceneObject(GetAlbumTemplates(type).thumbnails.at(static_cast<std::size_t>(pos)), parObj);
    _objNewIcon = hierGrp.CreateSceneObject(
        pos == ThumbnailPos::Left ? Template::prf02albphotosmnnewver : Template::prf02albphotosmnnewhor, _obj.get());
}

void ThumbnailControl::SetPicuture(AlbumContentID contentID) {
    _ContentID = contentID;
    PutPicture(*_obj, contentID);
}

void ThumbnailControl::SetActive(bool flag) {
    _obj->SetActive(flag);
}

void ThumbnailControl::RegistIntputCheck() {
    _InputCheck =
        GameInputManager::RegistInputData2D(ePRIORITY::WORLDMAP_ALBUM_BUTTON, _obj->Get<engine::Collider2D>(), false);
}

void ThumbnailControl::RemoveInputCheck() {
    GameInputManager::RemoveInputData(_InputCheck.get());
}

bool ThumbnailControl::IsRelease() const {
    // The checks are registered for all places at once, whichever page is open, so a place that
    // ReqPage has switched off must be ruled out here.
    return _obj->IsActiveSelf() && GameInputManager::IsRelease(_InputCheck.get());
}

void ThumbnailControl::GameUpdate() {
    _objNewIcon->SetActive(engine::Contains(NewPictures(), _ContentID));
}

AlbumExpandViewer::AlbumExpandViewer(engine::SceneObject* obj) : _obj(obj) {
    _obj->SetActive(false);
}

void AlbumExpandViewer::Show(AlbumContentID pictCode) {
    PutPicture(*_obj, pictCode);
    _InputChkPict =
        GameInputManager::RegistInputData2D(ePRIORITY::WORLDMAP_ALBUMEX, _obj->Get<engine::Collider2D>(), false);
    // This second check has no collider: it takes the taps beside the picture, which put it away
    // as well.
    _InputChkMask = GameInputManager::RegistInputData(ePRIORITY::WORLDMAP_ALBUEXMMASK);
    _obj->SetActive(true);
}

// The owner calls this for both of its viewers, also for one that isn't shown.
void AlbumExpandViewer::Hide() {
    GameInputManager::RemoveInputData(_InputChkPict.get());
    GameInputManager::RemoveInputData(_InputChkMask.get());
    _obj->SetActive(false);
}

bool AlbumExpandViewer::IsRelease() const {
    return GameInputManager::IsRelease(_InputChkPict.get()) || GameInputManager::IsRelease(_InputChkMask.get());
}

}  // namespace WorldMap::Album
