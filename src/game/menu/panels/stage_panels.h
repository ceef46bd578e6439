#pragma once

#include "game/menu/panels/panel_control_2d.h"

// The panels of the field stages.

namespace PanelUI {

// What the reset button puts back as it was. Gimmicks take this interface.
struct IPanelInputReset {
    virtual ~IPanelInputReset() = default;
    virtual bool IsActive() = 0;  // it is there: the button is shown
    virtual bool IsEnable() = 0;  // something has been changed: the button works
    virtual void PushRESET() = 0;
};

// While the girl walks about: map, memo, and reset where there is something to reset.
class PanelControl2D_Stage final : public PanelControl2D {
public:
    enum eCtrlIcon { Map, Memo, Reset };

    PanelControl2D_Stage();
    static PanelControl2D_Stage& GetInstance();

    std::uint32_t GetPanelInputData() override;

    // An area names its gimmicks; those that can be reset are picked out, and replace the last area's.
    void RegistInterface(const std::vector<engine::Tracked*>& gimmicks);
    void PushRESET();  // once the player is sure

private:
    void UpdateIcons() override;

    std::vector<engine::Ref<engine::Tracked>> interfaceInputResetList;
};

// Over the map: back to the field, information on or off, and the gift boxes of the stage.
class PanelControl2D_Map final : public PanelControl2D {
public:
    enum eCtrlIcon { Map, Info };

    PanelControl2D_Map();
    static PanelControl2D_Map& GetInstance();

    void Create() override;
    void CleanUp() override;
    void Open(eControlType type = eControlType::Update) override;  // without gift boxes
    void Open(const std::vector<bool>& disp_icons);                // a mark for each box; true: it was found
    void InitializeOnFldMapStart();                                // each stage begins with the information on

    std::uint32_t GetPanelInputData() override;

private:
    void ViewUpdate(float alpha) override;

    struct BoxPicture {
        engine::Ref<engine::SpriteRenderer> renderer;
        float orgAlpha;
    };

    std::vector<engine::Ref<engine::SceneObject>> objTreasureBox;
    std::vector<BoxPicture> boxPictures;  // of all boxes
};

// During the lessons: out of them.
class PanelControl2D_Tutrial final : public PanelControl2D {
public:
    enum eCtrlIcon { Skip };

    PanelControl2D_Tutrial();
    static PanelControl2D_Tutrial& GetInstance();
};

// Loads and makes all three. A second call changes nothing.
engine::Task<> CreatePanelsAsync();

}  // namespace PanelUI
