#include "game/worlds/mago/living/television/tv_stand.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_wav.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/save/stages/mago_stage_data.h"
#include "game/worlds/mago/mago_map_control.h"

namespace FldStg::Mago::Living {

namespace {

using namespace kvatRsrc::Names;
using Common::eApproachCtrlMODE;
using ePLANT = SaveData::FldStgMgoGimickLiving::ePLANT;

// The answer. Clue: the saucers in living.layout. Hint: spr0306hntimgCans00 and 01, ST5_PIECE_C_1_1_ANSWER.
constexpr struct {
    Common::ObjectID plant;
    ePLANT colour;
    Common::ObjectID stand;
    ePLANT SaveData::FldStgMgoGimickLiving::*saved;  // what is on that stand
} kSides[] = {
    {scn_03_06_mgo_lvn_prf_03_06_act_lvn_plant_0, ePLANT::BLUE, scn_03_06_mgo_lvn_prf_03_06_act_lvn_plantpoint_0,
     &SaveData::FldStgMgoGimickLiving::m_standL},
    {scn_03_06_mgo_lvn_prf_03_06_act_lvn_plant_1, ePLANT::RED, scn_03_06_mgo_lvn_prf_03_06_act_lvn_plantpoint_1,
     &SaveData::FldStgMgoGimickLiving::m_standR},
};

constexpr Common::TimelineID m_tl = scn_03_06_mgo_lvn_tl_03_06_que_lvn_19_01_pot;
constexpr Common::SoundID m_se = snd1000seitmmovem;

ePLANT& SavedOn(int side) {
    return RecordOf<SaveData::FldStgDataMago>()._FldStgMgoGimickLiving.*kSides[side].saved;
}

}  // namespace

class FSCW_GimmickTvStand::TvStandPlaceObject final : public FldStgActionObjectPlace {
public:
    TvStandPlaceObject(FldStgCtrlWork* work, engine::SceneObject* object) : FldStgActionObjectPlace(work, object) {
        m_ApproachMovePointType = eMovePointTYPE::CameraDirection;
    }

    bool Holds(const PlantBringObject* plant) const { return m_PassedActionObject.get() == plant; }

    // Without a sound, and only when both are free.
    void ForcePassedEvent(PlantBringObject& plant) {
        if (!m_PassedActionObject && !plant.m_ActObjPlace) {
            _Passed(&plant, ePassTYPE::RotClear);
            plant._SetApproachCtrlMode(eApproachCtrlMODE::VisualOnly);
        }
    }

    void _Reset() {
        m_PassedActionObject = nullptr;
        ShowBubble(true);
    }

private:
    void _PassedEvent(FldStgActionObjectBring* plant) override { SeatAsHeld(*plant); }

    void ControlUpdate() override {
        if (!_IsActionIconApproachCheck()) {
            return;
        }
        FldStgCtrlWork& work = *m_ParentCtrlWork;
        if (m_PassedActionObject) {
            if (work._ReqControlCharaObjectPickUp(m_PassedActionObject.get(), true)) {
                _Reset();
            }
        } else if (!work.girl().m_IsNowPickUp()) {
            work.Refuse();
        } else if (work._ReqControlCharaObjectHandOver(this, true)) {
            ShowBubble(false);
        }
    }

    void ShowBubble(bool is_shown) const {
        m_MapControl()->m_SpeechBubbleManager->DisPlaySpeechBubble(m_AtachSceneObject.get(), is_shown, true);
    }
};

engine::Task<> FSCW_GimmickTvStand::LoadAsync() {
    ReqAddLoadResource(m_se);
    return {};
}

void FSCW_GimmickTvStand::InitializeSetting() {
    for (const Side side : {Left, Right}) {
        m_plants[side] = AddActionObject<PlantBringObject>(kSides[side].plant);
        m_stands[side] = AddActionObject<TvStandPlaceObject>(kSides[side].stand);
    }
    const bool is_solved = LivingRecord().IsTvStandClear();
    for (const Side stand : {Left, Right}) {
        for (const Side plant : {Left, Right}) {
            if (is_solved ? plant == stand : SavedOn(stand) == kSides[plant].colour) {
                m_stands[stand]->ForcePassedEvent(*m_plants[plant]);
            }
        }
    }
    if (is_solved) {
        Settle();
        Restore(m_tl);
    }
}

void FSCW_GimmickTvStand::_ReqActiveRelease() {
    SavedOn(Left) = SavedOn(Right) = ePLANT::NONE;
    for (const Side plant : {Left, Right}) {
        const Side stand = m_stands[Left]->Holds(m_plants[plant].get()) ? Left : Right;
        if (m_stands[stand]->Holds(m_plants[plant].get())) {
            SavedOn(stand) = kSides[plant].colour;
        } else {
            m_plants[plant]->_Reset();
        }
    }
}

void FSCW_GimmickTvStand::ControlUpdate() {
    m_isMove = m_isMove || m_plants[Left]->m_isPickUp1st || m_plants[Right]->m_isPickUp1st;
    if (IsCarriage() && area().ReqCheckCtrlWorkInputStatus(this) == eValidateResult::Success) {
        Run(Celebrate());
    }
}

FSCW_GimmickTvStand::eValidateResult FSCW_GimmickTvStand::Validate() {
    const bool is_right = m_stands[Left]->Holds(m_plants[Left].get()) && m_stands[Right]->Holds(m_plants[Right].get());
    return is_right ? eValidateResult::Success : eValidateResult::None;
}

engine::Task<> FSCW_GimmickTvStand::Celebrate() {
    Settle();
    while (_IsControlCharaNowAction()) {
        co_await NextUpdate();
    }
    _ReqFieldCtrlEventStart();
    while (area().ReqCheckCtrlWorkInputWorkStatus(this) != WorkStatus::NotWork) {
        co_await NextUpdate();
    }
    co_await Play(m_tl);
    _ReqFieldCtrlEventFinsh();
    LivingRecord().tvStandState = FldStgProgressCtrl_Living::GimmickState::Clear;
}

void FSCW_GimmickTvStand::Settle() {
    for (const Side side : {Left, Right}) {
        m_plants[side]->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        m_stands[side]->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    }
}

bool FSCW_GimmickTvStand::IsCarriage() const {
    return !IsInScript() && !LivingRecord().IsTvStandClear();
}

bool FSCW_GimmickTvStand::IsActive() {
    return m_isMove && IsCarriage();
}

bool FSCW_GimmickTvStand::IsEnable() {
    return !_IsControlCharaNowAction() && (m_plants[Left]->m_isPickUp1st || m_plants[Right]->m_isPickUp1st);
}

void FSCW_GimmickTvStand::PushRESET() {
    if (IsCarriage()) {
        RunEvent(&FSCW_GimmickTvStand::Reset);
    }
}

engine::Task<> FSCW_GimmickTvStand::Reset() {
    co_await FadeOut();
    girl().m_FldStgActObject->_SetActionIconActive(false, true);  // it would put down what she no longer carries
    for (const Side side : {Left, Right}) {
        m_plants[side]->_Reset();
        m_stands[side]->_Reset();
    }
    area().ResetCharPosToStartPos();
    co_await FadeIn();
}

}  // namespace FldStg::Mago::Living
