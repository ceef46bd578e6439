/*
 * Loads a canvas and a base with the boot resources and gives the rectangles of up to four bars to
 * the input manager. RegistReqLoadResources merely registers the two resources and a callback; the
 * objects are made when that callback runs at the end of the load.
 */
#include "game/system/cameras/off_screen_manager.h"

#include "catalogue/rsrc_template.h"
#include "engine/ui/layout_rect.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/resources/resident_resource_manager.h"
#include "middle/resource/resource_manager.h"

namespace Game::Common::OffScreen::OffScreenManager {

using HierarchyObject::HierarchyObjectManager::CreateSceneObject;
using kvatMiddle::ResourceManager::RegistCollectResource;
using kvatRsrc::RsrcTemplate::eID;
using Page::PageID;
namespace Resident = Resource::ResidentResouceManager;

namespace {

void OnEndResourceLoaded() {
    engine::SceneObject* canvas = CreateSceneObject(eID::prf30sysoffscreencvs, PageID::None);
    engine::SceneObject* base = CreateSceneObject(eID::prf30sysoffscreenbase, PageID::None, canvas);
    // Without a base there are no bars to register. A base that lacks one of the four names simply
    // registers fewer.
    if (base == nullptr) {
        return;
    }
    // Place and scale are reset, so the base follows its parent alone, whatever the template
    // carries.
    base->transform().SetLocalPosition({});
    base->transform().SetLocalScale(engine::Vector3::kOne);
    for (const char* side : {"top", "btm", "left", "right"}) {
        if (engine::SceneObject* bar = base->FindBelow(side)) {
            GameInputManager::RegistInputDataOffScreen(InputCheckData::ePRIORITY::OFFSCREEN, engine::ui::RectOf(*bar),
                                                       false);
        }
    }
}

}  // namespace

void RegistReqLoadResources() {
    RegistCollectResource(eID::prf30sysoffscreencvs, Resident::Tag::Boot);
    RegistCollectResource(eID::prf30sysoffscreenbase, Resident::Tag::Boot);
    Resident::AddLoadEndCallback(Resident::Tag::Boot, &OnEndResourceLoaded);
}

}  // namespace Game::Common::OffScreen::OffScreenManager
