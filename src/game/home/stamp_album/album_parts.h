#pragma once

#include "engine/physics2d/collider2d.h"
#include "engine/scene/scene_object.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/number_font.h"

// What the album's cover and its pages have in common.
namespace Home::StampAlbum {

// "12 / 36", on a counter's four digits.
inline void ShowCount(const engine::SceneObject& counter, int now, int most) {
    NumberFont::LergeNumberObject digits(false);
    digits.FindRenderers(counter, {"fnt_L_01", "fnt_L_10"});
    digits.SetNumber(now);
    digits.FindRenderers(counter, {"fnt_R_01", "fnt_R_10"});
    digits.SetNumber(most);
}

// A box on the object that takes touches; reversed, everything but the box does.
inline Game::Common::InputCheckData* RegistBox(engine::SceneObject& object, engine::Vector2 size,
                                               engine::Vector2 offset = {}, bool isReverse = false) {
    using namespace Game::Common::GameInputManager;
    auto* box = object.GetOrAdd<engine::BoxCollider2D>();
    box->SetSize(size);
    box->SetOffset(offset);
    return RegistInputData2D(ePRIORITY::STAMP_ALBUM, box, isReverse);
}

}  // namespace Home::StampAlbum
