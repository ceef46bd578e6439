#include "engine/run/run.h"

#include "engine/animation/animation.h"
#include "engine/assets/assets.h"
#include "engine/audio/audio.h"
#include "engine/base/run_static.h"
#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/physics3d/physics3d.h"
#include "engine/picture/picture.h"
#include "engine/run/clock.h"
#include "engine/run/engine_components.h"
#include "engine/run/wait.h"
#include "engine/scene/scene.h"
#include "engine/storage/store.h"
#include "engine/timeline/timeline.h"
#include "engine/ui/ui.h"
#include "engine/video/video.h"

namespace engine {

constexpr int kStepsBetweenFlushes = 5 * clock::kStepsPerSecond;

Run::Run() {
    OpenRunStatics();
    RegisterEngineComponents();
}

Run::~Run() {
    TaskFrame::DestroyAll();
    world::CloseAllScenes();
    TaskFrame::DestroyAll();  // what destroy hooks have started
    storage::FlushWhatFailed();
    CloseRunStatics();
}

void Run::Step(Drawing drawing) {
    // Time and input stand still for the whole frame.
    clock::Advance();
    input::BeginFrame();

    // Whoever has waited goes on.
    assets::FinishLoads();
    device::DeliverAnswers();
    ResumeWaitingTasks();

    physics3d::Step();
    ui::DispatchPointerEvents();

    // The game: its frame driver first.
    world::RunFrameHooks();

    // Poses: the later writer wins, so timelines come after state machines.
    animation::StepAnimators();
    timeline::StepTimelines();
    video::StepVideos();
    audio::StepSounds();

    // The game places what must follow those poses.
    world::RunLateHooks();
    world::DestroyMarked();

    if (clock::FrameCount() % kStepsBetweenFlushes == 0) {
        storage::FlushWhatFailed();
    }
    if (drawing == Drawing::On) {
        picture::DrawFrame();
    }
    ResumeAtEndOfFrame();
}

}  // namespace engine
