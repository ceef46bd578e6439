#include "game/worldmap/events/event_view_skip_button.h"

#include "catalogue/rsrc_template.h"
#include "game/system/objects/hierarchy_object_manager.h"

namespace WorldMap {

using HierarchyObject::HierarchyObjectManager::CreateSceneObject;
using Template = kvatRsrc::RsrcTemplate::eID;

void EventViewSkipBtnCtrl::SetupAfterResouceLoaded() {
    _objWindow = CreateSceneObject(Template::prf1000combtnskippup, Page::PageID::WorldMap);
    _posWindw = _objWindow->transform().Position();
    _objFullScrn = CreateSceneObject(Template::prf1000combtnskipfull, Page::PageID::WorldMap);
    const engine::Vector3 place = _objFullScrn->transform().LocalPosition();
    _objFullScrn->transform().SetLocalPosition({place.x, place.y, -1.6f});
    _objFullScrn->SetActive(false);
    _btnCtrl.SetObject(_objWindow.get());
    _btnCtrl.SetActive(false);
}

void EventViewSkipBtnCtrl::ReqShow(EventViewType view) {
    if (view == EventViewType::Window) {
        _btnCtrl.SetObject(_objWindow.get());
        _btnCtrl.SetPosition(_posWindw);
    } else {
        _btnCtrl.SetObject(_objFullScrn.get());
    }
    _btnCtrl.SetActive(true);
    _btnCtrl.RegistInputCheck();
}

void EventViewSkipBtnCtrl::ReqHide() {
    _btnCtrl.RemoveInputCheck();
    _btnCtrl.SetActive(false);
}

}  // namespace WorldMap
