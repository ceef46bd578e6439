/*
 * Works out the view's size only when the screen's shape changes. SetRule resets the remembered
 * shape to 0, which no real screen has, so a new rule takes effect at once.
 */
#include "game/system/cameras/fits_screen.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/canvas.h"

void FitsScreen::SetRule(SizeFor rule) {
    rule_ = rule;
    fitted_shape_ = 0.0f;
    OnFrame();
}

void FitsScreen::OnFrame() {
    const engine::Vector2 screen = engine::ui::ScreenSize();
    const float shape = screen.y / screen.x;
    if (rule_ != nullptr && shape != fitted_shape_) {
        object().Get<engine::Camera>()->orthographic_size = rule_(shape);
        fitted_shape_ = shape;
    }
}
