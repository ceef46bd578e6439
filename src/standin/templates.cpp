#include "standin/templates.h"

#include <algorithm>
#include <array>
#include <string>

#include "catalogue/catalogue.h"
#include "engine/animation/animator.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/timeline/timeline_player.h"
#include "standin/clips.h"
#include "standin/figures.h"
#include "standin/layout_builder.h"
#include "standin/name_rules.h"
#include "standin/names.h"
#include "standin/pictures.h"
#include "standin/shapes.h"

namespace standin {

using engine::SceneObject;

namespace {

template <std::size_t N>
bool ContainsAny(std::string_view name, const std::array<std::string_view, N>& words) {
    return std::ranges::any_of(words, [name](std::string_view word) { return name.find(word) != name.npos; });
}

void ShowSprite(SceneObject& object, std::string_view name) {
    object.GetOrAdd<engine::SpriteRenderer>()->sprite = PictureOf(name);
}

// A part of a close-up: what sounds like something to press can be touched. Code takes only those that it lists.
void DressCloseUpPart(SceneObject& part, std::string_view name) {
    static constexpr std::array<std::string_view, 9> kOnlySeen = {"base", "_bg",   "quebg", "msk", "eff",
                                                                  "sdw",  "clear", "glow",  "pce"};
    ShowSprite(part, name);
    if (!ContainsAny(name, kOnlySeen)) {
        part.Add<engine::BoxCollider2D>();
    }
}

// Videos that are shown as templates: a picture, and a timeline that ends.
void DressMovie(SceneObject& root, std::string_view name) {
    ShowSprite(root, name);
    root.Add<engine::TimelinePlayer>(std::make_shared<engine::TimelineAsset>(std::string(name), 1.0));
}

void DressByGroup(SceneObject& object, std::string_view name) {
    const std::string_view group = GroupOf(name);
    const bool is_in_stage = WorldOf(name) > kHome;
    const auto is = [group](std::initializer_list<std::string_view> words) {
        return std::ranges::find(words, group) != words.end();
    };
    const std::string id = kvatRsrc::IdNameOf(name);
    if (id.starts_with("prf1010chr")) {
        ShowPerson(object, name);
    } else if (id.starts_with("prf1011cat")) {
        ShowCat(object, name);
    } else if (id.starts_with("prf1013")) {
        DressMovie(object, name);
    } else if (is_in_stage && is({"act", "obj", "ApWarp", "ApStart", "ApEvent", "MoveSet", "col"})) {
        DressObject(object);
    } else if (is_in_stage && group == "bg") {
        ShowBox(object, engine::Vector3::kOne * 0.8f);
    } else if (group == "que") {
        DressCloseUpPart(object, name);
    } else {
        ShowSprite(object, name);
        if (is({"eff", "emo", "req"})) {
            object.Add<engine::Animator>(RestingController());
        }
        if (id.find("btn") != id.npos) {
            object.Add<engine::BoxCollider2D>();
        }
    }
}

}  // namespace

void DressTemplate(SceneObject& object, std::string_view name) {
    if (const Layout* layout = FindLayout(name)) {
        BuildLayout(object, *layout);
    } else if (ThingOf(name) != Thing::Other && (name.starts_with("prf_F") || name.starts_with("f_F"))) {
        DressObject(object);
    } else {
        DressByGroup(object, name);
    }
}

engine::Owned<SceneObject> MakeTemplate(std::string_view name) {
    engine::Owned<SceneObject> root = SceneObject::CreateTemplate(std::string(name));
    DressTemplate(*root, name);
    return root;
}

}  // namespace standin
