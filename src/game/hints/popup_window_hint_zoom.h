#pragma once

#include "game/hints/hint_pictures.h"
#include "game/popups/popup_window.h"

namespace Popup {

// The pictures of a hint page as large as the screen, over the hint book. A touch on anything but the arrows closes it.
class PopupWindowHintZoom final : public PopupWindow {
public:
    struct SetupData final : ISetupData {
        HintPictures::List m_eSpriteIDList;
        int m_ThumbIndex = 0;
        engine::Callback<void()> m_CloseEvent;  // the answer is there by then
    };
    struct HintZoomResultData final : ResultData {
        int m_ThumbIndex = 0;  // the picture that was shown last
    };

    explicit PopupWindowHintZoom(const SetupDataPtr& setupData);

    void Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) override;
    void Update() override;

private:
    Game::Common::InputCheckData* WatchArrow(std::string_view name) const;
    void TakeTouch();
    void ChangeSprite(int step);

    HintPictures::List pictures_;
    int m_NowIndex = 0;
    engine::Ref<Game::Common::InputCheckData> m_InputCheckL;
    engine::Ref<Game::Common::InputCheckData> m_InputCheckR;
};

}  // namespace Popup
