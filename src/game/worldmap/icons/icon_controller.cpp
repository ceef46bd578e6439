/*
 * Ties icons to their scene objects: fetches the child for the bubbles, creates the home icon, and
 * moves the player's icon to a listed place.
 */
#include "game/worldmap/icons/icon_controller.h"

#include "catalogue/rsrc_template.h"
#include "engine/base/lists.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "middle/resource/resource_manager.h"

namespace WorldMap {

using kvatRsrc::RsrcTemplate::eID::prf02icncom;

void IconController::SetObj(engine::SceneObject* obj) {
    _obj = obj;
    // `obj` is used at once, so it can't be null.
    _emoObj = obj->FindChild("emo");
}

void HomeIconController::RegistLoadResources(engine::EnumKey tag) {
    kvatMiddle::ResourceManager::RegistCollectResource(prf02icncom, tag);
}

void HomeIconController::CreateObject(HierarchyObject::HierarchyObjectGroup& hierGrp, engine::SceneObject* parObj) {
    SetObj(hierGrp.CreateSceneObject(prf02icncom, parObj));
    Obj()->transform().SetLocalPosition({0.55f, 3.235f, -0.1f});
}

void PlayCharIconController::StartUp(engine::SceneObject* iconObj, std::span<const MapIcon> posList) {
    _iconObj = iconObj;
    // Only a view of the list is kept, so the list has to outlive this controller.
    _posList = posList;
}

void PlayCharIconController::ReqMov(EventIconCode targetIconCode) {
    const MapIcon* target = engine::FindIn(_posList, targetIconCode, &MapIcon::icon);
    if (target != nullptr && target->player_position) {
        // The place is relative to the parent, so it fits however far the map has been dragged.
        _iconObj->transform().SetLocalPosition(*target->player_position);
    }
}

}  // namespace WorldMap
