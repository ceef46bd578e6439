#include "game/characters/chara_postion_move_navigator.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/scene_object.h"

using engine::Distance;
using engine::Vector3;

namespace {

constexpr float kGroundReach = 0.6f;  // a character further from the ground gets no way
constexpr float kCornerReached = 0.3f;
constexpr float kGoalReached = 0.1f;
constexpr int kMostRetries = 3;

}  // namespace

void CharaPostionMoveNavigator::Update() {
    for (const engine::Owned<NaviController>& controller : m_NaviControllers) {
        controller->_Update();
    }
}

CharaPostionMoveNavigator::NaviController* CharaPostionMoveNavigator::_CreateNaviController(
    engine::SceneObject* _ControlSceneObject) {
    return m_NaviControllers.emplace_back(engine::Make<NaviController>(_ControlSceneObject)).get();
}

void CharaPostionMoveNavigator::_RemoveNaviController(NaviController* controller) {
    if (controller != nullptr) {
        controller->_Release();
        std::erase_if(m_NaviControllers, [controller](const auto& owned) { return owned == controller; });
    }
}

CharaPostionMoveNavigator::NaviController::NaviController(engine::SceneObject* _ControlSceneObject)
    : m_ControlSceneObject(_ControlSceneObject), m_Agent(_ControlSceneObject->GetOrAdd<engine::NavAgent>()) {}

Vector3 CharaPostionMoveNavigator::NaviController::Position() const {
    return m_ControlSceneObject->transform().Position();
}

void CharaPostionMoveNavigator::NaviController::_Reset() {
    m_IsActive = false;
    m_ReqTargetGoalPoint.reset();
    m_IsGoalOfPath = false;
    m_TargetGoalPoint = m_RefTargetRelayPoint = Position();
    m_TargetGoalDistance = 0.0f;
    m_IsRefRargetRelayPointLast = true;
    m_RegRelayPointNum = 0;
    m_RecalculationCount = 0;
}

void CharaPostionMoveNavigator::NaviController::_ReqSetTargetGoalPoint(const Vector3& _TargetPoint) {
    m_ReqTargetGoalPoint = _TargetPoint;
    _LocalSubUpdate();
}

void CharaPostionMoveNavigator::NaviController::_PosSync() {
    m_Agent->SetNextPosition(Position());
}

void CharaPostionMoveNavigator::NaviController::_Release() {
    m_Agent = nullptr;
}

void CharaPostionMoveNavigator::NaviController::_LocalSubUpdate() {
    if (m_IsActive) {
        AskForPath();
    }
    if (m_ReqPathPointIndex < m_RegRelayPointNum) {
        HeadForCorner();
    }
}

void CharaPostionMoveNavigator::NaviController::TakePath(const std::vector<Vector3>& corners) {
    if (corners.size() <= 1) {
        m_RegRelayPointNum = 0;
        m_RecalculationCount = 0;
        m_RefTargetRelayPoint = m_TargetGoalPoint;
        m_IsRefRargetRelayPointLast = true;
        m_TargetGoalDistance = Distance(Position(), m_TargetGoalPoint);
        return;
    }
    m_RegRelayPointNum = static_cast<int>(std::min(corners.size(), m_ArryRelayPoint.size()));
    std::copy_n(corners.begin(), m_RegRelayPointNum, m_ArryRelayPoint.begin());
    m_ReqPathPointIndex = 1;  // the first corner is where the character stands
    m_RefNavLastPoint = m_ArryRelayPoint[m_RegRelayPointNum - 1];
    const bool is_partial = Distance(m_RefNavLastPoint, m_TargetGoalPoint) >= kGoalReached;
    m_RecalculationCount = is_partial ? m_RecalculationCount + 1 : 0;
}

void CharaPostionMoveNavigator::NaviController::AskForPath() {
    if (!m_ReqTargetGoalPoint) {
        return;
    }
    const bool is_new_goal = !m_IsGoalOfPath || *m_ReqTargetGoalPoint != m_TargetGoalPoint;
    const bool is_retry = m_RecalculationCount >= 1 && m_RecalculationCount <= kMostRetries;
    if (!is_new_goal && !is_retry) {
        return;
    }
    if (is_new_goal) {
        m_TargetGoalPoint = *m_ReqTargetGoalPoint;
        m_IsGoalOfPath = true;
        m_RecalculationCount = 0;
    }
    if (!m_Agent->IsOnGround()) {
        return;
    }
    if (const auto nearest = engine::navigation::NearestGround(Position(), kGroundReach)) {
        m_Agent->SetNextPosition(*nearest);
        m_Agent->RequestPath(m_TargetGoalPoint);
        TakePath(m_Agent->Corners());
    }
}

void CharaPostionMoveNavigator::NaviController::HeadForCorner() {
    const auto corner = [this](int index) { return m_ArryRelayPoint[index]; };
    const float to_corner = (corner(m_ReqPathPointIndex) - Position()).LengthSquared();
    float sum = to_corner;
    for (int i = m_ReqPathPointIndex + 1; i < m_RegRelayPointNum; ++i) {
        sum += (corner(i) - corner(i - 1)).LengthSquared();
    }
    if (std::sqrt(to_corner) < kCornerReached && m_ReqPathPointIndex + 1 < m_RegRelayPointNum) {
        ++m_ReqPathPointIndex;
    }
    m_RefTargetRelayPoint = corner(m_ReqPathPointIndex);
    m_IsRefRargetRelayPointLast = m_ReqPathPointIndex + 1 == m_RegRelayPointNum;
    m_TargetGoalDistance = std::sqrt(sum);
}
