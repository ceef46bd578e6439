#include "game/worlds/blue/common/blue_cat.h"

#include "game/characters/cast/cats.h"
#include "game/field/fld_stg_map_control.h"

namespace FldStg::Blue::Cat {

bool IsLagging(const FldStgMapControl& map) {
    return map.m_IsPartnerCat_Join && !map.m_IsPartnerCat_Following();
}

void SitAndListen(scr_CharaBaseControl& cat) {
    cat.m_AcpId_OrderIdle = Character::Cat::scr_CharaCatBluControl::eAcpCatBluID::EgyIdle;
}

void Follow(scr_CharaBaseControl& cat) {
    cat.object().SetActive(true);
    cat.m_AcpId_OrderIdle = scr_CharaBaseControl::eAcpCharaBaseID::Idle;
    cat.SetMoveCtrlMode(scr_CharaBaseControl::eMoveCtrlMode::ControlCharaFollow);
}

}  // namespace FldStg::Blue::Cat
