#pragma once

#include <array>
#include <optional>

#include "game/worlds/old/old_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Old::Train {

// The carriage's inner door: one picture cut into twelve panels, four of which are the plates from the park. Two taps
// swap two places. The picture itself is the clue. Only which plates are set is saved, not where anything lies.
class ZoomDoor final : public Zoom::AreaCloseUp<&FldStgMapProgressControlOld::_Train>,
                       public Zoom::IZoomContentInput,
                       public Zoom::IZoomContentInputOK,
                       public Zoom::IZoomContentValidateSuccessCustomizable {
public:
    enum class PanelID { A, B, C, D, E, F, G, H, I, J, K, L, Empty };
    using Board = std::array<PanelID, 12>;  // row by row from the top

    ZoomDoor();

private:
    enum class Status { Solving, PanelMoving, Solved };

    void ContentInit() override;
    void ContentRunning() override;
    void ContentLocalCloseEnd() override;
    void AcceptItems() override;

    bool IsActiveOK() override { return _status != Status::Solved; }
    bool IsEnableOK() override { return _status == Status::Solving; }
    Zoom::eValidateResult Validate() override;
    Zoom::eReadyStep SuccessActionReady() override;

    std::optional<int> TappedPlace() const;
    void Put(PanelID panel, int place);
    void Lift(int place, bool is_lifted) const;
    void Choose(int place);
    void MovePanels();
    void Slide(int from, int to, float part_of_way) const;
    engine::Task<> ComeAlive(Zoom::Code piece, Zoom::AnimID clip);

    Board _board;
    Status _status = Status::Solving;
    std::optional<int> _selected;
    std::pair<int, int> _swapped;  // the two places whose panels are on their way
    float _lerpSec = 0.0f;
    int _movingPieces = 0;
};

}  // namespace FldStg::Old::Train
