/*
 * Paints the pieces of a title scene onto the sketch that each function is given: a landscape, a
 * girl and a cat whose moving parts are separate pictures, letters, an icon and a button. Heights
 * count upwards from the lower edge, and what is painted later covers what came before, so the
 * order of the calls is the order of depth. The functions keep no state between calls. Bodies are
 * built from thick strokes that PaintLimbs outlines together, while the landscape, cloud, letter
 * and button take most of their measures from the size of the sketch.
 */
#include "standin/art/title_art.h"

#include <array>
#include <cmath>
#include <span>
#include <string>

#include "standin/art/symbols.h"
#include "standin/names.h"

namespace standin {

using engine::Color;
using engine::Rect;
using engine::Vector2;

namespace {

const Color kGrass = Color::FromBytes(142, 200, 104);
const Color kDress = Color::FromBytes(226, 82, 76);
const Color kSkin = Color::FromBytes(250, 222, 198);
const Color kHair = Color::FromBytes(192, 70, 65);

// A part of a body: thick, with round ends.
struct Limb {
    Vector2 from;
    Vector2 to;
    float width;
    Color color;
};

// All the ink comes first and the colours after it, so that a limb's colour covers its neighbour's
// outline where they join; with a single loop the joints would show lines. A limb 15 wide gets an
// ink stroke of 21, of which 3 stay visible on each side. Among the colours, the later limb lies
// on top.
void PaintLimbs(Sketch& sketch, std::span<const Limb> limbs) {  // one outline around them all
    constexpr float kOutline = 3.0f;
    for (const Limb& limb : limbs) {
        sketch.Line(limb.from, limb.to, limb.width + 2.0f * kOutline, kInk);
    }
    for (const Limb& limb : limbs) {
        sketch.Line(limb.from, limb.to, limb.width, limb.color);
    }
}

// The foot is the lower end of the trunk, and all other measures are shares of size: the leaves
// reach up to 1.35 + 0.4 = 1.75 times size above it.
void PaintTree(Sketch& sketch, Vector2 foot, float size) {
    const Color leaves = Color::FromBytes(104, 170, 96);
    sketch.Line(foot, foot + Vector2{0.0f, size}, size * 0.16f, Color::FromBytes(150, 108, 82));
    for (const Vector2 part : {Vector2{-0.28f, 1.0f}, {0.28f, 1.0f}, {0.0f, 1.35f}}) {
        sketch.Circle(foot + part * size, size * 0.4f, leaves);
    }
    sketch.Circle(foot + Vector2{-0.08f, 1.42f} * size, size * 0.22f, Lighter(leaves, 0.25f));
}

// The foot is the middle of the wall's lower edge. The chimney comes first so that the roof hides
// its lower end; its top at 78 stands 6 above the ridge at 72. The roof comes after the wall
// because it begins at 38 and overlaps the wall's top at 44.
void PaintCottage(Sketch& sketch, Vector2 foot) {
    const Color roof = Color::FromBytes(214, 96, 84);
    sketch.RoundedBox({foot.x + 18.0f, foot.y + 52.0f, 11.0f, 26.0f}, 1.0f, Darker(roof, 0.3f));
    sketch.RoundedBox({foot.x - 32.0f, foot.y, 64.0f, 44.0f}, 3.0f, kPaper);
    const std::array<Vector2, 4> tiles = {Vector2{foot.x - 42.0f, foot.y + 38.0f},
                                          {foot.x + 42.0f, foot.y + 38.0f},
                                          {foot.x + 22.0f, foot.y + 72.0f},
                                          {foot.x - 22.0f, foot.y + 72.0f}};
    sketch.Polygon(tiles, roof);
    sketch.RoundedBox({foot.x - 8.0f, foot.y, 16.0f, 27.0f}, 7.0f, Color::FromBytes(160, 112, 84));
    for (const float side : {-1.0f, 1.0f}) {
        sketch.RoundedBox({foot.x + side * 20.0f - 6.0f, foot.y + 14.0f, 12.0f, 13.0f}, 3.0f,
                          Color::FromBytes(255, 218, 130));
    }
}

// From the door to the front, wider the nearer it comes.
void PaintPath(Sketch& sketch, Vector2 door) {
    const Color sand = Color::FromBytes(244, 224, 178);
    constexpr int kParts = 60;
    // The share runs from 0 at the door to 1 at a height of -40, below the picture. The factor 0.4
    // + 0.6 * share makes the steps about four times as long at the front, and the thickness grows
    // with them from 4 to 18 to keep the strokes joined.
    for (int i = 0; i <= kParts; ++i) {
        const float share = static_cast<float>(i) / kParts;
        const Vector2 place = {door.x - 190.0f * share + std::sin(share * 5.0f) * 46.0f,
                               door.y - (door.y + 40.0f) * share * (0.4f + 0.6f * share)};
        sketch.Line(place - Vector2{5.0f + 50.0f * share, 0.0f}, place + Vector2{5.0f + 50.0f * share, 0.0f},
                    4.0f + 14.0f * share, sand);
    }
}

void PaintFlowers(Sketch& sketch) {
    const std::array kPetals = {Color::FromBytes(255, 255, 255), Color::FromBytes(255, 190, 206),
                                Color::FromBytes(255, 224, 120)};
    for (int i = 0; i < 46; ++i) {
        // The fractional parts scatter the flowers without random numbers, so a sketch of the same
        // size gets the same meadow again. Flower 1 stands at 0.618 of the width and at a height
        // of 8 + 0.377 * 92 = 42.7.
        const float along = std::fmod(static_cast<float>(i) * 0.618f, 1.0f);
        const float depth = std::fmod(static_cast<float>(i) * 0.377f, 1.0f);
        const Vector2 place = {along * sketch.width(), 8.0f + depth * 92.0f};
        // Higher up means farther away, so the size falls from 4.2 towards 2.2.
        const float size = 4.2f - depth * 2.0f;
        const Color& petals = kPetals[static_cast<std::size_t>(i) % kPetals.size()];
        for (int petal = 0; petal < 5; ++petal) {
            const float angle = engine::kPi * 0.4f * static_cast<float>(petal);
            sketch.Circle(place + Vector2{std::sin(angle), std::cos(angle)} * size, size * 0.66f, petals);
        }
        sketch.Circle(place, size * 0.55f, Color::FromBytes(240, 160, 70));
    }
}

}  // namespace

void PaintMeadow(Sketch& sketch, std::string_view /*name*/) {
    const float w = sketch.width();
    const float h = sketch.height();
    sketch.Fill(Color::FromBytes(255, 240, 214), Color::FromBytes(112, 190, 236));
    // The sheer discs lie over each other, so the glow gets stronger towards the sun: one layer of
    // 0.2 at the rim, and three layers, together about 0.49, within 70 of the middle.
    for (const float glow : {150.0f, 105.0f, 70.0f}) {
        sketch.Circle({w * 0.13f, h * 0.83f}, glow, {1.0f, 0.96f, 0.76f, 0.2f});
    }
    sketch.Circle({w * 0.13f, h * 0.83f}, 44.0f, Color::FromBytes(255, 234, 148));

    const Color far_hills = Color::FromBytes(164, 206, 206);
    // The centres of the hills lie level with the lower edge or below it, so that only the tops of
    // the circles show. This one reaches up to -0.42 + 0.86 = 0.44 of the height.
    sketch.Circle({w * 0.2f, -h * 0.42f}, h * 0.86f, far_hills);
    sketch.Circle({w * 0.62f, -h * 0.6f}, h * 1.0f, Lighter(far_hills, 0.2f));
    sketch.Circle({w * 0.98f, -h * 0.35f}, h * 0.85f, far_hills);

    const Color hills = Color::FromBytes(170, 214, 132);
    sketch.Circle({w * 0.0f, -h * 0.95f}, h * 1.32f, Darker(hills, 0.06f));
    sketch.Circle({w * 0.8f, -h * 1.1f}, h * 1.46f, hills);
    for (const Vector2 foot : {Vector2{0.075f, 0.35f}, {0.17f, 0.31f}, {0.6f, 0.29f}, {0.955f, 0.31f}}) {
        // The lower the foot, the nearer the tree: a foot at 0.35 gives a size of 34.4, one at
        // 0.29 gives 36.8.
        PaintTree(sketch, {w * foot.x, h * foot.y}, 34.0f + 40.0f * (0.36f - foot.y));
    }
    const Vector2 cottage = {w * 0.7f, h * 0.335f};
    // The path goes before the cottage, which then stands on its upper end.
    PaintPath(sketch, cottage);
    PaintCottage(sketch, cottage);

    // The darker circle reaches 0.22 of the height and the grass after it 0.21, which leaves a
    // thin dark rim along the top of the meadow.
    sketch.Circle({w * 0.5f, -h * 3.05f}, h * 3.27f, Darker(kGrass, 0.08f));
    sketch.Circle({w * 0.5f, -h * 3.06f}, h * 3.27f, kGrass);
    PaintFlowers(sketch);
}

void PaintCloud(Sketch& sketch, std::string_view /*name*/) {
    const float h = sketch.height();
    const float w = sketch.width();
    // Paints the whole cloud in one colour. The first call is 0.06 of the height lower and bluish,
    // so that it shows as a shaded underside once the white one covers the rest.
    const auto paint = [&](float drop, const Color& color) {
        sketch.Line({h * 0.3f, h * 0.32f - drop}, {w - h * 0.3f, h * 0.32f - drop}, h * 0.44f, color);
        sketch.Circle({w * 0.38f, h * 0.56f - drop}, h * 0.32f, color);
        sketch.Circle({w * 0.62f, h * 0.5f - drop}, h * 0.26f, color);
    };
    paint(h * 0.06f, Color::FromBytes(214, 234, 246));
    paint(0.0f, Color::kWhite);
}

void PaintTitleGirl(Sketch& sketch, std::string_view /*name*/) {
    const float x = sketch.width() * 0.5f;
    const Color sock = kPaper;
    const Color shoe = Color::FromBytes(128, 84, 70);
    // These go behind the dress, which hides the upper ends of the legs and the middle of the
    // hair.
    const std::array kBehind = {
        Limb{{x, 196.0f}, {x, 138.0f}, 88.0f, kHair},  // long hair
        Limb{{x - 17.0f, 60.0f}, {x - 17.0f, 22.0f}, 17.0f, sock},
        Limb{{x + 17.0f, 60.0f}, {x + 17.0f, 22.0f}, 17.0f, sock},
        Limb{{x - 22.0f, 12.0f}, {x - 15.0f, 12.0f}, 17.0f, shoe},
        Limb{{x + 15.0f, 12.0f}, {x + 22.0f, 12.0f}, 17.0f, shoe},
    };
    PaintLimbs(sketch, kBehind);
    // The same dress serves as outline and as filling: with a grow of 3 in ink it stands out by 3
    // around the red one. The hem is a stroke with round ends, and needs twice the growth because
    // its width counts both sides.
    const auto paint_dress = [&](float grow, const Color& color) {
        const std::array<Vector2, 4> dress = {Vector2{x - 24.0f - grow, 180.0f + grow},
                                              {x + 24.0f + grow, 180.0f + grow},
                                              {x + 56.0f + grow, 58.0f - grow},
                                              {x - 56.0f - grow, 58.0f - grow}};
        sketch.Polygon(dress, color);
        sketch.Line({x - 50.0f, 58.0f}, {x + 50.0f, 58.0f}, 18.0f + 2.0f * grow, color);
    };
    paint_dress(3.0f, kInk);
    paint_dress(0.0f, kDress);
    sketch.Line({x - 48.0f, 58.0f}, {x + 48.0f, 58.0f}, 6.0f, Lighter(kDress, 0.55f));
    sketch.Line({x - 33.0f, 120.0f}, {x + 33.0f, 120.0f}, 9.0f, Darker(kDress, 0.25f));
    for (const float side : {-1.0f, 1.0f}) {
        const std::array<Vector2, 3> collar = {
            Vector2{x, 182.0f}, {x + side * 30.0f, 178.0f}, {x + side * 14.0f, 156.0f}};
        sketch.Polygon(collar, kPaper);
    }
    // The sleeve comes second, so that it covers the upper end of the bare arm.
    const std::array kArm = {Limb{{x + 28.0f, 166.0f}, {x + 50.0f, 112.0f}, 15.0f, kSkin},
                             Limb{{x + 27.0f, 168.0f}, {x + 33.0f, 154.0f}, 21.0f, kDress}};
    PaintLimbs(sketch, kArm);
}

// The shoulder is in the middle of the picture, so that it turns there.
void PaintTitleArm(Sketch& sketch, std::string_view /*name*/) {
    const Vector2 shoulder = sketch.Area().Centre();
    // The sleeve points almost the same way as the arm. The hand ends about 57 from the shoulder,
    // and with half the width and the outline the arm reaches about 68 in whatever direction it is
    // turned.
    const std::array kArm = {Limb{shoulder, shoulder + Vector2{-46.0f, 34.0f}, 15.0f, kSkin},
                             Limb{shoulder, shoulder + Vector2{-11.0f, 8.0f}, 21.0f, kDress}};
    PaintLimbs(sketch, kArm);
}

void PaintTitleCat(Sketch& sketch, std::string_view name) {
    const float x = sketch.width() * 0.5f;
    const Color coat = ColorOf(name);
    const Color light = Lighter(coat, 0.55f);
    const std::array kBody = {
        Limb{{x, 46.0f}, {x, 84.0f}, 72.0f, coat},
        Limb{{x - 34.0f, 16.0f}, {x - 26.0f, 16.0f}, 20.0f, coat},
        Limb{{x + 26.0f, 16.0f}, {x + 34.0f, 16.0f}, 20.0f, coat},
    };
    PaintLimbs(sketch, kBody);
    sketch.Line({x, 66.0f}, {x, 82.0f}, 34.0f, light);
    const std::array kLegs = {Limb{{x - 12.0f, 15.0f}, {x - 12.0f, 52.0f}, 17.0f, coat},
                              Limb{{x + 12.0f, 15.0f}, {x + 12.0f, 52.0f}, 17.0f, coat}};
    // The legs lie on the body, so they get a thin darker edge of 2 instead of the ink of
    // PaintLimbs. The paw's radius of 8.5 is half the leg's width, so it fills the round lower end
    // exactly.
    for (const Limb& leg : kLegs) {
        sketch.Line(leg.from, leg.to, leg.width + 4.0f, Darker(coat, 0.25f));
        sketch.Line(leg.from, leg.to, leg.width, leg.color);
        sketch.Circle(leg.from, 8.5f, light);
    }
    sketch.Line({x - 26.0f, 100.0f}, {x + 26.0f, 100.0f}, 9.0f, Color::FromBytes(226, 82, 76));
    sketch.Circle({x, 94.0f}, 8.0f, Color::FromBytes(252, 212, 92));
}

// It grows from the middle of the picture upwards, so that it sways there.
void PaintTitleTail(Sketch& sketch, std::string_view name) {
    const Color coat = ColorOf(name);
    const Vector2 root = sketch.Area().Centre();
    std::array<Limb, 12> tail;
    Vector2 at = root;
    for (std::size_t i = 0; i < tail.size(); ++i) {
        // The angle is measured from straight up. The tail sets out to the right at 1.3, points
        // almost straight up at the eighth piece (0.11) and ends leaning left at -0.57. The last
        // two pieces are the light tip.
        const float angle = 1.3f - static_cast<float>(i) * 0.17f;
        const Vector2 next = at + Vector2{std::sin(angle), std::cos(angle)} * 7.5f;
        tail[i] = {at, next, 15.0f, i > 9 ? Lighter(coat, 0.55f) : coat};
        at = next;
    }
    PaintLimbs(sketch, tail);
}

void PaintTitleLetter(Sketch& sketch, std::string_view name) {
    // The name must have at least one word, since back() needs one.
    const std::string letter(WordsOf(name).back());
    const Color color = ColorOf(name);
    const float size = sketch.height() * 0.74f;
    const float above = sketch.height() * 0.23f;  // lines are higher than their signs
    const Rect area = {0.0f, -above, sketch.width(), sketch.height() + 2.0f * above};
    // Thickens a letter by writing it 16 times, shifted by the thickness in a circle; drop moves
    // the whole ring down.
    const auto write = [&](float thickness, const Color& ink, float drop) {
        constexpr int kAround = 16;
        for (int i = 0; i < kAround; ++i) {
            const float angle = 2.0f * engine::kPi * static_cast<float>(i) / kAround;
            sketch.Text(letter,
                        {area.x + std::sin(angle) * thickness, area.y + std::cos(angle) * thickness - drop, area.width,
                         area.height},
                        size, ink);
        }
    };
    // From the widest to the narrowest, since each covers the one before. Ink shows 22 - 16 = 6
    // wide at the sides, 12 below because of the drop, and hardly at all above.
    write(22.0f, kInk, 6.0f);
    write(16.0f, kPaper, 0.0f);
    write(6.0f, color, 0.0f);
    // The rings hold no copy in the middle, so this one fills what they may leave open.
    sketch.Text(letter, area, size, color);
}

void PaintTitleApp(Sketch& sketch, std::string_view name) {
    // The width serves for both directions, so the picture is expected to be square.
    const float side = sketch.width();
    const Color back = Mix(ColorOf(name), kPaper, 0.6f);
    sketch.RoundedBox(sketch.Area(), side * 0.26f, kInk);
    sketch.RoundedBox(sketch.Area(3.0f), side * 0.24f, kPaper);
    sketch.RoundedBox(sketch.Area(8.0f), side * 0.19f, back);
    PaintFace(sketch, name, {side * 0.1f, side * 0.06f, side * 0.8f, side * 0.8f});
}

void PaintStartButton(Sketch& sketch, std::string_view /*name*/) {
    const float w = sketch.width();
    const float h = sketch.height();
    const Color color = Color::FromBytes(246, 152, 66);
    const float corner = h * 0.46f;
    sketch.RoundedBox({0.0f, 0.0f, w, h}, corner, kInk);
    sketch.RoundedBox({3.0f, 3.0f, w - 6.0f, h - 6.0f}, corner - 2.0f, Darker(color, 0.3f));
    // It starts 6 higher than the dark box but ends level with it, which leaves a dark edge at the
    // bottom and makes the button look raised.
    sketch.RoundedBox({3.0f, 9.0f, w - 6.0f, h - 12.0f}, corner - 3.0f, color);
    sketch.RoundedBox({16.0f, h * 0.56f, w - 32.0f, h * 0.32f}, h * 0.16f, {1.0f, 1.0f, 1.0f, 0.25f});
    PaintSymbol(sketch, "paw", {h * 0.42f, h * 0.26f, h * 0.56f, h * 0.56f}, kPaper);
    for (const float offset : {-1.0f, 0.0f, 1.0f}) {
        // Three copies side by side make the strokes bolder. The area begins at 0.7 of the height
        // to leave room for the paw.
        sketch.Text("Start", {h * 0.7f + offset, 4.0f, w - h * 0.9f, h}, h * 0.56f, kPaper);
    }
}

}  // namespace standin
