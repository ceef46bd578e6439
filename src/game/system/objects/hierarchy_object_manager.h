#pragma once

#include <string>

#include "catalogue/ids.h"
#include "engine/scene/scene_object.h"
#include "game/system/pages/page_define.h"

// Every object that the game makes while it runs belongs to a page, and goes when that page is cleaned up. Objects of
// page None stay until somebody destroys them:
//
//     SceneObject* hand = HierarchyObjectManager::CreateSceneObject(kvatRsrc::RsrcTemplate::eID::prf..., page);

namespace engine {
class Scene;
}

namespace HierarchyObject {

class HierarchyObjectGroup;

namespace HierarchyObjectManager {

using engine::SceneObject;
using Page::PageID;

void Initialize(engine::Scene* scene);

// A copy of a loaded template, called like the template; none when it isn't loaded. Without a parent it lands below
// the manager's own object.
SceneObject* CreateSceneObject(kvatRsrc::RsrcTemplate::eID id, PageID page, SceneObject* parent = nullptr);
SceneObject* CreateSceneObject(kvatRsrc::DevTemplate::eID id, PageID page, SceneObject* parent = nullptr);
SceneObject* CreateSceneObject(const SceneObject* original, PageID page, SceneObject* parent = nullptr);
// An empty object, at the origin of the world.
SceneObject* CreateSceneObject(std::string name, PageID page, SceneObject* parent = nullptr);

HierarchyObjectGroup* CreateGroup(std::string name, PageID page);

// At the end of the frame. Objects that weren't made here stay.
void DestroySceneObject(const SceneObject* object);
// Everything of the page, at once, newest first.
void CleanUp(PageID page);

}  // namespace HierarchyObjectManager

}  // namespace HierarchyObject
