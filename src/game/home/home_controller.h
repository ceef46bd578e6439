#pragma once

#include "game/system/pages/page_controller.h"

namespace Home {

// A plain page in place of the home, until the home is built: it says so, and has the home's menu bar.
class HomeController final : public Page::PageContorller {
public:
    using PageContorller::PageContorller;

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CleanUp() override;
};

}  // namespace Home
