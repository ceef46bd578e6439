#pragma once

// Numbers and ids that the whole game shares.

namespace Game::Common::GameDefine {

inline constexpr float DEF_FADE_SEC = 0.3f;

// The girl's costumes.
enum class eCostumeID {
    _01_Def,
    _02_Ptp,
    _03_Cal,
    _04_Gtc,
    _05_Kmn,
    _06_Shp,
    _07_Rkb,
    _08_Cfo,
    _09_itg,
    _10_Bst,
    _11_Skm,
    _12_Hng,
    _13_Kbr,
    _14_Mnt,
    _15_Aoz,
    _16_Mkn,
    _17_Wtr,
    _18_Spk,
    _19_Red,
    _20_Swe,
    _21_Gar,
    _22_Zri,
    _23_Sai,
};
inline constexpr int CostumeMax = 23;

// The dolls of the doll house.
enum class DollID {
    Mago,
    RedObasan,
    WblBoy,
    YelDocter,
    GrnOld,
    GrnYoung,
    BluYouth,
    PupLady,
    Grandfather,
    RedCat,
    BlkCat,
    WblCat,
    YelCat,
    GrnCat,
    Mother,
    Father,
    BluCat,
    Bear,
    Rat,
    Alien,
    GrandMother,
    PupCat,
    WhtGirl,
};
inline constexpr int DollMax = 23;

// Goals: videos and world-map events that have been watched.
enum class AchievementID {
    None = -1,
    IsViewdOPMov,
    IsViewdTutrialEntryMov,
    IsViewdTutrialEndMov,
    IsViewdMovAlbum,
    IsViewdMovEvening,
    IsViewdMovCamera,
    IsViewdMovPhone,
    IsViewdMovHospital,
    IsViewdMovEndroll,
    WMReqEv_BefStgRed_RedLedy,
    WMReqEv_BefStgWbl_WatreBlueBoy,
    WMReqEv_BefStgYel_YellowMan,
    WMReqEv_BefStgGrn_GreenSister,
    WMReqEv_BefStgMgo_DummyBus,
    WMReqEv_ResumePlayBlackCat,
    WMReqEv_BefTutrial,
    WMOptEV_RedLedy_AftStgClr,
    WMOptEV_WaterBlueBoy_AftStgClr,
    WMOptEV_YellowMan_BefStgClr,
    WMOptEV_YellowMan_AftStgClr,
    WMOptEV_GreenSister_BefStgClr_Rock,
    WMOptEV_GreenSister_BefStgClr_Forest,
    WMOptEV_GreenSister_BefStgClr_River,
    WMOptEV_GreenSister_AftStgClr,
    WMOptEV_BlueMan_BefGrnStgClr_Rock,
    WMOptEV_BlueMan_BefGrnStgClr_Forest,
    WMOptEV_BlueMan_BefGrnStgClr_River,
    WMOptEV_BlueMan_AftStgClr_Rock,
    WMOptEV_BlueMan_AftStgClr_Forest,
    WMOptEV_BlueMan_AftStgClr_River,
    WMOptEV_PurpleLady_AftStgClr,
    WMOptEV_BefStgMgo_DummyPurple,
    WMOptEV_BefStgMgo_DummyRed,
    WMOptEV_BefStgMgo_DummyWaterBlue,
    WMOptEV_BefStgMgo_DummyYellow,
    WMOptEV_BefStgMgo_DummyGreen,
    WMOptEV_BefStgMgo_DummyBlue,
    WMNbsEV_PurpleLady,
    IsViewdMovStgIn_Red,
    IsViewdMovStgIn_Wbl,
    IsViewdMovStgIn_Yel,
    IsViewdMovStgIn_Grn,
    IsViewdMovStgIn_Mgo,
    Max,
};

}  // namespace Game::Common::GameDefine
