#include "game/worlds/old/star/street_lamp.h"

#include "catalogue/rsrc_sprite.h"
#include "game/worlds/old/common/electric_param.h"
#include "game/worlds/old/star/bench_lines.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Old::Star {

namespace {

enum Part { Base, LineTop, LineBtm, LineLeft, LineRight, StarTL, StarTR, StarC, StarBL, StarBR };
enum Colour { None, Red, Green, Blue, Yellow, Purple };
constexpr SpriteID kStars[] = {spr0330queslistroff, spr0330queslistrred, spr0330queslistrgre,
                               spr0330queslistrblu, spr0330queslistryel, spr0330queslistrpur};

constexpr Slot kParts[] = {
    Slot(Base, prf0330queslibase),
    Slot(LineTop, prf0330queslilinhorT),
    Slot(LineBtm, prf0330queslilinhorB),
    Slot(LineLeft, prf0330queslilinverL),
    Slot(LineRight, prf0330queslilinverR),
    Slot(StarTL, prf0330queslistrTL).Dial(kStars),
    Slot(StarTR, prf0330queslistrTR).Dial(kStars),
    Slot(StarC, prf0330queslistrC).Dial(kStars),
    Slot(StarBL, prf0330queslistrBL).Dial(kStars),
    Slot(StarBR, prf0330queslistrBR).Dial(kStars),
};

constexpr struct {
    Colour stars[5];  // top left, top right, centre, bottom left, bottom right
    Line lines[4];    // of the bench, as they lie here: top, bottom, left, right
} TypePrms[] = {
    {{Yellow, Yellow, Blue, Yellow, Yellow}, {H_CL, H_BL, V_BL, V_BC}},  // A
    {{Red, Yellow, None, Yellow, Green}, {H_TR, H_CR, V_TC, V_TR}},      // B
    {{Red, Yellow, Purple, Yellow, Yellow}, {V_TC, V_TL, H_TL, H_CL}},   // C, a quarter turned against the clock
    {{Yellow, Green, None, Yellow, Yellow}, {H_CR, H_BR, V_BC, V_BR}},   // D
};

}  // namespace

ZoomStreetLamp::ZoomStreetLamp(Type type) : CloseUp(kParts, {spr0330queslibaseon, spr0330queslibaseoff}), _type(type) {}

void ZoomStreetLamp::ContentLocalStart() {
    CloseUp::ContentLocalStart();
    const bool is_lit = HasPower(paramBase);
    const auto& pattern = TypePrms[static_cast<int>(_type)];
    The(Base).SetPicture(is_lit ? spr0330queslibaseon : spr0330queslibaseoff);
    for (int part = StarTL; const Colour star : pattern.stars) {
        The(part).Show(star != None);
        The(part++).ShowFace(is_lit ? star : None);
    }
    for (int part = LineTop; const Line line : pattern.lines) {
        The(part++).Show(is_lit && MustBeLit(line));
    }
}

}  // namespace FldStg::Old::Star
