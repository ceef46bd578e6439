#include "game/worlds/old/star/star.h"

#include <algorithm>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/save/stages/old_stage_data.h"
#include "game/works/cats/electric_panel.h"
#include "game/works/cats/sonar_point.h"
#include "game/worlds/old/common/journey_works.h"
#include "game/worlds/old/star/mice.h"

namespace FldStg::Old::Star {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Record = FldStgProgressCtrl_Star;
using ePanelState = SaveData::FldStgOldGimickStar::ePanelState;

Record& Park() {
    return Progress()._Star;
}

constexpr struct {
    Record::eKind kind;
    ObjectID post;
    Zoom::eZoomContentID closeUp;
} kLamps[] = {
    {Record::eKind::A, scn_03_30_old_sds_prf_03_30_act_sds_lamppost_3, stOld_7_A},
    {Record::eKind::B, scn_03_30_old_sds_prf_03_30_act_sds_lamppost_2, stOld_7_B},
    {Record::eKind::C, scn_03_30_old_sds_prf_03_30_act_sds_lamppost_1, stOld_7_C},
    {Record::eKind::D, scn_03_30_old_sds_prf_03_30_act_sds_lamppost_0, stOld_7_D},
};

// A plate in the grass, and the panel from which the blue cat hears it.
constexpr struct HiddenPlate {
    PlateType type;
    Zoom::eZoomContentID closeUp;
    bool Record::*isFound;
    ObjectID spot;
    ObjectID plate;
    ObjectID sparkle;
    SonarPanelData panel;
} kPlates[] = {
    {PlateType::A,
     stOld_9_A,
     &Record::isSonarAEnd,
     scn_03_30_old_sds_prf_03_30_act_sds_plate_0,
     scn_03_30_old_sds_prf_03_30_act_sds_plate_obj_0,
     scn_03_30_old_sds_prf_03_00_eff_kirari_0,
     {scn_03_30_old_sds_prf_03_30_act_sds_panel_a_0, scn_03_30_old_sds_prf_03_26_eff_sonar_a,
      scn_03_30_old_sds_tl_03_30_que_sds_00_00_snr_0_on, scn_03_30_old_sds_tl_03_30_que_sds_00_00_snr_0_off}},
    {PlateType::B,
     stOld_9_B,
     &Record::isSonarBEnd,
     scn_03_30_old_sds_prf_03_30_act_sds_plate_1,
     scn_03_30_old_sds_prf_03_30_act_sds_plate_obj_1,
     scn_03_30_old_sds_prf_03_00_eff_kirari_1,
     {scn_03_30_old_sds_prf_03_30_act_sds_panel_b_1, scn_03_30_old_sds_prf_03_26_eff_sonar_b,
      scn_03_30_old_sds_tl_03_30_que_sds_00_00_snr_1_on, scn_03_30_old_sds_tl_03_30_que_sds_00_00_snr_1_off}},
    {PlateType::C,
     stOld_9_C,
     &Record::isSonarCEnd,
     scn_03_30_old_sds_prf_03_30_act_sds_plate_2,
     scn_03_30_old_sds_prf_03_30_act_sds_plate_obj_2,
     scn_03_30_old_sds_prf_03_00_eff_kirari_2,
     {scn_03_30_old_sds_prf_03_30_act_sds_panel_b_2, scn_03_30_old_sds_prf_03_26_eff_sonar_c,
      scn_03_30_old_sds_tl_03_30_que_sds_00_00_snr_2_on, scn_03_30_old_sds_tl_03_30_que_sds_00_00_snr_2_off}},
    {PlateType::D,
     stOld_9_D,
     &Record::isSonarDEnd,
     scn_03_30_old_sds_prf_03_30_act_sds_plate_3,
     scn_03_30_old_sds_prf_03_30_act_sds_plate_obj_3,
     scn_03_30_old_sds_prf_03_00_eff_kirari_3,
     {scn_03_30_old_sds_prf_03_30_act_sds_panel_b_3, scn_03_30_old_sds_prf_03_26_eff_sonar_d,
      scn_03_30_old_sds_tl_03_30_que_sds_00_00_snr_3_on, scn_03_30_old_sds_tl_03_30_que_sds_00_00_snr_3_off}},
};

// The mice get off, and the girl is back in the carriage.
class FSCW_GimickFirstInEvent final : public StoryEvent {
public:
    explicit FSCW_GimickFirstInEvent(FldStgFloatingControl* area)
        : StoryEvent(area, scn_03_30_old_sds_prf_10_00_com_pnl_fade) {}

private:
    static constexpr TimelineID kGettingOff = scn_03_30_old_sds_tl_03_30_que_sds_05_01_getoff_sds;

    void InitializeSetting() override {
        if (Park().isFirstEvent) {
            Restore(kGettingOff);
        }
    }
    void ControlUpdate() override {
        if (!Park().isFirstEvent) {
            Run(GetOff());
        }
    }
    Task<> GetOff() {
        co_await PlayOnArrival(WhereSheStands(kGettingOff));
        Park().isFirstEvent = true;
        TravelTo(eFloatingID::Train);
    }
};

// The coin lies behind it from when the mouse has dropped it until she has it.
class FSCW_GimickFence final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickFence(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_30_old_sds_prf_03_30_act_sds_tsue,
                                      .zoomContentID = stOld_11,
                                      .solved = {Park().fenceStatus, FenceStatus::Getted}}) {}

private:
    bool CheckClear() override { return Park().fenceStatus == FenceStatus::Getted; }
    void _LocalStartUpSetting() override { ShowCoin(); }
    void CloseZoomEvent() override {
        ShowCoin();
        if (CheckClear()) {
            SetTargetMode(eApproachCtrlMODE::SensorOff);
        }
    }
    void ShowCoin() { SetShown(scn_03_30_old_sds_prf_03_30_act_sds_coin, Park().isFirstEvent && !CheckClear()); }
};

class FSCW_GimickPlateCtrl final : public GimickZoomCommonCtrl {
public:
    FSCW_GimickPlateCtrl(FldStgFloatingControl* area, const HiddenPlate& plate)
        : GimickZoomCommonCtrl(
              area, {.targetObjID = plate.spot, .zoomContentID = plate.closeUp, .when = Park().*plate.isFound}),
          m_type(plate.type) {}

private:
    void Initialize() override { GoIfTaken(); }
    void CloseZoomEvent() override { GoIfTaken(); }
    void GoIfTaken() {
        if (Park().IsPlateGetted(m_type)) {
            SetTargetMode(eApproachCtrlMODE::SensorOff);
            SetShown(m_zoomClass.targetObjID, false);
        }
    }

    PlateType m_type;
};

class FSCW_GimickSonar final : public FldStgSonarPoint2ndCommon {
public:
    FSCW_GimickSonar(FldStgFloatingControl* area, const HiddenPlate& plate, Milestone catBusy)
        : FldStgSonarPoint2ndCommon(area, {.panel = plate.panel,
                                           .icons = {{plate.spot}},
                                           .catBusy = std::move(catBusy),
                                           .done = Park().*plate.isFound}),
          m_plate(plate) {}

private:
    void InitializeSetting() override {
        m_setup.icons.front().m_blueIconTouchFunc = engine::Bind(this, &FSCW_GimickSonar::ActivePlate);
        ShowPlate(false);
        FldStgSonarPoint2ndCommon::InitializeSetting();
    }
    void SetUpStart() override { ShowPlate(true); }
    bool ActivePlate() {
        ShowPlate(true);
        return true;
    }
    void ShowPlate(bool shown) const {
        SetShown(m_plate.plate, shown);
        SetShown(m_plate.sparkle, shown);
    }

    const HiddenPlate& m_plate;
};

// It shares the first sonar's panel.
class FSCW_GimickElectricCtrl final : public FSCW_GimickElectricCommonCtrl {
public:
    explicit FSCW_GimickElectricCtrl(FldStgFloatingControl* area)
        : FSCW_GimickElectricCommonCtrl(area, {.panelID = scn_03_30_old_sds_prf_03_30_act_sds_panel_a_0,
                                               .effID = scn_03_30_old_sds_prf_03_30_eff_panel_kami,
                                               .tlStartPanel = scn_03_30_old_sds_tl_03_30_que_sds_00_00_ebx_on,
                                               .tlEndPanel = scn_03_30_old_sds_tl_03_30_que_sds_00_00_ebx_off}) {}

private:
    void ActionUsePanel() override { Park().isUseElectric = true; }
};

class FSCW_GimickLeverCtrl final : public Gimmick {
public:
    explicit FSCW_GimickLeverCtrl(FldStgFloatingControl* area) : Gimmick(area) {}

private:
    static ePanelState& Mode() { return RecordOf<SaveData::FldStgDataOld>()._Star._PanelState; }
    static bool IsElectric() { return Mode() == ePanelState::Electric; }
    static TimelineID WayToMode() {
        return IsElectric() ? scn_03_30_old_sds_tl_03_30_que_sds_00_00_snr_ebx
                            : scn_03_30_old_sds_tl_03_30_que_sds_00_00_ebx_snr;
    }
    FldStgFloating_Star& park() const { return dynamic_cast<FldStgFloating_Star&>(area()); }

    void InitializeSetting() override {
        m_leverObject = AddActionObject(scn_03_30_old_sds_prf_03_30_act_sds_lever);
        Restore(WayToMode());
        park().PanelChange(IsElectric());
    }
    void ControlUpdate() override {
        if (m_leverObject->_IsActionIconApproachCheck()) {
            park().GetIsUseCat() ? RefuseForBusyCat() : RunEvent(&FSCW_GimickLeverCtrl::Throw);
        }
    }
    Task<> Throw() {
        Mode() = IsElectric() ? ePanelState::Sonar : ePanelState::Electric;
        park().PanelChange(IsElectric());
        m_leverObject->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        co_await Play(WayToMode());
        m_leverObject->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
    }

    engine::Ref<FldStgActionObject> m_leverObject;
};

}  // namespace

FldStgFloating_Star::FldStgFloating_Star(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonSecond(map, row) {
    m_LoadScnID = scn0330oldsds;
    m_AreaPointParamsList = {Way(scn_03_30_old_sds_prf_03_30_ApStart_Girl_A, scn_03_30_old_sds_prf_03_30_ApWarp_sds_A,
                                 eFloatingID::Train, eAreaPointID::A)};
    m_ZoomNazotokiList = {stOld_7_A, stOld_7_B, stOld_7_C, stOld_7_D, stOld_8,
                          stOld_9_A, stOld_9_B, stOld_9_C, stOld_9_D, stOld_11};
}

void FldStgFloating_Star::_LocalSettingBeforeResourceLoad() {
    const engine::Callback<bool()> has_power = engine::Bind(this, &FldStgFloating_Star::GetIsElectric);
    const engine::Callback<bool()> cat_is_busy = engine::Bind(this, &FldStgFloating_Star::GetIsUseCat);

    AddWork<FSCW_GimickFirstInEvent>();
    AddWork<FSCW_GimickFence>();
    for (const HiddenPlate& plate : kPlates) {
        AddWork<FSCW_GimickPlateCtrl>(plate);
    }
    for (const auto& lamp : kLamps) {
        AddWork<PoweredThing>(
            PoweredThing::Setup{
                .targetObjID = lamp.post, .zoomContentID = lamp.closeUp, .seen = {Park().watchLampFlags, lamp.kind}},
            has_power);
    }
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_30_old_sds_prf_03_30_act_sds_bench,
                                   .zoomContentID = stOld_8,
                                   .solved = {Park().benchStatus, BenchStatus::Opened}});
    for (const HiddenPlate& plate : kPlates) {
        m_sonars.emplace_back(AddWork<FSCW_GimickSonar>(plate, cat_is_busy));
    }
    m_fSCW_GimickElectricCtrl = AddWork<FSCW_GimickElectricCtrl>();
    AddWork<FSCW_GimickLeverCtrl>();  // after the panels, whose icons it sets
    AddWork<FSCW_GimickMouseCtrl>();
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_2, scn_03_30_old_sds_prf_03_00_act_cm_tbox);
}

void FldStgFloating_Star::_LocalStartUpSetting() {
    UpdateMap(map(), MapPattern::B);
}

void FldStgFloating_Star::PanelChange(bool is_electric) {
    for (std::size_t i = 0; i < m_sonars.size(); ++i) {
        m_sonars[i]->Panel()->_SetActionIconActive(!is_electric && !(Park().*kPlates[i].isFound), false);
    }
    m_fSCW_GimickElectricCtrl->VisibleActionIcon(is_electric);
    ChangeSpdIndex(is_electric ? Missed::YellowCat : Missed::BlueCat);
}

bool FldStgFloating_Star::GetIsElectric() const {
    return m_fSCW_GimickElectricCtrl->GetisElectric();
}

bool FldStgFloating_Star::GetIsUseCat() {
    return GetIsElectric() || std::ranges::any_of(m_sonars, [](const auto& sonar) { return sonar->isOn(); });
}

}  // namespace FldStg::Old::Star
