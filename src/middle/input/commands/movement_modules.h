#pragma once

#include <optional>

#include "engine/base/maths.h"
#include "middle/input/commands/command_module.h"
#include "middle/input/input_code.h"

// Modules that measure how the pointer moves in a direction. Movement the other way counts as none.

namespace kvatMiddle::Input {

// Since the module was last asked, as a part of the screen.
class BefDistanceCmdModule : public InputCmdModule {
public:
    bool ModuleUpdate_Bool() final;  // whether the pointer has moved at all; the next value still tells how far
    float ModuleUpdate_Float() final;

protected:
    BefDistanceCmdModule(Code::eKVATINPUTDIRECTION direction, CmdModulePtr posModule)
        : direction(direction), posModule(std::move(posModule)) {}

private:
    Code::eKVATINPUTDIRECTION direction;
    CmdModulePtr posModule;
    float befPos = -1.0f;  // none: what comes next is no movement
};

class TouchBefDistanceCmdModule final : public BefDistanceCmdModule {
public:
    TouchBefDistanceCmdModule(Code::eKVATTOUCHCODE code, Code::eKVATINPUTDIRECTION direction);
};
class MouseBefDistanceCmdModule final : public BefDistanceCmdModule {
public:
    explicit MouseBefDistanceCmdModule(Code::eKVATINPUTDIRECTION direction);
};

// How far a drag has gone from where it began: 0 to 1, where 1 is at `max` centimetres; without `max` any distance
// is 1.
struct StartDistanceSettings {
    std::optional<float> max;
    bool isReleaseKeep = false;   // the last value stays after the drag
    bool isCircleCorrect = true;  // `max` is the radius of a circle instead of a side length
    bool isAreaMove = false;      // the start follows a pointer that leaves the area
    bool isOnlyLeftHalf = false;  // drags that begin in the right half of the screen count for nothing
};

class StartDistanceCmdModule : public InputCmdModule {
public:
    bool ModuleUpdate_Bool() final;  // at the end of the way; without `max`: any movement
    float ModuleUpdate_Float() final;
    float GetArea(Code::eKVATINPUTAXIS axis) const;  // `max` as a part of the screen

protected:
    StartDistanceCmdModule(Code::eKVATINPUTDIRECTION direction, const StartDistanceSettings& settings)
        : direction(direction), settings(settings) {}

    CmdModulePtr posModule;
    CmdModulePtr posModuleSide;
    CmdModulePtr beginModule;
    CmdModulePtr holdModule;  // none: the position tells whether there is a press

private:
    float Deflection(engine::Vector2 pointer);

    Code::eKVATINPUTDIRECTION direction;
    StartDistanceSettings settings;
    // x along the direction, y across it.
    engine::Vector2 startPos;
    float befData = 0.0f;
};

class TouchStartDistanceCmdModule : public StartDistanceCmdModule {
public:
    TouchStartDistanceCmdModule(Code::eKVATTOUCHCODE code, Code::eKVATINPUTDIRECTION direction,
                                const StartDistanceSettings& settings = {});
};
class MouseStartDistanceCmdModule : public StartDistanceCmdModule {
public:
    MouseStartDistanceCmdModule(Code::eKVATINPUTDIRECTION direction, Code::eKVATMOUSEBUTTONCODE trigger,
                                const StartDistanceSettings& settings = {});
};

// A quick movement at the end of a press: the mean of the last `time` seconds in pixels, of which `min` are needed and
// `max` give 1.
class SwipeCmdModule : public InputCmdModule {
public:
    bool ModuleUpdate_Bool() final;
    float ModuleUpdate_Float() final;

protected:
    SwipeCmdModule(Code::eKVATINPUTDIRECTION direction, float min, float max, float time);

    // Movement in the direction, and to both sides of it.
    CmdModulePtr disModule;
    CmdModulePtr disModuleSidePlus;
    CmdModulePtr disModuleSideMinus;
    CmdModulePtr releaseModule;  // none: at any time

private:
    bool IsSwipe();
    void SetNormalizeVector();

    Code::eKVATINPUTDIRECTION direction;
    float min;
    float max;
    std::size_t countFrame;
    std::size_t count = 0;
    std::vector<engine::Vector2> data;  // x along the direction, y across it
    engine::Vector2 average;
};

class TouchSwipeCmdModule final : public SwipeCmdModule {
public:
    TouchSwipeCmdModule(Code::eKVATTOUCHCODE code, Code::eKVATINPUTDIRECTION direction, float min = 5.0f,
                        float max = 50.0f, float time = 0.1f);
};
class MouseSwipeCmdModule final : public SwipeCmdModule {
public:
    explicit MouseSwipeCmdModule(Code::eKVATINPUTDIRECTION direction, float min = 5.0f, float max = 50.0f,
                                 float time = 0.1f, std::optional<Code::eKVATMOUSEBUTTONCODE> trigger = {});
};

}  // namespace kvatMiddle::Input
