#include "engine/navigation/ground.h"

#include <DetourCommon.h>
#include <DetourNavMesh.h>
#include <DetourNavMeshBuilder.h>
#include <DetourNavMeshQuery.h>
#include <Recast.h>

#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <cstdint>
#include <limits>

#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/navigation/navigation.h"
#include "engine/physics3d/narrow_phase.h"
#include "engine/physics3d/space.h"
#include "engine/scene/scene_object.h"

namespace engine::navigation {

RunStatic<Ground> s_ground;

namespace {

constexpr float kTileSize = 4.0f;
constexpr int kCells = 40;  // along a tile's edge
constexpr float kCellSize = kTileSize / kCells;
constexpr float kCellHeight = 0.025f;
constexpr int kRadiusCells = 2;  // with the rounding to whole cells, 0.25 on average
constexpr int kBorderCells = kRadiusCells + 3;
constexpr int kHeightCells = 24;                    // 0.6
constexpr int kStepCells = 10;                      // 0.25
constexpr float kReach = kBorderCells * kCellSize;  // how far beyond its edge a tile sees

constexpr float kWidest = 200.0f;    // what is wider is scenery: it makes no ground by itself
constexpr float kHighest = 200.0f;   // of all the ground in a tile
constexpr float kGoalReach = 30.0f;  // a goal further from all ground is refused
constexpr float kEverywhere = 1e5f;
constexpr float kLargestIslet = 6.0f;  // in square units
constexpr std::size_t kMostKnown = 4;  // states of one tile that are kept

struct FreeRecast {
    void operator()(rcHeightfield* p) const { rcFreeHeightField(p); }
    void operator()(rcCompactHeightfield* p) const { rcFreeCompactHeightfield(p); }
    void operator()(rcContourSet* p) const { rcFreeContourSet(p); }
    void operator()(rcPolyMesh* p) const { rcFreePolyMesh(p); }
    void operator()(rcPolyMeshDetail* p) const { rcFreePolyMeshDetail(p); }
};
template <class T>
using Recast = std::unique_ptr<T, FreeRecast>;

int TileAt(float coordinate) {
    return FloorToInt(coordinate / kTileSize);
}

Vector3 CornerOf(const std::pair<int, int>& tile) {
    return {static_cast<float>(tile.first) * kTileSize, 0.0f, static_cast<float>(tile.second) * kTileSize};
}

// The corners round the points as seen from above, in order.
std::vector<Vector3> Hull(std::vector<Vector3> points) {
    std::ranges::sort(points,
                      [](const Vector3& a, const Vector3& b) { return std::pair(a.x, a.z) < std::pair(b.x, b.z); });
    std::vector<Vector3> hull;
    const auto add_side = [&hull](const auto& side) {
        const std::size_t start = hull.size();
        for (const Vector3& point : side) {
            while (hull.size() >= start + 2) {
                const Vector3 a = hull.back() - hull[hull.size() - 2];
                const Vector3 b = point - hull.back();
                if (a.x * b.z - a.z * b.x > 0.0f) {
                    break;
                }
                hull.pop_back();
            }
            hull.push_back(point);
        }
        hull.pop_back();  // it begins the other side
    };
    add_side(points);
    std::ranges::reverse(points);
    add_side(points);
    return hull;
}

// Everything that a tile is built from.
struct Parts {
    std::vector<float> corners;        // nine numbers for each triangle
    std::vector<unsigned char> areas;  // of each triangle
    std::vector<physics3d::Shape> solids;
    struct Obstacle {
        std::vector<Vector3> hull;
        float low = 0.0f;
        float high = 0.0f;
    };
    std::vector<Obstacle> obstacles;
    float lowest = std::numeric_limits<float>::max();
    float highest = std::numeric_limits<float>::lowest();

    void AddTriangle(const Vector3& a, const Vector3& b, const Vector3& c) {
        for (const Vector3& point : {a, b, c}) {
            corners.insert(corners.end(), {point.x, point.y, point.z});
            lowest = std::min(lowest, point.y);
            highest = std::max(highest, point.y);
        }
        areas.push_back(IsWalkable(Cross(b - a, c - a).Normalised().y) ? RC_WALKABLE_AREA : RC_NULL_AREA);
    }
    static bool IsWalkable(float upright) {
        static const float least = std::cos(kSlopeLimit * kDegreesToRadians) - 0.0001f;
        return upright >= least;
    }

    void Add(const physics3d::Shape& shape, const Bounds& area) {
        if (const auto* mesh = std::get_if<physics3d::Triangles>(&shape)) {
            physics3d::ForEachTriangle(*mesh, area, [this](const Vector3(&triangle)[3]) {
                AddTriangle(triangle[0], triangle[1], triangle[2]);
            });
            return;
        }
        solids.push_back(shape);
        const Bounds bounds = physics3d::BoundsOf(shape);
        lowest = std::min(lowest, bounds.Min().y);
        highest = std::max(highest, bounds.Max().y);
        if (const auto* box = std::get_if<physics3d::Box>(&shape)) {
            AddSides(*box);
        }
    }

    // Half a cell larger, so that nothing thin is lost between the middles of two cells.
    void AddObstacle(const NavObstacle& obstacle, const Bounds& bounds) {
        std::vector<Vector3> points;
        for (const Vector3& point : obstacle.Outline()) {
            for (const Vector3& side : {Vector3{1, 0, 1}, Vector3{1, 0, -1}, Vector3{-1, 0, 1}, Vector3{-1, 0, -1}}) {
                points.push_back(point + side * (kCellSize * 0.5f));
            }
        }
        obstacles.push_back({Hull(points), bounds.Min().y - kAgentHeight, bounds.Max().y});
    }

    // A thin box may lie between the middles of all cells, so its sides count too.
    void AddSides(const physics3d::Box& box) {
        std::array<Vector3, 8> corner = Bounds{{}, box.extents}.Corners();
        for (Vector3& each : corner) {
            each = box.centre + box.rotation * each;
        }
        constexpr std::size_t kSides[6][4] = {{0, 4, 6, 2}, {1, 3, 7, 5}, {0, 1, 5, 4},
                                              {2, 6, 7, 3}, {0, 2, 3, 1}, {4, 5, 7, 6}};
        for (const auto& side : kSides) {
            AddTriangle(corner[side[0]], corner[side[1]], corner[side[2]]);
            AddTriangle(corner[side[0]], corner[side[2]], corner[side[3]]);
        }
    }
};

// All numbers that a tile's ground follows from, in one.
std::uint64_t Fingerprint(const Parts& parts) {
    std::uint64_t sum = 0xcbf29ce484222325;
    const auto add = [&sum](const auto& numbers) {
        for (const auto number : numbers) {
            sum = (sum ^ static_cast<std::uint64_t>(std::bit_cast<std::uint32_t>(static_cast<float>(number)))) *
                  0x100000001b3;
            sum ^= sum >> 29;
        }
    };
    const auto add_point = [&add](const Vector3& v) { add(std::array{v.x, v.y, v.z}); };
    add(parts.corners);
    add(parts.areas);
    for (const physics3d::Shape& solid : parts.solids) {
        if (const auto* box = std::get_if<physics3d::Box>(&solid)) {
            add_point(box->centre);
            add_point(box->extents);
            add(std::array{box->rotation.x, box->rotation.y, box->rotation.z, box->rotation.w});
        } else if (const auto* capsule = std::get_if<physics3d::Capsule>(&solid)) {
            add_point(capsule->from);
            add_point(capsule->to);
            add(std::array{capsule->radius});
        }
    }
    for (const Parts::Obstacle& obstacle : parts.obstacles) {
        std::ranges::for_each(obstacle.hull, add_point);
        add(std::array{obstacle.low, obstacle.high});
    }
    return sum;
}

// Fills what a solid thing covers, so that there is no ground inside it.
void FillSolid(rcContext& context, rcHeightfield& field, const physics3d::Shape& shape) {
    const Bounds bounds = physics3d::BoundsOf(shape);
    const auto cell = [](float coordinate, float start, int most) {
        return std::clamp(FloorToInt((coordinate - start) / kCellSize), 0, most);
    };
    const auto level = [&field](float height) {
        return static_cast<unsigned short>(std::clamp((height - field.bmin[1]) / kCellHeight, 0.0f, 8190.0f));
    };
    for (int z = cell(bounds.Min().z, field.bmin[2], field.height); z < field.height; ++z) {
        const float at_z = field.bmin[2] + (static_cast<float>(z) + 0.5f) * kCellSize;
        if (at_z > bounds.Max().z) {
            break;
        }
        for (int x = cell(bounds.Min().x, field.bmin[0], field.width); x < field.width; ++x) {
            const float at_x = field.bmin[0] + (static_cast<float>(x) + 0.5f) * kCellSize;
            if (at_x > bounds.Max().x) {
                break;
            }
            if (const std::optional<physics3d::Column> column = physics3d::ColumnAt(at_x, at_z, shape)) {
                const unsigned short low = level(column->low);
                const unsigned short high = std::max(level(column->high), static_cast<unsigned short>(low + 1));
                rcAddSpan(&context, field, x, z, low, high,
                          Parts::IsWalkable(column->upright) ? RC_WALKABLE_AREA : RC_NULL_AREA, kStepCells);
            }
        }
    }
}

// Empty when there is nothing to stand on.
std::vector<unsigned char> MakeTile(const std::pair<int, int>& tile, const Parts& parts) {
    // Columns of what is solid and what is free above it.
    rcContext context(false);
    const Vector3 corner = CornerOf(tile);
    const int size = kCells + 2 * kBorderCells;
    const float bottom = std::floor(parts.lowest / kCellHeight - 1.0f) * kCellHeight;
    const float low[] = {corner.x - kReach, bottom, corner.z - kReach};
    const float high[] = {corner.x + kTileSize + kReach, std::min(parts.highest + 1.0f, bottom + kHighest),
                          corner.z + kTileSize + kReach};
    const Recast<rcHeightfield> field(rcAllocHeightfield());
    rcCreateHeightfield(&context, *field, size, size, low, high, kCellSize, kCellHeight);
    rcRasterizeTriangles(&context, parts.corners.data(), parts.areas.data(), static_cast<int>(parts.areas.size()),
                         *field, kStepCells);
    for (const physics3d::Shape& solid : parts.solids) {
        FillSolid(context, *field, solid);
    }
    rcFilterLowHangingWalkableObstacles(&context, kStepCells, *field);
    rcFilterLedgeSpans(&context, kHeightCells, kStepCells, *field);
    rcFilterWalkableLowHeightSpans(&context, kHeightCells, *field);

    // Where people can stand: not in obstacles, and not too near to anything.
    const Recast<rcCompactHeightfield> open(rcAllocCompactHeightfield());
    rcBuildCompactHeightfield(&context, kHeightCells, kStepCells, *field, *open);
    for (const Parts::Obstacle& obstacle : parts.obstacles) {
        rcMarkConvexPolyArea(&context, &obstacle.hull.front().x, static_cast<int>(obstacle.hull.size()), obstacle.low,
                             obstacle.high, RC_NULL_AREA, *open);
    }
    rcErodeWalkableArea(&context, kRadiusCells, *open);

    // Polygons of that.
    rcBuildDistanceField(&context, *open);
    rcBuildRegions(&context, *open, kBorderCells, 9, 100);
    const Recast<rcContourSet> contours(rcAllocContourSet());
    rcBuildContours(&context, *open, 1.0f, 0, *contours);
    const Recast<rcPolyMesh> polygons(rcAllocPolyMesh());
    rcBuildPolyMesh(&context, *contours, DT_VERTS_PER_POLYGON, *polygons);
    if (polygons->npolys == 0) {
        return {};
    }
    const Recast<rcPolyMeshDetail> heights(rcAllocPolyMeshDetail());
    rcBuildPolyMeshDetail(&context, *polygons, *open, kCellSize * 6.0f, kCellHeight * 2.0f, *heights);
    std::fill_n(polygons->flags, polygons->npolys, static_cast<unsigned short>(1));

    dtNavMeshCreateParams parameters{};
    parameters.verts = polygons->verts;
    parameters.vertCount = polygons->nverts;
    parameters.polys = polygons->polys;
    parameters.polyAreas = polygons->areas;
    parameters.polyFlags = polygons->flags;
    parameters.polyCount = polygons->npolys;
    parameters.nvp = polygons->nvp;
    parameters.detailMeshes = heights->meshes;
    parameters.detailVerts = heights->verts;
    parameters.detailVertsCount = heights->nverts;
    parameters.detailTris = heights->tris;
    parameters.detailTriCount = heights->ntris;
    parameters.walkableHeight = kAgentHeight;
    parameters.walkableRadius = kAgentRadius;
    parameters.walkableClimb = kStepHeight;
    parameters.tileX = tile.first;
    parameters.tileY = tile.second;
    std::copy_n(polygons->bmin, 3, parameters.bmin);
    std::copy_n(polygons->bmax, 3, parameters.bmax);
    parameters.cs = kCellSize;
    parameters.ch = kCellHeight;
    parameters.buildBvTree = true;
    unsigned char* data = nullptr;
    int data_size = 0;
    if (!dtCreateNavMeshData(&parameters, &data, &data_size)) {
        return {};
    }
    const std::vector<unsigned char> made(data, data + data_size);
    dtFree(data);
    return made;
}

Vector3 FromDetour(const float* v) {
    return {v[0], v[1], v[2]};
}

}  // namespace

void MarkChanged(const Bounds& area) {
    s_ground->MarkChanged(area);
}

struct Ground::Mesh {
    dtNavMesh tiles;
    dtNavMeshQuery query;
    dtQueryFilter filter;
    std::vector<dtPolyRef> way = std::vector<dtPolyRef>(1024);

    Mesh() {
        dtNavMeshParams parameters{};
        parameters.tileWidth = kTileSize;
        parameters.tileHeight = kTileSize;
        parameters.maxTiles = 1 << 13;
        parameters.maxPolys = 1 << 9;
        tiles.init(&parameters);
        query.init(&tiles, 4096);
    }

    // The polygon nearest to a point and the point on it.
    dtPolyRef Find(const Vector3& point, float radius, Vector3& nearest) const {
        const float centre[] = {point.x, point.y, point.z};
        const float reach[] = {radius, radius, radius};
        float found[3] = {};
        dtPolyRef polygon = 0;
        query.findNearestPoly(centre, reach, &filter, &polygon, found);
        nearest = FromDetour(found);
        return polygon;
    }
};

Ground::Ground() : mesh_(std::make_unique<Mesh>()) {}
Ground::~Ground() = default;

void Ground::AddSurface() {
    all_changed_ = all_changed_ || surfaces_ == 0;
    ++surfaces_;
}

void Ground::RemoveSurface() {
    --surfaces_;
    all_changed_ = all_changed_ || surfaces_ == 0;
}

void Ground::Add(const NavObstacle& obstacle) {
    obstacles_.push_back({.obstacle = &obstacle});
}

void Ground::Remove(const NavObstacle& obstacle) {
    const auto placed = std::ranges::find(obstacles_, &obstacle, &Placed::obstacle);
    if (placed != obstacles_.end()) {
        if (placed->bounds) {
            MarkChanged(*placed->bounds);
        }
        obstacles_.erase(placed);
    }
}

void Ground::Changed(const NavObstacle& obstacle) {
    const auto placed = std::ranges::find(obstacles_, &obstacle, &Placed::obstacle);
    if (placed != obstacles_.end()) {
        placed->is_stale = true;
    }
}

void Ground::MarkChanged(const Bounds& area) {
    if (surfaces_ == 0 || all_changed_) {
        return;
    }
    const Vector3 size = area.Size();
    if (size.x > kWidest || size.z > kWidest) {
        changed_.insert(tiles_.begin(), tiles_.end());
        return;
    }
    const Vector3 low = area.Min() - Vector3::kOne * kReach;
    const Vector3 high = area.Max() + Vector3::kOne * kReach;
    for (int z = TileAt(low.z); z <= TileAt(high.z); ++z) {
        for (int x = TileAt(low.x); x <= TileAt(high.x); ++x) {
            changed_.emplace(x, z);
        }
    }
}

void Ground::UpdateObstacles() {
    for (Placed& placed : obstacles_) {
        const unsigned version = placed.obstacle->object().transform().Version();
        if (!placed.is_stale && placed.version == version) {
            continue;
        }
        placed.is_stale = false;
        placed.version = version;
        if (placed.bounds) {
            MarkChanged(*placed.bounds);
        }
        const std::vector<Vector3> outline = placed.obstacle->Outline();
        placed.bounds = Bounds{outline.front(), {}};
        for (const Vector3& point : outline) {
            placed.bounds->Include(point);
        }
        MarkChanged(*placed.bounds);
    }
}

void Ground::Update() {
    physics3d::s_space->Update();
    UpdateObstacles();
    if (all_changed_) {
        all_changed_ = false;
        changed_.insert(tiles_.begin(), tiles_.end());
        std::vector<const physics3d::Placed*> all;
        physics3d::s_space->FindNear({{}, Vector3::kOne * kEverywhere}, all);
        for (const physics3d::Placed* placed : all) {
            if (placed->is_ground) {
                MarkChanged(placed->bounds);
            }
        }
    }
    for (const Tile& tile : changed_) {
        Build(tile);
    }
    changed_.clear();
}

void Ground::Build(const Tile& tile) {
    if (const dtTileRef old = mesh_->tiles.getTileRefAt(tile.first, tile.second, 0)) {
        mesh_->tiles.removeTile(old, nullptr, nullptr);
    }
    tiles_.erase(tile);
    if (surfaces_ == 0) {
        return;
    }

    // What there is.
    const Vector3 half{kTileSize * 0.5f, 0.0f, kTileSize * 0.5f};
    const Bounds area{CornerOf(tile) + half, half + Vector3{kReach, kEverywhere, kReach}};
    Parts parts;
    std::vector<const physics3d::Placed*> things;
    physics3d::s_space->FindNear(area, things);
    std::ranges::sort(things, {}, &physics3d::Placed::order);
    const auto has_obstacle = [](const SceneObject& object) {
        return object.Get<NavObstacle>() != nullptr ||
               std::ranges::any_of(object.Children(),
                                   [](const SceneObject* child) { return child->Get<NavObstacle>() != nullptr; });
    };
    for (const physics3d::Placed* thing : things) {
        if (thing->is_ground && !has_obstacle(thing->collider->object())) {
            parts.Add(thing->shape, area);
        }
    }
    for (const Placed& placed : obstacles_) {
        const Bounds& bounds = *placed.bounds;
        if (std::abs(bounds.centre.x - area.centre.x) <= bounds.extents.x + area.extents.x &&
            std::abs(bounds.centre.z - area.centre.z) <= bounds.extents.z + area.extents.z) {
            parts.AddObstacle(*placed.obstacle, bounds);
        }
    }
    if (parts.areas.empty() && parts.solids.empty()) {
        return;
    }

    // Doors open and shut, areas come and go: most tiles have been built before.
    std::vector<Built>& known = built_[tile];
    const std::uint64_t fingerprint = Fingerprint(parts);
    auto built = std::ranges::find(known, fingerprint, &Built::fingerprint);
    if (built == known.end()) {
        if (known.size() == kMostKnown) {
            known.erase(known.begin());
        }
        known.push_back({fingerprint, MakeTile(tile, parts)});
        built = known.end() - 1;
    }
    if (built->data.empty()) {
        return;
    }
    const int size = static_cast<int>(built->data.size());
    auto* data = static_cast<unsigned char*>(dtAlloc(built->data.size(), DT_ALLOC_PERM));
    std::ranges::copy(built->data, data);
    if (dtStatusFailed(mesh_->tiles.addTile(data, size, DT_TILE_FREE_DATA, 0, nullptr))) {
        dtFree(data);
        ReportError("There is more ground than fits: a piece of it can't be walked on.");
        return;
    }
    tiles_.insert(tile);
}

std::optional<Vector3> Ground::Nearest(const Vector3& point, float radius) {
    Update();
    Vector3 nearest;
    if (mesh_->Find(point, radius, nearest) == 0 || Distance(point, nearest) > radius) {
        return std::nullopt;
    }
    return nearest;
}

// Adds up the polygons that are joined to the one below the point, until they are too large.
bool Ground::IsIslet(const Vector3& point) {
    Update();
    Vector3 nearest;
    std::vector<dtPolyRef> joined{mesh_->Find(point, kAgentHeight, nearest)};
    float size = 0.0f;
    for (std::size_t i = 0; i < joined.size() && joined[i] != 0; ++i) {
        const dtMeshTile* tile = nullptr;
        const dtPoly* polygon = nullptr;
        mesh_->tiles.getTileAndPolyByRefUnsafe(joined[i], &tile, &polygon);
        const auto corner = [&](int index) { return tile->verts + 3 * polygon->verts[index]; };
        for (int last = 2; last < polygon->vertCount; ++last) {
            size += std::abs(dtTriArea2D(corner(0), corner(last - 1), corner(last))) * 0.5f;
        }
        if (size > kLargestIslet) {
            return false;
        }
        for (unsigned link = polygon->firstLink; link != DT_NULL_LINK; link = tile->links[link].next) {
            if (!Contains(joined, tile->links[link].ref)) {
                joined.push_back(tile->links[link].ref);
            }
        }
    }
    return true;
}

std::vector<Vector3> Ground::FindPath(const Vector3& from, const Vector3& to) {
    Update();
    Vector3 start, end;
    const dtPolyRef first = mesh_->Find(from, kAgentHeight, start);
    dtPolyRef last = 0;
    for (float reach = 1.0f; last == 0 && reach <= kGoalReach; reach *= 5.0f) {
        last = mesh_->Find(to, reach, end);
    }
    if (first == 0 || last == 0) {
        return {};
    }
    int length = 0;
    const auto find_way = [&](dtPolyRef target) {
        mesh_->query.findPath(first, target, &start.x, &end.x, &mesh_->filter, mesh_->way.data(), &length,
                              static_cast<int>(mesh_->way.size()));
    };
    find_way(last);
    if (length == 0) {
        return {};
    }
    if (const dtPolyRef reached = mesh_->way[static_cast<std::size_t>(length - 1)]; reached != last) {
        const Vector3 goal = end;
        mesh_->query.closestPointOnPoly(reached, &goal.x, &end.x, nullptr);
        // On toward the goal, along the edge of the ground.
        dtPolyRef visited[32];
        int count = 0;
        const Vector3 edge = end;
        mesh_->query.moveAlongSurface(reached, &edge.x, &goal.x, &mesh_->filter, &end.x, visited, &count, 32);
        if (count > 1) {
            find_way(visited[count - 1]);
        }
    }
    constexpr int kMostCorners = 256;
    float corners[kMostCorners * 3];
    dtPolyRef polygons[kMostCorners];
    int count = 0;
    mesh_->query.findStraightPath(&start.x, &end.x, mesh_->way.data(), length, corners, nullptr, polygons, &count,
                                  kMostCorners);
    const auto is_free = [&](int from, int to) {
        dtRaycastHit hit{};
        mesh_->query.raycast(polygons[from], corners + from * 3, corners + to * 3, &mesh_->filter, 0, &hit);
        return hit.t >= 1.0f;
    };
    // The polygons that the way leads through were chosen by their edges: it may turn where it needn't.
    std::vector<Vector3> path;
    for (int i = 0; i < count;) {
        path.push_back(FromDetour(corners + i * 3));
        int next = i + 1;
        while (next + 1 < count && is_free(i, next + 1)) {
            ++next;
        }
        i = next;
    }
    if (path.size() == 1) {
        path.push_back(path.front());  // there already
    }
    return path;
}

}  // namespace engine::navigation
