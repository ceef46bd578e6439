#include "game/worlds/yng/under_water/blocks.h"

#include "catalogue/rsrc_wav.h"
#include "game/works/machines/carried_object.h"
#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::UnderWater {

namespace {

using Record = SaveData::FldStgYngGimickUnderWater;
using Pedestal = Record::eDAIZAID;

// The answer. Clue: lantern.svg. Hint: spr0328hntimgCans01, ST8_PIECE_C_1_4_ANSWER.
constexpr struct Kind {
    ObjectID block;
    ObjectID pedestal;
    ObjectID point;  // on that
    Pedestal own;
    Pedestal answer;
    Pedestal Record::*saved;
    engine::Vector3 on_floor;  // where it is found again when it was left on none
} kKinds[] = {
    {scn_03_28_yng_udw_prf_03_28_act_udw_block_A,
     scn_03_28_yng_udw_prf_03_28_act_udw_daiza_A,
     scn_03_28_yng_udw_prf_03_28_act_udw_point_A,
     Pedestal::A,
     Pedestal::D,
     &Record::_blockAID,
     {0.5f, 0.0f, 1.0f}},
    {scn_03_28_yng_udw_prf_03_28_act_udw_block_B,
     scn_03_28_yng_udw_prf_03_28_act_udw_daiza_B,
     scn_03_28_yng_udw_prf_03_28_act_udw_point_B,
     Pedestal::B,
     Pedestal::C,
     &Record::_blockBID,
     {-2.0f, 0.0f, 2.0f}},
    {scn_03_28_yng_udw_prf_03_28_act_udw_block_C,
     scn_03_28_yng_udw_prf_03_28_act_udw_daiza_C,
     scn_03_28_yng_udw_prf_03_28_act_udw_point_C,
     Pedestal::C,
     Pedestal::B,
     &Record::_blockCID,
     {0.5f, 0.0f, 2.0f}},
    {scn_03_28_yng_udw_prf_03_28_act_udw_block_D,
     scn_03_28_yng_udw_prf_03_28_act_udw_daiza_D,
     scn_03_28_yng_udw_prf_03_28_act_udw_point_D,
     Pedestal::D,
     Pedestal::A,
     &Record::_blockDID,
     {-2.0f, 0.0f, 1.0f}},
};
constexpr std::size_t kCount = std::size(kKinds);

constexpr TimelineID kDoorOpens = scn_03_28_yng_udw_tl_03_28_que_udw_06_03_dor_opn;

bool IsSolved() {
    return Progress()._UnderWater.isNazotokiClear;
}

// It remembers its last block also when that has been taken.
bool IsFree(const FldStgActionObjectPlace& pedestal) {
    return !pedestal.m_PassedActionObject || pedestal.m_PassedActionObject->m_ActObjPlace.get() != &pedestal;
}

// On a pedestal too she takes it by its own icon.
class BringBlock final : public CarriedObject {
public:
    BringBlock(FldStgCtrlWork* work, engine::SceneObject* object) : CarriedObject(work, object, snd1000seitmmoves) {}

private:
    bool IsHigh() const override { return static_cast<bool>(m_ActObjPlace); }
    void _PutEvent(bool) override { CarriedObject::_PutEvent(true); }
};

class PlaceBlock final : public FldStgActionObjectPlace {
public:
    PlaceBlock(FldStgCtrlWork* work, engine::SceneObject* object, engine::SceneObject* point)
        : FldStgActionObjectPlace(work, object), m_point(point) {}

private:
    bool _LocalCheckActionIconEnable() const override { return IsFree(*this); }

    void ControlUpdate() override {
        FldStgCtrlWork& work = *m_ParentCtrlWork;
        if (!_IsActionIconApproachCheck() || !work.girl().m_IsNowPickUp()) {
            return;
        }
        m_isReceiving = work._ReqControlCharaObjectHandOver(this, true);
        if (m_isReceiving) {
            work._ReqFieldCtrlEventStart();
        } else {
            work.Refuse();
        }
    }

    void _PassedEvent(FldStgActionObjectBring* block) override {
        if (!m_PlaceObjSettings || !m_PlaceObjSettings->m_PlacePoint) {
            block->m_AtachSceneObject->SetParent(m_point.get());
            block->ReqSetLocalOffset(eOffsetTYPE::Catch);
        }
        block->m_AtachSceneObject->transform().SetEulerAngles({0.0f, 180.0f, 0.0f});
        if (std::exchange(m_isReceiving, false)) {
            m_ParentCtrlWork->_ReqFieldCtrlEventFinsh();
        }
    }

    engine::Ref<engine::SceneObject> m_point;  // where a block lies, unless the pedestal has a place of its own
    bool m_isReceiving = false;
};

}  // namespace

void FSCW_GimickBlockCtrl::InitializeSetting() {
    for (const Kind& kind : kKinds) {
        m_bringList.emplace_back(AddActionObject<BringBlock>(kind.block));
    }
    for (const Kind& kind : kKinds) {
        m_placeList.emplace_back(AddActionObject<PlaceBlock>(kind.pedestal, &ObjectOf(kind.point)));
    }
    if (IsSolved()) {
        Restore(kDoorOpens);
        PutAll([](std::size_t block) { return kKinds[block].answer; });
        TakeIconsAway();
    }
}

void FSCW_GimickBlockCtrl::_LocalStartUpSetting() {
    if (!IsSolved() && !area().m_reqResettingOnBackFromMapView()) {
        PutAll([](std::size_t block) { return Saved()._UnderWater.*kKinds[block].saved; });
    }
}

void FSCW_GimickBlockCtrl::_ReqActiveRelease() {
    for (std::size_t block = 0; block < kCount; ++block) {
        Saved()._UnderWater.*kKinds[block].saved = PedestalOf(block);
    }
}

void FSCW_GimickBlockCtrl::ControlUpdate() {
    if (girl().m_IsNowPickUp()) {
        m_isMoveObject = true;
    } else if (!IsSolved() && !_IsControlCharaNowAction() &&
               area().ReqCheckCtrlWorkInputStatus(this) == eValidateResult::Success) {
        RunEvent(&FSCW_GimickBlockCtrl::OpenDoor);
    }
}

IFldStgCtrlWorkInput::eValidateResult FSCW_GimickBlockCtrl::Validate() {
    for (std::size_t block = 0; block < kCount; ++block) {
        if (PedestalOf(block) != kKinds[block].answer) {
            return eValidateResult::None;
        }
    }
    return eValidateResult::Success;
}

engine::Task<> FSCW_GimickBlockCtrl::OpenDoor() {
    co_await Play(kDoorOpens);
    Progress()._UnderWater.isNazotokiClear = true;
    TakeIconsAway();
}

void FSCW_GimickBlockCtrl::TakeIconsAway() {
    for (const engine::Ref<FldStgActionObject>& object : m_ActionObjectList()) {
        object->_SetActionIconActive(false, false);
    }
}

// --- Where the blocks are

// One whose pedestal is unknown or taken lies on the floor.
void FSCW_GimickBlockCtrl::PutAll(Pedestal (*where)(std::size_t block)) {
    for (const engine::Ref<FldStgActionObjectBring>& block : m_bringList) {
        block->InitValueReset(false);  // frees its pedestal
    }
    for (std::size_t block = 0; block < kCount; ++block) {
        const std::size_t place = static_cast<std::size_t>(where(block)) - static_cast<std::size_t>(Pedestal::A);
        if (place < kCount && IsFree(*m_placeList[place])) {
            m_placeList[place]->_Passed(m_bringList[block].get(), FldStgActionObjectPlace::ePassTYPE::RotKeep);
        } else {
            m_bringList[block]->m_AtachSceneObject->transform().SetLocalPosition(kKinds[block].on_floor);
        }
        m_bringList[block]->_SetLastPutTransform();
        m_isMoveObject |= place != block;
    }
}

Pedestal FSCW_GimickBlockCtrl::PedestalOf(std::size_t block) const {
    for (std::size_t place = 0; place < kCount; ++place) {
        if (m_bringList[block]->m_ActObjPlace.get() == m_placeList[place].get()) {
            return kKinds[place].own;
        }
    }
    return Pedestal::NONE;
}

// --- The reset button

bool FSCW_GimickBlockCtrl::IsActive() {
    return IsEnable() && m_isMoveObject && area().m_StartInApPointId() == Point::A;
}

bool FSCW_GimickBlockCtrl::IsEnable() {
    return !girl().m_IsNowPickUp() && !IsSolved() && !IsInScript();
}

engine::Task<> FSCW_GimickBlockCtrl::ResetInTheDark() {
    m_isMoveObject = false;
    co_await FadeOut();
    PutAll([](std::size_t block) { return kKinds[block].own; });
    KickFadeIn();
    co_await NextUpdate();
    _ReqFieldCtrlEventFinsh();
}

}  // namespace FldStg::Yng::UnderWater
