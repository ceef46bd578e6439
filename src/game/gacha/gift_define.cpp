#include "game/gacha/gift_define.h"

#include "game/home/bait_bowl/bait_bowl_data.h"

namespace Gacha::GiftDefine {

namespace {

using enum eCostumeID;
using enum StampID;
using enum DollID;
using eFISH = Popup::BaitBowlData::eFISH;
using Prizes = std::vector<Prize>;

constexpr eFISH R = eFISH::RED;
constexpr eFISH B = eFISH::BLUE;
constexpr eFISH Y = eFISH::YELLOW;
constexpr eFISH W = eFISH::WHITE;

// clang-format off
Prizes Vol1() {
    return {_04_Gtc, _03_Cal, _05_Kmn, _06_Shp, _07_Rkb, _08_Cfo, _09_itg,
            N01, N02, N03, N04, N05, N06, N07, N08, R01, SR01,
            RedCat, WblCat};
}

Prizes Vol2() {
    return {_10_Bst, _11_Skm, _12_Hng, _13_Kbr, _14_Mnt, _15_Aoz, _16_Mkn,
            N09, N10, N11, N12, N13, N14, N15, N16, R02, SR02,
            YelCat, GrnCat};
}

Prizes Vol3() {
    return {_17_Wtr, _18_Spk, _19_Red, _20_Swe, _21_Gar, _22_Zri,
            N19, N20, N21, N22, N23, N24, N25, N26, N27, N28, N29, N30, N31, N32, N33, R06, R07, SR05, SR06,
            BluCat, Bear, Rat, Alien};
}
// clang-format on

// Every mixture without white.
Prizes EsaVol1() {
    const std::vector<eFISH> sets[] = {{R}, {B}, {Y}, {R, B}, {R, Y}, {B, Y}, {R, B, Y}};
    Prizes prizes;
    for (const int count : {1, 1, 2, 3}) {
        for (const std::vector<eFISH>& colors : sets) {
            prizes.push_back(Fish{colors, count});
        }
    }
    return prizes;
}

// A meal for each visitor, and three of a kind.
Prizes EsaVol2() {
    Prizes prizes;
    for (const Popup::RecipeData& recipe : Popup::BaitBowlData::Recipes()) {
        prizes.push_back(Fish{recipe.m_FishList, 1});
    }
    for (const eFISH color : {R, B, Y, W}) {
        prizes.push_back(Fish{{color}, 3});
    }
    return prizes;
}

// The order gives the codes, which saves and transfer codes keep.
std::vector<Gift> AllGifts() {
    const std::pair<HousingType, Prizes> machines[] = {{HousingType::Vol1, Vol1()},
                                                       {HousingType::Vol2, Vol2()},
                                                       {HousingType::EsaVol1, EsaVol1()},
                                                       {HousingType::Vol3, Vol3()},
                                                       {HousingType::EsaVol2, EsaVol2()}};
    std::vector<Gift> gifts;
    for (const auto& [series, prizes] : machines) {
        for (const Prize& prize : prizes) {
            gifts.push_back({static_cast<GiftCode>(gifts.size()), series, prize});
        }
    }
    return gifts;
}

}  // namespace

std::span<const Gift> Gifts() {
    static const std::vector<Gift> gifts = AllGifts();
    return gifts;
}

}  // namespace Gacha::GiftDefine
