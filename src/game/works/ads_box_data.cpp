/*
 * Finds the scene object of a gift box and the part of a stage's save record that belongs to its
 * boxes. The first answer comes from a table searched by stage and box number, the second from a
 * switch that names the record's concrete type and member. The two are kept apart, so a stage with
 * boxes needs both its rows in the table and its case in the switch. What isn't found gives NONE
 * or a null pointer, and callers have to expect both.
 */
#include "game/works/ads_box_data.h"

#include <algorithm>

#include "catalogue/rsrc_hie_template.h"
#include "game/save/stages/blue_stage_data.h"
#include "game/save/stages/cld_stage_data.h"
#include "game/save/stages/fnl_stage_data.h"
#include "game/save/stages/green_stage_data.h"
#include "game/save/stages/mago_stage_data.h"
#include "game/save/stages/old_stage_data.h"
#include "game/save/stages/red_stage_data.h"
#include "game/save/stages/tutorial_stage_data.h"
#include "game/save/stages/water_blue_stage_data.h"
#include "game/save/stages/yellow_stage_data.h"
#include "game/save/stages/yng_stage_data.h"

namespace FldStg::Common::AdsBox {

namespace {

using FldStgDefine::eAdsBoxID;
using ObjectID = kvatRsrc::RsrcHieTemplate::eID;
using enum eAdsBoxID;

// One row of the table. Stage and number form the key together, because the numbers begin at _1
// again in each stage: Red _2 and Green _2 are different boxes.
struct Box {
    eStageID stage;
    // Runs without gaps from _1 within a stage. Fnl goes up to _5, the others to _4 at most.
    eAdsBoxID number;
    ObjectID object;
};

// clang-format off
constexpr Box kBoxes[] = {
    {eStageID::Tutrial,   _1, ObjectID::scn_03_10_tut_tu3_prf_03_00_act_cm_tbox},
    {eStageID::Red,       _1, ObjectID::scn_03_02_red_cm_0_prf_03_02_act_cm_tbox},
    {eStageID::Red,       _2, ObjectID::scn_03_02_red_cm_1_prf_03_02_act_cm_tbox},
    {eStageID::WaterBlue, _1, ObjectID::scn_03_03_wbl_ikd_prf_03_02_act_cm_tbox},
    {eStageID::WaterBlue, _2, ObjectID::scn_03_03_wbl_cm_1_udw_prf_03_02_act_cm_tbox},
    {eStageID::WaterBlue, _3, ObjectID::scn_03_03_wbl_cm_2_udw_prf_03_02_act_cm_tbox},
    {eStageID::WaterBlue, _4, ObjectID::scn_03_03_wbl_dou_udw_prf_03_02_act_cm_tbox},
    {eStageID::Yellow,    _1, ObjectID::scn_03_04_yel_cm_4_prf_03_00_act_cm_tbox},
    {eStageID::Yellow,    _2, ObjectID::scn_03_04_yel_cm_3_prf_03_00_act_cm_tbox},
    {eStageID::Yellow,    _3, ObjectID::scn_03_04_yel_cm_1_prf_03_00_act_cm_tbox},
    {eStageID::Yellow,    _4, ObjectID::scn_03_04_yel_cm_2_prf_03_00_act_cm_tbox},
    {eStageID::Green,     _1, ObjectID::scn_03_05_gre_sar_prf_03_00_act_cm_tbox},
    {eStageID::Green,     _2, ObjectID::scn_03_05_gre_mar_r_prf_03_00_act_cm_tbox},
    {eStageID::Green,     _3, ObjectID::scn_03_05_gre_hkg_prf_03_00_act_cm_tbox},
    {eStageID::Green,     _4, ObjectID::scn_03_05_gre_mar_l_prf_03_00_act_cm_tbox},
    {eStageID::Mago,      _1, ObjectID::scn_03_06_mgo_cm1_prf_03_00_act_cm_tbox},
    {eStageID::Mago,      _2, ObjectID::scn_03_06_mgo_rou_1_prf_03_00_act_cm_tbox},
    {eStageID::Mago,      _3, ObjectID::scn_03_06_mgo_cm2_prf_03_00_act_cm_tbox},
    {eStageID::Mago,      _4, ObjectID::scn_03_06_mgo_rou_2_prf_03_00_act_cm_tbox},
    {eStageID::Blue,      _1, ObjectID::scn_03_26_blu_frs_prf_03_00_act_cm_tbox},
    {eStageID::Blue,      _2, ObjectID::scn_03_26_blu_rgh_prf_03_00_act_cm_tbox_2f},
    {eStageID::Blue,      _3, ObjectID::scn_03_26_blu_rgh_prf_03_00_act_cm_tbox_3f},
    {eStageID::Blue,      _4, ObjectID::scn_03_26_blu_lef_prf_03_00_act_cm_tbox},
    {eStageID::Cld,       _1, ObjectID::scn_03_27_cld_cm1_prf_03_00_act_cm_tbox},
    {eStageID::Cld,       _2, ObjectID::scn_03_27_cld_cm2_prf_03_00_act_cm_tbox},
    {eStageID::Yng,       _1, ObjectID::scn_03_28_yng_itk_prf_03_00_act_cm_tbox},
    {eStageID::Yng,       _2, ObjectID::scn_03_28_yng_ned_prf_03_00_act_cm_tbox},
    {eStageID::Yng,       _3, ObjectID::scn_03_28_yng_udw_prf_03_00_act_cm_tbox},
    {eStageID::Yng,       _4, ObjectID::scn_03_28_yng_stp_prf_03_00_act_cm_tbox},
    {eStageID::Old,       _1, ObjectID::scn_03_30_old_dsk_prf_03_00_act_cm_tbox},
    {eStageID::Old,       _2, ObjectID::scn_03_30_old_sds_prf_03_00_act_cm_tbox},
    {eStageID::Old,       _3, ObjectID::scn_03_30_old_ma4_prf_03_00_act_cm_tbox},
    {eStageID::Old,       _4, ObjectID::scn_03_30_old_ma5_prf_03_00_act_cm_tbox},
    {eStageID::Fnl,       _1, ObjectID::scn_03_31_fnl_trc_prf_03_00_act_cm_tbox},
    {eStageID::Fnl,       _2, ObjectID::scn_03_31_fnl_hom_prf_03_00_act_cm_tbox_0},
    {eStageID::Fnl,       _3, ObjectID::scn_03_31_fnl_hom_prf_03_00_act_cm_tbox_1},
    {eStageID::Fnl,       _4, ObjectID::scn_03_31_fnl_mst_prf_03_00_act_cm_tbox},
    {eStageID::Fnl,       _5, ObjectID::scn_03_31_fnl_ctn_prf_03_00_act_cm_tbox},
};
// clang-format on

template <class Record>
AdsBoxSaveData* In(SaveData::FldStgData* record, AdsBoxSaveData Record::* boxes) {
    // Record is deduced from the member pointer, so a case names its type just once. The cast
    // gives null when the record is null or belongs to another stage, which keeps the member
    // pointer from being applied to the wrong type.
    auto* own = dynamic_cast<Record*>(record);
    // Points into the record itself and not to a copy: what is written through it lands in the
    // record, and it is valid only as long as the record is.
    return own != nullptr ? &(own->*boxes) : nullptr;
}

}  // namespace

// For example, Green with _3 finds the row of scn_03_05_gre_hkg, while Cld with _3 finds none, as
// Cld ends at _2.
ObjectID AdsBoxData::GetPrfId(eStageID stage, eAdsBoxID box) {
    // A linear search that stops at the first match. Each pair of stage and number must therefore
    // stand in the table once; a second row with the same pair would never be reached.
    const auto row =
        std::ranges::find_if(kBoxes, [=](const Box& each) { return each.stage == stage && each.number == box; });
    return row != std::end(kBoxes) ? row->object : ObjectID::NONE;
}

// Stage and record have to fit together. Asking for Red with the record of another stage gives
// null, just like a stage without boxes, so the caller can't tell the two apart by the result.
AdsBoxSaveData* AdsBoxData::GetSaveData(eStageID stage, SaveData::FldStgData* record) {
    using namespace SaveData;
    // There is no default, so a compiler that checks switches over enums can point out a stage
    // that was added without a case.
    switch (stage) {
        case eStageID::Tutrial:
            return In(record, &FldStgDataTutrial::_FldStgTutGimickAdsBox);
        case eStageID::Red:
            return In(record, &FldStgDataRed::_FldStgRedGimickAdsBox);
        case eStageID::WaterBlue:
            return In(record, &FldStgDataWaterBlue::_FldStgWblGimickAdsBox);
        case eStageID::Yellow:
            return In(record, &FldStgDataYellow::_FldStgYelGimickAdsBox);
        case eStageID::Green:
            return In(record, &FldStgDataGreen::_FldStgGrnGimickAdsBox);
        case eStageID::Mago:
            return In(record, &FldStgDataMago::_FldStgMgoGimickAdsBox);
        case eStageID::Blue:
            return In(record, &FldStgDataBlu::_FldStgBluGimickAdsBox);
        case eStageID::Cld:
            return In(record, &FldStgDataCld::_FldStgCldGimickAdsBox);
        case eStageID::Yng:
            return In(record, &FldStgDataYng::_FldStgYngGimickAdsBox);
        case eStageID::Old:
            return In(record, &FldStgDataOld::_FldStgOldGimickAdsBox);
        case eStageID::Fnl:
            return In(record, &FldStgDataFnl::_FldStgFnlGimickAdsBox);
        // These two have no rows in the table either. They are named to keep the switch complete.
        case eStageID::None:
        case eStageID::Adu:
            break;
    }
    // Also reached by a number that is no stage at all.
    return nullptr;
}

}  // namespace FldStg::Common::AdsBox
