#include "game/field/timeline/own_timeline.h"

#include <stdexcept>

#include "engine/run/wait.h"
#include "engine/scene/scene_object.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/zoom/kit/prop.h"

namespace Zoom {

namespace {

engine::Task<> PlayToItsEnd(engine::Ref<engine::SceneObject> timeline) {
    timeline->SetActive(true);  // a hidden one would never end
    FldStgPlayableDirector::Create(timeline.get());
    do {
        co_await engine::NextFrame();
    } while (timeline && !FldStgPlayableDirector::IsPlayEnd(timeline.get()));
}

}  // namespace

engine::Task<> PlayOwnTimeline(const Prop& part, std::string_view name) {
    engine::SceneObject* timeline = part.object().FindBelow(name);
    if (timeline == nullptr) {
        throw std::logic_error(part.object().name() + " has no timeline " + std::string(name));
    }
    // The test scene of the close-ups has no stage, and so nobody who plays timelines.
    return FldStgMapControl::MyInstance() != nullptr ? PlayToItsEnd(timeline) : engine::Task<>();
}

}  // namespace Zoom
