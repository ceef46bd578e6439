#include "game/worlds/blue/common/blue_area.h"

#include "catalogue/rsrc_template.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/worlds/blue/common/blue_cat.h"

namespace FldStg::Blue {

using namespace kvatRsrc::Names;

FldStgFloatingCtrl_CommonBlue::FldStgFloatingCtrl_CommonBlue(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonSecond(map, row) {
    m_EffectPrms = {{prf0326effsparkle, {0.0f, 0.0f, 40.0f}},
                    {prf0326effstarry, {0.0f, 0.0f, 15.0f}, {0.0f, 0.0f, 23.0f}}};
}

bool FldStgFloatingCtrl_CommonBlue::GetIsUseCat() {
    return Cat::IsLagging(map());
}

bool FldStgFloatingCtrl_CommonBlue::_LocalIsEnableWarpNextFloating(const FldStgActionObjectAreqPoint& warp) {
    const bool is_passing_by =
        GirlOf(&map())->m_MoveCtrlMode() == scr_CharaBaseControl::eMoveCtrlMode::MoveObjApproachPoint;
    return !is_passing_by && FldStgFloatingCtrl_CommonSecond::_LocalIsEnableWarpNextFloating(warp);
}

}  // namespace FldStg::Blue
