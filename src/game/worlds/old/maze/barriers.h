#pragma once

#include "game/works/base/gimmick.h"

namespace FldStg::Old::Maze {

// The red and blue barriers of a room. One colour is in force in the whole maze, and any cube swaps it.
class FSCW_GimickRedBlueSwitchCtrl final : public Common::Gimmick {
public:
    struct Setup {
        std::vector<Common::ObjectID> cubes = {};
        std::vector<Common::ObjectID> blue = {};  // shown while that colour is in force
        std::vector<Common::ObjectID> red = {};
    };
    FSCW_GimickRedBlueSwitchCtrl(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

private:
    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override { ShowColour(); }
    void ControlUpdate() override;

    void SwapColour() const;
    void ShowColour() const;

    Setup m_setup;
};

}  // namespace FldStg::Old::Maze
