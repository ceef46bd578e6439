#include "game/hints/hint_manager.h"
#include "game/worlds/fnl/fnl_map_control.h"
#include "game/worlds/fnl/fnl_records.h"

// How far the player is on the way to each of the four gates.

namespace FldStg::Fnl {

namespace {

using enum Hint::eHINT;
using Hint::HintManager::SetSteps;

void UpdateHintStepPieceA(const FldStgMapProgressControlFnl& world) {
    using enum FldStgProgressCtrl_AlbumA::eState;
    const FldStgProgressCtrl_RailCar& rails = world._RailCar;
    SetSteps({
        {ST11_PIECE_A_1_0, world._AlbumA.stageState >= FirstEvent},
        {ST11_PIECE_A_2_0, rails.isSetBridge},
        {ST11_PIECE_A_3_1, rails.isGetRedBell},
        {ST11_PIECE_A_3_2, rails.isClearRailCar},
        {ST11_PIECE_A_3_3, rails.isWatchHint1 && rails.isWatchHint2},
        {ST11_PIECE_A_4_0, rails.dioramaStatus >= DioramaStatus::CoverOpend},
        {ST11_PIECE_A_5_0, rails.isGetKeyA},
        {ST11_PIECE_A_6_0, world._AlbumA.stageState == ClearKey},
    });
}

void UpdateHintStepPieceB(const FldStgMapProgressControlFnl& world) {
    const FldStgProgressCtrl_Container& yard = world._Container;
    SetSteps({
        {ST11_PIECE_B_1_1, world._Home.isEvent10},
        {ST11_PIECE_B_1_2, world._Home.isGetYelBell},
        {ST11_PIECE_B_1_3, yard.isEvent19},
        {ST11_PIECE_B_1_4, yard.isHintB1_4},
        {ST11_PIECE_B_1_5, world._RailCar.isGetBeePanel},
        {ST11_PIECE_B_1_6, world._RailCar.ringLockHintStatus == RingLockHintStatus::ButtonGetted},
        {ST11_PIECE_B_2_0, yard.zoomRingLockStatus >= RingLockStatus::Solving},
        {ST11_PIECE_B_3_0, yard.zoomRingLockStatus >= RingLockStatus::Opened},
        {ST11_PIECE_B_4_0, yard.zoomRingLockStatus == RingLockStatus::Getted},
        {ST11_PIECE_B_5_0, yard.zoomPoleStatus >= PoleStatus::Solved},
        {ST11_PIECE_B_6_0, yard.isGetKeyB},
        {ST11_PIECE_B_7_0, world._AlbumB.stageState == FldStgProgressCtrl_AlbumB::eState::ClearKey},
    });
}

void UpdateHintStepPieceC(const FldStgMapProgressControlFnl& world) {
    const FldStgProgressCtrl_Home& home = world._Home;
    const FldStgProgressCtrl_River& river = world._River;
    const FldStgProgressCtrl_IntoWater& water = world._IntoWater;
    SetSteps({
        {ST11_PIECE_C_1_1, home.isEvent12},
        {ST11_PIECE_C_1_2, world._Container.isWatchHint},
        {ST11_PIECE_C_1_3, river.zoomTackleBoxStatus >= TackleBoxStatus::CoverOpend},
        {ST11_PIECE_C_1_4, river.zoomTackleBoxStatus == TackleBoxStatus::LureGetted},
        {ST11_PIECE_C_1_5, world._Container.isEvent23},
        {ST11_PIECE_C_2_1, water.isFirstVisit},
        {ST11_PIECE_C_2_2, water.isEvent21},
        {ST11_PIECE_C_2_3, river.isMoyaEat},
        {ST11_PIECE_C_3_0, water.isGetButton},
        {ST11_PIECE_C_4_0, river.isEvent17},
        {ST11_PIECE_C_5_0, river.isPlaceBattery},
        {ST11_PIECE_C_6_0, world._Container.isEvent20},
        {ST11_PIECE_C_7_1, river.isSonarEnd},
        {ST11_PIECE_C_7_2, water.isFirstLever},
        {ST11_PIECE_C_7_3, water.isGetEraser},
        {ST11_PIECE_C_7_4, water.isDaizaPlaceEraser},
        {ST11_PIECE_C_7_5, water.isEvent22},
        {ST11_PIECE_C_7_6, river.isEvent18},
        {ST11_PIECE_C_7_7, river.isGetGreenBell},
        {ST11_PIECE_C_7_8, home.isGetEmblemA},
        {ST11_PIECE_C_7_9, world._RailCar.isSonarEnd},
        {ST11_PIECE_C_7_10, home.isClearFence},
        {ST11_PIECE_C_7_11, home.isGetEmblemB},
        {ST11_PIECE_C_8_0, home.IsAllEmbrem()},
        {ST11_PIECE_C_9_0, home.isClearCatBell},
        {ST11_PIECE_C_10_0, home.isGetPhoto},
        {ST11_PIECE_C_11_0, home.zoomAlbumStatus >= AlbumStatus::SolvingPlacePhotos},
        {ST11_PIECE_C_12_0, home.zoomAlbumStatus >= AlbumStatus::SolvedPhotos},
        {ST11_PIECE_C_13_0, home.zoomAlbumStatus >= AlbumStatus::SolvedUseLastPhoto && home.isEvent15B},
        {ST11_PIECE_C_14_0, world._AlbumC.stageState == FldStgProgressCtrl_AlbumC::eState::ClearKey},
    });
}

}  // namespace

void FldStgMapControlFnl::UpdateHintStep() {
    UpdateHintStepPieceA(Progress());
    UpdateHintStepPieceB(Progress());
    UpdateHintStepPieceC(Progress());
    SetSteps({{ST11_PIECE_D_1_0, Progress()._AlbumD.stageState == FldStgProgressCtrl_AlbumD::eState::Clear}});
}

}  // namespace FldStg::Fnl
