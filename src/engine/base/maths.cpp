#include "engine/base/maths.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace engine {

namespace {

constexpr float kNearlyZero = 1e-5f;
constexpr float kNearlyEqualSquared = 1e-10f;

int ClampToInt(double value) {
    if (std::isnan(value)) {
        return 0;
    }
    return static_cast<int>(
        std::clamp<double>(value, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

float PositiveDegrees(double radians) {
    double degrees = std::fmod(radians * (180.0 / 3.14159265358979323846), 360.0);
    if (degrees < 0.0) {
        degrees += 360.0;
    }
    // A rounding error below a full turn, or just above none, is no turn.
    return degrees >= 359.9999 || degrees <= 0.0001 ? 0.0f : static_cast<float>(degrees);
}

int HexDigit(char c) {
    if (c >= '0' && c <= '9') {
        return c - '0';
    }
    if (c >= 'a' && c <= 'f') {
        return c - 'a' + 10;
    }
    return c >= 'A' && c <= 'F' ? c - 'A' + 10 : -1;
}

// Sine and cosine of half an angle, exact for the half turns that puzzles compare with. The angle is taken
// between -180 and 180 degrees, so that the same pose always gives the same quaternion.
void HalfAngle(double degrees, double& sine, double& cosine) {
    const double radians = std::remainder(degrees, 360.0) * (3.14159265358979323846 / 360.0);
    sine = std::sin(radians);
    cosine = std::abs(std::abs(sine) - 1.0) < 1e-15 ? 0.0 : std::cos(radians);
}

}  // namespace

int ToInt(float value) {
    return ClampToInt(std::trunc(value));
}
int RoundToInt(float value) {
    return ClampToInt(std::nearbyint(value));
}
int FloorToInt(float value) {
    return ClampToInt(std::floor(value));
}
float Sign(float value) {
    return value > 0.0f ? 1.0f : value < 0.0f ? -1.0f : 0.0f;
}
float Clamp01(float value) {
    return std::clamp(value, 0.0f, 1.0f);
}

float Lerp(float from, float to, float t) {
    t = Clamp01(t);
    return t == 1.0f ? to : from + (to - from) * t;
}

float MoveTowards(float from, float to, float most) {
    return std::abs(to - from) <= most ? to : from + Sign(to - from) * most;
}

bool operator==(Vector2 a, Vector2 b) {
    return (a - b).LengthSquared() < kNearlyEqualSquared;
}
float Vector2::Length() const {
    return std::sqrt(LengthSquared());
}
Vector2 Vector2::Normalised() const {
    const float length = Length();
    return length > kNearlyZero ? *this / length : Vector2{};
}

constexpr Vector3 Vector3::kZero = {0.0f, 0.0f, 0.0f};
constexpr Vector3 Vector3::kOne = {1.0f, 1.0f, 1.0f};
constexpr Vector3 Vector3::kUp = {0.0f, 1.0f, 0.0f};
constexpr Vector3 Vector3::kRight = {1.0f, 0.0f, 0.0f};
constexpr Vector3 Vector3::kForward = {0.0f, 0.0f, 1.0f};

bool operator==(const Vector3& a, const Vector3& b) {
    return (a - b).LengthSquared() < kNearlyEqualSquared;
}
float Vector3::Length() const {
    return std::sqrt(LengthSquared());
}
Vector3 Vector3::Normalised() const {
    const float length = Length();
    return length > kNearlyZero ? *this / length : kZero;
}

float Dot(Vector2 a, Vector2 b) {
    return a.x * b.x + a.y * b.y;
}
float Dot(const Vector3& a, const Vector3& b) {
    return a.x * b.x + a.y * b.y + a.z * b.z;
}
Vector3 Cross(const Vector3& a, const Vector3& b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}
Vector3 Scale(const Vector3& a, const Vector3& b) {
    return {a.x * b.x, a.y * b.y, a.z * b.z};
}
float Distance(Vector2 a, Vector2 b) {
    return (a - b).Length();
}
float Distance(const Vector3& a, const Vector3& b) {
    return (a - b).Length();
}
Vector2 Lerp(Vector2 from, Vector2 to, float t) {
    return {Lerp(from.x, to.x, t), Lerp(from.y, to.y, t)};
}
Vector3 Lerp(const Vector3& from, const Vector3& to, float t) {
    return {Lerp(from.x, to.x, t), Lerp(from.y, to.y, t), Lerp(from.z, to.z, t)};
}

Vector3 Slerp(const Vector3& from, const Vector3& to, float t) {
    t = Clamp01(t);
    const float from_length = from.Length();
    const float to_length = to.Length();
    if (from_length <= kNearlyZero || to_length <= kNearlyZero) {
        return Lerp(from, to, t);
    }
    const Vector3 start = from / from_length;
    const Quaternion turn = Quaternion::FromToRotation(start, to / to_length);
    return Slerp(Quaternion::kIdentity, turn, t) * start * Lerp(from_length, to_length, t);
}

float Angle(const Vector3& from, const Vector3& to) {
    const float lengths = std::sqrt(from.LengthSquared() * to.LengthSquared());
    if (lengths < 1e-15f) {
        return 0.0f;
    }
    return std::acos(std::clamp(Dot(from, to) / lengths, -1.0f, 1.0f)) * kRadiansToDegrees;
}

float SignedAngle(const Vector3& from, const Vector3& to, const Vector3& axis) {
    const float angle = Angle(from, to);
    return Dot(axis, Cross(from, to)) < 0.0f ? -angle : angle;
}

Vector3 ProjectOnPlane(const Vector3& v, const Vector3& normal) {
    const float squared = normal.LengthSquared();
    return squared < 1e-15f ? v : v - normal * (Dot(v, normal) / squared);
}

constexpr Quaternion Quaternion::kIdentity = {0.0f, 0.0f, 0.0f, 1.0f};

Quaternion operator*(const Quaternion& a, const Quaternion& b) {
    return {a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y, a.w * b.y + a.y * b.w + a.z * b.x - a.x * b.z,
            a.w * b.z + a.z * b.w + a.x * b.y - a.y * b.x, a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z};
}

Vector3 operator*(const Quaternion& q, const Vector3& v) {
    const Vector3 axis{q.x, q.y, q.z};
    const Vector3 twice = Cross(axis, v) * 2.0f;
    return v + twice * q.w + Cross(axis, twice);
}

bool operator==(const Quaternion& a, const Quaternion& b) {
    return Dot(a, b) > 0.999999f;
}
float Dot(const Quaternion& a, const Quaternion& b) {
    return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w;
}

Quaternion Quaternion::Normalised() const {
    const float length = std::sqrt(Dot(*this, *this));
    return length > kNearlyZero ? Quaternion{x / length, y / length, z / length, w / length} : kIdentity;
}

Quaternion Quaternion::Inverse() const {
    return {-x, -y, -z, w};
}

Quaternion Quaternion::Euler(const Vector3& degrees) {
    double sx, cx, sy, cy, sz, cz;
    HalfAngle(degrees.x, sx, cx);
    HalfAngle(degrees.y, sy, cy);
    HalfAngle(degrees.z, sz, cz);
    // y * x * z, multiplied out
    return {static_cast<float>(cy * sx * cz + sy * cx * sz), static_cast<float>(sy * cx * cz - cy * sx * sz),
            static_cast<float>(cy * cx * sz - sy * sx * cz), static_cast<float>(cy * cx * cz + sy * sx * sz)};
}

Quaternion Quaternion::AngleAxis(float degrees, const Vector3& axis) {
    const Vector3 unit = axis.Normalised();
    double sine, cosine;
    HalfAngle(degrees, sine, cosine);
    const auto s = static_cast<float>(sine);
    return unit.LengthSquared() == 0.0f ? kIdentity
                                        : Quaternion{unit.x * s, unit.y * s, unit.z * s, static_cast<float>(cosine)};
}

Vector3 Quaternion::EulerAngles() const {
    const Quaternion unit = Normalised();
    const double qx = unit.x, qy = unit.y, qz = unit.z, qw = unit.w;
    const double sine_x = 2.0 * (qw * qx - qy * qz);
    const double ahead_x = 2.0 * (qw * qy + qx * qz);  // where the turned z axis points
    const double ahead_z = 1.0 - 2.0 * (qx * qx + qy * qy);
    const double cosine_x = std::hypot(ahead_x, ahead_z);
    if (cosine_x < 0.001) {  // looking straight up or down: all of the turn is about y
        return {sine_x > 0.0 ? 90.0f : 270.0f, PositiveDegrees(2.0 * std::atan2(qy, qw)), 0.0f};
    }
    return {PositiveDegrees(std::atan2(sine_x, cosine_x)), PositiveDegrees(std::atan2(ahead_x, ahead_z)),
            PositiveDegrees(std::atan2(2.0 * (qw * qz + qx * qy), 1.0 - 2.0 * (qx * qx + qz * qz)))};
}

Quaternion Quaternion::LookRotation(const Vector3& forward, const Vector3& up) {
    const Vector3 z = forward.Normalised();
    if (z.LengthSquared() == 0.0f) {
        return kIdentity;
    }
    Vector3 x = Cross(up, z).Normalised();
    if (x.LengthSquared() == 0.0f) {
        return FromToRotation(Vector3::kForward, z);
    }
    const Vector3 y = Cross(z, x);
    const float trace = x.x + y.y + z.z;
    if (trace > 0.0f) {
        const float s = std::sqrt(trace + 1.0f) * 2.0f;
        return {(y.z - z.y) / s, (z.x - x.z) / s, (x.y - y.x) / s, 0.25f * s};
    }
    if (x.x > y.y && x.x > z.z) {
        const float s = std::sqrt(1.0f + x.x - y.y - z.z) * 2.0f;
        return {0.25f * s, (y.x + x.y) / s, (z.x + x.z) / s, (y.z - z.y) / s};
    }
    if (y.y > z.z) {
        const float s = std::sqrt(1.0f + y.y - x.x - z.z) * 2.0f;
        return {(y.x + x.y) / s, 0.25f * s, (z.y + y.z) / s, (z.x - x.z) / s};
    }
    const float s = std::sqrt(1.0f + z.z - x.x - y.y) * 2.0f;
    return {(z.x + x.z) / s, (z.y + y.z) / s, 0.25f * s, (x.y - y.x) / s};
}

Quaternion Quaternion::FromToRotation(const Vector3& from, const Vector3& to) {
    const Vector3 a = from.Normalised();
    const Vector3 b = to.Normalised();
    if (a.LengthSquared() == 0.0f || b.LengthSquared() == 0.0f) {
        return kIdentity;
    }
    const float dot = Dot(a, b);
    if (dot < -0.999999f) {
        const Vector3 in_screen = Vector3::kForward - a * a.z;
        const Vector3 axis = in_screen.LengthSquared() > 1e-6f ? in_screen : Vector3::kUp;
        return AngleAxis(180.0f, axis);
    }
    const Vector3 axis = Cross(a, b);
    return Quaternion{axis.x, axis.y, axis.z, 1.0f + dot}.Normalised();
}

Quaternion Lerp(const Quaternion& from, const Quaternion& to, float t) {
    t = Clamp01(t);
    const float sign = Dot(from, to) < 0.0f ? -1.0f : 1.0f;
    const float f = (1.0f - t) * sign;
    return Quaternion{from.x * f + to.x * t, from.y * f + to.y * t, from.z * f + to.z * t, from.w * f + to.w * t}
        .Normalised();
}

Quaternion Slerp(const Quaternion& from, const Quaternion& to, float t) {
    t = Clamp01(t);
    if (t == 0.0f) {
        return from;
    }
    if (t == 1.0f) {
        return to;
    }
    float dot = Dot(from, to);
    const float sign = dot < 0.0f ? -1.0f : 1.0f;
    dot *= sign;
    if (dot > 0.9995f) {
        return Lerp(from, to, t);
    }
    const float angle = std::acos(dot);
    const float f = std::sin((1.0f - t) * angle) / std::sin(angle);
    const float g = std::sin(t * angle) / std::sin(angle) * sign;
    return {from.x * f + to.x * g, from.y * f + to.y * g, from.z * f + to.z * g, from.w * f + to.w * g};
}

constexpr Color Color::kWhite = {1.0f, 1.0f, 1.0f, 1.0f};
constexpr Color Color::kBlack = {0.0f, 0.0f, 0.0f, 1.0f};
constexpr Color Color::kClear = {0.0f, 0.0f, 0.0f, 0.0f};

bool operator==(const Color& a, const Color& b) {
    const float r = a.r - b.r, g = a.g - b.g, blue = a.b - b.b, alpha = a.a - b.a;
    return r * r + g * g + blue * blue + alpha * alpha < kNearlyEqualSquared;
}

Color Color::FromBytes(int r, int g, int b, int a) {
    return {static_cast<float>(r) / 255.0f, static_cast<float>(g) / 255.0f, static_cast<float>(b) / 255.0f,
            static_cast<float>(a) / 255.0f};
}

Color Color::FromText(std::string_view text) {
    int bytes[4] = {255, 255, 255, 255};
    if ((text.size() != 7 && text.size() != 9) || text[0] != '#') {
        return kWhite;
    }
    for (std::size_t i = 1; i < text.size(); i += 2) {
        const int high = HexDigit(text[i]);
        const int low = HexDigit(text[i + 1]);
        if (high < 0 || low < 0) {
            return kWhite;
        }
        bytes[i / 2] = high * 16 + low;
    }
    return FromBytes(bytes[0], bytes[1], bytes[2], bytes[3]);
}

Color Lerp(const Color& from, const Color& to, float t) {
    return {Lerp(from.r, to.r, t), Lerp(from.g, to.g, t), Lerp(from.b, to.b, t), Lerp(from.a, to.a, t)};
}

std::array<Vector3, 8> Bounds::Corners() const {
    std::array<Vector3, 8> corners;
    for (std::size_t i = 0; i < corners.size(); ++i) {
        const Vector3 side{i & 1 ? 1.0f : -1.0f, i & 2 ? 1.0f : -1.0f, i & 4 ? 1.0f : -1.0f};
        corners[i] = centre + Scale(extents, side);
    }
    return corners;
}

Bounds Bounds::FromMinMax(const Vector3& min, const Vector3& max) {
    return {(min + max) * 0.5f, (max - min) * 0.5f};
}

void Bounds::Include(const Vector3& point) {
    const Vector3 min = Min(), max = Max();
    *this = FromMinMax({std::min(min.x, point.x), std::min(min.y, point.y), std::min(min.z, point.z)},
                       {std::max(max.x, point.x), std::max(max.y, point.y), std::max(max.z, point.z)});
}

void Bounds::Include(const Bounds& other) {
    Include(other.Min());
    Include(other.Max());
}

Vector3 Bounds::ClosestPoint(const Vector3& point) const {
    const Vector3 min = Min(), max = Max();
    return {std::clamp(point.x, min.x, max.x), std::clamp(point.y, min.y, max.y), std::clamp(point.z, min.z, max.z)};
}

Plane::Plane(const Vector3& normal_, const Vector3& point)
    : normal(normal_.Normalised()), distance(-Dot(normal, point)) {}

bool Plane::Raycast(const Ray& ray, float& hit) const {
    const float speed = Dot(ray.direction, normal);
    if (std::abs(speed) < 1e-6f) {
        hit = 0.0f;
        return false;
    }
    hit = (-Dot(ray.origin, normal) - distance) / speed;
    return hit > 0.0f;
}

Matrix operator*(const Matrix& a, const Matrix& b) {
    Matrix product;
    for (int row = 0; row < 4; ++row) {
        for (int column = 0; column < 4; ++column) {
            product.m[row][column] = a.m[row][0] * b.m[0][column] + a.m[row][1] * b.m[1][column] +
                                     a.m[row][2] * b.m[2][column] + a.m[row][3] * b.m[3][column];
        }
    }
    return product;
}

Vector3 Matrix::TransformPoint(const Vector3& p) const {
    return TransformDirection(p) + Vector3{m[0][3], m[1][3], m[2][3]};
}

Vector3 Matrix::TransformDirection(const Vector3& v) const {
    return {m[0][0] * v.x + m[0][1] * v.y + m[0][2] * v.z, m[1][0] * v.x + m[1][1] * v.y + m[1][2] * v.z,
            m[2][0] * v.x + m[2][1] * v.y + m[2][2] * v.z};
}

Bounds Matrix::TransformBounds(const Bounds& box) const {
    const auto reach = [&](int row) {
        return std::abs(m[row][0]) * box.extents.x + std::abs(m[row][1]) * box.extents.y +
               std::abs(m[row][2]) * box.extents.z;
    };
    return {TransformPoint(box.centre), {reach(0), reach(1), reach(2)}};
}

Matrix Matrix::Inverse() const {
    // Gauss-Jordan in double precision; a matrix without an inverse answers the identity.
    double a[4][8];
    for (int row = 0; row < 4; ++row) {
        for (int column = 0; column < 4; ++column) {
            a[row][column] = m[row][column];
            a[row][column + 4] = row == column ? 1.0 : 0.0;
        }
    }
    for (int column = 0; column < 4; ++column) {
        int pivot = column;
        for (int row = column + 1; row < 4; ++row) {
            if (std::abs(a[row][column]) > std::abs(a[pivot][column])) {
                pivot = row;
            }
        }
        if (a[pivot][column] == 0.0) {
            return {};
        }
        std::swap(a[pivot], a[column]);
        const double scale = 1.0 / a[column][column];
        for (double& value : a[column]) {
            value *= scale;
        }
        for (int row = 0; row < 4; ++row) {
            const double factor = a[row][column];
            if (row != column && factor != 0.0) {
                for (int k = 0; k < 8; ++k) {
                    a[row][k] -= factor * a[column][k];
                }
            }
        }
    }
    Matrix inverse;
    for (int row = 0; row < 4; ++row) {
        for (int column = 0; column < 4; ++column) {
            inverse.m[row][column] = static_cast<float>(a[row][column + 4]);
        }
    }
    return inverse;
}

Matrix Matrix::FromPose(const Vector3& position, const Quaternion& rotation, const Vector3& scale) {
    const Vector3 x = rotation * Vector3::kRight * scale.x;
    const Vector3 y = rotation * Vector3::kUp * scale.y;
    const Vector3 z = rotation * Vector3::kForward * scale.z;
    return {{{x.x, y.x, z.x, position.x}, {x.y, y.y, z.y, position.y}, {x.z, y.z, z.z, position.z}, {0, 0, 0, 1}}};
}

}  // namespace engine
