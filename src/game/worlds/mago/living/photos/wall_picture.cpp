#include "game/worlds/mago/living/photos/wall_picture.h"

#include <algorithm>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/worlds/mago/living/photos/arrangement.h"
#include "game/worlds/mago/mago_map_control.h"

namespace FldStg::Mago::Living {

namespace {

using namespace kvatRsrc::Names;

// The frames have no objects: each is where the scene has one of the photos.
constexpr struct {
    PanelPhoto photo;
    Common::ObjectID object;
    Frame marks;
} kOnTheWall[] = {
    {PanelPhoto::A, scn_03_06_mgo_lvn_prf_03_06_act_lvn_frmpic_1, TopLeft},
    {PanelPhoto::G, scn_03_06_mgo_lvn_prf_03_06_act_lvn_frmpic_0, TopCentre},
    {PanelPhoto::B, scn_03_06_mgo_lvn_prf_03_06_act_lvn_frmpic_2, TopRight},
    {PanelPhoto::C, scn_03_06_mgo_lvn_prf_03_06_act_lvn_frmpic_3, BottomLeft},
    {PanelPhoto::D, scn_03_06_mgo_lvn_prf_03_06_act_lvn_frmpic_4, BottomRight},
};

constexpr auto m_zoomId = Zoom::eZoomContentID::stMgo_18;

}  // namespace

void FSCW_GimmickWallPicture::InitializeSetting() {
    m_obj = AddActionObject(scn_03_06_mgo_lvn_prf_03_06_act_lvn_frmpic_grp);
    for (const auto& each : kOnTheWall) {
        m_photoPosition[each.marks] = ObjectOf(each.object).transform().Position();
    }
    Note(SavedArrangement(RecordOf<SaveData::FldStgDataMago>()._FldStgMgoGimickLiving), LivingRecord());
    SetPhoto();
}

void FSCW_GimmickWallPicture::ControlUpdate() {
    if (!m_isZoom) {
        m_isZoom = m_obj->_IsActionIconApproachCheck() && area().ReqStartZoomNazotoki(m_zoomId);
        return;
    }
    SetPhoto();
    const eZoomNazotokiCheckSTATUS status = area().ReqCheckZoomNazotokiStatus();
    if (status == eZoomNazotokiCheckSTATUS::Keep) {
        Run(Connect());
    } else {
        m_isZoom = status == eZoomNazotokiCheckSTATUS::Execution;
    }
}

// It ends with the close-up open again, and the key in it.
engine::Task<> FSCW_GimmickWallPicture::Connect() {
    _ReqFieldCtrlEventStart();
    co_await Play(scn_03_06_mgo_lvn_tl_03_06_que_lvn_27_01_dcC_0);
    area().ReqEndZoomNazotoki();
    co_await VisitMagoRoom(FldStgProgressCtrl_Mago::StageState::Living);
    _ReqFieldCtrlEventFinsh();
    area().ReqStartZoomNazotoki(m_zoomId);
    co_await Play(scn_03_06_mgo_lvn_tl_03_06_que_lvn_27_01_dcC_7);
}

void FSCW_GimmickWallPicture::SetPhoto() const {
    const Arrangement wall = LiveArrangement(LivingRecord());
    for (const auto& each : kOnTheWall) {
        const auto frame = std::ranges::find(wall, each.photo);
        SetShown(each.object, frame != wall.end());
        if (frame != wall.end()) {
            ObjectOf(each.object).transform().SetPosition(m_photoPosition[frame - wall.begin()]);
        }
    }
    SetShown(scn_03_06_mgo_lvn_prf_03_06_act_lvn_lid, !LivingRecord().IsFinishMagoEvent());
}

}  // namespace FldStg::Mago::Living
