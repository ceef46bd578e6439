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
class NavSurface;
class Transform;

namespace navigation {

// Something solid has come, gone or moved here.
void MarkChanged(const Bounds& area);

// The ground of all open scenes, in square tiles. Changes mark tiles; the next question builds them anew.
class Ground {
public:
    Ground();
    ~Ground();

    void Add(const NavSurface& surface);
    void Remove(const NavSurface& surface);
    void Add(const NavObstacle& obstacle);
    void Remove(const NavObstacle& obstacle);
    void Changed(const NavObstacle& obstacle);

    void MarkChanged(const std::optional<Bounds>& area);
    void MarkAll() { all_changed_ = true; }

    std::optional<Vector3> Nearest(const Vector3& point, float radius);
    // The corners of the way, both ends included; none when there is no ground at the start.
    std::vector<Vector3> FindPath(const Vector3& from, const Vector3& to);

private:
    struct Mesh;
    using Tile = std::pair<int, int>;
    template <class T>
    struct Watched {
        explicit Watched(const T* c) : component(c) {}

        const T* component;
        unsigned version = 0;
        bool is_stale = true;
        std::optional<Bounds> bounds;  // none: nothing there
    };

    void Update();
    template <class T, class Measure>
    void UpdateWatched(std::vector<Watched<T>>& list, Measure measure);
    void Build(const Tile& tile);

    std::unique_ptr<Mesh> mesh_;
    std::vector<Watched<NavSurface>> surfaces_;
    std::vector<Watched<NavObstacle>> obstacles_;
    std::set<Tile> tiles_;  // that have something to walk on
    std::set<Tile> changed_;
    struct Built {
        std::uint64_t fingerprint;
        std::vector<unsigned char> data;
    };
    std::map<Tile, std::vector<Built>> built_;
    bool all_changed_ = false;
};

extern RunStatic<Ground> s_ground;

}  // namespace navigation

}  // namespace engine
