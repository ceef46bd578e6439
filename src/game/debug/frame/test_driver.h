#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/base/callback.h"
#include "engine/base/task.h"
#include "engine/scene/scene.h"
#include "engine/scene/scene_object.h"

namespace engine {
class Camera;
}

namespace Debug {

// What the drivers of the test scenes share. There is no game master: each sets up what it needs in Begin, and says
// there what its buttons do. They are put below the scene's object "buttons", and may be pressed in any order.
class TestDriver : public engine::Component {
public:
    void OnStart() final;

protected:
    virtual void Begin() = 0;

    // A button called `name`; its label leaves "OnClick_" out. Without an action it does nothing.
    static void AddButton(std::string_view name, engine::Callback<void()> action = nullptr);
    template <class Self, class... Args>
    void AddButton(std::string_view name, void (Self::*handler)(Args...), std::type_identity_t<Args>... args) {
        AddButton(name, engine::Bind(static_cast<Self*>(this), handler, args...));
    }
    template <class Self>
    void AddButton(std::string_view name, engine::Task<> (Self::*handler)()) {
        AddButton(name, [self = engine::Ref<Self>(static_cast<Self*>(this)), handler] {
            engine::Start((self.get()->*handler)());
        });
    }

    // The component of the object with this name; throws when the scene hasn't got it.
    template <class T>
    static T& Control(std::string_view name) {
        for (T* control : engine::world::FindAll<T>()) {
            if (control->ObjectName() == name) {
                return *control;
            }
        }
        throw std::logic_error("The test scene has no " + std::string(name));
    }

    void SetUpSound();
    static void SetUpInput();  // touches on what "OverlayCamera_2D" shows; step it with UpdateInput
    static void UpdateInput();
    static engine::Camera* Camera2D();  // none in a scene without it
    static void SetUpFrameRate();       // 30, and whatever is typed into "InputField_SystemFPS"
};

std::optional<int> WholeNumber(const std::string& text);
std::optional<float> Number(const std::string& text);

}  // namespace Debug
