#pragma once

#include "engine/scene/scene_object.h"

namespace engine {

// How far an object has been shifted, turned and grown from its home: where it was put, by its scene or by code. So
// one clip opens any lid, wherever it stands, and opening it twice opens it once.
//
// Whoever sets the place, the rotation or the scale in another way gives the object a new home for that.
class Displacement final : public Component {
public:
    static Displacement& Of(SceneObject& object);

    Vector3 Shift();  // along its own axes at home, in its parent's units
    Vector3 Turn();   // degrees
    Vector3 Growth();
    void SetShift(const Vector3& shift);
    void SetTurn(const Vector3& degrees);
    void SetGrowth(const Vector3& factors);
    void MoveTo(const Vector3& world);  // the home stays

private:
    template <class T>
    struct Channel {
        T home;
        T written;
        Vector3 away;
    };

    void FindHome();

    bool has_home_ = false;
    Channel<Vector3> position_;
    Channel<Quaternion> rotation_;
    Channel<Vector3> scale_;
};

}  // namespace engine
