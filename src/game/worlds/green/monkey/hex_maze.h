#pragma once

#include "game/worlds/green/monkey/maze_paths.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Green::Monkey {

// A piece slides along the grooves of two drums, which arrows turn, to any hollow that is tapped. It has to press the
// switch at the top right, which uncovers the hollow at the bottom right, and then get there.
class Zoom_GimmickMaze final : public Zoom::CloseUp, public Zoom::IZoomContentInput {
public:
    Zoom_GimmickMaze();

private:
    void ContentInit() override;
    void ContentRunning() override;
    Zoom::eValidateResult Validate() override;

    void ShowHollows(eHEXTYPE drum) const;
    engine::Task<> TurnDrum(eHEXTYPE drum, int way);
    void SendPieceTo(MazePoint target);
    engine::Task<> Slide(std::vector<MazePoint> way);
    engine::Task<> Rock();
    engine::Task<> Press();
    void OpenCover();

    DrumFaces m_hexFace{};
    MazePoint m_nowPos{0, 2};
    std::optional<int> m_kmaFace;  // of the drum that the piece rests on
    bool m_isGoalOpen = false;
    bool m_isSolved = false;
};

}  // namespace FldStg::Green::Monkey
