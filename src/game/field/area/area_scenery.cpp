#include "game/field/area/area_scenery.h"

#include "game/field/fld_stg_floating_control.h"
#include "game/system/objects/hierarchy_object_manager.h"

namespace FldStg::Common::Floating {

namespace HierarchyObjectManager = HierarchyObject::HierarchyObjectManager;

FldStgFloatingPlayENV& AreaScenery::AddAmbience(std::span<const kvatRsrc::RsrcWav::eID> sounds, float shortest_pause,
                                                float longest_pause) {
    sounds_.insert(sounds_.end(), sounds.begin(), sounds.end());
    ambiences_.push_back({engine::Make<FldStgFloatingPlayENV>(), shortest_pause, longest_pause});
    return *ambiences_.back().player;
}

void AreaScenery::ReqAddLoadResource(FldStgFloatingControl& area,
                                     std::span<const FldStgFloatingEffectPrm> effects) const {
    area.ReqAddLoadResource(sounds_);
    for (const FldStgFloatingEffectPrm& effect : effects) {
        area.ReqAddLoadResource(effect._PrefID);
    }
}

void AreaScenery::ShowEffects(std::span<const FldStgFloatingEffectPrm> effects, engine::SceneObject& camera) {
    for (const FldStgFloatingEffectPrm& effect : effects) {
        engine::SceneObject* object =
            HierarchyObjectManager::CreateSceneObject(effect._PrefID, Page::PageID::Stage, &camera);
        if (object != nullptr) {
            object->transform().SetLocalPosition(effect._LocalPos);
            object->transform().SetLocalRotation(engine::Quaternion::Euler(effect._LocalRot));
            effects_.emplace_back(object);
        }
    }
}

void AreaScenery::StartAmbience() {
    for (const Ambience& ambience : ambiences_) {
        ambience.player->StartUpSetting(ambience.shortest_pause, ambience.longest_pause);
    }
}

void AreaScenery::GameUpdate() {
    for (const Ambience& ambience : ambiences_) {
        ambience.player->GameUpdate();
    }
}

void AreaScenery::CallOnChageFloating() {
    for (const Ambience& ambience : ambiences_) {
        ambience.player->CallOnChageFloating();
    }
}

void AreaScenery::ActiveRelease() {
    for (const Ambience& ambience : ambiences_) {
        ambience.player->ActiveRelease();
    }
    for (const engine::Ref<engine::SceneObject>& effect : std::exchange(effects_, {})) {
        HierarchyObjectManager::DestroySceneObject(effect.get());
    }
}

}  // namespace FldStg::Common::Floating
