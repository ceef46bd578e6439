/*
 * Paints small flat pictures out of circles, lines, boxes and polygons: symbols picked by a word,
 * arrows, and faces of animals or people. PaintSymbol looks its word up in a table and calls the
 * painter found there; PaintFace and IsAnimal share one search through the words of a name. The
 * painters keep no state and put everything into the Sketch they are given, mostly at fractions of
 * the area, with y growing upwards. What is painted later covers what came before, so the order of
 * calls inside a painter is its layering.
 */
#include "standin/art/symbols.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

#include "engine/base/lists.h"
#include "standin/names.h"

namespace standin {

using engine::Color;
using engine::Rect;
using engine::Vector2;

namespace {

// Points 0..1 of the area, origin lower left.
void PaintShape(Sketch& sketch, std::span<const Vector2> points, const Rect& area, const Color& color) {
    // The points keep their order, and the outline may be concave, as the stars and the house are.
    // Nothing is clamped: a point beyond 0..1 lands outside the area.
    std::vector<Vector2> corners;
    for (const Vector2 point : points) {
        corners.push_back({area.x + point.x * area.width, area.y + point.y * area.height});
    }
    sketch.Polygon(corners, color);
}

// Star outline of count * 2 points, alternating between the full radius 0.5 and inner, both as
// fractions of the area. A smaller inner gives sharper rays. The count must be above zero, as the
// angle is divided by it.
void PaintRays(Sketch& sketch, int count, float inner, const Rect& area, const Color& color) {
    std::vector<Vector2> points;
    for (int i = 0; i < count * 2; ++i) {
        // Half a turn divided by count is the step from a tip to the next notch. Sine goes to x
        // and cosine to y, so the first tip points straight up and the rest follow clockwise. With
        // count 5 and inner 0.22, point 0 is (0.5, 1.0) and point 1, at 36 degrees, about (0.63,
        // 0.68).
        const float angle = engine::kPi * static_cast<float>(i) / static_cast<float>(count);
        const float radius = i % 2 == 0 ? 0.5f : inner;
        points.push_back({0.5f + std::sin(angle) * radius, 0.5f + std::cos(angle) * radius});
    }
    PaintShape(sketch, points, area, color);
}

// A regular polygon is a star whose notches lie exactly on the straight edges between its tips, at
// 0.5 * cos(pi / corners) from the middle. For 4 corners that is 0.354, so the first notch falls
// on (0.75, 0.75), halfway between the tips (0.5, 1) and (1, 0.5). The result stands on a corner
// when the count is even.
void PaintPolygon(Sketch& sketch, int corners, const Rect& area, const Color& color) {
    PaintRays(sketch, corners, 0.5f * std::cos(engine::kPi / static_cast<float>(corners)), area, color);
}

// Two overlapping discs make the lobes, and a four-cornered shape fills the wedge below them. The
// radius comes from the width alone while the wedge scales with both sides, so the parts meet as
// meant in a square area.
void PaintHeart(Sketch& sketch, const Rect& area, const Color& color) {
    // 0.26 with an offset of 0.92 r makes the lobes span almost the whole width: the left one
    // begins at 0.5 - 0.239 - 0.26, about 0.001.
    const float r = area.width * 0.26f;
    const Vector2 middle = area.Centre();
    sketch.Circle({middle.x - r * 0.92f, middle.y + r * 0.6f}, r, color);
    sketch.Circle({middle.x + r * 0.92f, middle.y + r * 0.6f}, r, color);
    constexpr std::array<Vector2, 4> kTip = {{{0.03f, 0.56f}, {0.5f, 0.74f}, {0.97f, 0.56f}, {0.5f, 0.04f}}};
    PaintShape(sketch, kTip, area, color);
}

void PaintHouse(Sketch& sketch, const Rect& area, const Color& color) {
    constexpr std::array<Vector2, 7> kHouse = {
        {{0.18f, 0.08f}, {0.18f, 0.5f}, {0.02f, 0.5f}, {0.5f, 0.95f}, {0.98f, 0.5f}, {0.82f, 0.5f}, {0.82f, 0.08f}}};
    PaintShape(sketch, kHouse, area, color);
    // The doorway goes over the finished walls and starts at their lower edge, 0.08; painted
    // first, it would vanish under them.
    sketch.RoundedBox(
        {area.x + area.width * 0.4f, area.y + area.height * 0.08f, area.width * 0.2f, area.height * 0.32f}, 2.0f,
        kPaper);
}

// Nine teeth reach out to 0.5 from notches at 0.36. The disc of the same 0.36 rounds the body
// between the notches, so the two numbers have to change together. The hole is a disc in paper
// colour, not an opening.
void PaintGear(Sketch& sketch, const Rect& area, const Color& color) {
    PaintRays(sketch, 9, 0.36f, area, color);
    sketch.Circle(area.Centre(), area.width * 0.36f, color);
    sketch.Circle(area.Centre(), area.width * 0.15f, kPaper);
}

// Both insets come from the width, so the strokes run at 45 degrees only in a square area.
void PaintCross(Sketch& sketch, const Rect& area, const Color& color) {
    const float edge = area.width * 0.14f;
    const float width = area.width * 0.2f;
    sketch.Line({area.x + edge, area.y + edge}, {area.Right() - edge, area.Top() - edge}, width, color);
    sketch.Line({area.x + edge, area.Top() - edge}, {area.Right() - edge, area.y + edge}, width, color);
}

void PaintCheck(Sketch& sketch, const Rect& area, const Color& color) {
    const auto at = [&](float x, float y) { return Vector2{area.x + area.width * x, area.y + area.height * y}; };
    // Both strokes share the point (0.42, 0.2) and one width, which makes the corner of the tick
    // close.
    sketch.Line(at(0.15f, 0.5f), at(0.42f, 0.2f), area.width * 0.16f, color);
    sketch.Line(at(0.42f, 0.2f), at(0.88f, 0.8f), area.width * 0.16f, color);
}

void PaintLines(Sketch& sketch, const Rect& area, const Color& color) {
    for (const float y : {0.22f, 0.5f, 0.78f}) {
        const float height = area.y + area.height * y;
        sketch.Line({area.x + area.width * 0.14f, height}, {area.Right() - area.width * 0.14f, height},
                    area.height * 0.13f, color);
    }
}

void PaintTurn(Sketch& sketch, const Rect& area, const Color& color) {  // an open ring with an arrow's head
    sketch.Ring(area.Centre(), area.width * 0.34f, area.width * 0.14f, color);
    constexpr std::array<Vector2, 3> kHead = {{{0.62f, 0.98f}, {0.62f, 0.58f}, {0.98f, 0.78f}}};
    PaintShape(sketch, kHead, area, color);
}

// The first head has its tip at 0.52 and the second its base at 0.48, so they overlap slightly and
// read as one sign.
void PaintSkip(Sketch& sketch, const Rect& area, const Color& color) {  // two heads of arrows
    for (const float x : {0.0f, 0.48f}) {
        const std::array<Vector2, 3> head = {{{x, 0.1f}, {x, 0.9f}, {x + 0.52f, 0.5f}}};
        PaintShape(sketch, head, area, color);
    }
}

void PaintInfo(Sketch& sketch, const Rect& area, const Color& color) {  // the letter i
    const Vector2 centre = area.Centre();
    sketch.Circle({centre.x, area.y + area.height * 0.86f}, area.width * 0.11f, color);
    sketch.Line({centre.x, area.y + area.height * 0.12f}, {centre.x, area.y + area.height * 0.58f}, area.width * 0.2f,
                color);
}

void PaintSheet(Sketch& sketch, const Rect& area, const Color& color) {  // something written
    sketch.RoundedBox({area.x + area.width * 0.14f, area.y, area.width * 0.72f, area.height}, 4.0f, color);
    // The lines are in paper colour on a coloured sheet and stay 3 pixels thick at any size; only
    // their length and spacing scale.
    for (const float y : {0.28f, 0.5f, 0.72f}) {
        const float height = area.y + area.height * y;
        sketch.Line({area.x + area.width * 0.3f, height}, {area.Right() - area.width * 0.3f, height}, 3.0f, kPaper);
    }
}

// The frame is 5 pixels wide whatever the size, so the area must be more than 10 pixels wide and a
// little over 15 high (10 / 0.66) for the inner box to have any size left.
void PaintScreen(Sketch& sketch, const Rect& area, const Color& color) {
    sketch.RoundedBox({area.x, area.y + area.height * 0.12f, area.width, area.height * 0.66f}, 6.0f, color);
    sketch.RoundedBox(
        {area.x + 5.0f, area.y + area.height * 0.12f + 5.0f, area.width - 10.0f, area.height * 0.66f - 10.0f}, 3.0f,
        Lighter(color, 0.75f));
    // The aerials start at 0.76, just below the case's upper edge at 0.12 + 0.66 = 0.78, so no gap
    // shows between them.
    const Vector2 top = {area.Centre().x, area.y + area.height * 0.76f};
    sketch.Line(top, {top.x - area.width * 0.22f, area.Top()}, 3.0f, color);
    sketch.Line(top, {top.x + area.width * 0.22f, area.Top()}, 3.0f, color);
}

// In a square area the glass reaches down to 0.62 - 0.34 = 0.28 and the socket up to 0.32; the
// socket is painted second and hides the bottom of the disc.
void PaintBulb(Sketch& sketch, const Rect& area, const Color& color) {
    const Vector2 centre = {area.Centre().x, area.y + area.height * 0.62f};
    sketch.Circle(centre, area.width * 0.34f, color);
    sketch.RoundedBox(
        {centre.x - area.width * 0.15f, area.y + area.height * 0.04f, area.width * 0.3f, area.height * 0.28f}, 3.0f,
        Darker(color, 0.4f));
    sketch.Circle({centre.x - area.width * 0.1f, centre.y + area.height * 0.1f}, area.width * 0.08f, kPaper);
}

void PaintMap(Sketch& sketch, const Rect& area, const Color& color) {
    constexpr std::array<Vector2, 8> kFolds = {{{0.02f, 0.12f},
                                                {0.02f, 0.82f},
                                                {0.34f, 0.94f},
                                                {0.66f, 0.82f},
                                                {0.98f, 0.94f},
                                                {0.98f, 0.24f},
                                                {0.66f, 0.12f},
                                                {0.34f, 0.24f}}};
    PaintShape(sketch, kFolds, area, color);
    // The folds stand at the x values where the outline bends, 0.34 and 0.66; moving one of those
    // corners means moving its line as well.
    for (const float x : {0.34f, 0.66f}) {
        sketch.Line({area.x + area.width * x, area.y + area.height * 0.2f},
                    {area.x + area.width * x, area.y + area.height * 0.86f}, 2.5f, kPaper);
    }
}

void PaintCapsule(Sketch& sketch, const Rect& area, const Color& color) {
    sketch.Circle(area.Centre(), area.width * 0.44f, Lighter(color, 0.8f));
    // Apart from the straight upper edge at 0.48, the corners lie on the circle of radius 0.44, in
    // step with the disc beneath. The ring goes on last, to frame both halves and run over these
    // corners.
    constexpr std::array<Vector2, 6> kLowerHalf = {
        {{0.06f, 0.48f}, {0.94f, 0.48f}, {0.86f, 0.25f}, {0.66f, 0.09f}, {0.34f, 0.09f}, {0.14f, 0.25f}}};
    PaintShape(sketch, kLowerHalf, area, color);
    sketch.Ring(area.Centre(), area.width * 0.44f, 3.0f, Darker(color, 0.4f));
}

void PaintDrop(Sketch& sketch, const Rect& area, const Color& color) {
    const Vector2 centre = {area.Centre().x, area.y + area.height * 0.34f};
    sketch.Circle(centre, area.width * 0.27f, color);
    // The base is placed where the disc is still about as wide: at height 0.42 a disc of radius
    // 0.27 around 0.34 reaches 0.26 to each side, against 0.25 here. The sides thus join without a
    // step in a square area.
    constexpr std::array<Vector2, 3> kTip = {{{0.25f, 0.42f}, {0.5f, 0.98f}, {0.75f, 0.42f}}};
    PaintShape(sketch, kTip, area, color);
}

// The frame is 4 pixels wide at any size, so the area has to be more than 8 pixels wide and 10
// high. The hills use fractions of the whole area, not of the inner box.
void PaintPicture(Sketch& sketch, const Rect& area, const Color& color) {
    sketch.RoundedBox({area.x, area.y + area.height * 0.1f, area.width, area.height * 0.8f}, 5.0f, color);
    sketch.RoundedBox({area.x + 4.0f, area.y + area.height * 0.1f + 4.0f, area.width - 8.0f, area.height * 0.8f - 8.0f},
                      3.0f, Lighter(color, 0.8f));
    constexpr std::array<Vector2, 5> kHills = {
        {{0.1f, 0.2f}, {0.36f, 0.62f}, {0.54f, 0.38f}, {0.7f, 0.55f}, {0.9f, 0.2f}}};
    PaintShape(sketch, kHills, area, color);
}

void PaintFlower(Sketch& sketch, const Rect& area, const Color& color) {
    // Petals are 72 degrees apart, the first at the top. Neighbours are 0.32 apart with a radius
    // of 0.2, so they overlap.
    for (int i = 0; i < 5; ++i) {
        const float angle = 2.0f * engine::kPi * static_cast<float>(i) / 5.0f;
        const Vector2 petal = {std::sin(angle) * area.width * 0.27f, std::cos(angle) * area.height * 0.27f};
        sketch.Circle(area.Centre() + petal, area.width * 0.2f, color);
    }
    // The petals stop 0.07 short of the middle, since 0.27 - 0.2 = 0.07; this disc of 0.15 closes
    // that gap. Its yellow is fixed and does not follow the given colour.
    sketch.Circle(area.Centre(), area.width * 0.15f, Color::FromBytes(255, 226, 120));
}

void PaintBell(Sketch& sketch, const Rect& area, const Color& color) {
    // The loop comes before the body, which then covers its lower part.
    sketch.Circle({area.Centre().x, area.y + area.height * 0.9f}, area.width * 0.08f, kInk);
    sketch.Circle(area.Centre(), area.width * 0.38f, color);
    sketch.RoundedBox({area.x + area.width * 0.1f, area.y + area.height * 0.44f, area.width * 0.8f, 4.0f}, 2.0f,
                      Darker(color, 0.3f));
    sketch.Circle({area.Centre().x, area.y + area.height * 0.32f}, area.width * 0.07f, kInk);
    sketch.Line({area.Centre().x, area.y + area.height * 0.3f}, {area.Centre().x, area.y + area.height * 0.14f}, 3.0f,
                kInk);
}

void PaintKey(Sketch& sketch, const Rect& area, const Color& color) {
    const auto at = [&](float x, float y) { return Vector2{area.x + area.width * x, area.y + area.height * y}; };
    const float width = area.width * 0.1f;
    sketch.Ring(at(0.26f, 0.5f), area.width * 0.17f, width, color);
    // The shaft begins at 0.44, by the ring's right edge at 0.26 + 0.17 = 0.43, so it does not
    // cross the hole.
    sketch.Line(at(0.44f, 0.5f), at(0.95f, 0.5f), width, color);
    sketch.Line(at(0.76f, 0.5f), at(0.76f, 0.28f), width, color);
    sketch.Line(at(0.92f, 0.5f), at(0.92f, 0.24f), width, color);
}

void PaintLock(Sketch& sketch, const Rect& area, const Color& color) {
    // A whole ring serves as the shackle: the box painted next reaches up to 0.58 and hides its
    // lower half.
    sketch.Ring({area.Centre().x, area.y + area.height * 0.6f}, area.width * 0.22f, area.width * 0.1f, color);
    sketch.RoundedBox(
        {area.x + area.width * 0.16f, area.y + area.height * 0.06f, area.width * 0.68f, area.height * 0.52f},
        area.width * 0.1f, color);
    sketch.Circle({area.Centre().x, area.y + area.height * 0.34f}, area.width * 0.08f, kPaper);
}

// The fish looks left. The tail's tip at 0.6 lies inside the body, which ends at 0.74 and is
// painted over it, so the two join.
void PaintFish(Sketch& sketch, const Rect& area, const Color& color) {
    constexpr std::array<Vector2, 3> kTail = {{{0.6f, 0.5f}, {0.98f, 0.78f}, {0.98f, 0.22f}}};
    PaintShape(sketch, kTail, area, color);
    std::vector<Vector2> body;
    // 24 points, 15 degrees apart, approximate an ellipse with half axes of 0.36 and 0.24; a
    // Sketch circle could not be wider than it is high.
    for (int i = 0; i < 24; ++i) {
        const float angle = engine::kPi * static_cast<float>(i) / 12.0f;
        body.push_back({0.38f + 0.36f * std::sin(angle), 0.5f + 0.24f * std::cos(angle)});
    }
    PaintShape(sketch, body, area, color);
    sketch.Circle({area.x + area.width * 0.2f, area.y + area.height * 0.56f}, area.width * 0.045f, kPaper);
}

void PaintRipple(Sketch& sketch, const Rect& area, const Color& color) {
    for (const float radius : {0.18f, 0.4f}) {
        sketch.Ring(area.Centre(), area.width * radius, area.width * 0.07f, color);
    }
}

void PaintPaw(Sketch& sketch, const Rect& area, const Color& color) {
    sketch.Circle({area.Centre().x, area.y + area.height * 0.34f}, area.width * 0.25f, color);
    for (const Vector2 toe : {Vector2{0.16f, 0.58f}, {0.38f, 0.78f}, {0.62f, 0.78f}, {0.84f, 0.58f}}) {
        sketch.Circle({area.x + toe.x * area.width, area.y + toe.y * area.height}, area.width * 0.11f, color);
    }
}

void PaintApple(Sketch& sketch, const Rect& area, const Color& color) {
    const float r = area.width * 0.27f;
    const Vector2 centre = {area.Centre().x, area.y + area.height * 0.42f};
    sketch.Circle({centre.x - r * 0.5f, centre.y}, r, color);
    sketch.Circle({centre.x + r * 0.5f, centre.y}, r, color);
    sketch.Circle({centre.x, centre.y - r * 0.3f}, r, color);
    // The stalk starts 0.7 r above the centre, inside the fruit, whose dip between the upper discs
    // is at 0.87 r. Its lean of 4 pixels and the 3 pixels kept free at the top do not scale.
    sketch.Line({centre.x, centre.y + r * 0.7f}, {centre.x + 4.0f, area.Top() - 3.0f}, 4.0f, kInk);
}

void PaintDoor(Sketch& sketch, const Rect& area, const Color& color) {  // of four pieces, as those that lead out
    // The door's width follows from the height, not from the area's width, so in an area narrower
    // than 0.66 of its height the leaf sticks out on both sides.
    const float w = area.height * 0.66f;
    const Rect leaf = {area.Centre().x - w * 0.5f, area.y, w, area.height};
    sketch.RoundedBox(leaf, w * 0.3f, color);
    const float gap = w * 0.08f;
    // Two pieces and three gaps fill each direction. For a height of 100, w is 66 and the gap
    // 5.28, which leaves pieces of 25.08 by 42.08.
    const Vector2 piece = {(w - 3.0f * gap) * 0.5f, (area.height - 3.0f * gap) * 0.5f};
    for (int i = 0; i < 4; ++i) {
        // i % 2 is the column and i / 2 the row, counted from the lower left. The upper two pieces
        // get rounder corners, 0.2 w instead of 0.08 w, and i % 3 == 0 picks pieces 0 and 3, so
        // the two tints lie crosswise.
        const Vector2 corner = {leaf.x + gap + static_cast<float>(i % 2) * (piece.x + gap),
                                leaf.y + gap + static_cast<float>(i / 2) * (piece.y + gap)};
        sketch.RoundedBox({corner.x, corner.y, piece.x, piece.y}, w * 0.08f + (i < 2 ? 0.0f : w * 0.12f),
                          Lighter(color, i % 3 == 0 ? 0.3f : 0.5f));
    }
    sketch.Circle({leaf.Right() - gap * 2.5f, leaf.Centre().y}, w * 0.07f, kInk);
}

using Painter = void (*)(Sketch&, const Rect&, const Color&);
// The painter is a plain function pointer. The lambdas in the table capture nothing, so they
// convert to it and the table can be constexpr; a lambda with captures would not compile here.
struct Symbol {
    std::string_view word;
    Painter paint;
};
// Several words may share one painter, but each word has a single row. "squ" is also the start of
// an animal's word below: PaintSymbol draws a box for it while IsAnimal says true, so it matters
// which of the two a caller asks first.
constexpr std::array kSymbols = {
    Symbol{"star", [](Sketch& s, const Rect& a, const Color& c) { PaintRays(s, 5, 0.22f, a, c); }},
    Symbol{"str", [](Sketch& s, const Rect& a, const Color& c) { PaintRays(s, 5, 0.22f, a, c); }},
    Symbol{"kira", [](Sketch& s, const Rect& a, const Color& c) { PaintRays(s, 4, 0.14f, a, c); }},
    Symbol{"burst", [](Sketch& s, const Rect& a, const Color& c) { PaintRays(s, 12, 0.32f, a, c); }},
    Symbol{"cir", [](Sketch& s, const Rect& a, const Color& c) { s.Circle(a.Centre(), a.width * 0.46f, c); }},
    Symbol{"squ", [](Sketch& s, const Rect& a, const Color& c) { s.RoundedBox(a, 3.0f, c); }},
    Symbol{"qua", [](Sketch& s, const Rect& a, const Color& c) { s.RoundedBox(a, 3.0f, c); }},
    Symbol{"tri", [](Sketch& s, const Rect& a, const Color& c) { PaintPolygon(s, 3, a, c); }},
    Symbol{"pen", [](Sketch& s, const Rect& a, const Color& c) { PaintPolygon(s, 5, a, c); }},
    Symbol{"hex", [](Sketch& s, const Rect& a, const Color& c) { PaintPolygon(s, 6, a, c); }},
    Symbol{"dia", [](Sketch& s, const Rect& a, const Color& c) { PaintPolygon(s, 4, a, c); }},
    Symbol{"flo", PaintFlower},
    Symbol{"heart", PaintHeart},
    Symbol{"home", PaintHouse},
    Symbol{"hom", PaintHouse},
    Symbol{"option", PaintGear},
    Symbol{"gear", PaintGear},
    Symbol{"cls", PaintCross},
    Symbol{"lost", PaintCross},
    Symbol{"check", PaintCheck},
    Symbol{"ok", PaintCheck},
    Symbol{"menu", PaintLines},
    Symbol{"reset", PaintTurn},
    Symbol{"skip", PaintSkip},
    Symbol{"info", PaintInfo},
    Symbol{"memo", PaintSheet},
    Symbol{"topics", PaintSheet},
    Symbol{"tv", PaintScreen},
    Symbol{"hint", PaintBulb},
    Symbol{"lamp", PaintBulb},
    Symbol{"lmp", PaintBulb},
    Symbol{"battery", PaintBulb},
    Symbol{"map", PaintMap},
    Symbol{"gacya", PaintCapsule},
    Symbol{"ase", PaintDrop},
    Symbol{"album", PaintPicture},
    Symbol{"album2", PaintPicture},
    Symbol{"photo", PaintPicture},
    Symbol{"camera", PaintPicture},
    Symbol{"pho", PaintPicture},
    Symbol{"bell", PaintBell},
    Symbol{"key", PaintKey},
    Symbol{"door", PaintDoor},
    Symbol{"lock", PaintLock},
    Symbol{"niboshi", PaintFish},
    Symbol{"fed", PaintFish},
    Symbol{"tap", PaintRipple},
    Symbol{"circle", PaintRipple},
    Symbol{"paw", PaintPaw},
    Symbol{"apple", PaintApple},
    Symbol{"tomato", PaintApple},
};

// The word is compared as a prefix. The colour is only the default, used when the name itself has
// none.
struct Animal {
    std::string_view word;
    Color color;
    enum Ears { Round, Pointed, Long, None } ears;
};
// The words are distinct and all three letters long, so at most one row fits a given word and the
// order of rows does not matter. A shorter or longer prefix added here could change that.
const std::array kAnimals = {Animal{"mou", Color::FromBytes(190, 184, 196), Animal::Round},
                             Animal{"bea", Color::FromBytes(176, 128, 92), Animal::Round},
                             Animal{"mky", Color::FromBytes(190, 136, 96), Animal::Round},
                             Animal{"cat", Color::FromBytes(236, 186, 120), Animal::Pointed},
                             Animal{"fox", Color::FromBytes(238, 150, 80), Animal::Pointed},
                             Animal{"dog", Color::FromBytes(222, 190, 150), Animal::Long},
                             Animal{"owl", Color::FromBytes(170, 140, 110), Animal::Pointed},
                             Animal{"rbt", Color::FromBytes(246, 238, 236), Animal::Long},
                             Animal{"brd", Color::FromBytes(130, 196, 226), Animal::None},
                             Animal{"frg", Color::FromBytes(140, 204, 120), Animal::Round},
                             Animal{"pgn", Color::FromBytes(90, 100, 130), Animal::None},
                             Animal{"squ", Color::FromBytes(214, 150, 96), Animal::Pointed},
                             Animal{"crw", Color::FromBytes(80, 76, 96), Animal::None}};

// The earliest word of the name that fits decides, even if a later word fits a row further up. A
// word needs only to begin with the row's text, so "cat01" counts as "cat"; case matters. The
// pointer leads into kAnimals and stays valid; null means no animal.
const Animal* AnimalOf(std::string_view name) {
    for (const std::string_view word : WordsOf(name)) {
        for (const Animal& animal : kAnimals) {
            if (word.starts_with(animal.word)) {
                return &animal;
            }
        }
    }
    return nullptr;
}

}  // namespace

// The length of direction plays no part, only where it points. For a width of 100 and a direction
// to the right, the tip is 46 from the middle and the base corners 39.1 above and below it.
void PaintArrow(Sketch& sketch, Vector2 direction, const Rect& area, const Color& color) {
    const Vector2 ahead = direction.Normalised() * (area.width * 0.46f);
    // A quarter turn of ahead, with the same length, so the head keeps its proportions in every
    // direction.
    const Vector2 side = {-ahead.y, ahead.x};
    const Vector2 middle = area.Centre();
    const std::array<Vector2, 3> head = {middle + ahead, middle + side * 0.85f, middle - side * 0.85f};
    sketch.Polygon(head, color);
    // The shaft runs a little past the head's base, by 0.1 of ahead, so that no seam shows between
    // them.
    sketch.Line(middle - ahead * 0.8f, middle + ahead * 0.1f, area.width * 0.26f, color);
}

// For an unknown word it returns false and leaves the sketch untouched, so the caller can still
// draw something else there.
bool PaintSymbol(Sketch& sketch, std::string_view word, const Rect& area, const Color& color) {
    const auto* symbol = engine::FindIn(kSymbols, word, &Symbol::word);
    if (symbol == nullptr) {
        return false;
    }
    symbol->paint(sketch, area, color);
    return true;
}

// Uses the same search as PaintFace, so it is true exactly for the names that PaintFace gives an
// animal's face; for others it draws a person.
bool IsAnimal(std::string_view name) {
    return AnimalOf(name) != nullptr;
}

// Builds the head from back to front: hair or ears, the head itself, fringe or muzzle, then eyes,
// cheeks and mouth. All sizes are multiples of the head's radius r, so the face keeps its
// proportions in an area of any shape.
void PaintFace(Sketch& sketch, std::string_view name, const Rect& area) {
    const Animal* animal = AnimalOf(name);
    const bool has_color = HasColor(name);
    // A colour in the name tints an animal's skin but a person's hair; a person's skin is fixed. A
    // name with "cat" and no colour gets the row's own (236, 186, 120).
    const Color skin = animal == nullptr ? Color::FromBytes(250, 222, 198) : has_color ? ColorOf(name) : animal->color;
    const Color hair = has_color ? Darker(ColorOf(name), 0.15f) : Color::FromBytes(84, 62, 62);
    // The middle sits below the area's centre, which leaves more space above for ears and hair.
    const Vector2 middle = {area.Centre().x, area.y + area.height * 0.44f};
    const float r = std::min(area.width, area.height) * 0.38f;
    // At least 1.5 pixels, so that small faces keep a visible outline. In an area of 100 by 100, r
    // is 38 and the outline 3.04.
    const float outline = std::max(1.5f, r * 0.08f);

    // The outline is a larger ink disc behind the coloured one, so it adds to the radius instead
    // of eating into it.
    const auto ball = [&](Vector2 centre, float radius, const Color& color) {
        sketch.Circle(centre, radius + outline, kInk);
        sketch.Circle(centre, radius, color);
    };
    if (animal == nullptr) {
        // Slightly larger than the head and moved up by 0.18 r, so once the head covers it, hair
        // shows around the top but not at the chin.
        ball({middle.x, middle.y + r * 0.18f}, r * 1.04f, hair);
    } else if (animal->ears != Animal::None) {
        for (const float side : {-1.0f, 1.0f}) {
            const Vector2 ear = {middle.x + side * r * 0.68f, middle.y + r * 0.82f};
            if (animal->ears == Animal::Round) {
                // Pointed and Long share the other branch and differ only in height; a new kind of
                // ears would be drawn as Pointed unless it gets a case of its own.
                ball(ear, r * 0.34f, skin);
            } else {
                const float height = animal->ears == Animal::Long ? r * 0.85f : r * 0.5f;
                const std::array<Vector2, 3> corners = {Vector2{ear.x - r * 0.38f, ear.y - r * 0.35f},
                                                        {ear.x + r * 0.38f, ear.y - r * 0.35f},
                                                        {ear.x + side * r * 0.12f, ear.y + height}};
                sketch.Polygon(corners, kInk);
                // The coloured triangle is narrower and lower at the tip, which leaves an ink
                // border along the sides. Its base lies deeper than the outer one, within the
                // head's disc, and is covered when the head is painted.
                const std::array<Vector2, 3> inner = {Vector2{ear.x - r * 0.25f, ear.y - r * 0.4f},
                                                      {ear.x + r * 0.25f, ear.y - r * 0.4f},
                                                      {ear.x + side * r * 0.1f, ear.y + height - outline * 2.5f}};
                sketch.Polygon(inner, skin);
            }
        }
    }
    // Must follow the hair and ears, whose lower parts it hides, and precede the features of the
    // face.
    ball(middle, r, skin);
    if (animal == nullptr) {  // the fringe, along the upper edge
        // Thirteen discs from -72 to 72 degrees, measured from straight up. They are about 0.17 r
        // apart with a radius of 0.24 r, so they merge into one band, and they reach out to 1.04
        // r, the radius of the hair behind.
        for (float angle = -72.0f; angle <= 72.0f; angle += 12.0f) {
            const float turn = angle * engine::kDegreesToRadians;
            sketch.Circle(middle + Vector2{std::sin(turn), std::cos(turn)} * (r * 0.8f), r * 0.24f, hair);
        }
    } else {
        // The light muzzle has to be there before the mouth, which lies on it.
        sketch.Circle({middle.x, middle.y - r * 0.3f}, r * 0.42f, Lighter(skin, 0.55f));
    }
    for (const float side : {-1.0f, 1.0f}) {
        // The eyes, too, have a least radius of 1.5 pixels, so they do not disappear in small
        // faces.
        sketch.Circle({middle.x + side * r * 0.38f, middle.y + r * 0.02f}, std::max(1.5f, r * 0.1f), kInk);
        sketch.Circle({middle.x + side * r * 0.58f, middle.y - r * 0.26f}, r * 0.13f, {0.96f, 0.55f, 0.5f, 0.5f});
    }
    // Two strokes meet 0.08 r below the mouth's corners; as y grows upwards, this makes a smile.
    const Vector2 mouth = {middle.x, middle.y - r * 0.26f};
    sketch.Line({mouth.x - r * 0.14f, mouth.y}, {mouth.x, mouth.y - r * 0.08f}, outline, kInk);
    sketch.Line({mouth.x, mouth.y - r * 0.08f}, {mouth.x + r * 0.14f, mouth.y}, outline, kInk);
}

}  // namespace standin
