#pragma once

#include <array>

#include "game/worldmap/album/album_viewer.h"

namespace WorldMap::Album {

// The two album buttons on the map, and the album that is out. The page decides whether a tapped button counts:
//
//     if (album.ReqOpenType() != Type::None) album.ReqShowAlbum(album.ReqOpenType());
//     ...  while album.IsShowing(), the album has all touches
class AlbumControl {
public:
    using Type = Album::Type;

    static void RegistLoadResources(engine::EnumKey tag);
    void SettingAfterResourceLoad(HierarchyObject::HierarchyObjectGroup& hierGrp);
    void RegistInputCheck();
    void RemoveInputCheck();
    void GameUpdate();
    void CleanUp();

    Type ReqOpenType() const { return _ReqOpenType; }  // whose button was tapped in this frame
    void ReqShowAlbum(Type openType);
    bool IsShowing() const { return _nowActiveViewer != nullptr; }  // until it has been put away altogether

    void SetActiveButton(bool flagMago, bool flagGrandFather);
    void ReqFadeOutButton();
    void ReqFadeInButton();

private:
    enum class CtrlStatus { IdleBtn, AlbumShowing, AlbumShow, AlbumHiding, FadeOuting, FadeOut, FadeIninig };

    struct Book {
        Type type;
        Game::Common::ButtonControl button{Game::Common::InputCheckData::ePRIORITY::WORLDMAP_BUTTON};
        engine::Ref<engine::SpriteRenderer> new_mark{};
        engine::Owned<AlbumViewer> viewer{};
    };

    Book& BookOf(Type type) { return _books.at(static_cast<std::size_t>(type)); }
    void WatchButtons();
    void ReqHideAlbum();
    void FadeButtons(bool is_done, CtrlStatus next);

    CtrlStatus _ctrlStatus = CtrlStatus::IdleBtn;
    Type _ReqOpenType = Type::None;
    std::array<Book, 2> _books{{{Type::Mago}, {Type::GrandFather}}};
    engine::Ref<AlbumViewer> _nowActiveViewer;
    engine::Ref<Game::Common::InputCheckData> _inputChkAlbumMask;   // a tap beside the album puts it away
    SystemFade::FadeTimer _fade{AlbumViewer::kFadeSeconds, false};  // of the buttons
};

}  // namespace WorldMap::Album
