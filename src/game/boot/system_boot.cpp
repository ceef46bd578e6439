/*
 * Takes the program from an empty start scene to the system scene. OpenStartScene puts a
 * SystemBoot into the first scene; its OnStart sets the frame rate and starts BootProcAsync, which
 * loads the system scene and the system control one after the other and finally closes the start
 * scene.
 */
#include "game/boot/system_boot.h"

#include "catalogue/dev_scene.h"
#include "catalogue/dev_template.h"
#include "engine/base/log.h"
#include "engine/device/device.h"
#include "engine/scene/scene.h"
#include "game/system/analytics/analytics_base.h"
#include "middle/input/input_upper_master.h"
#include "middle/resource/resource_manager.h"

using kvatRsrc::DevScene::eID::scnSystemBase;
using kvatRsrc::DevTemplate::eID::prfSystemBaseControl;
namespace ResourceManager = kvatMiddle::ResourceManager;

void SystemBoot::OnCreated() {
    // Started as a task of its own; the boot doesn't wait for it.
    Start(Analytics::AnalyticsBase::Initialize());
}

void SystemBoot::OnStart() {
    engine::log::SetEnabled(false);
    engine::log::Write("Boot Start");
    BootStart();
}

void SystemBoot::BootStart() {
    engine::device::Device& device = engine::device::Data();
    // On a 60 Hz display, showing a picture at every second sync gives 60 / 2 = 30 frames, which
    // agrees with the target rate below.
    device.vertical_sync_count = 2;
    device.target_frame_rate = 30;
    device.landscape_left = true;
    Start(BootProcAsync());
}

engine::Task<> SystemBoot::BootProcAsync() {
    co_await ResourceManager::InitializeAsync();
    kvatMiddle::Input::InputUpperMaster::Initialize();

    co_await ResourceManager::ReqLoadResourceAsync(scnSystemBase);
    // Made active before the control is instantiated, because the start scene is closed at the
    // end.
    engine::world::SetActiveScene(ResourceManager::GetLoadedResource(scnSystemBase));

    co_await ResourceManager::ReqLoadResourceAsync(prfSystemBaseControl);
    engine::Instantiate(ResourceManager::GetLoadedResource(prfSystemBaseControl));

    // Must be the last step: this task belongs to an object of the scene that closes.
    engine::world::CloseScene(object().scene());  // with this object
}

void OpenStartScene() {
    engine::world::OpenScene("scnSystemBoot");
    engine::SceneObject::Create("boot")->Add<SystemBoot>();
}
