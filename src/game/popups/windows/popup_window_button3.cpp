#include "game/popups/windows/popup_window_button3.h"

#include <array>

#include "engine/base/enum_key.h"
#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"

namespace Popup {

namespace {

using enum PopupWindowManager::eKIND;
using enum PopupWindow::StringCode;
using Buttons = std::array<PopupWindow::AnswerButton, 3>;
using eRESULT = PopupWindow::eRESULT;
using StringCode = PopupWindow::StringCode;

constexpr Buttons kResume = {
    {{"prf_10_00_pup_btn_ora", eRESULT::WORLD_FIRST, &PopupWindow::PlaySE_OK, WorldmapBeginning},
     {"prf_10_00_pup_btn_gre", eRESULT::WORLD_LOAD, &PopupWindow::PlaySE_OK, WorldmapContinue},
     {"prf_10_00_pup_btn_wbl", eRESULT::WORLD_BACK, &PopupWindow::PlaySE_Back, WorldmapStill}}};
constexpr Buttons kTerms = {
    {{"prf_10_00_pup_btn_ora", eRESULT::OK, &PopupWindow::PlaySE_OK, AgreeTermsOfUseAgree},
     {"prf_10_00_pup_btn_gry", eRESULT::CANCEL, &PopupWindow::PlaySE_Cancel, AgreeTermsOfUseNotAgree},
     {"prf_10_00_pup_btn_pur", eRESULT::TERM, &PopupWindow::PlaySE_Back, AgreeTermsOfUseTitle}}};
constexpr Buttons kReview = {{{"prf_10_00_pup_btn_ora", eRESULT::YES, &PopupWindow::PlaySE_OK, ReviewOk},
                              {"prf_10_00_pup_btn_gry", eRESULT::NO, &PopupWindow::PlaySE_Cancel, ReviewNo},
                              {"prf_10_00_pup_btn_wbl", eRESULT::CANCEL, &PopupWindow::PlaySE_Back, WorldmapLater}}};

struct Question {
    PopupWindow::eKIND kind;
    StringCode title;
    std::optional<StringCode> text;
    const Buttons& buttons;
};

constexpr Question kQuestions[] = {
    {WORLDMAP_LOAD_STAGE0, HomeClockStage0, std::nullopt, kResume},
    {WORLDMAP_LOAD_STAGE1, HomeClockStage1, std::nullopt, kResume},
    {WORLDMAP_LOAD_STAGE2, HomeClockStage2, std::nullopt, kResume},
    {WORLDMAP_LOAD_STAGE3, HomeClockStage3, std::nullopt, kResume},
    {WORLDMAP_LOAD_STAGE4, HomeClockStage4, std::nullopt, kResume},
    {WORLDMAP_LOAD_STAGE5, HomeClockStage5, std::nullopt, kResume},
    {WORLDMAP_LOAD_STAGE6, HomeClockStage6, std::nullopt, kResume},
    {WORLDMAP_LOAD_STAGE7, HomeClockStage7, std::nullopt, kResume},
    {WORLDMAP_LOAD_STAGE8, HomeClockStage8, std::nullopt, kResume},
    {WORLDMAP_LOAD_STAGE9, HomeClockStage9, std::nullopt, kResume},
    {WORLDMAP_LOAD_STAGE10, HomeClockStage10, std::nullopt, kResume},
    {WORLDMAP_LOAD_STAGE11, HomeClockStage11, std::nullopt, kResume},
    {TERM_FIRST, AgreeTermsOfUseTitle, AgreeTermsOfUseMsg, kTerms},
    {REVIEW, NoticeReviewTitle, NoticeReviewText, kReview},
};

}  // namespace

void PopupWindowButton3::Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    const auto* question = engine::FindIn(kQuestions, kind, &Question::kind);
    for (const AnswerButton& button : question != nullptr ? question->buttons : kResume) {
        SetAnswer(button);
    }
    if (question == nullptr) {
        engine::ReportError(engine::EnumKey(kind).ToString() +
                            " has no words in src/game/popups/windows/popup_window_button3.cpp");
        return;
    }
    SetText("prf_10_00_pup_title", question->title);
    SetText("prf_10_00_pup_text", question->text);
}

}  // namespace Popup
