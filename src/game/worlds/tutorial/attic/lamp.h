#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Tutrial::_04 {

// Only to watch: the broom knocks the piece out of the lamp, and the window closes.
class Zoom_GimmickLight final : public Zoom::CloseUp {
public:
    Zoom_GimmickLight();

private:
    void ContentLocalStart() override;

    engine::Task<> KnockPieceOut();
};

}  // namespace FldStg::Tutrial::_04
