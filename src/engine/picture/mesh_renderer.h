#pragma once

#include "engine/picture/renderer.h"

namespace engine {

// Shows a mesh at its object's place. It is solid unless its material's colour is translucent.
class MeshRenderer final : public Renderer {
public:
    MeshPtr mesh;  // none: nothing to see

    Bounds WorldBounds() const override;
    void Draw(DrawList& list) const override;
};

}  // namespace engine
