#pragma once

#include "game/works/base/anim_class.h"
#include "game/worlds/tutorial/lessons/lesson.h"

namespace FldStg::Tutrial::_01 {

class Plant;
class SwitchPlaceObject;

// Two potted plants and a switch in the floor. She picks up the first and puts it down anywhere; the second belongs on
// the switch, as the picture on the wall above it shows.
class FSCW_GimmickSwitch final : public Lesson {
public:
    explicit FSCW_GimmickSwitch(FldStgFloatingControl* area);

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _ReqActiveRelease() override;

    bool IsLearnt() const override;
    Task<> Teach() override;
    Task<> TeachCarrying();
    Task<> TeachPlacing();
    Task<> WaitUntilSheHolds(Plant* plant);
    Task<> PressSwitch();

    void MoveFirstPlantAside() const;
    void ShowSwitchDown();

    engine::Ref<SwitchPlaceObject> m_buttonObj;
    engine::Ref<Plant> m_plant0;
    engine::Ref<Plant> m_plant1;
    AnimClass m_button;
};

}  // namespace FldStg::Tutrial::_01
