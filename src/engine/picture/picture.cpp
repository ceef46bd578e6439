/*
 * Draws a whole picture, to show it in the window or to read it into an Image. DrawFrame and
 * TakePicture both run DrawAll, which gathers the renderers once and lets the cameras draw from
 * that same list. Cameras with a target go first, then those of the screen, and the OverAll
 * canvases come last. Views, features and canvases fill a DrawList of their own, and depth is
 * cleared between them so that later ones cover earlier ones.
 */
#include "engine/picture/picture.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/device/device.h"
#include "engine/picture/camera.h"
#include "engine/picture/device/graphics_device.h"
#include "engine/picture/device/window.h"
#include "engine/picture/painter.h"
#include "engine/picture/render_features.h"
#include "engine/picture/renderer.h"
#include "engine/scene/hooks.h"
#include "engine/scene/scene.h"
#include "engine/ui/ui.h"

namespace engine::picture {

namespace {

using Renderers = std::vector<const Renderer*>;

// Says nothing yet about what a camera sees: layers and bounds are tested in DrawView.
Renderers VisibleRenderers() {
    Renderers visible;
    for (const SceneObject* root : world::AllRoots()) {
        for (const Renderer* renderer : root->GetAllInActiveTree<Renderer>()) {
            if (renderer->IsEnabled()) {
                visible.push_back(renderer);
            }
        }
    }
    return visible;
}

void DrawView(GraphicsDevice& device, const Camera& camera, const Renderers& renderers) {
    DrawList list(camera);
    for (const Renderer* renderer : renderers) {
        if ((camera.layers & LayerBit(renderer->object().layer())) != 0 && camera.Sees(renderer->WorldBounds())) {
            // A renderer that throws is reported, and the others are still drawn.
            try {
                renderer->Draw(list);
            } catch (const std::exception& error) {
                ReportHookError(*renderer, error);
            }
        }
    }
    device.Draw(list, camera.ViewProjection());
}

void DrawFeatures(GraphicsDevice& device) {
    DrawList list;
    for (const RenderFeature& feature : RenderFeatures()) {
        if (feature.is_on && feature.material != nullptr) {
            // The corners are given in -1..1 already, so the quad fills the picture without a
            // camera.
            list.AddQuad({{-1.0f, -1.0f, 0.0f}, {-1.0f, 1.0f, 0.0f}, {1.0f, 1.0f, 0.0f}, {1.0f, -1.0f, 0.0f}},
                         {0.0f, 0.0f, 1.0f, 1.0f}, PackColor(feature.material->color),
                         SurfaceOf(feature.material.get(), nullptr));
        }
    }
    if (!list.IsEmpty()) {
        device.ClearDepth();
        device.Draw(list, Matrix());
    }
}

void DrawCanvases(GraphicsDevice& device, ui::Canvases which) {
    DrawList list;
    Painter painter(list);
    // What was added before a failure stays in the list and is still drawn.
    try {
        ui::DrawCanvases(painter, which);
    } catch (const std::exception& error) {
        ReportError(std::string("The canvases can't be drawn: ") + error.what());
    }
    if (list.IsEmpty()) {
        return;
    }
    // On a screen 1920 wide, x = 0 becomes -1 and x = 960 becomes 960 * 2 / 1920 - 1 = 0.
    Matrix from_pixels;  // to -1..1
    from_pixels.m[0][0] = 2.0f / static_cast<float>(ScreenWidth());
    from_pixels.m[1][1] = 2.0f / static_cast<float>(ScreenHeight());
    from_pixels.m[0][3] = -1.0f;
    from_pixels.m[1][3] = -1.0f;
    device.ClearDepth();
    device.Draw(list, from_pixels);
}

void DrawCamera(GraphicsDevice& device, const Camera& camera, const Renderers& renderers) {
    device.Begin(camera.target.get(), ScreenWidth(), ScreenHeight());
    device.Clear(camera.background);
    DrawView(device, camera, renderers);
    // These canvases come before the overlays, which are thus drawn over them.
    if (camera.target == nullptr) {
        DrawCanvases(device, ui::Canvases::InTheScene);
    }
    bool has_overlay = false;
    for (const Ref<Camera>& overlay : camera.overlays) {
        if (overlay && overlay->IsActiveAndEnabled()) {
            device.ClearDepth();
            DrawView(device, *overlay, renderers);
            has_overlay = true;
        }
    }
    // Features are left out as soon as one overlay was drawn.
    if (!has_overlay) {
        DrawFeatures(device);
    }
}

void DrawAll(GraphicsDevice& device) {
    const Renderers renderers = VisibleRenderers();
    const std::vector<Camera*>& cameras = EnabledCameras();
    for (const Camera* camera : cameras) {  // the screen may show their pictures
        if (camera->target != nullptr && !camera->is_overlay) {
            DrawCamera(device, *camera, renderers);
        }
    }
    // Needed even if no camera draws to the screen: the OverAll canvases would otherwise go to the
    // last camera's target, and nothing would have cleared the screen.
    device.Begin(nullptr, ScreenWidth(), ScreenHeight());
    device.Clear(Color::kBlack);
    for (const Camera* camera : cameras) {
        if (camera->target == nullptr && !camera->is_overlay) {
            DrawCamera(device, *camera, renderers);
        }
    }
    DrawCanvases(device, ui::Canvases::OverAll);
    device.FreeUnused();
}

}  // namespace

// The features are drawn in the order of this list, which callers can change in place through the
// reference.
std::vector<RenderFeature>& RenderFeatures() {
    static RunStatic<std::vector<RenderFeature>> s_features;
    return *s_features;
}

// At least 1, because DrawCanvases divides by it.
int ScreenWidth() {
    return std::max(device::Data().screen_width, 1);
}

int ScreenHeight() {
    return std::max(device::Data().screen_height, 1);
}

// Draws everything anew and reads it back without Show; with no device the result is a default
// Image.
Image TakePicture() {
    GraphicsDevice* device = window::Device();
    if (device == nullptr) {
        return {};
    }
    DrawAll(*device);
    return device->Read();
}

void DrawFrame() {
    if (window::IsOpen()) {
        GraphicsDevice& device = *window::Device();
        DrawAll(device);
        device.Show();
    }
}

}  // namespace engine::picture
