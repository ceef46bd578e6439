#pragma once

#include "game/works/works.h"

namespace FldStg::Blue::Central {

// Beside the core. The hall's root is the origin of the world.
inline constexpr engine::Vector3 kCatsSeat{-1.7f, 3.315f, 14.3f};
inline constexpr engine::Vector3 kCatsHeading{0.0f, 90.0f, 0.0f};

// The ship's core. Its puzzle opens when the cat sits beside it. When it shines again the alien gives the girl a piece
// of the door, and sends her back to the forest.
class FSCW_GimickCoreCtrl final : public GimickZoomCommonCtrl {
public:
    FSCW_GimickCoreCtrl(FldStgFloatingControl* area, TimelineID restored_before);

private:
    enum class eMove { Start, Moving, End };

    bool CheckClear() override;
    void Initialize() override;
    void SetClearObject() override;
    bool BeforeOpenZoomEvent() override;
    void CloseZoomEvent() override { JoinCat(); }
    void ControlUpdate_Finish() override;

    void OnCatSeated(scr_CharaBaseControl* cat);
    Task<> ReceivePresent();
    void JoinCat() const;

    eMove m_move = eMove::Start;
};

}  // namespace FldStg::Blue::Central
