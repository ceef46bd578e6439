#pragma once

#include "engine/picture/camera.h"

// The camera that looks at the field.
class FldStgCameraViewControl final : public engine::Component {
public:
    engine::Ref<engine::Camera> m_AtachCamera;
};
