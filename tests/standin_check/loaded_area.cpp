/*
 * Lays a loaded scene beside its plan: the constructor finds the scene object for each planned
 * one, so that one index serves both lists, with the root at 0. Starts, couples and goals are
 * gathered by walking those lists together. Questions about ways end in WayLength, which puts both
 * ends on the ground and sends the one shared walker from the first to the second; CanBeReached
 * asks it from each source. OpenBarriers changes the scene itself and nothing here closes it
 * again, so what must be seen with the barriers shut has to be looked at first.
 */
#include "tests/standin_check/loaded_area.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/physics3d/collider.h"
#include "standin/names.h"
#include "standin/scenes/plans/reading/draft.h"

namespace standin_check {

using engine::SceneObject;
using engine::Vector3;
using standin::PlannedObject;
using standin::Thing;

// A parent has to stand before its children in the plan, because objects_ is still growing while
// it is read for the parent.
LoadedArea::LoadedArea(SceneObject& root, const standin::AreaPlan& plan)
    : plan_(plan), objects_{&root}, walker_(SceneObject::Create("walker")) {
    walker_->Add<engine::NavAgent>();
    for (std::size_t index = 1; index < plan.objects.size(); ++index) {
        const PlannedObject& planned = plan.objects[index];
        const std::vector<SceneObject*>& children = objects_[planned.parent]->Children();
        // An object that is already taken is passed over, so siblings of one name go to their rows
        // in order: the first row gets the first of them, the second row the next. The result is
        // used unchecked, so each row needs a child of its name that is still free.
        objects_.push_back(*std::ranges::find_if(children, [&](const SceneObject* child) {
            return child->name() == planned.name && std::ranges::find(objects_, child) == objects_.end();
        }));
    }
}

LoadedArea::~LoadedArea() {
    engine::DestroyNow(walker_.get());
}

std::vector<LoadedArea::Point> LoadedArea::Starts() const {
    std::vector<Point> starts;
    for (int index = 0; index < count(); ++index) {
        const PlannedObject& planned = plan_.objects[index];
        if (planned.is_placed && standin::IsStart(planned.name) && !standin::IsCompany(planned.name)) {
            starts.push_back({std::string(planned.name), object(index).transform().Position()});
        }
    }
    return starts;
}

// A start of company without a girl's start of its letter gives no couple; with two such starts it
// gives two.
std::vector<LoadedArea::Couple> LoadedArea::Couples() const {
    std::vector<Couple> couples;
    for (int index = 0; index < count(); ++index) {
        const PlannedObject& company = plan_.objects[index];
        if (!company.is_placed || !standin::IsStart(company.name) || !standin::IsCompany(company.name)) {
            continue;
        }
        for (const auto& [name, place] : Starts()) {
            if (standin::LetterOf(name) == standin::LetterOf(company.name)) {
                couples.push_back({std::string(company.name), object(index).transform().Position(), place});
            }
        }
    }
    return couples;
}

std::vector<LoadedArea::Point> LoadedArea::Goals() const {
    std::vector<Point> goals;
    for (int index = 0; index < count(); ++index) {
        const PlannedObject& planned = plan_.objects[index];
        if (planned.is_placed && (standin::IsStart(planned.name) || planned.thing == Thing::Warp)) {
            goals.push_back({std::string(planned.name), object(index).transform().Position()});
        }
    }
    for (const SceneObject* point : root().FindAllBelowStartingWith("prf_FiledObjectApproachPoint")) {
        // A point without components isn't counted as used, and one below a warp is left out
        // because the warp is a goal already.
        const bool is_used = !point->Components().empty();
        if (is_used && !point->name().ends_with("TouchMove") &&
            standin::ThingOf(point->Parent()->name()) != Thing::Warp) {
            const char* who = point->name().ends_with("Partner") ? "the cat" : "she";
            goals.push_back(
                {fmt::format("where {} stands at {}", who, point->Parent()->name()), point->transform().Position()});
        }
    }
    for (const Vector3& stand : plan_.stands) {
        goals.push_back({"a place that code names", stand});
    }
    return goals;
}

// Her first start goes first; an area without one falls back on the first stand of the plan. With
// neither and no landing the list is empty, and then CanBeReached says no to all places.
std::vector<Vector3> LoadedArea::Sources() const {
    const std::vector<Point> starts = Starts();
    std::vector<Vector3> sources;
    if (!starts.empty() || !plan_.stands.empty()) {
        sources.push_back(starts.empty() ? plan_.stands.front() : starts.front().place);
    }
    for (const SceneObject* landing : root().FindAllBelow(standin::kLandingName)) {
        sources.push_back(landing->transform().Position());
    }
    return sources;
}

bool LoadedArea::IsBarrier(int index) const {
    return plan_.furnishings[index].bars || plan_.objects[index].thing == Thing::Barrier;
}

void LoadedArea::OpenBarriers() {
    for (const standin::Floor& floor : plan_.floors) {
        // The owners above are switched on too, since an object under an inactive parent stays
        // inactive.
        for (SceneObject* owner = objects_[floor.owner]; owner != nullptr; owner = owner->Parent()) {
            owner->SetActive(true);
        }
    }
    for (int index = 0; index < count(); ++index) {
        if (IsBarrier(index)) {
            for (engine::Collider* body : object(index).GetAllInTree<engine::Collider>()) {
                if (dynamic_cast<engine::MeshCollider*>(body) == nullptr) {  // it also has floors
                    // Triggers stay on and solid bodies go off, so that a barrier can still notice
                    // her but no longer stops her.
                    body->object().SetActive(body->IsTrigger());
                }
            }
        }
    }
}

std::optional<float> LoadedArea::WayLength(const Vector3& from, const Vector3& to) const {
    const std::optional<Vector3> start = GroundUnder(from);
    const std::optional<Vector3> goal = GroundUnder(to);
    if (!start || !goal) {
        return std::nullopt;
    }
    walker_->transform().SetPosition(*start);
    auto* agent = walker_->Get<engine::NavAgent>();
    // A path may be granted and yet end short of the goal. One whose last corner is 1.0 away is no
    // way; 0.2 away still counts.
    if (!agent->RequestPath(*goal) || Distance(agent->Corners().back(), *goal) > 0.3f) {
        return std::nullopt;
    }
    // Adds up the legs between corners: (0, 0, 0), (3, 0, 0), (3, 0, 4) make 3 + 4 = 7. A single
    // corner gives 0, which is still a way and not the same as none.
    float length = 0.0f;
    for (std::size_t i = 1; i < agent->Corners().size(); ++i) {
        length += Distance(agent->Corners()[i - 1], agent->Corners()[i]);
    }
    return length;
}

bool LoadedArea::CanBeReached(const Vector3& place) const {
    return std::ranges::any_of(Sources(), [&](const Vector3& source) { return WayLength(source, place).has_value(); });
}

Vector3 LoadedArea::InPlan(const Vector3& place) const {
    return plan_.Base().Inside(place - root().transform().Position());
}

// The height comes last: x 3, y 0, z -1.5 is written "3.0 -1.5 0.0".
std::string LoadedArea::Written(const Vector3& place) const {
    const Vector3 inside = InPlan(place);
    return fmt::format("{:.1f} {:.1f} {:.1f}", inside.x, inside.z, inside.y);
}

std::optional<Vector3> LoadedArea::GroundUnder(const Vector3& place) const {
    constexpr float kLeeway = 0.12f;
    const std::optional<Vector3> ground = engine::navigation::NearestGround(place, 0.5f);
    // The search reaches further than the leeway, which counts sideways only. Ground 0.4 straight
    // below will do, ground 0.2 to the side won't.
    return ground && (*ground - place).Flat().Length() <= kLeeway ? ground : std::nullopt;
}

}  // namespace standin_check
