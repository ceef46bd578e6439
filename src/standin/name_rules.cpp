#include "standin/name_rules.h"

#include <algorithm>
#include <array>
#include <string>

#include "engine/animation/animator.h"
#include "engine/audio/audio_source.h"
#include "engine/base/lists.h"
#include "engine/particles/particle_system.h"
#include "engine/physics3d/collider.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "standin/art/pictures.h"
#include "standin/figures/clips.h"
#include "standin/figures/figures.h"
#include "standin/layout/components.h"
#include "standin/names.h"
#include "standin/shapes.h"
#include "standin/sounds/sounds.h"

namespace standin {

using engine::BoxCollider;
using engine::Component;
using engine::Keep;
using engine::SceneObject;
using engine::Vector3;

namespace {

// Towards the field camera along the ground; she stands on this side of a thing and looks the other way.
constexpr Vector3 kNearSide = {0.725f, 0.0f, -0.688f};
constexpr float kApproachDistance = 0.7f;
constexpr float kReach = 0.6f;  // of the sensor, beyond the thing

struct NameRule {
    std::string_view beginning;
    Thing thing;
    std::string_view component;  // that the object needs; none: it has a rule of its own
};
// The first that fits counts.
constexpr std::array kByBeginning = {
    NameRule{"prf_FieldObjectColliderMapFloor", Thing::MapFloor, "FieldObjectColliderMapFloor"},
    NameRule{"prf_FieldObjectColliderMapWallOut", Thing::MapWallOut, "FieldObjectColliderMapWallOut"},
    NameRule{"prf_FieldObjectColliderMapWall", Thing::MapWall, "FieldObjectColliderMapWall"},
    NameRule{"prf_FieldObjectColliderMapShielding", Thing::MapShielding, "FieldObjectColliderMapShielding"},
    NameRule{"prf_FieldObjectColliderPhysics", Thing::Physics, "FieldObjectColliderPhysics"},
    NameRule{"prf_FieldObjectColliderSensor", Thing::Sensor, "FieldObjectColliderSensor"},
    NameRule{"f_FieldObjectColliderSensor", Thing::Sensor, "FieldObjectColliderSensor"},
    NameRule{"prf_FieldObjectColliderTouch", Thing::Touch, "FieldObjectColliderTouch"},
    NameRule{"prf_FieldObjectColliderNoPut", Thing::NoPut, "FieldObjectColliderNoPut"},
    NameRule{"prf_FieldObjectColliderApStart", Thing::StartVolume, "FieldObjectColliderApStart"},
    NameRule{"prf_FieldObjectColliderApWarp", Thing::WarpVolume, "FieldObjectColliderApWarp"},
    NameRule{"prf_FieldObjectNavMeshSurface", Thing::NavSurface, "FieldObjectNavMeshSurface"},
    NameRule{"prf_FiledObjectApproachPointTouchMove", Thing::ApproachPoint, "FiledObjectApproachPointTouchMove"},
    NameRule{"prf_FiledObjectApproachPointPartner", Thing::ApproachPoint, "FiledObjectApproachPointPartner"},
    NameRule{"prf_FiledObjectApproachPoint", Thing::ApproachPoint, "FiledObjectApproachPoint"},
    NameRule{"prf_FldStgActionIconOrder", Thing::IconOrder, "FldStgActionIconOrder"},
    NameRule{"prf_FieldObjectMapStartPoint", Thing::Point, "FieldObjectMapStartPoint"},
    NameRule{"prf_10_00_com_pnl_cvs", Thing::FadeCanvas, {}},
    NameRule{"prf_10_00_com_pnl_fade", Thing::FadeImage, {}},
    NameRule{"prf_10_10_chr", Thing::Person, {}},
    NameRule{"prf_10_11_cat", Thing::Cat, {}},
    NameRule{"mdl_03_00_eff", Thing::Effect, {}},
};

const NameRule* RuleOf(std::string_view name) {
    const auto rule =
        std::ranges::find_if(kByBeginning, [name](const NameRule& r) { return name.starts_with(r.beginning); });
    return rule != kByBeginning.end() ? &*rule : nullptr;
}

Vector3 UsualSize(Thing thing) {
    switch (thing) {
        case Thing::MapFloor:
            return {12.0f, 0.2f, 12.0f};
        case Thing::Person:
            return {0.6f, 1.6f, 0.6f};
        case Thing::Cat:
            return {0.4f, 0.6f, 0.7f};
        case Thing::Mark:
            return {0.5f, 0.5f, 0.0f};
        case Thing::WarpVolume:
        case Thing::Warp:
        case Thing::Barrier:
            return {1.0f, 1.0f, 1.0f};
        default:
            return {0.8f, 0.8f, 0.8f};
    }
}

void AddBox(SceneObject& object, const Vector3& centre, const Vector3& size, bool is_trigger) {
    if (object.Get<engine::Collider>() != nullptr) {
        return;
    }
    auto* box = object.Add<BoxCollider>();
    box->SetCentre(centre);
    box->SetSize(size);
    box->SetTrigger(is_trigger);
}

// Standing on the ground, or for floors lying just below it.
void AddStandingBox(SceneObject& object, const Vector3& size, bool is_trigger) {
    AddBox(object, {0.0f, size.y * 0.5f, 0.0f}, size, is_trigger);
}

// Adds the marker children of one thing.
class Markers {
public:
    Markers(SceneObject& thing, const Dressing& dressing, const Vector3& size)
        : thing_(thing), dressing_(dressing), size_(size) {}

    // None when the caller adds one of the same kind afterwards.
    SceneObject* Add(std::string_view name, std::string_view component) {
        const auto is_same = [name](std::string_view row) {
            return row == name || (row.starts_with(name) && row[name.size()] == '_');
        };
        if (std::ranges::any_of(dressing_.rows_below, is_same)) {
            return nullptr;
        }
        SceneObject* child = SceneObject::Create(std::string(name), &thing_, Keep::Local);
        if (Component* added = AddNamed(*child, component); added != nullptr && Has(name, "Approach")) {
            SetField(*added, "m_Mode", "POSROT");
        }
        return child;
    }

    void AddTouch() {
        if (SceneObject* touch = Add("prf_FieldObjectColliderTouch", "FieldObjectColliderTouch")) {
            const Vector3 size = {std::max(size_.x, 0.8f), std::max(size_.y, 0.8f), std::max(size_.z, 0.8f)};
            AddStandingBox(*touch, size, true);
        }
    }

    // Turned towards the camera's side, where it reaches farther than the thing.
    void AddSensor() {
        if (SceneObject* sensor = Add("prf_FieldObjectColliderSensor", "FieldObjectColliderSensor")) {
            Turn(*sensor);
            const float depth = std::max(size_.x, size_.z) * 0.5f + kReach;
            AddBox(*sensor, {0.0f, 0.5f, -depth * 0.5f}, {std::max(size_.x, 0.8f), 1.0f, depth}, true);
        }
    }

    void AddApproachPoint(std::string_view name, std::string_view component) {
        if (SceneObject* point = Add(name, component)) {
            const float half = std::max(size_.x, size_.z) * 0.5f;
            const Vector3 place = kNearSide * std::max(kApproachDistance, half + 0.3f);
            point->transform().SetLocalPosition(thing_.transform().Rotation().Inverse() * place);
            Turn(*point);
        }
    }

    void AddBody() {
        if (SceneObject* body = Add("prf_FieldObjectColliderPhysics", "FieldObjectColliderPhysics")) {
            AddStandingBox(*body, {size_.x * 0.75f, size_.y, size_.z * 0.75f}, false);
        }
    }

private:
    void Turn(SceneObject& marker) const {
        marker.transform().SetLocalRotation(thing_.transform().Rotation().Inverse() *
                                            engine::Quaternion::Euler(0.0f, kTurnAway, 0.0f));
    }

    SceneObject& thing_;
    const Dressing& dressing_;
    Vector3 size_;
};

// All that she needs to act on it. What a gimmick doesn't use does no harm.
void AddActionParts(SceneObject& thing, const Dressing& dressing, const Vector3& size) {
    if (!dressing.can_act) {
        return;
    }
    Markers markers(thing, dressing, size);
    markers.AddTouch();
    markers.AddSensor();
    if (dressing.has_approach_point) {
        markers.AddApproachPoint("prf_FiledObjectApproachPoint", "FiledObjectApproachPoint");
        markers.AddApproachPoint("prf_FiledObjectApproachPointTouchMove", "FiledObjectApproachPointTouchMove");
    }
    if (dressing.is_solid) {
        markers.AddBody();
    }
}

void ShowPicture(SceneObject& object, const Vector3& size) {
    auto* renderer = object.GetOrAdd<engine::SpriteRenderer>();
    renderer->sprite = PictureOf(object.name());
    const Vector3 shown = renderer->sprite->bounds().Size();
    object.transform().SetLocalScale(Vector3::kOne * (size.x / std::max(shown.x, shown.y)));
}

std::string WarpIconName(std::string_view warp) {
    static constexpr std::array<std::pair<int, std::string_view>, 6> kWorlds = {
        {{2, "red"}, {3, "wbl"}, {4, "yel"}, {5, "gre"}, {6, "mgo"}, {26, "blu"}}};
    const auto* world = engine::FindIn(kWorlds, WorldOf(warp), &std::pair<int, std::string_view>::first);
    return "prf_10_00_obj_ApWarp" + (world != nullptr ? "_" + std::string(world->second) : std::string());
}

void DressWarpIcon(SceneObject& icon) {
    SceneObject* image = SceneObject::Create("prf_10_00_obj_ApWarp_img", &icon, Keep::Local);
    image->transform().SetLocalPosition({0.0f, 0.7f, 0.0f});  // hides nothing behind it
    image->transform().SetEulerAngles(kFieldView);
    image->Add<engine::SpriteRenderer>()->sprite = PictureOf(icon.name());
    image->transform().SetLocalScale({0.8f, 0.8f, 0.8f});
    AddNamed(*image, "FieldObjectApWarpIcon");
    image->Add<engine::Animator>(RestingController());
}

void DressWarp(SceneObject& warp, const Dressing& dressing, const Vector3& size) {
    Markers markers(warp, dressing, size);
    if (SceneObject* volume = markers.Add("prf_FieldObjectColliderApWarp", "FieldObjectColliderApWarp")) {
        AddStandingBox(*volume, size, true);
    }
    const auto is_icon = [](std::string_view row) { return row.starts_with("prf_10_00_obj_ApWarp"); };
    if (std::ranges::none_of(dressing.rows_below, is_icon)) {
        DressWarpIcon(*SceneObject::Create(WarpIconName(warp.name()), &warp, Keep::Local));
    }
    markers.AddApproachPoint("prf_FiledObjectApproachPoint", "FiledObjectApproachPoint");
}

// Something to see: a standing picture where a sprite shows it, else a box. What has an animated child is shown by that
// child.
void DressThing(SceneObject& thing, const Dressing& dressing, const Vector3& size) {
    const std::string& name = thing.name();
    if (std::ranges::none_of(dressing.rows_below, IsAnimatedChild)) {
        engine::SpritePtr picture = GroupOf(name) == "obj" ? ListedPictureOf(name) : nullptr;
        picture != nullptr ? ShowStanding(thing, std::move(picture)) : ShowBox(thing, size);
    }
    if (IsAnimatedChild(name)) {
        thing.GetOrAdd<engine::Animator>();  // she acts on its parent
    } else {
        AddActionParts(thing, dressing, size);
    }
}

// The box alone closes the way, for bodies and for the walkable ground.
void DressBarrier(SceneObject& barrier, const Vector3& size) {
    const std::string& name = barrier.name();
    if (Has(name, "floor")) {
        SceneObject* floor = SceneObject::Create("prf_FieldObjectColliderMapFloor_def", &barrier, Keep::Local);
        AddNamed(*floor, "FieldObjectColliderMapFloor");
        AddBox(*floor, {0.0f, -0.1f, 0.0f}, {size.x, 0.2f, size.z}, false);
        return;
    }
    AddNamed(barrier, Has(name, "wallOut") ? "FieldObjectColliderMapWallOut"
                      : Has(name, "wall")  ? "FieldObjectColliderMapWall"
                                           : "FieldObjectColliderPhysics");
    AddStandingBox(barrier, {size.x, std::max(size.y, 2.0f), size.z}, false);
}

void DressFigure(SceneObject& figure, const Dressing& dressing, const Vector3& size) {
    const bool is_cat = ThingOf(figure.name()) == Thing::Cat;
    is_cat ? ShowCat(figure, figure.name()) : ShowPerson(figure, figure.name());
    if (dressing.is_dummy) {
        figure.SetActive(false);
    } else {
        AddActionParts(figure, dressing, size);
    }
}

// Somebody snores, or a fire burns.
std::string_view SoundOf(std::string_view name) {
    return HasWord(name, "campfire") ? "snd0326sebonfire"
           : HasWord(name, "ptt")    ? "snd0302seltupttzzz"
                                     : "snd0302secomstfzzz";
}

}  // namespace

bool IsAnimatedChild(std::string_view name) {
    return HasWord(name, "ani") || HasWord(name, "var");
}

void ShowHiddenImage(SceneObject& object) {
    auto* image = object.Add<engine::ui::Image>();
    image->sprite = PictureOf(object.name());
    image->takes_pointer = false;
    object.SetActive(false);
}

Thing ThingOf(std::string_view name) {
    if (const NameRule* rule = RuleOf(name)) {
        return rule->thing;
    }
    static constexpr std::array<std::string_view, 6> kGroups = {"obj", "UI", "dummy", "eff", "tl", "AreaPoint"};
    if (name.ends_with("grp") || engine::Contains(kGroups, name)) {
        return Thing::Group;
    }
    static constexpr std::array<std::pair<std::string_view, Thing>, 10> kByWord = {{{"NoPut", Thing::NoPut},
                                                                                    {"ApStart", Thing::Point},
                                                                                    {"MoveSet", Thing::Point},
                                                                                    {"ApEvent", Thing::Point},
                                                                                    {"trs", Thing::Point},
                                                                                    {"loc", Thing::Point},
                                                                                    {"emo", Thing::Mark},
                                                                                    {"req", Thing::Mark},
                                                                                    {"eff", Thing::Effect},
                                                                                    {"se", Thing::Sound}}};
    if (name.starts_with("prf_10_00_obj_ApWarp")) {
        return name.ends_with("_img") ? Thing::Other : Thing::WarpIcon;
    }
    if (HasWord(name, "ApWarp")) {
        return Thing::Warp;
    }
    for (const auto& [word, thing] : kByWord) {
        if (HasWord(name, word)) {
            return thing;
        }
    }
    if (Has(name, "bln")) {
        return Thing::Mark;
    }
    if (HasWord(name, "col")) {
        return Thing::Barrier;
    }
    if (HasWord(name, "act") || HasWord(name, "obj") || HasWord(name, "que")) {
        return Thing::Act;
    }
    return HasWord(name, "bg") ? Thing::Background : Thing::Other;
}

void MakeTouchableAllRound(SceneObject& figure) {
    const Dressing dressing;
    Markers markers(figure, dressing, {});
    markers.AddTouch();
    AddStandingBox(*markers.Add("prf_FieldObjectColliderSensor", "FieldObjectColliderSensor"), {1.2f, 1.0f, 1.2f},
                   true);
}

void DressObject(SceneObject& object, const Dressing& dressing) {
    const std::string name = object.name();
    const Thing thing = ThingOf(name);
    const Vector3 size = dressing.size == Vector3::kZero ? UsualSize(thing) : dressing.size;
    if (const NameRule* rule = RuleOf(name); rule != nullptr && !rule->component.empty()) {
        if (Component* component = AddNamed(object, rule->component)) {
            SetField(*component, "m_Mode", "POSROT");
        }
    }
    switch (thing) {
        case Thing::MapFloor:
            AddBox(object, {0.0f, -size.y * 0.5f, 0.0f}, size, false);
            break;
        case Thing::MapWall:
        case Thing::MapWallOut:
        case Thing::Physics:
            AddStandingBox(object, size, false);
            break;
        case Thing::MapShielding:
        case Thing::Touch:
        case Thing::Sensor:
        case Thing::StartVolume:
        case Thing::WarpVolume:
            AddStandingBox(object, size, true);
            break;
        case Thing::NoPut:
            if (object.Components().empty()) {
                AddNamed(object, "FieldObjectColliderNoPut");
            }
            AddStandingBox(object, size, true);
            break;
        case Thing::NavSurface:
            AddNamed(object, "NavSurface");
            break;
        case Thing::Warp:
            DressWarp(object, dressing, size);
            break;
        case Thing::WarpIcon:
            DressWarpIcon(object);
            break;
        case Thing::Act:
            DressThing(object, dressing, size);
            break;
        case Thing::Barrier:
            DressBarrier(object, size);
            break;
        case Thing::FadeCanvas:
            object.Add<engine::ui::Canvas>()->SetSortingOrder(8800);
            object.Add<engine::ui::CanvasScaler>();
            break;
        case Thing::FadeImage: {
            auto* image = object.Add<engine::ui::Image>();
            image->color = {0.0f, 0.0f, 0.0f, 0.0f};
            image->takes_pointer = false;
            image->rect().Fill();
            break;
        }
        case Thing::Mark:
            ShowPicture(object, size);
            AddNamed(object, "kvatBillBoard");
            object.SetActive(false);
            break;
        case Thing::Person:
        case Thing::Cat:
            DressFigure(object, dressing, size);
            break;
        case Thing::Effect: {
            ShowPicture(object, size);
            auto* particles = object.Add<engine::ParticleSystem>();
            particles->duration = 0.5f;
            particles->lifetime = 0.2f;
            particles->loops = false;
            object.SetActive(Has(name, "eff_bg"));  // the others are shown by code
            break;
        }
        case Thing::IconOrder:  // its place is the icon's
            object.transform().SetLocalPosition({0.0f, 1.0f, 0.0f});
            break;
        case Thing::Point:
            if (name.ends_with("_col")) {
                AddStandingBox(object, size, true);
            }
            break;
        case Thing::Other:
        case Thing::Group:
        case Thing::Background:
        case Thing::ApproachPoint:
            break;
        case Thing::Sound: {  // code plays it
            auto* source = object.Add<engine::AudioSource>();
            source->SetClip(SoundNamed(SoundOf(name)));
            source->loops = true;
            break;
        }
    }
}

}  // namespace standin
