/*
 * Declares a page whose own status goes from EndAgreement straight to Exit; it holds nothing that
 * CleanUp would have to release.
 */
#pragma once

#include "game/system/pages/page_controller.h"

namespace Agreement {

// The first page of every run.
class AgreementController final : public Page::PageContorller {
public:
    using PageContorller::PageContorller;

protected:
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void GameUpdate(Status pageStatus) override;
    void CleanUp() override {}

private:
    enum class CtrlStatus { EndAgreement = 6, Exit = 7 };
};

}  // namespace Agreement
