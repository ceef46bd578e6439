#pragma once

#include <vector>

#include "engine/base/tracked.h"
#include "game/worldmap/world_map_catalog.h"

// The two ways in which an album shows a picture: small on its page, and enlarged.

namespace engine {
class SceneObject;
}
namespace Game::Common {
class InputCheckData;
}
namespace HierarchyObject {
class HierarchyObjectGroup;
}

namespace WorldMap::Album {

using WorldMapCatalog::AlbumContentID;

std::vector<AlbumContentID> NewPictures();  // of both albums: those that have never been enlarged

// One place on the opened book.
class ThumbnailControl {
public:
    ThumbnailControl(Type type, ThumbnailPos pos, HierarchyObject::HierarchyObjectGroup& hierGrp,
                     engine::SceneObject* parObj);

    ThumbnailPos Pos() const { return _pos; }
    AlbumContentID ContentID() const { return _ContentID; }
    void SetPicuture(AlbumContentID contentID);
    void SetActive(bool flag);

    void RegistIntputCheck();
    void RemoveInputCheck();
    bool IsRelease() const;

    void GameUpdate();  // the new mark follows the picture

private:
    ThumbnailPos _pos;
    AlbumContentID _ContentID{};
    engine::Ref<engine::SceneObject> _obj;
    engine::Ref<engine::SceneObject> _objNewIcon;
    engine::Ref<Game::Common::InputCheckData> _InputCheck;
};

// The enlarged picture. While it is shown, a tap anywhere is meant for it.
class AlbumExpandViewer {
public:
    explicit AlbumExpandViewer(engine::SceneObject* obj);

    void Show(AlbumContentID pictCode);
    void Hide();
    bool IsRelease() const;

private:
    engine::Ref<engine::SceneObject> _obj;
    engine::Ref<Game::Common::InputCheckData> _InputChkPict;
    engine::Ref<Game::Common::InputCheckData> _InputChkMask;
};

}  // namespace WorldMap::Album
