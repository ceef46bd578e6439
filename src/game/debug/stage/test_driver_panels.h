/*
 * A base class holds the panel and its resources and runs the frame, and four drivers derive from
 * it. Each driver's Begin has to call SetUp, which stores the panel and binds the buttons. Two
 * drivers pass a real panel and override the virtual steps; the other two pass null and keep the
 * empty defaults.
 */
#pragma once

#include <vector>

#include "game/debug/frame/test_driver.h"
#include "game/menu/panels/stage_panels.h"

namespace Debug {

// Drives one of a stage's two panels, and tells the log of its taps. Without a panel its buttons do nothing.
class PanelDriver : public TestDriver {
public:
    void OnFrame() override;

protected:
    void SetUp(PanelUI::PanelControl2D* panel, kvatMiddle::ResourceHandles resources);
    // Static, as it works on flags shared by the drivers and needs no panel.
    static void AddResetButtons();
    virtual void OnCreatedPanel() {}
    virtual void OpenPanel() {}
    virtual void TellTaps(std::uint32_t /*taps*/) {}

private:
    engine::Task<> OnClick_LoadResource();
    void OnClick_PanelCreate();

    // Null in the drivers without a panel, so it is tested before use.
    engine::Ref<PanelUI::PanelControl2D> panelCtrl;
    kvatMiddle::ResourceHandles resources_;
};

class testDriverPanel2DUser_Map final : public PanelDriver {
private:
    void Begin() override;
    void OpenPanel() override;
    void TellTaps(std::uint32_t taps) override;
};

class testDriverPanel2DUser_Stage final : public PanelDriver {
private:
    void Begin() override;
    void OnCreatedPanel() override;
    void OpenPanel() override;
    void TellTaps(std::uint32_t taps) override;

    std::shared_ptr<engine::Tracked> stub_reset_;
};

class testDriverPanelUser_Map final : public PanelDriver {
private:
    void Begin() override { SetUp(nullptr, {}); }
};

class testDriverPanelUser_Stage final : public PanelDriver {
private:
    void Begin() override {
        SetUp(nullptr, {});
        AddResetButtons();
    }
};

}  // namespace Debug
