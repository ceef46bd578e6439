#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <span>
#include <vector>

#include "catalogue/ids.h"
#include "engine/base/maths.h"
#include "engine/base/task.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/system/input/input_check_data.h"
#include "middle/resource/resource_handle.h"

namespace engine {
class Collider2D;
}

namespace PanelUI {

// One button of a panel.
struct IconObject2D : engine::Tracked {
    enum class eType { Press, Toggle };

    // Shows whether the button is pressed, or on.
    struct SpriteControl {
        eType type;
        std::array<engine::SpritePtr, 2> inputSprite;  // off, on
        bool isOn = false;
        bool isEnabled = true;  // else it is pale and can't be tapped
    };

    void SetIconObject(engine::SceneObject* object);
    void ViewUpdate(float alpha);
    bool CheckPush(bool isPadPushed);  // in this frame

    engine::Ref<engine::SceneObject> objIcon;
    engine::Ref<engine::SpriteRenderer> renderer;
    engine::Ref<engine::Collider2D> collider;
    engine::Color orgColor;
    engine::Ref<Game::Common::InputCheckData> inputCheck;
    std::optional<SpriteControl> spriteControl;
};

// What a button is made of. Without sprites it always looks alike.
struct IconDefine {
    kvatRsrc::RsrcTemplate::eID prefab;
    kvatRsrc::RsrcSprite::eID off;
    kvatRsrc::RsrcSprite::eID on;
    IconObject2D::eType type;
};

// A row of buttons that lies over the field. It is made once and stays for the whole run:
//
//     co_await panel.SetupAsync();
//     panel.Create();
//     panel.Open();
//     ...
//     panel.GameUpdate();
//     if (panel.GetPanelInputData() & Bit(PanelControl2D_Stage::Map)) { ... }
class PanelControl2D : public engine::Tracked {
public:
    enum class ePanelStatus { None, Appear, Operable, Disappear };
    enum class eControlType { Update, Immediate };  // with a fade, or at once

    engine::Task<> SetupAsync();  // once
    virtual void Create();        // once
    virtual void CleanUp();       // it can be set up anew after that

    virtual void Open(eControlType type = eControlType::Update);
    void Close(eControlType type = eControlType::Update);
    void GameUpdate();

    // The buttons that were pushed in this frame, as bits. A game pad's Y, X and A stand for the first three.
    virtual std::uint32_t GetPanelInputData();
    bool GetPanelInputStatus(int icon) const;  // on

    bool IsPanelOperable() const { return panelStatus == ePanelStatus::Operable; }
    bool IsPanelClose() const { return panelStatus == ePanelStatus::None; }

    // Lessons hide buttons or switch them off for a while.
    void InitMaskFlag() { DispMaskIcons = EnableMaskIcons = kAllIcons; }
    void SetDispMask(int icon) { DispMaskIcons &= ~(1u << icon); }
    void ReSetDispMask(int icon) { DispMaskIcons |= 1u << icon; }
    void SetEnableMask(int icon) { EnableMaskIcons &= ~(1u << icon); }
    void ReSetEnableMask(int icon) { EnableMaskIcons |= 1u << icon; }

protected:
    static constexpr std::uint32_t kAllIcons = ~0u;

    PanelControl2D(std::span<const IconDefine> icons, kvatMiddle::ResourceHandles resources)
        : m_Icons(icons), m_Resources(std::move(resources)) {}

    // The panel's last say about its buttons, before the masks.
    virtual void UpdateIcons() {}
    virtual void ViewUpdate(float alpha);

    engine::SceneObject* Root() const { return objPanelRoot.get(); }
    int Layer() const;

    std::uint32_t DispIcons = kAllIcons;
    std::uint32_t EnableIcons = kAllIcons;
    std::vector<engine::Owned<IconObject2D>> ctrlIcons;

private:
    void ApplyIcons();
    void SetActive(bool active);
    void SetActiveInput();
    void RemoveInput();

    const std::span<const IconDefine> m_Icons;
    const kvatMiddle::ResourceHandles m_Resources;
    bool loadedResources = false;

    engine::Ref<engine::SceneObject> objPanelRoot;
    ePanelStatus panelStatus = ePanelStatus::None;
    int panelAlphaValueFade = 0;  // percent
    std::uint32_t DispMaskIcons = kAllIcons;
    std::uint32_t EnableMaskIcons = kAllIcons;
};

constexpr std::uint32_t Bit(int icon) {
    return 1u << icon;
}

}  // namespace PanelUI
