/*
 * Declares the page that joins the thumbnails, the event viewer, the back button and the screen
 * fade. The page base class drives it through the overrides: resources are registered, the scene
 * is built, and the frame updates then step through CtrlStatus.
 */
#pragma once

#include "game/system/fades/fade_screen_client.h"
#include "game/system/game_define.h"
#include "game/system/input/button_control.h"
#include "game/system/pages/page_controller.h"

namespace Home::Gallery {

// Declared only, which is enough for the owning pointers below; the destructor must then be
// defined where both types are complete.
class EventViewer;
class ThumbnailManager;

// One doll's pictures, videos and comics. A tap on a thumbnail shows the item, with a white fade before and after.
class GalleryController final : public Page::PageContorller {
public:
    explicit GalleryController(PageID page);
    ~GalleryController() override;

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void CallOnFirstFrame() override;
    // Pairs with CallOnLastFrame, which removes the back button's input again.
    void CallOnStartStatusUpdate() override { _backBtnCtrl.RegistInputCheck(); }
    void GameEarlyUpdate(Status pageStatus) override;
    void GameUpdate(Status pageStatus) override;
    void CallOnLastFrame() override { _backBtnCtrl.RemoveInputCheck(); }
    void CleanUp() override;

private:
    // An item normally passes through the first four in order and returns to SelectItem. A failed
    // one skips PlayEvent.
    enum class CtrlStatus { SelectItem, StartPlayEventFadeOuting, PlayEvent, EndPlayEventFadeIning, ToDollHouse };

    void ShowDoll(engine::SceneObject* canvas);
    void SelectItem();
    void WaitForItem();
    void MarkAsViewed() const;
    void WaitForEnd();
    void ReturnToThumbnails();
    bool IsScreenWhite() const;

    Game::Common::GameDefine::DollID _dollID{};
    // Made once resources are loaded and released in CleanUp; the frame updates use both without a
    // null check, so they must run between those two points.
    engine::Owned<ThumbnailManager> _thumbMngr;
    engine::Owned<EventViewer> _eventViewer;
    Game::Common::BackButtonControl _backBtnCtrl;
    engine::Ref<engine::SceneObject> _objSelItemRoot;  // all that is seen while the player chooses
    SystemFade::FadeScreenClient _fadeScrnClient;
};

}  // namespace Home::Gallery
