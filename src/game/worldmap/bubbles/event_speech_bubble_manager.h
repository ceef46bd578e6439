#pragma once

#include <span>
#include <vector>

#include "game/worldmap/bubbles/speech_bubble_controller.h"
#include "game/worldmap/icons/event_icon_manager.h"

namespace WorldMap {

// The bubbles of one kind of event, and which of them was tapped.
template <engine::Enum Code>
class EventSpeechBubbleManager {
public:
    // An event whose icon isn't on the map gets none.
    void CreateSceneObjects(std::span<const Code> evCodeList, const EventIconManager& icons,
                            HierarchyObject::HierarchyObjectGroup& hierGrp) {
        for (const Code code : evCodeList) {
            const WorldMapEventPrm* event = WorldMapEventData::GetEvent(code);
            const auto* layout = event != nullptr ? WorldMapEventData::GetSpeechBubble(event->_SpeechBubble) : nullptr;
            if (const EventIconController* icon = layout != nullptr ? icons.Find(layout->TargetIcon) : nullptr) {
                _spchBblCtrls.emplace_back(hierGrp, *icon, *layout, code);
            }
        }
    }

    void ShowBubbles(bool isViewedNiboshiEntMov) {
        for (EventSpeechBubbleController& bubble : _spchBblCtrls) {
            bubble.ReqShow(isViewedNiboshiEntMov);
        }
    }

    void HideBubbles() {
        for (EventSpeechBubbleController& bubble : _spchBblCtrls) {
            bubble.ReqHide();
        }
    }

    void SetEnable(Code code, bool flag) {
        for (EventSpeechBubbleController& bubble : _spchBblCtrls) {
            if (bubble.EventCode == code) {
                bubble.SetEnable(flag);
            }
        }
    }

    // The bubble that is tapped in this frame, the later one of two; none when none is.
    const EventSpeechBubbleController* GameUpdate() {
        const EventSpeechBubbleController* tapped = nullptr;
        for (EventSpeechBubbleController& bubble : _spchBblCtrls) {
            bubble.GameUpdate();
            tapped = bubble.IsTouch() ? &bubble : tapped;
        }
        return tapped;
    }

private:
    std::vector<EventSpeechBubbleController> _spchBblCtrls;
};

}  // namespace WorldMap
