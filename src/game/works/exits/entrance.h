#pragma once

#include "game/field/fld_stg_floating_control.h"
#include "game/works/everyday/zoom_gimmick.h"

// The hall in which the later worlds begin and end: a picture to step into, and a gate with three lamps.

namespace FldStg::Entrance {

// A world's hall adds its scene, its points and its works. The gate's close-up comes with this base.
class FldStgFloating_Entrance : public FldStgFloatingControl {
public:
    FldStgFloating_Entrance(FldStgMapControl* map, const FloatingLIST_I& row);
};

// She steps into the picture, and comes out in the world's first area.
class FSCW_GimickStartEventCommonCtrl : public Common::Gimmick {
public:
    struct Setup {
        Common::ObjectID targetObjectID;
        Common::TimelineID targetTL;
        FloatingID area;
        eAreaPointID point;
    };
    FSCW_GimickStartEventCommonCtrl(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

protected:
    void InitializeSetting() override { m_targetObject = AddActionObject(m_setup.targetObjectID); }
    void ControlUpdate() override;

private:
    Task<> StepIn();

    Setup m_setup;
    engine::Ref<FldStgActionObject> m_targetObject;
    bool m_isFinish = false;
};

// When she is back from the world, a last timeline ends the stage as cleared.
class FSCW_GimickEndEventCommonCtrl : public Common::Gimmick {
public:
    struct Setup {
        Common::TimelineID targetTL;
        Common::Milestone when;
    };
    FSCW_GimickEndEventCommonCtrl(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

protected:
    void ControlUpdate() override;

private:
    Task<> EndStage();

    Setup m_setup;
    bool m_isFinish = false;
};

// Which of the gate's lamps burn: left, centre and right.
struct BlockadeLamps {
    bool isClearST7 = false;
    bool isClearST8 = false;
    bool isClearST10 = false;
};

// The gate. It opens only with all three lamps; the world's FinishEvent then leads on.
class GimickCommonZoomBlockadeDoor : public Common::Implement::GimickZoomCommonCtrl {
public:
    struct Setup {
        Common::ObjectID objID;
        Common::TimelineID tlID = kNoTimeline;
        BlockadeLamps lamps = {};
    };
    GimickCommonZoomBlockadeDoor(FldStgFloatingControl* area, const Setup& setup);

protected:
    void ActionTouchPoint() override;

private:
    BlockadeLamps m_lamps;
};

}  // namespace FldStg::Entrance
