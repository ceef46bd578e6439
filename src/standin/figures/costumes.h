#pragma once

#include <string_view>

#include "engine/picture/material.h"

// What the girl's figure wears; the icons in data/standin/home/costumes.svg show the same. And the two sisters with
// their pointed hats.

namespace standin {

struct Costume {
    enum class Pattern { Plain, Dots, Stripes, Apron, Sash };
    enum class Hat {
        Ribbon,
        CatEars,
        TopHat,
        Flower,
        Wool,
        Cap,
        Beret,
        Fruit,
        ChefHat,
        RoundEars,
        Antennas,
        WitchHat,
        LongEars,
        StrawHat,
        PointedCap,
        Crown,
    };

    std::string_view name;  // the end of its model's name
    engine::Color dress;
    Pattern pattern;
    engine::Color trim;  // of the pattern
    Hat hat;
    engine::Color hat_color;
};

const Costume& CostumeOf(std::string_view model);  // the one that she wears at first, for a name that tells of none

void DrawPattern(engine::Mesh& body, const Costume& costume);
void DrawHat(engine::Mesh& head, const Costume& costume);

}  // namespace standin
