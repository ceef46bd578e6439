/*
 * Holds the two fixed tables behind the world map's unlockable things: the codes of its events and
 * the data of its album pictures. In both, the position of a row is its identity. An event's index
 * is its place in the saved states, and a picture's index is the value of its AlbumContentID.
 * Events hands out the whole first table for callers to walk through, while GetAlbumContent picks
 * one row of the second. Both give access to the tables themselves, not to copies, and the tables
 * last as long as the program.
 */
#include "game/worldmap/world_map_catalog.h"

#include <iterator>

#include "catalogue/rsrc_sprite.h"
#include "game/worldmap/world_map_define.h"

namespace WorldMap::WorldMapCatalog {

namespace {

using namespace WorldMapDefine;
using Album::Page;
using Album::Type;
using Pos = Album::ThumbnailPos;
using Sprite = kvatRsrc::RsrcSprite::eID;

// The saved states follow this order: add new ones at the end.
const engine::EnumKey kEvents[] = {
    RequireEventCode::BefStgRed_RedLedy,
    RequireEventCode::BefStgWbl_WatreBlueBoy,
    RequireEventCode::BefStgYel_YellowMan,
    RequireEventCode::BefStgGrn_GreenSister,
    RequireEventCode::BefStgMgo_DummyBus,
    RequireEventCode::ResumePlayBlackCat,
    RequireEventCode::BefTutrial,
    OptionalEventCode::RedLedy_AftStgClr,
    OptionalEventCode::WaterBlueBoy_AftStgClr,
    OptionalEventCode::YellowMan_BefStgClr,
    OptionalEventCode::YellowMan_AftStgClr,
    OptionalEventCode::GreenSister_BefStgClr_Rock,
    OptionalEventCode::GreenSister_BefStgClr_Forest,
    OptionalEventCode::GreenSister_BefStgClr_River,
    OptionalEventCode::GreenSister_AftStgClr,
    OptionalEventCode::BlueMan_BefGrnStgClr_Rock,
    OptionalEventCode::BlueMan_BefGrnStgClr_Forest,
    OptionalEventCode::BlueMan_BefGrnStgClr_River,
    OptionalEventCode::BlueMan_AftStgClr_Rock,
    OptionalEventCode::BlueMan_AftStgClr_Forest,
    OptionalEventCode::BlueMan_AftStgClr_River,
    OptionalEventCode::BefStgMgo_DummyPurple,
    OptionalEventCode::BefStgMgo_DummyRed,
    OptionalEventCode::BefStgMgo_DummyWaterBlue,
    OptionalEventCode::BefStgMgo_DummyYellow,
    OptionalEventCode::BefStgMgo_DummyGreen,
    OptionalEventCode::BefStgMgo_DummyBlue,
    NiboshiEventCode::PurpleLady,
    NiboshiEventCode::PurpleLady_BefViewEntMov,
    NiboshiEventCode::PurpleLady_GetEsaSucc,
    NiboshiEventCode::PurpleLady_GetEsaMiss,
    RequireEventCode::BefStgBlu_BlueMan,
    OptionalEventCode::Home_BefBluStgClr,
    RequireEventCode::BefStgCld,
    OptionalEventCode::PurpleLady_BefCldStg,
    OptionalEventCode::RedLedy_BefCldStg,
    OptionalEventCode::WaterBlueBoy_BefCldStg,
    OptionalEventCode::YellowMan_BefCldStg,
    OptionalEventCode::GreenSister_BefCldStg,
    OptionalEventCode::BlueMan_BefCldStg_Forest,
    OptionalEventCode::Mago_BefCldStg,
    RequireEventCode::BefStgYng,
    OptionalEventCode::GrandMother_BefYngStg,
    OptionalEventCode::Yellow_BefYngStg,
    RequireEventCode::BefStgAdu,
    OptionalEventCode::Park_BefAduStg,
    OptionalEventCode::Yellow_BefAduStg,
    OptionalEventCode::Cedar_BefAduStg,
    RequireEventCode::BefStgOld,
    RequireEventCode::BefStgFnl,
    OptionalEventCode::Red__BefFnlStg,
    OptionalEventCode::Wbl__BefFnlStg,
    OptionalEventCode::Yel__BefFnlStg,
    OptionalEventCode::Gre__BefFnlStg,
    OptionalEventCode::Blu__BefFnlStg,
    NiboshiEventCode::DummyEsaPast,
    NiboshiEventCode::DummyEsaPast_BefViewEntMov,
    NiboshiEventCode::DummyEsaPast_GetEsaSucc,
    NiboshiEventCode::DummyEsaPast_GetEsaMiss,
    NiboshiEventCode::PurpleLady_BefViewEntMov_Aft10,
    NiboshiEventCode::PurpleLady_GetEsaSucc_Aft10,
    NiboshiEventCode::PurpleLady_GetEsaMiss_Aft10,
};
// This compares the number of rows and nothing else. Two swapped rows would still compile, and
// each event would then take the saved state of the other. The three enums are mixed on purpose of
// that order: BefStgBlu_BlueMan, a required event, has index 31, right after the Niboshi codes at
// 27 to 30, so the rows can't be grouped by enum. A 63rd event gets index 61 + 1 = 62, and
// kEventCount has to go up with it.
static_assert(std::size(kEvents) == kEventCount);

// Rows stand in the order of AlbumContentID, and the name at the end of each row is its id. Within
// one album, no two rows share both page pair and slot: a pair holds up to four pictures in the
// corner slots, or uses Left and Right. The stages aren't sorted: BluYouth, with Yellow, comes
// after YelDoctor, with Green. Code that looks for the pictures of a stage therefore has to go
// through all rows. Several rows may name the same stage, as the first three do with WaterBlue.
constexpr AlbumContentData kAlbum[] = {
    {Sprite::spr02albphopic00catblk, Type::Mago, Page::_01_02, Pos::LU, eStageID::WaterBlue},  // BlkCat
    {Sprite::spr02albphopic01gf3, Type::Mago, Page::_01_02, Pos::LD, eStageID::WaterBlue},     // GrandFather
    {Sprite::spr02albphopic02wbl, Type::Mago, Page::_01_02, Pos::RU, eStageID::WaterBlue},     // WblBoy
    {Sprite::spr02albphopic03yel, Type::Mago, Page::_01_02, Pos::RD, eStageID::Green},         // YelDoctor
    {Sprite::spr02albphopic04blu, Type::Mago, Page::_03_04, Pos::LU, eStageID::Yellow},        // BluYouth
    {Sprite::spr02albphopic05pur, Type::Mago, Page::_03_04, Pos::LD, eStageID::Yellow},        // PurLady
    {Sprite::spr02albphopic06red, Type::Mago, Page::_03_04, Pos::RU, eStageID::Yellow},        // RedObasan
    {Sprite::spr02albphopic07gre, Type::Mago, Page::_03_04, Pos::RD, eStageID::Green},         // GrnSisters
    {Sprite::spr02albphopic08fam, Type::Mago, Page::_05_06, Pos::Left, eStageID::Mago},        // Family
    {Sprite::spr02al2phopic01, Type::GrandFather, Page::_01_02, Pos::LU, eStageID::Cld},       // GrandFather_01
    {Sprite::spr02al2phopic02, Type::GrandFather, Page::_01_02, Pos::LD, eStageID::Yng},       // GrandFather_02
    {Sprite::spr02al2phopic03, Type::GrandFather, Page::_01_02, Pos::RU, eStageID::Yng},       // GrandFather_03
    {Sprite::spr02al2phopic04, Type::GrandFather, Page::_01_02, Pos::RD, eStageID::Yng},       // GrandFather_04
    {Sprite::spr02al2phopic05, Type::GrandFather, Page::_03_04, Pos::LU, eStageID::Yng},       // GrandFather_05
    {Sprite::spr02al2phopic06, Type::GrandFather, Page::_03_04, Pos::LD, eStageID::Adu},       // GrandFather_06
    {Sprite::spr02al2phopic07, Type::GrandFather, Page::_03_04, Pos::RU, eStageID::Adu},       // GrandFather_07
    {Sprite::spr02al2phopic08, Type::GrandFather, Page::_03_04, Pos::RD, eStageID::Adu},       // GrandFather_08
    {Sprite::spr02al2phopic09, Type::GrandFather, Page::_05_06, Pos::LU, eStageID::Adu},       // GrandFather_09
    {Sprite::spr02al2phopic10, Type::GrandFather, Page::_05_06, Pos::LD, eStageID::Adu},       // GrandFather_10
    {Sprite::spr02al2phopic11, Type::GrandFather, Page::_05_06, Pos::RU, eStageID::Adu},       // GrandFather_11
    {Sprite::spr02al2phopic12, Type::GrandFather, Page::_05_06, Pos::RD, eStageID::Adu},       // GrandFather_12
    {Sprite::spr02al2phopic13, Type::GrandFather, Page::_07_08, Pos::LU, eStageID::Old},       // GrandFather_13
    {Sprite::spr02al2phopic14, Type::GrandFather, Page::_07_08, Pos::LD, eStageID::Old},       // GrandFather_14
    {Sprite::spr02al2phopic15, Type::GrandFather, Page::_07_08, Pos::RU, eStageID::Old},       // GrandFather_15
    {Sprite::spr02al2phopic16, Type::GrandFather, Page::_07_08, Pos::RD, eStageID::Old},       // GrandFather_16
    {Sprite::spr02al2phopic17, Type::GrandFather, Page::_09_10, Pos::LU, eStageID::Blue},      // GrandFather_17
    {Sprite::spr02al2phopic18, Type::GrandFather, Page::_09_10, Pos::LD, eStageID::Blue},      // GrandFather_18
    {Sprite::spr02al2phopic19, Type::GrandFather, Page::_09_10, Pos::RU, eStageID::Blue},      // GrandFather_19
    {Sprite::spr02al2phopic20, Type::GrandFather, Page::_09_10, Pos::RD, eStageID::Blue},      // GrandFather_20
    {Sprite::spr02al2phopic21, Type::GrandFather, Page::_11_12, Pos::LU, eStageID::Blue},      // GrandFather_21
    {Sprite::spr02al2phopic22, Type::GrandFather, Page::_11_12, Pos::LD, eStageID::Blue},      // GrandFather_22
    {Sprite::spr02al2phopic23, Type::GrandFather, Page::_11_12, Pos::RU, eStageID::Blue},      // GrandFather_23
    {Sprite::spr02al2phopic24, Type::GrandFather, Page::_11_12, Pos::RD, eStageID::Blue},      // GrandFather_24
    {Sprite::spr02al2phopic25, Type::GrandFather, Page::_13_14, Pos::Left, eStageID::Blue},    // GrandFather_25
    {Sprite::spr02al2phopic26, Type::GrandFather, Page::_13_14, Pos::Right, eStageID::Fnl},    // GrandFather_26
};
// The 9 rows of Mago and the 26 of GrandFather make 35. The count is written by hand beside the
// enum, not derived from it, so a new picture needs three changes together: the enum value, the
// count, and a row at the matching position. A value added to the enum alone would pass this check
// and have no row.
static_assert(std::size(kAlbum) == kAlbumContentCount);

}  // namespace

// The index in this span is what links a code to its saved state, so a caller that filters or
// sorts the codes has to keep the original index with each.
std::span<const engine::EnumKey> Events() {
    return kEvents;
}

// The enum value is used directly as the index: GrandFather_01 is 9 and gives the tenth row, the
// first one of the second album. There is no range check, so a value made from a number must lie
// between 0 and 34.
const AlbumContentData& GetAlbumContent(AlbumContentID picture) {
    return kAlbum[static_cast<std::size_t>(picture)];
}

}  // namespace WorldMap::WorldMapCatalog
