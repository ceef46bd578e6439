#pragma once

#include "engine/device/services.h"
#include "game/popups/popup_types.h"
#include "game/system/pages/page_controller.h"

namespace Agreement {

// Where the way leads after the questions, if not to the logo.
struct AgreementSetUpPrm : Page::PageSetupPrm {
    AgreementSetUpPrm(Page::PageID page, Page::PageSetupPrmPtr prm) : nextPage(page), nextPrm(std::move(prm)) {}

    Page::PageID nextPage;
    Page::PageSetupPrmPtr nextPrm;
};

// The first page of every run. Nobody gets past it without having agreed to the terms of use; then either the consent
// service asks with a form of its own, or the game asks for country, age and the use of data. Who has answered before
// passes through.
class AgreementController final : public Page::PageContorller {
public:
    using PageContorller::PageContorller;

protected:
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void GameUpdate(Status pageStatus) override;
    void CleanUp() override {}

private:
    enum class CtrlStatus {
        TermsOfUse,
        TermsRefused,
        CheckAdPrivacy,
        InputAgeCountry,
        ShowAdConsent,
        AgreeGDPR,
        AgreeCookie,
        EndAgreement,
        Exit,
    };
    // Each status asks somebody first, the player or the consent service.
    enum class Step { Ask, Wait, Answered };

    void TermsOfUse();
    void TermsRefused();
    void CheckAdPrivacy();
    void InputAgeCountry();
    void ShowAdConsent();
    void AgreeGDPR();
    void AgreeCookie();
    void EndAgreement();

    // Opens the popup in the first frame of the status, and tells the answer from then on.
    Popup::PopupWindowManager::eRESULT AskPlayer(Popup::PopupWindowManager::eKIND kind);
    void OnConsentInfoUpdated(const engine::ServiceError& error);
    void OnEndLoadAndShowConsentForm(const engine::ServiceError& error);

    std::shared_ptr<AgreementSetUpPrm> _way;
};

}  // namespace Agreement
