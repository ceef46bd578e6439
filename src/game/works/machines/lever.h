#pragma once

#include "game/works/base/anim_class.h"
#include "game/works/everyday/touch_gimmick.h"

namespace FldStg::Common::Implement {

// A lever that is pulled once, and then opens a door.
class FSCW_GimickLeverCommonCtrl : public TouchGimmick {
public:
    struct Setup {
        ObjectID leverObjID;  // NONE where there is none, as for the door
        ObjectID doorObjID;
        AnimID leverAnim;
        AnimID doorAnim;
        SoundID leverSound = kNoSound;
        SoundID doorSound = kNoSound;
        ObjectID colliderId = kNoObject;  // bars the way until the door is open
        Milestone done = {};
    };
    FSCW_GimickLeverCommonCtrl(FldStgFloatingControl* area, const Setup& setup)
        : TouchGimmick(area, {.objId = setup.leverObjID, .done = setup.done}), m_idClass(setup) {}

protected:
    virtual void LeverStart() {}

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void ShowAsDone() override;
    Task<> Perform() override;

private:
    void SwitchSensorOff() const;

    Setup m_idClass;
    AnimClass m_leverAnimClass;
    AnimClass m_doorAnimClass;
};

}  // namespace FldStg::Common::Implement
