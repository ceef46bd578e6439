#pragma once

#include "game/worlds/green/green_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Green::Alter {

// A board of twelve signs, three of which are buttons, and a drawer with a paw button. The two altars are each other's
// clue: one board is the mirror image of the other, and has its buttons in other places.
class ZoomAltar final : public Zoom::AreaCloseUp<&FldStgMapProgressControlGreen::_Alter>,
                        public Zoom::IZoomContentInput,
                        public Zoom::IZoomContentInputOK {
public:
    enum class Side { Left, Right };
    struct Board;

    explicit ZoomAltar(Side side);

private:
    void ContentInit() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return Steps() == AltarSteps::Zoom; }
    bool IsEnableOK() override { return m_isActive; }
    Zoom::eValidateResult Validate() override;
    void OfferItems() override;

    void PressButtons();
    void OpenCover();
    AltarSteps& Steps() const;

    const Board& m_board;
    bool m_isActive = false;  // a button has been pressed
    bool m_isCoverOpen = false;
};

}  // namespace FldStg::Green::Alter
