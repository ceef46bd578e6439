#pragma once

#include "game/system/pages/page_controller.h"

namespace Opening {

// An empty page that stays until another is asked for. No page leads here.
class OpeningController final : public Page::PageContorller {
public:
    using PageContorller::PageContorller;

protected:
    void SettingAfterResourceLoad(PageID /*prevPage*/, const PageSetupPrmPtr& /*setUpPrm*/) override {
        ReqChangeStatus(CtrlStatus::PlayMovie);
    }
    void CleanUp() override {}

private:
    enum class CtrlStatus { PlayMovie, EndMovie, Exit };
};

}  // namespace Opening
