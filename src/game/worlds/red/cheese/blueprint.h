#pragma once

#include <array>
#include <string>

#include "game/zoom/kit/close_up.h"

namespace FldStg::Red::Cheese {

// The plan of the mice's stairs, on five by five cells. Five blocks, which don't turn, are dragged onto it; they fill
// its outline in one way only.
class GimickMouseBluePrint final : public Zoom::CloseUp,
                                   public Zoom::IZoomContentInput,
                                   public Zoom::IZoomContentInputReset {
public:
    struct Block;

    GimickMouseBluePrint();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    Zoom::eValidateResult Validate() override;
    bool IsEnableRESET() override;
    void PushRESET() override;

    void Grab();
    void Drop(const Block& block);
    bool SetPanel(const Block& block);
    void SendToTray(const Block& block) const;
    engine::Vector2 Corner() const;                  // of the board, lower left, in the world
    engine::Vector2 InCells(engine::Vector2) const;  // from there

    std::array<std::string, 5> m_panel;  // rows from the top, in the blocks' letters
    const Block* m_moving = nullptr;
    float m_countTime = 0.0f;  // of the drag
};

}  // namespace FldStg::Red::Cheese
