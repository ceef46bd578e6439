/*
 * Builds simple solids from coloured triangles and appends them to a mesh. AddSolid picks or turns
 * a frame and hands it to a Shaper, which works out corners in a unit space and places them
 * through that frame. Flat faces end in AddFace and round ones in Spin, and both add through
 * AddPoint, so points, normals and colours stay in step. AddOutline calls AddSolid again for a
 * larger copy and turns it inside out.
 */
#include "standin/scenes/plans/solids.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <vector>

#include "engine/base/lists.h"
#include "standin/art/shades.h"

namespace standin {

using engine::Color;
using engine::kPi;
using engine::Mesh;
using engine::Vector2;
using engine::Vector3;

namespace {

constexpr std::pair<std::string_view, Shape> kShapes[] = {
    {"box", Shape::Box},   {"cylinder", Shape::Cylinder}, {"cone", Shape::Cone},      {"ball", Shape::Ball},
    {"dome", Shape::Dome}, {"ring", Shape::Ring},         {"roof", Shape::Roof},      {"disc", Shape::Disc},
    {"arch", Shape::Arch}, {"log", Shape::Log},           {"quarter", Shape::Quarter}};

// Makes shapes of one unit in a frame.
class Shaper {
public:
    Shaper(Mesh& mesh, const Frame& frame, const Color& color) : mesh_(mesh), frame_(frame), color_(color) {
        // The wider ground axis decides how finely round shapes are cut: 0.5 gives 10 sides, 2
        // gives 20. For discs and logs AddSolid has turned the frame before.
        const float width = std::max(frame.x.Length(), frame.z.Length());
        sides_ = width < 0.2f ? 6 : width < 0.6f ? 10 : width < 1.6f ? 14 : 20;
    }

    void Box(float top) {
        const float t = top * 0.5f;
        Join(std::array<Vector3, 4>{{{-0.5f, 0, -0.5f}, {0.5f, 0, -0.5f}, {0.5f, 0, 0.5f}, {-0.5f, 0, 0.5f}}},
             std::array<Vector3, 4>{{{-t, 1, -t}, {t, 1, -t}, {t, 1, t}, {-t, 1, t}}});
    }
    void Roof() { Extrude({{-0.5f, 0.0f}, {0.5f, 0.0f}, {0.0f, 1.0f}}); }
    void Arch() {
        // In units of the height, so that the curve is a half circle once placed: 2 wide and 4
        // high gives 0.25, which comes to 1, half the width.
        const float rise = std::min(1.0f, frame_.x.Length() * 0.5f / frame_.y.Length());
        std::vector<Vector2> outline = {{-0.5f, 0.0f}, {0.5f, 0.0f}};
        for (int i = 0; i <= 10; ++i) {
            const float angle = kPi * static_cast<float>(i) / 10.0f;
            outline.push_back({std::cos(angle) * 0.5f, 1.0f - rise + std::sin(angle) * rise});
        }
        Extrude(outline);
    }
    void Quarter() {
        std::vector<Vector2> outline = {{0.5f, 0.0f}};
        for (int i = 0; i <= 6; ++i) {
            const float angle = 0.5f * kPi * static_cast<float>(i) / 6.0f;
            outline.push_back({0.5f - std::sin(angle), std::cos(angle)});
        }
        Extrude(outline);
    }
    void Cylinder(float top) {
        // Square to the slanting side: with a top of 0 the radius shrinks by 0.5 over a height of
        // 1, and the normal rises by 0.5.
        const Vector2 normal = {1.0f, 0.5f - top * 0.5f};
        Spin({{{0.5f, 0.0f}, normal}, {{top * 0.5f, 1.0f}, normal}});
        Lid(0.0f, 0.5f, -1.0f);
        Lid(1.0f, top * 0.5f, 1.0f);
    }
    void Ball() { Spin(Arc({0.0f, 0.5f}, {0.5f, 0.5f}, -0.5f, 0.5f, sides_ / 2 + 1)); }
    void Dome() {
        Spin(Arc({}, {0.5f, 1.0f}, 0.0f, 0.5f, sides_ / 4 + 1));
        Lid(0.0f, 0.5f, -1.0f);
    }
    void Ring(float hole) {
        // The tube's outside touches the edge of the unit: a hole of 0.75 gives 0.0625 here and
        // leaves 0.375 free from the axis, three quarters of 0.5.
        const float half = (1.0f - hole) * 0.25f;
        Spin(Arc({0.5f - half, 0.5f}, {half, 0.5f}, -0.5f, 1.5f, 6));
    }

private:
    struct OnProfile {
        Vector2 place;  // from the axis, and up
        Vector2 normal;
    };

    // Angles in half turns.
    static std::vector<OnProfile> Arc(Vector2 middle, Vector2 radius, float from, float to, int steps) {
        std::vector<OnProfile> arc;
        for (int i = 0; i <= steps; ++i) {
            const float angle = kPi * engine::Lerp(from, to, static_cast<float>(i) / static_cast<float>(steps));
            const Vector2 out = {std::cos(angle), std::sin(angle)};
            arc.push_back({middle + Vector2{out.x * radius.x, out.y * radius.y}, {out.x / radius.x, out.y / radius.y}});
        }
        return arc;
    }

    Vector3 Round(int side) const {
        const float angle = 2.0f * kPi * static_cast<float>(side) / static_cast<float>(sides_);
        return {std::cos(angle), 0.0f, std::sin(angle)};
    }

    // Cross products of the axes keep a normal square to its face in a stretched frame, too. With
    // axes 0.01 long they come to about 0.0001, hence the factor.
    Vector3 Normal(const Vector3& n) const {
        const Vector3 normal =
            Cross(frame_.y, frame_.z) * n.x + Cross(frame_.z, frame_.x) * n.y + Cross(frame_.x, frame_.y) * n.z;
        return (normal * 1e4f).Normalised();  // of tiny things, too
    }

    // Looks up or down by the sign of up. A radius of 0, as at the tip of a cone, gives no
    // corners, and AddFace adds nothing.
    void Lid(float height, float radius, float up) {
        std::vector<Vector3> corners;
        for (int side = 0; side < sides_ && radius > 0.0f; ++side) {
            corners.push_back(frame_.At(Round(side) * radius + Vector3::kUp * height));
        }
        AddFace(mesh_, corners, Normal(Vector3::kUp * up), color_);
    }

    // One column of points for each side, the last joined to the first again: 10 sides and a
    // profile of 2 points make 20 points and 20 triangles. Unlike AddFace it checks no winding, so
    // a profile must climb on its outer side, or the triangles face inwards.
    void Spin(const std::vector<OnProfile>& profile) {
        const auto first = static_cast<unsigned>(mesh_.points.size());
        const auto rings = static_cast<unsigned>(profile.size());
        for (int side = 0; side < sides_; ++side) {
            const Vector3 out = Round(side);
            for (const auto& [place, normal] : profile) {
                AddPoint(mesh_, frame_.At(out * place.x + Vector3::kUp * place.y),
                         Normal(out * normal.x + Vector3::kUp * normal.y), color_);
            }
            const unsigned here = first + static_cast<unsigned>(side) * rings;
            const unsigned next = first + static_cast<unsigned>((side + 1) % sides_) * rings;
            for (unsigned i = 0; i + 1 < rings; ++i) {
                mesh_.triangles.insert(mesh_.triangles.end(),
                                       {here + i, here + i + 1, next + i + 1, here + i, next + i + 1, next + i});
            }
        }
    }

    void Extrude(const std::vector<Vector2>& outline) {
        std::vector<Vector3> front;
        std::vector<Vector3> back;
        for (const Vector2 point : outline) {
            front.emplace_back(point, -0.5f);
            back.emplace_back(point, 0.5f);
        }
        Join(front, back);
    }

    // Two ends with as many corners, and the faces between them.
    void Join(std::span<const Vector3> one, std::span<const Vector3> other) {
        Face(one);
        Face(other);
        for (std::size_t i = 0; i < one.size(); ++i) {
            const std::size_t next = (i + 1) % one.size();
            Face(std::array{one[i], one[next], other[next], other[i]});
        }
    }

    void Face(std::span<const Vector3> corners) {
        // The order of the corners doesn't matter, since the normal is turned away from a point
        // 0.3 above the foot, which lies inside each shape made this way.
        Vector3 normal = Cross(corners[1] - corners[0], corners[2] - corners[0]);
        normal *= engine::Sign(Dot(normal, corners[0] - Vector3{0.0f, 0.3f, 0.0f}));
        std::vector<Vector3> placed;
        for (const Vector3& corner : corners) {
            placed.push_back(frame_.At(corner));
        }
        AddFace(mesh_, placed, Normal(normal), color_);
    }

    Mesh& mesh_;
    Frame frame_;
    Color color_;
    int sides_;
};

void Darken(Mesh& mesh, std::size_t first, const Solid& solid) {
    // Over the squared length, so that the product runs from 0 at the foot to 1 at the top: with
    // an axis 2 long, a point 1 up gets 0.5.
    const Vector3 up = solid.frame.y * (1.0f / solid.frame.y.LengthSquared());
    for (std::size_t i = first; i < mesh.points.size(); ++i) {
        const float height = engine::Clamp01(Dot(mesh.points[i] - solid.frame.origin, up));
        mesh.colors[i] = mesh.colors[i] * Shade(solid.dusk * height);
    }
}

// A board 1 high and 0.1 deep is one. Nothing is both a panel and a mat: deeper than 0.3, a panel
// is more than 0.6 high.
bool IsPanel(const Solid& solid) {
    const Vector3 size = solid.frame.Size();
    const bool has_flat_face =
        engine::Contains(std::array{Shape::Box, Shape::Disc, Shape::Quarter, Shape::Arch}, solid.shape);
    return has_flat_face && solid.top == 1.0f && size.z < 0.35f && size.y > 2.0f * size.z;
}

bool IsMat(const Solid& solid) {
    const Vector3 size = solid.frame.Size();
    const bool has_flat_top = solid.shape == Shape::Box || solid.shape == Shape::Cylinder;
    return has_flat_top && size.y < 0.07f && std::min(size.x, size.z) > 0.3f;
}

}  // namespace

std::optional<Shape> ShapeNamed(std::string_view name) {
    const auto* known = engine::FindIn(kShapes, name, &std::pair<std::string_view, Shape>::first);
    return known != nullptr ? std::optional(known->second) : std::nullopt;
}

void AddPoint(Mesh& mesh, const Vector3& point, const Vector3& normal, const Color& color) {
    if (mesh.points.empty()) {
        mesh.bounds = {point, {}};
    }
    mesh.bounds.Include(point);
    mesh.points.push_back(point);
    mesh.normals.push_back(normal);
    mesh.colors.push_back(color);
}

// A fan from the first corner: four corners give 0 1 2 and 0 2 3, each turned to agree with
// outward. Points aren't shared between faces, which keeps the edges sharp.
void AddFace(Mesh& mesh, std::span<const Vector3> corners, const Vector3& outward, const Color& color) {
    const auto first = static_cast<unsigned>(mesh.points.size());
    for (const Vector3& corner : corners) {
        AddPoint(mesh, corner, outward, color);
    }
    for (unsigned i = 1; i + 1 < corners.size(); ++i) {
        const bool is_clockwise = Dot(Cross(corners[i] - corners[0], corners[i + 1] - corners[0]), outward) > 0.0f;
        mesh.triangles.insert(mesh.triangles.end(),
                              {first, first + (is_clockwise ? i : i + 1), first + (is_clockwise ? i + 1 : i)});
    }
}

void AddSolid(Mesh& mesh, const Solid& solid) {
    if (solid.dusk > 0.0f) {
        const std::size_t first = mesh.points.size();
        AddSolid(mesh, {solid.shape, solid.frame, solid.color, solid.top});
        Darken(mesh, first, solid);
        return;
    }
    const Frame& f = solid.frame;
    // A disc is a cylinder from back to front, a log one along x, both at half height so that they
    // fill the same unit. The turned axes keep their handedness, on which the direction in Normal
    // depends.
    const Frame frame = solid.shape == Shape::Disc  ? Frame{f.At({0.0f, 0.5f, 0.5f}), f.x, -f.z, f.y}
                        : solid.shape == Shape::Log ? Frame{f.At({-0.5f, 0.5f, 0.0f}), -f.y, f.x, f.z}
                                                    : f;
    Shaper shaper(mesh, frame, solid.color);
    switch (solid.shape) {
        case Shape::Box:
            return shaper.Box(solid.top);
        case Shape::Cylinder:
        case Shape::Disc:
        case Shape::Log:
            return shaper.Cylinder(solid.top);
        case Shape::Cone:
            return shaper.Cylinder(0.0f);
        case Shape::Ball:
            return shaper.Ball();
        case Shape::Dome:
            return shaper.Dome();
        case Shape::Ring:
            // At 1 the tube would have no thickness, so the default top stands for a hole of 0.75.
            return shaper.Ring(solid.top < 1.0f ? solid.top : 0.75f);
        case Shape::Roof:
            return shaper.Roof();
        case Shape::Quarter:
            return shaper.Quarter();
        case Shape::Arch:
            return shaper.Arch();
    }
}

// A little larger and inside out, so that only its rim is seen.
void AddOutline(Mesh& mesh, const Solid& solid) {
    constexpr float kWidth = 0.022f;
    const Vector3 size = solid.frame.Size();
    // Divided by the size, the rim is as wide on all things: 1 grows to 1.044, 0.022 on each side.
    // No axis may be of length 0.
    Vector3 growth = Vector3::kOne + Vector3{1.0f / size.x, 1.0f / size.y, 1.0f / size.z} * (2.0f * kWidth);
    Vector3 shift = {0.0f, -kWidth / size.y, 0.0f};
    if (IsPanel(solid)) {  // its back may be sunk in a wall, so the rim lies just behind its face
        // At a depth of 0.1 the copy is 0.055 units deep, and its front lies at -0.4725, behind
        // the face at -0.5.
        growth.z = kWidth / 4.0f / size.z;
        shift.z = growth.z - 0.5f;
    } else if (IsMat(solid)) {  // the same for what lies on the ground, or on another mat
        growth.y = kWidth / 8.0f / size.y;
        shift.y = 1.0f - 1.5f * growth.y;
    }
    const std::size_t first = mesh.triangles.size();
    AddSolid(mesh, {solid.shape, solid.frame.Moved(shift).Stretched(growth), Color::FromBytes(88, 64, 60), solid.top});
    // Indices come in threes, so reversing them all flips each new triangle. Where back faces are
    // culled, only the far inside remains, behind the solid.
    std::reverse(mesh.triangles.begin() + static_cast<std::ptrdiff_t>(first), mesh.triangles.end());
}

float ChanceOf(int number) {
    // The offset keeps 0 from staying 0 through the mixing. The upper 24 bits fit a float exactly,
    // so the result may be 0 but never reaches 1.
    auto bits = static_cast<std::uint32_t>(number) + 0x9E3779B9U;
    bits = (bits ^ bits >> 16) * 0x85EBCA6BU;
    bits = (bits ^ bits >> 13) * 0xC2B2AE35U;
    return static_cast<float>((bits ^ bits >> 16) >> 8) / static_cast<float>(1 << 24);
}

}  // namespace standin
