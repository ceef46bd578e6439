#include "game/field/objects/field_object_markers.h"

#include "engine/animation/animation_clip.h"

void FieldObjectAnimControlEvent::OnClipEvent(const engine::ClipEvent& event) {
    if (event.function == "AnimCtrlEvent") {
        AnimCtrlEvent(event.text);
    }
}
