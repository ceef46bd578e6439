#include "tests/driver/things.h"

#include <algorithm>
#include <functional>
#include <ranges>

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_template.h"
#include "engine/physics2d/collider2d.h"
#include "engine/physics3d/collider.h"
#include "engine/picture/camera.h"
#include "engine/picture/renderer.h"
#include "engine/scene/scene.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout_rect.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_map_control.h"

namespace driver {

using namespace engine;

namespace {

// An object or timeline that belongs to a scene, by its id there: "scn_03_02_red_apl_prf_03_02_apl_daiza".
template <class ID>
SceneObject* FindInItsScene(const std::string& name) {
    const std::optional<ID> id = ValueOf<ID>(name);
    for (const Owned<Scene>& scene : world::Scenes()) {
        if (id && kvatRsrc::IdNameOf(scene->name()) == NameOf(GetSceneID(*id))) {
            return scene->FindPath(GetPath(*id));
        }
    }
    return nullptr;
}

// An object made from a template, by the template's id: "prf0305quedevpawA" is called "prf_03_05_que_dev_paw_A".
SceneObject* FindMadeFrom(const std::string& name) {
    if (!ValueOf<kvatRsrc::RsrcTemplate::eID>(name)) {
        return nullptr;
    }
    const std::vector<SceneObject*> all = AllObjects();
    const auto found = std::ranges::find_if(all, [&name](const SceneObject* object) {
        return object->IsActiveInScene() && kvatRsrc::IdNameOf(object->name()) == name;
    });
    return found != all.end() ? *found : nullptr;
}

SceneObject* FindPlayer(const std::string& name) {
    scr_CharaBaseControl* played = name == "player" ? GirlOf(FldStgMapControl::MyInstance()) : nullptr;
    return played != nullptr ? &played->object() : nullptr;
}

// Ways from a name to an object, asked in this order before the names of the objects themselves.
using Finder = SceneObject* (*)(const std::string& name);
constexpr Finder kFinders[] = {
    FindInItsScene<kvatRsrc::RsrcHieTemplate::eID>,
    FindInItsScene<kvatRsrc::RsrcHieTimeline::eID>,
    FindMadeFrom,
    FindPlayer,
};

// What is shown comes first, and must be the only one.
SceneObject* FindTheOne(const std::string& name, const std::function<bool(const std::string&)>& is_meant) {
    SceneObject* found = nullptr;
    for (SceneObject* object : AllObjects()) {
        if (!is_meant(object->name())) {
            continue;
        }
        if (found == nullptr || !found->IsActiveInScene()) {
            found = object;
        } else if (object->IsActiveInScene() && found->FindBelow(object->name()) != object) {
            throw std::runtime_error(name + " may be " + found->name() + " or " + object->name() + ".");
        }
    }
    return found;
}

// "saku_A" for "prf_03_29_act_hou_saku_A". Templates don't always part their words as one would think, so after that
// underscores don't count.
SceneObject* FindByEnding(const std::string& name) {
    SceneObject* by_words = FindTheOne(name, [end = "_" + name](const std::string& own) { return own.ends_with(end); });
    if (by_words != nullptr && by_words->IsActiveInScene()) {
        return by_words;
    }
    SceneObject* by_letters = FindTheOne(name, [end = kvatRsrc::IdNameOf(name)](const std::string& own) {
        return kvatRsrc::IdNameOf(own).ends_with(end);
    });
    return by_letters != nullptr && (by_words == nullptr || by_letters->IsActiveInScene()) ? by_letters : by_words;
}

// The camera that draws the object's layer last.
const Camera& CameraOf(const SceneObject& object) {
    const Camera* main = Camera::Main();
    if (main == nullptr) {
        throw std::runtime_error("No camera is on.");
    }
    for (const Ref<Camera>& overlay : std::views::reverse(main->overlays)) {
        if (overlay && overlay->IsActiveAndEnabled() && (overlay->layers & LayerBit(object.layer())) != 0) {
            return *overlay;
        }
    }
    return *main;
}

Vector3 MiddleOf(const SceneObject& object) {
    if (const auto* flat = object.GetInTree<Collider2D>()) {
        return flat->WorldBounds().centre;
    }
    if (const auto* solid = object.GetInTree<Collider>()) {
        return solid->WorldBounds().centre;
    }
    if (const auto* renderer = object.GetInTree<Renderer>()) {
        return renderer->WorldBounds().centre;
    }
    return object.transform().Position();
}

}  // namespace

std::vector<SceneObject*> AllObjects() {
    std::vector<SceneObject*> all;
    for (SceneObject* root : world::AllRoots()) {
        all.push_back(root);
        std::ranges::copy(root->AllBelow(), std::back_inserter(all));
    }
    return all;
}

SceneObject* FindObject(const std::string& name) {
    for (const Finder finder : kFinders) {
        if (SceneObject* found = finder(name)) {
            return found;
        }
    }
    const std::size_t slash = std::min(name.find('/'), name.size());
    const std::string below = name.substr(std::min(slash + 1, name.size()));
    SceneObject* hidden = nullptr;
    for (const SceneObject* start : AllObjects()) {
        if (start->name().compare(0, std::string::npos, name, 0, slash) == 0) {
            SceneObject* found = start->FindPath(below);
            if (found != nullptr && found->IsActiveInScene()) {
                return found;
            }
            hidden = hidden != nullptr ? hidden : found;
        }
    }
    if (hidden != nullptr) {
        return hidden;
    }
    SceneObject* start = FindByEnding(name.substr(0, slash));
    return start != nullptr && !below.empty() ? start->FindPath(below) : start;
}

Vector2 PointOnScreen(const SceneObject& object) {
    if (const auto* element = object.Get<ui::LayoutRect>()) {
        return element->ScreenArea().Centre();
    }
    return CameraOf(object).WorldToPixel(MiddleOf(object)).xy();
}

bool IsOnScreen(Vector2 pixel) {
    const Vector2 size = ui::ScreenSize();
    return Rect{0.0f, 0.0f, size.x, size.y}.Contains(pixel);
}

}  // namespace driver
