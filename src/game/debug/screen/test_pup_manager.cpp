/*
 * Puts a popup window on a canvas of its own and takes it down again. ShowPupWindow stores the
 * caller's action and starts a coroutine that loads the canvas, replaces the one on show, then
 * loads the window and places it inside. The window's button leads through its component to
 * CallBack, which destroys the canvas and runs the stored action.
 */
#include "game/debug/screen/test_pup_manager.h"

#include "catalogue/rsrc_template.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/ui/controls.h"
#include "engine/ui/layout_rect.h"
#include "middle/resource/resource_manager.h"

namespace Debug {

using namespace kvatMiddle::ResourceManager;
using namespace kvatRsrc::Names;

namespace {

struct State {
    engine::Ref<SceneObject> m_CvsObj;
    Callback<void()> m_CallBack;
};
engine::RunStatic<State> s_state;

Task<> LoadAndShow() {
    co_await ReqLoadResourceAsync(prf1000pupcvs);
    engine::DestroyNow(s_state->m_CvsObj.get());  // one at a time
    const engine::Ref<SceneObject> canvas = s_state->m_CvsObj = Instantiate(GetLoadedResource(prf1000pupcvs));
    co_await ReqLoadResourceAsync(prf1000pupcatskill);
    // The canvas is tested after the second wait, as another show may have destroyed it meanwhile;
    // then no window is made.
    if (SceneObject* window = canvas ? Instantiate(GetLoadedResource(prf1000pupcatskill), canvas.get()) : nullptr) {
        engine::ui::RectOf(*window).Fill();
        window->Add<testPupCatSkill>()->SetBtnCallBack(&testPupManager::CallBack);
    }
}

}  // namespace

void testPupManager::Begin() {
    AddButton("OnClick_ShowPupWindow", [] { ShowPupWindow([] { engine::log::Write("[POPUP] dismissed"); }); });
}

void testPupManager::ShowPupWindow(Callback<void()> action) {
    // A second call before the OK replaces the action, so the first caller's is not run.
    s_state->m_CallBack = std::move(action);
    Start(LoadAndShow());
}

void testPupManager::CallBack() {
    engine::DestroyNow(s_state->m_CvsObj.get());
    s_state->m_CallBack();
}

// The button is hidden in the template, since the game's own popups are made from it too.
void testPupCatSkill::OnStart() {
    if (auto* button = object().GetBelow<engine::ui::Button>("prf_10_00_pup_btn_ok")) {
        button->object().SetActive(true);
        button->clicked.Add(engine::Bind(this, &testPupCatSkill::OnClick_Btn));
    }
}

}  // namespace Debug
