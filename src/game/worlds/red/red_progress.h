#pragma once

#include "engine/base/fields.h"
#include "game/save/stages/stage_record.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Red {

using Common::FldStgMapProgressControl;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

// Where the Red aunt stands.
struct FldStgProgressCtrl_CharaPlace {
    enum class ePlace { Burger, Door };

    ePlace charaPlace{};

    ePlace GetCharaPlace() const { return charaPlace; }

    void Fields(engine::FieldVisitor& visit) { visit("charaPlace", charaPlace); }
};

struct FldStgProgressCtrl_DoorRed {
    enum class StageState { Init, FinishFirstEvent };

    StageState stageState{};

    bool IsFinishFirstEvent() const { return stageState > StageState::Init; }

    void Fields(engine::FieldVisitor& visit) { visit("stageState", stageState); }
};

struct FldStgProgressCtrl_Burger {
    enum class StageState { Init, FirstEvent, CatJoin, MoyaEat, IngredientsFinish, AppleFinish, BoxOpen, GetPiece };

    StageState stageState{};
    bool isAnounceBigBbl = false;

    bool IsFirstJudgeFinishd() const { return stageState > StageState::Init; }
    bool IsCatJoin() const { return stageState > StageState::FirstEvent; }
    bool IsMoyaEat() const { return stageState > StageState::CatJoin; }
    bool IsIngredientsFinish() const { return stageState > StageState::MoyaEat; }
    bool IsAppleWait() const { return stageState > StageState::MoyaEat; }
    bool IsLastJudgeFinishd() const { return stageState > StageState::IngredientsFinish; }
    bool IsGetPiece() const { return stageState > StageState::BoxOpen; }
    bool IsAnounceBigBbl() const { return isAnounceBigBbl; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("isAnounceBigBbl", isAnounceBigBbl);
    }
};

struct FldStgProgressCtrl_Tomato {
    enum class eSTATE_GATE { Unsolved, Gate1stOpen, Solved };
    enum class eSTATE_APPLE { Unsolved, SetApple, Solved };
    enum class eSTATE_BOX { Unsolved, BoxOpen, Solved };

    eSTATE_GATE m_stateGate{};
    eSTATE_APPLE m_stateApple{};
    eSTATE_BOX m_stateBox{};
    bool m_isEatMoya = false;
    bool m_isGetTomato = false;

    bool IsGate1stOpen() const { return m_stateGate > eSTATE_GATE::Unsolved; }
    bool IsGate2ndOpen() const { return m_stateGate > eSTATE_GATE::Gate1stOpen; }
    bool IsSetApple() const { return m_stateApple > eSTATE_APPLE::Unsolved; }
    bool IsMoveApple() const { return m_stateApple > eSTATE_APPLE::SetApple; }
    bool IsGetPiece() const { return m_stateBox > eSTATE_BOX::BoxOpen; }
    bool IsEatMoya() const { return m_isEatMoya; }
    bool IsGetTomato() const { return m_isGetTomato; }

    void Fields(engine::FieldVisitor& visit) {
        visit("m_stateGate", m_stateGate);
        visit("m_stateApple", m_stateApple);
        visit("m_stateBox", m_stateBox);
        visit("m_isEatMoya", m_isEatMoya);
        visit("m_isGetTomato", m_isGetTomato);
    }
};

struct FldStgProgressCtrl_Cheese {
    enum class eSTATE_MOUSE { Unsolved, Finish1stEvt, FinishBluePrint, FinishBlockCarriage, Solved };
    enum class eSTATE_BOX { Unsolved, OpenBox, Solved };

    eSTATE_MOUSE m_stateMouse{};
    eSTATE_BOX m_stateBox{};
    bool m_isGetBtn = false;
    bool m_isOpenStep = false;
    bool m_isEatMoya = false;

    bool IsMoveBoard() const { return m_stateMouse > eSTATE_MOUSE::Unsolved; }
    bool IsFinishedBluePrint() const { return m_stateMouse > eSTATE_MOUSE::Finish1stEvt; }
    bool IsFinishedBlockCarriage() const { return m_stateMouse > eSTATE_MOUSE::FinishBluePrint; }
    bool IsGetCheese() const { return m_stateMouse > eSTATE_MOUSE::FinishBlockCarriage; }
    bool IsGetPiece() const { return m_stateBox > eSTATE_BOX::OpenBox; }
    bool IsOpenStep() const { return m_isOpenStep; }
    bool IsEatMoya() const { return m_isEatMoya; }
    bool IsGetBtn() const { return m_isGetBtn; }

    void Fields(engine::FieldVisitor& visit) {
        visit("m_stateMouse", m_stateMouse);
        visit("m_stateBox", m_stateBox);
        visit("m_isGetBtn", m_isGetBtn);
        visit("m_isOpenStep", m_isOpenStep);
        visit("m_isEatMoya", m_isEatMoya);
    }
};

struct FldStgProgressCtrl_Bread {
    enum class StageState { Init, TalkedOwnerCat, AcrossBrige, GetBread };
    enum class FoodBoxState { Init, BoxOpen, GetPiece };

    StageState stageState{};
    FoodBoxState foodBoxState{};
    bool IsUseBtn = false;
    bool IsWakeUpStaffA = false;
    bool IsWakeUpStaffB = false;

    bool IsTalkedMasterCat() const { return stageState > StageState::Init; }
    bool IsAcrossBrige() const { return stageState > StageState::TalkedOwnerCat; }
    bool IsGetBread() const { return stageState > StageState::AcrossBrige; }
    bool IsGetPiece() const { return foodBoxState > FoodBoxState::BoxOpen; }
    bool IsWakeUpBothStaff() const { return IsWakeUpStaffA && IsWakeUpStaffB; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("foodBoxState", foodBoxState);
        visit("IsUseBtn", IsUseBtn);
        visit("IsWakeUpStaffA", IsWakeUpStaffA);
        visit("IsWakeUpStaffB", IsWakeUpStaffB);
    }
};

struct FldStgProgressCtrl_Lettuce {
    enum class ColorChangeStatus { Unsolved, AllRed, AllGreen };
    enum class LettuceStatus { NotWork, Ready, Getted };

    ColorChangeStatus _ColorChangeStatus{};
    LettuceStatus _LettuceStatus{};

    // Ends when all leaves have turned green.
    bool IsAllRed() const { return _ColorChangeStatus == ColorChangeStatus::AllRed; }
    bool IsAllGreen() const { return _ColorChangeStatus > ColorChangeStatus::AllRed; }
    bool IsLettuceGetted() const { return _LettuceStatus == LettuceStatus::Getted; }

    void Fields(engine::FieldVisitor& visit) {
        visit("_ColorChangeStatus", _ColorChangeStatus);
        visit("_LettuceStatus", _LettuceStatus);
    }
};

struct FldStgProgressCtrl_Apple {
    enum class eSTATE { Unsolved, SetApple, Solved };

    eSTATE m_state{};

    bool IsSetApple() const { return m_state > eSTATE::Unsolved; }
    bool IsClearBurgerMachine() const { return m_state > eSTATE::SetApple; }

    void Fields(engine::FieldVisitor& visit) { visit("m_state", m_state); }
};

struct FldStgProgressCtrl_Ads02Red {
    bool m_isGetApple = false;

    bool IsGetApple() const { return m_isGetApple; }

    void Fields(engine::FieldVisitor& visit) { visit("m_isGetApple", m_isGetApple); }
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlRed : FldStgMapProgressControl {
    FldStgProgressCtrl_CharaPlace _CharaPlace;
    FldStgProgressCtrl_DoorRed _DoorRed;
    FldStgProgressCtrl_Burger _Burger;
    FldStgProgressCtrl_Tomato _Tomato;
    FldStgProgressCtrl_Cheese _Cheese;
    FldStgProgressCtrl_Bread _Bread;
    FldStgProgressCtrl_Lettuce _Lettuce;
    FldStgProgressCtrl_Apple _Apple;
    FldStgProgressCtrl_DoorCommon _Door;
    FldStgProgressCtrl_Ads02Red _Ads02;

    void Fields(engine::FieldVisitor& visit) {
        visit("_CharaPlace", _CharaPlace);
        visit("_DoorRed", _DoorRed);
        visit("_Burger", _Burger);
        visit("_Tomato", _Tomato);
        visit("_Cheese", _Cheese);
        visit("_Bread", _Bread);
        visit("_Lettuce", _Lettuce);
        visit("_Apple", _Apple);
        visit("_Door", _Door);
        visit("_Ads02", _Ads02);
    }
};

}  // namespace FldStg::Red
