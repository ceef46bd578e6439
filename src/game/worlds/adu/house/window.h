#pragma once

#include "game/worlds/adu/adu_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Adu::House {

// The family behind the window. The baby cries for the rattle that its bubble shows, and with that the stage ends.
class ZoomWindow final : public Zoom::AreaCloseUp<&FldStgMapProgressControlAdu::_House> {
public:
    ZoomWindow();

private:
    void ContentLocalStart() override;
    void AcceptItems() override;
    void ContentLocalCloseEnd() override;

    engine::Task<> Comfort();
    engine::Task<> StopCrying();
};

}  // namespace FldStg::Adu::House
