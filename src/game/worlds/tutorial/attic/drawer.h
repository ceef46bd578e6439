#pragma once

#include "game/worlds/tutorial/lessons/curtain.h"
#include "game/worlds/tutorial/tutorial_progress.h"
#include "game/zoom/kit/drag.h"

namespace FldStg::Tutrial::_04 {

// The drawer's lock, which teaches OK and RESET. A handle slides its cover aside; behind that three marbles are dragged
// into the hollows that bear their signs.
class Zoom_GimmickDrawer final : public Zoom::AreaCloseUp<&FldStgMapProgressControlTut::_04>,
                                 public Zoom::IZoomContentInput,
                                 public Zoom::IZoomContentInputOK,
                                 public Zoom::IZoomContentInputReset {
public:
    Zoom_GimmickDrawer();

private:
    enum class eCtrlSTATUS { CLOSE, SLID, POPUP1, POPUP2, OPEN, WAITCLEAR };

    void ContentInit() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return !isCompleted; }
    bool IsEnableOK() override { return !m_board.IsEmpty(); }
    bool IsEnableRESET() override { return m_ctrlStatus == eCtrlSTATUS::OPEN && !m_board.IsEmpty(); }
    void PushRESET() override;
    Zoom::eValidateResult Validate() override;

    void SlideCover();
    void ShowCover(float ratio);
    void Explain();
    void PlaceMarbles();
    void ShowShadowsAndSlots();

    eCtrlSTATUS m_ctrlStatus = eCtrlSTATUS::CLOSE;
    bool m_isSliding = false;
    float m_befRatio = 0.5f;   // how far the cover is open
    float m_ratioMove = 0.5f;  // the last change of that, towards shut
    Zoom::SocketBoard m_board;
    float m_touchTime = 0.0f;
    std::optional<InputMask> m_fullMask;
    std::optional<Curtain> m_curtain;
};

}  // namespace FldStg::Tutrial::_04
