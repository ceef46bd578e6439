/*
 * Keeps the added commands in one list per kind and updates them with each InputUpdate, after the
 * middle layer has had its turn. Commands are found by the id in their data, and that same data is
 * handed out, so a caller can read the value and also set enable or reverse. Adding and finding
 * work before Initialize, but InputUpdate does nothing until then.
 */
#include "middle/input/input_upper_master.h"

#include <algorithm>

#include "engine/base/run_static.h"
#include "engine/scene/scene.h"
#include "engine/ui/pointer.h"
#include "middle/input/middle/input_middle_master.h"

namespace kvatMiddle::Input::InputUpperMaster {

using engine::SceneObject;

namespace {

template <class Command>
using Commands = std::vector<std::shared_ptr<Command>>;

struct InputCmdClass {
    bool isInit = false;
    Commands<BoolCommand> boolCmd;
    Commands<FloatCommand> floatCmd;
    Commands<AxisCommand> axisCmd;
    Commands<VectorCommand> vectorCmd;
    Commands<PositionCommand> positionCmd;
};

engine::RunStatic<InputCmdClass> s_commands;

template <class Command>
void Update(const Commands<Command>& commands) {
    for (const auto& command : commands) {
        command->CommandUpdate();
    }
}

// The pointer leads into the command itself, which a shared_ptr holds, so it stays good when the
// list grows. The id Unknown finds the first unnamed command.
template <class Command, class Id>
decltype(Command::data)* Find(const Commands<Command>& commands, Id id) {
    const auto found = std::ranges::find_if(commands, [id](const auto& command) { return command->data.name == id; });
    return found != commands.end() ? &(*found)->data : nullptr;
}

// Goes on after the first match, so Unknown changes all unnamed commands of the kind.
template <class Command, class Id, class Change>
void ChangeAll(const Commands<Command>& commands, Id id, Change change) {
    for (const auto& command : commands) {
        if (command->data.name == id) {
            change(*command);
        }
    }
}

}  // namespace

void Initialize() {
    if (!s_commands->isInit) {
        Middle::InputMiddleMaster::Initialize();
        s_commands->isInit = true;
    }
}

void InputUpdate() {
    if (!s_commands->isInit) {
        return;
    }
    Middle::InputMiddleMaster::InputMiddleUpdate();
    Update(s_commands->boolCmd);
    Update(s_commands->floatCmd);
    Update(s_commands->axisCmd);
    Update(s_commands->vectorCmd);
    Update(s_commands->positionCmd);
}

void CreateEventSystem() {
    const auto has_module = [](const SceneObject* root) {
        return root->GetInTree<engine::ui::InputModule>() != nullptr;
    };
    // Without any root none_of is true, so an empty scene gets the object too.
    if (std::ranges::none_of(engine::world::ActiveScene()->Roots(), has_module)) {
        SceneObject::Create("EventSystem")->Add<engine::ui::InputModule>();
    }
}

// The command must not be null, since updating and finding dereference it. Duplicates aren't
// filtered out: a command that is added twice is updated twice per frame.
void AddCommand(std::shared_ptr<BoolCommand> command) {
    s_commands->boolCmd.push_back(std::move(command));
}
void AddCommand(std::shared_ptr<FloatCommand> command) {
    s_commands->floatCmd.push_back(std::move(command));
}
void AddCommand(std::shared_ptr<AxisCommand> command) {
    s_commands->axisCmd.push_back(std::move(command));
}
void AddCommand(std::shared_ptr<VectorCommand> command) {
    s_commands->vectorCmd.push_back(std::move(command));
}
void AddCommand(std::shared_ptr<PositionCommand> command) {
    s_commands->positionCmd.push_back(std::move(command));
}

BoolCmdData* GetCommand(eKVATBOOLCMDID id) {
    return Find(s_commands->boolCmd, id);
}
FloatCmdData* GetCommand(eKVATFLOATCMDID id) {
    return Find(s_commands->floatCmd, id);
}
AxisCmdData* GetCommand(eKVATAXISCMDID id) {
    return Find(s_commands->axisCmd, id);
}
VectorCmdData* GetCommand(eKVATVECTORCMDID id) {
    return Find(s_commands->vectorCmd, id);
}
PositionCmdData* GetCommand(eKVATPOSITIONCMDID id) {
    return Find(s_commands->positionCmd, id);
}

// Each matching command gets its own copy of the list in its own OrLogicModule. Its data stays, so
// enable and reverse outlast the change.
void SetCommand(eKVATBOOLCMDID id, const CmdModules& modules) {
    ChangeAll(s_commands->boolCmd, id, [&](BoolCommand& command) { command.SetModules(modules); });
}
void SetCommand(eKVATFLOATCMDID id, const CmdModules& modules) {
    ChangeAll(s_commands->floatCmd, id, [&](FloatCommand& command) { command.SetModules(modules); });
}
// The parts are copied and not moved, since several commands may match. These then share the
// parts, which are updated once for each of them. Neither part may be null while the command is
// enabled.
void SetCommand(eKVATAXISCMDID id, std::shared_ptr<FloatCommand> plus, std::shared_ptr<FloatCommand> minus) {
    ChangeAll(s_commands->axisCmd, id, [&](AxisCommand& command) {
        command.plus = plus;
        command.minus = minus;
    });
}
void SetCommand(eKVATVECTORCMDID id, std::shared_ptr<AxisCommand> x, std::shared_ptr<AxisCommand> y) {
    ChangeAll(s_commands->vectorCmd, id, [&](VectorCommand& command) {
        command.x = x;
        command.y = y;
    });
}
// A call without a trigger also takes away the old one.
void SetCommand(eKVATPOSITIONCMDID id, std::shared_ptr<FloatCommand> x, std::shared_ptr<FloatCommand> y,
                std::shared_ptr<BoolCommand> trigger) {
    ChangeAll(s_commands->positionCmd, id, [&](PositionCommand& command) {
        command.x = x;
        command.y = y;
        command.trigger = trigger;
    });
}

}  // namespace kvatMiddle::Input::InputUpperMaster
