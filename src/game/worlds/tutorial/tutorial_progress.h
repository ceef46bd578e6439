#pragma once

#include "engine/base/fields.h"
#include "game/field/map/lesson_progress.h"
#include "game/save/stages/stage_record.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Tutrial {

using Common::FldStgMapProgressControl;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

struct FldStgProgressCtrl_01 {
    enum class eSTATE { INIT, SLIDE, TAP, MOVE, OPEN };

    eSTATE m_state{};

    bool IsPlantMove() const { return m_state > eSTATE::TAP; }
    bool IsSwitchOn() const { return m_state > eSTATE::MOVE; }

    void Fields(engine::FieldVisitor& visit) { visit("m_state", m_state); }
};

struct FldStgProgressCtrl_02 {
    enum class eDOORTUTSTATE { INIT, FINISHOK, FINISH };
    enum class eBOXSTATE { CLOSE, OPEN, FINISH };

    bool m_isGetPieceA = false;
    eDOORTUTSTATE m_doorState{};
    eBOXSTATE m_BoxState{};

    bool IsGetPieceA() const { return m_isGetPieceA; }
    bool IsDoorTutFinishOK() const { return m_doorState > eDOORTUTSTATE::INIT; }
    bool IsDoorTutFinish() const { return m_doorState > eDOORTUTSTATE::FINISHOK; }
    bool IsBoxOpen() const { return m_BoxState > eBOXSTATE::CLOSE; }
    bool IsGetPieceC() const { return m_BoxState > eBOXSTATE::OPEN; }

    void Fields(engine::FieldVisitor& visit) {
        visit("m_isGetPieceA", m_isGetPieceA);
        visit("m_doorState", m_doorState);
        visit("m_BoxState", m_BoxState);
    }
};

struct FldStgProgressCtrl_03 {
    bool m_isAdsBoxOpen = false;

    bool IsAdsBoxOpen() const { return m_isAdsBoxOpen; }

    void Fields(engine::FieldVisitor& visit) { visit("m_isAdsBoxOpen", m_isAdsBoxOpen); }
};

struct FldStgProgressCtrl_04 {
    enum class eBRMSTATE { INIT, GETBRM, USEBRM, GETPCE };
    enum class eDWRSTATE { INIT, SLIDE, POPUP, OPEN, GETPCE };

    bool m_isFinishMapTutrial = false;
    eBRMSTATE m_brmState{};
    eDWRSTATE m_dwrState{};

    bool IsFinishMapTutrial() const { return m_isFinishMapTutrial; }
    bool IsGetBroom() const { return m_brmState > eBRMSTATE::INIT; }
    bool IsUseBroom() const { return m_brmState > eBRMSTATE::GETBRM; }
    bool IsGetPieceB() const { return m_brmState > eBRMSTATE::USEBRM; }
    bool IsSlideDrawer() const { return m_dwrState > eDWRSTATE::INIT; }
    bool IsFinishDrawerPopup() const { return m_dwrState > eDWRSTATE::SLIDE; }
    bool IsGetPieceD() const { return m_dwrState > eDWRSTATE::OPEN; }

    void Fields(engine::FieldVisitor& visit) {
        visit("m_isFinishMapTutrial", m_isFinishMapTutrial);
        visit("m_brmState", m_brmState);
        visit("m_dwrState", m_dwrState);
    }
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlTut : FldStgMapProgressControl, Common::ILessonProgress {
    FldStgProgressCtrl_01 _01;
    FldStgProgressCtrl_02 _02;
    FldStgProgressCtrl_03 _03;
    FldStgProgressCtrl_04 _04;
    FldStgProgressCtrl_DoorCommon _Door;
    bool IsFinishMapTutrial() const override { return _04.IsFinishMapTutrial(); }
    bool HasPiece(FldStgDefine::eDoorPieceID piece) const override {
        const bool pieces[] = {_02.IsGetPieceA(), _04.IsGetPieceB(), _02.IsGetPieceC(), _04.IsGetPieceD()};
        return pieces[static_cast<int>(piece)];
    }

    void Fields(engine::FieldVisitor& visit) {
        visit("_01", _01);
        visit("_02", _02);
        visit("_03", _03);
        visit("_04", _04);
        visit("_Door", _Door);
    }
};

}  // namespace FldStg::Tutrial
