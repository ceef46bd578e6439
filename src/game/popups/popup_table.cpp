#include "game/popups/popup_table.h"

#include <array>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_template.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"

namespace Popup {

namespace {

using Kind = PopupWindowManager::eKIND;
using enum kvatRsrc::RsrcTemplate::eID;
using Png = kvatRsrc::RsrcPng::eID;
using Anim = kvatRsrc::RsrcAnim::eID;

template <auto... kIds>
constexpr std::array kList = {kIds...};

struct Row {
    Kind first;
    Kind last;
    PopupData data;
};

constexpr Row kRows[] = {
    // The world map.
    {Kind::WORLDMAP_START_STAGE0, Kind::WORLDMAP_START_STAGE11, {prf1000pupwldstgin, eTYPE::BUTTON2}},
    {Kind::WORLDMAP_LOAD_STAGE0, Kind::WORLDMAP_LOAD_STAGE11, {prf1000pupwldstgin3, eTYPE::BUTTON3}},
    {Kind::WORLDMAP_LOAD_CHECK, Kind::WORLDMAP_LOAD_CHECK, {prf1000pupnotitle, eTYPE::BUTTON2}},
    {Kind::WORLDMAP_ALBUMBUTTON, Kind::WORLDMAP_ALBUMBUTTON, {prf1000pupgetalbum, eTYPE::OK}},
    {Kind::WORLDMAP_ADD_ALBUM, Kind::WORLDMAP_ADD_ALBUM, {prf1000pupgetalbum, eTYPE::OK, {}, kList<Png::spr1001mnu00>}},

    // Stages begin.
    {Kind::STAGE1_START, Kind::STAGE1_START, {prf1000pupstgstart, eTYPE::OK, kList<prf1000pupstgstartred>}},
    {Kind::STAGE2_START, Kind::STAGE2_START, {prf1000pupstgstart, eTYPE::OK, kList<prf1000pupstgstartwbl>}},
    {Kind::STAGE3_START, Kind::STAGE3_START, {prf1000pupstgstart, eTYPE::OK, kList<prf1000pupstgstartyel>}},
    {Kind::STAGE4_START, Kind::STAGE4_START, {prf1000pupstgstart, eTYPE::OK, kList<prf1000pupstgstartgre>}},
    {Kind::STAGE5_START, Kind::STAGE5_START, {prf1000pupstgstart, eTYPE::OK, kList<prf1000pupstgstartmgo>}},
    {Kind::STAGE7_START, Kind::STAGE8_START, {prf1000pupstgstart, eTYPE::OK, kList<prf1000pupstgstart7810>}},
    {Kind::STAGE9_START, Kind::STAGE9_START, {prf1000pupstgstart, eTYPE::OK, kList<prf1000pupstgstart09>}},
    {Kind::STAGE10_START, Kind::STAGE10_START, {prf1000pupstgstart, eTYPE::OK, kList<prf1000pupstgstart7810>}},
    {Kind::STAGE11_START, Kind::STAGE11_START, {prf1000pupstgstart, eTYPE::OK, kList<prf1000pupstgstart11>}},

    // Cats and what they can do.
    {Kind::USE_BELL, Kind::USE_BELL, {prf1000pupcatskill, eTYPE::OK, kList<prf1000pupcatskillredtut>}},
    {Kind::CAT_RED, Kind::CAT_RED, {prf1000pupcatskill, eTYPE::OK, kList<prf1000pupcatskillred>}},
    {Kind::CAT_SKYBLUE, Kind::CAT_SKYBLUE, {prf1000pupcatskill, eTYPE::OK, kList<prf1000pupcatskillwbl>}},
    {Kind::CAT_YERROW, Kind::CAT_YERROW, {prf1000pupcatskill, eTYPE::OK, kList<prf1000pupcatskillyel>}},
    {Kind::CAT_GREEN, Kind::CAT_GREEN, {prf1000pupcatskill, eTYPE::OK, kList<prf1000pupcatskillgre>}},
    {Kind::CAT_BLUE, Kind::CAT_BLUE, {prf1000pupcatskill, eTYPE::OK, kList<prf1000pupcatskillblu>}},

    {Kind::QUESTION_RESET, Kind::MOVIE_SKIP, {prf1000pupnotitle, eTYPE::BUTTON2}},

    // Consent.
    {Kind::TERM_FIRST, Kind::TERM_FIRST, {prf1000pupterms, eTYPE::BUTTON3}},
    {Kind::TERM_CONFIRM, Kind::TERM_CONFIRM, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::GDPR_COUNTRY, Kind::GDPR_COUNTRY, {prf1000pupgdpragecountry, eTYPE::GDPR}},
    {Kind::GDPR_COOKIE, Kind::GDPR_PERSONAL, {prf1000pupnotitle, eTYPE::BUTTON2}},

    // Big windows.
    {Kind::OPTION, Kind::OPTION, {prf1000pupbopt, eTYPE::OPTION}},
    {Kind::NEWS, Kind::NEWS, {prf1000pupbtpc, eTYPE::NEWS}},
    {Kind::HINT,
     Kind::HINT,
     {prf1000pupbhit, eTYPE::HINT, kList<prf1000pupbhnttxt, prf1000pupbhnttxtS, prf1000pupbhntimg, prf1000puphntimgzom>,
      kList<Png::spr1000hnt00, Png::spr0302hntimg00, Png::spr0303hntimg00, Png::spr0303hntimg01, Png::spr0303hntimg02,
            Png::spr0304hntimg00, Png::spr0304hntimg01, Png::spr0304hntimg02, Png::spr0305hntimg00,
            Png::spr0305hntimg01, Png::spr0305hntimg02, Png::spr0305hntimg03, Png::spr0306hntimg00,
            Png::spr0306hntimg01, Png::spr0326hntimg00, Png::spr0326hntimg01, Png::spr0326hntimg02,
            Png::spr0327hntimg00, Png::spr0327hntimg01, Png::spr0328hntimg00, Png::spr0328hntimg01,
            Png::spr0328hntimg02, Png::spr0329hntimg00, Png::spr0330hntimg00, Png::spr0330hntimg01,
            Png::spr0330hntimg02, Png::spr0331hntimg00, Png::spr0331hntimg01, Png::spr0331hntimg02>}},
    {Kind::HINT_ZOOM, Kind::HINT_ZOOM, {prf1000puphntimgzom, eTYPE::HINT_ZOOM}},

    // What the player gets.
    {Kind::REWARD_GALLERY_MEDAL, Kind::REWARD_GALLERY_MEDAL, {prf1000pupnotitle, eTYPE::BUTTON2}},
    {Kind::REWARD_3TIMES_MEDAL, Kind::REWARD_3TIMES_MEDAL, {prf1000pupcmquery, eTYPE::BUTTON2}},
    {Kind::GETMEDAL, Kind::GETMEDAL, {prf1000pupcmget, eTYPE::GETMEDAL}},
    {Kind::GET_CLOTH,
     Kind::GET_CLOTH,
     {prf1000pupgetcloth, eTYPE::OK, {}, kList<Png::spr1000shp00, Png::spr1000shp200>}},
    {Kind::GET_STAMP, Kind::GET_STAMP, {prf1000pupgetpost, eTYPE::GET_STAMP}},
    {Kind::GET_FOOD_NORMAL, Kind::GET_FOOD_WHITE, {prf1000pupgetfed, eTYPE::OK, {}, kList<Png::spr1000obj00>}},
    {Kind::GET_FOOD_RED_NUM, Kind::GET_FOOD_WHITE_NUM, {prf1000pupgetfeds, eTYPE::OK, {}, kList<Png::spr1000obj00>}},
    {Kind::GET_FOOD_NONE, Kind::GET_FOOD_NONE, {prf1000pupnotitle1, eTYPE::OK}},

    // The home room.
    {Kind::BAIT_BOWL,
     Kind::BAIT_BOWL,
     {prf0101fedcvs, eTYPE::BAIT_BAWL,
      kList<prf0101fedcombase, prf0101fedrsp, prf0101fedcomtabfls, prf0101fedselbtn, prf0101fedrsplistodr,
            prf0101fedrsplistodrrsp1, prf0101fedrsplistodrrsp2, prf0101fedrsplistodrrsp3, prf0101fedrsplistodrrsp4,
            prf0101fedstp>,
      kList<Png::spr1000obj00, Png::spr0101fed00, Png::spr0101fed200, Png::spr0101stp00, Png::spr0101stpicn00,
            Png::spr0101stpicn200>}},
    {Kind::BAIT_BOWL_TUTO1, Kind::BAIT_BOWL_TUTO4, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::BAIT_BOWL_TUTO5, Kind::BAIT_BOWL_TUTO5, {prf1000puptutfed, eTYPE::OK}},
    {Kind::STAMP_CARD,
     Kind::STAMP_CARD,
     {prf0101fedcvs, eTYPE::STAMP_CARD,
      kList<prf0101stpbase, prf0101stpgetrwd, prf0101stpgetrwdbox, prf0101stpgetrwdtrpbrz, prf0101stpgetrwdtrpsil,
            prf0101stpgetrwdtrpgld>,
      kList<Png::spr1000obj00, Png::spr0101stp00, Png::spr0101stpicn00, Png::spr0101stpicn200>,
      kList<Anim::ani0101stpimgstamp, Anim::ani0101stpgetrwdtrpbrz, Anim::ani0101stpgetrwdboxopn,
            Anim::ani0101stpgetrwdboxpop, Anim::ani1000effget>}},
    {Kind::DOOL_HOUSE_OPEN, Kind::DOOL_HOUSE_ANOUNCE, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::BACK_TO_HOME, Kind::BACK_TO_HOME2, {prf1000pupnotitle, eTYPE::BUTTON2}},
    {Kind::DETAIL_CLOCK, Kind::DETAIL_CLOCK, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::GACHA_ADS, Kind::GACHA_ADS_NEXT, {prf1000pupgcyusecm, eTYPE::GACHA}},
    {Kind::GACHA_MEDAL, Kind::GACHA_MEDAL_TUTO, {prf1000pupgcyusecoin, eTYPE::GACHA}},
    {Kind::GACHA_DETAIL_TUTO, Kind::GACHA_MEDAL_NONE, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::MEMO_CLEAR, Kind::MEMO_OVERWRITE, {prf1000pupnotitle, eTYPE::BUTTON2}},

    // Lessons.
    {Kind::STAGE_TUTO01, Kind::STAGE_TUTO01, {prf1000puptut01mov, eTYPE::OK}},
    {Kind::STAGE_TUTO02, Kind::STAGE_TUTO03, {prf1000pupcom1, eTYPE::OK}},
    {Kind::STAGE_TUTO04, Kind::STAGE_TUTO04, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::STAGE_TUTO05, Kind::STAGE_TUTO05, {prf1000puptut03put, eTYPE::OK}},
    {Kind::STAGE_TUTO06, Kind::STAGE_TUTO06, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::STAGE_TUTO07, Kind::STAGE_TUTO11, {prf1000pupcom1, eTYPE::OK}},
    {Kind::STAGE_TUTO12, Kind::STAGE_TUTO12, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::STAGE_TUTO13, Kind::STAGE_TUTO13, {prf1000pupcom1, eTYPE::OK}},
    {Kind::STAGE_TUTO14, Kind::STAGE_TUTO14, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::STAGE_TUTO15, Kind::STAGE_TUTO15, {prf1000pupcom1, eTYPE::OK}},
    {Kind::STAGE_TUTO16, Kind::STAGE_TUTO16, {prf1000puptut04que, eTYPE::OK}},
    {Kind::STAGE_TUTO17, Kind::STAGE_TUTO17, {prf1000puptut05reset, eTYPE::OK}},
    {Kind::STAGE_TUTE_BIGBUBBLE, Kind::STAGE_TUTE_BIGBUBBLE, {prf1000puptutreq, eTYPE::OK}},
    {Kind::STAGE_TUTO_IS_START, Kind::STAGE_TUTO_IS_START, {prf1000pupnotitlewblora, eTYPE::BUTTON2}},
    {Kind::STAGE_TUTO_IS_SKIP, Kind::STAGE_TUTO_IS_SKIP, {prf1000pupnotitle, eTYPE::BUTTON2}},
    {Kind::STAGE_TUTO_AFT_SEL_SKIP, Kind::STAGE06_CLEAR_NOTICE, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::STAGE_OWL_PARENT, Kind::STAGE_OWL_CHILD, {prf1000pupnotitle, eTYPE::BUTTON2}},

    // The outside.
    {Kind::REVIEW, Kind::REVIEW, {prf1000pupreview, eTYPE::BUTTON3}},
    {Kind::GET_FROM_TV, Kind::GET_FROM_TV, {prf1000pupcmquerytv1, eTYPE::BUTTON2}},
    {Kind::ERROR_NETWORK, Kind::ERROR_NETWORK, {prf1000pupnotitle, eTYPE::BUTTON2}},
    {Kind::REWARD_NOT_RECEIVE, Kind::REWARD_NOT_RECEIVE, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::GUIDE_DATA_TRANSFER, Kind::GUIDE_DATA_TRANSFER, {prf1000pupGuideTransfer, eTYPE::BUTTON2}},
    {Kind::DATA_TRANSFER_INPUTCODE, Kind::GUIDE_TUTORIALSTAGE, {prf1000pupnotitle1, eTYPE::OK}},
    {Kind::TRANSFER_INPUT, Kind::TRANSFER_INPUT, {prf1000pupTransferInput, eTYPE::BUTTON2}},
    {Kind::TRANSFER_RESULT_SUCC, Kind::TRANSFER_RESULT_MISS, {prf1000pupnotitle1, eTYPE::OK}},
};

}  // namespace

const PopupData* FindPopupData(Kind kind) {
    for (const Row& row : kRows) {
        if (row.first <= kind && kind <= row.last) {
            return &row.data;
        }
    }
    return nullptr;
}

}  // namespace Popup
