#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/navigation/navigation.h"
#include "engine/scene/scene_object.h"
#include "standin/scenes/area_plan.h"

namespace standin_check {

// An area in an open scene beside its plan, for those who check it or draw it.
class LoadedArea {
public:
    struct Point {
        std::string name;
        engine::Vector3 place;
    };

    // A start of the cat or the baby, and the girl's own of the same letter.
    struct Couple {
        std::string name;
        engine::Vector3 company;
        engine::Vector3 girl;
    };

    LoadedArea(engine::SceneObject& root, const standin::AreaPlan& plan);
    ~LoadedArea();
    LoadedArea(const LoadedArea&) = delete;
    LoadedArea& operator=(const LoadedArea&) = delete;

    engine::SceneObject& root() const { return *objects_.front(); }
    const standin::AreaPlan& plan() const { return plan_; }
    engine::SceneObject& object(int index) const { return *objects_[index]; }
    int count() const { return static_cast<int>(objects_.size()); }

    std::vector<Point> Starts() const;  // the girl's
    std::vector<Couple> Couples() const;
    std::vector<Point> Goals() const;  // all that somebody has to walk to
    // Where all ways begin: her first start, and the places where timelines set her down.
    std::vector<engine::Vector3> Sources() const;

    bool IsBarrier(int index) const;
    void OpenBarriers();  // and lays all bridges

    std::optional<engine::Vector3> GroundUnder(const engine::Vector3& place) const;  // none where she can't stand
    std::optional<float> WayLength(const engine::Vector3& from,
                                   const engine::Vector3& to) const;  // none: there is none
    bool CanBeReached(const engine::Vector3& place) const;

    engine::Vector3 InPlan(const engine::Vector3& place) const;
    std::string Written(const engine::Vector3& place) const;  // "3.0 -1.5 0.0", as a layout would write it

private:
    const standin::AreaPlan& plan_;
    std::vector<engine::SceneObject*> objects_;
    engine::Ref<engine::SceneObject> walker_;
};

}  // namespace standin_check
