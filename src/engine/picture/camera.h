#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/picture/texture.h"
#include "engine/scene/component.h"

namespace engine {

// One bit for each layer number (0 to 31).
using LayerMask = std::uint32_t;
inline constexpr LayerMask kAllLayers = ~LayerMask{0};
constexpr LayerMask LayerBit(int layer) {
    return layer >= 0 && layer < 32 ? LayerMask{1} << layer : LayerMask{0};
}

// A view of the scene: from its object's place along the object's forward axis.
//
// Points on the picture are given in three ways, all with the origin at the lower left: viewport (0..1), pixels of
// the screen or of the target texture, and rays. Depth is the distance along the view. Every call uses the camera's
// values and pose of that moment, so code may change them for one calculation. With an orthographic camera, x and y
// don't depend on the depth at all.
class Camera final : public Component {
public:
    // The enabled camera that fills the screen; none when there is none.
    static Camera* Main();

    bool orthographic = false;
    float orthographic_size = 5.0f;  // half the height of the view, in units
    float field_of_view = 60.0f;     // vertical
    float near_plane = 0.3f;
    float far_plane = 1000.0f;
    Color background = Color::kBlack;
    LayerMask layers = kAllLayers;
    LayerMask masked_layers = 0;  // of those, shown only inside masks
    bool post_processing = true;  // kept for those who ask; there is nothing to switch

    // An overlay camera draws over the camera that lists it, and never by itself.
    bool is_overlay = false;
    std::vector<Ref<Camera>> overlays;  // in the order of drawing

    std::shared_ptr<RenderTexture> target;  // none: the screen

    int PixelWidth() const;
    int PixelHeight() const;
    float Aspect() const;  // width / height

    Vector3 ViewportToWorld(const Vector3& viewport) const;  // z: the depth
    Vector3 WorldToViewport(const Vector3& world) const;
    Vector3 PixelToWorld(const Vector3& pixel) const;
    Vector3 WorldToPixel(const Vector3& world) const;
    Ray ViewportToRay(Vector2 viewport) const;  // from the near plane on
    Ray PixelToRay(Vector2 pixel) const;

    float DepthOf(const Vector3& world) const;
    bool Sees(const Bounds& bounds) const;  // false only when it is surely out of view
    Matrix ViewProjection() const;          // from the world to -1..1, before the division by depth

    void OnEnabled() override;
    void OnDisabled() override;
    void Fields(FieldVisitor& visit) override;

private:
    Vector2 HalfViewAt(float depth) const;
};

}  // namespace engine
