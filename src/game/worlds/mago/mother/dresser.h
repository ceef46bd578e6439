#pragma once

#include "game/worlds/mago/mago_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::Mother {

// The dresser, tied shut with a string that the scissors cut. Its knobs are the clue for the drawer. Opened a second
// time it shows the mirror inside, which flashes.
class ZoomDresserCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlMago::_Mother> {
public:
    ZoomDresserCtrl();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    void AcceptItems() override;

    engine::Task<> CutString();
    engine::Task<> FlashMirror();
    DresserState& State() const { return Record().dresserState; }
};

}  // namespace FldStg::Mago::Mother
