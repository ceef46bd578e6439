#pragma once

#include <string>
#include <vector>

#include "standin/drawings/element.h"
#include "standin/drawings/geometry.h"

// The elements that paint something by themselves, from our short way of writing them into plain SVG.

namespace standin {

// What an element takes over from those that it lies in. Colours are as SVG wants them.
struct Style {
    std::string fill;
    std::string stroke;
    float stroke_width = 4.0f;

    static Style Around(const Element& element);  // what it finds where it is written
    Style With(const Element& element) const;     // after what the element says itself
};

// "wood-dark" as "#8a6240". "own" stands for the given colour.
std::string ColorText(std::string_view name, const std::string& own, const Element& asker);

struct Shape {
    std::string tag;
    std::string attributes;
    std::string text;
    std::vector<engine::Vector2> outline;
    float margin = 0.0f;  // how far its paint reaches beyond the outline
};

// `style` holds the element's own settings already. Throws for an element that is no shape.
Shape ShapeOf(const Element& element, const Style& style);
Shape EmojiShape(const std::string& emoji, float height);

// An emoji's picture is fetched when it is painted. Until then its address is the emoji between these.
inline constexpr std::string_view kEmojiBegin = "href=\"emoji:";
inline constexpr char kEmojiEnd = '"';

engine::Vector2 PairOf(std::string_view text);  // "40 30", or "40" for both
float NumberOf(const Element& element, std::string_view attribute, float otherwise = 0.0f);
std::string Escaped(std::string_view text);

}  // namespace standin
