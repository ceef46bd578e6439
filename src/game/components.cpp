/*
 * Hands the engine a table that pairs component classes with their registered names; another class
 * needs a row there.
 */
#include "game/components.h"

#include "engine/scene/component_registry.h"
#include "game/system/boot/system_base_control.h"
#include "game/system/boot/system_boot.h"

namespace {

constexpr engine::ComponentClass kComponents[] = {
    engine::ComponentNamed<SystemBaseControl>("SystemBaseControl"),
    engine::ComponentNamed<SystemBoot>("SystemBoot"),
};

}  // namespace

void RegisterGameComponents() {
    engine::RegisterComponents(kComponents);
}
