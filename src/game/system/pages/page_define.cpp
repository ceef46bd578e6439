/*
 * Pairs the numbers of both enums with their names and hands each table out through an
 * EnumTypeOf() overload, which the type of the argument selects.
 */
#include "game/system/pages/page_define.h"

namespace Page::PageDefine {

namespace {

// The numbers must follow the order of the enum in the header. Home is 7 because seven ids stand
// before it, so an id put in the middle shifts every later one.
constexpr engine::EnumName kPageNames[] = {
    {"None", 0},        {"BackEnd", 1}, {"Agreement", 2}, {"CompanyLogo", 3}, {"Opening", 4},     {"Title", 5},
    {"Tutorial", 6},    {"Home", 7},    {"Clock", 8},     {"DollHouse", 9},   {"Gallery", 10},    {"TravelBag", 11},
    {"StampAlbum", 12}, {"Gacha", 13},  {"WorldMap", 14}, {"Stage", 15},      {"StageClear", 16}, {"EndRoll", 17},
};
constexpr engine::EnumType kPage{"Page.PageDefine.Page", kPageNames};

constexpr engine::EnumName kStatusNames[] = {
    {"Init", 0}, {"Setup", 1}, {"Setuped", 2}, {"Starting", 3}, {"Update", 4}, {"Ending", 5}, {"BackUpdate", 6},
};
constexpr engine::EnumType kStatus{"Page.PageDefine.Status", kStatusNames};

}  // namespace

const engine::EnumType& EnumTypeOf(Page) {
    return kPage;
}
const engine::EnumType& EnumTypeOf(Status) {
    return kStatus;
}

}  // namespace Page::PageDefine
