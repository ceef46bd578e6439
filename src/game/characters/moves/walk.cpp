#include "game/characters/moves/walk.h"

#include "engine/run/clock.h"

namespace Character {

using engine::Vector3;

namespace {

constexpr float kNearBehind = 0.3f;  // a point nearer than this is not worth turning round for
constexpr float kStuckSeconds = 0.3f;
constexpr float kLeastGain = 0.001f;  // in a frame

}  // namespace

void Walk::SetGoal(const Vector3& point) {
    if (point != m_Goal) {
        m_Goal = point;
        m_StandingTime = 0.0f;
        m_LastLeg = eLastLeg::NotBegun;
    }
}

std::optional<Vector3> Walk::HeadFor(const Goal& goal, const Vector3& position, const engine::Quaternion& facing,
                                     NaviController* navigator) {
    m_Result = eResult::UnderWay;
    m_IsOnLastLeg = false;
    m_End = goal.point;
    m_DistanceLeft = Distance(position, goal.point);
    Vector3 aim = goal.point;
    bool has_way = false;
    if (navigator != nullptr && navigator->IsActive()) {
        navigator->_ReqSetTargetGoalPoint(goal.point);
        if (navigator->IsPathEnable()) {
            has_way = true;
            aim = navigator->m_RefTargetRelayPoint;
            m_End = navigator->m_RefNavLastPoint;
            m_IsOnLastLeg = navigator->m_IsRefRargetRelayPointLast;
            m_DistanceLeft = navigator->m_TargetGoalDistance;
        }
    }
    SetGoal(goal.point);
    if (!m_IsOnLastLeg) {
        m_LastLeg = eLastLeg::NotBegun;
    }

    const float to_end = (m_End - position).Flat().Length();
    if (!has_way || to_end < goal.near) {
        return std::nullopt;
    }
    const Vector3 ahead = (aim - position).Flat();
    const bool is_near_behind =
        ahead != Vector3::kZero && to_end < kNearBehind && Dot(ahead.Normalised(), facing * Vector3::kForward) < 0.4f;
    return goal.is_skipped_near && m_IsOnLastLeg && is_near_behind ? std::nullopt : std::optional(ahead);
}

void Walk::HeadNowhere(const Vector3& position) {
    m_Result = eResult::UnderWay;
    m_IsOnLastLeg = false;
    m_End = position;
    m_DistanceLeft = 0.0f;
    SetGoal(position);
    m_LastLeg = eLastLeg::NotBegun;
}

Walk::eResult Walk::Check(const Vector3& position, float near, bool has_got_on) {
    if (m_IsOnLastLeg && m_LastLeg != eLastLeg::Over) {
        const Vector3 rest = (m_End - position).Flat();
        const Vector3 direction = rest.Normalised();
        const bool is_begun = m_LastLeg == eLastLeg::Walking;
        const bool has_passed = is_begun && Dot(direction, m_LastDirection) < 0.0f;
        m_LastLeg = rest.Length() <= near || has_passed ? eLastLeg::Over : eLastLeg::Walking;
        m_LastDirection = direction;
        // Who slides to and fro at a wall gets nowhere.
        const bool is_nearer = !is_begun || rest.Length() < m_Nearest - kLeastGain;
        m_Nearest = is_nearer ? rest.Length() : m_Nearest;
        has_got_on = has_got_on && is_nearer;
    }
    if (m_LastLeg == eLastLeg::Over) {
        m_Result = eResult::Reached;
        return m_Result;
    }
    m_StandingTime = has_got_on ? 0.0f : m_StandingTime + engine::clock::FrameTime();
    m_Result = m_StandingTime > kStuckSeconds ? eResult::Stuck : eResult::UnderWay;
    return m_Result;
}

}  // namespace Character
