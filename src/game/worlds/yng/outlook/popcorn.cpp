#include "game/worlds/yng/outlook/popcorn.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_sprite.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Outlook {

namespace {

enum class Part {
    Base,
    Glass,
    Icon0,
    Icon1,
    Icon2,
    Icon3,
    Icon4,
    Icon5,
    Lion,
    ButtonYel,
    ButtonPur,
    ButtonGrn,
    ButtonRed
};
enum IconColor { NotSet, Yel, Pur, Grn, Red };
constexpr SpriteID kColours[] = {spr0328queppcimg0def, spr0328queppcimg1yel, spr0328queppcimg2pur, spr0328queppcimg3gre,
                                 spr0328queppcimg4red};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0328queppcbase),
    Slot(Part::Glass, prf0328queppcbtnbase),
    Slot(Part::Icon0, prf0328queppcimg0).Animated().Dial(kColours),
    Slot(Part::Icon1, prf0328queppcimg1).Animated().Dial(kColours),
    Slot(Part::Icon2, prf0328queppcimg2).Animated().Dial(kColours),
    Slot(Part::Icon3, prf0328queppcimg3).Animated().Dial(kColours),
    Slot(Part::Icon4, prf0328queppcimg4).Animated().Dial(kColours),
    Slot(Part::Icon5, prf0328queppcimg5).Animated().Dial(kColours),
    Slot(Part::Lion, prf0328queppcchr).Animated(),
    Slot(Part::ButtonYel, prf0328queppcbtnyel).Touched(),
    Slot(Part::ButtonPur, prf0328queppcbtnpur).Touched(),
    Slot(Part::ButtonGrn, prf0328queppcbtngre).Touched(),
    Slot(Part::ButtonRed, prf0328queppcbtnred).Touched(),
};

// The answer. Clue: the poster in popcorn.svg. Hint: spr0328hntimgDans04 and 05, ST8_PIECE_D_4_0_ANSWER.
constexpr Wheel kRow[] = {
    // part, starts as, must show
    {Part::Icon0, NotSet, Red},  //
    {Part::Icon1, NotSet, Yel},  //
    {Part::Icon2, NotSet, Pur},  //
    {Part::Icon3, NotSet, Grn},  //
    {Part::Icon4, NotSet, Pur},  //
    {Part::Icon5, NotSet, Red},
};

constexpr struct Button {
    Part part;
    IconColor colour;
} kButtons[] = {{Part::ButtonYel, Yel}, {Part::ButtonPur, Pur}, {Part::ButtonGrn, Grn}, {Part::ButtonRed, Red}};

constexpr struct Dancer {
    Part part;
    Zoom::AnimID clip;
} kDance[] = {
    {Part::Lion, ani0328queppcchr},   {Part::Icon0, ani0328queppcimg0}, {Part::Icon1, ani0328queppcimg1},
    {Part::Icon2, ani0328queppcimg2}, {Part::Icon3, ani0328queppcimg3}, {Part::Icon4, ani0328queppcimg4},
    {Part::Icon5, ani0328queppcimg5},
};

const ButtonLook kButtonLook{.tint = engine::Color::FromText("#E2DCCF"), .release_sound = snd0306secloswitch};

}  // namespace

ZoomPopcorn::ZoomPopcorn() : CloseUp(kParts, {snd0306secloswitch, snd0328seppcclear}) {
    for (const Dancer& dancer : kDance) {
        Need({dancer.clip});
    }
}

void ZoomPopcorn::ContentRunning() {
    for (const Button& button : kButtons) {
        if (The(button.part).ActAsButton(kButtonLook) && !IsEnableOK()) {
            The(kRow[_coloured++].part).ShowFace(button.colour);
        }
    }
}

bool ZoomPopcorn::IsEnableOK() {
    return _coloured == std::ssize(kRow);
}

eValidateResult ZoomPopcorn::Validate() {
    if (!ShowsAnswer(kRow)) {
        return eValidateResult::Failure;
    }
    for (const Dancer& dancer : kDance) {
        The(dancer.part).StartClip(dancer.clip);
    }
    Sound(snd0328seppcclear);
    return eValidateResult::Success;
}

Zoom::eReadyStep ZoomPopcorn::SuccessActionReady() {
    const bool is_over =
        std::ranges::all_of(kDance, [this](const Dancer& each) { return The(each.part).IsClipOver(); });
    return is_over ? Zoom::eReadyStep::ReadyOn : Zoom::eReadyStep::ReadyUp;
}

bool ZoomPopcorn::IsEndActionFailure() {
    _needReset = true;
    return true;
}

Zoom::eSelfReset ZoomPopcorn::CheckSelfReset() {
    return std::exchange(_needReset, false) ? Zoom::eSelfReset::Exec : Zoom::eSelfReset::None;
}

void ZoomPopcorn::PushRESET() {
    ShowStart(kRow);
    _coloured = 0;
}

}  // namespace FldStg::Yng::Outlook
