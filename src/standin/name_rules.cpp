#include "standin/name_rules.h"

#include <algorithm>
#include <array>
#include <string>

#include "engine/animation/animator.h"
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
#include "standin/layout/layout_builder.h"
#include "standin/names.h"
#include "standin/shapes.h"

namespace standin {

using engine::BoxCollider;
using engine::Component;
using engine::Keep;
using engine::SceneObject;
using engine::Vector3;

namespace {

// Towards the field camera along the ground: she stands on this side of a warp and looks the other way.
constexpr Vector3 kNearSide = {0.725f, 0.0f, -0.688f};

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
        case Thing::Mark:
            return {0.5f, 0.5f, 0.0f};
        case Thing::WarpVolume:
        case Thing::Warp:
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

SceneObject& AddMarker(SceneObject& thing, std::string_view component) {
    SceneObject* marker = SceneObject::Create("prf_" + std::string(component), &thing, Keep::Local);
    if (Component* added = AddNamed(*marker, component)) {
        SetField(*added, "m_Mode", "POSROT");
    }
    return *marker;
}

void ShowPicture(SceneObject& object, engine::SpritePtr picture, float size) {
    const Vector3 shown = picture->bounds().Size();
    object.GetOrAdd<engine::SpriteRenderer>()->sprite = std::move(picture);
    object.transform().SetLocalScale(Vector3::kOne * (size / std::max(shown.x, shown.y)));
}

// A burst of light, unless it has a drawing of its own. Code or a timeline shows it.
void DressEffect(SceneObject& effect, std::string_view name, float size) {
    const engine::SpritePtr drawn = DrawnPictureOf(name);
    ShowPicture(effect, drawn != nullptr ? drawn : PictureNamed("burst_of_light"), size);
    auto* particles = effect.Add<engine::ParticleSystem>();
    particles->duration = 0.5f;
    particles->lifetime = 0.2f;
    particles->loops = false;
    effect.SetActive(Has(name, "eff_bg"));  // the air of an area is always there
}

void DressWarpIcon(SceneObject& icon) {
    SceneObject* image = SceneObject::Create("prf_10_00_obj_ApWarp_img", &icon, Keep::Local);
    image->transform().SetLocalPosition({0.0f, 0.7f, 0.0f});  // hides nothing behind it
    image->transform().SetEulerAngles(kFieldView);
    image->Add<engine::SpriteRenderer>()->sprite = PictureNamed("way_out");
    image->transform().SetLocalScale({0.8f, 0.8f, 0.8f});
    AddNamed(*image, "FieldObjectApWarpIcon");
    AddNamed(*image, "kvatBillBoard");  // for areas with a camera of their own
    image->Add<engine::Animator>(RestingController());
}

// With those of its volume, its icon and its place to stand that the scene doesn't list.
void DressWarp(SceneObject& warp, std::span<const std::string_view> rows_below, const Vector3& size) {
    const auto lacks = [rows_below](std::string_view name) {
        return std::ranges::none_of(rows_below, [name](std::string_view row) {
            return row == name || (row.starts_with(name) && row[name.size()] == '_');
        });
    };
    if (lacks("prf_FieldObjectColliderApWarp")) {
        AddStandingBox(AddMarker(warp, "FieldObjectColliderApWarp"), size, true);
    }
    if (constexpr const char* kIcon = "prf_10_00_obj_ApWarp"; lacks(kIcon)) {
        DressWarpIcon(*SceneObject::Create(kIcon, &warp, Keep::Local));
    }
    if (lacks("prf_FiledObjectApproachPoint")) {
        const engine::Quaternion to_warp = warp.transform().Rotation().Inverse();
        const float distance = std::max(0.7f, std::max(size.x, size.z) * 0.5f + 0.3f);
        auto& stand = AddMarker(warp, "FiledObjectApproachPoint").transform();
        stand.SetLocalPosition(to_warp * (kNearSide * distance));
        stand.SetLocalRotation(to_warp * engine::Quaternion::Euler(0.0f, kTurnAway, 0.0f));
    }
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
    return HasWord(name, "act") || HasWord(name, "obj") || HasWord(name, "que") ? Thing::Act : Thing::Other;
}

void MakeTouchableAllRound(SceneObject& figure) {
    AddStandingBox(AddMarker(figure, "FieldObjectColliderTouch"), {0.8f, 0.8f, 0.8f}, true);
    AddStandingBox(AddMarker(figure, "FieldObjectColliderSensor"), {1.2f, 1.0f, 1.2f}, true);
}

void DressObject(SceneObject& object, std::string_view name, const Dressing& dressing) {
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
            DressWarp(object, dressing.rows_below, size);
            break;
        case Thing::WarpIcon:
            DressWarpIcon(object);
            break;
        case Thing::Act:
            if (IsAnimatedChild(name)) {
                object.GetOrAdd<engine::Animator>();
            }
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
            ShowPicture(object, PictureOf(name), size.x);
            AddNamed(object, "kvatBillBoard");
            object.SetActive(false);
            break;
        case Thing::Person:
            ShowPerson(object, name);
            break;
        case Thing::Cat:
            ShowCat(object, name);
            break;
        case Thing::Effect:
            DressEffect(object, name, size.x);
            break;
        case Thing::IconOrder:  // its place is the icon's
            object.transform().SetLocalPosition({0.0f, 1.0f, 0.0f});
            break;
        case Thing::Point:
            if (name.ends_with("_col")) {
                AddStandingBox(object, size, true);
            }
            break;
        case Thing::Sound:  // its layout says what code plays there
            if (const Layout* layout = FindLayout(name)) {
                BuildLayout(object, *layout);
            }
            break;
        case Thing::Other:
        case Thing::Group:
        case Thing::Barrier:
        case Thing::ApproachPoint:
            break;
    }
}

}  // namespace standin
