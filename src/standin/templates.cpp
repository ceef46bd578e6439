#include "standin/templates.h"

#include <string>

#include "catalogue/catalogue.h"
#include "engine/animation/animator.h"
#include "engine/picture/sprite_renderer.h"
#include "standin/art/pictures.h"
#include "standin/drawings/drawing_files.h"
#include "standin/drawings/drawn_objects.h"
#include "standin/figures/clips.h"
#include "standin/figures/figures.h"
#include "standin/layout/layout_builder.h"
#include "standin/name_rules.h"
#include "standin/names.h"

namespace standin {

using engine::SceneObject;

namespace {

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

// The system's markers, people and cats are made by rule. Anything else is a picture.
void DressByName(SceneObject& object, std::string_view name) {
    const std::string id = kvatRsrc::IdNameOf(name);
    if (name.starts_with("prf_F")) {
        DressObject(object, name);
    } else if (id.starts_with("prf1010chr")) {
        ShowPerson(object, name);
    } else if (id.starts_with("prf1011cat")) {
        ShowCat(object, name);
        MakeTouchableAllRound(object);
    } else {
        object.GetOrAdd<engine::SpriteRenderer>()->sprite = PictureOf(name);
        AddUsualAnimator(object, name);
    }
}

}  // namespace

void DressTemplate(SceneObject& object, std::string_view name) {
    const Layout* layout = FindLayout(name);
    // Among plain names a layout hides a drawing, and saves the search for one.
    const Element* drawing = layout == nullptr || IsAssetName(name) ? FindDrawing(name) : nullptr;
    if (drawing == nullptr && layout == nullptr && IsAssetName(name)) {
        drawing = FindDrawing("spr" + std::string(name.substr(3)));  // the sprite of the same words
    }
    if (drawing != nullptr) {
        BuildDrawn(object, *drawing);
    }
    if (layout != nullptr) {
        BuildLayout(object, *layout);
    } else if (drawing != nullptr) {
        AddUsualAnimator(object, name);
    } else {
        DressByName(object, name);
    }
}

engine::Owned<SceneObject> MakeTemplate(std::string_view name) {
    engine::Owned<SceneObject> root = SceneObject::CreateTemplate(std::string(name));
    DressTemplate(*root, name);
    // What slides out of a close-up's window is cut off at its frame, which itself is made from prf_10_00.
    if (GroupOf(name) == "que" && !name.starts_with("prf_10_00")) {
        for (engine::SpriteRenderer* picture : root->GetAllInTree<engine::SpriteRenderer>()) {
            picture->only_inside_masks = true;
        }
    }
    return root;
}

}  // namespace standin
