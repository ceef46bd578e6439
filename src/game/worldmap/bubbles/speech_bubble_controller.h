#pragma once

#include "catalogue/ids.h"
#include "engine/base/enum_key.h"
#include "engine/base/tracked.h"
#include "game/worldmap/icons/icon_controller.h"

namespace engine {
class Animator;
class Collider2D;
}  // namespace engine
namespace Game::Common {
class InputCheckData;
}

namespace WorldMap {

// A speech bubble over an icon. It pops up when it is shown, and can be tapped once it has.
class SpeechBubbleController {
public:
    void ReqShow();  // unless it is disabled
    void ReqHide();
    void SetEnable(bool flag);  // false hides it; true doesn't show it

    void GameUpdate();
    bool IsTouch() const { return _isTouch; }  // in the last update

protected:
    using Group = HierarchyObject::HierarchyObjectGroup;

    void CreateFrame(Group& hierGrp, const IconController& icon, SpeechBubbleDirType shape);
    engine::SceneObject* CreatePicture(Group& hierGrp, kvatRsrc::RsrcTemplate::eID picture);

private:
    engine::Ref<engine::SceneObject> _bblObj;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::Collider2D> _boxCol;
    engine::Ref<Game::Common::InputCheckData> _inputCheck;  // while it is shown
    bool _isEnable = true;
    bool _isTouch = false;
};

// Shows a house.
class ToHomeSpeechBubbleController final : public SpeechBubbleController {
public:
    static void RegistLoadResources(engine::EnumKey tag);
    void CreateObject(Group& hierGrp, const HomeIconController& parIconCtrl);
};

// Offers an event: with an exclamation mark the one that leads on, with three dots a side story, and with a fish the
// fish visit, once the player knows what it is.
class EventSpeechBubbleController final : public SpeechBubbleController {
public:
    static void RegistLoadResources(engine::EnumKey tag);

    EventSpeechBubbleController(Group& hierGrp, const EventIconController& icon, const WorldMapSpeechBubblePrm& layout,
                                engine::EnumKey eventCode);

    void ReqShow(bool isViewedNiboshiEntMov);

    engine::EnumKey EventCode;
    EventIconCode TargetIconCode;

private:
    engine::Ref<engine::SceneObject> _beforeFish;  // the two pictures of a fish visit
    engine::Ref<engine::SceneObject> _fish;
};

}  // namespace WorldMap
