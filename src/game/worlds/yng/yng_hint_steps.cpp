#include "game/hints/hint_manager.h"
#include "game/worlds/yng/yng_map_control.h"
#include "game/worlds/yng/yng_records.h"

namespace FldStg::Yng {

void FldStgMapControlYng::UpdateHintStep() {
    using enum Hint::eHINT;
    const SaveData::FldStgDataYng& saved = Saved();
    const FldStgProgressCtrl_Venice& venice = Progress()._Venice;
    const FldStgProgressCtrl_Itsuku& itsuku = Progress()._Itsuku;
    const FldStgProgressCtrl_Nether& nether = Progress()._Nether;
    const FldStgProgressCtrl_UnderWater& water = Progress()._UnderWater;
    const FldStgProgressCtrl_Egypt& egypt = Progress()._Egypt;
    const FldStgProgressCtrl_Stairs& stairs = Progress()._Stairs;
    const FldStgProgressCtrl_Outlook& outlook = Progress()._Outlook;
    Hint::HintManager::SetSteps({
        {ST8_PIECE_A_1_0, Progress()._Paris.eventState >= FldStgProgressCtrl_Paris::eEventState::Event01},
        {ST8_PIECE_A_2_1, saved._Venice._IsOnLever},
        {ST8_PIECE_A_2_2, venice.isGetSluiceHandle},
        {ST8_PIECE_A_2_3, venice.isGetSluiceLever},
        {ST8_PIECE_A_2_4, venice.isOpenTeleScope},
        {ST8_PIECE_A_2_5, venice.isSetSluiceGateHandle && venice.isSetSluiceGateLever},
        {ST8_PIECE_A_3_0, venice.isClearSluiceGate},
        {ST8_PIECE_A_4_0, venice.isGetSwitchLever},
        {ST8_PIECE_A_5_0, itsuku.isOnLever},
        {ST8_PIECE_A_6_0, itsuku.isGetPadLockKey},
        {ST8_PIECE_A_7_0, itsuku.isUnlockPadLock},
        {ST8_PIECE_A_8_0, itsuku.IsAllOpenLantern()},
        {ST8_PIECE_A_9_0, itsuku.isClearPaperLantern},
        {ST8_PIECE_A_10_0, itsuku.isGetWoodCard},
        {ST8_PIECE_A_11_0, saved._Paris._IsGateB},
        {ST8_PIECE_A_12_0, nether.isGetOar},
        {ST8_PIECE_A_13_0, venice.isMoveGondola},
        {ST8_PIECE_A_14_0, venice.isGetPieceA},

        {ST8_PIECE_B_1_0, nether.isGetRabbit},
        {ST8_PIECE_B_2_0, nether.isMoveRabbit},

        {ST8_PIECE_C_1_1, saved._Nether._IsOnLeverA},
        {ST8_PIECE_C_1_2, egypt.isGetWaterBlueBell},
        {ST8_PIECE_C_1_3, water.isItukuVisit},
        {ST8_PIECE_C_1_4, water.isNazotokiClear},
        {ST8_PIECE_C_1_5, water.isBlueBell},
        {ST8_PIECE_C_1_6, nether.isGetOar},
        {ST8_PIECE_C_1_7, venice.isMoveGondola},
        {ST8_PIECE_C_1_8, water.isVeniceVisit},
        {ST8_PIECE_C_1_9, water.isJewelry},
        {ST8_PIECE_C_1_10, egypt.is506SonarEnd},
        {ST8_PIECE_C_1_11, egypt.isClearSphinx},
        {ST8_PIECE_C_1_12, egypt.isWatctGroundPicB},
        {ST8_PIECE_C_2_0, egypt.isClearPyramid},
        {ST8_PIECE_C_3_0, egypt.isGetPieceC},

        {ST8_PIECE_D_1_1, egypt.isPushGroundButton && egypt.isMoveStoneB},
        {ST8_PIECE_D_1_2, egypt.isOpenPyramidGate},
        {ST8_PIECE_D_1_3, egypt.isGetStoneCard},
        {ST8_PIECE_D_1_4, nether.isSonarEnd},
        {ST8_PIECE_D_1_5, nether.isGetGear},
        {ST8_PIECE_D_1_6, nether.gearState >= GearState::WaitInput},
        {ST8_PIECE_D_1_7, nether.gearState >= GearState::Finish},
        {ST8_PIECE_D_1_8, nether.isIronCard},
        {ST8_PIECE_D_2_0, saved._Paris._IsGateGai},
        {ST8_PIECE_D_3_0, stairs.isClearStairs},
        {ST8_PIECE_D_4_0, outlook.isGetPopcorn},
        {ST8_PIECE_D_5_0, outlook.isGivePopcorn},
        {ST8_PIECE_D_6_0, outlook.isGetUmbrella},
        {ST8_PIECE_D_7_0, stairs.isGetCamera},
        {ST8_PIECE_D_8_0, outlook.isGiveCamera},
    });
}

}  // namespace FldStg::Yng
