#pragma once

#include "game/save/stages/green_stage_data.h"
#include "game/works/requests/request.h"
#include "game/works/works.h"

namespace FldStg::Green::Monkey {

// The little monkey runs between the third and the first floor whenever the girl comes to its height. Only when she
// comes out of the lit magic circle it bolts to the fourth, where it can be caught.
class FSCW_GimmickChild final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    using Floor = SaveData::FldStgGrnGimickMonkey::ChildPosition;

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void OnRestored() override { Panic(); }
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;
    void _ReqActiveRelease() override;

    bool IsGirlOnItsLevel() const;
    Task<> Flee(TimelineID way, Floor goal);
    void Panic();
    Task<> BeCaught();
    static Floor& SavedFloor();

    Floor m_floor = Floor::Floor3;  // None once it has gone to see the show
    engine::Ref<FldStgActionObject> m_obj;
    AnimClass m_anim;
};

// Its mother wants it back, and gives a banana for it.
class FSCW_GimmickMother final : public GimickRequest {
public:
    explicit FSCW_GimmickMother(FldStgFloatingControl* area);

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    Task<> Thank() override;

    void Loop(AnimID clip) { m_anim.Loop(clip); }

    AnimClass m_anim;
};

}  // namespace FldStg::Green::Monkey
