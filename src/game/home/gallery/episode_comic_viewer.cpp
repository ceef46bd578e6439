/*
 * Runs a small state machine for reading a comic: controls shown, moving out, gone, and moving
 * back. The early step sets up input that depends on the state and the main step reads it, so the
 * early step has to come first in a frame. The zoom scales the common root of the controls and
 * leaves the page picture, which lies outside that root, as it is. ReqStopEpisodeComic takes back
 * the input registration made in the constructor.
 */
#include "game/home/gallery/episode_comic_viewer.h"

#include <algorithm>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/run/clock.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace Home::Gallery {

using engine::SceneObject;
using engine::SpriteRenderer;
using engine::Vector3;
using enum kvatRsrc::RsrcTemplate::eID;
namespace GameInputManager = Game::Common::GameInputManager;
namespace ResourceManager = kvatMiddle::ResourceManager;

namespace {

constexpr auto kButtons = GameInputManager::ePRIORITY::GALLERY_BUTTON;
constexpr float UIOffSec = 0.15f;
constexpr Vector3 VecScaleUIOff{1.5f, 1.5f, 1.0f};  // so large that the controls lie beyond the screen's edges

}  // namespace

void EpisodeComicViewer::RegistLoadResources(GalleryItem::EpisodeComicCode comicID, engine::EnumKey tag) {
    const GalleryItem::EpisodeComicPrm& comic = GalleryItem::GetComic(comicID);
    ResourceManager::RegistCollectResource(comic._TexIDs, tag);
    ResourceManager::RegistCollectResource(
        std::array{comic._PrfID, prf1000combtnarrL, prf1000combtnarrR, prf0102galbtnzom, prf0102galnumpage,
                   prf0102galnumsla, prf0102galnumfntL, prf0102galnumfntR},
        tag);
}

// _maxPage is read through _epComicPrm, which is declared earlier in the class and is therefore
// already bound. No page sprite is set here, so the picture shows what its template carries until
// SendPage first runs.
EpisodeComicViewer::EpisodeComicViewer(HierarchyObject::HierarchyObjectGroup& hierGrp, SceneObject* objRoot,
                                       GalleryItem::EpisodeComicCode comicID)
    : _epComicPrm(GalleryItem::GetComic(comicID)),
      _btnCtrlL(kButtons),
      _btnCtrlR(kButtons),
      _btnCtrlOff(kButtons),
      _maxPage(static_cast<int>(_epComicPrm._SprIDs.size())) {
    _sprRenImg = hierGrp.CreateSceneObject(_epComicPrm._PrfID, objRoot)->Get<SpriteRenderer>();
    _objUIRoot = hierGrp.CreateSceneObject("UIRoot", objRoot);
    const auto control = [&](kvatRsrc::RsrcTemplate::eID id) {
        return hierGrp.CreateSceneObject(id, _objUIRoot.get());
    };
    _btnCtrlL.SetObject(control(prf1000combtnarrL));
    _btnCtrlR.SetObject(control(prf1000combtnarrR));
    control(prf0102galnumpage);
    control(prf0102galnumsla);
    _numObjNow.SetRenderers(control(prf0102galnumfntL)->Get<SpriteRenderer>());
    _numObjNow.SetNumber(_nowPage + 1);
    // The total stays the same for the whole comic, so this number object need not be kept once
    // its renderer is set.
    NumberFont::CmnNumberObject pages;
    pages.SetRenderers(control(prf0102galnumfntR)->Get<SpriteRenderer>());
    pages.SetNumber(_maxPage);
    _btnCtrlOff.SetObject(control(prf0102galbtnzom));

    // The arrows stay registered until ReqStopEpisodeComic, whereas the button that hides the
    // controls is set up frame by frame in EarlyProcEpisodeComic.
    _btnCtrlL.RegistInputCheck();
    _btnCtrlR.RegistInputCheck();
}

void EpisodeComicViewer::ReqStopEpisodeComic() {
    _btnCtrlL.RemoveInputCheck();
    _btnCtrlR.RemoveInputCheck();
}

void EpisodeComicViewer::EarlyProcEpisodeComic() {
    if (_ctrlStatus == CtrlStatus::UIOff) {
        _inputChkBtnBG = GameInputManager::SetInputData(GameInputManager::ePRIORITY::GALLERY_EPCOMIC_BGBUTTON);
    } else if (_ctrlStatus == CtrlStatus::UIOn) {
        _btnCtrlOff.SetInputCheck();
    }
}

void EpisodeComicViewer::ProcEpisodeComic() {
    _btnCtrlL.GameUpdate(true);
    _btnCtrlR.GameUpdate(true);
    _btnCtrlOff.GameUpdate(true);
    switch (_ctrlStatus) {
        case CtrlStatus::UIOn:
            // Button releases are acted on in this state alone, so an arrow let go during a zoom
            // turns no page.
            return WatchButtons();
        case CtrlStatus::UIOnToOff:
            return Zoom(Vector3::kOne, VecScaleUIOff, CtrlStatus::UIOff);
        case CtrlStatus::UIOff:
            if (GameInputManager::IsRelease(_inputChkBtnBG.get())) {
                BeginZoom(CtrlStatus::UIOffToOn);
            }
            return;
        case CtrlStatus::UIOffToOn:
            return Zoom(VecScaleUIOff, Vector3::kOne, CtrlStatus::UIOn);
    }
}

void EpisodeComicViewer::WatchButtons() {
    if (_btnCtrlOff._IsRelease) {
        BeginZoom(CtrlStatus::UIOnToOff);
    }
    if (_btnCtrlL._IsRelease || _btnCtrlR._IsRelease) {
        SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000secomsendpage);
        // Left wins if both arrows are released in the same frame.
        SendPage(_btnCtrlL._IsRelease ? -1 : +1);
    }
}

void EpisodeComicViewer::SendPage(int send) {
    // Adding _maxPage keeps the left side of % from going negative. With 5 pages, going back from
    // page 0 gives (0 - 1 + 5) % 5 = 4, and going on from page 4 gives (4 + 1 + 5) % 5 = 0.
    _nowPage = (_nowPage + send + _maxPage) % _maxPage;
    _sprRenImg->sprite = ResourceManager::GetLoadedResource(_epComicPrm._SprIDs[_nowPage]);
    _numObjNow.SetNumber(_nowPage + 1);
}

void EpisodeComicViewer::BeginZoom(CtrlStatus zoom) {
    _workTime = 0.0f;
    _ctrlStatus = zoom;
}

void EpisodeComicViewer::Zoom(const Vector3& from, const Vector3& to, CtrlStatus next) {
    // The clamp ends the zoom at exactly its target: frames of 0.06 s give 0.06, 0.12 and then
    // 0.15, not 0.18.
    _workTime = std::min(_workTime + engine::clock::FrameTime(), UIOffSec);
    _objUIRoot->transform().SetLocalScale(Slerp(from, to, _workTime / UIOffSec));
    // Comparing floats with == is sound here, because std::min returns UIOffSec itself once the
    // time is up.
    if (_workTime == UIOffSec) {
        _ctrlStatus = next;
    }
}

}  // namespace Home::Gallery
