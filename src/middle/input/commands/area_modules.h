#pragma once

#include "engine/base/maths.h"
#include "engine/base/tracked.h"
#include "middle/input/commands/command_module.h"
#include "middle/input/input_code.h"

namespace engine {
class Camera;
class SceneObject;
}  // namespace engine

namespace kvatMiddle::Input {

// On while the pointer does what is asked for inside the area of an object, or, reversed, outside of it. Off without
// the object or while it is hidden.
class AreaCmdModule : public InputCmdModule {
public:
    bool ModuleUpdate_Bool() final;
    float ModuleUpdate_Float() final { return ModuleUpdate_Bool() ? 1.0f : 0.0f; }

protected:
    // In parts of the screen.
    struct Area {
        engine::Vector2 targetPos;   // the middle
        engine::Vector2 targetArea;  // width and height
    };

    AreaCmdModule(engine::SceneObject* obj, Code::eKVATMOUSEBUTTONCODE code, Code::eKVATINPUTMODE mode, bool reverse);
    AreaCmdModule(engine::SceneObject* obj, Code::eKVATTOUCHCODE code, Code::eKVATINPUTMODE mode, bool reverse);

    virtual Area AreaUpdate() = 0;

    engine::Ref<engine::SceneObject> obj;

private:
    bool reverse;
    CmdModulePtr pressModule;
    CmdModulePtr posModuleX;
    CmdModulePtr posModuleY;
};

// A box round an object of the scene, as the camera sees it; the main camera unless one is given. `size` is in units of
// the world at first, and then follows the object's scale.
class Box3dCmdModule : public AreaCmdModule {
protected:
    template <class ButtonCode>
    Box3dCmdModule(engine::SceneObject* obj, const engine::Vector3& size, ButtonCode code, Code::eKVATINPUTMODE mode,
                   bool reverse, const engine::Vector3& move, engine::Camera* camera)
        : AreaCmdModule(obj, code, mode, reverse), move(move), camera(camera) {
        SetSize(size);
    }

    Area AreaUpdate() final;

private:
    void SetSize(const engine::Vector3& world_size);

    engine::Vector3 size;
    engine::Vector3 move;  // of the middle, in the object's space
    engine::Ref<engine::Camera> camera;
};

class Touch3dObjCmdModule final : public Box3dCmdModule {
public:
    Touch3dObjCmdModule(engine::SceneObject* obj, const engine::Vector3& size, Code::eKVATTOUCHCODE code,
                        Code::eKVATINPUTMODE mode = Code::eKVATINPUTMODE::PRESS, bool reverse = false,
                        const engine::Vector3& move = {}, engine::Camera* camera = nullptr)
        : Box3dCmdModule(obj, size, code, mode, reverse, move, camera) {}
};

class Mouse3dObjClickCmdModule final : public Box3dCmdModule {
public:
    Mouse3dObjClickCmdModule(engine::SceneObject* obj, const engine::Vector3& size, Code::eKVATMOUSEBUTTONCODE code,
                             Code::eKVATINPUTMODE mode = Code::eKVATINPUTMODE::PRESS, bool reverse = false,
                             const engine::Vector3& move = {}, engine::Camera* camera = nullptr)
        : Box3dCmdModule(obj, size, code, mode, reverse, move, camera) {}
};

// The rectangle of an element on a canvas, stretched by `sizeX` and `sizeY`.
class UiRectCmdModule : public AreaCmdModule {
protected:
    template <class ButtonCode>
    UiRectCmdModule(engine::SceneObject* obj, ButtonCode code, Code::eKVATINPUTMODE mode, float sizeX, float sizeY,
                    bool reverse)
        : AreaCmdModule(obj, code, mode, reverse), size{sizeX, sizeY} {}

    Area AreaUpdate() final;

private:
    engine::Vector2 size;
};

class TouchUiObjCmdModule final : public UiRectCmdModule {
public:
    explicit TouchUiObjCmdModule(engine::SceneObject* obj, Code::eKVATTOUCHCODE code,
                                 Code::eKVATINPUTMODE mode = Code::eKVATINPUTMODE::PRESS, float sizeX = 1.0f,
                                 float sizeY = 1.0f, bool reverse = false)
        : UiRectCmdModule(obj, code, mode, sizeX, sizeY, reverse) {}
};

class MouseUiObjClickCmdModule final : public UiRectCmdModule {
public:
    explicit MouseUiObjClickCmdModule(engine::SceneObject* obj, Code::eKVATMOUSEBUTTONCODE code,
                                      Code::eKVATINPUTMODE mode = Code::eKVATINPUTMODE::PRESS, float sizeX = 1.0f,
                                      float sizeY = 1.0f, bool reverse = false)
        : UiRectCmdModule(obj, code, mode, sizeX, sizeY, reverse) {}
};

}  // namespace kvatMiddle::Input
