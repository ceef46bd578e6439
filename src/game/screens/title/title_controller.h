#pragma once

#include "game/popups/popup_types.h"
#include "game/system/input/input_check_data.h"
#include "game/system/pages/page_controller.h"

namespace engine {
class Collider2D;
}

namespace Title {

// The title picture with the way into the game, the store's pages and the options. On the first run it first asks
// whether the player brings a game along from another device.
class TitleController final : public Page::PageContorller {
public:
    using PageContorller::PageContorller;

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    engine::Task<> SetupAsync(PageID prevPage, PageSetupPrmPtr setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnFirstFrame() override;
    void CallOnStartStatusUpdate() override;
    void CallOnEndStatusUpdate() override;
    void GameUpdate(Status pageStatus) override;
    void CleanUp() override;

private:
    using eKIND = Popup::PopupWindowManager::eKIND;

    enum class CtrlStatus { DataTransfer, Default, Exit };
    enum class DataTransferPrm { ShowPopup, WaitResult, WaitInputCode, WaitInfomation, WaitDataTransferResult };

    void WaitForTouch();
    void GuideDataTransfer();
    void ShowPopup(eKIND kind, DataTransferPrm next);
    void WaitInputCode();
    void EndGuide();

    engine::Ref<engine::Collider2D> _colStartBtn;
    engine::Ref<engine::Collider2D> _colIconNew;
    engine::Ref<engine::Collider2D> _colIconOther;
    engine::Ref<Game::Common::InputCheckData> _inputCheckStartBtn;
    engine::Ref<Game::Common::InputCheckData> _inputCheckIconNew;
    engine::Ref<Game::Common::InputCheckData> _inputCheckIconOther;
    eKIND _transgerResPopupID{};  // tells how the transfer went
};

}  // namespace Title
