#pragma once

#include <array>

#include "game/worlds/cld/cld_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Cld::Cook {

// The box with the screwdriver. Each of five buttons moves a slider to and fro; the first is missing, and the bottle's
// cap takes its place. A slider belongs where the box shows as many rings as the pencil with its sign has.
class ZoomContentBox final : public Zoom::AreaCloseUp<&FldStgMapProgressControlCld::_Cook>,
                             public Zoom::IZoomContentInput,
                             public Zoom::IZoomContentInputOK {
public:
    ZoomContentBox();

private:
    struct Slider {
        int notch = 0;  // from the right
        int step = 1;
    };

    void ContentInit() override;
    void ContentRunning() override;
    void AcceptItems() override;
    bool IsEnableOK() override { return m_isAction; }
    Zoom::eValidateResult Validate() override;

    void Move(std::size_t row);
    BoxState& State() const { return Record().m_boxState; }

    std::array<Slider, 5> _sliders{};
    bool m_isAction = false;
};

}  // namespace FldStg::Cld::Cook
