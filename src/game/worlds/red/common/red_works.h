#pragma once

#include "game/works/cats/moya.h"
#include "game/works/works.h"

// The works that several of this world's areas declare.

namespace FldStg::Red {

// A food box with a piece of the door in it. One touch opens it, a second takes the piece.
class FSCW_GimickFoodBoxCommonCtrl final : public Gimmick {
public:
    struct Setup {
        ObjectID boxObjID;
        ObjectID itemObjID;
        TimelineID tlID;
        eItemID itemID;
        Milestone when;
        Milestone opened;
        Milestone taken;
    };
    FSCW_GimickFoodBoxCommonCtrl(FldStgFloatingControl* area, const Setup& setup)
        : Gimmick(area), m_foodBoxInfo(setup) {}

private:
    void InitializeSetting() override;
    void OnRestored() override;
    void ControlUpdate() override;

    Task<> Open();
    Task<> Take();
    bool CanBeOpened() const { return m_foodBoxInfo.when.IsReached() && !m_foodBoxInfo.opened.IsReached(); }
    bool CanBeTaken() const { return m_foodBoxInfo.opened.IsReached() && !m_foodBoxInfo.taken.IsReached(); }

    Setup m_foodBoxInfo;
    engine::Ref<FldStgActionObject> m_boxObj;
    engine::Ref<FldStgActionObject> m_boxItem;
};

// A haze that the red cat eats when the bell is rung. Here the cat may walk into it while it eats.
class GimickMoyaEatCtrl_Common : public GimickMoyaEatCtrl_2ndCommon {
public:
    using GimickMoyaEatCtrl_2ndCommon::GimickMoyaEatCtrl_2ndCommon;

protected:
    void StartTimeLineEvent() override { m_moyaAct()->_SetApproachCtrlMode(eApproachCtrlMODE::VisualOnly); }
};

// The haze over one of the bread shop's staff. It is seen, and he is heard snoring, once the owner has asked for him.
// When it is eaten he wakes and goes back to work.
class GimickMoyaEatCtrl_SlackingOff final : public GimickMoyaEatCtrl_Common {
public:
    struct Setup {
        ObjectID clerk;
        ObjectID snore;
        ObjectID haze;
        TimelineID moyaTl;
        Milestone done;
    };
    GimickMoyaEatCtrl_SlackingOff(FldStgFloatingControl* area, const Setup& setup);

private:
    void _LocalStartUpSetting() override;
    void _ReqActiveRelease() override { StopSnoring(); }
    void FinishEvent() override;

    void StopSnoring() const;

    ObjectID m_clerk;
    ObjectID m_zzzObj;
};

// A mouse that points the way for a part of the story. Before that it is as its scene has it.
class FSCW_GimmickGuide final : public Gimmick {
public:
    struct Setup {
        ObjectID guide;
        Milestone from = {};
        Milestone until = {};
    };
    FSCW_GimmickGuide(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

private:
    void InitializeSetting() override { ControlUpdate(); }
    void ControlUpdate() override;

    Setup m_setup;
};

}  // namespace FldStg::Red
