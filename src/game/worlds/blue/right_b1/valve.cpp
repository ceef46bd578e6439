#include "game/worlds/blue/right_b1/valve.h"

#include <cmath>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Blue::RightB1 {

namespace {

enum class Part { Base, Toggle, Valve, PanelA, PanelB, PanelC, PanelD, Tutorial };
enum eSignKind { ONE, TWO, THREE, FOUR, FIVE, SIX };
constexpr SpriteID kSigns[] = {spr0326quevlvpnl1, spr0326quevlvpnl2, spr0326quevlvpnl3,
                               spr0326quevlvpnl4, spr0326quevlvpnl5, spr0326quevlvpnl6};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0326quevlvbase),
    Slot(Part::Toggle, prf0326quevlvtgl).Touched(),
    Slot(Part::Valve, prf0326quevlvvlv).Touched(),
    Slot(Part::PanelA, prf0326quevlvpnlA).Dial(kSigns),
    Slot(Part::PanelB, prf0326quevlvpnlB).Dial(kSigns),
    Slot(Part::PanelC, prf0326quevlvpnlC).Dial(kSigns),
    Slot(Part::PanelD, prf0326quevlvpnlD).Dial(kSigns),
    Slot(Part::Tutorial, prf0326quevlvtutorial).Hidden(),
};
// The answer. Clue: valve.svg. Hint: spr0326hntimgBans01, ST6_PIECE_B_6_0_ANSWER.
constexpr Wheel kDials[] = {
    // part, starts as, must show
    {Part::PanelA, ONE, SIX},    // toggle left, against the clock
    {Part::PanelB, ONE, THREE},  // toggle left, with the clock
    {Part::PanelC, ONE, FIVE},   // toggle right, against the clock
    {Part::PanelD, ONE, TWO},    // toggle right, with the clock
};

constexpr float BASE_ROT = 90.0f;
constexpr float kFullTurn = 360.0f;
constexpr float kSnapsUpAbove = 36.0f;
constexpr float kRestSeconds = 0.35f;
constexpr float kQuietDegrees = 2.0f;

float Wrapped(float degrees) {
    return degrees - kFullTurn * std::floor(degrees / kFullTurn);
}

float SnappedToQuarter(float degrees, float up_above) {
    const float rest = std::fmod(degrees, BASE_ROT);
    return Wrapped(degrees - rest + (rest > up_above ? BASE_ROT : 0.0f));
}

// Since the last count, in whole degrees; with the clock is more than 0.
float DegreesTurned(float counted, float angle) {
    constexpr float kOnlyAcrossZero = 120.0f;
    float turned = counted - angle;
    if (std::abs(turned) >= kOnlyAcrossZero) {
        turned = counted == 0.0f           ? kFullTurn - angle
                 : counted == BASE_ROT     ? BASE_ROT
                 : counted == 3 * BASE_ROT ? -BASE_ROT
                                           : turned;
    }
    return std::nearbyint(turned);
}

float DirectionOf(engine::Vector2 way) {
    return std::atan2(way.y, way.x) * engine::kRadiansToDegrees;
}

}  // namespace

ZoomContentValve::ZoomContentValve()
    : AreaCloseUp(kParts, {snd0302sebrdbtnset, snd0326sevlvrot, snd0326sevlvpnlchange, snd0306secmrtut,
                           ani0306quecmrtutorial}) {}

void ZoomContentValve::ContentInit() {
    _angle = The(Part::Valve).object().transform().LocalEulerAngles().z;
    The(Part::Toggle).renderer().flip_x = _isToggleLeft;
    ShowStart(kDials);
}

void ZoomContentValve::ContentLocalStart() {
    if (Record().valveState == ValveState::Anim) {
        Play(ShowHowItTurns());
    }
}

Task<> ZoomContentValve::ShowHowItTurns() {
    Sound(snd0306secmrtut);
    The(Part::Tutorial).Show();
    co_await The(Part::Tutorial).Animate(ani0306quecmrtutorial);
    The(Part::Tutorial).Hide();
    Record().valveState = ValveState::Nazotoki;
}

void ZoomContentValve::ContentRunning() {
    if (m_lastTouchPosition) {
        IsFingerDown() ? FollowFinger() : LetGo();
    }
    if (The(Part::Valve).IsTriggered()) {
        m_lastTouchPosition = Finger();
        m_startAngle = _angle;
        m_isStop = true;
    }
    if (The(Part::Toggle).IsTapped()) {
        Sound(snd0302sebrdbtnset);
        _isToggleLeft = !_isToggleLeft;
        The(Part::Toggle).renderer().flip_x = _isToggleLeft;
    }
}

void ZoomContentValve::FollowFinger() {
    const engine::Vector2 hub = The(Part::Valve).Centre();
    const engine::Vector2 before = *std::exchange(m_lastTouchPosition, Finger());
    TurnTo(Wrapped(_angle + (DirectionOf(Finger() - hub) - DirectionOf(before - hub))));
    Creak(Finger() != before);
}

// At the beginning of a move, and again only after a rest.
void ZoomContentValve::Creak(bool has_moved) {
    if (!has_moved) {
        m_stopTime += engine::clock::FrameTime();
        return;
    }
    m_isStop = std::exchange(m_stopTime, 0.0f) >= kRestSeconds || m_isStop;
    if (m_isStop && std::abs(_angle - m_lastStop) >= kQuietDegrees) {
        m_isStop = false;
        m_lastStop = _angle;
        Sound(snd0326sevlvrot);
    }
}

void ZoomContentValve::LetGo() {
    m_lastTouchPosition.reset();
    if (_angle != m_startAngle) {
        TurnTo(SnappedToQuarter(_angle, kSnapsUpAbove));
    }
}

void ZoomContentValve::TurnTo(float degrees) {
    _angle = degrees;
    The(Part::Valve).SetAngle(_angle);
    const float turned = DegreesTurned(m_lastEulerAngles, _angle);
    const int quarters = engine::ToInt(std::abs(turned) / BASE_ROT);
    if (quarters == 0) {
        return;
    }
    Prop& dial = The(kDials[(_isToggleLeft ? 0 : 2) + (turned > 0.0f ? 1 : 0)].part);
    for (int quarter = 0; quarter < quarters; ++quarter) {
        dial.Turn();
    }
    m_isAction = true;
    Sound(snd0326sevlvpnlchange);
    m_lastEulerAngles = SnappedToQuarter(_angle, BASE_ROT / 2.0f);
}

eValidateResult ZoomContentValve::Validate() {
    if (!ShowsAnswer(kDials)) {
        return eValidateResult::Failure;
    }
    Record().valveState = ValveState::Clear;
    return eValidateResult::Success;
}

}  // namespace FldStg::Blue::RightB1
