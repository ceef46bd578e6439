#include "game/popups/windows/popup_window_ok.h"

#include <array>

#include "catalogue/rsrc_sprite.h"
#include "engine/base/lists.h"
#include "engine/run/clock.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/popups/windows/setup_data.h"

namespace Popup {

using kvatRsrc::RsrcSprite::eID;

namespace {

using enum PopupWindowManager::eKIND;
using enum PopupWindow::StringCode;

struct Message {
    PopupWindow::eKIND kind;
    std::optional<PopupWindow::StringCode> title;
    std::optional<PopupWindow::StringCode> text;
};
constexpr std::nullopt_t kNone = std::nullopt;

constexpr Message kMessages[] = {
    {WORLDMAP_ALBUMBUTTON, kNone, WorldmapGetAlbum},
    {WORLDMAP_ADD_ALBUM, kNone, WorldmapGetAlbum},
    {STAGE1_START, kNone, StageEscape},
    {STAGE2_START, kNone, StageEscape},
    {STAGE3_START, kNone, StageEscape},
    {STAGE4_START, kNone, StageEscape},
    {STAGE5_START, kNone, StageEscape},
    {STAGE7_START, kNone, StageEscapePiece},
    {STAGE8_START, kNone, StageEscapePiece},
    {STAGE9_START, kNone, StageSendItem},
    {STAGE10_START, kNone, StageEscapePiece},
    {STAGE11_START, kNone, StageEscape},
    {USE_BELL, StageUseBell, kNone},
    {CAT_RED, StageAddCat, kNone},
    {CAT_SKYBLUE, StageAddCat, kNone},
    {CAT_YERROW, StageAddCat, kNone},
    {CAT_GREEN, StageAddCat, kNone},
    {CAT_BLUE, StageAddCat, kNone},
    {TERM_CONFIRM, kNone, AgreeTermsOfUseNotAgreeMsg},
    {GET_CLOTH, StageGetCloth, kNone},
    {GET_FOOD_NORMAL, HomeGalleryGet, WorldmapGetBait},
    {GET_FOOD_RED, HomeGalleryGet, WorldmapGetBait},
    {GET_FOOD_YERROW, HomeGalleryGet, WorldmapGetBait},
    {GET_FOOD_BLUE, HomeGalleryGet, WorldmapGetBait},
    {GET_FOOD_WHITE, HomeGalleryGet, WorldmapGetBait},
    {GET_FOOD_RED_NUM, HomeGalleryGet, WorldmapGetBait},
    {GET_FOOD_YERROW_NUM, HomeGalleryGet, WorldmapGetBait},
    {GET_FOOD_BLUE_NUM, HomeGalleryGet, WorldmapGetBait},
    {GET_FOOD_WHITE_NUM, HomeGalleryGet, WorldmapGetBait},
    {GET_FOOD_NONE, kNone, WorldmapNotGetEsa},
    {BAIT_BOWL_TUTO1, kNone, BaitTuto00},
    {BAIT_BOWL_TUTO2, kNone, BaitTuto01},
    {BAIT_BOWL_TUTO3, kNone, BaitTuto02},
    {BAIT_BOWL_TUTO4, kNone, BaitTuto03},
    {BAIT_BOWL_TUTO5, kNone, BaitTuto04},
    {DOOL_HOUSE_OPEN, kNone, HomeDollTuto00},
    {DOOL_HOUSE_DETAIL, kNone, HomeDollTuto01},
    {DOOL_HOUSE_ANOUNCE, kNone, HomeDollAnounce},
    {DETAIL_CLOCK, kNone, HomeClockTuto00},
    {GACHA_DETAIL_TUTO, kNone, GachaTuto00},
    {GACHA_MEDAL_NONE, kNone, GachaNoMedal},
    {STAGE_TUTO01, Stage0TutoTitle00, Stage0Tuto00},
    {STAGE_TUTO02, Stage0TutoTitle01, Stage0Tuto01},
    {STAGE_TUTO03, Stage0TutoTitle02, Stage0Tuto02},
    {STAGE_TUTO04, kNone, Stage0Tuto03},
    {STAGE_TUTO05, kNone, Stage0Tuto04},
    {STAGE_TUTO06, kNone, Stage0Tuto05},
    {STAGE_TUTO07, Stage0TutoTitle06, Stage0Tuto06},
    {STAGE_TUTO08, Stage0TutoTitle08, Stage0Tuto07},
    {STAGE_TUTO09, Stage0TutoTitle08, Stage0Tuto08},
    {STAGE_TUTO10, Stage0TutoTitle06, Stage0Tuto09},
    {STAGE_TUTO11, Stage0TutoTitle14, Stage0Tuto10},
    {STAGE_TUTO12, kNone, Stage0Tuto11},
    {STAGE_TUTO13, Stage0TutoTitle12, Stage0Tuto12},
    {STAGE_TUTO14, kNone, Stage0Tuto13},
    {STAGE_TUTO15, Stage0TutoTitle14, Stage0Tuto14},
    {STAGE_TUTO16, Stage0TutoTitle14, Stage0Tuto15},
    {STAGE_TUTO17, Stage0TutoTitle14, Stage0Tuto16},
    {STAGE_TUTE_BIGBUBBLE, StageBigBubble, kNone},
    {REWARD_NOT_RECEIVE, kNone, NetworkErrRewardErr},
    {STAGE_TUTO_AFT_SEL_SKIP, kNone, Stage0TutoAftSetSkip},
    {STAGE05_CLEAR_NOTICE, kNone, NoticeClearStage05},
    {STAGE06_CLEAR_NOTICE, kNone, NoticeClearStage06},
    {DATA_TRANSFER_INPUTCODE, kNone, For2ndDataTransferInputCode},
    {DATA_TRANSFER_INFOMATION, kNone, For2ndDataTransferAnnounce1st},
    {GUIDE_TUTORIALSTAGE, kNone, For2ndTutorialMsg},
    {TRANSFER_RESULT_SUCC, kNone, For2ndDataTransfer_truetext},
    {TRANSFER_RESULT_MISS, kNone, For2ndDataTransfer_misstext},
};

// Red, yellow, blue, white: as the kinds of popups follow each other.
constexpr std::array kFood = {eID::spr1000objfedred, eID::spr1000objfedyel, eID::spr1000objfedblu,
                              eID::spr1000objfedwhi};

constexpr std::array kCostumes = {eID::spr1000shpbagicnclo01def, eID::spr1000shpbagicnclo02ptp,
                                  eID::spr1000shpbagicnclo03cal, eID::spr1000shpbagicnclo04gtc,
                                  eID::spr1000shpbagicnclo05kmn, eID::spr1000shpbagicnclo06shp};

eID FoodOf(PopupWindow::eKIND kind, PopupWindow::eKIND first) {
    return kFood[static_cast<std::size_t>(kind) - static_cast<std::size_t>(first)];
}

eID PictureOf(const GetClothSetupData* cloth) {
    const auto costume = cloth != nullptr ? static_cast<std::size_t>(cloth->m_eCostumeID) : kCostumes.size();
    return costume < kCostumes.size() ? kCostumes[costume] : eID::spr1000shpbagicnclo00img;
}

}  // namespace

void PopupWindowOK::Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    SetAnswer({"prf_10_00_pup_btn_ora", eRESULT::OK, &PlaySE_OK, CommonOK});
    const auto* message = engine::FindIn(kMessages, kind, &Message::kind);
    if (message == nullptr) {
        return;
    }
    SetText("prf_10_00_pup_title", message->title);
    SetText("prf_10_00_pup_text", message->text);
    ShowPicture();
}

void PopupWindowOK::ShowPicture() {
    if (!m_AddTemplateList.empty()) {
        AddPart(m_AddTemplateList.front(), FindPart("prf_10_00_pup_base"));
    }
    if (m_eKind == WORLDMAP_ADD_ALBUM) {
        SetSprite("prf_10_00_pup_img", eID::spr1001mnualbum2);
    } else if (m_eKind == GET_CLOTH) {
        SetSprite("cloth", PictureOf(dynamic_cast<const GetClothSetupData*>(m_SetupData.get())));
    } else if (m_eKind >= GET_FOOD_RED && m_eKind <= GET_FOOD_WHITE) {
        SetSprite("prf_10_00_pup_img", FoodOf(m_eKind, GET_FOOD_RED));
    } else if (m_eKind >= GET_FOOD_RED_NUM && m_eKind <= GET_FOOD_WHITE_NUM) {
        SetSprite("fed", FoodOf(m_eKind, GET_FOOD_RED_NUM));
        const auto* food = dynamic_cast<const GetFadsSetupData*>(m_SetupData.get());
        SetNumber("count", food != nullptr ? food->m_FedNum : 0);
    }
}

void PopupWindowNoButton::Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    if (const auto* message = engine::FindIn(kMessages, kind, &Message::kind)) {
        SetText("prf_10_00_pup_text", message->text);
    }
    m_WaitTime = 3.0f;
}

void PopupWindowNoButton::Update() {
    PopupWindow::Update();
    if (Step() != eSTEP::MAIN || m_IsNotAutoClose) {
        return;
    }
    m_WaitTime -= engine::clock::FrameTime();
    if (m_WaitTime < 0.0f) {
        m_WaitTime = 0.0f;
        Answer(eRESULT::OK);
    }
}

void PopupWindowNoButton::Close() {
    m_WaitTime = 0.0f;
    m_IsNotAutoClose = false;
}

}  // namespace Popup
