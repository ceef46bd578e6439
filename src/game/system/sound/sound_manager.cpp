/*
 * Sorts the game's sounds into groups and hands them to the base class for playing. The calls here
 * mostly choose the group, the loop flag and the fade time. The sound of a scene object is first
 * turned into the id of its clip, so that starting and stopping go by the same id. Each group's
 * players are set up in Initialize, which CreateSoundManagerObj calls on the new object.
 */
#include "game/system/sound/sound_manager.h"

#include <utility>

#include "catalogue/rsrc_wav.h"
#include "engine/base/log.h"
#include "engine/scene/scene_object.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/running_game.h"
#include "middle/resource/resource_manager.h"

namespace {

// None unless the object has a source with a clip.
engine::AudioSource* SourceOf(const engine::SceneObject* object) {
    // A source without a clip counts as none, so PlayObject and StopObject can dereference the
    // clip without a check.
    engine::AudioSource* source = object != nullptr ? object->Get<engine::AudioSource>() : nullptr;
    return source != nullptr && source->clip() != nullptr ? source : nullptr;
}

}  // namespace

void SoundManager::CreateSoundManagerObj() {
    HierarchyObject::HierarchyObjectGroup* group =
        HierarchyObject::HierarchyObjectManager::CreateGroup("SoundManager", Page::PageID::None);
    SceneObject* object = group->CreateSceneObject("SoundManager");
    object->Add<SoundManager>()->Initialize();
    SetAudioListener(object);
}

void SoundManager::Initialize() {
    const auto pool = [](eGROUP group, int players) {
        return kvatMiddle::SoundPlayerManager::BuilderData{static_cast<int>(group), players};
    };
    // The second number is the group's count of players: two for music, which leaves room for a
    // cross-fade, and 32 for effects.
    Setup({pool(eGROUP::BGM, 2), pool(eGROUP::ENV, 2), pool(eGROUP::SE, 32), pool(eGROUP::VOICE, 1),
           pool(eGROUP::MOVIE, 2)});
    SoundManagerBase::Initialize();
}

void SoundManager::PlayBGM(eID id) {
    Play(eGROUP::BGM, id, true);
}

void SoundManager::PlayBGM(eID id, bool isLoop, EndEvent endEvent, float fadeinTime) {
    Play(eGROUP::BGM, id, isLoop, std::move(endEvent), fadeinTime);
}

void SoundManager::PlayENV(eID id, float time) {
    Play(eGROUP::ENV, id, true, time);
}

void SoundManager::PlayENV(eID id, bool isLoop, EndEvent endEvent, float time) {
    Play(eGROUP::ENV, id, isLoop, std::move(endEvent), time);
}

void SoundManager::PlaySE(eID id, EndEvent endEvent) {
    Play(eGROUP::SE, id, false, std::move(endEvent));
}

void SoundManager::PlayListedSE(eID id, bool isLoop) {
    // A sound that isn't loaded is reported and still passed on to PlaySE. NONE isn't reported.
    if (id != eID::NONE && kvatMiddle::ResourceManager::GetLoadedResource(id) == nullptr) {
        engine::ReportError(engine::EnumKey(id).ToString() +
                            " isn't loaded: the list of the work or close-up that plays it lacks it");
    }
    PlaySE(id, isLoop);
}

void SoundManager::SetVolumeSE(float volume, float time) {
    SetVolume(eGROUP::SE, volume, time);
    SetVolume(eGROUP::VOICE, volume, time);
}

void SoundManager::SetVolumeBGMs(float volume, float time) {
    SetVolumeBGM(volume, time);
    SetVolumeENV(volume, time);
    SetVolumeMovieBGM(volume, time);
}

float SoundManager::GetDefBgmVol() {
    return RunningGame::MusicVolume();
}

void SoundManager::PlayObject(eGROUP group, const SceneObject* object) {
    if (engine::AudioSource* source = SourceOf(object)) {
        kvatMiddle::SoundPlayer::Param param;
        param.m_AudioSource = source;
        param.m_IsLoop = source->loops;
        param.m_eID = GetEnum(*source->clip());
        Play(group, param);
    }
}

void SoundManager::StopObject(eGROUP group, const SceneObject* object, float time) {
    if (const engine::AudioSource* source = SourceOf(object)) {
        // Stops by group and clip id, not by object: two objects with the same clip aren't told
        // apart, and the id is that of the clip the source has now.
        Stop(group, GetEnum(*source->clip()), time);
    }
}
