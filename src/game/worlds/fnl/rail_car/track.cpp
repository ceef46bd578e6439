#include "game/worlds/fnl/rail_car/track.h"

#include <algorithm>
#include <cmath>

#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/navigation/navigation.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/worlds/fnl/common/area.h"

namespace FldStg::Fnl::RailCar {

namespace {

struct MoyaRow {
    ObjectID object;
    TimelineID eating;
};
constexpr MoyaRow kMoyas[] = {
    {scn_03_31_fnl_trc_prf_03_31_obj_moy_A, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_moya_A},
    {scn_03_31_fnl_trc_prf_03_31_obj_moy_B, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_moya_B},
    {scn_03_31_fnl_trc_prf_03_31_obj_moy_C, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_moya_C},
    {scn_03_31_fnl_trc_prf_03_31_obj_moy_D, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_moya_D},
    {scn_03_31_fnl_trc_prf_03_31_obj_moy_E, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_moya_E},
};

struct WallRow {
    ObjectID object;
    Slide inMiddle;  // what shows it there
    Slide atEnd;
};
constexpr WallRow kWalls[] = {
    {scn_03_31_fnl_trc_prf_03_31_act_trc_kabe_a, Slide::A_ToMiddle, Slide::A_ToEnd},
    {scn_03_31_fnl_trc_prf_03_31_act_trc_kabe_b, Slide::B_ToMiddle, Slide::B_ToEnd},
    {scn_03_31_fnl_trc_prf_03_31_act_trc_kabe_c, Slide::B_IntoC, Slide::C_ToEnd},
};

constexpr std::pair<Slide, TimelineID> kSlides[] = {
    {Slide::A_ToMiddle, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_kabe_A_RC},
    {Slide::A_ToEnd, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_kabe_A_RL},
    {Slide::B_ToMiddle, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_kabe_B_LC},
    {Slide::B_ToEnd, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_kabe_B_LR},
    {Slide::B_OnToEnd, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_kabe_B_CR},
    {Slide::B_IntoC, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_kabe_BC_crash},
    {Slide::C_ToMiddle, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_kabe_C_LC},
    {Slide::C_ToEnd, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_kabe_C_LR},
};

constexpr SoundID kIntoWall = snd0331sekabeatckabe;
constexpr SoundID kIntoMoya = snd0331setrcatkmoya;
constexpr TimelineID kWholeRun = scn_03_31_fnl_trc_tl_03_31_que_trc_08_01_trc_clear;

struct RunRow {
    Stop stop;
    TimelineID run;
    SoundID crash;
};
constexpr RunRow kRuns[] = {
    {Stop::B_AtEnd, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_trc_mis_1, kIntoWall},
    {Stop::MoyaB, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_trc_mis_2, kIntoMoya},
    {Stop::A_AtStart, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_trc_mis_3, kIntoWall},
    {Stop::MoyaE, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_trc_mis_4, kIntoMoya},
    {Stop::C_InMiddle, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_trc_mis_4, kIntoWall},
    {Stop::B_AtStart, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_trc_mis_5, kIntoWall},
    {Stop::A_AtEnd, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_trc_mis_6, kIntoWall},
    {Stop::Goal, kWholeRun, kNoSound},
};

FldStgProgressCtrl_RailCar& Track() {
    return Progress()._RailCar;
}

TimelineID TimelineOf(Slide slide) {
    return engine::FindIn(kSlides, slide, &std::pair<Slide, TimelineID>::first)->second;
}

GimickMoyaEatCtrl_2ndCommon::Setup SetupOf(Moya kind, Milestone catBusy) {
    const int row = static_cast<int>(kind);
    return {.targetObjectId = kMoyas[row].object,
            .moyaTl = kMoyas[row].eating,
            .skipTl = row > 0 ? kMoyas[row - 1].eating : kNoTimeline,
            .isNextEvent = true,
            .catBusy = std::move(catBusy),
            .done = {Track().moyaEatFlags, kind}};
}

}  // namespace

// --- A moya

FSCW_GimickMoyaEat::FSCW_GimickMoyaEat(FldStgFloatingControl* area, Moya kind, Milestone catBusy)
    : GimickMoyaEatCtrl_2ndCommon(area, SetupOf(kind, std::move(catBusy))), m_kind(kind) {}

void FSCW_GimickMoyaEat::FinishEvent() {
    GimickMoyaEatCtrl_2ndCommon::FinishEvent();
    girl().SetMoveCtrlMode(scr_CharaBaseControl::eMoveCtrlMode::UserFreeRun);
    onEaten(m_kind);
}

void FSCW_GimickMoyaEat::Reset() {
    m_moyaAct()->m_AtachSceneObject->SetActive(true);
    m_moyaAct()->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
    _ReqChangeCtrlStatus(eCtrlSTATUS::Wait);
}

// --- The walls

void FSCW_GimickWallCtrl::InitializeSetting() {
    for (const engine::Ref<FSCW_GimickMoyaEat>& moya : m_moyas) {
        moya->onEaten = engine::Bind(this, &FSCW_GimickWallCtrl::OnEaten);
    }
    for (std::size_t wall = 0; wall < std::size(kWalls); ++wall) {
        m_initPositions[wall] = ObjectOf(kWalls[wall].object).transform().Position();
        if (const WallState state = Track().wallStates[wall]; state != WallState::Init) {
            Restore(TimelineOf(state == WallState::Middle ? kWalls[wall].inMiddle : kWalls[wall].atEnd));
        }
    }
}

void FSCW_GimickWallCtrl::OnEaten(Moya kind) {
    RunEvent(&FSCW_GimickWallCtrl::FollowEating, kind);
}

Task<> FSCW_GimickWallCtrl::FollowEating(Moya kind) {
    if (const std::optional<Slide> slide = UpdateWall(Track(), kind)) {
        const TimelineID sliding = TimelineOf(*slide);
        FldStgPlayableDirector::Create({.eID = sliding});
        while (!FldStgPlayableDirector::IsPlayEnd(sliding)) {
            ShoveGirl();
            co_await NextUpdate();
        }
        ShoveGirl();
    }
}

// Out of a wall by its nearest side that has ground.
void FSCW_GimickWallCtrl::ShoveGirl() {
    for (const WallRow& wall : kWalls) {
        for (const engine::BoxCollider* body : ObjectOf(wall.object).GetAllInTree<engine::BoxCollider>()) {
            if (!body->IsTrigger()) {
                ShoveGirlOutOf(std::get<engine::physics3d::Box>(body->ShapeInWorld()));
            }
        }
    }
}

void FSCW_GimickWallCtrl::ShoveGirlOutOf(const engine::physics3d::Box& wall) {
    using engine::Vector3;
    const Vector3 position = girl().GetPosition();
    const Vector3 inside = wall.rotation.Inverse() * (position - wall.centre);
    std::vector<std::pair<float, Vector3>> ways;
    for (const Vector3& side : {Vector3::kRight, -Vector3::kRight, Vector3::kForward, -Vector3::kForward}) {
        const float reach = std::abs(Dot(wall.extents, side)) + girl().m_CharRadius() * 1.2f;
        ways.emplace_back(reach - Dot(inside, side), wall.rotation * side);
    }
    std::ranges::sort(ways, {}, &std::pair<float, Vector3>::first);
    if (ways.front().first <= 0.0f) {
        return;  // she stands beside it
    }
    for (const auto& [length, side] : ways) {
        const Vector3 place = position + side * length;
        if (engine::navigation::NearestGround(place, 0.4f)) {
            girl().SetPostion(place, true, true);
            return;
        }
    }
}

void FSCW_GimickWallCtrl::Reset() {
    for (const engine::Ref<FSCW_GimickMoyaEat>& moya : m_moyas) {
        moya->Reset();
    }
    for (std::size_t wall = 0; wall < std::size(kWalls); ++wall) {
        ObjectOf(kWalls[wall].object).transform().SetPosition(m_initPositions[wall]);
    }
    Track().ResetMoya();
    Track().ResetWall();
    ShoveGirl();
}

// --- The car

Task<> FSCW_GimickRailCarCtrl::LoadAsync() {
    ReqAddLoadResource({kIntoWall, kIntoMoya});
    return {};
}

void FSCW_GimickRailCarCtrl::InitializeSetting() {
    m_railCarObject = AddActionObject(scn_03_31_fnl_trc_prf_03_31_act_trc_mnc);
    if (Track().isClearRailCar) {
        m_railCarObject->_SetActionIconActive(false, false);
        Restore(kWholeRun);
    }
}

void FSCW_GimickRailCarCtrl::ControlUpdate() {
    if (!Track().isClearRailCar && m_railCarObject->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickRailCarCtrl::Drive);
    }
}

Task<> FSCW_GimickRailCarCtrl::Drive() {
    const RunRow& row = *engine::FindIn(kRuns, WhereTheCarStops(Track()), &RunRow::stop);
    m_railCarObject->_SetActionIconActive(false, false);
    co_await Play({.eID = row.run, .onEvent = engine::Bind(this, &FSCW_GimickRailCarCtrl::OnEventCallBack, row.crash)});
    Track().isClearRailCar = row.stop == Stop::Goal;
    m_railCarObject->_SetActionIconActive(!Track().isClearRailCar, false);
}

void FSCW_GimickRailCarCtrl::OnEventCallBack(SoundID crash, const std::string& text) {
    if (text == "col_se") {
        PlaySound(crash);
    }
}

bool FSCW_GimickRailCarCtrl::IsActive() {
    return !Track().isClearRailCar && !IsInScript() && Track().moyaEatFlags != 0;
}

void FSCW_GimickRailCarCtrl::PushRESET() {
    if (IsActive()) {
        RunEvent(&FSCW_GimickRailCarCtrl::PutAllBack);
    }
}

Task<> FSCW_GimickRailCarCtrl::PutAllBack() {
    co_await FadeOut();
    m_walls->Reset();
    co_await FadeIn();
}

}  // namespace FldStg::Fnl::RailCar
