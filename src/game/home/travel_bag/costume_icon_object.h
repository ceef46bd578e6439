#pragma once

#include "engine/base/callback.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/graphic.h"
#include "game/system/game_define.h"

namespace Home::TravelBag {

using Game::Common::GameDefine::eCostumeID;

// A costume's place in the bag: its number, and its picture once it is owned.
class CostumeIconObject {
public:
    CostumeIconObject(engine::SceneObject& object, eCostumeID costume, engine::Callback<void(eCostumeID)> touchEvent);

    eCostumeID Costume() const { return idx; }
    bool IsOwned() const { return unlock; }

    void SetSelected(bool is_selected);  // with a gold cover; it is no longer new then
    bool IsNew() const { return newImage->object().IsActiveSelf(); }

private:
    eCostumeID idx;
    bool unlock;
    engine::Ref<engine::ui::Image> curImage;
    engine::Ref<engine::ui::Image> newImage;
};

}  // namespace Home::TravelBag
