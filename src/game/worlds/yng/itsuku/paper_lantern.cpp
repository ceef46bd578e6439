#include "game/worlds/yng/itsuku/paper_lantern.h"

#include "catalogue/rsrc_sprite.h"
#include "game/worlds/yng/itsuku/lanterns.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Itsuku {

namespace {

constexpr SpriteID Hex1 = spr0328queplnimgA1, Hex2 = spr0328queplnimgA2, Hex3 = spr0328queplnimgA3;
constexpr SpriteID Circle1 = spr0328queplnimgB1, Circle2 = spr0328queplnimgB2, Circle3 = spr0328queplnimgB3;
constexpr SpriteID Square1 = spr0328queplnimgC1, Square2 = spr0328queplnimgC2, Square3 = spr0328queplnimgC3;

constexpr struct Lantern {
    Zoom::PrefabID from;
    SpriteID designs[3];  // in turn
} kLanterns[] = {
    {prf0328queplnpln0, {Square1, Square2, Hex3}},     // owl
    {prf0328queplnpln1, {Circle1, Square2, Circle3}},  // rabbit
    {prf0328queplnpln2, {Hex1, Square2, Square3}},     // deer
    {prf0328queplnpln3, {Hex1, Hex2, Circle3}},        // owl
    {prf0328queplnpln4, {Square1, Circle2, Circle3}},  // rabbit
};

constexpr SpriteID DesignLike(const StoneLantern& stone) {
    constexpr SpriteID kByKindAndCount[][3] = {
        {Hex1, Hex2, Hex3}, {Circle1, Circle2, Circle3}, {Square1, Square2, Square3}};
    return kByKindAndCount[stone.Kind()][stone.Count() - 1];
}

// A lantern's parts are these plus its number.
enum Part { Base, Paper = 10, Body = 20, Hanger = 30 };

constexpr float kHangerUp = -1.34f;
constexpr float kHangerDown = -1.44f;  // it burns

}  // namespace

ZoomPaperLantern::ZoomPaperLantern()
    : CloseUp({}, {spr0328queplnplnon, spr0328queplnplnoff, snd0306sembxscrsel, snd0306seswgswitch}) {
    AddSlot(Slot(Base, prf0328queplnbase));
    for (int i = 0; i < kCount; ++i) {
        AddSlot(Slot(Paper + i, kLanterns[i].from));
        AddSlot(Slot(Body + i, "prf_03_28_que_pln_img").Under(Paper + i).Touched().Dial(kLanterns[i].designs));
        AddSlot(Slot(Hanger + i, "prf_03_28_que_pln_anm").Under(Paper + i).Touched());
    }
}

void ZoomPaperLantern::ContentInit() {
    for (int i = 0; i < kCount; ++i) {
        SetFire(i, false);
    }
}

void ZoomPaperLantern::ContentRunning() {
    for (int i = 0; i < kCount; ++i) {
        if (The(Body + i).IsTapped()) {
            The(Body + i).Turn();
            Sound(snd0306sembxscrsel);
        } else if (The(Hanger + i).IsTapped()) {
            SetFire(i, !_isLit[i]);
            Sound(snd0306seswgswitch);
        }
    }
}

void ZoomPaperLantern::SetFire(int lantern, bool is_lit) {
    _isLit[lantern] = is_lit;
    The(Paper + lantern).SetPicture(is_lit ? spr0328queplnplnon : spr0328queplnplnoff);
    Prop& hanger = The(Hanger + lantern);
    hanger.MoveTo(hanger.Place().x, is_lit ? kHangerDown : kHangerUp);
}

eValidateResult ZoomPaperLantern::Validate() {
    for (int i = 0; i < kCount; ++i) {
        const StoneLantern& stone = kStoneLanterns[i];
        if (kLanterns[i].designs[The(Body + i).Face()] != DesignLike(stone) || _isLit[i] != (stone.candle == Lit)) {
            return eValidateResult::Failure;
        }
    }
    return eValidateResult::Success;
}

}  // namespace FldStg::Yng::Itsuku
