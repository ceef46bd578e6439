#pragma once

#include <vector>

#include "game/hints/hint_setup_data.h"
#include "game/hints/hint_tab_page.h"
#include "game/popups/popup_window.h"

namespace Popup {

// The hint book: a tab for each door piece, which shows its next hint and then the answer, each on request. It opens
// where it was left. The hint manager must have been told the steps before.
class PopupWindowHint final : public PopupWindow {
public:
    using SetupData = HintSetupData;

    explicit PopupWindowHint(const SetupDataPtr& setupData);

    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;
    void Update() override;

private:
    enum class CtrlStatus { Start, Default, ZoomWait };

    void MakePanels();
    void MakeTabs();
    void WatchTouches();
    void TakeTouch();
    void WaitForZoom();

    HintTabPage& NowPage() { return m_PageList[static_cast<std::size_t>(now_piece_)]; }
    void ChangePage(FldStg::Hint::ePIECE piece);
    void Redraw();
    void ShowPages(StringCode button_label);
    void ShowMessage(engine::SceneObject& panel, StringCode message, StringCode button_label);
    void EnableButtons(bool are_enabled);

    void OnClickShowHint();
    void OnClickArrow(int step);
    void OnClickThumbnail();
    void OnZoomClosed();
    void OnClickClose();

    eStageID m_eStageID = eStageID::None;
    CtrlStatus m_NowCtrlStatus = CtrlStatus::Start;
    std::vector<HintTabPage> m_PageList;  // A to D
    FldStg::Hint::ePIECE now_piece_ = FldStg::Hint::ePIECE::A;

    engine::Ref<engine::SceneObject> m_TextObj;     // a message alone
    engine::Ref<engine::SceneObject> m_TextPngObj;  // a message under a picture
    engine::Ref<engine::SceneObject> m_ThumbObj;    // that picture
    engine::Ref<engine::SceneObject> m_ClearObj;    // the piece is done
    engine::Ref<engine::SceneObject> _btnShowHint;
    std::vector<engine::Ref<engine::ui::Button>> buttons_;
    engine::Ref<Game::Common::InputCheckData> m_InputCheck;  // of the close button
};

}  // namespace Popup
