#pragma once

#include <array>
#include <optional>
#include <vector>

#include "engine/navigation/navigation.h"

// Tells the characters of one area which corner of their way to head for. It never moves them.
//
//     controller = navigator._CreateNaviController(girl);
//     controller->_ReqActive();
//     controller->_ReqSetTargetGoalPoint(goal);
//     if (controller->IsPathEnable()) { ... controller->m_RefTargetRelayPoint ... }
class CharaPostionMoveNavigator {
public:
    // One character's way.
    class NaviController final : public engine::Tracked {
    public:
        explicit NaviController(engine::SceneObject* _ControlSceneObject);

        void _Update() { _LocalSubUpdate(); }
        void _Reset();  // heads nowhere, and stands idle until it is activated again
        void _ReqActive() { m_IsActive = true; }
        void _ReqSetTargetGoalPoint(const engine::Vector3& _TargetPoint);
        void _PosSync();  // the character was placed somewhere
        void _Release();  // no update may follow

        bool IsPathEnable() const { return m_RegRelayPointNum > 1; }
        bool IsActive() const { return m_IsActive; }

        engine::Vector3 m_TargetGoalPoint;         // the goal of the present way
        engine::Vector3 m_RefTargetRelayPoint;     // the corner to head for
        bool m_IsRefRargetRelayPointLast = false;  // that is the last one
        engine::Vector3 m_RefNavLastPoint;
        // An estimate: the root of the summed squares of the legs, so it is too small on a way with corners. Walking
        // and running are tuned to it.
        float m_TargetGoalDistance = 0.0f;

    private:
        void _LocalSubUpdate();
        void AskForPath();
        bool CanWalkTo(const engine::Vector3& ground) const;
        bool LeadsOn(const engine::Vector3& ground) const;
        bool HasWay(const engine::Vector3& from, const engine::Vector3& to) const;
        std::optional<engine::Vector3> FindWayOut() const;
        void TakePath(const std::vector<engine::Vector3>& corners);
        void HeadForCorner();
        engine::Vector3 Position() const;

        engine::Ref<engine::SceneObject> m_ControlSceneObject;
        engine::Ref<engine::NavAgent> m_Agent;
        bool m_IsActive = false;                              // looks for ways
        std::optional<engine::Vector3> m_ReqTargetGoalPoint;  // asked for since the last reset
        bool m_IsGoalOfPath = false;                          // the present goal was asked for, and its way looked for
        int m_RecalculationCount = 0;                         // ways in a row that have ended away from the goal
        int m_ReqPathPointIndex = 0;
        std::array<engine::Vector3, 64> m_ArryRelayPoint;  // a longer way keeps its first corners
        int m_RegRelayPointNum = 0;
    };

    void Update();  // once per frame

    // All agents have the size of the ground's.
    NaviController* _CreateNaviController(engine::SceneObject* _ControlSceneObject);
    void _RemoveNaviController(NaviController* controller);

private:
    std::vector<engine::Owned<NaviController>> m_NaviControllers;
};
