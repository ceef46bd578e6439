#pragma once

#include "engine/base/callback.h"
#include "engine/base/task.h"
#include "game/field/map/map_types.h"
#include "game/system/stage_id.h"

class FldStgPlayableDirector;

// The top of a running stage, which the stage page talks to: makes the world's map control and the timeline player,
// loads the one, and steps both.
class FldStgMasterControl final : public engine::Tracked {
public:
    using eStageID = ::eStageID;

    FldStgMasterControl();
    ~FldStgMasterControl() override;

    // For a world that is in the list. Nothing below is called before its end.
    engine::Task<> _ReqLoadCreate(eStageID stgID, FldStg::Map::FldStgMapStartUpPrm startUpPrm,
                                  engine::Callback<void(FldStg::Map::eEndFldStgCode)> onEnd);
    FldStgMapControl& m_NowMapControl() const { return *m_Map; }

    bool IsEnableStartPlay() const;
    void EndStartFade();
    void ReqShowFloatingName();  // until it is hidden

    void _GameEarlyUpdate();
    void _GameUpdate();
    void _AfterGameUpdate();
    void _LateUpdate();
    void _CleanUp();

private:
    engine::Owned<FldStgMapControl> m_Map;
    engine::Owned<FldStgPlayableDirector> m_FldStgPlaybleDirector;
};
