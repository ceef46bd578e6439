#include "game/worlds/blue/central/sonar_device.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Blue::Central {

// --- The device

namespace {

enum class Part { Base, Eff, Eff_ON, Battery, ButtonA, ButtonB, ButtonC, ButtonD, ButtonE };
enum eSignKind { Str, Ali, Spa, Ptn, Spb, Stl, Tgt, Non };
constexpr SpriteID kSigns[] = {spr0326quesnrbtn01str, spr0326quesnrbtn02ali, spr0326quesnrbtn03spa,
                               spr0326quesnrbtn04ptn, spr0326quesnrbtn05spb, spr0326quesnrbtn06stl,
                               spr0326quesnrbtn07tgt, spr0326quesnrbtn00def};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0326quesnrbase),
    Slot(Part::Eff, prf0326quesnreff).Animated(),
    Slot(Part::Eff_ON, prf0326quesnreffon),
    Slot(Part::Battery, prf0326quesnrbattery).Tapped(),
    Slot(Part::ButtonA, prf0326quesnrbtnA).Touched().Dial(kSigns),
    Slot(Part::ButtonB, prf0326quesnrbtnB).Pressed().Dial(kSigns),
    Slot(Part::ButtonC, prf0326quesnrbtnC).Pressed().Dial(kSigns),
    Slot(Part::ButtonD, prf0326quesnrbtnD).Pressed().Dial(kSigns),
    Slot(Part::ButtonE, prf0326quesnrbtnE).Pressed().Dial(kSigns),
};
// The answer. Clue: sonar_monitor.svg. Hint: spr0326hntimgCans06 and 07, ST6_PIECE_C_1_9_ANSWER.
constexpr Wheel kButtons[] = {
    // part, starts as, must show
    {Part::ButtonA, Str, Str},  // locked
    {Part::ButtonB, Str, Tgt},  //
    {Part::ButtonC, Str, Stl},  //
    {Part::ButtonD, Str, Spb},  //
    {Part::ButtonE, Str, Ali},
};

}  // namespace

ZoomContentSonar::ZoomContentSonar()
    : AreaCloseUp(kParts, {spr0326quesnrbtnoff, ani0326quesnreffin, snd0326sesnrbtntap, snd0326sesnrbtntaplock,
                           snd0326sesnrbatteryset}) {}

void ZoomContentSonar::ContentInit() {
    const bool is_lit = State() >= SonarState::Nazotoki;
    The(Part::Battery).SetDrawn(is_lit);
    The(Part::Eff).Show(!is_lit);
    The(Part::Eff_ON).Show(is_lit);
    for (const Wheel& button : kButtons) {
        is_lit ? The(button.part).ShowFace(button.start) : The(button.part).SetPicture(spr0326quesnrbtnoff);
    }
}

void ZoomContentSonar::AcceptItems() {
    if (UseOn(Part::Battery, eItemID::Blu_BATTERY)) {
        The(Part::Battery).SetDrawn(true);
        State() = SonarState::OnLmp;
    }
}

void ZoomContentSonar::ContentRunning() {
    State() == SonarState::OnLmp ? Play(LightUp()) : PressButtons();
}

Task<> ZoomContentSonar::LightUp() {
    Sound(snd0326sesnrbatteryset);
    co_await The(Part::Eff).Animate(ani0326quesnreffin);
    ShowStart(kButtons);
    State() = SonarState::Nazotoki;
}

void ZoomContentSonar::PressButtons() {
    const bool is_lit = State() == SonarState::Nazotoki;
    if (The(Part::ButtonA).IsTapped() && is_lit) {
        Sound(snd0326sesnrbtntaplock);
    }
    for (const Wheel& button : std::span(kButtons).subspan(1)) {
        if (The(button.part).ActAsButton({.scale = 0.9f}) && is_lit) {
            The(button.part).Turn();
            Sound(snd0326sesnrbtntap);
            m_isAction = true;
        }
    }
}

eValidateResult ZoomContentSonar::Validate() {
    if (!ShowsAnswer(kButtons)) {
        return eValidateResult::Failure;
    }
    State() = SonarState::Clear;
    return eValidateResult::Success;
}

// --- The monitor

namespace {

enum class HintPart { Base, Monitor, Button };

constexpr Slot kHintParts[] = {
    Slot(HintPart::Base, prf0326quehsnbase),
    Slot(HintPart::Monitor, prf0326quehsnmonitor).Animated(),
    Slot(HintPart::Button, prf0326quehsnbtn).Touched(),
};

}  // namespace

ZoomContentSonarHint::ZoomContentSonarHint() : CloseUp(kHintParts, {ani0326quehsnmonitor, snd0326sehsnbtn}) {}

void ZoomContentSonarHint::ContentRunning() {
    if (The(HintPart::Button).ActAsButton({.scale = 0.9f, .release_sound = snd0326sehsnbtn})) {
        Play(The(HintPart::Monitor).Animate(ani0326quehsnmonitor));
    }
}

}  // namespace FldStg::Blue::Central
