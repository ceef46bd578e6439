#pragma once

#include "game/debug/frame/test_driver.h"

namespace Debug {

// Loads, looks up and unloads the scenes and templates of the development catalogue, the next one at each load.
class testSceneUseDevResourceID final : public TestDriver {
private:
    void Begin() override;

    engine::Task<> OnClick_LoadScene();
    void OnClick_GetScene();
    void OnClick_UnloadScene();
    engine::Task<> OnClick_LoadTemplate();
    void OnClick_CreateTemplate();
    void OnClick_UnloadTemplate();

    std::optional<std::size_t> currentSceneIdx;  // none before the first load
    std::optional<std::size_t> currentTemplateIdx;
};

}  // namespace Debug
