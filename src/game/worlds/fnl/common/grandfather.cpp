#include "game/worlds/fnl/common/grandfather.h"

#include "game/characters/cast/world_people.h"
#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Fnl {

void Grandfather::SetUp(FldStgFloatingControl& area, kvatRsrc::RsrcHieTemplate::eID object, Icon icon,
                        Gravity gravity) {
    _ChrGfCtrl = scr_CharaHmnOldGfControl::HierTemplateInitSetting(object);
    area.RegistHumanControlTemplate(_ChrGfCtrl.get(), icon == Icon::Yes);
    m_gravity = gravity;
    HoldInPlace();
}

void Grandfather::Show(bool is_shown) const {
    _ChrGfCtrl->object().SetActive(is_shown);
    if (is_shown) {
        HoldInPlace();
        StandIdle();
    }
}

void Grandfather::HoldInPlace() const {
    if (m_gravity == Gravity::No) {
        _ChrGfCtrl->SetDisableGravity();
    }
}

void Grandfather::StandIdle() const {
    _ChrGfCtrl->ReqOrderIdleMotion(scr_CharaHmnOldGfControl::eAcpHumanOldGfID::Idle, true);
}

void Grandfather::Release() const {
    _ChrGfCtrl->SetEnableGravity();
}

FldStgActionObject& Grandfather::ActionObject() const {
    return *_ChrGfCtrl->m_FldStgActObject;
}

}  // namespace FldStg::Fnl
