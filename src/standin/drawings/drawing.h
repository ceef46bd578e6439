#pragma once

#include <string>
#include <vector>

#include "engine/picture/texture.h"
#include "standin/drawings/element.h"
#include "standin/drawings/geometry.h"

// An element of an SVG file with all that it uses put in: plain SVG, and its measures. Making one paints nothing.
// data/standin/README.md tells how they are written. Mistakes are reported with file, line and id, and the faulty
// element is left out.

namespace standin {

inline constexpr float kPixelsPerUnit = 100.0f;

// A point of a drawing as the game counts: in units, y upwards.
inline engine::Vector2 InUnits(engine::Vector2 point) {
    return engine::Vector2{point.x, -point.y} / kPixelsPerUnit;
}

struct Drawing {
    struct Child {
        const Element* element;
        Placing placing;
    };

    struct Dot {
        engine::Vector2 at;
        float paint = 0.0f;  // how far an outline reaches beyond it
    };

    std::string svg;                       // round its own 0 0
    std::vector<Dot> dots;                 // along the edges of its shapes
    std::vector<engine::Vector2> outline;  // of its first shape
    std::vector<Child> children;           // the named elements that were left out

    bool IsEmpty() const { return dots.empty(); }
    Extent Body() const;   // what its shapes cover
    Extent Paint() const;  // the same with their outlines

    void Add(Drawing other);  // on top
    void Place(const Placing& placing);
};

// As a picture: turned and scaled as it is written. A sprite or template leaves out its children and the sprites and
// templates inside it.
Drawing DrawPicture(const Element& element);
Drawing DrawWhole(const Element& element);  // the same with nothing left out but what is hidden
// As the look of an object, which takes over turn and scale and has the children as objects.
Drawing DrawObject(const Element& element);
Drawing DrawEmoji(const std::string& emoji);  // one unit high

Placing PlacingInFile(const Element& element);
bool IsDefinition(const Element& element);  // a gradient, clip path or the like, which paints nothing by itself
const Element& UsedBy(const Element& use);  // throws when there is no such drawing

// Painted at its first draw, sharp on a screen of twice the design's size. `source` is named when that fails.
engine::SpritePtr SpriteOf(const Drawing& drawing, std::string name, std::string source);

}  // namespace standin
