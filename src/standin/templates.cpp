#include "standin/templates.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <string>
#include <vector>

#include "catalogue/rsrc_template.h"
#include "engine/animation/animator.h"
#include "engine/base/lists.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/timeline/timeline_player.h"
#include "standin/art/pictures.h"
#include "standin/drawings/drawing_files.h"
#include "standin/drawings/drawn_objects.h"
#include "standin/figures/clips.h"
#include "standin/figures/figures.h"
#include "standin/layout/layout_builder.h"
#include "standin/name_rules.h"
#include "standin/names.h"
#include "standin/scenes/guessed/things.h"
#include "standin/shapes.h"

namespace standin {

using engine::SceneObject;

namespace {

void ShowSprite(SceneObject& object, std::string_view name) {
    object.GetOrAdd<engine::SpriteRenderer>()->sprite = PictureOf(name);
}

// "prf0302quebgr" of all parts of one close-up.
std::string_view CloseUpOf(std::string_view id) {
    constexpr std::size_t kLength = 13;
    return id.size() > kLength && id.substr(7).starts_with("que") ? id.substr(0, kLength) : std::string_view();
}

bool IsBackdrop(std::string_view id) {
    static constexpr std::array<std::string_view, 4> kWords = {"base", "bg", "back", "msk"};
    return HasAny(id.substr(std::min<std::size_t>(13, id.size())), kWords);
}

struct Cell {
    engine::Vector3 place;
    engine::Vector2 size;
};

// The parts of a close-up that isn't laid out by hand or by code lie in rows, each at a depth of its own.
Cell PlaceInCloseUp(const std::string& id) {
    static const auto kParts = [] {
        std::map<std::string_view, std::vector<std::string_view>> parts;
        for (const engine::EnumName& name : kvatRsrc::RsrcTemplate::kClass.ids.names) {
            if (const std::string_view close_up = CloseUpOf(name.name); !close_up.empty() && !IsBackdrop(name.name)) {
                parts[close_up].push_back(name.name);
            }
        }
        return parts;
    }();
    const auto parts = kParts.find(CloseUpOf(id));
    if (parts == kParts.end() || IsBackdrop(id)) {
        return {{0.0f, 0.0f, 0.95f}, {6.0f, 4.2f}};
    }
    const auto count = static_cast<int>(parts->second.size());
    const auto index = static_cast<int>(std::ranges::find(parts->second, id) - parts->second.begin());
    const int columns = std::max(1, engine::RoundToInt(std::sqrt(static_cast<float>(count) * 1.6f)));
    const int rows = (count + columns - 1) / columns;
    const engine::Vector2 cell = {5.4f / static_cast<float>(columns), 3.4f / static_cast<float>(rows)};
    const auto from_middle = [](int at, int number) { return static_cast<float>(2 * at + 1 - number) * 0.5f; };
    const float depth = 0.9f - 0.8f * static_cast<float>(index) / static_cast<float>(count);
    return {{cell.x * from_middle(index % columns, columns), -cell.y * from_middle(index / columns, rows), depth},
            cell};
}

// What sounds like something to press can be touched. Code takes only those that it lists.
void DressCloseUpPart(SceneObject& part, std::string_view name) {
    static constexpr std::array<std::string_view, 5> kOnlySeen = {"eff", "sdw", "clear", "glow", "pce"};
    const std::string id = kvatRsrc::IdNameOf(name);
    const Cell cell = PlaceInCloseUp(id);
    ShowSprite(part, name);
    part.transform().SetLocalPosition(cell.place);
    if (!IsBackdrop(id) && !HasAny(id, kOnlySeen)) {
        const engine::Vector3 shown = part.Get<engine::SpriteRenderer>()->sprite->bounds().Size();
        part.Add<engine::BoxCollider2D>()->SetSize(
            {std::min(shown.x, cell.size.x * 0.95f), std::min(shown.y, cell.size.y * 0.95f)});
    }
}

// Videos that are shown as templates: a picture, and a timeline that ends.
void DressMovie(SceneObject& root, std::string_view name) {
    ShowSprite(root, name);
    root.Add<engine::TimelinePlayer>(std::make_shared<engine::TimelineAsset>(std::string(name), 1.0));
}

// Code expects an animator on some kinds of pictures.
void AddUsualAnimator(SceneObject& object, std::string_view name) {
    const std::string_view group = GroupOf(name);
    if (group == "que" && name.ends_with("clear")) {  // its end is awaited
        auto controller = std::make_shared<engine::AnimatorController>();
        controller->states = {{"clear", ClipNamed("close_up_clear")}};
        object.Add<engine::Animator>(std::move(controller));
    } else if (group == "eff" || group == "emo" || group == "req") {
        object.Add<engine::Animator>(RestingController());
    }
}

bool StandsInField(std::string_view name) {
    static constexpr std::array<std::string_view, 8> kGroups = {"act",     "obj",     "ApWarp", "ApStart",
                                                                "ApEvent", "MoveSet", "col",    "se"};
    return WorldOf(name) > kHome && engine::Contains(kGroups, GroupOf(name));
}

// A flat template that has neither drawing nor layout is the drawn sprite of the same words.
const Element* DrawnSpriteOf(std::string_view name) {
    const bool is_flat = IsAssetName(name) && !StandsInField(name) && !name.starts_with("prf_10_13");
    return is_flat ? FindDrawing("spr" + std::string(name.substr(3))) : nullptr;
}

void DressByGroup(SceneObject& object, std::string_view name) {
    const std::string_view group = GroupOf(name);
    const bool is_in_stage = WorldOf(name) > kHome;
    const std::string id = kvatRsrc::IdNameOf(name);
    if (id.starts_with("prf1010chr")) {
        ShowPerson(object, name);
    } else if (id.starts_with("prf1011cat")) {
        ShowCat(object, name);
        MakeTouchableAllRound(object);
    } else if (id.starts_with("prf1013")) {
        DressMovie(object, name);
    } else if (StandsInField(name)) {
        DressObject(object);
        const auto* box = object.Get<engine::MeshRenderer>();
        if (ThingOf(name) == Thing::Act && box != nullptr) {
            ShowThing(object, box->mesh->bounds.Size(), false);
        }
    } else if (is_in_stage && group == "bg" && IsScenery(name)) {
        ShowScenery(object);
    } else if (is_in_stage && group == "bg" && ListedPictureOf(name) == nullptr) {
        ShowBox(object, engine::Vector3::kOne * 0.8f);
    } else if (group == "que") {
        DressCloseUpPart(object, name);
        AddUsualAnimator(object, name);
    } else {
        ShowSprite(object, name);
        AddUsualAnimator(object, name);
        if (Has(id, "btn")) {
            object.Add<engine::BoxCollider2D>();
        }
    }
}

}  // namespace

void DressTemplate(SceneObject& object, std::string_view name) {
    const Layout* layout = FindLayout(name);
    // Among plain names a layout hides a drawing, and saves the search for one.
    const Element* drawing = layout == nullptr || IsAssetName(name) ? FindDrawing(name) : nullptr;
    if (drawing == nullptr && layout == nullptr) {
        drawing = DrawnSpriteOf(name);
    }
    if (drawing != nullptr) {
        BuildDrawn(object, *drawing);
    }
    if (layout != nullptr) {
        BuildLayout(object, *layout);
        return;
    }
    if (drawing != nullptr) {
        AddUsualAnimator(object, name);
        return;
    }
    // The rules go by the object's name, which is another one where it only begins with this template.
    const std::string own_name = object.name();
    object.SetName(std::string(name));
    if (name.starts_with("prf_F")) {
        DressObject(object);
    } else {
        DressByGroup(object, name);
    }
    object.SetName(own_name);
}

engine::Owned<SceneObject> MakeTemplate(std::string_view name) {
    engine::Owned<SceneObject> root = SceneObject::CreateTemplate(std::string(name));
    DressTemplate(*root, name);
    return root;
}

}  // namespace standin
