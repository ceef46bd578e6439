#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Blue {

// clang-format off
enum class eMachineKind {
    Center1FEntrance, Center1F, Center2F,
    LeftB1F, Left1F, Left2F, Left3F,
    RightB1F, Right1F, Right2F, Right3F,
};
// clang-format on

// The buttons of a teleporter, for up and down. The card keys in the hall's console light them, and a lit one closes
// the panel.
class ZoomTransferMachineCommon final : public Zoom::CloseUp {
public:
    struct OutData : Zoom::IZoomContentParameter {
        bool isUp = false;  // the button that was released last
    };

    explicit ZoomTransferMachineCommon(eMachineKind kind);

private:
    void ContentLocalStart() override;
    void ContentRunning() override;

    eMachineKind m_eMachineKind;
};

}  // namespace FldStg::Blue
