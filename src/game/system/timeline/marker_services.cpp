/*
 * Keeps the one registered service of each kind for the markers to find. A later Set replaces the
 * earlier service, and Get answers null while none is set.
 */
#include "game/system/timeline/marker_services.h"

#include "engine/base/run_static.h"

namespace {

engine::RunStatic<engine::Ref<StageMarkerService>> s_stage;
engine::RunStatic<engine::Ref<SoundMarkerService>> s_sound;

}  // namespace

StageMarkerService* StageMarkerService::Get() {
    return s_stage->get();
}

void StageMarkerService::Set(StageMarkerService* service) {
    *s_stage = service;
}

SoundMarkerService* SoundMarkerService::Get() {
    return s_sound->get();
}

void SoundMarkerService::Set(SoundMarkerService* service) {
    *s_sound = service;
}
