#pragma once

#include "game/worldmap/album/album_control.h"
#include "game/worldmap/bubbles/event_speech_bubble_manager.h"
#include "game/worldmap/icons/root_obj_controller.h"
#include "game/worldmap/world_state.h"

namespace WorldMap {

// All that is on the map during one visit: the town by day and by night, who stands where, their bubbles and the
// albums. The flows in flows/ act on it.
class MapScene final : public engine::Tracked {
public:
    void RegistLoadResources(engine::EnumKey tag) const;
    void CreateObjects(HierarchyObject::HierarchyObjectGroup& hierGrp);

    void ShowDay();
    void ShowNight();
    void ShowNightOverAll(float alpha);  // it falls over the day and over everybody
    void HideBackgrounds();
    const engine::SpriteRenderer& Background() const;  // the one that counts for the map's edges

    void ShowBubbles();
    void HideBubbles();
    void ShowAlbumButtons();  // of the albums that the player has

    void CentrePlayerIcon();
    void ScrollToPlayerIcon(float seconds);
    void Visit(EventIconCode icon);  // the player's icon goes there, and the map follows

    WorldState state;
    RootObjController root;
    EventIconManager icons;
    EventSpeechBubbleManager<RequireEventCode> required_bubbles;
    EventSpeechBubbleManager<OptionalEventCode> optional_bubbles;
    EventSpeechBubbleManager<NiboshiEventCode> niboshi_bubbles;
    ToHomeSpeechBubbleController to_home_bubble;
    Album::AlbumControl album;

private:
    void CreateBackgrounds(HierarchyObject::HierarchyObjectGroup& hierGrp);
    void CreateIcons(HierarchyObject::HierarchyObjectGroup& hierGrp);
    void CreateBubbles(HierarchyObject::HierarchyObjectGroup& hierGrp);

    engine::Ref<engine::SpriteRenderer> _sprRenBGDay;
    engine::Ref<engine::SpriteRenderer> _sprRenBGNight;
    PlayCharIconController _playIconCtrl;
    HomeIconController _homeIconCtrl;
    bool _isPlaySpchBblInSE = true;  // only the first showing of the bubbles is heard
};

}  // namespace WorldMap
