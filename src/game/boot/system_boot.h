#pragma once

#include "engine/base/task.h"
#include "engine/scene/component.h"

// Stands in the start scene, begins the game and goes with that scene.
class SystemBoot final : public engine::Component {
public:
    void OnCreated() override;
    void OnStart() override;

private:
    void BootStart();
    engine::Task<> BootProcAsync();
};

// The first scene, which holds nothing but the boot. The game begins with the next step.
void OpenStartScene();
