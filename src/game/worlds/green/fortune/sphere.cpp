#include "game/worlds/green/fortune/sphere.h"

#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Green::Fortune {

namespace {

// clang-format off
enum Part {
    WholeBase, WholeStar, WholeMoon, Ball,
    CloseBase, StarButton, MoonButton, ShutL, ShutR, OpenL, OpenR, StarPiece, MoonPiece, DigitL, DigitC, DigitR,
    // The lamps: their group, and their corner in it.
    L_LT, L_LB, L_RT, L_RB, C_LT, C_LB, C_RT, C_RB, R_LT, R_LB, R_RT, R_RB,
};
// clang-format on

enum eColor { Red, Blue, Yellow };
constexpr SpriteID kLamps[] = {spr0305quehoriptlmpred, spr0305quehoriptlmpblu, spr0305quehoriptlmpyel};
constexpr SpriteID kBalls[] = {spr0305quehorzensphoff, spr0305quehorzensphmon, spr0305quehorzensphstr};
constexpr SpriteID kSmallStars[] = {spr0305quehorzenbtnstroff, spr0305quehorzenbtnstron};
constexpr SpriteID kSmallMoons[] = {spr0305quehorzenbtnmonoff, spr0305quehorzenbtnmonon};
constexpr SpriteID kStars[] = {spr0305quehoriptbtnstroff, spr0305quehoriptbtnstron};
constexpr SpriteID kMoons[] = {spr0305quehoriptbtnmonoff, spr0305quehoriptbtnmonon};

constexpr Slot kParts[] = {
    Slot(WholeBase, prf0305quehorzenbase).Tapped(),
    Slot(WholeStar, prf0305quehorzenbtnstr).Dial(kSmallStars),
    Slot(WholeMoon, prf0305quehorzenbtnmon).Dial(kSmallMoons),
    Slot(Ball, prf0305quehorzensph).Dial(kBalls),
    Slot(CloseBase, prf0305quehoriptbase),
    Slot(StarButton, prf0305quehoriptbtnstr).Tapped().Dial(kStars),
    Slot(MoonButton, prf0305quehoriptbtnmon).Tapped().Dial(kMoons),
    Slot(ShutL, prf0305quehoriptdorclsL),
    Slot(ShutR, prf0305quehoriptdorclsR),
    Slot(OpenL, prf0305quehoriptdoropnL).Hidden(),
    Slot(OpenR, prf0305quehoriptdoropnR).Hidden(),
    Slot(StarPiece, prf0305quehoriptitmstr).Hidden(),
    Slot(MoonPiece, prf0305quehoriptitmmon).Hidden(),
    Slot(DigitL, prf0305quehoriptfnt).Named("digit_left").Tapped().Dial(Zoom::kDisplayDigits),
    Slot(DigitC, prf0305quehoriptfnt).Named("digit_centre").Tapped().Dial(Zoom::kDisplayDigits),
    Slot(DigitR, prf0305quehoriptfnt).Named("digit_right").Tapped().Dial(Zoom::kDisplayDigits),
};

constexpr Part kDigitParts[] = {DigitL, DigitC, DigitR};
constexpr float kDigitSpacing = 0.913f;
constexpr float kLampX[] = {-1.301f, -0.547f, -0.377f, 0.377f, 0.547f, 1.301f};
constexpr float kLampY[] = {1.222f, 0.218f};

struct Lamp {
    Part part;
    eColor color;
};
constexpr Lamp kMoonLamps[] = {{L_RB, Blue}, {C_RT, Blue}, {C_RB, Red}, {R_LB, Red}, {R_RT, Yellow}};
constexpr Lamp kStarLamps[] = {{L_LT, Yellow}, {C_LT, Blue}, {R_LT, Red}};

}  // namespace

struct ZoomSphereCtrl::Side {
    std::span<const Lamp> lamps;
    Wheel answer[3];
    int ball;
    Part button, smallButton, shutDoor, openDoor, piece;
    eItemID item;
    bool FldStgProgressCtrl_Fortune::*isSolved;
    bool FldStgProgressCtrl_Fortune::*isTaken;
};

namespace {

// clang-format off
// The answer. Clue: the cards in sphere.svg. Hint: spr0305hntimgDans06 to 08, ST4_PIECE_D_2_1_ANSWER and _D_2_2_ANSWER.
constexpr ZoomSphereCtrl::Side kSides[] = {
    {kMoonLamps, {{DigitL, 0, 3}, {DigitC, 0, 9}, {DigitR, 0, 9}},
     1, MoonButton, WholeMoon, ShutR, OpenR, MoonPiece, eItemID::Grn_FRAME_RT,
     &FldStgProgressCtrl_Fortune::isSucSphereMoon, &FldStgProgressCtrl_Fortune::isGetFrame_rt},
    {kStarLamps, {{DigitL, 0, 4}, {DigitC, 0, 3}, {DigitR, 0, 2}},
     2, StarButton, WholeStar, ShutL, OpenL, StarPiece, eItemID::Grn_FRAME_LT,
     &FldStgProgressCtrl_Fortune::isSucSphereStar, &FldStgProgressCtrl_Fortune::isGetFrame_lt},
};
// clang-format on

}  // namespace

ZoomSphereCtrl::ZoomSphereCtrl() : AreaCloseUp(kParts, {snd0305sehorbtn, snd0305sehornum, snd0305sehorcov}) {
    for (int lamp = 0; lamp <= R_RB - L_LT; ++lamp) {
        AddSlot(Slot(L_LT + lamp, prf0305quehoriptlmp)
                    .At(kLampX[lamp / 2], kLampY[lamp % 2], kUsualDepth + 0.9f)
                    .Dial(kLamps));
    }
}

void ZoomSphereCtrl::ContentInit() {
    The(DigitL).MoveTo(-kDigitSpacing, The(DigitL).Place().y);
    The(DigitC).MoveTo(0.0f, The(DigitC).Place().y);
    The(DigitR).MoveTo(kDigitSpacing, The(DigitR).Place().y);
}

void ZoomSphereCtrl::ContentRunning() {
    if (m_solved != nullptr) {
        Play(HandOut());
    } else if (The(WholeBase).IsTapped()) {
        m_isZoom = true;
        ShowView();
    } else {
        TakeInput();
    }
}

void ZoomSphereCtrl::TakeInput() {
    for (const Part digit : kDigitParts) {
        if (m_side != nullptr && The(digit).IsTapped()) {
            Sound(snd0305sehornum);
            The(digit).Turn();
            m_isActive = true;
        }
    }
    for (const Side& side : kSides) {
        if (The(side.button).IsTapped() && m_side != &side) {
            Sound(snd0305sehorbtn);
            ChangeSphere(&side);
        }
    }
}

void ZoomSphereCtrl::PushRETURN() {
    m_isZoom = false;
    ShowView();
}

void ZoomSphereCtrl::ChangeSphere(const Side* side) {
    m_side = side;
    if (side != nullptr) {
        ShowStart(side->answer);
    }
    ShowView();
}

void ZoomSphereCtrl::ShowView() const {
    Show({WholeBase, WholeStar, WholeMoon, Ball}, !m_isZoom);
    Show({CloseBase, StarButton, MoonButton, ShutL, ShutR}, m_isZoom);
    The(Ball).ShowFace(m_side != nullptr ? m_side->ball : 0);
    for (const Side& side : kSides) {
        const int is_on = m_side == &side ? 1 : 0;
        The(side.button).ShowFace(is_on);
        The(side.button).SetTouchable(!(Record().*side.isTaken));
        The(side.smallButton).ShowFace(is_on);
    }
    for (const Part digit : kDigitParts) {
        The(digit).Show(m_isZoom);
        The(digit).SetDrawn(m_side != nullptr);
    }
    for (int lamp = L_LT; lamp <= R_RB; ++lamp) {
        The(lamp).Show(m_isZoom);
        The(lamp).SetDrawn(false);
    }
    if (m_side != nullptr) {
        for (const auto& [part, color] : m_side->lamps) {
            The(part).SetDrawn(true);
            The(part).ShowFace(color);
        }
    }
}

eValidateResult ZoomSphereCtrl::Validate() {
    if (m_side == nullptr) {
        return eValidateResult::None;
    }
    if (!ShowsAnswer(m_side->answer)) {
        return eValidateResult::Failure;
    }
    m_solved = m_side;
    Record().*m_side->isSolved = true;
    return Record().IsSucSphere() ? eValidateResult::SuccessContinue : eValidateResult::SuccessContinueInput;
}

Task<> ZoomSphereCtrl::HandOut() {
    const Side& side = *m_solved;
    The(side.shutDoor).Hide();
    Show({side.openDoor, side.piece});
    Sound(snd0305sehorcov);
    co_await Seconds(1.0f);

    The(side.piece).Hide();
    Give(side.item);
    Record().*side.isTaken = true;
    co_await WaitForItemBar();
    The(side.openDoor).Hide();
    ChangeSphere(nullptr);
    if (IsEmpty()) {
        co_await Seconds(0.75f);
    }
    m_solved = nullptr;
}

}  // namespace FldStg::Green::Fortune
