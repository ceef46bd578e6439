/*
 * Keeps one constant table of the items and answers questions about it. An id goes through kRows
 * to its row in kItems, and the row gives picture, sounds, uses and world; an id without a row
 * gets the first row, which stands for NONE. The list functions build on GetListItemID, which
 * walks the table from top to bottom and filters by world, so their results follow the table's
 * order. ResourceLoadAsync takes those lists and loads what a world's items show and play. The
 * table never changes, but SpriteToItemID also depends on what is loaded when it is called.
 */
#include "game/items/item_catalog.h"

#include <algorithm>
#include <array>

#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/picture/texture.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace Item::ItemCatalog {

namespace {

using Sprite = SpriteID;
using Wav = WavID;
using enum eItemID;
using enum eItemUseStage;

// The defaults of ItemSound: the mode NONE and the wav id -1. Rows that leave a sound out end up
// with the same values, since se_use and se_get start from these defaults too.
constexpr ItemSound kSilent;
// Pairs a sound with the mode AUTO, so that the item bar plays it along with what is heard for
// every item. No row of the table asks for SELF.
constexpr ItemSound Auto(WavID wav) {
    return {eItemPlaySE::AUTO, wav};
}

// Builds the row of a door piece: one use, the category Piece, the same sound of use for each of
// them and none for getting it. Only id, world and picture differ, so a change here reaches all
// the pieces at once. The type isn't given and stays Consumable.
constexpr ItemParams Piece(eItemID item, eItemUseStage stage, SpriteID picture) {
    return {item, stage, picture, Auto(Wav::snd1000sepceset), kSilent, 1, eItemCategory::Piece};
}

// Stays however often it is used.
constexpr ItemParams Lasting(eItemID item, eItemUseStage stage, SpriteID picture, ItemSound get = kSilent,
                             eItemType type = eItemType::Consumable) {
    // The -1 is what keeps the item: the inventory counts down only numbers above zero, so -1
    // stays -1 and never comes to the 0 that takes an item out. Asked to remove it, the inventory
    // still does. Of the calls below only Red_BELL passes a type of its own; the others stay
    // Consumable.
    return {item, stage, picture, kSilent, get, -1, eItemCategory::Normal, type};
}

// World and picture; the sound of using it, the sound of getting it. The order counts: lists follow it.
constexpr ItemParams kItems[] = {
    {},
    {Tut_BROOM, stTut, Sprite::spr0310itmbroom},
    {Red_APPLE, stRed, Sprite::spr0300itmapple},
    {Red_BUN, stRed, Sprite::spr0302itmbun},
    {Red_CHEESE, stRed, Sprite::spr0302itmcheese},
    {Red_LETTUCE, stRed, Sprite::spr0302itmlettuce},
    {Red_BTN_PAD, stRed, Sprite::spr0302itmpad, Auto(Wav::snd0302sebrdbtnset)},
    {Red_TOMATO, stRed, Sprite::spr0302itmtomato, kSilent, Auto(Wav::snd0302segettmt)},
    {Wbl_AQUASCOPE, stWbl, Sprite::spr0303itmscpdef, Auto(Wav::snd0303sescpuse)},
    {Wbl_HINT_B, stWbl, Sprite::spr0303itmhintB},
    {Wbl_HINT_C, stWbl, Sprite::spr0303itmhintC},
    {Wbl_SHELL_A, stWbl, Sprite::spr0303itmshellA},
    {Wbl_SHELL_B, stWbl, Sprite::spr0303itmshellB},
    {Wbl_BRIDGE_KEY, stWbl, Sprite::spr0303itmkeybridge},
    {Yel_HANDLE, stYel, Sprite::spr0304itmhandle, kSilent, Auto(Wav::snd0304segethandle)},
    {Yel_PANEL_FNS, stYel, Sprite::spr0304itmpnlfns, kSilent, Auto(Wav::snd1000secompzlset)},
    {Yel_PANEL_CAF, stYel, Sprite::spr0304itmpnlcafe, kSilent, Auto(Wav::snd1000secompzlset)},
    {Yel_PANEL_TRI, stYel, Sprite::spr0304itmpnlbirdnest, kSilent, Auto(Wav::snd1000secompzlset)},
    {Yel_BOARD, stYel, Sprite::spr0304itmscrap, Auto(Wav::snd0304seusescrap), Auto(Wav::snd0304seusescrap)},
    {Yel_KEY_A, stYel, Sprite::spr0304itmkeygai, Auto(Wav::snd0304sehspkeyset), Auto(Wav::snd1000segetkeyA)},
    {Yel_KEY_C, stYel, Sprite::spr0304itmkeytri, Auto(Wav::snd0304sehspkeyset), Auto(Wav::snd1000segetkeyA)},
    {Yel_KEY_D, stYel, Sprite::spr0304itmkeyfns, Auto(Wav::snd0304sehspkeyset), Auto(Wav::snd1000segetkeyA)},
    {Yel_ACORN, stYel, Sprite::spr0304itmacorn},
    {Grn_PAWBTN_A, stGrn, Sprite::spr0305itmpawAB, Auto(Wav::snd0305sepawfit)},
    {Grn_PAWBTN_B, stGrn, Sprite::spr0305itmpawAB, Auto(Wav::snd0305sepawfit)},
    {Grn_PAWBTN_C, stGrn, Sprite::spr0305itmpawCD, Auto(Wav::snd0305sepawfit)},
    {Grn_PAWBTN_D, stGrn, Sprite::spr0305itmpawCD, Auto(Wav::snd0305sepawfit)},
    {Grn_BANANA, stGrn, Sprite::spr0305itmbanana},
    {Grn_MANGO, stGrn, Sprite::spr0305itmmango},
    {Grn_TICKET, stGrn, Sprite::spr0305itmticket},
    {Grn_BIRDBTN_A, stGrn, Sprite::spr0305itmbird, Auto(Wav::snd0306sedrwswitch)},
    {Grn_BIRDBTN_B, stGrn, Sprite::spr0305itmbird, Auto(Wav::snd0306sedrwswitch)},
    {Grn_BIRDBTN_C, stGrn, Sprite::spr0305itmbird, Auto(Wav::snd0306sedrwswitch)},
    {Grn_ELEPARTS_LA, stGrn, Sprite::spr0305itmeleLAflo},
    {Grn_ELEPARTS_LB, stGrn, Sprite::spr0305itmeleLBstr},
    {Grn_ELEPARTS_RA, stGrn, Sprite::spr0305itmeleRAsqu},
    {Grn_ELEPARTS_RB, stGrn, Sprite::spr0305itmeleRBtri01},
    {Grn_ELEPARTS_RC, stGrn, Sprite::spr0305itmeleRCtri02},
    {Grn_FRAME_LB, stGrn, Sprite::spr0305itmfrmLB},
    {Grn_FRAME_LT, stGrn, Sprite::spr0305itmfrmLT},
    {Grn_FRAME_RB, stGrn, Sprite::spr0305itmfrmRB},
    {Grn_FRAME_RT, stGrn, Sprite::spr0305itmfrmRT},
    {Grn_MONKEY, stGrn, Sprite::spr0305itmmkyjr},
    {Mgo_KEY_A, stMgo, Sprite::spr0306itmkeywal, kSilent, Auto(Wav::snd1000segetkeyB)},
    {Mgo_KEY_B, stMgo, Sprite::spr0306itmkeywal, kSilent, Auto(Wav::snd1000segetkeyB)},
    {Mgo_KEY_C, stMgo, Sprite::spr0306itmkeywal, kSilent, Auto(Wav::snd1000segetkeyA)},
    {Mgo_SCISSORS, stMgo, Sprite::spr0306itmscissors},
    {Mgo_SWGBUTTON, stMgo, Sprite::spr0306itmbtnswg, Auto(Wav::snd0306seswgsetbox)},
    {Mgo_SWGKEY, stMgo, Sprite::spr0306itmkeyswg, Auto(Wav::snd0306seswgsetbox)},
    {Mgo_Lens, stMgo, Sprite::spr0306itmlens, Auto(Wav::snd0306secmrfitlens), Auto(Wav::snd0305sesdwsel)},
    {Mgo_PHOTO_A, stMgo, Sprite::spr0306itmphoA, kSilent, Auto(Wav::snd0306sephoget)},
    {Mgo_PHOTO_B, stMgo, Sprite::spr0306itmphoB, kSilent, Auto(Wav::snd0306sephoget)},
    {Mgo_PHOTO_C, stMgo, Sprite::spr0306itmphoC, kSilent, Auto(Wav::snd0306sephoget)},
    {Mgo_PHOTO_D, stMgo, Sprite::spr0306itmphoD, kSilent, Auto(Wav::snd0306sephoget)},
    {Mgo_APPLE, stMgo, Sprite::spr0300itmapple},
    {Blu_CARD_KEY_A, stBlu, Sprite::spr0326itmcardkey},
    {Blu_CARD_KEY_B, stBlu, Sprite::spr0326itmcardkey},
    {Blu_CARD_KEY_C, stBlu, Sprite::spr0326itmcardkey},
    {Blu_CARD_KEY_D, stBlu, Sprite::spr0326itmcardkey},
    {Blu_BATTERY, stBlu, Sprite::spr0326itmbattery, Auto(Wav::snd0326sebatteryset)},
    {Blu_LEVER_A, stBlu, Sprite::spr0326itmlevA},
    {Blu_LEVER_B, stBlu, Sprite::spr0326itmlevB},
    {Blu_LEVER_C, stBlu, Sprite::spr0326itmlevC},
    {Blu_CODE, stBlu, Sprite::spr0326itmcords, Auto(Wav::snd0306secloswitch)},
    {Blu_ROPE, stBlu, Sprite::spr0326itmrope},
    {Blu_SCOOP, stBlu, Sprite::spr0326itmscoop},
    {Cld_CDL_PRT, stCld, Sprite::spr0327itmprtcdl, Auto(Wav::snd0304sehspkeyset)},
    {Cld_GPH_PRT, stCld, Sprite::spr0327itmprtgph, Auto(Wav::snd0305sefrmopn)},
    {Cld_PHOTO, stCld, Sprite::spr0327itmphoto},
    {Cld_FLOWER_RED, stCld, Sprite::spr0327itmflored, Auto(Wav::snd0302segettmt)},
    {Cld_FLOWER_ORA, stCld, Sprite::spr0327itmfloora, Auto(Wav::snd0302segettmt)},
    {Cld_FLOWER_BLU, stCld, Sprite::spr0327itmfloblu, Auto(Wav::snd0302segettmt)},
    {Cld_FLOWER_WHI, stCld, Sprite::spr0327itmflowhi, Auto(Wav::snd0302segettmt)},
    {Cld_FLOWER_GRE, stCld, Sprite::spr0327itmflogre, Auto(Wav::snd0302segettmt)},
    {Cld_FLOWER_PUR, stCld, Sprite::spr0327itmflopur, Auto(Wav::snd0302segettmt)},
    {Cld_BIRD_BTN, stCld, Sprite::spr0327itmbtnftr},
    {Cld_GRAPE, stCld, Sprite::spr0327itmgrape, kSilent, Auto(Wav::snd0302segettmt)},
    {Cld_DRIVER, stCld, Sprite::spr0327itmsdriver, Auto(Wav::snd0306seswgswitch)},
    {Cld_CAKE, stCld, Sprite::spr0327itmcake, Auto(Wav::snd1000seitmmoves)},
    {Cld_CAP, stCld, Sprite::spr0327itmcap, Auto(Wav::snd0304sehspkeyset)},
    {Cld_STICK_A, stCld, Sprite::spr0327itmstick, Auto(Wav::snd0305sefrmunlock)},
    {Cld_STICK_B, stCld, Sprite::spr0327itmstick, Auto(Wav::snd0305sefrmunlock)},
    {Cld_CDL_OFF, stCld, Sprite::spr0327itmcdloff},
    {Cld_RECORD, stCld, Sprite::spr0327itmrecord, Auto(Wav::snd0327sercdchange)},
    {Cld_HANDLE, stCld, Sprite::spr0327itmhandle, Auto(Wav::snd0302sebrddevopen)},
    {Cld_CSCREW, stCld, Sprite::spr0327itmcscrew},
    {Yng_Oar, stYng, Sprite::spr0328itmoars},
    {Yng_Rabbit, stYng, Sprite::spr0328itmrbtcld},
    {Yng_Gear, stYng, Sprite::spr0328itmgear},
    {Yng_WoodsCard, stYng, Sprite::spr0328itmcrdwod, Auto(Wav::snd0302seaplcovmove)},
    {Yng_IronCard, stYng, Sprite::spr0328itmcrdirn, Auto(Wav::snd0328secrdirn)},
    {Yng_StoneCard, stYng, Sprite::spr0328itmcrdstn, Auto(Wav::snd0328secrdstn)},
    {Yng_PadLockKey, stYng, Sprite::spr0328itmkey},
    {Yng_GateHandle, stYng, Sprite::spr0328itmhdlslu},
    {Yng_GateLever, stYng, Sprite::spr0328itmlvrslu},
    {Yng_Umbrella, stYng, Sprite::spr0328itmumbrella},
    {Yng_Camera, stYng, Sprite::spr0328itmcamera},
    {Yng_Popcorn, stYng, Sprite::spr0328itmpopcorn},
    {Yng_Lever, stYng, Sprite::spr0328itmlvrswi},
    {Yng_Jewelry, stYng, Sprite::spr0328itmgem},
    {Adu_BabyRattle, stAdu, Sprite::spr0329itmgrgr},
    {Adu_Marble, stAdu, Sprite::spr0329itmmarble},
    {Old_KeyPhoneBox, stOld, Sprite::spr0330itmkeyphone},
    {Old_Bag, stOld, Sprite::spr0330itmbag},
    {Old_PlateA, stOld, Sprite::spr0330itmplaA},
    {Old_PlateB, stOld, Sprite::spr0330itmplaB},
    {Old_PlateC, stOld, Sprite::spr0330itmplaC},
    {Old_PlateD, stOld, Sprite::spr0330itmplaD},
    {Old_StickParts, stOld, Sprite::spr0330itmstickpart},
    {Old_SilverCoin, stOld, Sprite::spr0330itmsilver},
    {Old_KeyA, stOld, Sprite::spr0330itmkey1, Auto(Wav::snd0330semoonkeyset)},
    {Old_KeyB, stOld, Sprite::spr0330itmkey1, Auto(Wav::snd0330semoonkeyset)},
    {Old_KeyC, stOld, Sprite::spr0330itmkey1, Auto(Wav::snd0330semoonkeyset)},
    {Old_KeyD, stOld, Sprite::spr0330itmkey1, Auto(Wav::snd0330semoonkeyset)},
    {Old_KeyE, stOld, Sprite::spr0330itmkey2, Auto(Wav::snd0330semoonkeyset)},
    {Old_KeyF, stOld, Sprite::spr0330itmkey2, Auto(Wav::snd0330semoonkeyset)},
    {Fnl_KeyA, stFnl, Sprite::spr0331itmkeyA},
    {Fnl_KeyB, stFnl, Sprite::spr0331itmkeyB},
    {Fnl_KeyC, stFnl, Sprite::spr0331itmkeyC},
    {Fnl_BeeHivePanel, stFnl, Sprite::spr0331itmbeepnl},
    {Fnl_RingLockButton, stFnl, Sprite::spr0331itmbtnrlock},
    {Fnl_EmblemA, stFnl, Sprite::spr0331itmembA},
    {Fnl_EmblemB, stFnl, Sprite::spr0331itmembB},
    {Fnl_CatBellRed, stFnl, Sprite::spr0302itmbellRed},
    {Fnl_CatBellWbl, stFnl, Sprite::spr0303itmbellwbl},
    {Fnl_CatBellYel, stFnl, Sprite::spr0304itmbellyel},
    {Fnl_CatBellGrn, stFnl, Sprite::spr0305itmbellgre},
    {Fnl_CatBellBlu, stFnl, Sprite::spr0326itmbellblu},
    {Fnl_AlbumPhotos, stFnl, Sprite::spr0331itmphoalb},
    {Fnl_Lure, stFnl, Sprite::spr0331itmlure},
    {Fnl_RingLock, stFnl, Sprite::spr0331itmrlock},
    {Fnl_Scissors, stFnl, Sprite::spr0331itmsnips},
    {Fnl_LastPhoto, stFnl, Sprite::spr0331itmpholst},
    {Fnl_Button, stFnl, Sprite::spr0331itmbtn},
    {Fnl_Eraser, stFnl, Sprite::spr0331itmeraser},
    Lasting(Red_BELL, stRed, Sprite::spr0302itmbellRed, Auto(Wav::snd1000sestereogetbell), eItemType::NonConsumable),
    Lasting(Wbl_BELL, stWbl, Sprite::spr0303itmbellwbl, Auto(Wav::snd1000sestereogetbell)),
    Lasting(Yel_BELL, stYel, Sprite::spr0304itmbellyel, Auto(Wav::snd1000sestereogetbell)),
    Lasting(Grn_BELL, stGrn, Sprite::spr0305itmbellgre, Auto(Wav::snd1000sestereogetbell)),
    Lasting(Blu_BELL, stBlu, Sprite::spr0326itmbellblu, Auto(Wav::snd1000sestereogetbell)),
    Lasting(Cld_WCAN, stCld, Sprite::spr0327itmwcan),
    Lasting(Cld_WCAN_WATER, stCld, Sprite::spr0327itmwcanw),
    Lasting(Cld_CDL_FIR, stCld, Sprite::spr0327itmcdlfir),
    Lasting(Old_RedCard, stOld, Sprite::spr0330itmredcard),
    Piece(Tut_PIECE_A, stTut, Sprite::spr0310itmpceA),
    Piece(Tut_PIECE_B, stTut, Sprite::spr0310itmpceB),
    Piece(Tut_PIECE_C, stTut, Sprite::spr0310itmpceC),
    Piece(Tut_PIECE_D, stTut, Sprite::spr0310itmpceD),
    Piece(Red_PIECE_A, stRed, Sprite::spr0302itmpceA),
    Piece(Red_PIECE_B, stRed, Sprite::spr0302itmpceB),
    Piece(Red_PIECE_C, stRed, Sprite::spr0302itmpceC),
    Piece(Red_PIECE_D, stRed, Sprite::spr0302itmpceD),
    Piece(Wbl_PIECE_A, stWbl, Sprite::spr0303itmpceA),
    Piece(Wbl_PIECE_B, stWbl, Sprite::spr0303itmpceB),
    Piece(Wbl_PIECE_C, stWbl, Sprite::spr0303itmpceC),
    Piece(Wbl_PIECE_D, stWbl, Sprite::spr0303itmpceD),
    Piece(Yel_PIECE_A, stYel, Sprite::spr0304itmpceA),
    Piece(Yel_PIECE_B, stYel, Sprite::spr0304itmpceB),
    Piece(Yel_PIECE_C, stYel, Sprite::spr0304itmpceC),
    Piece(Yel_PIECE_D, stYel, Sprite::spr0304itmpceD),
    Piece(Grn_PIECE_A, stGrn, Sprite::spr0305itmpceA),
    Piece(Grn_PIECE_B, stGrn, Sprite::spr0305itmpceB),
    Piece(Grn_PIECE_C, stGrn, Sprite::spr0305itmpceC),
    Piece(Grn_PIECE_D, stGrn, Sprite::spr0305itmpceD),
    Piece(Mgo_PIECE_A, stMgo, Sprite::spr0306itmpceA),
    Piece(Mgo_PIECE_B, stMgo, Sprite::spr0306itmpceB),
    Piece(Mgo_PIECE_C, stMgo, Sprite::spr0306itmpceC),
    Piece(Mgo_PIECE_D, stMgo, Sprite::spr0306itmpceD),
    Piece(Blu_PIECE_A, stBlu, Sprite::spr0326itmpceA),
    Piece(Blu_PIECE_B, stBlu, Sprite::spr0326itmpceB),
    Piece(Blu_PIECE_C, stBlu, Sprite::spr0326itmpceC),
    Piece(Blu_PIECE_D, stBlu, Sprite::spr0326itmpceD),
    Piece(Cld_PIECE_A, stCld, Sprite::spr0327itmpceA),
    Piece(Cld_PIECE_B, stCld, Sprite::spr0327itmpceB),
    Piece(Cld_PIECE_C, stCld, Sprite::spr0327itmpceC),
    Piece(Cld_PIECE_D, stCld, Sprite::spr0327itmpceD),
    Piece(Yng_PIECE_A, stYng, Sprite::spr0328itmpceA),
    Piece(Yng_PIECE_B, stYng, Sprite::spr0328itmpceB),
    Piece(Yng_PIECE_C, stYng, Sprite::spr0328itmpceC),
    Piece(Yng_PIECE_D, stYng, Sprite::spr0328itmpceD),
    Piece(Old_PIECE_A, stOld, Sprite::spr0330itmpceA),
    Piece(Old_PIECE_B, stOld, Sprite::spr0330itmpceB),
    Piece(Old_PIECE_C, stOld, Sprite::spr0330itmpceC),
    Piece(Old_PIECE_D, stOld, Sprite::spr0330itmpceD),
    Piece(Fnl_PIECE_A, stFnl, Sprite::spr0331itmpceA),
    Piece(Fnl_PIECE_B, stFnl, Sprite::spr0331itmpceB),
    Piece(Fnl_PIECE_C, stFnl, Sprite::spr0331itmpceC),
    Piece(Fnl_PIECE_D, stFnl, Sprite::spr0331itmpceD),
};

// By id, the place of an item's row; ids without a row lead to that of NONE.
constexpr auto kRows = [] {
    // The highest id sets the length of the index, whatever row it stands in. The projection
    // compares rows by item_id alone, and the compiler works it all out, so a new item with a
    // higher id needs no change here.
    constexpr eItemID kLast = std::ranges::max(kItems, {}, &ItemParams::item_id).item_id;
    // One place more than the highest id, since id 0 needs one too: a highest id of 5 would make 6
    // places. The braces fill them with 0, and row 0 is the empty row, so gaps in the ids lead to
    // NONE without a case of their own. The empty row must therefore stay first.
    std::array<std::uint16_t, static_cast<std::size_t>(kLast) + 1> rows{};
    for (std::size_t row = 0; row < std::size(kItems); ++row) {
        // An id belongs in the table once. If it stood there twice, the later row would overwrite
        // the earlier one here and GetItemParams would know only that, while the lists would name
        // the id twice. A row's number has to fit in 16 bits.
        rows[static_cast<std::size_t>(kItems[row].item_id)] = static_cast<std::uint16_t>(row);
    }
    return rows;
}();

// All lets each row pass, the empty one too. None fits only the empty row, whose world is the
// default, and stCmn fits no row as the table stands.
bool IsOf(const ItemParams& item, eItemUseStage stage) {
    return stage == All || item.useStage == stage;
}

// Keeps the order of first appearance and drops NONE, so a loader gets neither repeats nor an id
// that names nothing. It serves pictures and sounds alike. The list is searched for each new id,
// so the cost grows with its length.
template <class ID>
void AddOnce(std::vector<ID>& list, ID id) {
    if (id != ID::NONE && !engine::Contains(list, id)) {
        list.push_back(id);
    }
}

// The sound of use comes first, then that of getting, and play_se has no say in it. Yel_BOARD has
// snd0304seusescrap for both: the second call finds it in the list and adds nothing.
void AddSounds(std::vector<WavID>& list, const ItemParams& item) {
    AddOnce(list, item.se_use.wav_id);
    AddOnce(list, item.se_get.wav_id);
}

}  // namespace

// Two steps lead to the row: the id picks a place in kRows, and that place holds the row's number
// in kItems. The reference points into the constant table, so a caller may keep it.
const ItemParams& GetItemParams(eItemID item_id) {
    // The cast turns a negative id into a huge number, so the one comparison below catches ids on
    // both sides of the range and sends them to row 0.
    const auto id = static_cast<std::size_t>(item_id);
    return kItems[id < kRows.size() ? kRows[id] : 0];
}

SpriteID GetSpriteID(eItemID item_id) {
    return GetItemParams(item_id).sprite_id;
}

// Goes from the sprite to its GUID and from there to the asset that holds it. When the key doesn't
// name a PNG, As has no value and the answer is NONE, which GetListItemPng leaves out.
PngID GetItemPng(eItemID target) {
    const engine::EnumKey file = kvatRsrc::FindAsset(kvatRsrc::RsrcSprite::GetGuid(GetSpriteID(target)));
    return file.As<PngID>().value_or(PngID::NONE);
}

// A name can be a proper eItemID and still have no row. The detour through GetItemParams turns
// such an id into NONE, so the answer is an id that the table has.
eItemID NameToItemID(std::string_view name) {
    const std::optional<eItemID> id = engine::ValueOf<eItemID>(name);
    return id ? GetItemParams(*id).item_id : eItemID::NONE;
}

// Compares names, not pointers, so two sprite objects with the same name count as the same
// picture.
eItemID SpriteToItemID(const engine::Sprite* sprite) {
    eItemID found = eItemID::NONE;
    // There is no early exit: items may share a picture, and the last row that fits wins. With the
    // pictures loaded, spr0300itmapple gives Mgo_APPLE rather than Red_APPLE, and
    // spr0302itmbellRed gives Red_BELL, whose row comes after that of Fnl_CatBellRed. Moving rows
    // can change these answers.
    for (const ItemParams& item : kItems) {
        const engine::SpritePtr picture = kvatMiddle::ResourceManager::GetLoadedResource(item.sprite_id);
        // A picture that comes back as null is passed over. A null sprite fits no row, and the
        // answer stays NONE.
        if (sprite != nullptr && picture != nullptr && picture->name() == sprite->name()) {
            found = item.item_id;
        }
    }
    return found;
}

// For stRed this gives Red_APPLE to Red_TOMATO, then Red_BELL, then Red_PIECE_A to Red_PIECE_D,
// eleven ids in all: the table has the ordinary items first, then the lasting ones, then the
// pieces.
std::vector<eItemID> GetListItemID(eItemUseStage target) {
    std::vector<eItemID> list;
    for (const ItemParams& item : kItems) {
        if (IsOf(item, target)) {
            list.push_back(item.item_id);
        }
    }
    return list;
}

// One name for each id and nothing left out, so a name has the same index as its id in
// GetListItemID for the same target.
std::vector<std::string_view> GetListItemName(eItemUseStage target) {
    std::vector<std::string_view> names;
    for (const eItemID item : GetListItemID(target)) {
        names.push_back(engine::NameOf(item));
    }
    return names;
}

// Can be shorter than the list of items, so its indices don't match theirs. Mgo_KEY_A, Mgo_KEY_B
// and Mgo_KEY_C share one sprite, for example, and add one texture at most.
std::vector<PngID> GetListItemPng(eItemUseStage target) {
    std::vector<PngID> list;
    for (const eItemID item : GetListItemID(target)) {
        AddOnce(list, GetItemPng(item));
    }
    return list;
}

// Holds the sounds of getting an item as well as those of using it. The four pieces of stTut share
// snd1000sepceset, which is listed once.
std::vector<WavID> GetListItemUseWav(eItemUseStage target) {
    std::vector<WavID> list;
    for (const eItemID item : GetListItemID(target)) {
        AddSounds(list, GetItemParams(item));
    }
    return list;
}

// The same for a single item, two sounds at most: Mgo_Lens gives snd0306secmrfitlens for its use
// and then snd0305sesdwsel for getting it.
std::vector<WavID> GetListItemUseWav(eItemID target) {
    std::vector<WavID> list;
    AddSounds(list, GetItemParams(target));
    return list;
}

// Works through pictures and then sounds, one at a time: each co_await holds back the next request
// until the one before has come back. The target is taken by value, so the coroutine has its own
// copy across the waits.
engine::Task<> ResourceLoadAsync(eItemUseStage target) {
    // The list is a temporary, but the loop keeps it alive until its end, across the waits too,
    // because it lives in the coroutine's frame.
    for (const PngID picture : GetListItemPng(target)) {
        co_await kvatMiddle::ResourceManager::ReqLoadResourceAsync(picture);
    }
    for (const WavID sound : GetListItemUseWav(target)) {
        co_await kvatMiddle::ResourceManager::ReqLoadResourceAsync(sound);
    }
}

// Plays what the row names without looking at play_se, so a caller that minds the mode has to
// check it first. For an item without a sound of use, the default id of -1 is handed on.
void PlayUseSE(eItemID item_id) {
    SoundManager::PlaySE(GetItemParams(item_id).se_use.wav_id, false);
}

// Like PlayUseSE, but with the other sound of the row: Red_TOMATO has only this one, Red_BTN_PAD
// only that of use.
void PlayGetSE(eItemID item_id) {
    SoundManager::PlaySE(GetItemParams(item_id).se_get.wav_id, false);
}

}  // namespace Item::ItemCatalog
