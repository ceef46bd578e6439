/*
 * Dresses the figure: CostumeOf finds a row of the costume table by the end of a model's name,
 * then DrawPattern adds the trim to a mesh of the body and DrawHat adds the hat to a mesh of the
 * head. Both work in fixed local coordinates with y upwards, so their numbers hold only for the
 * size of dress and head that they were measured on. Bands and dots take their distance from the
 * dress through RadiusAt, while the apron and the hats have measures of their own. Hats that come
 * as a left and a right half go through AddPair, once for each side.
 */
#include "standin/figures/costumes.h"

#include <algorithm>
#include <cmath>

#include "standin/art/shades.h"
#include "standin/figures/ball.h"

namespace standin {

using engine::Color;
using engine::Mesh;
using enum Costume::Pattern;
using enum Costume::Hat;

namespace {

// The table copies these, so a change here reaches each row that uses the color. Some parts of
// hats use one directly, whatever the costume says: the band of the top hat, the leaf of the
// fruit, the stalks of the antennas.
const Color kRose = Color::FromText("#ce4a5c");
const Color kRoseLight = Color::FromText("#da7785");
const Color kMint = Color::FromText("#96dcc0");
const Color kWhite = Color::FromText("#ffffff");
const Color kCream = Color::FromText("#f8e8c4");
const Color kBlack = Color::FromText("#46424e");
const Color kGold = Color::FromText("#e8ba40");
const Color kBronze = Color::FromText("#c68654");
const Color kRed = Color::FromText("#e2524c");
const Color kOrange = Color::FromText("#f4943e");
const Color kYellow = Color::FromText("#f6cc46");
const Color kGreen = Color::FromText("#58b260");
const Color kGreenDark = Color::FromText("#3c8a48");
const Color kGreenLight = Color::FromText("#a2d6a6");
const Color kBlue = Color::FromText("#4674d6");
const Color kSky = Color::FromText("#68c4e2");
const Color kPurple = Color::FromText("#9e68cc");
const Color kPink = Color::FromText("#f496b8");
const Color kBrown = Color::FromText("#8c5e3c");
const Color kWood = Color::FromText("#d2a068");
const Color kSand = Color::FromText("#ecd8a8");
const Color kNight = Color::FromText("#343c6c");

// clang-format off
const Costume kCostumes[] = {
    {"bht", kRose,   Apron,   kWhite,  Ribbon,     kRoseLight},
    {"ptp", kPink,   Dots,    kWhite,  Ribbon,     kWhite},
    {"cal", kCream,  Dots,    kOrange, CatEars,    kOrange},
    {"gtc", kBlack,  Apron,   kWhite,  TopHat,     kBlack},
    {"kmn", kPurple, Sash,    kGold,   Flower,     kPink},
    {"shp", kWhite,  Dots,    kSand,   Wool,       kWhite},
    {"rkb", kBlack,  Stripes, kRed,    Cap,        kRed},
    {"cfo", kBrown,  Apron,   kCream,  Beret,      kCream},
    {"itg", kRed,    Dots,    kYellow, Fruit,      kRed},
    {"bst", kWood,   Stripes, kBrown,  ChefHat,    kWhite},
    {"skm", kWhite,  Sash,    kSky,    RoundEars,  kWhite},
    {"hng", kYellow, Stripes, kBlack,  Antennas,   kYellow},
    {"kbr", kPurple, Dots,    kOrange, WitchHat,   kPurple},
    {"mnt", kMint,   Dots,    kBrown,  LongEars,   kWhite},
    {"aoz", kSky,    Dots,    kWhite,  StrawHat,   kSand},
    {"mkn", kOrange, Sash,    kGreen,  Fruit,      kOrange},
    {"wtr", kBlue,   Apron,   kWhite,  Ribbon,     kWhite},
    {"spk", kBronze, Sash,    kBlack,  TopHat,     kBrown},
    {"red", kRed,    Sash,    kBrown,  PointedCap, kRed},
    {"swe", kPink,   Stripes, kWhite,  Crown,      kGold},
    {"gar", kGreen,  Apron,   kSand,   StrawHat,   kYellow},
    {"zri", kNight,  Dots,    kGold,   PointedCap, kBlue},
    {"gre_0", kGreenDark,  Plain, kWhite, WitchHat, kGreenDark},   // the sisters of the Green world
    {"gre_1", kGreenLight, Plain, kWhite, WitchHat, kGreen},
    {"sai", kRose,   Plain,   kWhite,  Ribbon,     kRoseLight},
};
// clang-format on

// Of the dress, which is a cone, at a height above its hem.
float RadiusAt(float height) {
    // Goes from 0.27 at height -0.02 to 0.12 at height 0.54; halfway, at 0.26, it gives 0.195.
    // Heights outside that range are not clamped: the slope simply goes on. If the dress changes
    // its shape, these numbers must follow.
    return std::lerp(0.27f, 0.12f, (height + 0.02f) / 0.56f);
}

// The band is a slice of a cone with the dress's own radius at both of its edges, so it follows
// the slope. The sash from 0.22 to 0.37 goes from about 0.212 to 0.172.
void AddBand(Mesh& body, float low, float high, const Color& color) {
    // Lifts the band off the dress; with equal radii both surfaces would lie in the same place and
    // flicker.
    constexpr float kOver = 0.006f;
    body.AddCylinder({0.0f, (low + high) / 2.0f, 0.0f}, RadiusAt(low) + kOver, high - low, color,
                     RadiusAt(high) + kOver);
}

// Three rows, at heights 0.1, 0.23 and 0.36, with the dots of a row 45 degrees apart. Adding the
// row to 2 * i turns each row by half a step, 22.5 degrees, against the one below, so the dots are
// staggered.
void AddDots(Mesh& body, const Color& color) {
    constexpr int kInARow = 8;
    for (int row = 0; row < 3; ++row) {
        const float height = 0.1f + 0.13f * static_cast<float>(row);
        for (int i = 0; i < kInARow; ++i) {
            const float angle = engine::kPi * static_cast<float>(2 * i + row) / kInARow;
            // The middle of a dot lies 0.02 inside the dress, so that only a flat cap of the ball
            // shows.
            const float radius = RadiusAt(height) - 0.02f;
            AddBall(body, {radius * std::sin(angle), height, radius * std::cos(angle)}, {0.036f, 0.036f, 0.036f},
                    color);
        }
    }
}

// What she wears on both sides of her head.
void AddPair(Mesh& head, const Costume& costume, float side) {
    const Color& color = costume.hat_color;
    switch (costume.hat) {
        case Ribbon:
            AddBall(head, {side * 0.11f, 0.515f, -0.12f}, {0.1f, 0.07f, 0.045f}, color);
            AddBall(head, {side * 0.15f, 0.515f, -0.12f}, {0.055f, 0.09f, 0.05f}, color);
            return AddBall(head, {0.0f, 0.51f, -0.12f}, {0.04f, 0.045f, 0.055f}, Darker(color, 0.15f));
        case CatEars:
            // A top radius of zero makes the cylinder a pointed cone.
            return head.AddCylinder({side * 0.16f, 0.56f, -0.03f}, 0.09f, 0.2f, color, 0.0f);
        case RoundEars:
            return AddBall(head, {side * 0.19f, 0.52f, -0.03f}, {0.09f, 0.09f, 0.05f}, color);
        case LongEars:
            return AddBall(head, {side * 0.11f, 0.64f, -0.04f}, {0.06f, 0.17f, 0.035f}, color);
        case Antennas:
            // The stalk reaches from 0.49 to 0.67, and the ball around 0.69 covers its upper end.
            head.AddCylinder({side * 0.11f, 0.58f, 0.0f}, 0.01f, 0.18f, kBlack);
            return AddBall(head, {side * 0.11f, 0.69f, 0.0f}, {0.05f, 0.05f, 0.05f}, color);
        case Wool:
            AddBall(head, {side * 0.22f, 0.39f, -0.03f}, {0.1f, 0.1f, 0.17f}, color);
            AddBall(head, {side * 0.13f, 0.49f, -0.03f}, {0.11f, 0.11f, 0.2f}, color);
            return AddBall(head, {0.0f, 0.52f, -0.03f}, {0.11f, 0.11f, 0.22f}, color);
        // The other hats are drawn whole by DrawHat and do not get here. A new kind of hat without
        // a case in either function draws nothing.
        default:
            return;
    }
}

// A rim of small balls: petals, or the points of a crown.
void AddRound(Mesh& head, const engine::Vector3& middle, const engine::Vector3& right, const engine::Vector3& up,
              float size, const Color& color) {
    // Five balls, 72 degrees apart, the first one at the end of "up". The lengths of "right" and
    // "up" are the radius of the rim and their directions its plane: upright for the flower, level
    // for the crown.
    for (int i = 0; i < 5; ++i) {
        const float angle = 0.4f * engine::kPi * static_cast<float>(i);
        AddBall(head, middle + right * std::sin(angle) + up * std::cos(angle), {size, size, size}, color);
    }
}

}  // namespace

const Costume& CostumeOf(std::string_view model) {
    const auto* found =
        std::ranges::find_if(kCostumes, [&](const Costume& each) { return model.ends_with(each.name); });
    // The fallback is whatever row stands last, so new costumes go above "sai".
    return found != std::end(kCostumes) ? *found : kCostumes[std::size(kCostumes) - 1];
}

// Plain leaves the mesh as it is. There is no default, so a new pattern needs its own case or it
// draws nothing.
void DrawPattern(Mesh& body, const Costume& costume) {
    switch (costume.pattern) {
        case Plain:
            return;
        case Dots:
            return AddDots(body, costume.trim);
        case Stripes:
            AddBand(body, 0.11f, 0.19f, costume.trim);
            return AddBand(body, 0.29f, 0.37f, costume.trim);
        case Apron:
            // A cone moved forward by 0.075, so that it comes out of the dress only in front. At
            // its lower edge, height 0.05, it reaches 0.275 forward where the dress has 0.251; at
            // the back it ends at 0.125, hidden inside.
            return body.AddCylinder({0.0f, 0.24f, 0.075f}, 0.2f, 0.38f, costume.trim, 0.095f);
        case Sash:
            return AddBand(body, 0.22f, 0.37f, costume.trim);
    }
}

void DrawHat(Mesh& head, const Costume& costume) {
    const Color& color = costume.hat_color;
    // Takes the lower and the upper edge, while AddCylinder wants the middle and the height, so
    // that parts can be stacked by giving one's upper edge as the next one's lower.
    const auto tube = [&](float low, float high, float radius, float top, const Color& shade) {
        head.AddCylinder({0.0f, (low + high) / 2.0f, -0.04f}, radius, high - low, shade, top);
    };
    const auto dome = [&](float height, float radius, float thickness) {
        AddBall(head, {0.0f, height, -0.04f}, {radius, thickness, radius}, color);
    };
    switch (costume.hat) {
        case Flower:
            AddRound(head, {-0.17f, 0.46f, 0.13f}, {0.07f, 0.0f, 0.0f}, {0.0f, 0.07f, 0.0f}, 0.05f, color);
            return AddBall(head, {-0.17f, 0.46f, 0.16f}, {0.04f, 0.04f, 0.04f}, kYellow);
        case TopHat:
            tube(0.46f, 0.49f, 0.29f, 0.29f, color);
            // The band is 0.005 wider than the tube above it, so it stands out as a ring.
            tube(0.49f, 0.55f, 0.18f, 0.18f, kGold);
            return tube(0.55f, 0.74f, 0.175f, 0.175f, color);
        case Cap:
            AddBall(head, {0.0f, 0.41f, 0.2f}, {0.19f, 0.03f, 0.16f}, Darker(color, 0.25f));
            return dome(0.44f, 0.255f, 0.15f);
        case Beret:
            tube(0.58f, 0.65f, 0.015f, 0.015f, color);
            return dome(0.5f, 0.29f, 0.1f);
        case Fruit:
            AddBall(head, {-0.05f, 0.66f, -0.04f}, {0.09f, 0.04f, 0.05f}, kGreen);
            return dome(0.46f, 0.275f, 0.17f);
        case ChefHat:
            tube(0.46f, 0.64f, 0.18f, 0.18f, color);
            return dome(0.68f, 0.25f, 0.11f);
        case WitchHat:
            dome(0.45f, 0.38f, 0.03f);
            return tube(0.45f, 0.84f, 0.22f, 0.0f, color);
        case StrawHat:
            dome(0.44f, 0.42f, 0.035f);
            return dome(0.48f, 0.22f, 0.14f);
        case PointedCap:
            AddBall(head, {0.0f, 0.78f, -0.04f}, {0.05f, 0.05f, 0.05f}, kWhite);
            return tube(0.41f, 0.78f, 0.265f, 0.01f, color);
        case Crown:
            AddRound(head, {0.0f, 0.66f, -0.04f}, {0.14f, 0.0f, 0.0f}, {0.0f, 0.0f, 0.14f}, 0.035f, color);
            return tube(0.5f, 0.64f, 0.13f, 0.16f, color);
        default:
            // The hats without a case above are pairs, mirrored by the sign of the side.
            AddPair(head, costume, -1.0f);
            return AddPair(head, costume, 1.0f);
    }
}

}  // namespace standin
