#pragma once

#include "middle/input/commands/command_module.h"

// Commands tell what the player wants, whatever the device: each reads modules or other commands once per frame.

namespace kvatMiddle::Input {

enum class eKVATBOOLCMDID { Unknown, Test01 };
enum class eKVATFLOATCMDID { Unknown };
enum class eKVATAXISCMDID { Unknown };
enum class eKVATVECTORCMDID { Unknown, VirtualStick };
enum class eKVATPOSITIONCMDID { Unknown };

template <class Id>
struct CmdData {
    Id name = Id::Unknown;
    bool enable = true;    // off: the command stays at zero and its modules aren't asked
    bool reverse = false;  // the opposite
};

struct BoolCmdData : CmdData<eKVATBOOLCMDID> {
    bool value = false;
};
struct FloatCmdData : CmdData<eKVATFLOATCMDID> {
    float value = 0.0f;  // 0 to 1
};
struct AxisCmdData : CmdData<eKVATAXISCMDID> {
    float value = 0.0f;  // -1 to 1
};
struct VectorCmdData : CmdData<eKVATVECTORCMDID> {
    float x = 0.0f;  // -1 to 1
    float y = 0.0f;
};
struct PositionCmdData : CmdData<eKVATPOSITIONCMDID> {
    bool trigger = false;
    float x = 0.0f;  // -1 to 1
    float y = 0.0f;
};

class BoolCommand {
public:
    explicit BoolCommand(CmdModules modules) : BoolCommand(eKVATBOOLCMDID::Unknown, std::move(modules)) {}
    BoolCommand(eKVATBOOLCMDID name, CmdModules modules) : data{{name}} { SetModules(std::move(modules)); }

    void SetModules(CmdModules modules) { moduleRoot = std::make_shared<OrLogicModule>(std::move(modules)); }
    void CommandUpdate();

    BoolCmdData data;

private:
    CmdModulePtr moduleRoot;
};

class FloatCommand {
public:
    explicit FloatCommand(CmdModules modules) : FloatCommand(eKVATFLOATCMDID::Unknown, std::move(modules)) {}
    FloatCommand(eKVATFLOATCMDID name, CmdModules modules) : data{{name}} { SetModules(std::move(modules)); }

    void SetModules(CmdModules modules) { moduleRoot = std::make_shared<OrLogicModule>(std::move(modules)); }
    void CommandUpdate();

    FloatCmdData data;

private:
    CmdModulePtr moduleRoot;
};

// The parts of a command are updated with it. Who lists them as commands as well has them updated twice.
struct AxisCommand {
    AxisCmdData data;
    std::shared_ptr<FloatCommand> plus;
    std::shared_ptr<FloatCommand> minus;

    void CommandUpdate();
};

struct VectorCommand {
    VectorCmdData data;
    std::shared_ptr<AxisCommand> x;
    std::shared_ptr<AxisCommand> y;

    void CommandUpdate();
};

struct PositionCommand {
    PositionCmdData data;
    std::shared_ptr<FloatCommand> x;
    std::shared_ptr<FloatCommand> y;
    std::shared_ptr<BoolCommand> trigger;  // none: never triggered

    void CommandUpdate();
};

}  // namespace kvatMiddle::Input
