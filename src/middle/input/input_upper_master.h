#pragma once

#include "middle/input/commands/input_commands.h"

// The way into the input layers: starts them and moves them on. It also keeps the commands, which are read by their id.

namespace kvatMiddle::Input::InputUpperMaster {

void Initialize();
void InputUpdate();  // once per frame, before anybody asks about input

// Gives the active scene what interface events need, unless it is there.
void CreateEventSystem();

// Commands are updated by kind, in the order in which they were added.
void AddCommand(std::shared_ptr<BoolCommand> command);
void AddCommand(std::shared_ptr<FloatCommand> command);
void AddCommand(std::shared_ptr<AxisCommand> command);
void AddCommand(std::shared_ptr<VectorCommand> command);
void AddCommand(std::shared_ptr<PositionCommand> command);

// Of the first command with the id; none when there is none.
BoolCmdData* GetCommand(eKVATBOOLCMDID id);
FloatCmdData* GetCommand(eKVATFLOATCMDID id);
AxisCmdData* GetCommand(eKVATAXISCMDID id);
VectorCmdData* GetCommand(eKVATVECTORCMDID id);
PositionCmdData* GetCommand(eKVATPOSITIONCMDID id);

// Gives all commands with the id other sources.
void SetCommand(eKVATBOOLCMDID id, const CmdModules& modules);
void SetCommand(eKVATFLOATCMDID id, const CmdModules& modules);
void SetCommand(eKVATAXISCMDID id, std::shared_ptr<FloatCommand> plus, std::shared_ptr<FloatCommand> minus);
void SetCommand(eKVATVECTORCMDID id, std::shared_ptr<AxisCommand> x, std::shared_ptr<AxisCommand> y);
void SetCommand(eKVATPOSITIONCMDID id, std::shared_ptr<FloatCommand> x, std::shared_ptr<FloatCommand> y,
                std::shared_ptr<BoolCommand> trigger = nullptr);

}  // namespace kvatMiddle::Input::InputUpperMaster
