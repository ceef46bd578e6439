/*
 * Loads a list of scenes in several ways: registered under one tag, with a callback or awaited, or
 * requested directly by id. Activation is either part of the request, a step after each load, or
 * left to OnClick_ActivateScene, which takes one scene at each press. The handlers work on the
 * same loadSceneList, and its order is the order of loading and activating.
 */
#include "game/debug/loading/test_controller_load_scene.h"

#include <fmt/format.h>

#include "catalogue/rsrc_scene.h"
#include "engine/base/fields.h"
#include "engine/base/log.h"
#include "engine/ui/controls.h"
#include "middle/resource/resource_manager.h"

namespace Debug {

using namespace kvatMiddle::ResourceManager;
using namespace kvatRsrc::Names;

namespace {

void Activate(kvatRsrc::RsrcScene::eID scene) {
    ReqSceneActivate(scene, [] { engine::log::Write("OnCompleteActivateScene"); });
}

}  // namespace

// Each inner pair of braces fills scene_id and leaves loaded at false.
testControllerLoadScene::testControllerLoadScene()
    : loadSceneList{{scn0302redapl}, {scn0302redbgr}, {scn0302redbrd}, {scn0302redche}, {scn0302redcm0},
                    {scn0302redcm1}, {scn0302reddor}, {scn0302redltu}, {scn0302redmap}, {scn0302redtmt}} {}

void testControllerLoadScene::LoadSceneInfo::Fields(engine::FieldVisitor& visit) {
    visit("scene_id", scene_id);
    visit("loaded", loaded);
}

void testControllerLoadScene::Fields(engine::FieldVisitor& visit) {
    visit("loadSceneList", loadSceneList);
}

void testControllerLoadScene::Begin() {
    using Self = testControllerLoadScene;
    AddButton("OnClick_CollectLoadStart", &Self::OnClick_CollectLoadStart);
    AddButton("OnClick_CollectLoadStartAsync", &Self::OnClick_CollectLoadStartAsync);
    AddButton("OnClick_CollectLoadStartAsyncActivate", &Self::OnClick_CollectLoadStartAsyncActivate);
    AddButton("OnClick_CollectUnload", [] { CollectResourceUnload(eTag::Step1); });
    AddButton("OnClick_ActivateScene", &Self::OnClick_ActivateScene);
    AddButton("OnClick_ActivateLoadStart");
    AddButton("OnClick_ActivateLoadStartAsync", &Self::OnClick_ActivateLoadStartAsync);
    AddButton("OnClick_ActivateLoadStartAsyncNotAwait", &Self::OnClick_ActivateLoadStartAsyncNotAwait);
    AddButton("OnClick_Unload", &Self::OnClick_Unload);
}

bool testControllerLoadScene::WantsActivation() {
    // Control throws when the scene has no such toggle, so the handlers that ask here need it.
    return Control<engine::ui::Toggle>("Toggle_Activate").IsOn();
}

void testControllerLoadScene::OnClick_CollectLoadStart() {
    for (int i = 0; i < std::ssize(loadSceneList); ++i) {
        RegistCollectResource(loadSceneList[i].scene_id, eTag::Step1);
        // The position goes along as the start id and comes back as idx: the load begun with 3
        // marks loadSceneList[3]. The loop doesn't wait, so all the starts are made within one
        // press.
        CollectResourceLoadStart(eTag::Step1, i, engine::Bind(this, &testControllerLoadScene::OnCompleteCollectLoad));
    }
}

void testControllerLoadScene::OnCompleteCollectLoad(EnumKey /*tag*/, EnumKey idx) {
    engine::log::Write(fmt::format("tag = Step1, idx = {}", idx.value()));
    // The index is used as it comes, so the list must not get shorter while loads are under way.
    loadSceneList[idx.value()].loaded = true;
}

// A scene is registered only when the one before it has been loaded. The loop keeps its place in
// loadSceneList across the waits, so the list must not be changed meanwhile.
Task<> testControllerLoadScene::CollectEach(bool activate) {
    for (const LoadSceneInfo& scene : loadSceneList) {
        RegistCollectResource(scene.scene_id, eTag::Step1);
        co_await CollectResourceLoadStartAsync(eTag::Step1);
        if (activate) {
            Activate(scene.scene_id);
        }
    }
}

void testControllerLoadScene::OnClick_ActivateScene() {
    // Moves on by one scene at each press and does nothing after the last. Unloading doesn't take
    // it back to the first.
    if (activateTargetIdx < loadSceneList.size()) {
        Activate(loadSceneList[activateTargetIdx++].scene_id);
    }
}

Task<> testControllerLoadScene::OnClick_ActivateLoadStartAsync() {
    // Read once before the first wait, so switching the toggle during the loads doesn't change
    // this run.
    const bool activate = WantsActivation();
    for (const LoadSceneInfo& scene : loadSceneList) {
        co_await ReqLoadSceneAsync(scene.scene_id, activate);
    }
}

void testControllerLoadScene::OnClick_ActivateLoadStartAsyncNotAwait() {
    for (const LoadSceneInfo& scene : loadSceneList) {
        // Starts the requests without waiting for any of them, unlike
        // OnClick_ActivateLoadStartAsync, which has one under way at a time.
        Start(ReqLoadSceneAsync(scene.scene_id, WantsActivation()));
    }
}

void testControllerLoadScene::OnClick_Unload() {
    for (const LoadSceneInfo& scene : loadSceneList) {
        // Goes by the scene's id, whereas OnClick_CollectUnload gives up everything under the tag
        // at once.
        UnloadResource(scene.scene_id);
    }
}

}  // namespace Debug
