/*
 * Writes one drawing element as an SVG tag with its attributes, together with an outline and a
 * margin that tell how much room it takes. ShapeOf chooses the builder by tag; emoji and text
 * write their own paint, while the others get fill and stroke from the Style added at the end.
 * Styles are gathered from the root down to the element's parent, and With then adds the element's
 * own settings. Colour names go through ColorText, which looks up a palette drawing and mixes
 * shades from it.
 */
#include "standin/drawings/shape.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/device/texts.h"
#include "engine/picture/svg.h"
#include "standin/drawings/drawing_files.h"

namespace standin {

using engine::Color;
using engine::Vector2;

namespace {

constexpr float kShade = 0.22f;  // of "-dark"
constexpr float kTint = 0.45f;   // of "-light"

// Alpha is dropped. Black with the tint for "-light" gives 0.45 * 255, rounded to 115, so
// "#737373".
std::string Mixed(const std::string& color, const Color& with, float share) {
    const Color mixed = Lerp(Color::FromText(color), with, share);
    const auto byte = [](float part) { return engine::RoundToInt(part * 255.0f); };
    return fmt::format("#{:02x}{:02x}{:02x}", byte(mixed.r), byte(mixed.g), byte(mixed.b));
}

Vector2 PointOf(const Element& element, std::string_view x, std::string_view y) {
    return {NumberOf(element, x), NumberOf(element, y)};
}

// Clockwise on the screen from the upper left.
std::vector<Vector2> Corners(Vector2 centre, Vector2 size) {
    const Vector2 half = size * 0.5f;
    return {centre - half, centre + Vector2{half.x, -half.y}, centre + half, centre + Vector2{-half.x, half.y}};
}

Shape Rectangle(const Element& element) {
    const bool is_centred = element.Has("size");
    const Vector2 size = is_centred ? PairOf(element["size"]) : PointOf(element, "width", "height");
    // With "size", x and y are the middle; with "width" and "height" they are the corner, as in
    // SVG. x=100, y=50 and size="40 30" start at (80, 35).
    const Vector2 low = PointOf(element, "x", "y") - (is_centred ? size * 0.5f : Vector2{});
    return {"rect",
            fmt::format(R"( x="{}" y="{}" width="{}" height="{}" rx="{}")", low.x, low.y, size.x, size.y,
                        NumberOf(element, "rx")),
            {},
            Corners(low + size * 0.5f, size)};
}

Shape Ellipse(const Element& element) {
    const Vector2 centre = PointOf(element, "cx", "cy");
    // "size" gives whole diameters, "r" one or two radii; the first one found in this order
    // counts.
    const Vector2 radii = element.Has("size") ? PairOf(element["size"]) * 0.5f
                          : element.Has("r")  ? PairOf(element["r"])
                                              : PointOf(element, "rx", "ry");
    Shape shape = {
        "ellipse", fmt::format(R"( cx="{}" cy="{}" rx="{}" ry="{}")", centre.x, centre.y, radii.x, radii.y), {}, {}};
    // Sixty points, clockwise from the rightmost one.
    for (int degrees = 0; degrees < 360; degrees += 6) {
        shape.outline.push_back(centre + Placing::Scaled(radii)(Placing::Turned(static_cast<float>(degrees)).right));
    }
    return shape;
}

Shape Line(const Element& element) {
    const Vector2 from = PointOf(element, "x1", "y1");
    const Vector2 to = PointOf(element, "x2", "y2");
    return {"path", fmt::format(R"( d="M{} {} {} {}")", from.x, from.y, to.x, to.y), {}, {from, to}};
}

// In font sizes, rather too much than too little.
float WidthOf(std::string_view text) {
    float width = 0.0f;
    for (const unsigned char c : text) {
        // Counts UTF-8 bytes: the first byte of a longer character counts as a full width and
        // those after it as nothing. "Hi 5" comes to 0.76 + 0.62 + 0.3 + 0.62 = 2.3.
        const bool is_wide = c >= 0xc0 || std::string_view("MWmw%&@").find(static_cast<char>(c)) != text.npos;
        width += is_wide ? 1.0f : c >= 0x80 ? 0.0f : c == ' ' ? 0.3f : c >= 'A' && c <= 'Z' ? 0.76f : 0.62f;
    }
    return width;
}

// What the player reads comes in his language.
std::string Words(const Element& element) {
    return engine::texts::Find(element["key"]).value_or(element.text);
}

// Ink without an outline, whatever it lies in.
Shape Text(const Element& element, const Style& style) {
    const std::string words = Words(element);
    constexpr float kBaseline = 0.37f;  // below the middle of digits and capitals
    // "size" goes before "font-size", and 40 serves where neither is given.
    const float size = NumberOf(element, "size", NumberOf(element, "font-size", 40.0f));
    const Vector2 at = PointOf(element, "x", "y");
    const float width = WidthOf(words) * size;
    const std::string_view anchor = element.Has("text-anchor") ? element["text-anchor"] : "middle";
    // The outline needs the middle of the text: at x=200 and a width of 100, "start" puts it at
    // 250 and "end" at 150.
    const float aside = anchor == "start" ? 0.5f : anchor == "end" ? -0.5f : 0.0f;
    return {"text",
            fmt::format(R"( x="{}" y="{}" font-size="{}" text-anchor="{}" fill="{}" stroke="{}" stroke-width="{}")"
                        R"( font-family="Noto Sans CJK JP" font-weight="bold" paint-order="stroke")",
                        at.x, at.y + size * kBaseline, size, Escaped(anchor),
                        element.Has("fill") ? style.fill : ColorText("ink", {}, element),
                        element.Has("stroke") ? style.stroke : "none", style.stroke_width),
            Escaped(words), Corners(at + Vector2{width * aside, 0.0f}, {width, size}),
            size * 0.14f + (element.Has("stroke") ? style.stroke_width * 0.5f : 0.0f)};
}

Shape Unpainted(const Element& element) {
    const std::string& tag = element.tag;
    if (tag == "rect") {
        return Rectangle(element);
    }
    if (tag == "circle" || tag == "ellipse") {
        return Ellipse(element);
    }
    if (tag == "line") {
        return Line(element);
    }
    if (tag == "polygon" || tag == "polyline") {
        // The text goes out as it was written; reading it for the outline also makes malformed
        // points throw.
        return {tag, fmt::format(R"( points="{}")", element["points"]), {}, ReadPoints(element["points"])};
    }
    if (tag == "path") {
        return {tag, fmt::format(R"( d="{}")", element["d"]), {}, PointsAlongPath(element["d"])};
    }
    throw std::runtime_error("there is no element <" + tag + ">");
}

bool IsOpenLine(const Element& element) {
    // One closed figure anywhere in the path makes the whole path count as closed.
    return element.tag == "polyline" ||
           (element.tag == "path" && element["d"].find_first_of("zZ") == std::string::npos);
}

}  // namespace

// Climbs to the root, which starts with paper and ink, and applies each ancestor on the way back.
// The element's own settings are left out.
Style Style::Around(const Element& element) {
    if (element.parent == nullptr) {
        return {ColorText("paper", {}, element), ColorText("ink", {}, element)};
    }
    return Around(*element.parent).With(*element.parent);
}

Style Style::With(const Element& element) const {
    return {element.Has("fill") ? ColorText(element["fill"], fill, element) : fill,
            element.Has("stroke") ? ColorText(element["stroke"], fill, element) : stroke,
            NumberOf(element, "stroke-width", stroke_width)};
}

std::string ColorText(std::string_view name, const std::string& own, const Element& asker) {
    // Comes before the other cases so that "own-dark" and "#8a6240-light" work as well. The last
    // ending is taken off and the rest resolved first, so endings can be stacked.
    if (name.ends_with("-dark") || name.ends_with("-light")) {
        const std::string plain = ColorText(name.substr(0, name.rfind('-')), own, asker);
        return name.ends_with("-dark") ? Mixed(plain, {0.16f, 0.06f, 0.1f}, kShade)
                                       : Mixed(plain, Color::kWhite, kTint);
    }
    if (name == "own") {
        return own;
    }
    if (name == "none" || name.starts_with('#') || name.starts_with("url(") || name.starts_with("rgb")) {
        return Escaped(name);
    }
    const Element* swatch = FindDrawing(fmt::format("color_{}", name), &asker);
    if (swatch == nullptr) {
        throw DrawingError(asker, fmt::format("the palette has no colour '{}'", name));
    }
    // The swatch's fill isn't resolved again, so it has to be a colour that SVG understands, not
    // another palette name.
    return Escaped((*swatch)["fill"]);
}

Shape ShapeOf(const Element& element, const Style& style) {
    if (element.tag == "emoji") {
        // Blanks around a single emoji are dropped; a text of several words is kept whole.
        const std::vector<std::string_view> words = SplitAtBlanks(element.text);
        return EmojiShape(std::string(words.size() == 1 ? words[0] : element.text), NumberOf(element, "size", 100.0f));
    }
    if (element.tag == "text") {
        return Text(element, style);
    }
    Shape shape = Unpainted(element);
    // An inherited fill doesn't fill an open line; it takes a "fill" on the element itself.
    const bool is_filled = element.Has("fill") || !IsOpenLine(element);
    shape.attributes += fmt::format(R"( fill="{}" stroke="{}" stroke-width="{}")", is_filled ? style.fill : "none",
                                    style.stroke, style.stroke_width);
    // Half of a stroke lies outside the outline, and one pixel is added to that: a stroke of 4
    // gives 3.
    shape.margin = style.stroke != "none" ? style.stroke_width * 0.5f + 1.0f : 0.0f;
    return shape;
}

// Centred on the origin. The picture is as wide as its aspect asks, but the outline is a square of
// the given height. Escaped turns quotes in the emoji into entities, so the first quote after
// kEmojiBegin is kEmojiEnd.
Shape EmojiShape(const std::string& emoji, float height) {
    const Vector2 size = {height * engine::picture::kEmojiAspect, height};
    return {"image",
            fmt::format(R"( x="{}" y="{}" width="{}" height="{}" {}{}{})", -size.x * 0.5f, -size.y * 0.5f, size.x,
                        size.y, kEmojiBegin, Escaped(emoji), kEmojiEnd),
            {},
            Corners({}, {height, height})};
}

Vector2 PairOf(std::string_view text) {
    const std::vector<float> numbers = ReadNumbers(text);
    if (numbers.empty() || numbers.size() > 2) {
        throw std::runtime_error(fmt::format("\"{}\" should be one or two numbers", text));
    }
    // With one number front and back are the same, so "40" becomes (40, 40).
    return {numbers.front(), numbers.back()};
}

// Goes through the text once, so the ampersands it adds stay as they are; text that is escaped
// already would be escaped twice. Apostrophes are kept, so attributes need double quotes.
std::string Escaped(std::string_view text) {
    std::string escaped;
    for (const char c : text) {
        escaped += c == '&' ? "&amp;" : c == '<' ? "&lt;" : c == '"' ? "&quot;" : std::string(1, c);
    }
    return escaped;
}

float NumberOf(const Element& element, std::string_view attribute, float otherwise) {
    // Of a pair the first number counts. The default is for a missing attribute; a malformed one
    // throws.
    return element.Has(attribute) ? PairOf(element[attribute]).x : otherwise;
}

}  // namespace standin
