/*
 * Turns what modules report into command values. A vector command updates its axis commands and
 * those update their float commands, so the parts are fresh when their values are read. A disabled
 * command ends up at zero.
 */
#include "middle/input/commands/input_commands.h"

namespace kvatMiddle::Input {

void BoolCommand::CommandUpdate() {
    // The reversal lies inside the condition, so a disabled command is false even when reversed.
    data.value = data.enable && moduleRoot->ModuleUpdate_Bool() != data.reverse;
}

void FloatCommand::CommandUpdate() {
    data.value = 0.0f;
    if (data.enable) {
        const float value = moduleRoot->ModuleUpdate_Float();
        // Clamped after the reversal: 1.2 becomes -0.2 and then 0.
        data.value = std::clamp(data.reverse ? 1.0f - value : value, 0.0f, 1.0f);
    }
}

void AxisCommand::CommandUpdate() {
    data.value = 0.0f;
    if (data.enable) {
        plus->CommandUpdate();
        minus->CommandUpdate();
        const float value = plus->data.value - minus->data.value;
        data.value = data.reverse ? -value : value;
    }
}

void VectorCommand::CommandUpdate() {
    data.x = data.y = 0.0f;
    if (data.enable) {
        x->CommandUpdate();
        y->CommandUpdate();
        data.x = data.reverse ? -x->data.value : x->data.value;
        data.y = data.reverse ? -y->data.value : y->data.value;
    }
}

void PositionCommand::CommandUpdate() {
    data.trigger = false;
    data.x = data.y = 0.0f;
    if (!data.enable) {
        return;
    }
    if (trigger != nullptr) {
        trigger->CommandUpdate();
        // Without the trigger x and y aren't updated, and their own data keeps the old values.
        if (trigger->data.value) {
            x->CommandUpdate();
            y->CommandUpdate();
            data.trigger = true;
            data.x = x->data.value;
            data.y = y->data.value;
        }
    }
    if (data.reverse) {
        data.trigger = true;
        data.x = 1.0f - data.x;
        data.y = 1.0f - data.y;
    }
}

}  // namespace kvatMiddle::Input
