#pragma once

#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"
#include "game/worlds/old/maze/maze_gates.h"

namespace FldStg::Old::Maze {

// A door with its one or two moons. A touch puts the chosen key into an empty moon, or takes the key out again; then
// the door follows. Only the keys are saved.
class MoonGate final : public Common::Gimmick {
public:
    struct Setup {
        const Gate& gate;
        Common::Milestone when = {};    // its empty moons have no icon before
        Common::Milestone opened = {};  // noted when it opens
    };
    MoonGate(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup), m_gate(setup.gate) {}

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;

    void OfferChosenKey(const Moon* moon);
    Task<> SetKey(const Moon* moon, eItemID key);
    Task<> TakeKey(const Moon* moon);
    Task<> UpdateDoor();
    static void ShowKey(const Moon& moon, eItemID key);

    Setup m_setup;
    const Gate& m_gate;
    std::vector<engine::Ref<FldStgActionObject>> m_switches;  // one for each moon
    Common::AnimClass m_door;
    bool m_isOpen = false;
};

}  // namespace FldStg::Old::Maze
