#include "game/characters/chara_postion_move_navigator.h"

#include <algorithm>
#include <cmath>

#include "engine/physics3d/character_body.h"
#include "engine/scene/scene_object.h"

using engine::Distance;
using engine::Vector3;

namespace {

constexpr float kGroundReach = 0.6f;
constexpr float kOnGround = 0.05f;
constexpr float kFarthestWayOut = 3.0f;
constexpr float kCornerReached = 0.3f;
constexpr float kWayOutReached = 0.15f;  // round the end of a wall
constexpr float kGoalReached = 0.1f;
constexpr int kMostRetries = 3;

// Nothing stands between.
bool ComesTo(const engine::CharacterBody& body, const Vector3& place, const Vector3& ground) {
    const Vector3 way = (ground - place).Flat();
    return way.Length() < kOnGround || Distance(body.PlaceAfter(place, way).Flat(), ground.Flat()) < kOnGround;
}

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
    const std::optional<Vector3> nearest = engine::navigation::NearestGround(Position(), kGroundReach);
    const bool is_on_ground = nearest && CanWalkTo(*nearest);
    std::optional<Vector3> way_out = is_on_ground && LeadsOn(*nearest) ? std::nullopt : FindWayOut();
    if (is_on_ground && way_out && HasWay(*nearest, *way_out)) {
        way_out.reset();  // it stands on that ground already, such as a small landing
    }
    if (!nearest && !way_out) {
        return;
    }
    m_Agent->SetNextPosition(way_out ? *way_out : *nearest);
    m_Agent->RequestPath(m_TargetGoalPoint);
    TakePath(m_Agent->Corners());
    if (way_out) {
        m_ReqPathPointIndex = 0;
    }
}

bool CharaPostionMoveNavigator::NaviController::CanWalkTo(const Vector3& ground) const {
    const auto* body = m_ControlSceneObject->Get<engine::CharacterBody>();
    return body == nullptr || ComesTo(*body, Position(), ground);
}

// To the goal, or at least somewhere.
bool CharaPostionMoveNavigator::NaviController::LeadsOn(const Vector3& ground) const {
    return !engine::navigation::IsIslet(ground) || HasWay(ground, m_TargetGoalPoint);
}

bool CharaPostionMoveNavigator::NaviController::HasWay(const Vector3& from, const Vector3& to) const {
    m_Agent->SetNextPosition(from);
    return m_Agent->RequestPath(to) && Distance(m_Agent->Corners().back(), to) < kGoalReached;
}

// Bodies fit into corners and gaps that are too narrow for ways, and the ground nearest to there may lie behind a wall
// or lead nowhere. So this tries all directions for the nearest ground that the character comes to and that leads on.
std::optional<Vector3> CharaPostionMoveNavigator::NaviController::FindWayOut() const {
    constexpr float kStep = 0.2f;
    const auto* body = m_ControlSceneObject->Get<engine::CharacterBody>();
    std::array<Vector3, 16> places;
    places.fill(Position());
    std::optional<Vector3> islet;
    for (float walked = 0.0f; body != nullptr && walked < kFarthestWayOut; walked += kStep) {
        for (std::size_t i = 0; i < places.size(); ++i) {
            const float angle = static_cast<float>(i) * 360.0f / static_cast<float>(places.size());
            const Vector3 ahead = engine::Quaternion::Euler({0.0f, angle, 0.0f}) * Vector3::kForward;
            places[i] = body->PlaceAfter(places[i], (ahead - Vector3::kUp) * kStep);
            const std::optional<Vector3> ground = engine::navigation::NearestGround(places[i], kStep);
            if (!ground || !ComesTo(*body, places[i], *ground)) {
                continue;
            }
            if (LeadsOn(*ground)) {
                return ground;
            }
            islet = islet ? islet : ground;
        }
    }
    return islet;
}

void CharaPostionMoveNavigator::NaviController::HeadForCorner() {
    const auto corner = [this](int index) { return m_ArryRelayPoint[index]; };
    const float to_corner = (corner(m_ReqPathPointIndex) - Position()).LengthSquared();
    float sum = to_corner;
    for (int i = m_ReqPathPointIndex + 1; i < m_RegRelayPointNum; ++i) {
        sum += (corner(i) - corner(i - 1)).LengthSquared();
    }
    const float reached = m_ReqPathPointIndex == 0 ? kWayOutReached : kCornerReached;
    if (std::sqrt(to_corner) < reached && m_ReqPathPointIndex + 1 < m_RegRelayPointNum) {
        ++m_ReqPathPointIndex;
    }
    m_RefTargetRelayPoint = corner(m_ReqPathPointIndex);
    m_IsRefRargetRelayPointLast = m_ReqPathPointIndex + 1 == m_RegRelayPointNum;
    m_TargetGoalDistance = std::sqrt(sum);
}
