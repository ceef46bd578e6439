#include "game/debug/test_scenes.h"

#include "catalogue/dev_scene.h"
#include "engine/base/task.h"
#include "engine/scene/component_registry.h"
#include "engine/scene/scene.h"
#include "game/debug/loading/local_logger.h"
#include "game/debug/loading/perfomance_check_load.h"
#include "game/debug/loading/test_controller_load_scene.h"
#include "game/debug/loading/test_scene_use_dev_resource_id.h"
#include "game/debug/screen/test_driver_camera_user.h"
#include "game/debug/screen/test_driver_fade_screen.h"
#include "game/debug/screen/test_pointer_objects.h"
#include "game/debug/screen/test_pup_manager.h"
#include "game/debug/screen/test_runtime_control_pipeline.h"
#include "game/debug/stage/test_driver_item_selector.h"
#include "game/debug/stage/test_driver_panels.h"
#include "game/debug/stage/test_driver_zoom_user.h"
#include "middle/resource/resource_manager.h"

namespace Debug {

namespace {

using engine::ComponentNamed;
using SceneID = kvatRsrc::DevScene::eID;
namespace ResourceManager = kvatMiddle::ResourceManager;

constexpr engine::ComponentClass kDrivers[] = {
    ComponentNamed<localLogger>("localLogger"),
    ComponentNamed<perfomanceCheckLoad>("perfomanceCheckLoad"),
    ComponentNamed<testClickObject2D>("testClickObject2D"),
    ComponentNamed<testControllerLoadScene>("testControllerLoadScene"),
    ComponentNamed<testDragObject2D>("testDragObject2D"),
    ComponentNamed<testDriverCameraUser>("testDriverCameraUser"),
    ComponentNamed<testDriverFadeScreen>("testDriverFadeScreen"),
    ComponentNamed<testDriverItemSelector>("testDriverItemSelector"),
    ComponentNamed<testDriverPanel2DUser_Map>("testDriverPanel2DUser_Map"),
    ComponentNamed<testDriverPanel2DUser_Stage>("testDriverPanel2DUser_Stage"),
    ComponentNamed<testDriverPanelUser_Map>("testDriverPanelUser_Map"),
    ComponentNamed<testDriverPanelUser_Stage>("testDriverPanelUser_Stage"),
    ComponentNamed<testDriverZoomUser>("testDriverZoomUser"),
    ComponentNamed<testPupManager>("testPupManager"),
    ComponentNamed<testRuntimeControlPipeline>("testRuntimeControlPipeline"),
    ComponentNamed<testSceneUseDevResourceID>("testSceneUseDevResourceID"),
};

engine::Task<> Load(SceneID scene) {
    co_await ResourceManager::InitializeAsync();
    co_await ResourceManager::ReqLoadResourceAsync(scene);
}

}  // namespace

void RegisterTestDrivers() {
    engine::RegisterComponents(kDrivers);
}

bool IsTestScene(std::string_view name) {
    const auto scene = engine::ValueOf<SceneID>(name);
    return scene && ((*scene >= SceneID::scnDebugFadeScreen && *scene <= SceneID::scnDebugZoomWindow) ||
                     *scene == SceneID::scnPerfomanceCheckLoad);
}

void OpenTestScene(std::string_view name) {
    engine::world::OpenScene("scnSystemBoot");
    engine::Start(Load(engine::ValueOf<SceneID>(name).value()));
}

}  // namespace Debug
