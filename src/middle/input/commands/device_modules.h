/*
 * Wraps single keys, buttons, touches, positions and sticks as modules, so that commands can
 * combine them without knowing the device. Each module keeps only which control it reads and how,
 * and asks InputMiddleMaster anew on every call. For keys, buttons and touches the value follows
 * from the on/off state; for positions it is the other way round.
 */
#pragma once

#include "middle/input/commands/command_module.h"
#include "middle/input/middle/input_middle_master.h"

// Modules that pass on one control.

namespace kvatMiddle::Input {

class KeyClickCmdModule final : public InputCmdModule {
public:
    KeyClickCmdModule(Code::eKVATKEYCODE code, Code::eKVATINPUTMODE mode) : code(code), mode(mode) {}

    bool ModuleUpdate_Bool() override { return Middle::InputMiddleMaster::GetKey_Bool(code, mode); }
    // Exactly one or zero, so that the value of NotLogicModule, 1 - value, flips it cleanly.
    float ModuleUpdate_Float() override { return ModuleUpdate_Bool() ? 1.0f : 0.0f; }

private:
    Code::eKVATKEYCODE code;
    Code::eKVATINPUTMODE mode;
};

class MouseClickCmdModule final : public InputCmdModule {
public:
    explicit MouseClickCmdModule(Code::eKVATMOUSEBUTTONCODE code,
                                 Code::eKVATINPUTMODE mode = Code::eKVATINPUTMODE::PRESS)
        : code(code), mode(mode) {}

    bool ModuleUpdate_Bool() override { return Middle::InputMiddleMaster::GetMouseButton_Bool(code, mode); }
    float ModuleUpdate_Float() override { return ModuleUpdate_Bool() ? 1.0f : 0.0f; }

private:
    Code::eKVATMOUSEBUTTONCODE code;
    Code::eKVATINPUTMODE mode;
};

class MousePositionCmdModule final : public InputCmdModule {
public:
    explicit MousePositionCmdModule(Code::eKVATINPUTAXIS axis) : axis(axis) {}

    // Zero, the very edge, still counts as a position; only negative values are off.
    bool ModuleUpdate_Bool() override { return ModuleUpdate_Float() >= 0.0f; }
    // A negative value is passed on as it is. OrLogicModule raises it to zero, while
    // AndLogicModule can return it.
    float ModuleUpdate_Float() override { return Middle::InputMiddleMaster::GetMousePosition_Float(axis); }

private:
    Code::eKVATINPUTAXIS axis;
};

class TouchCmdModule final : public InputCmdModule {
public:
    explicit TouchCmdModule(Code::eKVATTOUCHCODE code, Code::eKVATINPUTMODE mode = Code::eKVATINPUTMODE::PRESS)
        : code(code), mode(mode) {}

    bool ModuleUpdate_Bool() override { return Middle::InputMiddleMaster::GetTouch(code, mode); }
    float ModuleUpdate_Float() override { return ModuleUpdate_Bool() ? 1.0f : 0.0f; }

private:
    Code::eKVATTOUCHCODE code;
    Code::eKVATINPUTMODE mode;
};

class TouchPositionCmdModule final : public InputCmdModule {
public:
    // To go with a TouchCmdModule, both need the same `code`, as AreaCmdModule gives them;
    // otherwise press and position could come from different touches.
    TouchPositionCmdModule(Code::eKVATTOUCHCODE code, Code::eKVATINPUTAXIS axis) : code(code), axis(axis) {}

    bool ModuleUpdate_Bool() override { return ModuleUpdate_Float() >= 0.0f; }
    float ModuleUpdate_Float() override { return Middle::InputMiddleMaster::GetTouchPosition_Float(code, axis); }

private:
    Code::eKVATTOUCHCODE code;
    Code::eKVATINPUTAXIS axis;
};

// On while the stick is pushed nearly to its end.
class PadStickCmdModule final : public InputCmdModule {
public:
    PadStickCmdModule(Code::eKVATPADSTICKCODE code, Code::eKVATINPUTDIRECTION direction)
        : code(code), direction(direction) {}

    bool ModuleUpdate_Bool() override {
        // On takes a push between 0.9 and 1.0 in the given direction. The value below isn't held
        // against these bounds, so it can't stand in for the on/off state.
        return Middle::InputMiddleMaster::GetPadStick_Bool(code, direction, 0.9f, 1.0f);
    }
    float ModuleUpdate_Float() override { return Middle::InputMiddleMaster::GetPadStick_Float(code, direction); }

private:
    Code::eKVATPADSTICKCODE code;
    Code::eKVATINPUTDIRECTION direction;
};

}  // namespace kvatMiddle::Input
