/*
 * Keeps the material a renderer draws with and measures what an object shows. The material is
 * shared until OwnMaterial swaps in a private copy, and SetMaterial with another one goes back to
 * sharing. Draw methods of derived classes get their Surface from SurfaceFor, which joins that
 * material with the camera's masking.
 */
#include "engine/picture/renderer.h"

#include "engine/picture/camera.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"

namespace engine {

MaterialPtr Renderer::OwnMaterial() {
    // The flag makes later calls return the same copy, so earlier changes to it stay.
    if (!material_is_own_) {
        material_ =
            material_ != nullptr ? std::make_shared<Material>(*material_) : std::make_shared<Material>("default");
        material_is_own_ = true;
    }
    return material_;
}

void Renderer::SetMaterial(MaterialPtr material) {
    // Setting the material it already has keeps the ownership; otherwise the next OwnMaterial
    // would copy it again.
    if (material != material_) {
        material_ = std::move(material);
        material_is_own_ = false;
    }
}

Surface Renderer::SurfaceFor(Texture* texture, const DrawList& list) const {
    Surface surface = SurfaceOf(material_.get(), texture);
    const LayerMask masked = list.camera() != nullptr ? list.camera()->masked_layers : 0;
    // Masking adds up: the material or the camera's masked layers can demand it, and neither can
    // lift it.
    surface.inside_masks = surface.inside_masks || (masked & LayerBit(object().layer())) != 0;
    return surface;
}

std::optional<Bounds> BoundsOfPicture(const SceneObject& object) {
    // A sprite renderer without a sprite doesn't count, so the mesh still gets its turn.
    if (const auto* flat = object.Get<SpriteRenderer>(); flat != nullptr && flat->sprite != nullptr) {
        return flat->sprite->bounds();
    }
    if (const auto* solid = object.Get<MeshRenderer>(); solid != nullptr && solid->mesh != nullptr) {
        return solid->mesh->bounds;
    }
    return std::nullopt;
}

}  // namespace engine
