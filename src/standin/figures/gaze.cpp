/*
 * Compares the way the body faces with the way to the viewer and gives the head a limited turn, as
 * a Displacement on top of the clips.
 */
#include "standin/figures/gaze.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/displacement.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene_object.h"

namespace standin {

using engine::Vector3;

namespace {

constexpr float kMostTurn = 40.0f;
constexpr float kMostLift = 8.0f;           // the viewer is higher up
constexpr float kSeenFromTheBack = 150.0f;  // from here on she looks ahead again
constexpr float kStandsUpright = 0.8f;

// To the right, from one way over the ground to another.
float AngleBetween(const Vector3& from, const Vector3& to) {
    // From ahead (0, 0, 1) to the right (1, 0, 0), across is 1 and the dot product 0, which gives
    // 90.
    const float across = Cross(from, to).y;
    return std::atan2(across, Dot(from, to)) * engine::kRadiansToDegrees;
}

}  // namespace

void Gaze::OnLateFrame() {
    const engine::Camera* camera = engine::Camera::Main();
    const engine::SceneObject* body = object().Parent();
    if (camera == nullptr || body == nullptr) {
        return;
    }
    const engine::Transform& stance = body->transform();
    const Vector3 viewer = -camera->object().transform().Forward().Flat();
    Vector3 turn;
    if ((stance.Rotation() * Vector3::kUp).y > kStandsUpright) {
        const float away = AngleBetween(stance.Forward().Flat(), viewer);
        // Fades from 1 at 150 degrees to 0 at 180: at 165 the head turns by 40 * 0.5 = 20. Without
        // this it would jump from one side to the other as the viewer passes behind.
        const float share = std::clamp((180.0f - std::abs(away)) / (180.0f - kSeenFromTheBack), 0.0f, 1.0f);
        turn = {-kMostLift * share, std::clamp(away, -kMostTurn, kMostTurn) * share, 0.0f};
    }
    engine::Displacement::Of(object()).SetTurn(turn);
}

}  // namespace standin
