/*
 * Gives the markers what little behaviour they need: a navigation surface on creation, names for
 * the approach modes, and the passing on of clip events.
 */
#include "game/field/objects/field_object_markers.h"

#include "engine/animation/animation_clip.h"
#include "engine/navigation/navigation.h"
#include "engine/scene/scene_object.h"

void FieldObjectNavMeshSurface::OnCreated() {
    object().GetOrAdd<engine::NavSurface>();
}

namespace {

constexpr engine::EnumName kModeNames[] = {{"NONE", 0}, {"POSROT", 1}, {"POS", 2}};
constexpr engine::EnumType kMode{"FiledObjectApproachPointBase.eMODE", kModeNames};

}  // namespace

const engine::EnumType& EnumTypeOf(FiledObjectApproachPointBase::eMODE) {
    return kMode;
}

void FieldObjectAnimControlEvent::OnClipEvent(const engine::ClipEvent& event) {
    // Events with another function name are ignored; of this one only the text goes on.
    if (event.function == "AnimCtrlEvent") {
        AnimCtrlEvent(event.text);
    }
}
