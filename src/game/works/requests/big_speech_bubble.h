#pragma once

#include <span>
#include <vector>

#include "engine/base/tracked.h"
#include "enums/ids.h"

class FldStgMapControl;
namespace engine {
class SceneObject;
}
namespace Game::Common {
class InputCheckData;
}
namespace SpeechBubble {
struct SpeechBubbleClass;
}

namespace FldStg::Common::GimickBigSpeechBubble {

// The bubble in which somebody shows the items that he wants, four at most, each with its tick.
class GimickBigSpeechBubbleCtrl {
public:
    using eItemID = Item::ItemCatalog::eItemID;

    struct BigSpeechBubbleItem {
        eItemID id;
        engine::Ref<engine::SceneObject> itemObject;
        engine::Ref<engine::SceneObject> checkObject;
    };

    // Hidden at first. It hangs at its owner, mostly the asker himself. The items stand in the order of the bubble's
    // pictures. Without any it is only there to be tapped.
    GimickBigSpeechBubbleCtrl(FldStgMapControl& map, engine::SceneObject& owner,
                              const SpeechBubble::SpeechBubbleClass& layout, std::span<const eItemID> items);
    GimickBigSpeechBubbleCtrl(const GimickBigSpeechBubbleCtrl&) = delete;
    ~GimickBigSpeechBubbleCtrl();

    void SetVisible(bool shown);

    // In this frame.
    bool IsTouchedOutside() const;
    bool IsTouchedInside() const;
    eItemID OfferedItem() const;  // the bubble is touched, anywhere, while a wanted item is chosen; else NONE

    void Take(eItemID item);  // uses it, if it is still the chosen one, and ticks it with a sound
    void Tick(eItemID item);
    bool IsTicked(eItemID item) const;
    bool IsClear() const { return TickCount() == m_items.size(); }
    const BigSpeechBubbleItem* Find(eItemID item) const;  // none when it isn't wanted

private:
    std::size_t TickCount() const;
    void EndTouches();

    engine::Ref<FldStgMapControl> m_fldStgMapControl;
    engine::Ref<engine::SceneObject> m_owner;
    engine::Ref<engine::SceneObject> m_targetSpeechBubble;
    std::vector<BigSpeechBubbleItem> m_items;
    engine::Ref<Game::Common::InputCheckData> _inputCheckWndIn;
    engine::Ref<Game::Common::InputCheckData> _inputCheckWndOut;
};

}  // namespace FldStg::Common::GimickBigSpeechBubble
