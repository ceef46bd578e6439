#pragma once

#include "game/system/pages/page_controller.h"

namespace Game::Common {
class BackButtonControl;
}

namespace Home::StampAlbum {

class StampAlbumDetail;
class StampAlbumTop;

// The album of the 54 stamps that visitors and the gacha give: first the closed book, then its pages.
class StampAlbumController final : public Page::PageContorller {
public:
    static bool IsExistNewStamp();

    explicit StampAlbumController(PageID page);
    ~StampAlbumController() override;

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnStartStatusUpdate() override;
    void CallOnLastFrame() override;
    void GameUpdate(Status pageStatus) override;
    void CleanUp() override {}

private:
    enum class eMODE { TOP, DETAIL };

    void ChangeMode(eMODE mode);

    engine::Owned<Game::Common::BackButtonControl> _backBtnCtrl;
    engine::Owned<StampAlbumTop> m_AlbumTop;
    engine::Owned<StampAlbumDetail> m_AlbumDetail;
    eMODE m_eNowMode = eMODE::TOP;
};

}  // namespace Home::StampAlbum
