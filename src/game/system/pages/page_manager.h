#pragma once

#include "engine/base/callback.h"
#include "engine/base/task.h"
#include "game/system/pages/page_define.h"
#include "game/system/pages/page_setup_prm.h"

// The stack of pages: updates the one on top and carries out the changes that it asks for. Pages never call this:
// they ask with ReqNextPage and ReqPrevPage.

namespace Page {

class PageContorller;

namespace PageManager {

void Initialize();
void RegistReqLoadResources();

// The page is set up and shown in the following frames.
engine::Task<> SetStartPageAsync(PageID page, PageSetupPrmPtr setUpPrm = nullptr);

// The passes of a frame, from the game master.
void GameEarlyUpdate();
void GameUpdate();
void AfterGameUpdate();
void GameLateUpdate();

// Runs once, after the next set-up of a page.
void RegistInterruputSetup(engine::Callback<engine::Task<>()> func);

// The page on top of the stack; none before the first.
PageContorller* MainPage();

}  // namespace PageManager

}  // namespace Page
