/*
 * Builds one photo album and lets the player leaf through it. Show registers the input checks and
 * starts a fade; GameUpdate then leads through browsing and enlarging, and Hide takes the checks
 * away and fades out. The cover and the opened book are two objects of which SetOpened shows one,
 * and ReqPage fills the places of the opened book from the unlocked pictures. The closing button
 * isn't acted on here: the owner reads IsReqHide and calls Hide.
 */
#include "game/worldmap/album/album_viewer.h"

#include <algorithm>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "game/save/save_data_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "game/worldmap/album/album_catalog.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap::Album {

using Analytics::AnalyticsBase::AnalyticsEvent;
using Analytics::AnalyticsBase::AnalyticsID;
using Game::Common::ButtonControl;
using kvatMiddle::ResourceManager::RegistCollectResource;
using WorldMapCatalog::GetAlbumContent;
using Sheet = kvatRsrc::RsrcPng::eID;
using Sound = kvatRsrc::RsrcWav::eID;
using Template = kvatRsrc::RsrcTemplate::eID;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

// Unlocked pictures come for both albums together, so those of the other one are dropped.
std::vector<AlbumContentID> UnlockedPicturesOf(Type album) {
    auto pictures = Achievement::AchievementManager::GetUnlock<AlbumContentID>();
    std::erase_if(pictures, [album](AlbumContentID picture) { return GetAlbumContent(picture)._Type != album; });
    return pictures;
}

Page PageOf(AlbumContentID picture) {
    return GetAlbumContent(picture)._Page;
}

}  // namespace

// Static, and for both albums at once, because it has to run before a viewer can be constructed.
void AlbumViewer::RegistLoadResources(engine::EnumKey tag) {
    for (const Type type : {Type::Mago, Type::GrandFather}) {
        const AlbumTemplates& book = GetAlbumTemplates(type);
        RegistCollectResource(std::array{book.base, book.cover, book.opened, book.zoomHorizontal, book.zoomVertical},
                              tag);
        for (const Template thumbnail : book.thumbnails) {
            if (thumbnail != Template::NONE) {
                RegistCollectResource(thumbnail, tag);
            }
        }
    }
    // EnumKey lets templates, sheets and sounds stand in one list.
    const engine::EnumKey shared[] = {
        Template::prf02albphotosmnnewver,
        Template::prf02albphotosmnnewhor,
        Template::prf02albbtncls,
        Template::prf02albbtnback,
        Template::prf02albbtnarrL,
        Template::prf02albbtnarrR,
        Sheet::spr02albpho00,
        Sheet::spr02albpho2000,
        Sheet::spr02albpho2100,
        Sheet::spr02albpho2200,
        Sound::snd1000secomopnbook,
        Sound::snd0105sepstsel,
    };
    RegistCollectResource(shared, tag);
}

// The unlocked pictures are read once, here, so one that is unlocked later doesn't appear in this
// viewer. _objRoot is declared before the two enlarged viewers and thus initialised before them,
// which they need as their parent.
AlbumViewer::AlbumViewer(Type type, HierarchyObject::HierarchyObjectGroup& hierGrp, engine::SceneObject* parObj)
    : _type(type),
      _pictures(UnlockedPicturesOf(type)),
      _objRoot(hierGrp.CreateSceneObject("Viewer", parObj)),
      _exViewerHori(hierGrp.CreateSceneObject(GetAlbumTemplates(type).zoomHorizontal, _objRoot.get())),
      _exViewerVer(hierGrp.CreateSceneObject(GetAlbumTemplates(type).zoomVertical, _objRoot.get())) {
    const AlbumTemplates& book = GetAlbumTemplates(_type);
    const auto create = [&](Template id) { return hierGrp.CreateSceneObject(id, _objRoot.get()); };
    _objBase = create(book.base);
    _objClose = create(book.cover);
    _objOpen = create(book.opened);
    for (std::size_t place = 0; place < book.thumbnails.size(); ++place) {
        // Mago gets five controls and GrandFather six. Each keeps its ThumbnailPos, as its index
        // in _thumbCtrls needn't match once a place is left out.
        if (book.thumbnails[place] != Template::NONE) {
            _thumbCtrls.emplace_back(_type, static_cast<ThumbnailPos>(place), hierGrp, _objOpen.get());
        }
    }
    _btnBack.SetObject(create(Template::prf02albbtnback));
    _btnClose.SetObject(create(Template::prf02albbtncls));
    _btnCtrlArrowL.SetObject(create(Template::prf02albbtnarrL));
    _btnCtrlArrowR.SetObject(create(Template::prf02albbtnarrR));

    // With pictures on _03_04 and _09_10 only, these become the first and last page. Without
    // pictures both stay _01_02, so the book opens on an empty page with no arrows.
    if (!_pictures.empty()) {
        const auto [first, last] = std::ranges::minmax(_pictures, {}, PageOf);
        _firstPage = PageOf(first);
        _lastPage = PageOf(last);
    }
    // Has to follow the creation of all objects: a sprite added below the root later on would not
    // fade with the album.
    for (engine::SpriteRenderer* sprite : _objRoot->GetAllInTree<engine::SpriteRenderer>()) {
        _sprRenders.emplace_back(sprite);
    }
    _objRoot->SetActive(false);
}

// Registering, updating and removing all go through this list, so a further button has to be added
// here to work at all.
std::array<ButtonControl*, 4> AlbumViewer::Buttons() {
    return {&_btnClose, &_btnBack, &_btnCtrlArrowL, &_btnCtrlArrowR};
}

void AlbumViewer::Show() {
    _inputChkBase =
        GameInputManager::RegistInputData2D(ePRIORITY::WORLDMAP_ALBUM, _objBase->Get<engine::Collider2D>(), false);
    _inputChkClose =
        GameInputManager::RegistInputData2D(ePRIORITY::WORLDMAP_ALBUM, _objClose->Get<engine::Collider2D>(), false);
    std::ranges::for_each(_thumbCtrls, &ThumbnailControl::RegistIntputCheck);
    std::ranges::for_each(Buttons(), &ButtonControl::RegistInputCheck);
    // Puts the cover back without a sound, as the book may have been left open the last time.
    ReqClose(false);
    _objRoot->SetActive(true);
    _fade.SetShown(false);
    // Written at once, so the sprites don't appear for a moment with the alpha they had before.
    ApplyFade();
    _ctrlStatus = CtrlStatus::FadeIning;
    AnalyticsEvent(AnalyticsID::open_album);
}

void AlbumViewer::Hide() {
    // The checks go before the fade, so that taps on a vanishing album don't count. The root stays
    // active until GameUpdate has finished the fade.
    RemoveInputChecks();
    _ctrlStatus = CtrlStatus::FadeOuting;
    // Enlarge only sets the open status of a picture; it is saved here, once for the whole visit.
    SaveData::SaveDataManager::Save();
}

void AlbumViewer::CleanUp() {
    RemoveInputChecks();
    std::ranges::for_each(Buttons(), &ButtonControl::CleanUp);
}

void AlbumViewer::RemoveInputChecks() {
    GameInputManager::RemoveInputData(_inputChkBase.get());
    GameInputManager::RemoveInputData(_inputChkClose.get());
    std::ranges::for_each(_thumbCtrls, &ThumbnailControl::RemoveInputCheck);
    std::ranges::for_each(Buttons(), &ButtonControl::RemoveInputCheck);
    // An enlarged picture has checks of its own, which Hide removes.
    _exViewerHori.Hide();
    _exViewerVer.Hide();
}

void AlbumViewer::GameUpdate() {
    // Comes before the switch, since Browse and WatchEnlarged read _IsRelease of this frame.
    for (ButtonControl* button : Buttons()) {
        button->GameUpdate(true);
    }
    switch (_ctrlStatus) {
        case CtrlStatus::Hide:
            return;
        case CtrlStatus::FadeIning:
            if (_fade.FadeIn()) {
                _ctrlStatus = CtrlStatus::Show;
            }
            break;
        case CtrlStatus::Show:
            Browse();
            break;
        case CtrlStatus::ShowExpand:
            WatchEnlarged();
            break;
        case CtrlStatus::FadeOuting:
            if (_fade.FadeOut()) {
                // Only now, as the sprites must stay visible while they fade.
                _objRoot->SetActive(false);
                _ctrlStatus = CtrlStatus::Hide;
            }
            break;
    }
    ApplyFade();
    std::ranges::for_each(_thumbCtrls, &ThumbnailControl::GameUpdate);
}

void AlbumViewer::ApplyFade() {
    for (const auto& sprite : _sprRenders) {
        // Only the alpha is touched, so tinted sprites keep their colour.
        sprite->color.a = _fade.Alpha();
    }
}

void AlbumViewer::Browse() {
    if (GameInputManager::IsRelease(_inputChkClose.get())) {
        ReqOpen();
    }
    if (_btnBack._IsRelease) {
        ReqClose(true);
    }
    if (_btnCtrlArrowL._IsRelease) {
        SendPage(-1);
    }
    if (_btnCtrlArrowR._IsRelease) {
        SendPage(1);
    }
    // If several places are released in one frame, the first in the order of ThumbnailPos is
    // taken.
    const auto tapped = std::ranges::find_if(_thumbCtrls, &ThumbnailControl::IsRelease);
    if (tapped != _thumbCtrls.end()) {
        Enlarge(tapped->ContentID());
    }
}

void AlbumViewer::Enlarge(AlbumContentID picture) {
    SoundManager::PlaySE(Sound::snd0105sepstsel);
    (GetAlbumContent(picture)._Pos == ThumbnailPos::Left ? _exViewerVer : _exViewerHori).Show(picture);
    AnalyticsEvent(AnalyticsID::extend_album);
    // From here on NewPictures leaves this picture out, so its mark and perhaps the one on the map
    // button go out.
    Achievement::AchievementManager::SetOpenStatus(picture, Achievement::eOpenStatus::OPEN);
    _ctrlStatus = CtrlStatus::ShowExpand;
}

void AlbumViewer::WatchEnlarged() {
    if (_btnBack._IsRelease) {
        // The back button skips a step: it puts the picture away and closes the book too. A tap on
        // or beside the picture leads back to the same page.
        ReqClose(true);
    } else if (!_exViewerHori.IsRelease() && !_exViewerVer.IsRelease()) {
        return;
    }
    _exViewerHori.Hide();
    _exViewerVer.Hide();
    _ctrlStatus = CtrlStatus::Show;
}

void AlbumViewer::ReqOpen() {
    // Must precede ReqPage, because SetOpened hides both arrows and ReqPage shows those that are
    // needed.
    SetOpened(true);
    SoundManager::PlaySE(Sound::snd1000secomopnbook);
    ReqPage(_firstPage);
}

void AlbumViewer::ReqClose(bool isPlaySE) {
    SetOpened(false);
    if (isPlaySE) {
        SoundManager::PlaySE(Sound::snd1000secomopnbook);
    }
}

void AlbumViewer::SetOpened(bool is_opened) {
    _objClose->SetActive(!is_opened);
    _btnClose.SetActive(!is_opened);
    _objOpen->SetActive(is_opened);
    _btnBack.SetActive(is_opened);
    _btnCtrlArrowL.SetActive(false);
    _btnCtrlArrowR.SetActive(false);
}

void AlbumViewer::SendPage(int send) {
    SoundManager::PlaySE(Sound::snd1000secomsendpage);
    // From _03_04, value 1, a send of 1 gives 2, _05_06. A step past _lastPage is held there.
    // Pages between the first and the last are not skipped when they have no picture; they come up
    // empty.
    ReqPage(std::clamp(static_cast<Page>(static_cast<int>(_nowPage) + send), Page::_01_02, _lastPage));
}

void AlbumViewer::ReqPage(Page page) {
    _nowPage = page;
    for (ThumbnailControl& thumbnail : _thumbCtrls) {
        // Page and place must both match. A page whose one picture is at Left shows that place and
        // switches the others off.
        const auto picture = std::ranges::find_if(_pictures, [&](AlbumContentID id) {
            return PageOf(id) == page && GetAlbumContent(id)._Pos == thumbnail.Pos();
        });
        thumbnail.SetActive(picture != _pictures.end());
        if (picture != _pictures.end()) {
            thumbnail.SetPicuture(*picture);
        }
    }
    // On _firstPage there is no way back and on _lastPage none onward; if the two are the same,
    // neither arrow shows.
    _btnCtrlArrowL.SetActive(page > _firstPage);
    _btnCtrlArrowR.SetActive(page != _lastPage);
}

}  // namespace WorldMap::Album
