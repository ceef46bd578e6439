/*
 * Holds the one registered StageMarkerService in a Ref, which Set replaces and Get hands out as a
 * plain pointer.
 */
#include "game/system/timeline/stage_marker_service.h"

#include "engine/base/run_static.h"

namespace {

engine::RunStatic<engine::Ref<StageMarkerService>> s_stage;

}  // namespace

StageMarkerService* StageMarkerService::Get() {
    return s_stage->get();
}

void StageMarkerService::Set(StageMarkerService* service) {
    *s_stage = service;
}
