#pragma once

#include "game/popups/popup_window.h"

namespace engine::ui {
class Slider;
}  // namespace engine::ui

namespace Popup {

// The options: volumes, web pages, data transfer. Volumes are heard at once and saved when it is closed.
class PopupWindowOption final : public PopupWindow {
public:
    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;

private:
    void SetUpVolumes();
    void SetUpButtons();
    void OnClickClose();
    void OnClickTransferInput();
    void SaveVolumes();

    engine::Ref<engine::ui::Slider> _bgmVolSider;
    engine::Ref<engine::ui::Slider> _seVolSider;
};

}  // namespace Popup
