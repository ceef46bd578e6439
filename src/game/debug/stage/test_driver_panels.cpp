/*
 * Drives a stage panel from debug buttons and logs the icons tapped on it. A driver's Begin gives
 * SetUp its panel and the resources to load, and the base class binds the shared buttons. Opening,
 * the work after creation and the reading of taps are virtual steps, filled in by the drivers that
 * have a panel. In a frame, input is updated first, then the panel, and the panel's tap bits are
 * read last.
 */
#include "game/debug/stage/test_driver_panels.h"

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "middle/resource/resource_manager.h"

namespace Debug {

using namespace kvatRsrc::Names;
using engine::log::Write;
using MapPanel = PanelUI::PanelControl2D_Map;
using StagePanel = PanelUI::PanelControl2D_Stage;

namespace {

struct ResetFlags {
    bool btnResetActive = true;
    bool btnResetEnable = true;
};
// The reset buttons write these flags and the stub reads them whenever it is asked, so a change
// needs no new registration.
engine::RunStatic<ResetFlags> s_flags;

// Stands for a gimmick that can be reset.
struct StubReset final : engine::Tracked, PanelUI::IPanelInputReset {
    bool IsActive() override { return s_flags->btnResetActive; }
    bool IsEnable() override { return s_flags->btnResetEnable; }
    void PushRESET() override { Write("Push RESET"); }
};

// Tests the icon's own bit in the mask, so several icons tapped in one frame give a line each. The
// result lets a caller do more for one icon, as the map driver does for Info.
bool TellTap(std::uint32_t taps, int icon, const std::string& name) {
    const bool is_tapped = (taps & PanelUI::Bit(icon)) != 0;
    if (is_tapped) {
        Write("input " + name);
    }
    return is_tapped;
}

}  // namespace

void PanelDriver::SetUp(PanelUI::PanelControl2D* panel, kvatMiddle::ResourceHandles resources) {
    HierarchyObject::HierarchyObjectManager::Initialize(object().scene());
    SetUpInput();
    SetUpSound();
    panelCtrl = panel;
    resources_ = std::move(resources);
    // Turns a panel action into a button action. The reference is copied here, so panelCtrl must
    // be assigned first; whether there is a panel is tested at the click.
    const auto on_panel = [panel = panelCtrl](void (*action)(PanelUI::PanelControl2D&)) {
        return [panel, action] { panel ? action(*panel) : void(); };
    };
    AddButton("OnClick_LoadResource", &PanelDriver::OnClick_LoadResource);
    AddButton("OnClick_PanelCreate", &PanelDriver::OnClick_PanelCreate);
    AddButton("OnClick_PanelOpen", &PanelDriver::OpenPanel);
    AddButton("OnClick_PanelDispSwitch");
    AddButton("OnClick_PanelClose", on_panel([](PanelUI::PanelControl2D& shown) { shown.Close(); }));
    AddButton("OnClick_PanelCleanUp", on_panel([](PanelUI::PanelControl2D& shown) { shown.CleanUp(); }));
}

void PanelDriver::AddResetButtons() {
    AddButton("OnClick_ResetActiveSwitch", [] { s_flags->btnResetActive = !s_flags->btnResetActive; });
    AddButton("OnClick_ResetEnalbeSwitch", [] { s_flags->btnResetEnable = !s_flags->btnResetEnable; });
    AddButton("OnClick_ResetActiveOn", [] { s_flags->btnResetActive = true; });
    AddButton("OnClick_ResetActiveOff", [] { s_flags->btnResetActive = false; });
    AddButton("OnClick_ResetEnable", [] { s_flags->btnResetEnable = true; });
    AddButton("OnClick_ResetDisable", [] { s_flags->btnResetEnable = false; });
}

engine::Task<> PanelDriver::OnClick_LoadResource() {
    // The resources load one after another, and the panel's own setup starts after the last of
    // them. With an empty list and no panel there is nothing to wait for.
    for (const kvatMiddle::ResourceHandle& id : resources_) {
        co_await kvatMiddle::ResourceManager::ReqLoadResourceAsync(id);
    }
    if (panelCtrl) {
        co_await panelCtrl->SetupAsync();
    }
}

void PanelDriver::OnClick_PanelCreate() {
    if (panelCtrl) {
        panelCtrl->Create();
        // Called after Create, so an override works on a created panel; the stage driver registers
        // its stub there.
        OnCreatedPanel();
    }
}

void PanelDriver::OnFrame() {
    UpdateInput();
    if (panelCtrl) {
        panelCtrl->GameUpdate();
        TellTaps(panelCtrl->GetPanelInputData());
    }
}

void testDriverPanel2DUser_Map::Begin() {
    SetUp(&MapPanel::GetInstance(), {snd1000seselitem, prf1001actbtnmap});
}

// With three gift boxes, the second of them found.
void testDriverPanel2DUser_Map::OpenPanel() {
    MapPanel::GetInstance().Open({false, true, false});
}

void testDriverPanel2DUser_Map::TellTaps(std::uint32_t taps) {
    TellTap(taps, MapPanel::Map, "Map");
    // Info's status is asked for just in a frame in which Info was tapped.
    if (TellTap(taps, MapPanel::Info, "Info")) {
        Write(MapPanel::GetInstance().GetPanelInputStatus(MapPanel::Info) ? "status True" : "status False");
    }
}

void testDriverPanel2DUser_Stage::Begin() {
    SetUp(&StagePanel::GetInstance(), {kvatRsrc::RsrcPng::eID::spr1000com00, snd1000seselitem, snd1000seusehourglass});
    AddResetButtons();
}

void testDriverPanel2DUser_Stage::OnCreatedPanel() {
    // The driver owns the stub and must keep it while the panel may call it, since the panel gets
    // a plain pointer. Another creation makes a new stub and registers that one.
    stub_reset_ = std::make_shared<StubReset>();
    StagePanel::GetInstance().RegistInterface({stub_reset_.get()});
}

void testDriverPanel2DUser_Stage::OpenPanel() {
    StagePanel::GetInstance().Open();
}

void testDriverPanel2DUser_Stage::TellTaps(std::uint32_t taps) {
    TellTap(taps, StagePanel::Map, "Map");
    TellTap(taps, StagePanel::Memo, "Memo");
    TellTap(taps, StagePanel::Reset, "Reset");
}

}  // namespace Debug
