#include "game/worlds/yng/itsuku/stone_lantern.h"

#include "game/zoom/puzzle.h"

namespace FldStg::Yng::Itsuku {

namespace {

enum class Part { Base, BG_C, BG_E, Lantern, Head, Fire, LU, RU, LD, CD, RD };
enum Animal { Owl, Rabbit, Deer };
enum Candle { Unlit, Lit };
enum Mark { None = -1, Hexagon, Circle, Square };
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

// Left and right above the candle; left, centre and right below it.
constexpr Part kPlaces[] = {Part::LU, Part::RU, Part::LD, Part::CD, Part::RD};

constexpr struct {
    Animal animal;
    Candle candle;
    Mark marks[std::size(kPlaces)];
} kLanterns[] = {
    {Owl, Lit, {Hexagon, Hexagon, None, Hexagon, None}},  // A
    {Rabbit, Unlit, {None, None, None, Circle, None}},    // B
    {Deer, Lit, {Square, Square, None, Square, None}},    // C
    {Owl, Lit, {None, Hexagon, Hexagon, None, None}},     // D
    {Rabbit, Unlit, {Circle, None, None, None, Circle}},  // E
};

}  // namespace

ZoomStoneLantern::ZoomStoneLantern(Type type) : CloseUp(kParts), _type(type) {}

void ZoomStoneLantern::ContentInit() {
    const auto& lantern = kLanterns[static_cast<int>(_type)];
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
