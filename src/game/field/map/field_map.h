#pragma once

#include <span>
#include <vector>

#include "catalogue/ids.h"
#include "engine/base/tracked.h"

namespace engine {
class SceneObject;
}
class FldStgMapControl;
class FloatingID;

namespace FldStg::Common::FieldMap {

// The face that shows on the map where the player is.
class FldStgFieldMapIconControl {
public:
    enum class IconType { BlackCat, Mago };

    static void ResourceLoad(FldStgMapControl& mapCtrl);
    void SetIconType(IconType iconType);
    void SetEnable(bool flag);  // it is never seen without a place
    void SetParent(engine::SceneObject* objParent);

private:
    bool _active = false;
    engine::Ref<engine::SceneObject> _objParent;
    engine::Ref<engine::SceneObject> _iconObj;
};

// The overview of a world that the Map button shows. Most worlds need no class of their own for it:
//
//     m_FieldMapCtrl = engine::Make<FldStgFieldMapControl>(this, Scene::scn...map, Object::..._map, kPlacesOnMap);
//
// One whose picture follows the story overrides SetEnable.
class FldStgFieldMapControl : public engine::Tracked {
public:
    using IconType = FldStgFieldMapIconControl::IconType;
    using ObjectID = kvatRsrc::RsrcHieTemplate::eID;

    // The places are a table: for each area the object on which the face stands, or NONE.
    FldStgFieldMapControl(FldStgMapControl* parentMapCtrl, kvatRsrc::RsrcScene::eID scnID, ObjectID rootObjID,
                          std::span<const ObjectID> iconPlaceObjIDs);

    void SetIconType(IconType type) { _iconCtrl.SetIconType(type); }

    void ResourceLoad();
    void LoadedAfterSetting();
    virtual void SetEnable(bool flag);
    void SetIconActive(bool flag);  // the face and the areas' names

protected:
    virtual void LocalLoadedAfterSetting() {}

    void SetIconPlace(FloatingID area, ObjectID place);  // of an area that travels

    FldStgMapControl& map() const { return *_parentMapCtrl; }
    engine::SceneObject* root() const { return _objRoot.get(); }

private:
    void LocalSetIconEnable(bool flag);

    const engine::Ref<FldStgMapControl> _parentMapCtrl;
    const kvatRsrc::RsrcScene::eID _scnID;
    const ObjectID _rootObjID;
    std::vector<ObjectID> _iconPlaceObjIDs;
    engine::Ref<engine::SceneObject> _objRoot;
    FldStgFieldMapIconControl _iconCtrl;
    bool _isIconActive = true;
};

}  // namespace FldStg::Common::FieldMap
