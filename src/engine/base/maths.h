#pragma once

#include <array>
#include <string_view>

// Left-handed axes: y up, +z forward, +x right. Angles are degrees unless a name says otherwise, applied in
// the order z, x, y. Everything is single precision.

namespace engine {

// Truncates toward zero and clamps to the range of int; 0 for what is no number.
int ToInt(float value);
int RoundToInt(float value);  // halves go to the even neighbour
int FloorToInt(float value);
float Sign(float value);  // 0 for 0
float Clamp01(float value);
float Lerp(float from, float to, float t);  // t is clamped to 0..1, both ends are exact
float MoveTowards(float from, float to, float most);

inline constexpr float kPi = 3.14159265358979f;
inline constexpr float kDegreesToRadians = kPi / 180.0f;
inline constexpr float kRadiansToDegrees = 180.0f / kPi;

struct Vector2 {
    float x = 0.0f;
    float y = 0.0f;

    Vector2& operator+=(Vector2 v) { return *this = {x + v.x, y + v.y}; }
    Vector2& operator-=(Vector2 v) { return *this = {x - v.x, y - v.y}; }
    Vector2& operator*=(float f) { return *this = {x * f, y * f}; }
    friend Vector2 operator+(Vector2 a, Vector2 b) { return {a.x + b.x, a.y + b.y}; }
    friend Vector2 operator-(Vector2 a, Vector2 b) { return {a.x - b.x, a.y - b.y}; }
    friend Vector2 operator-(Vector2 v) { return {-v.x, -v.y}; }
    friend Vector2 operator*(Vector2 v, float f) { return {v.x * f, v.y * f}; }
    friend Vector2 operator*(float f, Vector2 v) { return v * f; }
    friend Vector2 operator/(Vector2 v, float f) { return {v.x / f, v.y / f}; }
    friend bool operator==(Vector2 a, Vector2 b);  // as near as 0.00001

    float Length() const;
    float LengthSquared() const { return x * x + y * y; }
    Vector2 Normalised() const;
};

struct Vector3 {
    float x = 0.0f;
    float y = 0.0f;
    float z = 0.0f;

    constexpr Vector3() = default;
    constexpr Vector3(float x_, float y_, float z_ = 0.0f) : x(x_), y(y_), z(z_) {}
    constexpr Vector3(Vector2 v, float z_ = 0.0f) : x(v.x), y(v.y), z(z_) {}

    Vector2 xy() const { return {x, y}; }
    Vector3 Flat() const { return {x, 0.0f, z}; }  // without its height

    Vector3& operator+=(const Vector3& v) { return *this = {x + v.x, y + v.y, z + v.z}; }
    Vector3& operator-=(const Vector3& v) { return *this = {x - v.x, y - v.y, z - v.z}; }
    Vector3& operator*=(float f) { return *this = {x * f, y * f, z * f}; }
    friend Vector3 operator+(const Vector3& a, const Vector3& b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend Vector3 operator-(const Vector3& a, const Vector3& b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    friend Vector3 operator-(const Vector3& v) { return {-v.x, -v.y, -v.z}; }
    friend Vector3 operator*(const Vector3& v, float f) { return {v.x * f, v.y * f, v.z * f}; }
    friend Vector3 operator*(float f, const Vector3& v) { return v * f; }
    friend Vector3 operator/(const Vector3& v, float f) { return {v.x / f, v.y / f, v.z / f}; }
    friend bool operator==(const Vector3& a, const Vector3& b);  // as near as 0.00001

    float Length() const;
    float LengthSquared() const { return x * x + y * y + z * z; }
    Vector3 Normalised() const;  // zero for a length of 0.00001 or less

    static const Vector3 kZero, kOne, kUp, kRight, kForward;
};

float Dot(Vector2 a, Vector2 b);
float Dot(const Vector3& a, const Vector3& b);
Vector3 Cross(const Vector3& a, const Vector3& b);
Vector3 Scale(const Vector3& a, const Vector3& b);  // component by component
float Distance(Vector2 a, Vector2 b);
float Distance(const Vector3& a, const Vector3& b);
Vector2 Lerp(Vector2 from, Vector2 to, float t);
Vector3 Lerp(const Vector3& from, const Vector3& to, float t);
Vector3 Slerp(const Vector3& from, const Vector3& to, float t);  // direction by angle, length linearly
float Angle(const Vector3& from, const Vector3& to);
float SignedAngle(const Vector3& from, const Vector3& to, const Vector3& axis);  // 0 for a zero vector
Vector3 ProjectOnPlane(const Vector3& v, const Vector3& normal);

// The all-zero quaternion is stored and copied as it is.
struct Quaternion {
    float x = 0.0f;
    float y = 0.0f;
    float z = 0.0f;
    float w = 1.0f;

    friend Quaternion operator*(const Quaternion& a, const Quaternion& b);
    friend Vector3 operator*(const Quaternion& q, const Vector3& v);
    friend bool operator==(const Quaternion& a, const Quaternion& b);  // dot product above 0.999999

    Quaternion Normalised() const;
    Quaternion Inverse() const;
    Vector3 EulerAngles() const;  // each in [0, 360)

    static Quaternion Euler(const Vector3& degrees);
    static Quaternion Euler(float x, float y, float z) { return Euler({x, y, z}); }
    static Quaternion AngleAxis(float degrees, const Vector3& axis);
    static Quaternion LookRotation(const Vector3& forward, const Vector3& up = {0.0f, 1.0f, 0.0f});
    // The shortest turn; for opposite directions in the screen plane it is a turn about z.
    static Quaternion FromToRotation(const Vector3& from, const Vector3& to);

    static const Quaternion kIdentity;
};

float Dot(const Quaternion& a, const Quaternion& b);
Quaternion Lerp(const Quaternion& from, const Quaternion& to, float t);  // normalised
Quaternion Slerp(const Quaternion& from, const Quaternion& to, float t);

// Parts above 1 are kept and drawn as 1.
struct Color {
    float r = 1.0f;
    float g = 1.0f;
    float b = 1.0f;
    float a = 1.0f;

    friend bool operator==(const Color& a, const Color& b);  // as near as 0.00001
    friend Color operator*(const Color& a, const Color& b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }

    static Color FromBytes(int r, int g, int b, int a = 255);
    // "#RRGGBB" or "#RRGGBBAA"; white for anything else.
    static Color FromText(std::string_view text);

    static const Color kWhite, kBlack, kClear;
};

Color Lerp(const Color& from, const Color& to, float t);

struct Rect {
    float x = 0.0f;
    float y = 0.0f;
    float width = 0.0f;
    float height = 0.0f;

    float Right() const { return x + width; }
    float Top() const { return y + height; }
    Vector2 Centre() const { return {x + width * 0.5f, y + height * 0.5f}; }
    bool Contains(Vector2 p) const { return p.x >= x && p.x < Right() && p.y >= y && p.y < Top(); }
    // Sharing an edge is not enough.
    bool Overlaps(const Rect& r) const { return r.Right() > x && r.x < Right() && r.Top() > y && r.y < Top(); }
};

// A box along the axes.
struct Bounds {
    Vector3 centre;
    Vector3 extents;  // half the size

    Vector3 Min() const { return centre - extents; }
    Vector3 Max() const { return centre + extents; }
    Vector3 Size() const { return extents * 2.0f; }
    void Include(const Vector3& point);
    void Include(const Bounds& other);
    Vector3 ClosestPoint(const Vector3& point) const;
    std::array<Vector3, 8> Corners() const;  // bits 1, 2 and 4 of the index say: at the larger x, y and z

    static Bounds FromMinMax(const Vector3& min, const Vector3& max);
};

struct Ray {
    Vector3 origin;
    Vector3 direction;

    Vector3 At(float distance) const { return origin + direction * distance; }
};

struct Plane {
    Vector3 normal;
    float distance = 0.0f;  // normal * point + distance = 0

    Plane(const Vector3& normal, const Vector3& point);
    // False when the ray runs along the plane or away from it; `distance` is then 0 or negative.
    bool Raycast(const Ray& ray, float& distance) const;
};

// Rows by columns, applied to column vectors.
struct Matrix {
    float m[4][4] = {{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}, {0, 0, 0, 1}};

    friend Matrix operator*(const Matrix& a, const Matrix& b);
    Vector3 TransformPoint(const Vector3& point) const;       // without the perspective division
    Vector3 TransformDirection(const Vector3& vector) const;  // without the translation
    Bounds TransformBounds(const Bounds& box) const;          // what the turned box fits into
    Matrix Inverse() const;

    static Matrix FromPose(const Vector3& position, const Quaternion& rotation, const Vector3& scale);
};

}  // namespace engine
