#pragma once

#include "game/worlds/fnl/common/glide.h"
#include "game/worlds/fnl/fnl_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Fnl::RailCar {

// The toy box: four trolleys change corners, two at a time, and the first key and a honeycomb lie under its cover. The
// two boards beside it show each trolley at the landmark of its corner.
class ZoomDiorama final : public Zoom::AreaCloseUp<&FldStgMapProgressControlFnl::_RailCar>,
                          public Zoom::IZoomContentInput,
                          public Zoom::IZoomContentInputOK,
                          public Zoom::IZoomContentInputReset {
public:
    enum class Pos { TL, TR, BL, BR };
    using Corners = std::array<Pos, 4>;  // by trolley

    ZoomDiorama();

private:
    void ContentInit() override { PushRESET(); }
    void ContentLocalStart() override;
    void ContentRunning() override;
    void ContentLocalCloseEnd() override { Select(std::nullopt); }

    bool IsActiveOK() override { return Status() <= DioramaStatus::TrolleyMoving; }
    bool IsEnableOK() override { return Status() == DioramaStatus::Solving; }
    bool IsActiveRESET() override { return IsActiveOK(); }
    bool IsEnableRESET() override { return IsEnableOK(); }
    void PushRESET() override;
    Zoom::eValidateResult Validate() override;
    void OfferItems() override;

    void Put(const Corners& corners);
    void ChooseTapped();
    void Select(std::optional<int> trolley);
    void Swap(int one, int other);
    void OpenCover();
    DioramaStatus& Status() const { return Record().dioramaStatus; }

    Corners _corners{};
    std::optional<int> _selected;
    std::array<Glide, 2> _moves;
};

// The second board is a sheet of paper, which rustles.
class ZoomDioramaHint02 final : public Zoom::CloseUp {
public:
    ZoomDioramaHint02();

private:
    void ContentLocalStart() override;
};

}  // namespace FldStg::Fnl::RailCar
