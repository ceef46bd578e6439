#include "game/worlds/red/door/door.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/world_people.h"
#include "game/works/exits/exit_door.h"
#include "game/works/works.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red {

namespace {

using namespace kvatRsrc::Names;
using Place = FldStgProgressCtrl_CharaPlace::ePlace;

constexpr ObjectID kAunt = scn_03_02_red_dor_prf_10_10_chr_red;
constexpr ObjectID kDoor = scn_03_02_red_dor_prf_03_02_act_dor_door;

// Tells what the stage is about.
class FSCW_FirstEnterEventCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    void ControlUpdate() override {
        if (!Progress()._DoorRed.IsFinishFirstEvent() && _ReqFieldCtrlEventStart()) {
            RunEvent(&FSCW_FirstEnterEventCtrl::Explain);
        }
    }

    Task<> Explain() {
        co_await ShowPopup(PopupKind::STAGE1_START);
        Progress()._DoorRed.stageState = FldStgProgressCtrl_DoorRed::StageState::FinishFirstEvent;
    }
};

// After the last judging the aunt leads the girl and her cat here. Only the timeline shows those two again.
class FSCW_AreaEnterEventCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    static bool IsAuntHere() { return Progress()._CharaPlace.GetCharaPlace() == Place::Door; }
    static bool IsAuntComing() { return !IsAuntHere() && Progress()._Burger.IsLastJudgeFinishd(); }

    void _LocalStartUpSetting() override {
        if (IsAuntComing()) {
            _ReqFieldCtrlSetActive_CtrlChr(false);
            _ReqFieldCtrlSetActive_PtnrCat(false);
        } else {
            SetShown(kAunt, IsAuntHere());
        }
    }

    void ControlUpdate() override {
        if (IsAuntComing() && _ReqFieldCtrlEventStart()) {
            RunEvent(&FSCW_AreaEnterEventCtrl::WalkIn);
        }
    }

    Task<> WalkIn() {
        co_await PlayInPlace(scn_03_02_red_dor_tl_03_02_que_dor_20_02_redmove);
        Progress()._CharaPlace.charaPlace = Place::Door;
    }
};

}  // namespace

FldStgFloatingCtrl_DoorRed::FldStgFloatingCtrl_DoorRed(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonRed(map, row) {
    m_LoadScnID = scn0302reddor;
    m_MapStartPointObjID = scn_03_02_red_dor_prf_FieldObjectMapStartPoint;
    m_AreaPointParamsList = {
        {scn_03_02_red_dor_prf_03_02_dor_ApStart_Girl_A, scn_03_02_red_dor_prf_03_02_dor_ApStart_Cat_A,
         scn_03_02_red_dor_prf_03_02_dor_ApWarp_A, eFloatingID::Burger, eAreaPointID::B},
    };
    m_ZoomNazotokiList = {eZoomContentID::stRed_Door};
}

void FldStgFloatingCtrl_DoorRed::_LocalLoadedAfterSetting() {
    // With its scene: none of these has anything to load, and LoadAsync isn't called any more.
    AddWork<FSCW_FirstEnterEventCtrl>();
    AddWork<FSCW_AreaEnterEventCtrl>();
    AddWork<FSCW_EventExitDoorCommonCtrl>({.prfDoor = kDoor,
                                           .tlExitDoor = scn_03_02_red_dor_tl_03_02_que_dor_20_03_allclear,
                                           .progress = &Progress()._Door});
    AddWork<FSCW_GimickDoorCommonCtrl>({.prfDoor = kDoor,
                                        .zoomContentDoor = eZoomContentID::stRed_Door,
                                        .tlDoorOpen = scn_03_02_red_dor_tl_03_02_que_dor_20_01_dooropen,
                                        .progress = &Progress()._Door});
    RegistHumanControlTemplate(scr_CharaHmnRedControl::HierTemplateInitSetting(kAunt), false);
}

}  // namespace FldStg::Red
