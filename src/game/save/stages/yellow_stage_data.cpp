#include "game/save/stages/yellow_stage_data.h"

#include <iterator>

#include "catalogue/rsrc_hie_template.h"
#include "engine/base/lists.h"

namespace SaveData {

namespace {

using Object = FldStgYelCommon::Object;
using eBatteryPoint = FldStgYelCommon::eBatteryPoint;
using eCatPoint = FldStgYelCommon::eCatPoint;

struct ElectricBox {
    Object object;
    eBatteryPoint point;
};

constexpr ElectricBox kElectricBoxes[] = {
    {Object::scn_03_04_yel_cnt_prf_03_04_act_cnt_ebox_1, eBatteryPoint::CNT_BOXD},
    {Object::scn_03_04_yel_cnt_prf_03_04_act_cnt_ebox_2, eBatteryPoint::CNT_BOXB},
    {Object::scn_03_04_yel_cnt_prf_03_04_act_cnt_ebox_3, eBatteryPoint::CNT_GATEA},
    {Object::scn_03_04_yel_cnt_prf_03_04_act_cnt_ebox_4, eBatteryPoint::CNT_GATEB1},
    {Object::scn_03_04_yel_cnt_prf_03_04_act_cnt_ebox_5, eBatteryPoint::CNT_GATEB2},
};

// By ElectricPanel.
constexpr eCatPoint kPanelPoints[] = {
    eCatPoint::CNT_GATEA, eCatPoint::CNT_BOXD,  eCatPoint::CNT_GATEB1, eCatPoint::CNT_GATEB2,
    eCatPoint::CNT_BOXB,  eCatPoint::GAI_LIGHT, eCatPoint::GAI_BOXA,   eCatPoint::FNS_FUNSUI,
    eCatPoint::CAF_BOXC,  eCatPoint::CM4_GATEA, eCatPoint::CM4_GATEB,
};

const eCatPoint* PointOf(FldStg::Yellow::ElectricPanel panel) {
    const auto index = static_cast<std::size_t>(panel);  // negative ids become too large
    return index < std::size(kPanelPoints) ? &kPanelPoints[index] : nullptr;
}

}  // namespace

FldStgYelCommon::Object FldStgYelCommon::GetBatteryObject() const {
    const auto* box = engine::FindIn(kElectricBoxes, m_batteryPoint, &ElectricBox::point);
    return box != nullptr ? box->object : Object::NONE;
}

void FldStgYelCommon::SetBatteryObject(Object id) {
    const auto* box = engine::FindIn(kElectricBoxes, id, &ElectricBox::object);
    m_batteryPoint = box != nullptr ? box->point : eBatteryPoint::NONE;
}

void FldStgYelCommon::SetCatPoint(FldStg::Yellow::ElectricPanel panel) {
    if (const eCatPoint* point = PointOf(panel)) {
        m_catPoint = *point;
    }
}

bool FldStgYelCommon::IsCatStay(FldStg::Yellow::ElectricPanel panel) const {
    const eCatPoint* point = PointOf(panel);
    return point != nullptr && *point == m_catPoint;
}

}  // namespace SaveData
