#pragma once

#include "game/popups/popup_types.h"
#include "game/worlds/tutorial/lessons/item_swipe.h"
#include "game/zoom/zoom_content_door.h"

namespace FldStg::Tutrial::_02 {

// The world's door. At its first opening it teaches the item bar: what it is, taking the piece in hand, putting it into
// its hollow, and closing the close-up.
class ZoomContentTutDoor final : public Zoom::ZoomContentDoorCommon {
public:
    ZoomContentTutDoor();

private:
    // What the player is doing.
    enum class Step {
        Arriving,
        ReadingOfTheHollow,
        ReadingOfTheBar,
        ReadingOfTheSwipe,
        Swiping,
        ReadingOfPlacing,
        Placing,
        Placed,
        ReadingOfClosing,
        Closing,
        Free,
    };

    void ContentLocalStart() override;
    void ContentRunning() override;
    void AcceptItems() override;
    void ContentLocalCloseEnd() override;

    void Explain(Popup::PopupWindowManager::eKIND popup, Step reading);
    void GoOnReading();
    void ShowBarThroughPopup() const;
    void PointAtBar();
    void Point(const Guide& guide, Step doing);

    Step m_step = Step::Arriving;
    Popup::PopupWindowManager::eKIND m_popup{};
    std::optional<InputMask> m_fullMask;
    std::optional<Curtain> m_curtain;
    std::optional<ItemSwipe> m_swipe;
    engine::Ref<engine::SceneObject> m_barPointer;
};

}  // namespace FldStg::Tutrial::_02
