#include "standin/art/sprite_art.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <charconv>
#include <cmath>
#include <string>

#include "engine/base/lists.h"
#include "standin/art/symbols.h"
#include "standin/names.h"

namespace standin {

using engine::Color;
using engine::Rect;
using engine::Vector2;

namespace {

std::string_view LastWord(std::string_view name) {
    const std::vector<std::string_view> words = WordsOf(name);
    // Points into the given name, so it lives no longer than that.
    return words.empty() ? std::string_view() : words.back();
}

// The number at the end, for frames and states; -1 without one.
int NumberOf(std::string_view name) {
    const std::string_view word = LastWord(name);
    int number = -1;
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
    // The whole word has to be a number: "07" gives 7, "7a" gives -1. Without any word the parsing
    // fails and -1 stays too.
    return error == std::errc() && end == word.data() + word.size() ? number : -1;
}

// Its colour, brighter while it is on and darker while it is off.
Color ShownColor(std::string_view name) {
    const Color color = ColorOf(name);
    const std::string_view state = LastWord(name);
    // These darken by half when off, so that the state is plain to see; other things lose only
    // 0.12 when closed and keep their colour.
    const bool is_light = Has(name, "lmp") || Has(name, "lamp") || Has(name, "swi") || Has(name, "str");
    if (state == "on" || state == "opn" || state == "smi") {
        return Lighter(color, 0.35f);
    }
    if (state == "off" || state == "cls" || state == "clo") {
        return Darker(color, is_light ? 0.5f : 0.12f);
    }
    return color;
}

// A card with an outline, on which everything else is drawn.
void PaintCard(Sketch& sketch, const Color& color, float corner) {
    // A fortieth of the height, within limits: 72 gives 1.8, a height of 40 is raised to 1.5 and
    // one of 360 is held at 4.
    const float line = std::clamp(sketch.height() * 0.025f, 1.5f, 4.0f);
    // The outline is what the smaller box leaves of the ink box. Its corner shrinks along with it,
    // so that the line stays about as wide round the bend.
    sketch.RoundedBox(sketch.Area(), corner, kInk);
    sketch.RoundedBox(sketch.Area(line), corner - line * 0.7f, color);
    // A faint white sheet over the upper part, ending two line widths below the top so that it
    // doesn't touch the outline.
    const Rect shine = {line * 2.0f, sketch.height() * 0.55f, sketch.width() - line * 4.0f,
                        sketch.height() * 0.45f - line * 2.0f};
    sketch.RoundedBox(shine, corner - line, {1.0f, 1.0f, 1.0f, 0.22f});
}

// --- Signs -------------------------------------------------------------------------------------------------------

void PaintSign(Sketch& sketch, std::string_view name) {
    static constexpr std::array<std::pair<std::string_view, std::string_view>, 8> kSigns = {{{"cln", ":"},
                                                                                             {"dot", "."},
                                                                                             {"mlt", "×"},
                                                                                             {"par", "%"},
                                                                                             {"sla", "/"},
                                                                                             {"arr", "→"},
                                                                                             {"hyp", "-"},
                                                                                             {"ex", "!"}}};
    const std::string_view word = LastWord(name);
    const auto sign = std::ranges::find(kSigns, word, &std::pair<std::string_view, std::string_view>::first);
    // A word that isn't in the table is written as it stands, such as a digit.
    const std::string text(sign != kSigns.end() ? sign->second : word);
    const float size = sketch.height() * 0.95f;
    const auto write = [&](float x, float y, const Color& color) {  // lines are higher than their signs
        // The text is fitted into its area, so the area has to be higher than the picture or the
        // sign would shrink. At height 60 it gets 18 more on both sides, 96 in all, for a size of
        // 57. What reaches over is cut off by the sketch.
        const float above = sketch.height() * 0.3f;
        sketch.Text(text, {x, y - above, sketch.width(), sketch.height() + 2.0f * above}, size, color);
    };
    if (Has(name, "eff")) {  // the glow behind the same sign
        // Three half-clear copies side by side: where they overlap the glow is strongest, and it
        // thins out to the left and right.
        for (const float offset : {-3.0f, 0.0f, 3.0f}) {
            write(offset, 0.0f, {1.0f, 0.86f, 0.4f, 0.7f});
        }
        return;
    }
    for (int i = 0; i < 8; ++i) {  // an outline, so that it can be read on everything
        const float angle = engine::kPi * static_cast<float>(i) / 4.0f;
        write(std::sin(angle) * 2.0f, std::cos(angle) * 2.0f, kPaper);
    }
    // Goes last, because the eight light copies also cover the middle.
    write(0.0f, 0.0f, kInk);
}

// --- Large pictures ----------------------------------------------------------------------------------------------

void PaintLandscape(Sketch& sketch, std::string_view name) {
    const bool is_night = Has(name, "night") || Has(name, "blk");
    const Color tone = ColorOf(name);
    // By night the name's colour isn't mixed in, neither here nor for the ground; it would spoil
    // the dark.
    const Color sky = is_night ? Color::FromBytes(52, 58, 110) : Mix(Color::FromBytes(176, 220, 244), tone, 0.25f);
    const Color ground = is_night ? Color::FromBytes(50, 84, 92) : Mix(Color::FromBytes(168, 206, 132), tone, 0.35f);
    const float w = sketch.width();
    const float h = sketch.height();
    // Opaque and over the whole picture, so it has to come first. The sky is lighter below,
    // towards the horizon.
    sketch.Fill(Lighter(sky, is_night ? 0.2f : 0.7f), sky);
    sketch.Circle({w * 0.82f, h * 0.8f}, h * 0.08f, is_night ? kPaper : Color::FromBytes(255, 236, 160));
    // Two clouds of three circles each, the middle one larger. By night they are only a hint.
    for (const float x : {0.2f, 0.55f}) {
        for (const float part : {-1.0f, 0.0f, 1.0f}) {
            sketch.Circle({w * x + part * h * 0.07f, h * (0.76f + x * 0.12f)}, h * (part == 0.0f ? 0.065f : 0.045f),
                          {1.0f, 1.0f, 1.0f, is_night ? 0.15f : 0.85f});
        }
    }
    // Three hills, circles with their centres far below the picture, so that only the tops show:
    // at 0.4, 0.35 and 0.22 of the height. The front one is lowest and comes last, as it covers
    // the feet of the others.
    sketch.Circle({w * 0.15f, -h * 0.55f}, h * 0.95f, Lighter(ground, 0.25f));
    sketch.Circle({w * 0.85f, -h * 0.75f}, h * 1.1f, Lighter(ground, 0.1f));
    sketch.Circle({w * 0.5f, -h * 1.5f}, h * 1.72f, ground);
}

void PaintRoom(Sketch& sketch, std::string_view) {
    const Color wall = Color::FromBytes(250, 228, 200);
    const Color wood = Color::FromBytes(204, 158, 118);
    const float w = sketch.width();
    const float h = sketch.height();
    sketch.Fill(wall, Lighter(wall, 0.4f));
    // Stripes of wallpaper, 26 wide in steps of 64. They start where the floor begins.
    for (float x = 0.0f; x < w; x += 64.0f) {
        sketch.RoundedBox({x, h * 0.3f, 26.0f, h * 0.7f}, 0.0f, {1.0f, 0.93f, 0.84f, 0.6f});
    }
    sketch.RoundedBox({0.0f, 0.0f, w, h * 0.3f}, 0.0f, wood);
    for (float y = 0.06f; y < 0.3f; y += 0.08f) {
        sketch.Line({0.0f, h * y}, {w, h * y}, 2.0f, Darker(wood, 0.15f));
    }
    // The skirting board starts a little below the top of the floor and hides the seam between
    // wall and floor.
    sketch.RoundedBox({0.0f, h * 0.29f, w, h * 0.025f}, 0.0f, Lighter(wood, 0.5f));
    for (const float x : {0.11f, 0.89f}) {
        // The windows have a fixed size in pixels, made for the 1024 by 576 of the table; only
        // their places follow the picture.
        const Rect window = {w * x - 75.0f, h * 0.5f, 150.0f, 180.0f};
        sketch.RoundedBox({window.x - 10.0f, window.y - 12.0f, 170.0f, 18.0f}, 6.0f, Lighter(wood, 0.3f));
        sketch.RoundedBox(window, 70.0f, kPaper);
        // The pane is 10 smaller on each side and its corner 8 less, so a paper-coloured frame
        // remains. The two bars come after it, since they cross it.
        sketch.RoundedBox({window.x + 10.0f, window.y + 10.0f, 130.0f, 160.0f}, 62.0f, Color::FromBytes(170, 216, 240));
        sketch.RoundedBox({window.Centre().x - 4.0f, window.y, 8.0f, 180.0f}, 0.0f, kPaper);
        sketch.RoundedBox({window.x, window.Centre().y - 4.0f, 150.0f, 8.0f}, 0.0f, kPaper);
    }
    const Color rug = Color::FromBytes(226, 122, 110);
    // Begins 60 below the picture, which cuts off the lower corners: the rug seems to run on
    // towards the viewer.
    sketch.RoundedBox({w * 0.2f, -60.0f, w * 0.6f, h * 0.28f}, 70.0f, rug);
    sketch.RoundedBox({w * 0.2f + 14.0f, -60.0f, w * 0.6f - 28.0f, h * 0.28f - 14.0f}, 58.0f, Lighter(rug, 0.35f));
}

void PaintBoard(Sketch& sketch, std::string_view name) {  // what the parts of a close-up lie on
    // A third of paper colour calms the board, so that parts lying on it in the same colour still
    // stand out.
    const Color color = Mix(ColorOf(name), kPaper, 0.35f);
    PaintCard(sketch, Darker(color, 0.18f), 26.0f);
    sketch.RoundedBox(sketch.Area(18.0f), 14.0f, color);
    sketch.Text(LabelOf(name), {0.0f, sketch.height() - 46.0f, sketch.width(), 26.0f}, 16.0f, Darker(color, 0.45f));
}

void PaintPanel(Sketch& sketch, std::string_view) {  // of a popup window
    // The shadow lies lowest and is see-through; the plate begins 6 higher, so it shows as a soft
    // rim below.
    sketch.RoundedBox({4.0f, 0.0f, sketch.width() - 8.0f, sketch.height() - 4.0f}, 28.0f, {0.2f, 0.1f, 0.1f, 0.25f});
    const Rect plate = {2.0f, 6.0f, sketch.width() - 4.0f, sketch.height() - 8.0f};
    sketch.RoundedBox(plate, 28.0f, kInk);
    sketch.RoundedBox({plate.x + 3.0f, plate.y + 3.0f, plate.width - 6.0f, plate.height - 6.0f}, 25.0f,
                      Color::FromBytes(246, 214, 170));
    // Each layer is further in than the last and has a smaller corner: ink, a tan rim of 8, then
    // the paper for the contents.
    sketch.RoundedBox({plate.x + 11.0f, plate.y + 11.0f, plate.width - 22.0f, plate.height - 22.0f}, 18.0f, kPaper);
}

void PaintPattern(Sketch& sketch, std::string_view name) {  // lies over the whole screen, barely seen
    // Mostly grey, with only 0.15 of the name's colour left, and the dots are hardly lighter than
    // the ground.
    const Color color = Mix(ColorOf(name), {0.5f, 0.5f, 0.5f, 1.0f}, 0.85f);
    sketch.Fill(color);
    for (float y = 0.0f; y < sketch.height(); y += 32.0f) {
        for (float x = 0.0f; x < sketch.width(); x += 32.0f) {
            // Every second row moves by half a step: y 0 gives 0, y 32 gives 16, y 64 gives 0
            // again.
            sketch.Circle({x + std::fmod(y * 0.5f, 32.0f), y + 16.0f}, 7.0f, Lighter(color, 0.06f));
        }
    }
}

void PaintHole(Sketch& sketch, std::string_view) {  // what it covers is cut out of a dark layer
    // Nothing else is painted, so the picture stays as it was round the circle. Its radius is a
    // fifth of the height, 115 at 576.
    sketch.Circle(sketch.Area().Centre(), sketch.height() * 0.2f, Color::kWhite);
}

void PaintLogo(Sketch& sketch, std::string_view) {
    const float w = sketch.width();
    const float h = sketch.height();
    PaintFace(sketch, "girl_red", {w * 0.5f - 60.0f, h - 118.0f, 120.0f, 118.0f});
    PaintFace(sketch, "cat_ora", {w * 0.5f - 160.0f, h - 122.0f, 90.0f, 90.0f});
    PaintFace(sketch, "cat_wbl", {w * 0.5f + 70.0f, h - 122.0f, 90.0f, 90.0f});
    const std::string title = "A Girl and Her Cats";
    const Rect line = {0.0f, 4.0f, w, h - 124.0f};
    // Twelve copies, one each 30 degrees and 5 away, form a thick light outline. The title itself
    // has to follow, at the middle of them, or they would hide it.
    for (int i = 0; i < 12; ++i) {
        const float angle = engine::kPi * static_cast<float>(i) / 6.0f;
        sketch.Text(title, {std::sin(angle) * 5.0f, 4.0f + std::cos(angle) * 5.0f, w, line.height}, 68.0f, kPaper);
    }
    sketch.Text(title, line, 68.0f, Color::FromBytes(206, 84, 84));
}

void PaintMaker(Sketch& sketch, std::string_view) {
    const Color color = Color::FromBytes(96, 124, 170);
    const float h = sketch.height();
    PaintSymbol(sketch, "paw", {h * 0.15f, h * 0.2f, h * 0.6f, h * 0.6f}, color);
    sketch.Text("kvat", {h * 0.8f, 0.0f, sketch.width() - h * 0.8f, h}, h * 0.6f, color);
}

void PaintTray(Sketch& sketch, std::string_view) {  // digits or items lie on it
    sketch.RoundedBox(sketch.Area(), sketch.height() * 0.5f, kInk);
    sketch.RoundedBox(sketch.Area(2.5f), sketch.height() * 0.46f, Color::FromBytes(255, 214, 110));
    sketch.RoundedBox(sketch.Area(7.0f), sketch.height() * 0.4f, kPaper);
}

void PaintLoudspeaker(Sketch& sketch, std::string_view) {
    // Widths and heights are both taken from the width, so the shape counts on a square picture.
    const float w = sketch.width();
    const std::array<Vector2, 6> horn = {Vector2{w * 0.1f, w * 0.36f}, {w * 0.26f, w * 0.36f}, {w * 0.5f, w * 0.16f},
                                         {w * 0.5f, w * 0.84f},        {w * 0.26f, w * 0.64f}, {w * 0.1f, w * 0.64f}};
    sketch.Polygon(horn, kInk);
    sketch.Text("♪", {w * 0.5f, w * 0.1f, w * 0.5f, w * 0.8f}, w * 0.6f, Color::FromBytes(226, 122, 110));
}

// --- Buttons and icons -------------------------------------------------------------------------------------------

// The drawing that one of the words has; false when none has one.
bool PaintDrawing(Sketch& sketch, std::string_view name, const Rect& area, const Color& color) {
    const std::vector<std::string_view> words = WordsOf(name);
    const float side = std::min(area.width, area.height);
    // The largest square in the middle of the area, so that symbols aren't stretched on wide
    // buttons.
    const Rect middle = {area.Centre().x - side * 0.5f, area.Centre().y - side * 0.5f, side, side};
    if (engine::Contains(words, "arr") || Has(name, "back")) {
        static constexpr std::array<std::pair<std::string_view, Vector2>, 8> kWays = {{{"L", {-1, 0}},
                                                                                       {"R", {1, 0}},
                                                                                       {"T", {0, 1}},
                                                                                       {"B", {0, -1}},
                                                                                       {"TL", {-1, 1}},
                                                                                       {"TR", {1, 1}},
                                                                                       {"BL", {-1, -1}},
                                                                                       {"BR", {1, -1}}}};
        const auto* way = engine::FindIn(kWays, words.back(), &std::pair<std::string_view, Vector2>::first);
        // The last word gives the way, as in "arr_TL" for up and left. Any other last word, "back"
        // among them, points left.
        PaintArrow(sketch, way != nullptr ? way->second : Vector2{-1.0f, 0.0f}, middle, color);
        return true;
    }
    // Goes from the last word to the first, as the later words say more about the thing, and stops
    // at the first symbol that can be painted: at most one is drawn.
    return std::any_of(words.rbegin(), words.rend(),
                       [&](std::string_view word) { return PaintSymbol(sketch, word, middle, color); });
}

// What a button or mark shows: a drawing, else the words.
void PaintMeaning(Sketch& sketch, std::string_view name, const Rect& area, const Color& color) {
    // The state is cut off first, so that it is neither looked up as a symbol nor written as part
    // of the label.
    for (const std::string_view state : {"_on", "_off"}) {
        if (name.ends_with(state)) {
            name.remove_suffix(state.size());
        }
    }
    if (!PaintDrawing(sketch, name, area, color)) {
        const std::string label = LabelOf(name);
        // One or two letters, or a wide area, may fill the shorter side; longer words get about a
        // third of it and never less than 11. In the 37 pixels inside a button of 72, that is 35
        // against 13.
        const bool has_room = area.width > area.height * 2.0f || label.size() <= 2;
        sketch.Text(label, area, std::max(11.0f, std::min(area.width, area.height) * (has_room ? 0.95f : 0.36f)),
                    color);
    }
}

void PaintButton(Sketch& sketch, std::string_view name) {
    // A colour in the name wins and is shaded by the state. Without one, "on" makes the button
    // yellow and anything else cream.
    const Color color = HasColor(name)           ? ShownColor(name)
                        : LastWord(name) == "on" ? Color::FromBytes(255, 226, 140)
                                                 : Color::FromBytes(252, 240, 214);
    const float round = std::min(sketch.width(), sketch.height()) * 0.5f;
    // Half the side as corner makes a square button a circle; others keep short straight edges.
    PaintCard(sketch, color, sketch.width() == sketch.height() ? round : round * 0.7f);
    const float margin = sketch.height() * 0.24f;
    PaintMeaning(sketch, name, sketch.Area(margin), InkOn(color));
}

// Switches the map's information on and off.
void PaintInfoButton(Sketch& sketch, std::string_view name) {
    // Whatever isn't "on" counts as off. PaintButton gets a name in which only the state and the
    // subject are left.
    PaintButton(sketch, LastWord(name) == "on" ? "info_on" : "info_off");
}

// The coloured plate of a button whose text is an element of its own.
void PaintPlate(Sketch& sketch, std::string_view name) {
    const Color color = ColorOf(name);
    const float corner = std::min(sketch.width(), sketch.height() - 5.0f) * 0.42f;
    // The dark box begins at 0 and the face at 6, so a strip of it shows below the face like the
    // thickness of a real button.
    sketch.RoundedBox({0.0f, 0.0f, sketch.width(), sketch.height() - 4.0f}, corner, Darker(color, 0.55f));
    const Rect face = {1.5f, 6.0f, sketch.width() - 3.0f, sketch.height() - 8.0f};
    sketch.RoundedBox(face, corner, color);
    sketch.RoundedBox({face.x + 5.0f, face.Centre().y, face.width - 10.0f, face.height * 0.5f - 4.0f}, corner * 0.8f,
                      {1.0f, 1.0f, 1.0f, 0.22f});
}

// A quiet rectangle: fields, rows, frames.
void PaintField(Sketch& sketch, std::string_view name) {
    const Color color = HasColor(name) ? ColorOf(name) : Color::FromBytes(255, 255, 255);
    const float corner = std::min({12.0f, sketch.width() * 0.5f, sketch.height() * 0.5f});
    sketch.RoundedBox(sketch.Area(), corner, Mix(kInk, color, 0.4f));
    sketch.RoundedBox(sketch.Area(2.0f), corner - 1.5f, color);
}

void PaintWayOut(Sketch& sketch, std::string_view name) {
    const Vector2 centre = sketch.Area().Centre();
    const float r = sketch.width() * 0.48f;
    // Three discs on top of each other leave an ink rim and a paper ring round the coloured
    // middle. At a width of 90 their radii are about 43, 40 and 34.
    sketch.Circle(centre, r, kInk);
    sketch.Circle(centre, r * 0.93f, kPaper);
    sketch.Circle(centre, r * 0.78f, ColorOf(name));
    PaintArrow(sketch, {0.0f, 1.0f}, sketch.Area(sketch.width() * 0.27f), kPaper);
    // The cross goes over the finished sign, nearly as large as the picture, so that the arrow can
    // still be seen under it.
    if (LastWord(name) == "unm") {
        PaintSymbol(sketch, "cls", sketch.Area(4.0f), Color::FromBytes(226, 82, 76));
    }
}

// Stands on one side of a thing and points at it from there.
void PaintPointer(Sketch& sketch, std::string_view name) {
    const std::string_view side = LastWord(name);
    const auto has = [side](char letter) { return side != "put" && side.find(letter) != side.npos ? 1.0f : 0.0f; };
    // The letters say where the mark stands, so it points the other way: "L" gives right, "TL"
    // gives right and down.
    Vector2 way = {has('L') - has('R'), has('B') - has('T')};
    // Without a side, or with two that cancel out, it points down. This also keeps a zero vector
    // from being normalised, and the slanting ones get the same length as the straight ones.
    way = way == Vector2{} ? Vector2{0.0f, -1.0f} : way.Normalised();
    // Moved back by 6 to make room for the tip: with radius 30 it reaches 42.6 - 6 = 36.6 from the
    // middle, within the 38 of a picture of 76.
    const Vector2 centre = sketch.Area().Centre() - way * 6.0f;
    const auto paint = [&](float radius, const Color& color) {
        const Vector2 across = Vector2{-way.y, way.x} * (radius * 0.6f);
        // The foot of the tip lies inside the circle, which is painted over it, so no gap shows
        // between them.
        const std::array<Vector2, 3> tip = {centre + way * (radius * 0.75f) + across,
                                            centre + way * (radius * 0.75f) - across, centre + way * (radius * 1.42f)};
        sketch.Polygon(tip, color);
        sketch.Circle(centre, radius, color);
    };
    // The same shape twice, 3 smaller the second time, leaves an ink outline.
    paint(30.0f, kInk);
    paint(27.0f, side == "put" ? Color::FromBytes(150, 206, 120) : Color::FromBytes(255, 190, 84));
    const Rect inside = {centre.x - 16.0f, centre.y - 16.0f, 32.0f, 32.0f};
    side == "put" ? PaintArrow(sketch, {0.0f, -1.0f}, inside, kPaper) : sketch.Text("!", inside, 34.0f, kPaper);
}

void PaintSlot(Sketch& sketch, std::string_view name) {  // an empty place for an item, or the mark round a chosen one
    const float w = sketch.width();
    if (Has(name, "sel")) {
        // Both rings have the same middle line and the ink is wider, so it shows on both sides of
        // the yellow. The outer edge is at 0.4925 of the width, just within the picture.
        sketch.Ring(sketch.Area().Centre(), w * 0.455f, w * 0.075f, kInk);
        sketch.Ring(sketch.Area().Centre(), w * 0.455f, w * 0.05f, Color::FromBytes(255, 206, 90));
        return;
    }
    PaintCard(sketch, kPaper, w * 0.2f);
    sketch.RoundedBox(sketch.Area(w * 0.07f), w * 0.14f, Color::FromBytes(244, 226, 196));
}

void PaintHead(Sketch& sketch, std::string_view name) {
    PaintFace(sketch, name, sketch.Area(2.0f));
}

void PaintAnimal(Sketch& sketch, std::string_view name) {  // the same animal in one of its poses
    const int frame = std::max(0, NumberOf(name));
    // The head bobs by 0, 2, 4 and 6 and starts again at frame 4. Without a number it stays down.
    const float lift = static_cast<float>(frame % 4) * 2.0f;
    const float w = sketch.width();
    const Color coat = HasColor(name) ? ColorOf(name) : Lighter(ColorOf(name), 0.2f);
    sketch.RoundedBox({w * 0.28f, 2.0f, w * 0.44f, w * 0.42f}, w * 0.18f, kInk);
    sketch.RoundedBox({w * 0.28f + 2.0f, 4.0f, w * 0.44f - 4.0f, w * 0.42f - 4.0f}, w * 0.16f, coat);
    // Painted after the body, which it overlaps. At a width of 110 and the highest lift the head's
    // top is at 109.4, so it still fits.
    PaintFace(sketch, name, {w * 0.12f, w * 0.24f + lift, w * 0.76f, w * 0.7f});
}

// --- Marks and pictures ------------------------------------------------------------------------------------------

void PaintEffect(Sketch& sketch, std::string_view name) {  // opens up from frame to frame, then fades
    const int number = NumberOf(name);
    // Twelve steps from 1/12 to 1; frame 12 begins again like frame 0. A name without a number
    // shows the middle of the course.
    const float share = number < 0 ? 0.5f : static_cast<float>(number % 12 + 1) / 12.0f;
    Color color = HasColor(name) ? ColorOf(name) : Color::FromBytes(255, 214, 100);
    // Falls from about 0.94 in the first frame to 0.3 in the last.
    color.a = 1.0f - share * 0.7f;
    const Vector2 centre = sketch.Area().Centre();
    const float reach = std::min(sketch.width(), sketch.height()) * 0.45f;
    for (int i = 0; i < 8; ++i) {
        const float angle = engine::kPi * static_cast<float>(i) / 4.0f;
        const Vector2 way = {std::sin(angle), std::cos(angle)};
        // Both ends of a ray move outwards, the outer one a little faster: from 0.05 and 0.35 of
        // the reach in the first frame to 0.6 and 0.95 in the last.
        sketch.Line(centre + way * (reach * share * 0.6f), centre + way * (reach * (0.3f + share * 0.65f)), 4.0f,
                    color);
    }
    // The star in the middle shrinks meanwhile, to half of its full size in the last frame.
    const float star = reach * 0.9f * (1.0f - share * 0.5f);
    PaintSymbol(sketch, "kira", {centre.x - star * 0.5f, centre.y - star * 0.5f, star, star}, color);
}

void PaintBadge(Sketch& sketch, std::string_view) {
    sketch.RoundedBox(sketch.Area(), sketch.height() * 0.45f, kPaper);
    sketch.RoundedBox(sketch.Area(2.0f), sketch.height() * 0.42f, Color::FromBytes(230, 74, 74));
    sketch.Text("NEW", sketch.Area(2.0f), sketch.height() * 0.72f, Color::kWhite);
}

void PaintPhoto(Sketch& sketch, std::string_view name) {
    const Color color = ColorOf(name);
    sketch.RoundedBox(sketch.Area(), 4.0f, kInk);
    sketch.RoundedBox(sketch.Area(1.5f), 3.0f, kPaper);
    const float edge = sketch.height() * 0.07f;
    const Rect inside = sketch.Area(edge);
    sketch.RoundedBox(inside, 2.0f, Lighter(color, 0.35f));
    // The face takes 0.62 of the inner height and starts at 0.3, so it ends at 0.92; the 0.3 below
    // are left for the words.
    const float side = inside.height * 0.62f;
    PaintFace(sketch, name, {inside.Centre().x - side * 0.5f, inside.y + inside.height * 0.3f, side, side});
    sketch.Text(LabelOf(name), {inside.x, inside.y, inside.width, inside.height * 0.3f}, inside.height * 0.22f, kInk);
}

void PaintPlace(Sketch& sketch, std::string_view name) {  // an area on the map
    const Color color = ColorOf(name);
    sketch.RoundedBox(sketch.Area(), 24.0f, kInk);
    sketch.RoundedBox(sketch.Area(3.0f), 21.0f, Lighter(color, 0.25f));
    // A darker ground in the lower part, inset by 12 so that the outline stays whole.
    sketch.RoundedBox({12.0f, 12.0f, sketch.width() - 24.0f, sketch.height() * 0.4f}, 14.0f, Darker(color, 0.12f));
    sketch.Text(std::string(LastWord(name)), sketch.Area(14.0f), 34.0f, InkOn(color));
}

// Everything else: its colour, its shape and its words.
void PaintPart(Sketch& sketch, std::string_view name) {
    const Color color = ShownColor(name);
    // Faces go first: such a name may also hold a word with a symbol, which would otherwise be
    // painted instead.
    if (IsAnimal(LastWord(name)) || Has(name, "_chr")) {
        PaintFace(sketch, name, sketch.Area(1.0f));
        return;
    }
    const std::vector<std::string_view> words = WordsOf(name);
    // With four words skipped, "spr_10_00_emo_help" is searched for "help" only, and a group can't
    // lend its symbol to all its parts.
    const std::size_t known = name.starts_with("spr") || name.starts_with("prf") ? 4 : 0;  // kind, area and group
    // The index is one higher than the word's place, as an unsigned number can't go below zero to
    // end the loop.
    for (std::size_t i = words.size(); i > known; --i) {
        const bool is_state = words[i - 1] == "cls";  // a cross only where it closes something
        if (!is_state && PaintSymbol(sketch, words[i - 1], sketch.Area(1.0f), Darker(color, 0.55f))) {
            // The same symbol again, 3 smaller on each side and in the lighter colour, so that the
            // dark one is left as an outline.
            PaintSymbol(sketch, words[i - 1], sketch.Area(4.0f), color);
            return;
        }
    }
    PaintCard(sketch, color, 12.0f);
    if (const int number = NumberOf(name); number >= 0) {
        // A dot that goes round like the hand of a clock, to tell frames apart: 0 is at the top, 3
        // at the right, and 12 is at the top again.
        const float angle = engine::kPi * static_cast<float>(number) / 6.0f;
        const float reach = sketch.height() * 0.36f;
        sketch.Circle(sketch.Area().Centre() + Vector2{std::sin(angle), std::cos(angle)} * reach, 4.0f,
                      Darker(color, 0.5f));
    }
    sketch.Text(LabelOf(name), sketch.Area(5.0f), 19.0f, InkOn(color));
}

// --- Which name looks how ----------------------------------------------------------------------------------------

struct Art {
    // Narrower words have to stand before wider ones in the table: "pup_btn_base" would be taken
    // for a plain button if "btn_" came first.
    std::string_view words;  // both when there is a blank between two
    // In pixels. Several painters use fixed measures that suit it, so a change here has to be
    // checked against them.
    Vector2 size;
    void (*paint)(Sketch& sketch, std::string_view name);
};
// The first that fits counts.
constexpr std::array kArts = {
    Art{"none", {8, 8}, [](Sketch&, std::string_view) {}},
    Art{"white", {8, 8}, [](Sketch& sketch, std::string_view) { sketch.Fill(Color::kWhite); }},
    Art{"plate", {160, 56}, PaintPlate},
    Art{"panel", {560, 360}, PaintPanel},
    Art{"bg_field", {910, 512}, PaintLandscape},
    Art{"field", {300, 50}, PaintField},
    Art{"fnt_S_", {52, 60}, PaintSign},
    Art{"fnt_L_", {40, 52}, PaintSign},
    Art{"fnt_D_", {40, 52}, PaintSign},
    Art{"kbn_fnt", {40, 52}, PaintSign},
    Art{"clo_fnt", {40, 52}, PaintSign},
    Art{"_fnt_", {24, 32}, PaintSign},
    Art{"_bg_tex_", {256, 256}, PaintPattern},
    Art{"KvatLogo", {440, 220}, PaintMaker},
    Art{"sys_busy", {64, 64}, PaintEffect},
    Art{"sys_BGM", {200, 200}, PaintLoudspeaker},
    Art{"coinbase", {140, 56}, PaintTray},
    Art{"mnu_line", {6, 30}, PaintField},
    Art{"tit_logo", {700, 230}, PaintLogo},
    Art{"new_", {60, 26}, PaintBadge},
    Art{"_new", {60, 26}, PaintBadge},
    Art{"hom_bg", {1024, 576}, PaintRoom},
    Art{"bg_vid", {1024, 576}, PaintRoom},
    Art{"spr_02_bg_", {1760, 1120}, PaintLandscape},  // the world map, which the player moves about
    Art{"bg_daytime", {1024, 576}, PaintLandscape},
    Art{"map_bg", {1024, 576}, PaintLandscape},
    Art{"msk_tut", {1024, 576}, PaintHole},
    Art{"10_msk", {1024, 576}, PaintHole},
    Art{"map_scn", {220, 150}, PaintPlace},
    Art{"map_stp", {90, 50}, PaintPlace},
    Art{"pup_base", {560, 360}, PaintPanel},
    Art{"pup_b_base", {900, 500}, PaintPanel},
    Art{"pup_btn_base", {160, 56}, PaintPlate},
    Art{"opt_btn_base", {250, 56}, PaintPlate},
    Art{"hnt_img", {480, 270}, PaintPhoto},
    Art{"hnt_obi_base", {560, 90}, PaintField},
    Art{"hnt_obi_img", {120, 80}, PaintPhoto},
    Art{"hnt_tab_img", {80, 60}, PaintPhoto},
    Art{"itm_base", {340, 90}, PaintTray},
    Art{"itm_box_base", {240, 240}, PaintSlot},
    Art{"box_sel", {250, 250}, PaintSlot},
    Art{"itm_eff", {240, 240}, PaintEffect},
    Art{"shp_bag_icn", {160, 160}, PaintPart},
    Art{"que_base", {600, 420}, PaintBoard},
    Art{"_que_ _base", {600, 420}, PaintBoard},
    Art{"act_box", {42, 42}, PaintSlot},
    Art{"ApWarp", {90, 90}, PaintWayOut},
    Art{"icn_act", {76, 76}, PaintPointer},
    Art{"mnu_", {72, 72}, PaintButton},
    Art{"act_num", {72, 72}, PaintInfoButton},
    Art{"10_01_act", {72, 72}, PaintButton},
    Art{"btn_skip", {110, 56}, PaintButton},
    Art{"btn_", {72, 72}, PaintButton},
    Art{"pst_", {150, 110}, PaintPhoto},
    Art{"_smn_", {150, 110}, PaintPhoto},
    Art{"pho_pic", {240, 170}, PaintPhoto},
    Art{"_eff_", {96, 96}, PaintEffect},
    Art{"icn_chr", {90, 90}, PaintHead},
    Art{"icn_cat", {90, 90}, PaintHead},
    Art{"icn_dol", {90, 90}, PaintHead},
    Art{"10_13_0 bg", {1024, 576}, PaintLandscape},
    Art{"10_13_0 BG", {1024, 576}, PaintLandscape},
    Art{"_obj_", {110, 110}, PaintPart},
    Art{"", {60, 60}, PaintPart},
};

const Art& ArtOf(std::string_view name) {
    const auto fits = [name](const Art& art) {
        // Both halves have to be in the name, wherever they stand: "_que_ _base" allows other
        // words between them.
        const std::size_t blank = art.words.find(' ');
        return blank == std::string_view::npos
                   ? Has(name, art.words)
                   : Has(name, art.words.substr(0, blank)) && Has(name, art.words.substr(blank + 1));
    };
    const auto art = std::ranges::find_if(kArts, fits);
    // Only what would fall to the general entry for objects is turned into an animal; an icon of a
    // cat has met an earlier entry and stays a head. The result is used without a check, so the
    // last entry has to take whatever the others leave.
    if (art->words == "_obj_" && IsAnimal(name)) {
        // Static, because a reference to it is returned.
        static constexpr Art kAnimal = {"", {110, 110}, PaintAnimal};
        return kAnimal;
    }
    return *art;
}

}  // namespace

Vector2 SpriteSize(std::string_view name) {
    return ArtOf(name).size;
}

void PaintSprite(Sketch& sketch, std::string_view name) {
    ArtOf(name).paint(sketch, name);
}

bool NeedsDrawing(std::string_view name) {
    // Painters that give just a coloured shape, a face or the words of the name; where one of them
    // is chosen, a real drawing is needed in any place.
    static constexpr std::array kStopgaps = {PaintPart, PaintPhoto, PaintBoard, PaintPlace, PaintAnimal};
    const auto paint = ArtOf(name).paint;
    // Beyond kHome the other painters aren't enough either, as with a landscape or a panel.
    // Effects, holes and patterns are left out, as they serve everywhere as they are.
    const bool is_a_worlds =
        WorldOf(name) > kHome && paint != PaintEffect && paint != PaintHole && paint != PaintPattern;
    return is_a_worlds || engine::Contains(kStopgaps, paint);
}

}  // namespace standin
