/*
 * Sets up the item bar, the panels and the close-up window in turn, each awaited before the next
 * is begun.
 */
#include "game/screens/title/stage_interface.h"

#include "game/items/bar/item_selector.h"
#include "game/menu/panels/stage_panels.h"
#include "game/system/cameras/overlay_camera_builder.h"
#include "game/zoom/zoom_window_control.h"

namespace Title {

engine::Task<> CreateStageInterfaceAsync() {
    // The bar and the window share the cam2D layer.
    const int layer = OverlayCameraBuilder::GetTargetLayer(OverlayCameraBuilder::eTargetLayer::cam2D);

    Item::ItemSelector& item_bar = Item::ItemSelector::GetInstance();
    co_await item_bar.SetupAsync();
    item_bar.Create(layer);
    co_await PanelUI::CreatePanelsAsync();

    Zoom::ZoomWindowControl& zoom = Zoom::ZoomWindowControl::GetInstance();
    co_await zoom.SetupAsync();
    zoom.Create(layer);
}

}  // namespace Title
