#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <utility>
#include <vector>

#include "engine/base/maths.h"
#include "engine/base/run_static.h"

namespace engine {

class NavObstacle;

namespace navigation {

// Something solid has come, gone or moved here.
void MarkChanged(const Bounds& area);

// The ground of all open scenes, in square tiles. Changes mark tiles; the next question builds them anew.
class Ground {
public:
    Ground();
    ~Ground();

    void AddSurface();
    void RemoveSurface();
    void Add(const NavObstacle& obstacle);
    void Remove(const NavObstacle& obstacle);
    void Changed(const NavObstacle& obstacle);

    void MarkChanged(const Bounds& area);
    void MarkAll() { all_changed_ = true; }

    std::optional<Vector3> Nearest(const Vector3& point, float radius);
    bool IsIslet(const Vector3& point);  // also where there is no ground at all
    // The corners of the way, both ends included; none when there is no ground at the start.
    std::vector<Vector3> FindPath(const Vector3& from, const Vector3& to);

private:
    struct Mesh;
    using Tile = std::pair<int, int>;
    // An obstacle as it was at the last update.
    struct Placed {
        const NavObstacle* obstacle = nullptr;
        unsigned version = 0;
        bool is_stale = true;
        std::optional<Bounds> bounds = std::nullopt;  // none before the first update
    };
    // What a tile was like before, by all that it followed from.
    struct Built {
        std::uint64_t fingerprint;
        std::vector<unsigned char> data;
    };

    void Update();
    void UpdateObstacles();
    void Build(const Tile& tile);

    std::unique_ptr<Mesh> mesh_;
    int surfaces_ = 0;  // without one there is no ground
    std::vector<Placed> obstacles_;
    std::set<Tile> tiles_;  // that have something to walk on
    std::set<Tile> changed_;
    std::map<Tile, std::vector<Built>> built_;
    bool all_changed_ = false;
};

extern RunStatic<Ground> s_ground;

}  // namespace navigation

}  // namespace engine
