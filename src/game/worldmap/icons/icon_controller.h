#pragma once

#include <span>

#include "engine/base/enum_key.h"
#include "engine/scene/scene_object.h"
#include "game/worldmap/events/world_map_event_data.h"

namespace HierarchyObject {
class HierarchyObjectGroup;
}

namespace WorldMap {

// Somebody or some place on the map. Speech bubbles hang below its child "emo", and are hidden with it.
class IconController {
public:
    engine::SceneObject* Obj() const { return _obj.get(); }
    engine::SceneObject* EmoObj() const { return _emoObj.get(); }

protected:
    void SetObj(engine::SceneObject* obj);

private:
    engine::Ref<engine::SceneObject> _obj;
    engine::Ref<engine::SceneObject> _emoObj;
};

// One of those that the state of the map lists.
class EventIconController final : public IconController {
public:
    EventIconController(EventIconCode iconCode, engine::SceneObject* obj) : IconCode(iconCode) { SetObj(obj); }

    EventIconCode IconCode;
};

// Carries the bubble that leads home.
class HomeIconController final : public IconController {
public:
    static void RegistLoadResources(engine::EnumKey tag);
    void CreateObject(HierarchyObject::HierarchyObjectGroup& hierGrp, engine::SceneObject* parObj);
};

// The player's own icon, which jumps to whoever is visited.
class PlayCharIconController {
public:
    void StartUp(engine::SceneObject* iconObj, std::span<const MapIcon> posList);

    void ReqMov(EventIconCode targetIconCode);  // it stays when that icon has no place for it
    engine::Vector3 GetPos() const { return _iconObj->transform().Position(); }

private:
    engine::Ref<engine::SceneObject> _iconObj;
    std::span<const MapIcon> _posList;
};

}  // namespace WorldMap
