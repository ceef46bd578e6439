#pragma once

#include <vector>

#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::Living {

// The remote control: three digits and OK. It has no answer of its own, and hands the number to the television. The
// programme list lies beside it.
class Zoom_GimmickTvControler final : public Zoom::CloseUp,
                                      public Zoom::IZoomContentInputOK,
                                      public Zoom::IZoomContentInputReset {
public:
    struct OutData : Zoom::IZoomContentParameter {
        explicit OutData(int number) : m_number(number) {}
        int m_number;
    };

    Zoom_GimmickTvControler();

private:
    void ContentInit() override;
    void ContentRunning() override;
    bool IsEnableOK() override;
    void PushOK() override;
    bool IsEnableRESET() override { return !m_number.empty(); }
    void PushRESET() override;

    void ShowDisplay();

    std::vector<int> m_number;  // the newest digit first
};

}  // namespace FldStg::Mago::Living
