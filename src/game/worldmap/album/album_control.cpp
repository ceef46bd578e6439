/*
 * Runs the album buttons of the map and the viewer behind each of them as one state machine,
 * stepped by GameUpdate. A tap is only reported through _ReqOpenType; the caller answers with
 * ReqShowAlbum, and from then on the status follows the viewer's own fades until the album is
 * gone. The buttons fade in and out through the same status, so a fade of the buttons and an open
 * album exclude each other. SettingAfterResourceLoad has to come before the rest, since it makes
 * the viewers and button objects.
 */
#include "game/worldmap/album/album_control.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/picture/sprite_renderer.h"
#include "game/menu/menu_button_manager.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap::Album {

using Menu::MenuButtonManager::MainMenuType;
using Template = kvatRsrc::RsrcTemplate::eID;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

constexpr std::array kButtons = {Template::prf1001mnualbum, Template::prf1001mnualbum2};  // by Type
// ReqShowAlbum disables these and ReqHideAlbum enables the same list, so the two stay in balance.
constexpr MainMenuType kGreyedBehindAnAlbum[] = {MainMenuType::Menu, MainMenuType::Gacha, MainMenuType::TV};

// NewPictures covers both albums, so each picture is mapped to its album first; one new picture is
// enough.
bool IsNeedNewIcon(Type type) {
    return engine::Contains(NewPictures(), type,
                            [](AlbumContentID picture) { return WorldMapCatalog::GetAlbumContent(picture)._Type; });
}

}  // namespace

void AlbumControl::RegistLoadResources(engine::EnumKey tag) {
    kvatMiddle::ResourceManager::RegistCollectResource(kButtons, tag);
    AlbumViewer::RegistLoadResources(tag);
}

void AlbumControl::SettingAfterResourceLoad(HierarchyObject::HierarchyObjectGroup& hierGrp) {
    engine::SceneObject* root = hierGrp.CreateSceneObject("WorldMap.Album.AlbumControl");
    for (Book& book : _books) {
        book.viewer = engine::Make<AlbumViewer>(book.type, hierGrp, root);
        book.button.SetObject(hierGrp.CreateSceneObject(kButtons.at(static_cast<std::size_t>(book.type)), root));
        // The mark hangs below the button's object, so its position is an offset from the button
        // and it is hidden along with it.
        engine::SceneObject* mark = hierGrp.CreateSceneObject(Template::prf1000comicnnewobj, book.button._Obj.get());
        mark->transform().SetLocalPosition({-0.245f, 0.261f, -0.1f});
        book.new_mark = mark->Get<engine::SpriteRenderer>();
    }
    // Both buttons stay hidden until the owner turns them on with SetActiveButton.
    SetActiveButton(false, false);
}

void AlbumControl::RegistInputCheck() {
    for (Book& book : _books) {
        book.button.RegistInputCheck();
    }
}

void AlbumControl::RemoveInputCheck() {
    for (Book& book : _books) {
        book.button.RemoveInputCheck();
    }
}

void AlbumControl::CleanUp() {
    GameInputManager::RemoveInputData(_inputChkAlbumMask.get());
    for (Book& book : _books) {
        book.viewer->CleanUp();
    }
}

void AlbumControl::GameUpdate() {
    // A tap is reported for one frame only, so the caller has to read ReqOpenType between this
    // update and the next.
    _ReqOpenType = Type::None;
    switch (_ctrlStatus) {
        case CtrlStatus::IdleBtn:
            WatchButtons();
            break;
        case CtrlStatus::AlbumShowing:
            // The viewers are updated after this switch, so the end of a fade is noticed here one
            // frame later.
            if (!_nowActiveViewer->IsFading()) {
                _ctrlStatus = CtrlStatus::AlbumShow;
            }
            break;
        case CtrlStatus::AlbumShow:
            if (GameInputManager::IsRelease(_inputChkAlbumMask.get()) || _nowActiveViewer->IsReqHide()) {
                ReqHideAlbum();
            }
            break;
        case CtrlStatus::AlbumHiding:
            if (!_nowActiveViewer->IsFading()) {
                // IsShowing turns false here and not in ReqHideAlbum, so the album keeps the
                // touches until it has faded out.
                _nowActiveViewer = nullptr;
                _ctrlStatus = CtrlStatus::IdleBtn;
            }
            break;
        case CtrlStatus::FadeOuting:
            FadeButtons(_fade.FadeOut(), CtrlStatus::FadeOut);
            break;
        case CtrlStatus::FadeOut:
            break;
        case CtrlStatus::FadeIninig:
            FadeButtons(_fade.FadeIn(), CtrlStatus::IdleBtn);
            break;
    }
    // Both viewers are stepped, the hidden one too. The mark goes out once the last new picture of
    // its album has been enlarged.
    for (Book& book : _books) {
        book.viewer->GameUpdate();
        book.new_mark->object().SetActive(IsNeedNewIcon(book.type));
    }
}

void AlbumControl::WatchButtons() {
    for (Book& book : _books) {
        book.button.GameUpdate(true);
        if (book.button._IsRelease) {
            SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000secomswitching);
            _ReqOpenType = book.type;
            // One tap per frame: if both buttons are released at once, the first book, Mago, wins.
            return;
        }
    }
}

// Needs a real album: None is -1, which becomes a huge index in BookOf, and at() throws.
void AlbumControl::ReqShowAlbum(Type openType) {
    _inputChkAlbumMask = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::WORLDMAP_ALBUMMASK);
    _nowActiveViewer = BookOf(openType).viewer.get();
    _nowActiveViewer->Show();
    _ctrlStatus = CtrlStatus::AlbumShowing;
    for (const MainMenuType button : kGreyedBehindAnAlbum) {
        Menu::MenuButtonManager::DisableFunction(button, true);
    }
}

void AlbumControl::ReqHideAlbum() {
    GameInputManager::RemoveInputData(_inputChkAlbumMask.get());
    // _nowActiveViewer is kept, because AlbumHiding still has to ask it whether the fade is over.
    _nowActiveViewer->Hide();
    for (const MainMenuType button : kGreyedBehindAnAlbum) {
        Menu::MenuButtonManager::EnableFunction(button);
    }
    _ctrlStatus = CtrlStatus::AlbumHiding;
}

void AlbumControl::SetActiveButton(bool flagMago, bool flagGrandFather) {
    BookOf(Type::Mago).button.SetActive(flagMago);
    BookOf(Type::GrandFather).button.SetActive(flagGrandFather);
}

void AlbumControl::ReqFadeOutButton() {
    // Dropped in any other status, so an album that is out isn't cut off from its state machine.
    if (_ctrlStatus == CtrlStatus::IdleBtn) {
        _ctrlStatus = CtrlStatus::FadeOuting;
    }
}

// Also while they are still on their way out: an event whose video fails is over sooner than they are gone.
void AlbumControl::ReqFadeInButton() {
    if (_ctrlStatus == CtrlStatus::FadeOut || _ctrlStatus == CtrlStatus::FadeOuting) {
        _ctrlStatus = CtrlStatus::FadeIninig;
    }
}

// The caller steps _fade while working out is_done, so Alpha() is already this frame's. The colour
// is written before the status changes, which gives the last step of the fade its final value too.
void AlbumControl::FadeButtons(bool is_done, CtrlStatus next) {
    const engine::Color color{1.0f, 1.0f, 1.0f, _fade.Alpha()};
    for (Book& book : _books) {
        book.button.SetColor(color);
        book.new_mark->color = color;
    }
    if (is_done) {
        _ctrlStatus = next;
    }
}

}  // namespace WorldMap::Album
