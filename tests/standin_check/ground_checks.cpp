#include "tests/standin_check/ground_checks.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <set>
#include <tuple>

#include "engine/physics3d/character_body.h"
#include "engine/physics3d/physics3d.h"
#include "game/characters/scr_chara_base_control.h"
#include "standin/names.h"
#include "standin/scenes/plans/reading/draft.h"
#include "standin/shapes.h"

namespace standin_check {
namespace {

using engine::RayHit;
using engine::SceneObject;
using engine::Vector3;
using standin::Thing;
namespace physics3d = engine::physics3d;

constexpr float kFinderRadius = 0.44f;

bool Is(const RayHit& hit, Thing kind) {
    return standin::ThingOf(hit.collider->ObjectName()) == kind;
}

class GroundCheck {
public:
    explicit GroundCheck(LoadedArea& area) : area_(area), plan_(area.plan()) {}

    std::vector<std::string> Check() {
        CheckStarts();
        CheckCompany();
        CheckEdges();
        CheckTouches();
        CheckSensors();
        for (int index = 0; index < area_.count(); ++index) {
            if (plan_.furnishings[index].bars) {
                CheckBarrier(index);
            }
        }
        area_.OpenBarriers();
        CheckCorners();
        CheckGoals();
        return std::move(problems_);
    }

private:
    template <class... Args>
    void Report(fmt::format_string<Args...> text, Args&&... args) {
        problems_.push_back(fmt::format(text, std::forward<Args>(args)...));
    }

    // Or she would be sent straight back.
    void CheckStarts() {
        for (const auto& [name, place] : area_.Starts()) {
            for (const RayHit& hit :
                 physics3d::SphereCastAll(place + Vector3::kUp * 0.5f, kFinderRadius, Vector3::kUp, 0.8f)) {
                if (Is(hit, Thing::WarpVolume)) {
                    Report("{} touches {}", name, hit.collider->object().Parent()->name());
                }
            }
        }
    }

    // Where each has a start of their own, neither covers the other in the picture.
    void CheckCompany() {
        for (const auto& [name, company, girl] : area_.Couples()) {
            const bool looks_along_world = plan_.view_angle > 0.0f;  // the camera, which code holds still
            const Vector3 apart = looks_along_world ? company - girl : area_.InPlan(company) - area_.InPlan(girl);
            if (apart.Length() < 1.5f && std::abs(apart.x) < 0.5f) {
                Report("{} is right before or behind hers, at {}", name, area_.Written(company));
            }
        }
    }

    // Edges hold her by themselves, except towards a deck, which may be away.
    void CheckEdges() {
        for (const standin::Floor& floor : plan_.floors) {
            if (!floor.IsWalked() || !floor.has_edge || !area_.object(floor.owner).IsActiveInScene()) {
                continue;
            }
            for (const standin::FloorEdge& edge : ShapeOf(floor, plan_.floors).edges) {
                const Vector3 middle = area_.root().transform().Position() + (edge.from + edge.to) * 0.5f;
                if (edge.wall == 0.0f && Distance(edge.from, edge.to) > 0.5f && IsDrop(middle, edge.outward) &&
                    IsEverWalked(middle - edge.outward * 0.4f)) {
                    Report("she can fall off at {}", area_.Written(middle));
                }
            }
        }
    }

    bool IsEverWalked(const Vector3& place) const {
        return std::ranges::any_of(area_.Goals(),
                                   [&](const auto& goal) { return area_.WayLength(place, goal.place).has_value(); });
    }

    static bool IsDrop(const Vector3& edge, const Vector3& outward) {
        const auto is_solid = [](const RayHit& hit) { return !hit.collider->IsTrigger(); };
        const Vector3 knee = edge + Vector3::kUp * 0.55f;
        return std::ranges::none_of(physics3d::RaycastAll({knee + outward * 0.2f, -Vector3::kUp}, 1.1f), is_solid) &&
               std::ranges::none_of(physics3d::SphereCastAll(knee - outward * 0.4f, 0.2f, outward, 0.5f), is_solid);
    }

    // A tap goes to the nearest floor, wall or thing.
    void CheckTouches() {
        const Vector3 view = engine::Quaternion::Euler(standin::kFieldView) * Vector3::kForward;
        for (const SceneObject* touch : area_.root().FindAllBelow("prf_FieldObjectColliderTouch")) {
            const auto* box = touch->Get<engine::BoxCollider>();
            if (box == nullptr || !touch->IsActiveInScene()) {
                continue;
            }
            const auto is_hidden_at = [&](float height) {
                const Vector3 point = touch->transform().Position() + Vector3::kUp * (box->size().y * height);
                for (const RayHit& hit : physics3d::RaycastAll({point - view * 40.0f, view}, 40.0f)) {
                    if (hit.collider.get() == box || Is(hit, Thing::MapFloor) || Is(hit, Thing::MapWall)) {
                        return hit.collider.get() != box;
                    }
                }
                return true;
            };
            if (is_hidden_at(0.5f) && is_hidden_at(0.9f)) {
                Report("a wall or floor hides {} from taps", touch->Parent()->name());
            }
        }
    }

    // From beyond a fence an icon would call her through it.
    void CheckSensors() {
        for (const SceneObject* sensor : area_.root().FindAllBelow("prf_FieldObjectColliderSensor")) {
            const auto* box = sensor->Get<engine::BoxCollider>();
            const SceneObject* stand = sensor->Parent()->FindChild("prf_FiledObjectApproachPoint");
            if (box == nullptr || stand == nullptr || !area_.GroundUnder(stand->transform().Position())) {
                continue;
            }
            for (const Vector3& place : RimOf(*box)) {
                if (IsCutOff(place, stand->transform().Position())) {
                    Report("the icon of {} is seen from beyond a barrier, at {}", sensor->Parent()->name(),
                           area_.Written(place));
                    break;
                }
            }
        }
    }

    // The farthest places from which she touches it.
    static std::vector<Vector3> RimOf(const engine::BoxCollider& box) {
        std::vector<Vector3> rim;
        for (const float along : {-0.5f, -0.25f, 0.0f, 0.25f, 0.5f}) {
            for (const float side : {-1.0f, 1.0f}) {
                const Vector3& size = box.size();
                for (const Vector3& place : {Vector3{size.x * along, 0.0f, side * (size.z * 0.5f + kFinderRadius)},
                                             Vector3{side * (size.x * 0.5f + kFinderRadius), 0.0f, size.z * along}}) {
                    rim.push_back(box.object().transform().TransformPoint(place));
                }
            }
        }
        return rim;
    }

    bool IsCutOff(const Vector3& place, const Vector3& stand) const {
        constexpr float kLongestWayRound = 9.0f;
        if (!area_.GroundUnder(place)) {
            return false;
        }
        const std::optional<float> way = area_.WayLength(place, stand);
        const auto leads_there = [&](const auto& start) { return area_.WayLength(start.place, place).has_value(); };
        return way ? *way > kLongestWayRound : std::ranges::any_of(area_.Starts(), leads_there);
    }

    void CheckBarrier(int index) {
        SceneObject& barrier = area_.object(index);
        const bool was_shown = barrier.IsActiveSelf();
        barrier.SetActive(true);
        const std::string& behind = *plan_.furnishings[index].bars;
        if (std::ranges::all_of(barrier.GetAllInTree<engine::Collider>(), &engine::Collider::IsTrigger)) {
            Report("{} is to bar the way and has no body", barrier.name());
        } else if (barrier.IsActiveInScene()) {
            behind.empty() ? CheckNoWayRound(index) : CheckCutOff(barrier, behind);
        }
        barrier.SetActive(was_shown);
    }

    // Another road may lead to its other side, but no gap beside it.
    void CheckNoWayRound(int index) {
        constexpr float kDetour = 5.0f;
        const engine::Transform& barrier = area_.object(index).transform();
        const Vector3& size = plan_.objects[index].size;
        for (const Vector3& across :
             {Vector3{0.0f, 0.0f, size.z * 0.5f + 0.5f}, Vector3{size.x * 0.5f + 0.5f, 0.0f, 0.0f}}) {
            const std::optional<float> way =
                area_.WayLength(barrier.TransformPoint(across), barrier.TransformPoint(-across));
            if (!way || *way > size.x + size.z + kDetour) {
                return;
            }
            if (size.x > size.z * 1.5f) {
                break;  // it is crossed from front to back
            }
        }
        Report("she can walk round {}", area_.object(index).name());
    }

    void CheckCutOff(const SceneObject& barrier, const std::string& name) {
        const std::vector<int> found = plan_.FindAll(name);
        if (found.size() != 1) {
            Report("{} bars '{}', which isn't the name of one object", barrier.name(), name);
            return;
        }
        const SceneObject& goal = area_.object(found.front());
        const SceneObject* stand = goal.FindChild("prf_FiledObjectApproachPoint");
        const Vector3 place = (stand != nullptr && plan_.objects[found.front()].thing != Thing::Warp ? *stand : goal)
                                  .transform()
                                  .Position();
        const engine::Transform& middle = barrier.transform();
        const auto is_joined = [&](const Vector3& side) {
            for (const float far : {0.7f, 1.2f, 2.0f}) {
                if (area_.GroundUnder(middle.Position() + side * far)) {
                    return area_.WayLength(middle.Position() + side * far, place).has_value();
                }
            }
            return false;
        };
        if (is_joined(middle.Forward()) && is_joined(-middle.Forward())) {
            Report("{} can be reached past {}", goal.name(), barrier.name());
        }
    }

    // Her body comes to places where no way begins, such as a gap between two cupboards, and to ground that is joined
    // to no other. A tap must lead her back from all of them.
    void CheckCorners() {
        girl_ = SceneObject::Create("girl");
        scr_CharaBaseControl::AddBodyAndPlayer(girl_.get(), 1.6f, 0.25f);
        sources_ = area_.Sources();
        std::vector<Place> places;
        for (const Vector3& source : sources_) {
            places.push_back({source, true});
        }
        std::set<Cell> seen;
        for (std::size_t i = 0; i < places.size(); ++i) {
            for (int side = 0; side < 8; ++side) {
                const Place from = places[i];
                const Vector3 ahead = engine::Quaternion::Euler({0.0f, 45.0f * side, 0.0f}) * Vector3::kForward;
                if (seen.contains(CellOf(from.point + ahead * kStride))) {
                    continue;
                }
                const std::optional<Vector3> next = StepFrom(from.point, ahead * kStride);
                if (!next || !seen.insert(CellOf(*next)).second) {
                    continue;
                }
                const bool is_joined = (from.is_joined && area_.WayLength(from.point, *next)) || IsJoined(*next);
                if (is_joined || GetsBack(*next)) {
                    free_.insert(CellOf(*next));
                } else {
                    Report("no tap leads her away from {}", area_.Written(*next));
                }
                places.push_back({*next, is_joined});
            }
        }
        engine::DestroyNow(girl_.get());
    }

    // To the ground where she arrives.
    bool IsJoined(const Vector3& place) const {
        return std::ranges::any_of(sources_,
                                   [&](const Vector3& source) { return area_.WayLength(source, place).has_value(); });
    }

    // Where a stride takes her: along the ground, or as far beyond it as there is room.
    std::optional<Vector3> StepFrom(const Vector3& place, const Vector3& way) {
        const Vector3 goal = place + way;
        const std::optional<Vector3> ground = engine::navigation::NearestGround(goal, kStride);
        if (ground && Distance(ground->Flat(), goal.Flat()) < 0.01f) {
            return ground;
        }
        const auto is_wall = [&](const RayHit& hit) {
            return !hit.collider->IsTrigger() && &hit.collider->object() != girl_.get();
        };
        if (std::ranges::any_of(physics3d::SphereCastAll(place + Vector3::kUp * 0.8f, 0.25f, way, kStride), is_wall)) {
            return std::nullopt;
        }
        const Vector3 reached = Body().PlaceAfter(place, way - Vector3::kUp * kStride);
        const bool has_moved = Distance(reached.Flat(), place.Flat()) > kStride * 0.5f;
        return has_moved && std::abs(reached.y - place.y) < kStride ? std::optional(reached) : std::nullopt;
    }

    // As the game walks her. Who sees her stand still taps again, but soon gives up.
    bool GetsBack(const Vector3& place) {
        constexpr float kFrame = 0.1f;
        constexpr int kTaps = 3;
        girl_->transform().SetPosition(place);
        CharaPostionMoveNavigator navigator;
        CharaPostionMoveNavigator::NaviController& way = *navigator._CreateNaviController(girl_.get());
        for (int tap = 0; tap < kTaps; ++tap) {
            way._Reset();
            way._ReqActive();
            for (int frame = 0; frame < 60; ++frame) {
                way._ReqSetTargetGoalPoint(sources_.front());
                const Vector3 ahead = (way.m_RefTargetRelayPoint - girl_->transform().Position()).Flat().Normalised();
                if (way.IsPathEnable()) {
                    Body().Move((ahead - Vector3::kUp) * kFrame);
                }
                const Vector3& reached = girl_->transform().Position();
                if (free_.contains(CellOf(reached)) || IsJoined(reached)) {
                    return true;
                }
            }
        }
        return false;
    }

    engine::CharacterBody& Body() const { return *girl_->Get<engine::CharacterBody>(); }

    void CheckGoals() {
        const bool has_source = !area_.Sources().empty();
        for (const auto& [name, place] : area_.Goals()) {
            if (!area_.GroundUnder(place)) {
                Report("{} is off the ground or in something, at {}", name, area_.Written(place));
            } else if (has_source && !area_.CanBeReached(place)) {
                Report("{} can't be reached with all barriers open, at {}", name, area_.Written(place));
            }
        }
    }

    static constexpr float kStride = 0.15f;
    using Cell = std::tuple<int, int, int>;
    static Cell CellOf(const Vector3& place) {
        return {engine::FloorToInt(place.x / kStride), engine::FloorToInt(place.y),
                engine::FloorToInt(place.z / kStride)};
    }

    struct Place {
        Vector3 point;
        bool is_joined;
    };

    LoadedArea& area_;
    const standin::AreaPlan& plan_;
    std::vector<std::string> problems_;
    std::vector<Vector3> sources_;
    std::set<Cell> free_;  // from there taps lead her back
    engine::Ref<SceneObject> girl_;
};

}  // namespace

std::vector<std::string> CheckGround(LoadedArea& area) {
    return area.plan().is_walked ? GroundCheck(area).Check() : std::vector<std::string>();
}

}  // namespace standin_check
