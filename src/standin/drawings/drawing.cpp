/*
 * Turns the elements of drawing files into pieces of SVG text and these into sprites. DrawContent
 * draws an element round its own 0 0 and calls itself again through DrawChildren and DrawUsed;
 * whoever calls it adds the placing. Along with the text, a Drawing carries dots for measuring, an
 * outline and the named parts that were left out, and Place has to move all of these together.
 * Style and Way pass downwards what an element inherits and how it was reached. Mistakes are
 * thrown and end at the nearest Guarded, so that the rest is still drawn. SpriteOf only prepares
 * the painting, which the texture does through a function it is given.
 */
#include "standin/drawings/drawing.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <optional>

#include "catalogue/catalogue.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/picture/scalable_texture.h"
#include "engine/picture/svg.h"
#include "standin/drawings/drawing_files.h"
#include "standin/drawings/film.h"
#include "standin/drawings/shape.h"
#include "standin/names.h"

namespace standin {

using engine::Vector2;

namespace {

constexpr float kSharpness = 2.0f;  // painted pixels to one of the drawing
constexpr float kLargePicture = 300.0f * 300.0f;
constexpr float kMostPixels = 5.0e6f;  // of one picture; a larger one is less sharp
constexpr float kLongestSide = 4096.0f;

// Those that are read here and in shape.cpp.
constexpr auto kOwnAttributes = std::to_array<std::string_view>(
    {"id",     "name", "at",    "turn",  "scale",   "transform", "size",      "box",          "touch",  "overlaps",
     "hidden", "z",    "href",  "show",  "hide",    "fill",      "stroke",    "stroke-width", "d",      "points",
     "x",      "y",    "width", "rx",    "ry",      "r",         "cx",        "cy",           "height", "x1",
     "y1",     "x2",   "y2",    "depth", "viewBox", "xmlns",     "font-size", "text-anchor",  "key",    "opacity"});
// Those that film.cpp reads.
constexpr auto kFilmAttributes =
    std::to_array<std::string_view>({"seconds", "moves", "during", "hops", "bobs", "moment"});
// Those that SVG gets as they are.
constexpr auto kPlainAttributes = std::to_array<std::string_view>(
    {"fill-opacity", "fill-rule", "stroke-opacity", "stroke-dasharray", "stroke-dashoffset", "stroke-linecap",
     "stroke-linejoin", "clip-path", "mask", "filter", "letter-spacing"});
// These paint nothing where they stand.
constexpr auto kDefinitions = std::to_array<std::string_view>(
    {"defs", "title", "desc", "linearGradient", "radialGradient", "clipPath", "mask", "pattern", "filter"});

// Takes what follows the '#', so "url(#sky" and "#sky" both mean sky; without a '#', find gives
// npos, npos + 1 is 0, and the whole text is the name. It throws instead of returning null, so
// callers can use the result at once.
const Element& Referred(std::string_view reference, const Element& asker) {
    const Element* found = FindDrawing(reference.substr(reference.find('#') + 1), &asker);
    if (found == nullptr) {
        throw DrawingError(asker, fmt::format("there is no drawing '{}'", reference));
    }
    return *found;
}

// All of an element's placing but its `at`.
Placing Posture(const Element& element) {
    // The right-hand placing acts first: a point is scaled, then turned, then sent through the
    // transform.
    Placing posture = Placing::Read(element["transform"]);
    if (element.Has("turn")) {
        posture = posture * Placing::Turned(PairOf(element["turn"]).x);
    }
    return element.Has("scale") ? posture * Placing::Scaled(PairOf(element["scale"])) : posture;
}

Placing PlacingInParent(const Element& element) {
    const std::string_view at = element["at"];
    if (!at.starts_with('#')) {
        return at.empty() ? Posture(element) : Placing::Moved(PairOf(at)) * Posture(element);
    }
    const Element& other = Referred(at, element);
    // PlacingInFile below comes back to this function for the other element and all that surround
    // it. Refusing a '#' place in any of them keeps two elements that refer to each other from
    // calling on forever.
    for (const Element* outer = &other; outer != nullptr; outer = outer->parent) {
        if ((*outer)["at"].starts_with('#')) {
            throw DrawingError(element, fmt::format("'{}' has no place of its own", at));
        }
    }
    // Only the point where the other element's 0 0 lies in the file is taken over, not the
    // element's own turn or scale.
    return Placing::Moved(PlacingInFile(other).origin) * Posture(element);
}

// Four numbers are a corner and a size: "10 20 30 40" reaches from 10 20 to 40 60. Anything else
// is read as a size round 0 0.
Extent StatedBox(const Element& element) {
    const std::vector<float> n = ReadNumbers(element["box"]);
    return n.size() == 4 ? Extent({n[0], n[1]}, {n[0] + n[2], n[1] + n[3]})
                         : Extent::Around({}, PairOf(element["box"]));
}

Placing FittedInto(Vector2 size, const Extent& body) {
    // The smaller ratio keeps the proportions and lets everything fit: a body of 50 by 20 in 100
    // by 100 has the ratios 2 and 5, and becomes 100 by 40. The 0.01 avoids a division by zero for
    // a body without width or height.
    const float scale = std::min(size.x / std::max(body.Size().x, 0.01f), size.y / std::max(body.Size().y, 0.01f));
    return Placing::Scaled({scale, scale}) * Placing::Moved(-body.Centre());
}

Drawing DrawShape(Shape shape) {
    Drawing drawing;
    drawing.svg = fmt::format("<{0}{1}>{2}</{0}>", shape.tag, shape.attributes, shape.text);
    for (const Vector2 point : shape.outline) {
        drawing.dots.push_back({point, shape.margin});
    }
    // Moved only now, because the loop above still reads the points.
    drawing.outline = std::move(shape.outline);
    return drawing;
}

// Into the first tag, not round it: a clip path can't hold groups.
void SetAttribute(std::string& svg, std::string_view name, std::string_view value) {
    // The first '>' is taken for the end of the tag, so values must come here escaped. A tag can't
    // hold the same attribute twice; if it is there already, a new group round everything takes
    // the second one, and so a later transform acts after the earlier one. The blank before the
    // name keeps "opacity" from being found in "fill-opacity". Text without a tag stays as it is.
    const std::size_t end = svg.find('>');
    const std::string attribute = fmt::format(" {}=\"", name);
    if (std::string_view(svg).substr(0, end).find(attribute) != std::string::npos) {
        svg = fmt::format("<g{}{}\">{}</g>", attribute, value, svg);
    } else if (end != svg.npos) {
        svg.insert(end, fmt::format("{}{}\"", attribute, value));
    }
}

// For parts that lie over each other the painter makes a layer, as large as the whole picture. A shape that is only
// filled, or only outlined, looks the same without one.
void SetOpacity(std::string& svg, std::string_view value) {
    const std::string_view tag = std::string_view(svg).substr(0, svg.find('>'));
    // A fill-opacity or stroke-opacity that is already there must keep its value, so the general
    // opacity is added to it.
    const bool is_sheer_already = tag.find("-opacity=") != tag.npos;
    const bool is_filled_only = tag.find(" stroke=\"none\"") != tag.npos;
    const bool is_outlined_only = tag.find(" fill=\"none\"") != tag.npos;
    SetAttribute(svg,
                 is_sheer_already   ? "opacity"
                 : is_filled_only   ? "fill-opacity"
                 : is_outlined_only ? "stroke-opacity"
                                    : "opacity",
                 value);
}

Drawing Placed(Drawing drawing, const Placing& placing) {
    drawing.Place(placing);
    return drawing;
}

// What a <use> says instead of the used element's own settings.
struct Repaint {
    std::optional<std::string> fill;
    std::optional<std::string> stroke;
    std::optional<float> stroke_width;

    // The given style already contains what the outer uses ask for. If an outer use says red and
    // an inner one blue, style.fill is red when the inner one is added, so the outermost wins.
    // What no use mentions stays empty and leaves the element's own setting alone.
    void Add(const Element& use, const Style& style) {
        fill = use.Has("fill") ? style.fill : fill;
        stroke = use.Has("stroke") ? style.stroke : stroke;
        stroke_width = use.Has("stroke-width") ? style.stroke_width : stroke_width;
    }
    Style Over(const Style& style) const {
        return {fill.value_or(style.fill), stroke.value_or(style.stroke), stroke_width.value_or(style.stroke_width)};
    }
};

// What holds for an element because of the way by which it was reached.
struct Way {
    // LeftOut lists named children instead of painting them, but paints whatever a use brings in
    // completely. LeftOutOfUsedToo also holds through a use, for an object that is itself a use;
    // below the next group it turns into LeftOut.
    enum class Parts { Painted, LeftOut, LeftOutOfUsedToo };

    Parts parts = Parts::Painted;
    std::vector<const Element*> uses = {};  // that led here, the outermost first
    Repaint repaint = {};                   // what those ask for that mean this very element
};

Drawing DrawContent(const Element& element, const Style& around, const Way& way);

// A word matches the element's name, or one of its ids if both have the same id name. An empty
// list matches nothing.
bool IsListed(const Element& element, std::string_view list) {
    return std::ranges::any_of(SplitAtBlanks(list), [&element](std::string_view word) {
        const auto is_word = [word](std::string_view id) { return kvatRsrc::IdNameOf(id) == kvatRsrc::IdNameOf(word); };
        return element["name"] == word || std::ranges::any_of(element.Ids(), is_word);
    });
}

bool IsShown(const Element& element, const Way& way) {
    // The outermost use that lists the element decides, and within one use "show" wins over
    // "hide". Only if none lists it does its own hidden setting count.
    for (const Element* use : way.uses) {
        if (IsListed(element, (*use)["show"]) || IsListed(element, (*use)["hide"])) {
            return IsListed(element, (*use)["show"]);
        }
    }
    return !element.IsHidden();
}

// Reports a mistake, and leaves only the faulty element out.
template <class Draw>
Drawing Guarded(const Element& element, Draw draw) {
    // A DrawingError is reported as it stands; other runtime errors first get the element added to
    // their message. The result is then an empty drawing, which the callers can add or place like
    // any other.
    try {
        return draw();
    } catch (const DrawingError& error) {
        engine::ReportError(error.what());
    } catch (const std::runtime_error& error) {
        engine::ReportError(DrawingError(element, error.what()).what());
    }
    return {};
}

Drawing DrawChildren(const Element& group, const Style& style, Way way) {
    const bool leaves_parts_out = way.parts != Way::Parts::Painted;
    way.parts = leaves_parts_out ? Way::Parts::LeftOut : Way::Parts::Painted;
    // The repaint was meant for the group itself and is already in the style. Children inherit it
    // from there, but their own settings still win over it.
    way.repaint = {};
    Drawing all;
    for (const auto& child : group.children) {
        all.Add(Guarded(*child, [&]() -> Drawing {
            // This comes before the test for hidden elements, so a hidden part is listed too. It
            // keeps its placing within the group, and Drawing::Place carries that on as the group
            // itself is placed.
            if (leaves_parts_out && child->Has("name")) {
                Drawing empty;
                empty.children = {{child.get(), PlacingInParent(*child)}};
                return empty;
            }
            // Definitions are drawn only where something refers to them, by AddDefinition.
            if (IsDefinition(*child) || (leaves_parts_out && child->IsAsset()) || !IsShown(*child, way)) {
                return {};
            }
            return Placed(DrawContent(*child, style, way), PlacingInParent(*child));
        }));
    }
    return all;
}

Drawing DrawUsed(const Element& use, const Style& style, Way way) {
    const Element& used = UsedBy(use);
    // The way is a copy for each branch, so using the same element twice side by side is allowed;
    // only a use that is met again below itself is refused. Without this, such a circle would
    // never end.
    if (engine::Contains(way.uses, &use)) {
        throw DrawingError(use, "it uses itself");
    }
    way.parts = way.parts == Way::Parts::LeftOutOfUsedToo ? way.parts : Way::Parts::Painted;
    way.uses.push_back(&use);
    way.repaint.Add(use, style);
    // The used element is drawn with the style of its own surroundings, not with that of the use,
    // whose wishes arrive through the repaint. Its `at` is left out, so that its 0 0 comes to lie
    // on that of the use.
    Drawing drawing = use.Has("moment") ? StillOfFilm(used, PairOf(use["moment"]).x)
                                        : Placed(DrawContent(used, Style::Around(used), way), Posture(used));
    Placing placing =
        Placing::Moved({use.Has("x") ? PairOf(use["x"]).x : 0.0f, use.Has("y") ? PairOf(use["y"]).x : 0.0f});
    if (use.Has("size") && !drawing.IsEmpty()) {
        // The fitting acts first and the x and y move after it, so they are not scaled along. An
        // empty drawing has no body to measure.
        placing = placing * FittedInto(PairOf(use["size"]), drawing.Body());
    }
    return Placed(std::move(drawing), placing);
}

// A gradient, clip path or the like, with our colours and shapes in it.
std::string Definition(const Element& element, const std::string& id) {
    // Writes the element with the given id instead of its own. Clip paths, masks and patterns
    // contain shapes, which have to be drawn as usual; for the others, such as gradients, the
    // children are copied in the same way and without ids.
    std::string svg = fmt::format("<{}", element.tag) + (id.empty() ? "" : fmt::format(" id=\"{}\"", id));
    for (const auto& [name, value] : element.attributes) {
        if (name != "id") {
            svg += fmt::format(" {}=\"{}\"", name,
                               name.ends_with("-color") ? ColorText(value, {}, element) : Escaped(value));
        }
    }
    svg += '>';
    if (element.tag == "clipPath" || element.tag == "mask" || element.tag == "pattern") {
        svg += DrawChildren(element, Style::Around(element), {}).svg;
    } else {
        for (const auto& child : element.children) {
            svg += Definition(*child, {});
        }
    }
    return svg + fmt::format("</{}>", element.tag);
}

// Brings along what "url(#sky)" means, under an id that no other file has.
void AddDefinition(std::string& svg, const std::string& url, const Element& asker) {
    const Element& defined = Referred(url.substr(0, url.find(')')), asker);
    const std::string id = fmt::format("d{}", HashOf(defined.Where()));
    // Every mention is replaced, including those in children that inherited the colour. The search
    // goes on one character further, past the start of the text just put in.
    for (std::size_t at = svg.find(url); at != svg.npos; at = svg.find(url, at + 1)) {
        svg.replace(at, url.size(), fmt::format("url(#{})", id));
    }
    // The new group leaves the text with one outermost tag again, which SetAttribute needs for
    // what follows.
    svg = fmt::format("<g><defs>{}</defs>{}</g>", Definition(defined, id), svg);
}

void PassOnAttributes(const Element& element, std::string& svg) {
    for (const auto& [name, value] : element.attributes) {
        if (engine::Contains(kPlainAttributes, name)) {
            SetAttribute(svg, name, Escaped(value));
        } else if (!engine::Contains(kOwnAttributes, name) && !engine::Contains(kFilmAttributes, name)) {
            // An attribute that is in none of the lists counts as a mistake, so a new one has to
            // be entered in one of them.
            throw DrawingError(element, fmt::format("there is no attribute '{}'", name));
        }
        if (value.starts_with("url(")) {
            AddDefinition(svg, value, element);
        }
    }
    // Comes after the loop, because SetOpacity looks for a fill-opacity or stroke-opacity that the
    // loop may have set.
    if (element.Has("opacity")) {
        SetOpacity(svg, Escaped(element["opacity"]));
    }
}

void CutTo(Drawing& drawing, const Extent& box) {
    const std::string area =
        fmt::format(R"(x="{}" y="{}" width="{}" height="{}")", box.low().x, box.low().y, box.Size().x, box.Size().y);
    // A nested svg tag cuts off what lies outside it. Its area and viewBox are the same, so
    // nothing changes in size. The group round it takes the transform that Place adds later.
    drawing.svg = fmt::format(R"(<g><svg {} viewBox="{} {} {} {}">{}</svg></g>)", area, box.low().x, box.low().y,
                              box.Size().x, box.Size().y, drawing.svg);
    const Vector2 low = box.low();
    const Vector2 high = low + box.Size();
    // From here on the box alone counts as the extent, however much or little is painted in it.
    drawing.dots = {{low}, {{low.x, high.y}}, {high}, {{high.x, low.y}}};
}

// Round the element's own 0 0, without its placing.
Drawing DrawContent(const Element& element, const Style& around, const Way& way) {
    // The element's own settings go over the inherited ones, and those of the uses over both.
    const Style style = way.repaint.Over(around.With(element));
    Drawing drawing;
    if (element.tag == "g" || element.tag == "svg") {
        drawing = DrawChildren(element, style, way);
        // Without the group, attributes and transforms would reach only the first child, since
        // SetAttribute changes just the first tag.
        drawing.svg = "<g>" + drawing.svg + "</g>";
    } else {
        drawing = element.tag == "use" ? DrawUsed(element, style, way) : DrawShape(ShapeOf(element, style));
    }
    PassOnAttributes(element, drawing.svg);
    if (element.Has("box")) {
        // The cut comes last, so it also applies to what the attributes have added.
        CutTo(drawing, StatedBox(element));
    }
    return drawing;
}

Drawing DrawPosed(const Element& element, Way::Parts parts) {
    return Guarded(element,
                   [&] { return Placed(DrawContent(element, Style::Around(element), {parts}), Posture(element)); });
}

std::string WithEmojiPictures(std::string svg) {
    for (std::size_t at = svg.find(kEmojiBegin); at != svg.npos; at = svg.find(kEmojiBegin, at)) {
        const std::size_t begin = at + kEmojiBegin.size();
        const std::size_t end = svg.find(kEmojiEnd, begin);
        const std::string picture = "href=\"" + engine::picture::EmojiAddress(svg.substr(begin, end - begin));
        // The end mark stays in the text, since the href written here has no closing quote of its
        // own. Each begin mark needs an end mark after it.
        svg.replace(at, end - at, picture);
        at += picture.size();
    }
    return svg;
}

}  // namespace

// Measures the bare points, while Paint adds the margin: a dot at 10 0 with a margin of 2 counts
// there from 8 -2 to 12 2.
Extent Drawing::Body() const {
    Extent extent;
    for (const Dot& dot : dots) {
        extent.Include(dot.at);
    }
    return extent;
}

Extent Drawing::Paint() const {
    Extent extent;
    for (const Dot& dot : dots) {
        extent.Include(dot.at - Vector2{dot.paint, dot.paint});
        extent.Include(dot.at + Vector2{dot.paint, dot.paint});
    }
    return extent;
}

// The other's text goes to the end and is therefore painted on top. The first outline that isn't
// empty stays.
void Drawing::Add(Drawing other) {
    svg += other.svg;
    dots.insert(dots.end(), other.dots.begin(), other.dots.end());
    children.insert(children.end(), other.children.begin(), other.children.end());
    if (outline.empty()) {
        outline = std::move(other.outline);
    }
}

void Drawing::Place(const Placing& placing) {
    // Nothing to move, and an empty transform would only cost an attribute or another group.
    if (placing == Placing{}) {
        return;
    }
    SetAttribute(svg, "transform", placing.Text());
    // The longer axis counts, so that the margin is rather too wide than too narrow: scaled by 2
    // and 3, a margin of 1.5 becomes 4.5.
    const float scale = std::max(placing.right.Length(), placing.down.Length());
    for (Dot& dot : dots) {
        dot = {placing(dot.at), dot.paint * scale};
    }
    std::ranges::transform(outline, outline.begin(), placing);
    for (Child& child : children) {
        child.placing = placing * child.placing;
    }
}

// An asset leaves its named parts to be drawn on their own and lists them as children; anything
// else is painted whole.
Drawing DrawPicture(const Element& element) {
    return DrawPosed(element, element.IsAsset() ? Way::Parts::LeftOut : Way::Parts::Painted);
}

Drawing DrawWhole(const Element& element) {
    return DrawPosed(element, Way::Parts::Painted);
}

// Unlike DrawPicture, this leaves out the element's turn, scale and transform as well as its `at`.
Drawing DrawObject(const Element& element) {
    return Guarded(element,
                   [&] { return DrawContent(element, Style::Around(element), {Way::Parts::LeftOutOfUsedToo}); });
}

Drawing DrawEmoji(const std::string& emoji) {
    return DrawShape(EmojiShape(emoji, kPixelsPerUnit));
}

// Multiplies the placings from the outermost element inwards. The root counts as unmoved, whatever
// it says itself.
Placing PlacingInFile(const Element& element) {
    return element.parent != nullptr ? PlacingInFile(*element.parent) * PlacingInParent(element) : Placing{};
}

bool IsDefinition(const Element& element) {
    return engine::Contains(kDefinitions, element.tag);
}

const Element& UsedBy(const Element& use) {
    return Referred(use["href"], use);
}

engine::SpritePtr SpriteOf(const Drawing& drawing, std::string name, std::string source) {
    // An empty drawing still gets a small box, and no side is shorter than 1, so the divisions
    // below hold.
    const Extent box = drawing.IsEmpty() ? Extent::Around({}, {1.0f, 1.0f}) : drawing.Paint();
    const Vector2 size = {std::max(box.Size().x, 1.0f), std::max(box.Size().y, 1.0f)};
    // The strictest of three limits: for 3000 by 1000 they are 2, 1.29 and 1.37, so the picture
    // gets 3873 by 1291 pixels.
    const float sharpness =
        std::min({kSharpness, std::sqrt(kMostPixels / (size.x * size.y)), kLongestSide / std::max(size.x, size.y)});
    const int width = std::max(1, engine::RoundToInt(size.x * sharpness));
    const int height = std::max(1, engine::RoundToInt(size.y * sharpness));
    // Width and height are rounded separately, so their ratio may differ a little from that of the
    // box; "none" stretches the drawing to fill the picture all the same.
    std::string document =
        fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="{} {} {} {}" )"
                    R"(preserveAspectRatio="none" stroke-linejoin="round" stroke-linecap="round">{}</svg>)",
                    box.low().x, box.low().y, size.x, size.y, drawing.svg);
    // The function owns its texts, because the texture keeps it and may call it after SpriteOf has
    // returned. If painting fails, the mistake is reported and an image of the size asked for
    // takes its place.
    auto paint = [document = std::move(document), source = std::move(source)](int width, int height) {
        try {
            return engine::picture::PaintSvg(WithEmojiPictures(document), width, height);
        } catch (const std::runtime_error& error) {
            engine::ReportError(source + ": " + error.what());
            return engine::Image(width, height);
        }
    };
    // A small picture may be shown enlarged, and always gets all its pixels.
    const int full_screen_height = size.x * size.y < kLargePicture ? 1 : engine::RoundToInt(576.0f * sharpness);
    auto texture = std::make_shared<engine::ScalableTexture>(name, width, height, full_screen_height, paint);
    // Where the drawing's 0 0 lies, as a share of the size. Heights count down in SVG but up in
    // the pivot: a box from -20 -30 with a size of 40 by 40 gives 0.5 and 1 - 0.75 = 0.25.
    const Vector2 pivot = {-box.low().x / size.x, 1.0f + box.low().y / size.y};
    // The name is moved only here, after the texture has been given it. The last argument includes
    // the real sharpness, so a less sharp picture still appears in the same size.
    auto sprite = std::make_shared<engine::Sprite>(
        std::move(name), std::move(texture),
        engine::Rect{0.0f, 0.0f, static_cast<float>(width), static_cast<float>(height)}, pivot,
        static_cast<float>(width) / size.x * kPixelsPerUnit);
    // Fewer than three points enclose no area.
    if (drawing.outline.size() > 2) {
        std::vector<Vector2> outline;
        std::ranges::transform(drawing.outline, std::back_inserter(outline), InUnits);
        sprite->SetOutline(std::move(outline));
    }
    return sprite;
}

}  // namespace standin
