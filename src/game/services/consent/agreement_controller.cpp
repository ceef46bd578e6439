/*
 * Leads the player through the questions about terms and personal data, one status at a time, and
 * then opens the next page. GameUpdate calls the method of the current status each frame; that
 * method asks in step Ask, waits for the answer and requests the next status. Popups are polled
 * through AskPlayer, while the consent service answers by callbacks that set the step to Answered.
 * All ways meet in EndAgreement, which hands the saved answers to ads and analytics. The methods
 * count on every new status beginning at step Ask.
 */
#include "game/services/consent/agreement_controller.h"

#include "engine/base/log.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/popups/popup_window_manager.h"
#include "game/popups/windows/popup_window_gdpr.h"
#include "game/services/consent/agreement_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "middle/ads/ads_manager.h"

namespace Agreement {

using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
namespace PopupWindowManager = Popup::PopupWindowManager;

namespace {

// Some countries want the consent service to ask with its own form.
bool ServiceAsks() {
    return engine::services::Consent().PrivacyOptions() == engine::PrivacyOptionsStatus::Required;
}

void LogPrivacyOptions(const std::string& where) {
    engine::log::Write(where + std::string(engine::NameOf(engine::services::Consent().PrivacyOptions())),
                       engine::LogKind::Warning);
}

}  // namespace

void AgreementController::SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& setUpPrm) {
    // Null if the page was opened without parameters or with those of another kind; EndAgreement
    // then goes to the logo.
    _way = std::dynamic_pointer_cast<AgreementSetUpPrm>(setUpPrm);
    SetUpFlatCamera();
    ReqChangeStatus(CtrlStatus::TermsOfUse);
}

void AgreementController::GameUpdate(Status pageStatus) {
    if (pageStatus != Status::Update) {
        return;
    }
    switch (GetCtrlStatus<CtrlStatus>()) {
        case CtrlStatus::TermsOfUse:
            return TermsOfUse();
        case CtrlStatus::TermsRefused:
            return TermsRefused();
        case CtrlStatus::CheckAdPrivacy:
            return CheckAdPrivacy();
        case CtrlStatus::InputAgeCountry:
            return InputAgeCountry();
        case CtrlStatus::ShowAdConsent:
            return ShowAdConsent();
        case CtrlStatus::AgreeGDPR:
            return AgreeGDPR();
        case CtrlStatus::AgreeCookie:
            return AgreeCookie();
        case CtrlStatus::EndAgreement:
            return EndAgreement();
        case CtrlStatus::Exit:
            return;
    }
}

// In the frame that opens the popup the answer is EXEC, which the callers treat as no answer yet.
// Asking for the result that early could give them the answer to an earlier popup of the same
// kind, as the questions can come round again.
eRESULT AgreementController::AskPlayer(eKIND kind) {
    if (GetCtrlPrm<Step>() == Step::Ask) {
        PopupWindowManager::Show(kind);
        ReqChangeParam(Step::Wait);
        return eRESULT::EXEC;
    }
    return PopupWindowManager::GetResult(kind);
}

void AgreementController::TermsOfUse() {
    // Checked before anything is asked, so a player who agreed in an earlier run never sees the
    // popup.
    if (AgreementManager::IsAgreeTermsOfUse()) {
        ReqChangeStatus(CtrlStatus::CheckAdPrivacy);
        return;
    }
    switch (AskPlayer(eKIND::TERM_FIRST)) {
        case eRESULT::OK:
            AgreementManager::AgreeTermsOfUse();
            ReqChangeStatus(CtrlStatus::CheckAdPrivacy);
            break;
        case eRESULT::CANCEL:
            ReqChangeStatus(CtrlStatus::TermsRefused);
            break;
        case eRESULT::TERM:
            AgreementManager::GoTermsOfUsePage();
            // Requests the status it is already in, to start again at step Ask: the popup is
            // opened anew once the player has looked at the terms.
            ReqChangeStatus(CtrlStatus::TermsOfUse);
            break;
        default:
            break;
    }
}

// There is no way on from here except back to the question, so a refusal never reaches the later
// statuses.
void AgreementController::TermsRefused() {
    if (AskPlayer(eKIND::TERM_CONFIRM) == eRESULT::OK) {
        ReqChangeStatus(CtrlStatus::TermsOfUse);
    }
}

void AgreementController::CheckAdPrivacy() {
    if (GetCtrlPrm<Step>() == Step::Ask) {
        // Set before the request: if the service answered within the call, a later Wait would
        // overwrite Answered and the page would wait forever.
        ReqChangeParam(Step::Wait);
        engine::services::Consent().UpdateInformation(false,
                                                      engine::Bind(this, &AgreementController::OnConsentInfoUpdated));
    } else if (GetCtrlPrm<Step>() == Step::Answered) {
        LogPrivacyOptions("CheckConsent : ");
        ReqChangeStatus(CtrlStatus::InputAgeCountry);
    }
}

// The way goes on without the service too.
void AgreementController::OnConsentInfoUpdated(const engine::ServiceError& error) {
    if (error) {
        engine::log::Write("consentError : " + *error, engine::LogKind::Error);
    }
    ReqChangeParam(Step::Answered);
}

// Chooses between three ways in its first frame: the service's own form, straight to the end for a
// player who has agreed already, or the game's popup for country and age. Later frames skip the
// choice and only wait for the popup.
void AgreementController::InputAgeCountry() {
    if (GetCtrlPrm<Step>() == Step::Ask) {
        LogPrivacyOptions("CheckConsent2 : ");
        // Has to come after CheckAdPrivacy, since that status updates the information this
        // question is answered from.
        if (ServiceAsks()) {
            ReqChangeStatus(CtrlStatus::ShowAdConsent);
            return;
        }
        if (AgreementManager::IsAgreeGDPR()) {
            ReqChangeStatus(CtrlStatus::EndAgreement);
            return;
        }
    }
    if (AskPlayer(eKIND::GDPR_COUNTRY) == eRESULT::OK) {
        const auto* answer =
            PopupWindowManager::GetResultData<Popup::PopupWindowGDPR::ResultDataGDPR>(eKIND::GDPR_COUNTRY);
        AgreementManager::SetCountryAndAge(answer->m_eCountry, answer->m_Age);
        // Read again after saving, because SetCountryAndAge can itself record the agreement. A
        // player who picks ETC goes to the end at once; with a listed country the flag is still
        // false and AgreeGDPR asks.
        ReqChangeStatus(AgreementManager::IsAgreeGDPR() ? CtrlStatus::EndAgreement : CtrlStatus::AgreeGDPR);
    }
}

// Works like CheckAdPrivacy: Wait is set before the call, and the callback alone moves the step
// on. An error is only logged, so a form that fails to load doesn't hold the player up.
void AgreementController::ShowAdConsent() {
    if (GetCtrlPrm<Step>() == Step::Ask) {
        ReqChangeParam(Step::Wait);
        engine::services::Consent().LoadAndShowForm(
            engine::Bind(this, &AgreementController::OnEndLoadAndShowConsentForm));
    } else if (GetCtrlPrm<Step>() == Step::Answered) {
        ReqChangeStatus(CtrlStatus::EndAgreement);
    }
}

void AgreementController::OnEndLoadAndShowConsentForm(const engine::ServiceError& error) {
    if (error) {
        engine::log::Write("formError : " + *error, engine::LogKind::Error);
    }
    ReqChangeParam(Step::Answered);
}

void AgreementController::AgreeGDPR() {
    switch (AskPlayer(eKIND::GDPR_PERSONAL)) {
        case eRESULT::OK:
            AgreementManager::AgreeGDPR();
            ReqChangeStatus(CtrlStatus::EndAgreement);
            break;
        // A refusal isn't saved; it leads to the narrower question about cookies.
        case eRESULT::CANCEL:
            ReqChangeStatus(CtrlStatus::AgreeCookie);
            break;
        default:
            break;
    }
}

void AgreementController::AgreeCookie() {
    switch (AskPlayer(eKIND::GDPR_COOKIE)) {
        case eRESULT::OK:
            AgreementManager::AgreeCookie();
            ReqChangeStatus(CtrlStatus::EndAgreement);
            break;
        case eRESULT::CANCEL:
            // Refusing both goes back to country and age, where the popup opens again as long as
            // no agreement is saved. The page is left only after some agreement or the service's
            // form.
            ReqChangeStatus(CtrlStatus::InputAgeCountry);
            break;
        default:
            break;
    }
}

void AgreementController::EndAgreement() {
    // Runs after the last answer is saved, since both this call and the one below read the
    // agreement from the save data.
    AgreementManager::SetPersonalSettingToAds();
    // What the service has asked with its own form, the ads know from there.
    Analytics::AnalyticsBase::SetEnable(true,
                                        ServiceAsks() ? std::nullopt : std::optional(AgreementManager::IsAgreeGDPR()));
    kvatMiddle::Ads::AdsManager::SetVolume(0.35f);
    // Page and parameters were packed by whoever opened this page, and are passed on as they came.
    if (_way != nullptr) {
        ReqNextPage(_way->nextPage, _way->nextPrm, ChangeType::Loading, true);
    } else {
        ReqNextPage(PageID::CompanyLogo, ChangeType::Fade);
    }
    // Exit does nothing in GameUpdate, which keeps the page change from being requested again in
    // the frames until this page is gone.
    ReqChangeStatus(CtrlStatus::Exit);
}

}  // namespace Agreement
