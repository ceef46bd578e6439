#pragma once

#include <limits>
#include <vector>

#include "engine/physics3d/collider.h"

namespace engine {

struct RayHit {
    Ref<Collider> collider;
    Vector3 point;
    Vector3 normal;  // of the surface; along the ray where a back face was hit
    float distance = 0.0f;
};

// Questions about all colliders that are switched on and shown, triggers included. Each collider answers with its
// nearest hit; the nearest collider comes first, and hides nothing.
namespace physics3d {

std::vector<RayHit> RaycastAll(const Ray& ray, float length = std::numeric_limits<float>::infinity());

// What a sphere touches on its way. Where it starts inside, the distance is 0.
std::vector<RayHit> SphereCastAll(const Vector3& start, float radius, const Vector3& direction, float length);

// Objects of these two layers pass through each other: bodies aren't stopped, volumes see nothing.
void SetLayersMeet(int layer, int other, bool meet);

void Step();  // one step: trigger volumes report what is inside

}  // namespace physics3d

}  // namespace engine
