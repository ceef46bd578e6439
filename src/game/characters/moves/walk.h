#pragma once

#include <optional>

#include "game/characters/chara_postion_move_navigator.h"

namespace Character {

// A walk to a point: before each move it says which way to go, and after it whether the walk is over. It moves nobody.
//
//     if (const std::optional<Vector3> ahead = walk.HeadFor({goal}, position, facing, navigator)) { ... }
//     ...
//     if (walk.Check(position, 0.03f, has_got_on) == Walk::eResult::Reached) { ... }
class Walk {
public:
    using Vector3 = engine::Vector3;
    using NaviController = CharaPostionMoveNavigator::NaviController;
    enum class eResult { UnderWay, Reached, Stuck };

    struct Goal {
        Vector3 point;
        float near = 0.01f;            // who is nearer than this doesn't start
        bool is_skipped_near = false;  // when it lies just behind
    };

    // None: it stays where it is, such as without a way. Zero: straight on.
    std::optional<Vector3> HeadFor(const Goal& goal, const Vector3& position, const engine::Quaternion& facing,
                                   NaviController* navigator);
    void HeadNowhere(const Vector3& position);

    // It has arrived when it is as near as this to the end of its last leg, or has passed that.
    eResult Check(const Vector3& position, float near, bool has_got_on);

    void BeginLastLeg() { m_LastLeg = eLastLeg::NotBegun; }  // even if it was over
    void ForgetStanding() { m_StandingTime = 0.0f; }

    eResult Result() const { return m_Result; }
    const Vector3& End() const { return m_End; }           // of the way, which may not reach the goal
    float DistanceLeft() const { return m_DistanceLeft; }  // an estimate

private:
    enum class eLastLeg { NotBegun, Walking, Over };

    void SetGoal(const Vector3& point);

    eResult m_Result = eResult::UnderWay;
    Vector3 m_Goal;
    Vector3 m_End;
    float m_DistanceLeft = 0.0f;
    bool m_IsOnLastLeg = false;
    eLastLeg m_LastLeg = eLastLeg::NotBegun;
    Vector3 m_LastDirection;      // to the end, in the frame before
    float m_Nearest = 0.0f;       // that it has come to the end on the last leg
    float m_StandingTime = 0.0f;  // how long it hasn't got on
};

}  // namespace Character
