#include "standin/scenes/plans/floors/floor_looks.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>

#include "engine/base/lists.h"
#include "standin/art/shades.h"
#include "standin/scenes/plans/solids.h"

namespace standin {

using engine::Color;
using engine::Mesh;
using engine::Vector2;
using engine::Vector3;

namespace {

constexpr float kLayer = 0.005f;  // between what lies flat on each other

// Lays flat pieces on what is left of a floor. Places are the floor's own: right and away from its middle.
class Paver {
public:
    struct Cell {
        Vector2 middle;
        int column;
        int row;
        float Chance(int number) const { return ChanceOf(column * 7919 + row * 104729 + number * 31); }
        Vector2 Anywhere(float reach) const { return middle + Vector2{Chance(1) - 0.5f, Chance(2) - 0.5f} * reach; }
    };

    Paver(Mesh& mesh, const Floor& floor, const FloorShape& shape) : mesh_(mesh), floor_(floor), shape_(shape) {}

    const Color& color() const { return floor_.color; }
    Vector2 size() const { return floor_.size; }
    float Roundness() const { return floor_.round; }
    Color Shade(float lighter) const { return lighter > 0.0f ? Lighter(color(), lighter) : Darker(color(), -lighter); }

    void Fill(const Color& color) {
        for (const Polygon& piece : shape_.pieces) {
            Lay(piece, color, 0);
        }
    }

    void Put(Polygon polygon, const Color& color, int layer = 1) {
        for (Vector2& point : polygon) {
            point = FromAbove(floor_.frame.At({point.x, 0.0f, point.y}));
        }
        for (const Polygon& piece : shape_.pieces) {
            Lay(Common(polygon, piece), color, layer);
        }
    }
    void Put(Vector2 middle, Vector2 size, float round, const Color& color, int layer = 1) {
        Put(RoundedRectangle(middle, size, round, round > 0.25f ? 3 : round > 0.1f ? 2 : 1), color, layer);
    }

    // Every other row is shifted by a share of a cell. Cells grow on floors that would have too many.
    template <class Action>
    void EachCell(Vector2 cell, float shift, Action action) {
        constexpr float kMostCells = 1600.0f;
        cell *= std::max(1.0f, std::sqrt(size().x * size().y / (cell.x * cell.y * kMostCells)));
        for (int row = 0; static_cast<float>(row) * cell.y < size().y; ++row) {
            const float start = row % 2 == 0 ? 0.0f : -shift * cell.x;
            for (int column = 0; start + static_cast<float>(column) * cell.x < size().x; ++column) {
                const Vector2 corner = {start + static_cast<float>(column) * cell.x, static_cast<float>(row) * cell.y};
                action(Cell{corner + (cell - size()) * 0.5f, column, row}, cell);
            }
        }
    }

    // Stones or boards with joints between.
    void Pave(Vector2 cell, float shift, float joint, float round) {
        Fill(Shade(-0.13f));
        EachCell(cell, shift, [&](const Cell& at, Vector2 size) {
            Put(at.middle, size - Vector2{joint, joint * 1.5f}, round, Shade(at.Chance(0) * 0.2f - 0.04f));
        });
    }

    void Strew(float spacing, Vector2 size, float lighter, int layer = 1) {
        EachCell({spacing, spacing}, 0.5f, [&](const Cell& at, Vector2) {
            Put(at.Anywhere(spacing * 0.6f), size * (0.6f + at.Chance(3) * 0.6f), size.y, Shade(lighter), layer);
        });
    }

private:
    void Lay(const Polygon& polygon, const Color& color, int layer) {
        const float lift = kLayer * static_cast<float>(floor_.IsGround() ? layer : layer + 3);
        std::vector<Vector3> corners;
        for (const Vector2 point : polygon) {
            corners.push_back(floor_.Lift(point) + Vector3::kUp * lift);
        }
        AddFace(mesh_, corners, Vector3::kUp, color);
    }

    Mesh& mesh_;
    const Floor& floor_;
    const FloorShape& shape_;
};

void PaintPlain(Paver& paver) {
    paver.Fill(paver.color());
}
void PaintGrass(Paver& paver) {
    PaintPlain(paver);
    paver.Strew(3.1f, {1.7f, 1.3f}, 0.13f);
    paver.EachCell({1.25f, 1.25f}, 0.5f, [&](const Paver::Cell& at, Vector2) {
        const Vector2 foot = at.Anywhere(1.0f);
        for (const float lean : {-0.09f, 0.0f, 0.09f}) {
            const Vector2 root = foot + Vector2{lean * 0.6f, 0.0f};
            paver.Put({root - Vector2{0.025f, 0.0f}, root + Vector2{0.025f, 0.0f},
                       root + Vector2{lean, 0.3f - std::abs(lean)}},
                      paver.Shade(-0.14f), 2);
        }
    });
}
void PaintPlanks(Paver& paver) {
    paver.Pave({2.2f, 0.5f}, 0.5f, 0.03f, 0.0f);
}
void PaintTiles(Paver& paver) {
    paver.Pave({1.0f, 1.0f}, 0.0f, 0.04f, 0.0f);
}
void PaintCobbles(Paver& paver) {
    paver.Pave({0.7f, 0.7f}, 0.5f, 0.06f, 0.1f);
}
void PaintBricks(Paver& paver) {
    paver.Pave({0.9f, 0.55f}, 0.5f, 0.04f, 0.0f);
}
void PaintChecks(Paver& paver) {
    PaintPlain(paver);
    paver.EachCell({1.0f, 1.0f}, 0.0f, [&](const Paver::Cell& at, Vector2 size) {
        if ((at.column + at.row) % 2 == 0) {
            paver.Put(at.middle, size, 0.0f, paver.Shade(0.55f));
        }
    });
}
void PaintSand(Paver& paver) {
    PaintPlain(paver);
    paver.Strew(2.6f, {1.6f, 0.9f}, 0.25f);
    paver.Strew(1.1f, {0.09f, 0.09f}, -0.12f, 2);
}
void PaintDirt(Paver& paver) {
    PaintPlain(paver);
    paver.Strew(2.3f, {1.2f, 0.9f}, -0.06f);
    paver.Strew(1.2f, {0.18f, 0.16f}, 0.25f, 2);
}
void PaintSnow(Paver& paver) {
    PaintPlain(paver);
    paver.Strew(2.6f, {1.7f, 1.0f}, 0.7f);
}
void PaintRug(Paver& paver) {
    PaintPlain(paver);
    const float round = paver.Roundness();
    paver.Put(RoundedRectangle({}, paver.size() - Vector2{0.3f, 0.4f}, round, 6), paver.Shade(0.55f));
    paver.Put(RoundedRectangle({}, paver.size() - Vector2{0.5f, 0.7f}, round, 6), paver.Shade(0.1f), 2);
}
void PaintMetal(Paver& paver) {
    paver.Pave({1.6f, 1.6f}, 0.0f, 0.05f, 0.1f);
    paver.EachCell({0.8f, 0.8f}, 0.0f, [&](const Paver::Cell& at, Vector2) {
        const Vector2 out = {at.column % 2 == 0 ? -0.2f : 0.2f, at.row % 2 == 0 ? -0.16f : 0.16f};
        paver.Put(at.middle + out, {0.08f, 0.1f}, 0.0f, paver.Shade(-0.18f), 2);
    });
}
void PaintWaves(Paver& paver) {
    PaintPlain(paver);
    paver.Strew(1.4f, {0.7f, 0.12f}, 0.5f);
}

struct Pattern : FloorLook {
    void (*paint)(Paver&);
};
constexpr Pattern kPatterns[] = {
    {{"plain", "cream", "def"}, PaintPlain},       {{"grass", "grass", "lawn"}, PaintGrass},
    {{"planks", "wood", "wood"}, PaintPlanks},     {{"tiles", "cream", "def"}, PaintTiles},
    {{"checks", "sky light", "def"}, PaintChecks}, {{"cobbles", "stone light", "pave"}, PaintCobbles},
    {{"bricks", "brick", "pave"}, PaintBricks},    {{"sand", "sand", "dirt"}, PaintSand},
    {{"dirt", "#C9A27A", "dirt"}, PaintDirt},      {{"rug", "red light", "rug"}, PaintRug},
    {{"metal", "silver", "meta"}, PaintMetal},     {{"snow", "#E8F0FA", "def"}, PaintSnow},
    {{"waves", "water", "def"}, PaintWaves},       {{"none", "white", "def"}, nullptr}};

// She walks on the slope through their middles.
void AddSteps(Mesh& mesh, const Floor& floor) {
    const float rise = floor.slope * floor.size.y;
    const int count = std::max(2, engine::RoundToInt(std::abs(rise) / 0.2f));
    const Vector3 size = {floor.size.x + 0.06f, std::abs(rise) / static_cast<float>(count),
                          floor.size.y / static_cast<float>(count)};
    for (int step = 0; step < count; ++step) {
        const float away = (static_cast<float>(step) + 0.5f) * size.z - floor.size.y * 0.5f;
        const Frame place = floor.frame.Moved({0.0f, away * floor.slope - size.y * 0.5f, away});
        AddSolid(mesh, {Shape::Box, place.Stretched(size), Darker(floor.color, 0.12f)});
        const Frame tread =
            place.Moved({0.0f, size.y - 0.03f, 0.0f}).Stretched({size.x + 0.03f, 0.04f, size.z + 0.03f});
        AddSolid(mesh, {Shape::Box, tread, Lighter(floor.color, 0.3f)});
    }
}

// A lip in the floor's own colour, then earth or wall, and a darker foot where the area ends.
void AddSide(Mesh& mesh, const Floor& floor, const FloorEdge& edge, float bottom) {
    const auto add_band = [&](float above_from, float above_to, float below_from, float below_to, const Color& color) {
        const auto at = [](const Vector3& point, float height) { return Vector3{point.x, height, point.z}; };
        AddFace(mesh,
                std::array{at(edge.from, above_from), at(edge.to, above_to), at(edge.to, below_to),
                           at(edge.from, below_from)},
                edge.outward, color);
    };
    const float from = edge.from.y;
    const float to = edge.to.y;
    if (!floor.IsGround()) {
        add_band(from + 3.0f * kLayer, to + 3.0f * kLayer, from - floor.thick, to - floor.thick,
                 Darker(floor.color, 0.12f));
        return;
    }
    if (edge.beyond && *edge.beyond > std::max(from, to) - 0.01f) {
        return;
    }
    constexpr float kLip = 0.14f;
    const float foot = std::min({edge.beyond ? *edge.beyond - 0.2f : bottom + 0.3f, from - kLip, to - kLip});
    add_band(from, to, from - kLip, to - kLip, Darker(floor.color, 0.04f));
    add_band(from - kLip, to - kLip, foot, foot, floor.side);
    if (!edge.beyond) {
        add_band(foot, foot, bottom, bottom, Darker(floor.side, 0.15f));
    }
}

const Pattern& PatternNamed(std::string_view name) {
    const Pattern* pattern = engine::FindIn(kPatterns, name, &FloorLook::name);
    if (pattern == nullptr) {
        throw std::runtime_error("no floor looks like '" + std::string(name) + "'");
    }
    return *pattern;
}

}  // namespace

const FloorLook& FloorLookNamed(std::string_view name) {
    return PatternNamed(name);
}

void AddFloorLook(Mesh& mesh, const Floor& floor, const FloorShape& shape, float bottom) {
    const Pattern& pattern = PatternNamed(floor.look);
    if (pattern.paint == nullptr || shape.pieces.empty()) {
        return;
    }
    Paver paver(mesh, floor, shape);
    floor.use == FloorUse::Stairs ? AddSteps(mesh, floor) : pattern.paint(paver);
    for (const FloorEdge& edge : shape.edges) {
        AddSide(mesh, floor, edge, bottom);
    }
}

}  // namespace standin
