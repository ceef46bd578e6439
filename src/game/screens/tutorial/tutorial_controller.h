#pragma once

#include "game/screens/movie/timeline_movie.h"
#include "game/system/pages/page_controller.h"

namespace Tutorial {

// The story's introduction: a timeline with its own music, then the world map. The player may skip it after a
// question.
class TutorialController final : public Page::PageContorller {
public:
    using PageContorller::PageContorller;

protected:
    engine::Task<> SetupAsync(PageID prevPage, PageSetupPrmPtr setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnFirstFrame() override;
    void CallOnLastFrame() override;
    void GameUpdate(Status pageStatus) override;
    void CleanUp() override;

private:
    enum class CtrlStatus { PlayMovie, EndMovie, Exit };

    Movie::TimelineMovie _movie;
};

}  // namespace Tutorial
