#pragma once

#include "engine/picture/sprite_renderer.h"
#include "game/home/gallery/gallery_item.h"
#include "game/system/input/button_control.h"
#include "game/system/number_font.h"
#include "game/system/objects/hierarchy_object_group.h"

namespace Home::Gallery {

// A comic, page by page and round again. One button moves the controls out of the screen; a tap brings them back.
class EpisodeComicViewer final : public engine::Tracked {
public:
    static void RegistLoadResources(GalleryItem::EpisodeComicCode comicID, engine::EnumKey tag);

    // What it makes lies below `objRoot`, and goes with that.
    EpisodeComicViewer(HierarchyObject::HierarchyObjectGroup& hierGrp, engine::SceneObject* objRoot,
                       GalleryItem::EpisodeComicCode comicID);

    void EarlyProcEpisodeComic();
    void ProcEpisodeComic();
    void ReqStopEpisodeComic();

private:
    enum class CtrlStatus { UIOn, UIOnToOff, UIOff, UIOffToOn };

    void WatchButtons();
    void SendPage(int send);
    void BeginZoom(CtrlStatus zoom);
    void Zoom(const engine::Vector3& from, const engine::Vector3& to, CtrlStatus next);

    const GalleryItem::EpisodeComicPrm& _epComicPrm;
    CtrlStatus _ctrlStatus = CtrlStatus::UIOn;
    engine::Ref<engine::SceneObject> _objUIRoot;
    engine::Ref<engine::SpriteRenderer> _sprRenImg;
    Game::Common::ButtonControl _btnCtrlL;
    Game::Common::ButtonControl _btnCtrlR;
    Game::Common::ButtonControl _btnCtrlOff;
    engine::Ref<Game::Common::InputCheckData> _inputChkBtnBG;
    NumberFont::CmnNumberObject _numObjNow;
    int _nowPage = 0;
    int _maxPage;
    float _workTime = 0.0f;  // into the zoom
};

}  // namespace Home::Gallery
