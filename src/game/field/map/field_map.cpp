#include "game/field/map/field_map.h"

#include "catalogue/rsrc_template.h"
#include "engine/base/log.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/system/layers.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/objects/show_part.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Common::FieldMap {

using engine::SceneObject;
using kvatRsrc::RsrcTemplate::eID::prf0300icnchrbht;
using kvatRsrc::RsrcTemplate::eID::prf0300icnchrmgo;
namespace HierarchyObjectManager = HierarchyObject::HierarchyObjectManager;

namespace {

SceneObject* Loaded(kvatRsrc::RsrcHieTemplate::eID id) {
    return IsSomething(id) ? kvatMiddle::ResourceManager::GetLoadedResource(id) : nullptr;
}

}  // namespace

void FldStgFieldMapIconControl::ResourceLoad(FldStgMapControl& mapCtrl) {
    mapCtrl.ReqAddLoadResource({prf0300icnchrbht, prf0300icnchrmgo});
}

void FldStgFieldMapIconControl::SetIconType(IconType iconType) {
    HierarchyObjectManager::DestroySceneObject(_iconObj.get());
    _iconObj = HierarchyObjectManager::CreateSceneObject(
        iconType == IconType::Mago ? prf0300icnchrmgo : prf0300icnchrbht, Page::PageID::Stage);
    _iconObj->SetLayerInTree(Layer::k2D);
    SetParent(_objParent.get());
}

void FldStgFieldMapIconControl::SetEnable(bool flag) {
    _active = flag;
    _iconObj->SetActive(_active && _objParent);
}

void FldStgFieldMapIconControl::SetParent(SceneObject* objParent) {
    _objParent = objParent;
    _iconObj->SetParent(objParent);
    _iconObj->transform().SetLocalPosition({});
    SetEnable(_active);
}

FldStgFieldMapControl::FldStgFieldMapControl(FldStgMapControl* parentMapCtrl, kvatRsrc::RsrcScene::eID scnID,
                                             ObjectID rootObjID, std::span<const ObjectID> iconPlaceObjIDs)
    : _parentMapCtrl(parentMapCtrl),
      _scnID(scnID),
      _rootObjID(rootObjID),
      _iconPlaceObjIDs(iconPlaceObjIDs.begin(), iconPlaceObjIDs.end()) {}

void FldStgFieldMapControl::ResourceLoad() {
    map().ReqAddLoadResource(_scnID);
    FldStgFieldMapIconControl::ResourceLoad(map());
}

void FldStgFieldMapControl::LoadedAfterSetting() {
    const FldStgFloatingControl* unlisted = map()._ReqGetFloatingCtrl(static_cast<int>(_iconPlaceObjIDs.size()));
    if (unlisted != nullptr && unlisted->IsOnFieldMap()) {
        engine::ReportError("The world's kPlacesOnMap has no place for area " + std::to_string(unlisted->id().Index()));
    }
    _objRoot = Loaded(_rootObjID);
    if (_objRoot) {
        _objRoot->SetLayerInTree(Layer::k2D);
    }
    LocalLoadedAfterSetting();
    _iconCtrl.SetIconType(IconType::BlackCat);
    _iconCtrl.SetParent(root());
    SetEnable(false);
}

void FldStgFieldMapControl::SetEnable(bool flag) {
    if (_objRoot) {
        _objRoot->SetActive(flag);
    }
    const auto area = static_cast<std::size_t>(map().GetNowActiveFloatingID().Index());
    if (flag && area < _iconPlaceObjIDs.size()) {
        _iconCtrl.SetParent(Loaded(_iconPlaceObjIDs[area]));
    }
    LocalSetIconEnable(flag && _isIconActive);
}

void FldStgFieldMapControl::SetIconPlace(FloatingID area, ObjectID place) {
    _iconPlaceObjIDs.at(static_cast<std::size_t>(area.Index())) = place;
}

void FldStgFieldMapControl::SetIconActive(bool flag) {
    _isIconActive = flag;
    LocalSetIconEnable(flag);
}

void FldStgFieldMapControl::LocalSetIconEnable(bool flag) {
    _iconCtrl.SetEnable(flag);
    for (const ObjectID id : _iconPlaceObjIDs) {
        if (const SceneObject* place = Loaded(id)) {
            HierarchyObject::ShowPart(*place, "prf_03_00_icn_name_map", flag);
        }
    }
}

}  // namespace FldStg::Common::FieldMap
