#pragma once

#include "engine/picture/camera.h"

// Keeps a flat camera as high as the screen's shape wants it, also when the player changes the size of the window.
class FitsScreen final : public engine::Component {
public:
    using SizeFor = float (*)(float height_by_width);  // half the height of the view

    void SetRule(SizeFor rule);
    void OnFrame() override;

private:
    SizeFor rule_ = nullptr;
    float fitted_shape_ = 0.0f;
};
