#pragma once

#include <algorithm>
#include <cmath>
#include <memory>
#include <utility>
#include <vector>

// What commands are made of: a tree of modules that read the devices or combine others. Modules advance when they are
// asked, so one with a memory must be asked once per frame.

namespace kvatMiddle::Input {

class InputCmdModule {
public:
    virtual ~InputCmdModule() = default;
    virtual bool ModuleUpdate_Bool() { return false; }
    virtual float ModuleUpdate_Float() { return 0.0f; }
};

using CmdModulePtr = std::shared_ptr<InputCmdModule>;
using CmdModules = std::vector<CmdModulePtr>;

// On while all are on; modules behind the first one that is off aren't asked. The value is the smallest.
class AndLogicModule final : public InputCmdModule {
public:
    explicit AndLogicModule(CmdModules modules) : modules(std::move(modules)) {}

    bool ModuleUpdate_Bool() override {
        return std::ranges::all_of(modules, [](const auto& module) { return module->ModuleUpdate_Bool(); });
    }
    float ModuleUpdate_Float() override {
        float least = modules.empty() ? 0.0f : INFINITY;
        for (const auto& module : modules) {
            least = std::min(least, module->ModuleUpdate_Float());
        }
        return least;
    }

private:
    CmdModules modules;
};

// On while one is on; modules behind it aren't asked. The value is the largest.
class OrLogicModule final : public InputCmdModule {
public:
    explicit OrLogicModule(CmdModules modules) : modules(std::move(modules)) {}

    bool ModuleUpdate_Bool() override {
        return std::ranges::any_of(modules, [](const auto& module) { return module->ModuleUpdate_Bool(); });
    }
    float ModuleUpdate_Float() override {
        float most = 0.0f;
        for (const auto& module : modules) {
            most = std::max(most, module->ModuleUpdate_Float());
        }
        return most;
    }

private:
    CmdModules modules;
};

class NotLogicModule final : public InputCmdModule {
public:
    explicit NotLogicModule(CmdModulePtr module) : module(std::move(module)) {}

    bool ModuleUpdate_Bool() override { return !module->ModuleUpdate_Bool(); }
    float ModuleUpdate_Float() override { return 1.0f - module->ModuleUpdate_Float(); }

private:
    CmdModulePtr module;
};

class XorLogicModule final : public InputCmdModule {
public:
    XorLogicModule(CmdModulePtr module1, CmdModulePtr module2)
        : module1(std::move(module1)), module2(std::move(module2)) {}

    bool ModuleUpdate_Bool() override {
        const bool first = module1->ModuleUpdate_Bool();
        return first != module2->ModuleUpdate_Bool();
    }
    float ModuleUpdate_Float() override {
        const float first = module1->ModuleUpdate_Float();
        return std::abs(first - module2->ModuleUpdate_Float());
    }

private:
    CmdModulePtr module1;
    CmdModulePtr module2;
};

}  // namespace kvatMiddle::Input
