#include "standin/scenes/plans/plan_builder.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/physics3d/collider.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/graphic.h"
#include "standin/art/pictures.h"
#include "standin/figures/figures.h"
#include "standin/layout/components.h"
#include "standin/layout/layout_builder.h"
#include "standin/names.h"
#include "standin/scenes/plans/floors/floor_looks.h"
#include "standin/scenes/plans/plan_meshes.h"
#include "standin/scenes/plans/reading/draft.h"
#include "standin/scenes/plans/reading/plan_reader.h"
#include "standin/shapes.h"

namespace standin {

using engine::Color;
using engine::Keep;
using engine::Mesh;
using engine::MeshPtr;
using engine::SceneObject;
using engine::Vector3;

namespace {

constexpr Color kQuietPicture{0.92f, 0.9f, 0.93f, 1.0f};  // no light falls on pictures: they would outshine things

SceneObject& AddChild(SceneObject& parent, std::string_view name) {
    return *SceneObject::Create(std::string(name), &parent, Keep::Local);
}

void AddMeshCollider(SceneObject& object, std::string_view component, MeshPtr mesh) {
    object.Add<engine::MeshCollider>()->SetMesh(std::move(mesh));
    AddNamed(object, component);
}

class PlanBuilder {
public:
    PlanBuilder(SceneObject& root, const AreaPlan& plan) : plan_(plan), made_{&root} {}

    void Build() {
        for (int index = 1; index < std::ssize(plan_.objects); ++index) {
            Make(index);
        }
        PointWarps();
        AddFloors();
        AddSky();
        for (int index = 0; index < std::ssize(plan_.objects); ++index) {
            AddComponents(index);
        }
        std::ranges::for_each(made_, PutOwnPointsFirst);
    }

private:
    // Code takes the first touch box, sensor and stand that it finds below a thing: not those of what the thing holds.
    static void PutOwnPointsFirst(SceneObject* thing) {
        constexpr const char* kTouch = "prf_FieldObjectColliderTouch";
        if (thing->FindChild(kTouch) == nullptr) {
            return;
        }
        bool is_moving = false;  // what follows such a child keeps its order
        for (SceneObject* child : std::vector(thing->Children())) {
            is_moving = is_moving || (child->name() != kTouch && child->FindBelow(kTouch) != nullptr);
            if (is_moving && !child->name().starts_with("prf_F")) {
                child->SetParent(thing->Parent(), Keep::Local);
                child->SetParent(thing, Keep::Local);
            }
        }
    }

    void Make(int index) {
        const PlannedObject& object = plan_.objects[index];
        const Furnishing& furnishing = plan_.furnishings[index];
        SceneObject& parent = *made_[object.parent];
        if (plan_.objects[object.parent].thing == Thing::WarpIcon && parent.FindChild(object.name) != nullptr) {
            made_.push_back(parent.FindChild(object.name));  // the icon has brought its picture along
            return;
        }
        SceneObject& made = AddChild(parent, object.name);
        made_.push_back(&made);
        made.transform().SetLocalEulerAngles({0.0f, object.turn, 0.0f});
        object.is_placed ? DressPlaced(made, object, furnishing) : DressUnplaced(made, object);
        if (object.is_placed) {
            made.transform().SetLocalPosition(object.position);
        }
        if (object.thing == Thing::Act) {
            made.GetOrAdd<engine::Animator>();  // for those whose clips code plays
        }
        if (furnishing.is_hidden || object.is_dummy) {
            made.SetActive(!furnishing.is_hidden.value_or(true));
        }
        if (furnishing.pose) {
            Show(made, furnishing);
        }
    }

    // The arrow over a warp shows the way that she leaves by: away from where she arrives.
    void PointWarps() const {
        for (std::size_t warp = 1; warp < made_.size(); ++warp) {
            SceneObject* arrow = made_[warp]->FindBelow("prf_10_00_obj_ApWarp_img");
            if (arrow == nullptr || plan_.objects[warp].thing != Thing::Warp) {
                continue;
            }
            const engine::Transform& place = made_[warp]->transform();  // it looks away, as the camera does
            if (const SceneObject* start = NearestStart(place.Position())) {
                const Vector3 way = place.Rotation().Inverse() * (place.Position() - start->transform().Position());
                arrow->Get<engine::SpriteRenderer>()->sprite = PictureNamed(ArrowAlong(way));
            }
        }
    }

    // Not the one of the same letter: a floor that serves as several shares its own among its warps.
    const SceneObject* NearestStart(const Vector3& place) const {
        const auto distance = [&](const SceneObject* start) {
            return (start->transform().Position() - place).Length();
        };
        const SceneObject* nearest = nullptr;
        for (std::size_t index = 1; index < made_.size(); ++index) {
            const std::string_view name = plan_.objects[index].name;
            if (IsStart(name) && !IsCompany(name) &&
                (nearest == nullptr || distance(made_[index]) < distance(nearest))) {
                nearest = made_[index];
            }
        }
        return nearest;
    }

    static std::string_view ArrowAlong(const Vector3& way) {
        if (std::abs(way.x) > std::abs(way.z)) {
            return way.x > 0.0f ? "way_out_right" : "way_out_left";
        }
        return way.z > 0.0f ? "way_out" : "way_out_near";
    }

    void DressByName(SceneObject& made, const PlannedObject& object) const {
        std::vector<std::string_view> rows;
        for (const int child : object.children) {
            rows.push_back(plan_.objects[child].name);
        }
        DressObject(made, made.name(), {.size = object.size, .rows_below = rows});
    }

    void DressPlaced(SceneObject& made, const PlannedObject& object, const Furnishing& furnishing) const {
        if (!furnishing.figure.empty()) {
            Has(furnishing.figure, "cat") ? ShowCat(made, "prf_10_11_" + furnishing.figure)
                                          : ShowPerson(made, "prf_10_10_" + furnishing.figure);
            made.transform().SetLocalScale(object.size);
            return;
        }
        if (object.name == kPlacePointName) {
            if (engine::Component* settings = AddNamed(*made.Parent(), "FieldPlaceObjectSettings")) {
                SetObject(*settings, "m_PlacePoint", &made);
            }
            return;
        }
        switch (object.thing) {
            case Thing::Act:
            case Thing::Barrier:
            case Thing::MapFloor:
                break;  // the plan has given them all that they have
            case Thing::MapWall:
            case Thing::MapWallOut:
                if (!furnishing.has_line) {  // else its blocks lie below it
                    DressByName(made, object);
                }
                break;
            case Thing::Mark:
            case Thing::Effect:
                if (!furnishing.HasLook()) {
                    DressByName(made, {.name = object.name});
                }
                break;
            default:
                DressByName(made, object);
                break;
        }
    }

    // Without look and body, but for what code and timelines show in their own time.
    void DressUnplaced(SceneObject& made, const PlannedObject& object) const {
        const PlannedObject& parent = plan_.objects[object.parent];
        switch (object.thing) {
            case Thing::Group:
                made.SetActive(object.name != "map");
                break;
            case Thing::Person:
            case Thing::Cat:
                DressByName(made, object);
                made.SetActive(false);
                break;
            case Thing::Mark:
                DressByName(made, object);
                made.transform().SetLocalPosition(parent.thing == Thing::Mark ? Vector3{0.0f, 0.0f, -0.02f}
                                                                              : Vector3::kUp * (parent.size.y + 0.5f));
                break;
            case Thing::Effect:
                DressByName(made, object);
                made.transform().SetEulerAngles(kFieldView);
                made.transform().SetLocalPosition(Vector3::kUp * 0.4f);
                if (Has(object.name, "eff_bg")) {  // the air of an area, not a thing in it
                    made.Get<engine::SpriteRenderer>()->sprite = nullptr;
                }
                break;
            case Thing::WarpIcon:
                DressByName(made, object);
                made.SetActive(parent.is_placed);
                break;
            case Thing::NavSurface:
            case Thing::FadeCanvas:
            case Thing::FadeImage:
            case Thing::Sound:
                DressByName(made, object);
                break;
            default:
                if (parent.thing == Thing::FadeCanvas) {
                    ShowHiddenImage(made);
                }
                break;
        }
    }

    void Show(SceneObject& made, const Furnishing& furnishing) const {
        const Looks looks = LooksOf(furnishing, *furnishing.pose, plan_.floors);
        if (!looks.solid->points.empty()) {
            ShowMesh(made, looks.solid, PlainMaterial(Color::kWhite));
        }
        if (!looks.sheer->points.empty()) {
            ShowMesh(AddChild(made, kSheerName), looks.sheer, PlainMaterial({1.0f, 1.0f, 1.0f, 0.99f}));
        }
        for (const Poster& poster : furnishing.posters) {
            if (engine::SpritePtr sprite = PictureNamed(poster.picture)) {
                SceneObject& picture = AddChild(made, kHungPicture);
                Hang(picture, std::move(sprite), furnishing.pose->Inside(poster.frame));
                if (poster.is_scenery) {
                    picture.Get<engine::SpriteRenderer>()->color = kQuietPicture;
                }
            } else {
                engine::ReportError(furnishing.source + ": there is no picture '" + poster.picture + "'");
            }
        }
    }

    static void Hang(SceneObject& object, engine::SpritePtr sprite, const Frame& frame) {
        const engine::Bounds& bounds = sprite->bounds();
        const float scale = std::min(frame.x.Length() / bounds.Size().x, frame.y.Length() / bounds.Size().y);
        const auto rotation = engine::Quaternion::LookRotation(Cross(frame.x, frame.y), frame.y);
        object.transform().SetLocalPosition(frame.At({0.0f, 0.5f, 0.0f}) - rotation * bounds.centre * scale);
        object.transform().SetLocalRotation(rotation);
        object.transform().SetLocalScale(Vector3::kOne * scale);
        object.Add<engine::SpriteRenderer>()->sprite = std::move(sprite);
    }

    // ---- The ground

    struct Ground {
        MeshPtr look = std::make_shared<Mesh>("ground");
        MeshPtr walls = std::make_shared<Mesh>("edge");
        std::map<std::string, MeshPtr> tops;  // by the name of their collider
    };

    void AddFloors() {
        std::map<int, Ground> grounds;
        for (const Floor& floor : plan_.floors) {
            const Frame& pose = *plan_.furnishings[floor.owner].pose;
            const FloorMeshes meshes = MeshesOf(floor, plan_);
            Ground& ground = grounds[floor.owner];
            Append(*ground.look, meshes.look, pose);
            Append(*ground.walls, meshes.walls, pose);
            if (!meshes.top.points.empty()) {
                Append(*ground.tops.try_emplace(ColliderNameOf(floor), std::make_shared<Mesh>("top")).first->second,
                       meshes.top, pose);
            }
        }
        for (auto& [owner, ground] : grounds) {
            ShowMesh(AddChild(*made_[owner], kGroundName), ground.look, PlainMaterial(Color::kWhite));
            for (auto& [name, top] : ground.tops) {
                AddMeshCollider(ColliderOf(owner, name), "FieldObjectColliderMapFloor", top);
            }
            if (!ground.walls->points.empty()) {
                AddMeshCollider(ColliderOf(owner, kOuterWallName), "FieldObjectColliderMapWallOut", ground.walls);
            }
        }
    }

    // Footsteps go by this name, and a world has sounds only for those that its scenes list.
    std::string ColliderNameOf(const Floor& floor) const {
        const std::string beginning = std::string(kFloorName) + "_";
        if (!floor.kind.empty()) {
            return beginning + floor.kind;
        }
        for (const std::string_view kind : {FloorLookNamed(floor.look).kind, std::string_view("def")}) {
            for (const PlannedObject& object : plan_.objects) {
                if (object.name.starts_with(beginning) && object.name.ends_with(kind)) {
                    return std::string(object.name);
                }
            }
        }
        return beginning + "def";
    }

    // The listed one, if no line has taken it: the area's own lie below its surface.
    SceneObject& ColliderOf(int owner, std::string_view name) {
        if (plan_.objects[owner].thing == ThingOf(name)) {
            return *made_[owner];
        }
        for (int index = 1; index < std::ssize(plan_.objects); ++index) {
            const PlannedObject& object = plan_.objects[index];
            const bool is_owners =
                owner == 0 ? plan_.objects[object.parent].thing == Thing::NavSurface : object.parent == owner;
            if (object.name == name && is_owners && !object.is_placed) {
                return *made_[index];
            }
        }
        return AddChild(*made_[owner], name);
    }

    void AddSky() {
        if (plan_.sky.empty()) {
            return;
        }
        SceneObject& sky = AddChild(*made_.front(), "sky");
        sky.transform().SetLocalEulerAngles(kFieldView);
        sky.transform().SetLocalPosition(plan_.middle +
                                         engine::Quaternion::Euler(kFieldView) * Vector3::kForward * 45.0f);
        ShowMesh(sky, SkyMesh(plan_.sky.front(), plan_.sky.back()), std::make_shared<engine::Material>("sky"));
    }

    void AddComponents(int index) {
        for (const Layout& line : plan_.furnishings[index].component_lines) {
            LayoutNode holder;
            holder.parts = {line.root};
            BuildLayout(*made_[index], {line.file, std::move(holder)});
        }
    }

    const AreaPlan& plan_;
    std::vector<SceneObject*> made_;
};

}  // namespace

void BuildPlan(SceneObject& root, const AreaPlan& plan) {
    PlanBuilder(root, plan).Build();
}

void ShowKitThing(SceneObject& object, const Layout& line) {
    AreaPlan plan;
    plan.objects = {{.name = object.name(), .children = {1}}, {.name = "kit", .parent = 0}};
    Layout layout{line.file, {}};
    LayoutNode& thing = layout.root.parts.emplace_back(line.root);
    thing.name = "kit";
    thing.is_component = false;
    ReadPlan(plan, layout);
    BuildPlan(object, plan);
}

}  // namespace standin
