#include "game/characters/moves/approach.h"

#include <cmath>

#include "engine/base/run_static.h"
#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_base_control.h"

namespace Character {

using engine::Vector3;
using eResult = Walk::eResult;
using eRotMODE = FldStgActionObject::eAIconTouchMoveRotMODE;

namespace {

constexpr float kThere = 0.01f;
constexpr float kArrivalDistance = 0.03f;
constexpr float kFacingReached = 0.1f;  // degrees

engine::RunStatic<int> s_placements;

}  // namespace

int Approach::PlacementsOfStuck() {
    return *s_placements;
}

void Approach::SendTo(FldStgActionObject* thing, eWho who, bool is_cut) {
    m_IsToThing = true;
    m_IsCut = is_cut;
    m_Thing = thing;
    m_Who = who;
    m_OnEnd = nullptr;
}

void Approach::SendTo(const Vector3& position, const engine::Quaternion& rotation, FinishHandler on_end) {
    m_IsToThing = m_IsCut = false;
    m_Position = position;
    m_Rotation = rotation;
    m_OnEnd = std::move(on_end);
}

void Approach::Begin() {
    m_Step = eStep::Walk;
    m_IsWalking = m_NeedsNoWalk = false;
    m_Partner = nullptr;
}

void Approach::BeforeMove() {
    if (m_Step != eStep::Walk) {
        return;
    }
    if (m_IsCut) {
        m_NeedsNoWalk = true;
        return;
    }
    if (m_IsToThing) {
        m_PlaceBeforeThing = m_Thing ? m_Thing->_GetApproachPointObject(m_Who) : nullptr;
        m_Position =
            m_PlaceBeforeThing ? m_PlaceBeforeThing->object().transform().Position() : m_Character.GetPosition();
        const bool only_turns = m_Thing && (m_Thing->m_ActionIconTouchMoveRotMode == eRotMODE::RotOnly ||
                                            m_Thing->m_ActionIconTouchMoveRotMode == eRotMODE::Cancel);
        // What shows its icon to somebody whom a timeline keeps seated is within reach.
        if (m_Character.m_IsTimeLineTarget || only_turns || IsThere(m_Position)) {
            m_NeedsNoWalk = true;
            return;
        }
    } else if (m_Character.m_IsTimeLineTarget && !m_IsWalking) {
        // Sent by somebody who knows that it is held: it can't walk, so it is put there.
        m_Character.SetPostion(m_Position, true, true);
        m_NeedsNoWalk = true;
        return;
    }
    m_Character.WalkTowards({m_Position});
    m_IsWalking = true;
}

bool Approach::IsThere(const Vector3& place) const {
    const Vector3 way = place - m_Character.GetPosition();
    return std::abs(way.y) < 1.0f && way.Flat().Length() < kThere;
}

bool Approach::AfterMove() {
    const bool needed_no_walk = m_Step == eStep::Walk && m_NeedsNoWalk;  // in this very frame
    if (m_Step == eStep::Walk) {
        Arrive();
    }
    if (m_Step == eStep::Walk) {
        return false;
    }
    m_Character.StandStill();  // also one who was on the way elsewhere and needs no walk
    if (m_Step == eStep::Turn &&
        (m_IsCut || std::abs(m_Character.m_GetMoveCtrlQuatAttitudeDiffAngle()) < kFacingReached ||
         !m_Character.m_IsGroundCheck())) {
        m_Step = eStep::WaitForPartner;
    }
    if (m_Step != eStep::WaitForPartner ||
        (m_Partner && m_Partner->m_MoveCtrlMode() == scr_CharaBaseControl::eMoveCtrlMode::MoveObjApproachPoint)) {
        return false;
    }
    m_Step = eStep::Finished;
    Tell(needed_no_walk);
    return true;
}

void Approach::Arrive() {
    const eResult result = m_IsWalking ? m_Character.CheckWalk(kArrivalDistance) : eResult::UnderWay;
    if (result == eResult::UnderWay && !m_NeedsNoWalk) {
        return;
    }
    if (!m_IsCut) {
        Turn();
    }
    // Whom a timeline takes on the way stays in its pose. The walk is over all the same.
    if (result != eResult::UnderWay && !m_Character.m_IsTimeLineTarget) {
        *s_placements += result == eResult::Stuck ? 1 : 0;
        m_Character.SetPostion(m_Character.m_Walk.End(), true, true);
        m_Character.StandStill();
    }
    m_Step = eStep::Turn;
}

void Approach::Turn() {
    if (!m_IsToThing) {
        m_Character.TurnTo(m_Rotation);
        return;
    }
    if (!m_Thing || m_Thing->m_ActionIconTouchMoveRotMode == eRotMODE::MoveOnly ||
        m_Thing->m_ActionIconTouchMoveRotMode == eRotMODE::Cancel) {
        return;
    }
    const bool has_side =
        m_PlaceBeforeThing && m_PlaceBeforeThing->m_Mode == FiledObjectApproachPointBase::eMODE::POSROT;
    const Vector3 direction = has_side ? m_PlaceBeforeThing->object().transform().Forward().Flat()
                                       : (m_Thing->_GetAIconPostsion() - m_Character.GetPosition()).Flat();
    if (direction.Normalised() != Vector3::kZero) {
        m_Character.TurnTo(engine::Quaternion::LookRotation(direction));
    }
}

void Approach::Tell(bool needed_no_walk) {
    if (!m_IsToThing) {
        m_Character.SetRotattion(m_Rotation);
        m_OnEnd(&m_Character);
    } else if (m_Who == eWho::ControlChara && m_Thing && m_Thing->m_LinkSensorBuoy) {
        m_Thing->m_LinkSensorBuoy->_CheckBitSetActionIconApproach(needed_no_walk);
    }
}

}  // namespace Character
