/*
 * Keeps the scenes to load, and how far activating has come, for the handlers behind the buttons.
 * The two awaited loads by tag share CollectEach and differ only in whether a scene is activated
 * once it is there.
 */
#pragma once

#include <vector>

#include "catalogue/ids.h"
#include "engine/base/enum_key.h"
#include "game/debug/frame/test_driver.h"

namespace Debug {

// Loads the Red world's scenes by tag or one by one, with or without activating them.
class testControllerLoadScene final : public TestDriver {
public:
    enum class eTag { Step1 };
    struct LoadSceneInfo {
        kvatRsrc::RsrcScene::eID scene_id{};
        // Among the handlers only OnCompleteCollectLoad sets it; scenes loaded in the other ways
        // don't show here.
        bool loaded = false;

        void Fields(engine::FieldVisitor& visit);
    };

    testControllerLoadScene();
    void Fields(engine::FieldVisitor& visit) override;

private:
    void Begin() override;

    void OnClick_CollectLoadStart();
    void OnCompleteCollectLoad(engine::EnumKey tag, engine::EnumKey idx);
    engine::Task<> OnClick_CollectLoadStartAsync() { return CollectEach(false); }
    engine::Task<> OnClick_CollectLoadStartAsyncActivate() { return CollectEach(true); }
    engine::Task<> CollectEach(bool activate);
    void OnClick_ActivateScene();
    engine::Task<> OnClick_ActivateLoadStartAsync();
    void OnClick_ActivateLoadStartAsyncNotAwait();
    void OnClick_Unload();
    static bool WantsActivation();

    std::vector<LoadSceneInfo> loadSceneList;
    // The entry that the next press activates; equal to the size of the list when none is left.
    std::size_t activateTargetIdx = 0;
};

}  // namespace Debug
