#include "game/worlds/cld/child/hanoi.h"

#include "engine/scene/scene_object.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Cld::Child {

namespace {

enum class Part { Base, Record, Drawer, StickL, StickC, StickR, MonkeyS, MonkeyM, MonkeyL, MarkS, MarkM, MarkL };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0327quehnibase),
    Slot(Part::Record, prf0327quehniitmrcd).Tapped(),
    Slot(Part::Drawer, prf0327quehnidrw),
    Slot(Part::StickL, prf0327quehnistickL).Tapped(),
    Slot(Part::StickC, prf0327quehnistickC).Tapped(),
    Slot(Part::StickR, prf0327quehnistickR).Tapped(),
    Slot(Part::MonkeyS, prf0327quehnimkyS),
    Slot(Part::MonkeyM, prf0327quehnimkyM),
    Slot(Part::MonkeyL, prf0327quehnimkyL),
    Slot(Part::MarkS, "prf_03_27_que_hni_mky_S_sel"),
    Slot(Part::MarkM, "prf_03_27_que_hni_mky_M_sel"),
    Slot(Part::MarkL, "prf_03_27_que_hni_mky_L_sel"),
};

constexpr Part kPegs[] = {Part::StickL, Part::StickC, Part::StickR};
constexpr struct {
    Part body, mark;
} kMonkeys[] = {{Part::MonkeyS, Part::MarkS}, {Part::MonkeyM, Part::MarkM}, {Part::MonkeyL, Part::MarkL}};

constexpr struct {
    Part peg;
    bool FldStgProgressCtrl_Child::*is_there;
} kMissingPegs[] = {
    {Part::StickC, &FldStgProgressCtrl_Child::isPlaceStickCenter},
    {Part::StickR, &FldStgProgressCtrl_Child::isPlaceStickRight},
};

constexpr float kLift = 0.05f;
constexpr float kDrawerOpenY = -1.815f;
constexpr float kDrawerWaitSec = 0.75f;

// The marker on a peg where this monkey of a tower sits.
std::string_view SeatOf(const std::vector<Monkey>& tower, std::size_t level) {
    constexpr std::string_view kAtBottom[] = {"S_btm", "M_btm", "L_btm"};
    if (level == 0) {
        return kAtBottom[static_cast<int>(tower[0])];
    }
    if (level == 2) {
        return "S_top";
    }
    return tower[1] == Monkey::M ? "M_ctr" : tower[0] == Monkey::M ? "S_ctr_MS" : "S_ctr_LS";
}

}  // namespace

Towers TowersAtLoad(const FldStgProgressCtrl_Child& record) {
    Towers towers;
    towers[record.hanoiState >= HanoiState::GetItem ? Right : Left] = {Monkey::L, Monkey::M, Monkey::S};
    return towers;
}

ZoomContentHanoi::ZoomContentHanoi() : AreaCloseUp(kParts, {snd0305sesdwsel, snd0327sedrwopn}) {}

void ZoomContentHanoi::ContentInit() {
    for (const auto& [peg, is_there] : kMissingPegs) {
        The(peg).SetDrawn(Record().*is_there);
    }
    PushRESET();
    ShowDrawer();
}

void ZoomContentHanoi::PushRESET() {
    _towers = TowersAtLoad(Record());
    _selected.reset();
    m_isAction = false;
    paramBase = std::make_shared<OutData>(_towers);
    ShowTowers();
}

void ZoomContentHanoi::ContentLocalCloseEnd() {
    AreaCloseUp::ContentLocalCloseEnd();
    _selected.reset();
    ShowTowers();
}

void ZoomContentHanoi::ContentRunning() {
    if (State() == HanoiState::OpenDrawer) {
        Play(OpenDrawer());
    }
    for (const eStickKind peg : {Left, Center, Right}) {
        if (State() == HanoiState::Nazotoki && The(kPegs[peg]).IsTapped()) {
            TapPeg(peg);
            ShowTowers();
        }
    }
}

void ZoomContentHanoi::TapPeg(eStickKind peg) {
    if (!_selected) {
        _selected = _towers[peg].empty() ? std::nullopt : std::optional(peg);
    } else if (_selected == peg) {
        _selected.reset();
    } else if (std::vector<Monkey>& from = _towers[*_selected]; Takes(peg, from.back())) {
        Sound(snd0305sesdwsel);
        _towers[peg].push_back(from.back());
        from.pop_back();
        _selected.reset();
        m_isAction = true;
        paramBase = std::make_shared<OutData>(_towers);
    }
}

bool ZoomContentHanoi::Takes(eStickKind peg, Monkey monkey) const {
    return The(kPegs[peg]).IsDrawn() && (_towers[peg].empty() || _towers[peg].back() > monkey);
}

void ZoomContentHanoi::ShowTowers() {
    for (const eStickKind peg : {Left, Center, Right}) {
        const std::vector<Monkey>& tower = _towers[peg];
        for (std::size_t level = 0; level < tower.size(); ++level) {
            const auto& [body, mark] = kMonkeys[static_cast<int>(tower[level])];
            const bool is_lifted = _selected == peg && level + 1 == tower.size();
            The(body).object().SetParent(The(kPegs[peg]).object().FindBelow(SeatOf(tower, level)));
            The(body).MoveTo({0.0f, is_lifted ? kLift : 0.0f, 0.0f});
            The(mark).Show(is_lifted);
        }
    }
}

// Either stick fits either hole.
void ZoomContentHanoi::AcceptItems() {
    for (const auto& [peg, is_there] : kMissingPegs) {
        if (!(Record().*is_there) && (UseOn(peg, eItemID::Cld_STICK_A) || UseOn(peg, eItemID::Cld_STICK_B))) {
            The(peg).SetDrawn(true);
            Record().*is_there = true;
            State() = std::max(State(), HanoiState::Nazotoki);
        }
    }
}

eValidateResult ZoomContentHanoi::Validate() {
    if (State() != HanoiState::Nazotoki || _towers[Right].size() != kMonkeyCount) {
        return eValidateResult::None;
    }
    State() = HanoiState::OpenDrawer;
    return eValidateResult::SuccessContinue;
}

Task<> ZoomContentHanoi::OpenDrawer() {
    co_await Seconds(kDrawerWaitSec);
    Sound(snd0327sedrwopn);
    State() = HanoiState::GetItem;
    ShowDrawer();
}

void ZoomContentHanoi::ShowDrawer() {
    if (Prop& drawer = The(Part::Drawer); State() >= HanoiState::GetItem) {
        drawer.MoveTo(drawer.Place().x, kDrawerOpenY);
    }
    The(Part::Record).Show(State() == HanoiState::GetItem);
}

void ZoomContentHanoi::OfferItems() {
    if (Take(Part::Record, eItemID::Cld_RECORD)) {
        State() = HanoiState::Finish;
    }
}

}  // namespace FldStg::Cld::Child
