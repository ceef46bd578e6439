#include "game/system/cameras/fits_screen.h"

#include "engine/picture/picture.h"
#include "engine/scene/scene_object.h"

void FitsScreen::SetRule(SizeFor rule) {
    rule_ = rule;
    fitted_shape_ = 0.0f;
    OnFrame();
}

void FitsScreen::OnFrame() {
    const float shape =
        static_cast<float>(engine::picture::ScreenHeight()) / static_cast<float>(engine::picture::ScreenWidth());
    if (rule_ != nullptr && shape != fitted_shape_) {
        object().Get<engine::Camera>()->orthographic_size = rule_(shape);
        fitted_shape_ = shape;
    }
}
