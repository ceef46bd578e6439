/*
 * Paints a small picture of an item from discs, rings, boxes, bars and polygons. PaintItemDrawing
 * looks for the first table entry whose text begins the item's name and calls its function with a
 * Pen, which turns fractions of the target area into the sketch's coordinates. Each function
 * paints from back to front, so the order of its calls decides what stays visible. Some also read
 * the name, mostly its ending, to pick a colour, a letter or an extra part. Nothing is kept
 * between calls except the constant colours and the table.
 */
#include "standin/art/item_drawings.h"

#include <cmath>
#include <initializer_list>
#include <vector>

#include "standin/art/symbols.h"
#include "standin/names.h"

namespace standin {

using engine::Color;
using engine::Rect;
using engine::Vector2;

namespace {

Color Rgb(int r, int g, int b) {
    return Color::FromBytes(r, g, b);
}

// Colours shared by several drawings. Shades that belong to one item are written where they are
// used.
const Color kBread = Rgb(226, 160, 92);
const Color kBrown = Rgb(152, 100, 66);
const Color kWood = Rgb(196, 142, 92);
const Color kGold = Rgb(246, 196, 74);
const Color kSteel = Rgb(168, 180, 196);
const Color kDark = Rgb(96, 100, 116);
const Color kRed = Rgb(222, 84, 76);
const Color kBlue = Rgb(92, 148, 214);
const Color kGreen = Rgb(112, 178, 84);
const Color kWhite = Rgb(255, 253, 246);

// Draws in parts of the area, from its lower left corner.
class Pen {
public:
    // The sketch is held by reference and must outlive the pen; the area is copied. That keeps a
    // Pen cheap enough to hand to each drawing by value.
    Pen(Sketch& sketch, const Rect& area) : sketch_(sketch), area_(area) {}

    // The radius follows the width alone, so a disc stays round in an area that is not square. In
    // an area 200 wide and 100 high, a disc at 0.5, 0.5 with radius 0.1 has its centre 100 right
    // and 50 up from the corner and a radius of 20.
    void Disc(float x, float y, float r, const Color& color) { sketch_.Circle(At(x, y), r * area_.width, color); }
    void Ring(float x, float y, float r, float width, const Color& color) {
        sketch_.Ring(At(x, y), r * area_.width, width * area_.width, color);
    }
    // Here x and y are the lower left corner, not the centre as for a disc. The height follows the
    // area's height, but the corner radius follows its width.
    void Box(float x, float y, float width, float height, float corner, const Color& color) {
        sketch_.RoundedBox({At(x, y).x, At(x, y).y, width * area_.width, height * area_.height}, corner * area_.width,
                           color);
    }
    void Bar(float x1, float y1, float x2, float y2, float width, const Color& color) {
        sketch_.Line(At(x1, y1), At(x2, y2), width * area_.width, color);
    }
    void Shape(std::initializer_list<Vector2> points, const Color& color) {
        // The corners keep the order of the list, since the outline runs from each one to the
        // next. Some outlines bend inward, such as the banana and the tomato's leaf, so the
        // drawings rely on a polygon fill that can handle that.
        std::vector<Vector2> corners;
        for (const Vector2 point : points) {
            corners.push_back(At(point.x, point.y));
        }
        sketch_.Polygon(corners, color);
    }
    void Letter(char letter, float x, float y, float size, const Color& color) {
        // The letter gets a square box centred on x, y. With size 0.5 in an area 100 wide, the
        // side is 50 and the box begins 25 to the left of the point and 25 below it.
        const float side = size * area_.width;
        sketch_.Text(std::string(1, letter), {At(x, y).x - side / 2.0f, At(x, y).y - side / 2.0f, side, side}, side,
                     color);
    }

private:
    Vector2 At(float x, float y) const { return {area_.x + x * area_.width, area_.y + y * area_.height}; }

    Sketch& sketch_;
    Rect area_;
};

// --- Food --------------------------------------------------------------------------------------------------------

void Bun(Pen pen, std::string_view) {
    // The layers overlap a little so that no gap shows: the lower half ends at 0.42 and the
    // filling begins at 0.38. The filling is 0.84 wide against 0.8, so it sticks out by 0.02 on
    // both sides.
    pen.Box(0.1f, 0.2f, 0.8f, 0.22f, 0.1f, kBread);
    pen.Box(0.08f, 0.38f, 0.84f, 0.1f, 0.05f, Rgb(252, 226, 176));
    pen.Box(0.1f, 0.46f, 0.8f, 0.36f, 0.26f, kBread);
    // The first seed spells out Vector2 because the type of the list is worked out from it; the
    // bare pairs after it could not supply one.
    for (const Vector2 seed : {Vector2{0.34f, 0.66f}, {0.5f, 0.72f}, {0.66f, 0.66f}}) {
        pen.Disc(seed.x, seed.y, 0.03f, kWhite);
    }
}

void Cheese(Pen pen, std::string_view) {
    pen.Shape({{0.06f, 0.22f}, {0.06f, 0.5f}, {0.94f, 0.5f}, {0.94f, 0.22f}}, kGold);
    // The top face shares the edge at 0.5 with the front face, and the holes below stay inside the
    // front.
    pen.Shape({{0.06f, 0.5f}, {0.7f, 0.82f}, {0.94f, 0.5f}}, Rgb(255, 224, 130));
    pen.Disc(0.28f, 0.36f, 0.07f, Rgb(222, 160, 48));
    pen.Disc(0.56f, 0.3f, 0.05f, Rgb(222, 160, 48));
    pen.Disc(0.76f, 0.4f, 0.06f, Rgb(222, 160, 48));
}

void Lettuce(Pen pen, std::string_view) {
    for (int i = 0; i < 9; ++i) {
        // This is a ninth of a full turn per step, so the leaves stand 40 degrees apart and the
        // last, at 320, does not fall on the first. Sine for x and cosine for y put the first leaf
        // at the top.
        const float angle = engine::kPi * static_cast<float>(i) / 4.5f;
        pen.Disc(0.5f + 0.27f * std::sin(angle), 0.5f + 0.27f * std::cos(angle), 0.16f, kGreen);
    }
    // Covers the middle that the ring of leaves leaves open: they reach inward only to 0.27 - 0.16
    // = 0.11 from the centre.
    pen.Disc(0.5f, 0.5f, 0.26f, Rgb(164, 214, 116));
    pen.Bar(0.5f, 0.24f, 0.5f, 0.7f, 0.05f, kWhite);
    pen.Bar(0.5f, 0.44f, 0.34f, 0.58f, 0.035f, kWhite);
    pen.Bar(0.5f, 0.44f, 0.66f, 0.58f, 0.035f, kWhite);
}

void Tomato(Pen pen, std::string_view) {
    pen.Disc(0.36f, 0.42f, 0.27f, kRed);
    pen.Disc(0.64f, 0.42f, 0.27f, kRed);
    pen.Disc(0.5f, 0.38f, 0.28f, kRed);
    pen.Shape({{0.5f, 0.56f}, {0.24f, 0.72f}, {0.46f, 0.7f}, {0.5f, 0.88f}, {0.54f, 0.7f}, {0.76f, 0.72f}}, kGreen);
    pen.Disc(0.3f, 0.5f, 0.05f, Rgb(248, 160, 148));
}

void Apple(Pen pen, std::string_view) {
    // The stem comes first so that the fruit hides its foot. The two upper discs meet at about
    // 0.67, a little below their tops at 0.7, which gives the dent it grows from.
    pen.Bar(0.5f, 0.62f, 0.56f, 0.9f, 0.05f, kBrown);
    pen.Shape({{0.56f, 0.76f}, {0.72f, 0.9f}, {0.84f, 0.8f}, {0.68f, 0.72f}}, kGreen);
    pen.Disc(0.37f, 0.44f, 0.26f, kRed);
    pen.Disc(0.63f, 0.44f, 0.26f, kRed);
    pen.Disc(0.5f, 0.32f, 0.24f, kRed);
    pen.Disc(0.3f, 0.52f, 0.05f, Rgb(248, 160, 148));
}

void Banana(Pen pen, std::string_view) {
    // The outline follows the outer bend from the stem to the tip, then comes back along the inner
    // bend.
    pen.Shape({{0.14f, 0.78f},
               {0.2f, 0.42f},
               {0.46f, 0.18f},
               {0.82f, 0.16f},
               {0.88f, 0.26f},
               {0.58f, 0.36f},
               {0.36f, 0.56f},
               {0.26f, 0.82f}},
              Rgb(255, 216, 84));
    pen.Bar(0.2f, 0.8f, 0.18f, 0.9f, 0.07f, kBrown);
    pen.Disc(0.86f, 0.2f, 0.04f, kBrown);
}

void Mango(Pen pen, std::string_view) {
    pen.Disc(0.42f, 0.4f, 0.28f, Rgb(255, 176, 76));
    pen.Disc(0.58f, 0.52f, 0.26f, Rgb(250, 140, 78));
    // Lies halfway between the other two discs, in a colour between theirs, to soften the step
    // from one to the other.
    pen.Disc(0.5f, 0.46f, 0.26f, Rgb(255, 162, 74));
    pen.Shape({{0.66f, 0.74f}, {0.86f, 0.92f}, {0.9f, 0.74f}, {0.74f, 0.68f}}, kGreen);
}

void Grape(Pen pen, std::string_view) {
    pen.Bar(0.5f, 0.74f, 0.54f, 0.94f, 0.05f, kBrown);
    for (int row = 0; row < 4; ++row) {
        for (int i = 0; i <= 3 - row; ++i) {
            // Centres each row on 0.5. Row 0 has four grapes at 0.2, 0.4, 0.6 and 0.8, row 1 has
            // three at 0.3, 0.5 and 0.7, and row 3 has a single one at 0.5. The radius is more
            // than half the spacing, so neighbours overlap, and the two shades keep them apart.
            const float x = 0.5f + (static_cast<float>(i) - static_cast<float>(3 - row) / 2.0f) * 0.2f;
            pen.Disc(x, 0.7f - static_cast<float>(row) * 0.17f, 0.115f,
                     i % 2 == 0 ? Rgb(140, 92, 176) : Rgb(160, 112, 196));
        }
    }
}

void Cake(Pen pen, std::string_view) {
    pen.Shape({{0.1f, 0.2f}, {0.1f, 0.5f}, {0.9f, 0.5f}, {0.9f, 0.2f}}, Rgb(252, 226, 176));
    pen.Box(0.1f, 0.3f, 0.8f, 0.08f, 0.0f, Rgb(240, 140, 150));
    pen.Shape({{0.1f, 0.5f}, {0.6f, 0.72f}, {0.9f, 0.5f}}, kWhite);
    pen.Disc(0.56f, 0.72f, 0.12f, kRed);
}

void Popcorn(Pen pen, std::string_view) {
    for (const Vector2 corn : {Vector2{0.28f, 0.66f}, {0.44f, 0.76f}, {0.6f, 0.7f}, {0.74f, 0.64f}, {0.5f, 0.62f}}) {
        pen.Disc(corn.x, corn.y, 0.12f, Rgb(255, 240, 190));
    }
    // The tub goes over the popcorn and hides what hangs below its rim at 0.6.
    pen.Shape({{0.24f, 0.08f}, {0.14f, 0.6f}, {0.86f, 0.6f}, {0.76f, 0.08f}}, kWhite);
    for (const float x : {0.2f, 0.46f, 0.72f}) {
        pen.Shape({{x + 0.06f, 0.08f}, {x, 0.6f}, {x + 0.12f, 0.6f}, {x + 0.14f, 0.08f}}, kRed);
    }
}

void Acorn(Pen pen, std::string_view) {
    pen.Disc(0.5f, 0.38f, 0.27f, Rgb(206, 146, 84));
    pen.Shape({{0.3f, 0.24f}, {0.5f, 0.02f}, {0.7f, 0.24f}}, Rgb(206, 146, 84));
    // The cup is painted after the nut and covers its round top, which ends at 0.65 while the cup
    // reaches 0.74.
    pen.Box(0.16f, 0.5f, 0.68f, 0.24f, 0.12f, kBrown);
    pen.Bar(0.5f, 0.72f, 0.54f, 0.9f, 0.07f, kBrown);
}

// --- Tools -------------------------------------------------------------------------------------------------------

void Broom(Pen pen, std::string_view) {
    pen.Bar(0.86f, 0.92f, 0.42f, 0.42f, 0.07f, kWood);
    pen.Shape({{0.5f, 0.46f}, {0.36f, 0.32f}, {0.04f, 0.18f}, {0.22f, 0.0f}, {0.36f, 0.3f}}, kGold);
    pen.Shape({{0.52f, 0.4f}, {0.36f, 0.52f}, {0.02f, 0.24f}, {0.26f, 0.02f}}, kGold);
    // The band lies across the lower end of the handle and hides where it meets the bristles.
    pen.Bar(0.34f, 0.5f, 0.52f, 0.36f, 0.06f, kRed);
}

void Scissors(Pen pen, std::string_view) {
    pen.Bar(0.34f, 0.34f, 0.74f, 0.94f, 0.09f, kSteel);
    pen.Bar(0.66f, 0.34f, 0.26f, 0.94f, 0.09f, Lighter(kSteel));
    pen.Ring(0.3f, 0.2f, 0.13f, 0.08f, kRed);
    pen.Ring(0.7f, 0.2f, 0.13f, 0.08f, kRed);
    // The pivot sits where the blades cross: both pass x = 0.5 at 0.34 + 0.4 * 0.6 = 0.58. Moving
    // a blade means moving this disc too.
    pen.Disc(0.5f, 0.58f, 0.04f, kDark);
}

void Screwdriver(Pen pen, std::string_view) {
    pen.Bar(0.5f, 0.5f, 0.88f, 0.12f, 0.07f, kSteel);
    // The grip lies on the same diagonal as the shaft and meets it at 0.5, 0.5; its greater width
    // covers the shaft's end.
    pen.Bar(0.2f, 0.8f, 0.5f, 0.5f, 0.2f, kRed);
    pen.Bar(0.24f, 0.8f, 0.46f, 0.58f, 0.05f, Rgb(250, 160, 148));
}

void Corkscrew(Pen pen, std::string_view) {
    pen.Box(0.14f, 0.74f, 0.72f, 0.16f, 0.08f, kWood);
    pen.Bar(0.5f, 0.74f, 0.5f, 0.52f, 0.06f, kSteel);
    for (int i = 0; i < 4; ++i) {
        // The turns begin at 0.5, 0.38, 0.26 and 0.14, and each drops by 0.07, which leaves 0.05
        // before the next. As they all slant the same way, they read as the front of a spiral.
        const float y = 0.5f - static_cast<float>(i) * 0.12f;
        pen.Bar(0.36f, y, 0.64f, y - 0.07f, 0.06f, kSteel);
    }
}

void Scoop(Pen pen, std::string_view) {
    pen.Bar(0.5f, 0.5f, 0.5f, 0.92f, 0.09f, kWood);
    pen.Shape({{0.24f, 0.52f}, {0.76f, 0.52f}, {0.72f, 0.2f}, {0.5f, 0.02f}, {0.28f, 0.2f}}, kSteel);
}

void Rope(Pen pen, std::string_view) {
    pen.Ring(0.5f, 0.48f, 0.34f, 0.14f, kWood);
    pen.Ring(0.5f, 0.48f, 0.16f, 0.12f, Lighter(kWood));
    // The loose end starts on the coil: 0.24 to the right and 0.24 below the centre is about 0.34
    // away, the radius of the outer ring.
    pen.Bar(0.74f, 0.24f, 0.94f, 0.06f, 0.1f, kWood);
}

void Cords(Pen pen, std::string_view) {
    pen.Bar(0.1f, 0.2f, 0.5f, 0.34f, 0.07f, kDark);
    pen.Bar(0.5f, 0.34f, 0.5f, 0.54f, 0.07f, kDark);
    // The plug begins at 0.5, below the cable's end at 0.54, and the pins begin at 0.74, below the
    // plug's top at 0.76, so all parts join without a gap.
    pen.Box(0.32f, 0.5f, 0.36f, 0.26f, 0.06f, kBlue);
    pen.Bar(0.42f, 0.74f, 0.42f, 0.92f, 0.06f, kSteel);
    pen.Bar(0.58f, 0.74f, 0.58f, 0.92f, 0.06f, kSteel);
}

void Battery(Pen pen, std::string_view) {
    pen.Box(0.4f, 0.82f, 0.2f, 0.1f, 0.02f, kSteel);
    pen.Box(0.26f, 0.06f, 0.48f, 0.78f, 0.07f, kDark);
    // Painted over the body with the same top edge at 0.84, so the upper part turns gold and the
    // rest stays dark.
    pen.Box(0.26f, 0.56f, 0.48f, 0.28f, 0.07f, kGold);
    pen.Shape({{0.54f, 0.52f}, {0.38f, 0.28f}, {0.5f, 0.28f}, {0.46f, 0.1f}, {0.62f, 0.34f}, {0.5f, 0.34f}}, kWhite);
}

void Lever(Pen pen, std::string_view item) {
    pen.Bar(0.5f, 0.22f, 0.7f, 0.72f, 0.09f, kSteel);
    // The ending tells levers of one kind apart: _B is blue, _C is green, and any other name is
    // red.
    pen.Disc(0.72f, 0.78f, 0.14f, item.ends_with("_B") ? kBlue : item.ends_with("_C") ? kGreen : kRed);
    // The base comes last to hide the foot of the rod, which starts inside it at 0.22.
    pen.Box(0.16f, 0.08f, 0.68f, 0.2f, 0.07f, kDark);
}

void Handle(Pen pen, std::string_view) {
    pen.Ring(0.5f, 0.5f, 0.34f, 0.12f, kRed);
    pen.Bar(0.5f, 0.2f, 0.5f, 0.8f, 0.08f, kRed);
    pen.Bar(0.2f, 0.5f, 0.8f, 0.5f, 0.08f, kRed);
    pen.Disc(0.5f, 0.5f, 0.12f, kSteel);
}

void Button(Pen pen, std::string_view) {
    pen.Box(0.12f, 0.14f, 0.76f, 0.3f, 0.1f, kDark);
    pen.Box(0.24f, 0.34f, 0.52f, 0.36f, 0.2f, kRed);
    pen.Box(0.32f, 0.54f, 0.3f, 0.08f, 0.04f, Rgb(250, 160, 148));
}

void Paws(Pen pen, std::string_view item) {
    // Names that end in AB get the warm colour, all others the blue one.
    pen.Disc(0.5f, 0.5f, 0.44f, item.ends_with("AB") ? Rgb(250, 196, 120) : Rgb(150, 196, 236));
    pen.Disc(0.5f, 0.38f, 0.17f, kWhite);
    for (const Vector2 toe : {Vector2{0.26f, 0.54f}, {0.42f, 0.68f}, {0.58f, 0.68f}, {0.74f, 0.54f}}) {
        pen.Disc(toe.x, toe.y, 0.075f, kWhite);
    }
}

void Feather(Pen pen, std::string_view) {  // a bird's button
    pen.Disc(0.5f, 0.5f, 0.44f, Rgb(180, 216, 236));
    pen.Shape({{0.3f, 0.24f}, {0.36f, 0.62f}, {0.72f, 0.8f}, {0.64f, 0.42f}}, kBlue);
    pen.Bar(0.24f, 0.18f, 0.62f, 0.68f, 0.035f, kWhite);
}

void Scope(Pen pen, std::string_view) {
    pen.Box(0.26f, 0.12f, 0.48f, 0.6f, 0.06f, kGold);
    pen.Box(0.2f, 0.66f, 0.6f, 0.16f, 0.05f, kBrown);
    pen.Disc(0.5f, 0.4f, 0.17f, kBlue);
    pen.Disc(0.45f, 0.46f, 0.05f, kWhite);
}

void Lens(Pen pen, std::string_view) {
    // The discs share a centre, so they must go from the largest to the smallest or the last would
    // hide the others. The fleck of light sits off the centre.
    pen.Disc(0.5f, 0.5f, 0.42f, kDark);
    pen.Disc(0.5f, 0.5f, 0.32f, kBlue);
    pen.Disc(0.5f, 0.5f, 0.2f, Lighter(kBlue, 0.5f));
    pen.Disc(0.4f, 0.62f, 0.07f, kWhite);
}

void Camera(Pen pen, std::string_view) {
    pen.Box(0.08f, 0.18f, 0.84f, 0.54f, 0.09f, kDark);
    // Overlaps the body in the same colour, so the two look like one piece.
    pen.Box(0.32f, 0.66f, 0.36f, 0.16f, 0.05f, kDark);
    pen.Disc(0.5f, 0.44f, 0.2f, kWhite);
    pen.Disc(0.5f, 0.44f, 0.14f, kBlue);
    pen.Disc(0.8f, 0.62f, 0.05f, kRed);
}

void WateringCan(Pen pen, std::string_view item) {
    pen.Ring(0.34f, 0.56f, 0.24f, 0.08f, Darker(kGreen, 0.2f));
    pen.Bar(0.6f, 0.3f, 0.92f, 0.72f, 0.09f, kGreen);
    // The body covers the inner end of the spout and part of the handle's ring, so it has to
    // follow them.
    pen.Box(0.24f, 0.12f, 0.44f, 0.48f, 0.07f, kGreen);
    // Only a name that ends in _w shows water, as drops below the mouth of the spout.
    if (item.ends_with("_w")) {
        for (const Vector2 drop : {Vector2{0.9f, 0.5f}, {0.98f, 0.4f}, {0.84f, 0.34f}}) {
            pen.Disc(drop.x, drop.y, 0.05f, kBlue);
        }
    }
}

void Oars(Pen pen, std::string_view) {
    for (const float side : {0.0f, 1.0f}) {
        // Mirrors the second oar: with side 0 a value stays as it is, with side 1 it becomes 1 -
        // value, so 0.14 turns into 0.86. The two shafts cross at the middle.
        const auto x = [side](float value) { return side + (1.0f - 2.0f * side) * value; };
        pen.Bar(x(0.14f), 0.88f, x(0.68f), 0.34f, 0.06f, kWood);
        pen.Bar(x(0.7f), 0.32f, x(0.86f), 0.14f, 0.17f, Lighter(kWood));
    }
}

void Key(Pen pen, std::string_view item) {
    // No ending gives the metal here: an even hash of the whole name means gold, an odd one steel.
    // Renaming a key can therefore change its colour.
    const Color color = HashOf(item) % 2 == 0 ? kGold : kSteel;
    pen.Ring(0.28f, 0.68f, 0.17f, 0.1f, color);
    pen.Bar(0.42f, 0.56f, 0.88f, 0.14f, 0.1f, color);
    // Both teeth start on the shaft, which passes close to 0.7, 0.3 and 0.84, 0.18. If the shaft
    // moves, they must move with it.
    pen.Bar(0.7f, 0.3f, 0.8f, 0.42f, 0.09f, color);
    pen.Bar(0.84f, 0.18f, 0.94f, 0.3f, 0.09f, color);
}

void Eraser(Pen pen, std::string_view) {
    // The two parts share the edge from 0.5, 0.82 to 0.74, 0.58, so they touch without
    // overlapping.
    pen.Shape({{0.08f, 0.4f}, {0.5f, 0.82f}, {0.74f, 0.58f}, {0.32f, 0.16f}}, kBlue);
    pen.Shape({{0.5f, 0.82f}, {0.66f, 0.94f}, {0.9f, 0.72f}, {0.74f, 0.58f}}, kWhite);
}

// --- Things ------------------------------------------------------------------------------------------------------

void Piece(Pen pen, std::string_view item) {  // of a door
    pen.Box(0.14f, 0.14f, 0.58f, 0.58f, 0.05f, kWood);
    pen.Disc(0.43f, 0.76f, 0.12f, kWood);
    pen.Disc(0.76f, 0.43f, 0.12f, kWood);
    // Shows the last character of the name, centred on the box at 0.14 + 0.58 / 2 = 0.43. back()
    // needs a name that is not empty, which holds because the table's text has already matched its
    // beginning.
    pen.Letter(item.back(), 0.43f, 0.43f, 0.46f, kWhite);
}

void Plate(Pen pen, std::string_view item) {
    pen.Disc(0.5f, 0.5f, 0.45f, kSteel);
    pen.Disc(0.5f, 0.5f, 0.34f, kWhite);
    pen.Letter(item.back(), 0.5f, 0.5f, 0.5f, kDark);
}

void Panel(Pen pen, std::string_view item) {
    // A reference works here because each choice is one of the lasting constants. A colour made on
    // the spot, as in Card, would call for a copy.
    const Color& color = item.ends_with("cafe") ? kBrown : item.ends_with("fns") ? kBlue : kGreen;
    pen.Box(0.1f, 0.1f, 0.8f, 0.8f, 0.08f, kDark);
    pen.Box(0.17f, 0.17f, 0.66f, 0.66f, 0.05f, Lighter(color, 0.4f));
    pen.Bar(0.3f, 0.5f, 0.7f, 0.5f, 0.07f, color);
    pen.Bar(0.5f, 0.3f, 0.5f, 0.7f, 0.07f, color);
    pen.Disc(0.5f, 0.5f, 0.13f, color);
}

void FramePart(Pen pen, std::string_view item) {  // its corner of a picture frame
    // _L anywhere in the name means the left side, and a B at the end means the bottom; anything
    // else is right or top. A name with both has its rails at 0.12 and 0.12, and the disc goes
    // where they cross, at 0.23, 0.23. The other position, 0.66, leaves the same margin of 0.12 on
    // the far side.
    const float x = Has(item, "_L") ? 0.12f : 0.66f;
    const float y = item.ends_with("B") ? 0.12f : 0.66f;
    pen.Box(x, 0.12f, 0.22f, 0.76f, 0.04f, kGold);
    pen.Box(0.12f, y, 0.76f, 0.22f, 0.04f, kGold);
    pen.Disc(x + 0.11f, y + 0.11f, 0.07f, kRed);
}

void Card(Pen pen, std::string_view item) {
    // The endings for the materials are tried first, then the one full name. Other cards, those
    // beginning with cardkey among them, come out blue unless an ending fits.
    const Color color = item.ends_with("wod")   ? kWood
                        : item.ends_with("irn") ? kSteel
                        : item.ends_with("stn") ? Rgb(150, 144, 138)
                        : item == "redcard"     ? kRed
                                                : kBlue;
    pen.Box(0.2f, 0.08f, 0.6f, 0.84f, 0.07f, kDark);
    pen.Box(0.24f, 0.12f, 0.52f, 0.76f, 0.05f, color);
    pen.Disc(0.5f, 0.58f, 0.13f, kWhite);
    pen.Bar(0.36f, 0.26f, 0.64f, 0.26f, 0.05f, kWhite);
}

void Ticket(Pen pen, std::string_view) {
    pen.Box(0.06f, 0.28f, 0.88f, 0.44f, 0.05f, Rgb(252, 200, 120));
    // The notches are painted in white, not cut out, each centred on an end of the ticket.
    pen.Disc(0.06f, 0.5f, 0.08f, kWhite);
    pen.Disc(0.94f, 0.5f, 0.08f, kWhite);
    pen.Bar(0.68f, 0.34f, 0.68f, 0.66f, 0.03f, kBrown);
    pen.Bar(0.22f, 0.56f, 0.56f, 0.56f, 0.05f, kBrown);
    pen.Bar(0.22f, 0.42f, 0.46f, 0.42f, 0.05f, kBrown);
}

void Note(Pen pen, std::string_view item) {
    pen.Box(0.18f, 0.08f, 0.64f, 0.84f, 0.03f, Rgb(250, 236, 196));
    for (const float y : {0.74f, 0.62f}) {
        pen.Bar(0.3f, y, 0.7f, y, 0.04f, kBrown);
    }
    // A single character after an underscore is shown, otherwise an exclamation mark: hint_3 gives
    // 3, while hint_12 and scrap give the mark. The size is tested first because size() - 2 is
    // unsigned and would wrap round for a shorter text.
    pen.Letter(item.size() > 1 && item[item.size() - 2] == '_' ? item.back() : '!', 0.5f, 0.34f, 0.42f, kRed);
}

void Shell(Pen pen, std::string_view item) {
    const Color color = item.ends_with("_A") ? Rgb(250, 176, 160) : Rgb(176, 200, 240);
    pen.Shape({{0.5f, 0.08f}, {0.06f, 0.54f}, {0.2f, 0.8f}, {0.5f, 0.92f}, {0.8f, 0.8f}, {0.94f, 0.54f}}, color);
    // The ribs fan out from one point near the bottom to five places along the upper rim.
    for (const float x : {0.2f, 0.36f, 0.5f, 0.64f, 0.8f}) {
        pen.Bar(0.5f, 0.14f, x, 0.78f, 0.03f, kWhite);
    }
}

void Candle(Pen pen, std::string_view item) {
    pen.Box(0.2f, 0.06f, 0.6f, 0.12f, 0.05f, kGold);
    pen.Box(0.36f, 0.14f, 0.28f, 0.5f, 0.04f, kWhite);
    pen.Bar(0.5f, 0.62f, 0.5f, 0.72f, 0.03f, kDark);
    // The wick is there in any case; the flame needs a name that ends in fir. The pale core goes
    // last, over the disc and the tip, which reaches the top of the area.
    if (item.ends_with("fir")) {
        pen.Disc(0.5f, 0.78f, 0.1f, Rgb(250, 150, 60));
        pen.Shape({{0.41f, 0.8f}, {0.5f, 1.0f}, {0.59f, 0.8f}}, Rgb(250, 150, 60));
        pen.Disc(0.5f, 0.76f, 0.05f, Rgb(255, 230, 130));
    }
}

void Horn(Pen pen, std::string_view) {  // of a gramophone
    pen.Shape({{0.14f, 0.16f}, {0.24f, 0.1f}, {0.94f, 0.52f}, {0.6f, 0.94f}}, kGold);
    // The mouth is centred near the middle of the outline's last long edge, from 0.94, 0.52 to
    // 0.6, 0.94.
    pen.Disc(0.78f, 0.72f, 0.2f, Rgb(255, 224, 130));
    pen.Disc(0.78f, 0.72f, 0.11f, kBrown);
}

void Record(Pen pen, std::string_view) {
    pen.Disc(0.5f, 0.5f, 0.45f, Rgb(60, 58, 70));
    pen.Ring(0.5f, 0.5f, 0.33f, 0.02f, kDark);
    pen.Disc(0.5f, 0.5f, 0.17f, kRed);
    pen.Disc(0.5f, 0.5f, 0.04f, kWhite);
}

void BottleCap(Pen pen, std::string_view) {
    for (int i = 0; i < 14; ++i) {
        // Fourteen steps of pi / 7 make one full turn. The teeth reach out to 0.38 + 0.08 = 0.46,
        // and the red disc of 0.37 then covers their inner halves.
        const float angle = engine::kPi * static_cast<float>(i) / 7.0f;
        pen.Disc(0.5f + 0.38f * std::sin(angle), 0.5f + 0.38f * std::cos(angle), 0.08f, kSteel);
    }
    pen.Disc(0.5f, 0.5f, 0.37f, kRed);
    pen.Disc(0.5f, 0.5f, 0.2f, kWhite);
}

void Stick(Pen pen, std::string_view) {
    pen.Bar(0.16f, 0.14f, 0.8f, 0.84f, 0.1f, kWood);
    // The twig branches off on the stick itself, which is at about 0.58 when x is 0.56.
    pen.Bar(0.56f, 0.58f, 0.8f, 0.56f, 0.06f, kWood);
    pen.Disc(0.84f, 0.56f, 0.07f, kGreen);
}

void Umbrella(Pen pen, std::string_view) {
    pen.Bar(0.5f, 0.14f, 0.5f, 0.94f, 0.05f, kBrown);
    pen.Ring(0.6f, 0.14f, 0.08f, 0.05f, kBrown);
    // The canopy hides the stick up to 0.9, so only the tip shows above it. The lighter panel
    // after it shares that highest point.
    pen.Shape({{0.04f, 0.46f}, {0.16f, 0.72f}, {0.5f, 0.9f}, {0.84f, 0.72f}, {0.96f, 0.46f}}, kRed);
    pen.Shape({{0.34f, 0.46f}, {0.5f, 0.9f}, {0.66f, 0.46f}}, Lighter(kRed, 0.5f));
}

void Gem(Pen pen, std::string_view) {
    pen.Shape({{0.06f, 0.58f}, {0.26f, 0.84f}, {0.74f, 0.84f}, {0.94f, 0.58f}, {0.5f, 0.1f}}, Rgb(96, 196, 220));
    pen.Shape({{0.34f, 0.58f}, {0.5f, 0.84f}, {0.66f, 0.58f}, {0.5f, 0.1f}}, Rgb(170, 230, 244));
}

void Rattle(Pen pen, std::string_view) {
    pen.Bar(0.26f, 0.12f, 0.52f, 0.5f, 0.09f, kWhite);
    // Covers the upper end of the handle, which stops inside the disc.
    pen.Disc(0.6f, 0.64f, 0.27f, Rgb(250, 170, 190));
    pen.Ring(0.24f, 0.1f, 0.08f, 0.05f, kGold);
    pen.Disc(0.52f, 0.72f, 0.06f, kWhite);
    pen.Disc(0.7f, 0.58f, 0.06f, kGold);
}

void Marble(Pen pen, std::string_view) {
    pen.Disc(0.5f, 0.5f, 0.42f, Rgb(150, 210, 236));
    // The streak's farthest corners are about 0.33 from the centre, well inside the radius of
    // 0.42, so it does not spill over the edge.
    pen.Shape({{0.24f, 0.3f}, {0.5f, 0.5f}, {0.76f, 0.7f}, {0.56f, 0.78f}, {0.34f, 0.52f}}, kBlue);
    pen.Disc(0.36f, 0.68f, 0.07f, kWhite);
}

void Bag(Pen pen, std::string_view) {
    pen.Ring(0.5f, 0.64f, 0.18f, 0.07f, kBrown);
    // Hides the lower part of the ring, so that what is left above 0.66 looks like a grip.
    pen.Box(0.12f, 0.12f, 0.76f, 0.54f, 0.09f, kWood);
    pen.Box(0.12f, 0.38f, 0.76f, 0.07f, 0.0f, kBrown);
    pen.Box(0.43f, 0.32f, 0.14f, 0.16f, 0.03f, kGold);
}

void Coin(Pen pen, std::string_view) {
    pen.Disc(0.5f, 0.5f, 0.43f, kSteel);
    pen.Disc(0.5f, 0.5f, 0.34f, Lighter(kSteel, 0.5f));
    pen.Disc(0.5f, 0.42f, 0.12f, kSteel);
    // Together with the disc before them, the two shapes form a head with ears. The second is the
    // first mirrored at 0.5: 0.36 becomes 0.64 and 0.48 becomes 0.52.
    pen.Shape({{0.36f, 0.46f}, {0.38f, 0.68f}, {0.48f, 0.54f}}, kSteel);
    pen.Shape({{0.64f, 0.46f}, {0.62f, 0.68f}, {0.52f, 0.54f}}, kSteel);
}

void Honeycomb(Pen pen, std::string_view) {
    for (const Vector2 cell : {Vector2{0.3f, 0.7f},
                               {0.68f, 0.7f},
                               {0.49f, 0.4f},
                               {0.12f, 0.4f},
                               {0.87f, 0.4f},
                               {0.3f, 0.1f},
                               {0.68f, 0.1f}}) {
        // Turns a corner of a unit hexagon into a place in the cell. 0.87 is about the sine of 60
        // degrees, so all six corners lie 0.18 from the centre. The extra 0.1 lifts the whole
        // comb, and the dot below has to add it too to stay in the middle of its cell.
        const auto at = [&](float x, float y) { return Vector2{cell.x + x * 0.18f, cell.y + 0.1f + y * 0.18f}; };
        pen.Shape({at(0, 1), at(0.87f, 0.5f), at(0.87f, -0.5f), at(0, -1), at(-0.87f, -0.5f), at(-0.87f, 0.5f)}, kGold);
        pen.Disc(cell.x, cell.y + 0.1f, 0.08f, Rgb(222, 150, 50));
    }
}

void RingLock(Pen pen, std::string_view) {
    pen.Ring(0.5f, 0.7f, 0.17f, 0.08f, kSteel);
    // The body covers the lower part of the ring and leaves a shackle above 0.64.
    pen.Box(0.2f, 0.08f, 0.6f, 0.56f, 0.08f, kGold);
    for (const float y : {0.2f, 0.36f, 0.52f}) {
        pen.Bar(0.3f, y, 0.7f, y, 0.07f, kDark);
    }
}

void Emblem(Pen pen, std::string_view item) {
    pen.Shape({{0.1f, 0.86f}, {0.9f, 0.86f}, {0.9f, 0.44f}, {0.5f, 0.06f}, {0.1f, 0.44f}}, kGold);
    // A smaller shield inside the first, so a gold rim stays around the colour. Only the ending _A
    // gives red.
    pen.Shape({{0.2f, 0.78f}, {0.8f, 0.78f}, {0.8f, 0.46f}, {0.5f, 0.18f}, {0.2f, 0.46f}},
              item.ends_with("_A") ? kRed : kBlue);
    pen.Disc(0.5f, 0.54f, 0.12f, kWhite);
}

void Lure(Pen pen, std::string_view) {
    pen.Shape({{0.7f, 0.5f}, {0.96f, 0.74f}, {0.96f, 0.26f}}, kRed);
    // The body is painted over the tip of the tail, which starts inside it at 0.7.
    pen.Box(0.08f, 0.34f, 0.7f, 0.32f, 0.16f, Rgb(250, 170, 70));
    pen.Disc(0.24f, 0.54f, 0.05f, kInk);
    pen.Ring(0.46f, 0.24f, 0.1f, 0.04f, kSteel);
}

// By the first words of an item; the first that fits counts.
struct Drawing {
    std::string_view item;
    // All drawings share this signature to fit the table; those that look the same for each name
    // leave the second parameter unnamed.
    void (*paint)(Pen pen, std::string_view item);
};
// A longer text must come before a shorter one that begins it. With btn ahead of btn_ftr and
// btn_rlock, those two would be painted as plain buttons. Only the beginning of a name counts, so
// cardkey does not fall to key.
constexpr Drawing kDrawings[] = {
    {"bun", Bun},
    {"cheese", Cheese},
    {"lettuce", Lettuce},
    {"tomato", Tomato},
    {"apple", Apple},
    {"banana", Banana},
    {"mango", Mango},
    {"grape", Grape},
    {"cake", Cake},
    {"popcorn", Popcorn},
    {"acorn", Acorn},
    {"broom", Broom},
    {"scissors", Scissors},
    {"snips", Scissors},
    {"sdriver", Screwdriver},
    {"cscrew", Corkscrew},
    {"scoop", Scoop},
    {"rope", Rope},
    {"cords", Cords},
    {"battery", Battery},
    {"lev", Lever},
    {"lvr", Lever},
    {"handle", Handle},
    {"hdl", Handle},
    {"btn_ftr", Feather},
    {"btn_rlock", RingLock},
    {"btn", Button},
    {"pad", Paws},
    {"paw", Paws},
    {"bird", Feather},
    {"scp", Scope},
    {"lens", Lens},
    {"camera", Camera},
    {"wcan", WateringCan},
    {"oars", Oars},
    {"eraser", Eraser},
    {"key", Key},
    {"pce", Piece},
    {"pla", Plate},
    {"pnl", Panel},
    {"frm", FramePart},
    {"crd", Card},
    {"cardkey", Card},
    {"redcard", Card},
    {"ticket", Ticket},
    {"hint", Note},
    {"scrap", Note},
    {"shell", Shell},
    {"cdl", Candle},
    {"prt_cdl", Candle},
    {"prt_gph", Horn},
    {"record", Record},
    {"cap", BottleCap},
    {"stick", Stick},
    {"umbrella", Umbrella},
    {"gem", Gem},
    {"grgr", Rattle},
    {"marble", Marble},
    {"bag", Bag},
    {"silver", Coin},
    {"bee", Honeycomb},
    {"rlock", RingLock},
    {"emb", Emblem},
    {"lure", Lure},
};

}  // namespace

// Returns false with the sketch untouched when no entry fits, so the caller can tell that it has
// to show something else. An empty name ends that way too, since no text in the table is empty.
bool PaintItemDrawing(Sketch& sketch, std::string_view item, const Rect& area) {
    for (const Drawing& drawing : kDrawings) {
        if (item.starts_with(drawing.item)) {
            drawing.paint(Pen(sketch, area), item);
            return true;
        }
    }
    return false;
}

}  // namespace standin
