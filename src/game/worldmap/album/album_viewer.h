#pragma once

#include <array>
#include <vector>

#include "game/system/fades/fade_timer.h"
#include "game/system/input/button_control.h"
#include "game/worldmap/album/album_pictures.h"

namespace WorldMap::Album {

// One photo album. It comes closed; a tap on the cover opens it, arrows turn its pages, and a tap on a picture
// enlarges that. The two albums differ in their templates only: see album_catalog.cpp.
class AlbumViewer final : public engine::Tracked {
public:
    using Page = Album::Page;
    using ThumbnailPos = Album::ThumbnailPos;

    static constexpr float kFadeSeconds = 0.3f;

    static void RegistLoadResources(engine::EnumKey tag);

    AlbumViewer(Type type, HierarchyObject::HierarchyObjectGroup& hierGrp, engine::SceneObject* parObj);

    void Show();
    void Hide();  // saves which pictures have been seen
    void GameUpdate();
    void CleanUp();

    bool IsFading() const { return _ctrlStatus == CtrlStatus::FadeIning || _ctrlStatus == CtrlStatus::FadeOuting; }
    bool IsReqHide() const { return _btnClose._IsRelease; }

private:
    using ePRIORITY = Game::Common::InputCheckData::ePRIORITY;
    enum class CtrlStatus { Hide, FadeIning, Show, FadeOuting, ShowExpand };

    std::array<Game::Common::ButtonControl*, 4> Buttons();
    void RemoveInputChecks();

    void Browse();
    void Enlarge(AlbumContentID picture);
    void WatchEnlarged();
    void ApplyFade();

    void ReqOpen();
    void ReqClose(bool isPlaySE);
    void SetOpened(bool is_opened);
    void SendPage(int send);
    void ReqPage(Page page);

    Type _type;
    CtrlStatus _ctrlStatus = CtrlStatus::Hide;
    SystemFade::FadeTimer _fade{kFadeSeconds, false};

    std::vector<AlbumContentID> _pictures;  // those that are unlocked
    Page _firstPage = Page::_01_02;         // that has one
    Page _lastPage = Page::_01_02;
    Page _nowPage = Page::_01_02;

    engine::Ref<engine::SceneObject> _objRoot;
    engine::Ref<engine::SceneObject> _objBase;
    engine::Ref<engine::SceneObject> _objClose;  // the cover
    engine::Ref<engine::SceneObject> _objOpen;
    engine::Ref<Game::Common::InputCheckData> _inputChkBase;  // keeps taps from putting the album away
    engine::Ref<Game::Common::InputCheckData> _inputChkClose;
    std::vector<engine::Ref<engine::SpriteRenderer>> _sprRenders;

    std::vector<ThumbnailControl> _thumbCtrls;
    AlbumExpandViewer _exViewerHori;
    AlbumExpandViewer _exViewerVer;

    Game::Common::CloseButtonControl _btnClose{ePRIORITY::WORLDMAP_ALBUM_BUTTON};
    Game::Common::BackButtonControl _btnBack{ePRIORITY::WORLDMAP_ALBUM_BUTTON_BACK};
    Game::Common::ButtonControl _btnCtrlArrowL{ePRIORITY::WORLDMAP_ALBUM_BUTTON};
    Game::Common::ButtonControl _btnCtrlArrowR{ePRIORITY::WORLDMAP_ALBUM_BUTTON};
};

}  // namespace WorldMap::Album
