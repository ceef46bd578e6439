#pragma once

#include "engine/base/maths.h"

namespace engine {

class SceneObject;

// Where an object is. Children follow in the same call. Euler angles are kept beside the rotation, so that they
// read back as written.
class Transform {
public:
    Transform() = default;
    Transform(const Transform& other);  // the local values only
    Transform& operator=(const Transform&) = delete;

    const Vector3& LocalPosition() const { return position_; }
    const Quaternion& LocalRotation() const { return rotation_; }
    const Vector3& LocalEulerAngles() const;  // each in [0, 360)
    const Vector3& LocalScale() const { return scale_; }
    void SetLocalPosition(const Vector3& position);
    void SetLocalRotation(const Quaternion& rotation);
    void SetLocalEulerAngles(const Vector3& degrees);
    void SetLocalScale(const Vector3& scale);

    Vector3 Position() const;
    Quaternion Rotation() const;
    Vector3 EulerAngles() const;
    Vector3 Scale() const;  // world scale per axis; exact while no parent is both turned and unevenly scaled
    void SetPosition(const Vector3& position);
    void SetRotation(const Quaternion& rotation);
    void SetEulerAngles(const Vector3& degrees);

    Vector3 Forward() const { return Rotation() * Vector3{0.0f, 0.0f, 1.0f}; }
    Vector3 Up() const { return Rotation() * Vector3{0.0f, 1.0f, 0.0f}; }
    Vector3 Right() const { return Rotation() * Vector3{1.0f, 0.0f, 0.0f}; }

    void TranslateWorld(const Vector3& offset);
    void Rotate(const Vector3& degrees);  // about the object's own axes; a turn about z alone adds to the kept angle
    void LookAt(const Vector3& point, const Vector3& up = {0.0f, 1.0f, 0.0f});

    const Matrix& LocalToWorld() const;
    Matrix WorldToLocal() const;
    Vector3 TransformPoint(const Vector3& local) const { return LocalToWorld().TransformPoint(local); }
    Vector3 InverseTransformPoint(const Vector3& world) const { return WorldToLocal().TransformPoint(world); }

    // Grows with every change of this or a parent's placement: followers compare it instead of the matrix.
    unsigned Version() const;

private:
    friend class SceneObject;

    void Changed();  // for this and everything below
    const Transform* ParentTransform() const;
    bool IsParentTurned() const;
    void UpdateWorld() const;

    SceneObject* owner_ = nullptr;
    Vector3 position_;
    Quaternion rotation_;
    Vector3 scale_{1.0f, 1.0f, 1.0f};
    mutable Vector3 euler_;
    mutable bool euler_is_current_ = true;

    mutable Matrix world_;
    mutable Quaternion world_rotation_;
    mutable bool world_is_current_ = false;
    unsigned version_ = 0;
};

}  // namespace engine
