#include "game/worlds/yng/itsuku/stone_lantern.h"

#include "catalogue/rsrc_sprite.h"
#include "game/worlds/yng/itsuku/lanterns.h"
#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Itsuku {

namespace {

enum class Part { Base, BG_C, BG_E, Lantern, Head, Fire, LU, RU, LD, CD, RD };
constexpr SpriteID kAnimals[] = {spr0328queglnanmowl, spr0328queglnanmrbt, spr0328queglnanmbmb};
constexpr SpriteID kCandles[] = {spr0328queglncdloff, spr0328queglncdlon};
constexpr SpriteID kMarks[] = {spr0328queglnimghex, spr0328queglnimgcir, spr0328queglnimgqua};

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0328queglnbase),
    Slot(Part::BG_C, prf0328queglnbaseC),
    Slot(Part::BG_E, prf0328queglnbaseE),
    Slot(Part::Lantern, prf0328queglnmain),
    Slot(Part::Head, prf0328queglnanm).Dial(kAnimals),
    Slot(Part::Fire, prf0328queglncdl).Dial(kCandles),
    Slot(Part::LU, prf0328queglnimg0).Dial(kMarks),
    Slot(Part::RU, prf0328queglnimg1).Dial(kMarks),
    Slot(Part::LD, prf0328queglnimg2).Dial(kMarks),
    Slot(Part::CD, prf0328queglnimg3).Dial(kMarks),
    Slot(Part::RD, prf0328queglnimg4).Dial(kMarks),
};

// By the order of a lantern's marks.
constexpr Part kPlaces[] = {Part::LU, Part::RU, Part::LD, Part::CD, Part::RD};

}  // namespace

ZoomStoneLantern::ZoomStoneLantern(Type type) : CloseUp(kParts), _type(type) {}

void ZoomStoneLantern::ContentInit() {
    const StoneLantern& lantern = kStoneLanterns[static_cast<int>(_type)];
    The(Part::BG_C).Show(_type == Type::C);
    The(Part::BG_E).Show(_type == Type::E);
    The(Part::Head).ShowFace(lantern.animal);
    The(Part::Fire).ShowFace(lantern.candle);
    for (std::size_t place = 0; place < std::size(kPlaces); ++place) {
        if (const Mark mark = lantern.marks[place]; mark == None) {
            The(kPlaces[place]).Hide();
        } else {
            The(kPlaces[place]).ShowFace(mark);
        }
    }
}

}  // namespace FldStg::Yng::Itsuku
