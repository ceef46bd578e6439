#pragma once

#include "game/works/works.h"
#include "game/worlds/green/green_progress.h"

namespace FldStg::Green::Gate {

// The younger sister belongs to the left side of the gate, the older to the right.
using Side = FldStgProgressCtrl_Gate::SisterType;

ObjectID ObjectOfSister(Side side);
scr_CharaHumanControl& Sister(Side side);  // once the area is set up

// Each sister comes to the gate after the girl has seen her run through her market.
class FSCW_GimmickEnterEvent final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    void InitializeSetting() override;
    void ControlUpdate() override;

    Task<> Arrive(bool left, bool right);
};

// Spoken to, a sister jumps on her switch and is lifted. With the second one the machine in the middle comes up.
class FSCW_GimmickSister final : public Gimmick {
public:
    FSCW_GimmickSister(FldStgFloatingControl* area, Side side) : Gimmick(area), m_side(side) {}

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;
    void _ReqActiveRelease() override;

    Task<> Talk();
    void HoldOn(bool at_once) const;

    Side m_side;
};

// The girl can't work a switch herself: she reaches for it in vain.
class FSCW_GimmickGateLever final : public Gimmick {
public:
    FSCW_GimmickGateLever(FldStgFloatingControl* area, Side side) : Gimmick(area), m_side(side) {}

private:
    void InitializeSetting() override;
    void ControlUpdate() override;

    void OnReaching(scr_CharaBaseControl* girl, eCharaActionEventCODE code);

    Side m_side;
    engine::Ref<FldStgActionObject> m_obj;
};

}  // namespace FldStg::Green::Gate
