#pragma once

#include <array>
#include <optional>
#include <vector>

#include "game/worlds/cld/cld_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Cld::Child {

enum class Monkey { S, M, L };
inline constexpr std::size_t kMonkeyCount = 3;

enum eStickKind { Left, Center, Right };
using Towers = std::array<std::vector<Monkey>, 3>;  // on each peg, from the bottom

// Single moves aren't saved: all sit on the left, or all on the right.
Towers TowersAtLoad(const FldStgProgressCtrl_Child& record);

// Three monkeys on a peg, and two holes for more pegs. They move one at a time, never a larger onto a smaller. When all
// sit at the flag on the right, a drawer with the record opens.
class ZoomContentHanoi final : public Zoom::AreaCloseUp<&FldStgMapProgressControlCld::_Child>,
                               public Zoom::IZoomContentInput,
                               public Zoom::IZoomContentInputReset {
public:
    // For the toy in the room: a new one after each change.
    struct OutData : Zoom::IZoomContentParameter {
        explicit OutData(Towers now) : towers(std::move(now)) {}
        Towers towers;
    };

    ZoomContentHanoi();

private:
    void ContentInit() override;
    void ContentRunning() override;
    void ContentLocalCloseEnd() override;
    void AcceptItems() override;
    void OfferItems() override;
    bool HoldWindow() override { return AreaCloseUp::HoldWindow() || State() == HanoiState::OpenDrawer; }
    bool IsActiveRESET() override { return State() <= HanoiState::Nazotoki; }
    bool IsEnableRESET() override { return m_isAction; }
    void PushRESET() override;
    Zoom::eValidateResult Validate() override;

    void TapPeg(eStickKind peg);
    bool Takes(eStickKind peg, Monkey monkey) const;
    void ShowTowers();
    void ShowDrawer();
    engine::Task<> OpenDrawer();
    HanoiState& State() const { return Record().hanoiState; }

    Towers _towers;
    std::optional<eStickKind> _selected;  // its top monkey is lifted
    bool m_isAction = false;
};

}  // namespace FldStg::Cld::Child
