#include "middle/input/input_upper_master.h"

#include <algorithm>

#include "engine/scene/scene.h"
#include "engine/ui/pointer.h"
#include "middle/input/middle/input_middle_master.h"

namespace kvatMiddle::Input::InputUpperMaster {

using engine::SceneObject;

void Initialize() {
    Middle::InputMiddleMaster::Initialize();
}

void InputUpdate() {
    Middle::InputMiddleMaster::InputMiddleUpdate();
}

void InputLateUpdate() {}

void CreateEventSystem() {
    const auto has_module = [](const SceneObject* root) {
        return root->GetInTree<engine::ui::InputModule>() != nullptr;
    };
    if (std::ranges::none_of(engine::world::ActiveScene()->Roots(), has_module)) {
        SceneObject::Create("EventSystem")->Add<engine::ui::InputModule>();
    }
}

}  // namespace kvatMiddle::Input::InputUpperMaster
