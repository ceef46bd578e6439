#include "game/popups/windows/popup_window_button2.h"

#include <array>

#include "engine/base/enum_key.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/device/device.h"
#include "engine/ui/controls.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/system/running_game.h"
#include "game/system/web_pages.h"

namespace Popup {

namespace {

using enum PopupWindowManager::eKIND;
using enum PopupWindow::StringCode;
using Button = PopupWindow::AnswerButton;
using eRESULT = PopupWindow::eRESULT;
using StringCode = PopupWindow::StringCode;

constexpr std::string_view kOrange = "prf_10_00_pup_btn_ora";
constexpr std::string_view kGrey = "prf_10_00_pup_btn_gry";
constexpr std::string_view kLightBlue = "prf_10_00_pup_btn_wbl";
constexpr std::string_view kPurple = "prf_10_00_pup_btn_pur";
constexpr std::string_view kVideo = "prf_10_00_pup_btn_cm";

constexpr Button Agree(StringCode label) {
    return {kOrange, eRESULT::OK, &PopupWindow::PlaySE_OK, label};
}
constexpr Button Refuse(StringCode label) {
    return {kGrey, eRESULT::CANCEL, &PopupWindow::PlaySE_Cancel, label};
}
constexpr Button kJump = {kOrange, eRESULT::OK, &PopupWindow::PlaySE_Owl, CommonOK};
constexpr Button kLater = {kLightBlue, eRESULT::CANCEL, &PopupWindow::PlaySE_Cancel, WorldmapStill};

struct Question {
    PopupWindow::eKIND kind;
    std::optional<StringCode> title;
    std::optional<StringCode> text;
    std::array<Button, 2> buttons;
};
constexpr std::nullopt_t kNone = std::nullopt;

constexpr Question kQuestions[] = {
    {WORLDMAP_START_STAGE0, HomeClockStage0, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_START_STAGE1, HomeClockStage1, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_START_STAGE2, HomeClockStage2, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_START_STAGE3, HomeClockStage3, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_START_STAGE4, HomeClockStage4, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_START_STAGE5, HomeClockStage5, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_START_STAGE6, HomeClockStage6, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_START_STAGE7, HomeClockStage7, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_START_STAGE8, HomeClockStage8, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_START_STAGE9, HomeClockStage9, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_START_STAGE10, HomeClockStage10, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_START_STAGE11, HomeClockStage11, kNone, {Agree(WorldmapStart), kLater}},
    {WORLDMAP_LOAD_CHECK, kNone, WorldmapConfirmContinue, {Agree(CommonOK), Refuse(CommonCancel)}},
    {QUESTION_RESET, kNone, StageReset, {Agree(CommonYes), Refuse(CommonNo)}},
    {MOVIE_SKIP, kNone, MovieSkip, {Agree(CommonOK), Refuse(CommonCancel)}},
    {GDPR_COOKIE, kNone, AgreeGDPRCookieMsg, {Agree(AgreeTermsOfUseAgree), Refuse(AgreeTermsOfUseNotAgree)}},
    {GDPR_PERSONAL, kNone, AgreeGDPRMsg, {Agree(AgreeTermsOfUseAgree), Refuse(AgreeTermsOfUseNotAgree)}},
    {REWARD_GALLERY_MEDAL, kNone, HomeGalleryTuto00, {Agree(CommonOK), Refuse(CommonCancel)}},
    {REWARD_3TIMES_MEDAL,
     HomeGalleryGet,
     StageAdsGetMedal,
     {Button{kVideo, eRESULT::OK, &PopupWindow::PlaySE_OK, kNone}, Refuse(CommonCancel)}},
    {BACK_TO_HOME, kNone, StageBackHome, {Agree(CommonOK), Refuse(CommonCancel)}},
    {BACK_TO_HOME2, kNone, NetworkErrBackToHome, {Agree(CommonOK), Refuse(CommonCancel)}},
    {MEMO_CLEAR, kNone, StageMemoClear, {Agree(CommonOK), Refuse(CommonCancel)}},
    {MEMO_OVERWRITE, kNone, StageMemoOverWrite, {Agree(CommonOK), Refuse(CommonCancel)}},
    {GET_FROM_TV, TVTitle, TVText, {Button{kVideo, eRESULT::OK, nullptr, CommonOK}, Refuse(CommonCancel)}},
    {ERROR_NETWORK,
     kNone,
     NetworkErrText,
     {Button{kOrange, eRESULT::RETRY, &PopupWindow::PlaySE_OK, NetworkErrRetry}, Refuse(CommonCancel)}},
    {STAGE_TUTO_IS_START,
     kNone,
     Stage0TutoIsStart,
     {Agree(WorldmapStart), Button{kLightBlue, eRESULT::CANCEL, &PopupWindow::PlaySE_Cancel, CommonSkip}}},
    {STAGE_TUTO_IS_SKIP, kNone, Stage0TutoIsSkip, {Agree(CommonYes), Refuse(CommonNo)}},
    {GUIDE_DATA_TRANSFER, kNone, For2ndDataTransferCheck, {Agree(CommonYes), Refuse(CommonNo)}},
    {STAGE_OWL_PARENT, kNone, StageOwlJump_par, {kJump, Refuse(CommonCancel)}},
    {STAGE_OWL_CHILD, kNone, StageOwlJump_kid, {kJump, Refuse(CommonCancel)}},
};

constexpr const char* kCodeField = "prf_10_00_pup_inputfield";
engine::RunStatic<std::string> s_refused_code;  // the player can mend it at the next try

void OpenTransferHelp() {
    engine::device::OpenAddress(WebPages::kDataTransferHelp);
}

}  // namespace

void PopupWindowButton2::Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    if (kind == GUIDE_DATA_TRANSFER || kind == TRANSFER_INPUT) {
        SetButton(kPurple, &OpenTransferHelp, TransferExplanation);
    }
    if (kind == TRANSFER_INPUT) {
        SetButton(kOrange, engine::Bind(this, &PopupWindowButton2::OnClickTransferInput), TransferTransfer);
        SetAnswer(Refuse(CommonNo));
        SetText("prf_10_00_pup_title", TransferTitle);
        SetText("prf_10_00_pup_text", TransferText);
        if (auto* field = FindPart<engine::ui::InputField>(kCodeField)) {
            field->SetValue(*s_refused_code);
        }
        return;
    }
    const auto* question = engine::FindIn(kQuestions, kind, &Question::kind);
    if (question == nullptr) {
        engine::ReportError(engine::EnumKey(kind).ToString() +
                            " has no words in src/game/popups/windows/popup_window_button2.cpp");
        SetAnswer(Agree(CommonOK));
        SetAnswer(Refuse(CommonCancel));
        SetText("prf_10_00_pup_text", "予定外のポップアップです。");
        return;
    }
    for (const Button& button : question->buttons) {
        SetAnswer(button);
    }
    SetText("prf_10_00_pup_title", question->title);
    SetText("prf_10_00_pup_text", question->text);
}

void PopupWindowButton2::OnClickTransferInput() {
    PlaySE_OK();
    const auto* field = FindPart<engine::ui::InputField>(kCodeField);
    const std::string code = field != nullptr ? field->Value() : "";
    const bool is_taken = RunningGame::TakeTransferCode(code);
    *s_refused_code = is_taken ? "" : code;
    Answer(is_taken ? eRESULT::TRANSFER_RESUT_SUCC : eRESULT::TRANSFER_RESUT_MISS);
}

}  // namespace Popup
