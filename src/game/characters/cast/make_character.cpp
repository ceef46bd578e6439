/*
 * Queues what the cast needs for a stage, checks later that the clips came, and readies objects
 * that stand in a loaded scene. Both Add functions have to run before the stage loads, as
 * CheckClips and BeginSetUpInScene only look up what is there. A missing clip is reported but
 * doesn't stop the character from being made; a missing scene object does.
 */
#include "game/characters/cast/make_character.h"

#include <algorithm>

#include "catalogue/rsrc_animclip.h"
#include "catalogue/rsrc_hie_template.h"
#include "engine/base/log.h"
#include "game/field/fld_stg_map_control.h"
#include "middle/resource/resource_manager.h"

void AddResources(FldStgMapControl* mapCtrl, CastResources resources) {
    for (const engine::EnumKey id : resources) {
        mapCtrl->ReqAddLoadResource(id);
    }
}

// A clip is loaded by way of its file, found by the guid. Two clips of one file queue it twice.
void AddClipFiles(FldStgMapControl* mapCtrl, CastAnimations animations) {
    for (const AnimClipPackSetInfo& row : animations) {
        for (const AnimClipPackSetInfo::ClipSetting& setting : row.m_ClipList) {
            mapCtrl->ReqAddLoadResource(kvatRsrc::FindAsset(GetGuid(setting.m_AnimClipRsrcId)));
        }
    }
}

// Without any clip an animation would last for 100 seconds. Of a walk and a run one may be missing: some never walk.
void CheckClips(const engine::SceneObject& character, CastAnimations animations) {
    if (FldStgMapControl::MyInstance() == nullptr) {
        return;  // at home they are loaded by who plays them
    }
    const auto is_loaded = [](const AnimClipPackSetInfo::ClipSetting& clip) { return clip.Clip() != nullptr; };
    for (const AnimClipPackSetInfo& row : animations) {
        if (std::ranges::none_of(row.m_ClipList, is_loaded)) {
            engine::ReportError(character.name() + " lacks " +
                                engine::EnumKey(row.m_ClipList.front().m_AnimClipRsrcId).ToString() +
                                ": call ReqAddResources of its class");
            return;
        }
    }
}

engine::SceneObject* BeginSetUpInScene(kvatRsrc::RsrcHieTemplate::eID id, float height, float radius,
                                       bool& was_active) {
    engine::SceneObject* object = kvatMiddle::ResourceManager::GetLoadedResource(id);
    if (object == nullptr) {
        engine::ReportError(engine::EnumKey(id).ToString() + " is to be a person, and is in no scene that is loaded");
        return nullptr;
    }
    // Read before SetActive(true) overwrites it; the caller puts the object back to this state
    // once the component is in place.
    was_active = object->IsActiveSelf();
    object->SetActive(true);
    scr_CharaBaseControl::_TemplateInitSetting(object, height, radius);
    return object;
}
