#pragma once

#include <array>
#include <optional>

#include "game/worlds/cld/cld_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Cld::Child {

// A bear with five pencils in its back and a candle in its mouth; the mouse beside it has the corkscrew. Two taps swap
// two pencils. The box in the kitchen shows their order: its buttons, read along its arrow.
class ZoomContentPencil final : public Zoom::AreaCloseUp<&FldStgMapProgressControlCld::_Child>,
                                public Zoom::IZoomContentInput,
                                public Zoom::IZoomContentInputOK {
public:
    enum class Pencil;
    using Order = std::array<Pencil, 5>;

    ZoomContentPencil();

private:
    void ContentInit() override;
    void ContentRunning() override;
    void ContentLocalCloseEnd() override;
    void OfferItems() override;
    bool IsActiveOK() override { return State() == PencilState::Nazotoki; }
    bool IsEnableOK() override { return m_isAction; }
    Zoom::eValidateResult Validate() override;

    void TapSlot(std::size_t slot);
    void Select(std::optional<std::size_t> slot);
    engine::Task<> DropCandle();
    PencilState& State() const { return Record().pencilState; }

    Order _order{};
    std::optional<std::size_t> _selected;
    bool m_isAction = false;
};

}  // namespace FldStg::Cld::Child
