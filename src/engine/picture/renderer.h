#pragma once

#include <optional>

#include "engine/picture/draw_list.h"
#include "engine/scene/component.h"

namespace engine {

// Base of everything in a scene that can be seen.
class Renderer : public Component {
public:
    // This renderer's own copy of its material, made at the first call. Changing it changes nothing else.
    MaterialPtr OwnMaterial();
    const MaterialPtr& SharedMaterial() const { return material_; }  // as set; may be none
    void SetMaterial(MaterialPtr material);

    // The box round it in the world, also while it is disabled or hidden.
    virtual Bounds WorldBounds() const = 0;
    virtual void Draw(DrawList& list) const = 0;

protected:
    Renderer() = default;
    Renderer(const Renderer& other) : Component(other), material_(other.material_) {}

    Surface SurfaceFor(Texture* texture, const DrawList& list) const;
    Color MaterialColor() const { return material_ != nullptr ? material_->color : Color::kWhite; }

private:
    MaterialPtr material_;
    bool material_is_own_ = false;
};

// The box round the object's own sprite, else round its mesh, in the object's axes and hidden or not: the size of
// colliders that have none of their own. None when the object shows neither.
std::optional<Bounds> BoundsOfPicture(const SceneObject& object);

}  // namespace engine
