#include "game/worlds/red/burger/burger.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/worlds/red/burger/aunt.h"
#include "game/worlds/red/burger/red_cat.h"
#include "game/worlds/red/common/red_works.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Burger {

namespace {

using namespace kvatRsrc::Names;
using State = FldStgProgressCtrl_Burger::StageState;

constexpr TimelineID kIngredientsRunOff = scn_03_02_red_bgr_tl_03_02_que_bgr_01_05_veg_lost;

Milestone Reached(State state) {
    return {Progress()._Burger.stageState, state};
}

// It shows the burger machine's answer.
class FSCW_GimickRecipeMemoCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickRecipeMemoCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_02_red_bgr_prf_03_02_obj_bgr_recipe,
                                      .zoomContentID = Zoom::eZoomContentID::stRed_16,
                                      .when = Reached(State::IngredientsFinish)}) {}

private:
    void Initialize() override {
        m_targetObj()->m_ApproachMovePointType = FldStgActionObject::eMovePointTYPE::CtrlCharaLine;
    }
    void ActionTouchPoint() override { PlaySound(snd0302sebgrppropen); }
};

// The contest is opened while the area still fades in.
class ContestOpening final : public FSCW_CommonFirstInEvent {
public:
    explicit ContestOpening(FldStgFloatingControl* area)
        : FSCW_CommonFirstInEvent(area, {.tlId = kIngredientsRunOff, .done = Reached(State::FirstEvent)}) {}

private:
    Task<> Perform() override {
        co_await WaitForEvent(true);
        co_await PlayInPlace(m_tlId());
    }
};

// He longs for a burger until he has had one.
class FSCW_GimickJudgeCtrl final : public TouchGimmick {
public:
    explicit FSCW_GimickJudgeCtrl(FldStgFloatingControl* area)
        : TouchGimmick(
              area,
              {.objId = scn_03_02_red_bgr_prf_03_02_obj_bgr_cok, .isReUse = true, .when = Reached(State::FirstEvent)}) {
    }

private:
    Task<> Perform() override {
        return Play(Progress()._Burger.IsLastJudgeFinishd() ? scn_03_02_red_bgr_tl_03_02_que_bgr_18_02_flipmaru
                                                            : scn_03_02_red_bgr_tl_03_02_que_bgr_01_04_burger);
    }
};

// The first haze. The first refusal reminds the player of the bell.
class GimickMoyaEatCtrl_Burger final : public GimickMoyaEatCtrl_Common {
public:
    using GimickMoyaEatCtrl_Common::GimickMoyaEatCtrl_Common;

private:
    void FinishIyaIyaEvent() override {
        if (!std::exchange(isOpenErrorPopup, true)) {
            RunEvent(&GimickMoyaEatCtrl_Burger::Remind);
        }
    }
    Task<> Remind() { return ShowPopup(PopupKind::USE_BELL); }

    bool isOpenErrorPopup = false;
};

}  // namespace

FldStgFloatingCtrl_Burger::FldStgFloatingCtrl_Burger(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonRed(map, row) {
    m_LoadScnID = scn0302redbgr;
    m_AreaPointParamsList = {
        {scn_03_02_red_bgr_prf_03_02_bgr_ApStart_Girl_A, scn_03_02_red_bgr_prf_03_02_bgr_ApStart_Cat_A,
         scn_03_02_red_bgr_prf_03_02_bgr_ApWarp_A, eFloatingID::Bread, eAreaPointID::C},
        {scn_03_02_red_bgr_prf_03_02_bgr_ApStart_Girl_B, scn_03_02_red_bgr_prf_03_02_bgr_ApStart_Cat_B,
         scn_03_02_red_bgr_prf_03_02_bgr_ApWarp_B, eFloatingID::Door, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {eZoomContentID::stRed_16};
}

void FldStgFloatingCtrl_Burger::_LocalSettingBeforeResourceLoad() {
    ReqAddLoadResource(snd0302sebgrppropen);
    AddWork<FSCW_GimickFirstInEventCtrl>();
    AddWork<FSCW_GimickRecipeMemoCtrl>();
    AddWork<ContestOpening>();
    AddWork<FSCW_GimickJudgeCtrl>();
    AddWork<FSCW_GimickRedAuntCtrl>();
    AddWork<FSCW_GimickFoodBoxCommonCtrl>({.boxObjID = scn_03_02_red_bgr_prf_03_02_que_sbox,
                                           .itemObjID = scn_03_02_red_bgr_prf_03_02_que_sbox_item,
                                           .tlID = scn_03_02_red_bgr_tl_03_02_que_bgr_19_01_box_open,
                                           .itemID = eItemID::Red_PIECE_D,
                                           .when = Reached(State::AppleFinish),
                                           .opened = Reached(State::BoxOpen),
                                           .taken = Reached(State::GetPiece)});
    AddWork<GimickMoyaEatCtrl_Burger>({.targetObjectId = scn_03_02_red_bgr_prf_03_02_obj_moy_bgr,
                                       .moyaTl = scn_03_02_red_bgr_tl_03_02_que_bgr_01_06_moya_tut,
                                       .skipTl = kIngredientsRunOff,
                                       .done = Reached(State::MoyaEat)});
}

}  // namespace FldStg::Red::Burger
