#include "game/worlds/old/maze/barriers.h"

#include "catalogue/rsrc_wav.h"
#include "game/worlds/old/maze/maze_gates.h"

namespace FldStg::Old::Maze {

namespace {

using enum MazeRecord::eButtonKind;
using Common::ObjectID;

constexpr Common::SoundID kSwapSound = Common::SoundID::snd0330secubeswitch;

}  // namespace

engine::Task<> FSCW_GimickRedBlueSwitchCtrl::LoadAsync() {
    ReqAddLoadResource(kSwapSound);
    return {};
}

void FSCW_GimickRedBlueSwitchCtrl::InitializeSetting() {
    for (const ObjectID cube : m_setup.cubes) {
        AddActionObject(cube);
    }
}

void FSCW_GimickRedBlueSwitchCtrl::ControlUpdate() {
    if (std::ranges::any_of(m_ActionObjectList(),
                            [](const auto& cube) { return cube->_IsActionIconApproachCheck(); })) {
        SwapColour();
    }
}

void FSCW_GimickRedBlueSwitchCtrl::SwapColour() const {
    TheMaze()._ButtonKind = TheMaze()._ButtonKind == Blu ? Red : Blu;
    PlaySound(kSwapSound);
    ShowColour();
}

void FSCW_GimickRedBlueSwitchCtrl::ShowColour() const {
    for (const ObjectID object : m_setup.blue) {
        SetShown(object, TheMaze()._ButtonKind == Blu);
    }
    for (const ObjectID object : m_setup.red) {
        SetShown(object, TheMaze()._ButtonKind == Red);
    }
}

}  // namespace FldStg::Old::Maze
