#pragma once

#include "game/works/base/gimmick.h"

namespace FldStg::Common::MoyaEat {

// A haze that bars the way until the red bell is rung at it, and the red cat eats it.
class GimickMoyaEatCtrl_2ndCommon : public Gimmick {
public:
    struct Setup {
        ObjectID targetObjectId;
        TimelineID moyaTl;
        TimelineID skipTl = kNoTimeline;  // is restored before that
        bool isNextEvent = false;         // the field stays held, for an event that follows
        Milestone catBusy = {};           // she refuses meanwhile
        Milestone done = {};
    };
    enum class eCtrlSTATUS { Wait, Eaten, SetUp, Finish };

    GimickMoyaEatCtrl_2ndCommon(FldStgFloatingControl* area, const Setup& setup)
        : Gimmick(area), m_moyaCtrlInfo(setup) {}

    eCtrlSTATUS m_CtrlStatus() const { return GetCtrlStatus<eCtrlSTATUS>(); }
    FldStgActionObject* m_moyaAct() const { return m_moya.get(); }

protected:
    virtual bool CheckClear() { return m_moyaCtrlInfo.done.IsReached(); }
    virtual void FinishIyaIyaEvent() {}  // she has refused
    virtual void StartTimeLineEvent() {}
    virtual void FinishEvent() { m_moyaCtrlInfo.done.Reach(); }

    void InitializeSetting() override;
    void OnRestored() override;
    void ControlUpdate() override;

private:
    Task<> ShakeHead();
    Task<> Eat();

    Setup m_moyaCtrlInfo;
    engine::Ref<FldStgActionObject> m_moya;
};

}  // namespace FldStg::Common::MoyaEat
