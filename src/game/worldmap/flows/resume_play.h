#pragma once

#include "game/worldmap/flows/map_flow.h"

namespace WorldMap {

// The map while a stage is in progress: the black cat waits where it lies, and its bubble offers to go on with the
// stage or to begin it again.
class ResumePlay final : public MapFlow {
public:
    using MapFlow::MapFlow;

private:
    enum class CtrlParam {
        Start,
        Arriving,
        Playing,
        AlbumShow,
        StartStagePopup,
        ReStartStageCheckPopup,
    };

    void Step(Page::PageDefine::Status pageStatus) override;
    void SetTheScene();
    void ReqStartResumePlay();
    void WaitForTouch();
    void WaitForChoice();
    void WaitForConfirmation();
    void BackToMap();
    void LeaveForStage(Outcome outcome);

    CtrlParam _step = CtrlParam::Start;
};

}  // namespace WorldMap
