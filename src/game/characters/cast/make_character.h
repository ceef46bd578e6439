#pragma once

#include <span>

#include "catalogue/ids.h"
#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_base_control.h"

// How the cast comes to life: each class gives its animations and the assets that it needs.

using CastAnimations = std::span<const AnimClipPackSetInfo>;
using CastResources = std::span<const engine::EnumKey>;

// Into what the stage loads.
void AddResources(FldStgMapControl* mapCtrl, CastResources resources);
void AddClipFiles(FldStgMapControl* mapCtrl, CastAnimations animations);  // with their bodies' clips

void CheckClips(const engine::SceneObject& character, CastAnimations animations);  // in a stage all are loaded

template <class T>
T* MakeCharacter(engine::SceneObject* object, CastAnimations animations) {
    CheckClips(*object, animations);
    T* character = object->Add<T>();
    character->_SetAnimClipPackSetList(animations);
    return character;
}

// A copy of a loaded template; none when it isn't loaded.
template <class T>
T* MakeCharacter(kvatRsrc::RsrcTemplate::eID id, float height, float radius, CastAnimations animations) {
    engine::SceneObject* object = scr_CharaBaseControl::_Instantiate(id, height, radius);
    return object != nullptr ? MakeCharacter<T>(object, animations) : nullptr;
}

// Something that stands in a loaded scene already; none when that isn't loaded. It is active only while it is set up,
// if it was hidden before.
engine::SceneObject* BeginSetUpInScene(kvatRsrc::RsrcHieTemplate::eID id, float height, float radius, bool& was_active);

template <class T>
T* MakeCharacter(kvatRsrc::RsrcHieTemplate::eID id, float height, float radius, CastAnimations animations) {
    bool was_active = false;
    engine::SceneObject* object = BeginSetUpInScene(id, height, radius, was_active);
    if (object == nullptr) {
        return nullptr;
    }
    T* character = MakeCharacter<T>(object, animations);
    object->SetActive(was_active);
    return character;
}
