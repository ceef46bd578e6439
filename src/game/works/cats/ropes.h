#pragma once

#include "game/works/base/gimmick.h"

// Ropes between an area and the water below it, in a world of FldStgWaterBluCat.

namespace FldStg::Common {

class FldStgWaterBluCat;

// A rope that is touched: its timeline ends in the dark, and in another area.
class GimickRopeIn : public Gimmick {
public:
    struct Setup {
        ObjectID targetObjectID;
        TimelineID targetTlID;
        FloatingID targetFloatingID;
        eAreaPointID targetApPointID;
        ObjectID fadeObjectID = kNoObject;  // the image that the timeline darkens; cleared again when she has left
        Milestone catBusy = {};             // she doesn't dive meanwhile
    };
    GimickRopeIn(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_ropeInInfo(setup) {}

protected:
    virtual bool Accepts() { return true; }  // she has come
    virtual Task<> Climb() = 0;

    void InitializeSetting() override;
    void ControlUpdate() override;
    void _ReqActiveRelease() override;

    FldStgWaterBluCat& world() const;

    Setup m_ropeInInfo;

private:
    Task<> ClimbAndLeave();

    engine::Ref<FldStgActionObject> m_targetActObj;
};

// Down: the water-blue bell calls the cat, it jumps on her back, and a bubble closes round the two.
class GimickRopeInDownCommonCtrl : public GimickRopeIn {
public:
    using GimickRopeIn::GimickRopeIn;

protected:
    bool Accepts() override;
    Task<> Climb() override;

private:
    void SummonCat();
};

// Up: the cat stays behind.
class GimickRopeInUpCommonCtrl : public GimickRopeIn {
public:
    using GimickRopeIn::GimickRopeIn;

protected:
    Task<> Climb() override;
};

// The other end of a rope: when the girl enters at this point, a timeline shows her arriving.
class GimickRopeOutDownCommonCtrl : public Gimmick {
public:
    struct Setup {
        TimelineID targetTL;
        eAreaPointID sourceApPointID;
    };
    GimickRopeOutDownCommonCtrl(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_info(setup) {}

protected:
    virtual Task<> Arrive();

    void _LocalStartUpSetting() override;
    void ControlUpdate() override;

private:
    Task<> ArriveInEvent();

    Setup m_info;
    bool m_isDue = false;
};

// From below: then the bubble bursts, and the cat jumps down.
class GimickRopeOutUpCommonCtrl : public GimickRopeOutDownCommonCtrl {
public:
    using GimickRopeOutDownCommonCtrl::GimickRopeOutDownCommonCtrl;

protected:
    Task<> Arrive() override;

private:
    bool IsCatDoing(engine::EnumKey action) const;
};

}  // namespace FldStg::Common
