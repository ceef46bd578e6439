#include "game/worlds/yng/egypt/pyramid_wall.h"

#include <algorithm>
#include <bit>

#include "catalogue/rsrc_anim.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Egypt {

namespace {

using Sockets = ZoomPyramid::Sockets;

enum Part {
    // The panels.
    Owl,
    Horus,
    Mejed,
    Cobra,
    Lion,
    HorusMejed,
    QuailLion,
    CobraOwl,
    // The sockets, by row and place. The centre is hidden until its stone has fallen.
    S11,
    S12,
    S20,
    S21,
    S22,
    S23,
    S24,
    S31,
    S32,
    S33,
    S34,
    S35,
    // The rest.
    Base,
    Jewel,
    CenterStone
};

constexpr Slot kParts[] = {
    Slot(Base, prf0328queprmbase),
    Slot(S11, "col_1_1"),
    Slot(S12, "col_1_2"),
    Slot(S20, "col_2_0"),
    Slot(S21, "col_2_1"),
    Slot(S22, "col_2_2").Touched(),
    Slot(S23, "col_2_3"),
    Slot(S24, "col_2_4"),
    Slot(S31, "col_3_1"),
    Slot(S32, "col_3_2"),
    Slot(S33, "col_3_3"),
    Slot(S34, "col_3_4"),
    Slot(S35, "col_3_5"),
    Slot(Jewel, prf0328queprmpnljwl).Hidden(),
    Slot(Owl, prf0328queprmpnlowl).Touched(),
    Slot(Horus, prf0328queprmpnlhrs).Touched(),
    Slot(Mejed, prf0328queprmpnlmje).Touched(),
    Slot(Cobra, prf0328queprmpnlsnk).Touched(),
    Slot(Lion, prf0328queprmpnlsek).Touched(),
    Slot(HorusMejed, prf0328queprmpnlhrsmje).Touched(),
    Slot(QuailLion, prf0328queprmpnlqalsek).Touched(),
    Slot(CobraOwl, prf0328queprmpnlsnkowl).Touched(),
    Slot(CenterStone, prf0328queprmpnlcnt).Animated(),
};

constexpr Sockets In(auto... sockets) {
    return ((1u << sockets) | ...);
}

// Every place that a panel of each shape can take.
constexpr Sockets kTriangle[] = {In(S12), In(S20), In(S22), In(S24), In(S32), In(S34)};
constexpr Sockets kInvertTriangle[] = {In(S11), In(S21), In(S23), In(S31), In(S33), In(S35)};
constexpr Sockets kDiamondVert[] = {In(S12, S23), In(S20, S31), In(S22, S33), In(S24, S35)};
constexpr Sockets kDiamondHoriL[] = {In(S11, S12), In(S21, S22), In(S23, S24), In(S31, S32), In(S33, S34)};
constexpr Sockets kDiamondHoriR[] = {In(S20, S21), In(S22, S23), In(S32, S33), In(S34, S35)};

// The answer. Clue: pyramid.svg. Hint: spr0328hntimgCans03, ST8_PIECE_C_2_0_ANSWER.
constexpr struct Panel {
    std::span<const Sockets> fits;
    Sockets answer;
} kPanels[] = {
    {kTriangle, In(S32)},           // Owl
    {kInvertTriangle, In(S33)},     // Horus
    {kTriangle, In(S24)},           // Mejed
    {kInvertTriangle, In(S21)},     // Cobra
    {kInvertTriangle, In(S23)},     // Lion
    {kDiamondHoriR, In(S34, S35)},  // HorusMejed
    {kDiamondHoriL, In(S11, S12)},  // QuailLion
    {kDiamondVert, In(S20, S31)},   // CobraOwl
};

constexpr float kDepthInWall = 5.4f;

}  // namespace

ZoomPyramid::ZoomPyramid()
    : AreaCloseUp(kParts, {ani0328queprmpnlcntact, snd1000secompzlgrab, snd1000secompzlset, snd0328seprmpnloff}),
      _drag(*this, {Owl, Horus, Mejed, Cobra, Lion, HorusMejed, QuailLion, CobraOwl},
            {.keeps_grip = false, .grab_sound = snd1000secompzlgrab}) {}

void ZoomPyramid::ContentInit() {
    if (Status() < PyramidStatus::PanelSetted) {
        return;
    }
    for (int panel = Owl; panel <= CobraOwl; ++panel) {
        Place(panel, kPanels[panel].answer);
    }
    if (Status() == PyramidStatus::CenterPanelFalling) {
        Status() = PyramidStatus::CenterPanelFalled;
    }
    The(CenterStone).Show(Status() == PyramidStatus::PanelSetted);
    The(S22).Show(Status() < PyramidStatus::JewelSetted);
    The(Jewel).Show(Status() >= PyramidStatus::JewelSetted);
}

void ZoomPyramid::ContentRunning() {
    switch (Status()) {
        case PyramidStatus::PanelSetting:
            DragPanels();
            break;
        case PyramidStatus::PanelSetted:
            The(CenterStone).StartClip(ani0328queprmpnlcntact);
            Sound(snd0328seprmpnloff);
            Status() = PyramidStatus::CenterPanelFalling;
            break;
        case PyramidStatus::CenterPanelFalling:
            if (The(CenterStone).IsClipOver()) {
                The(CenterStone).Hide();
                The(S22).Show();
                Status() = PyramidStatus::CenterPanelFalled;
            }
            break;
        default:
            break;
    }
}

void ZoomPyramid::DragPanels() {
    switch (_drag.Update()) {
        case Zoom::Drag::Step::Grabbed:
            _covered[_drag.Piece().part().value] = 0;
            break;
        case Zoom::Drag::Step::Dropped:
            Drop(_drag.Piece().part().value);
            break;
        case Zoom::Drag::Step::Lost:
            _drag.Piece().GoHome();
            break;
        default:
            break;
    }
}

void ZoomPyramid::Drop(int panel) {
    const Sockets sockets = SocketsUnderFinger(panel);
    if (sockets == 0 || std::ranges::any_of(_covered, [sockets](Sockets other) { return (other & sockets) != 0; })) {
        The(panel).GoHome();
        return;
    }
    Place(panel, sockets);
    Sound(snd1000secompzlset);
    if (std::ranges::equal(_covered, kPanels, {}, {}, &Panel::answer)) {
        Status() = PyramidStatus::PanelSetted;
    }
}

// The socket under the finger, and for a diamond its other half. None where this shape doesn't fit.
Sockets ZoomPyramid::SocketsUnderFinger(int panel) const {
    for (int socket = S11; socket <= S35; ++socket) {
        if (The(socket).IsShown() && The(socket).Covers(Finger())) {
            for (const Sockets place : kPanels[panel].fits) {
                if ((place & In(socket)) != 0) {
                    return place;
                }
            }
        }
    }
    return 0;
}

void ZoomPyramid::Place(int panel, Sockets sockets) {
    const int first = std::countr_zero(sockets);
    const int last = std::bit_width(sockets) - 1;
    _covered[panel] = sockets;
    The(panel).MoveTo({0.0f, 0.0f, kDepthInWall});
    The(panel).CentreOn((The(first).Centre() + The(last).Centre()) * 0.5f);
}

void ZoomPyramid::AcceptItems() {
    if (Status() == PyramidStatus::CenterPanelFalled && UseOn(S22, eItemID::Yng_Jewelry)) {
        The(Jewel).Show();
        The(S22).Hide();
        Sound(snd1000secompzlset);
        Status() = PyramidStatus::JewelSetted;
    }
}

eValidateResult ZoomPyramid::Validate() {
    if (Status() != PyramidStatus::JewelSetted) {
        return eValidateResult::Failure;
    }
    Status() = PyramidStatus::Solved;
    return eValidateResult::Success;
}

}  // namespace FldStg::Yng::Egypt
