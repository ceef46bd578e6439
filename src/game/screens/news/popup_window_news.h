#pragma once

#include <optional>
#include <vector>

#include "game/popups/popup_window.h"

namespace News {
struct NewsContentData;
}

namespace Popup {

// Lists the news; a touch on a row shows the whole text.
class PopupWindowNews final : public PopupWindow {
public:
    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;
    void Update() override;
    void Close() override;  // empties the list, and stays open

private:
    enum class CtrlStatus { ContentList, ContentDetail };

    void AddRow(int index, engine::SceneObject* content);
    void OnClickSelect(int index);
    void OnClickDetailOK();
    void ShowPage(CtrlStatus status);
    void ShowDetail(const News::NewsContentData& news);

    CtrlStatus _ctrlStatus = CtrlStatus::ContentList;
    engine::Ref<engine::SceneObject> _objCtrlList;
    engine::Ref<engine::SceneObject> _objCtrlDetail;
    std::vector<engine::Ref<engine::SceneObject>> _rows;

    // What was touched in this frame.
    std::optional<int> _selected;
    bool _isReleaseOK = false;
};

}  // namespace Popup
