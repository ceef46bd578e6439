#include "game/worlds/green/shadow_pict/demonstration.h"

#include "game/field/timeline/own_timeline.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Green::ShadowPict {

namespace {

enum class Part { Base };

constexpr Slot kParts[] = {Slot(Part::Base, prf0305quesdwdemo)};

}  // namespace

ZoomDemoMovieCtrl::ZoomDemoMovieCtrl() : CloseUp(kParts) {}

Task<> ZoomDemoMovieCtrl::Demonstrate() {
    co_await engine::NextFrame();  // the window is open
    co_await Zoom::PlayOwnTimeline(The(Part::Base), "tl_03_05_que_sde_19_01_demo_tl");
    SetZoomContentStatus(eZoomContentStatus::FinishWait);
    ZoomContentResult = eZoomContentResult::Success;
}

}  // namespace FldStg::Green::ShadowPict
