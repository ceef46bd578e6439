#pragma once

#include "game/gacha/gift_define.h"
#include "game/system/input/input_check_data.h"
#include "game/system/objects/hierarchy_object_group.h"

class kvatPlayableDirector;

namespace Gacha {

// What is seen of a play: the handle turns, a capsule rolls out and opens, and the prize stays until the player taps.
// Nothing else can be tapped meanwhile.
class GachaShow final : public engine::Tracked {
public:
    static void RegistLoadResources(engine::EnumKey tag);

    GachaShow(HierarchyObject::HierarchyObjectGroup& group, const GiftDefine::Prize& prize);

    bool GameUpdate();  // true when it is over, and has cleared up

private:
    void PlayNextAct();
    void OnActEnd(kvatPlayableDirector* director);

    engine::Ref<HierarchyObject::HierarchyObjectGroup> group_;
    engine::Ref<engine::SceneObject> root_;
    engine::Ref<Game::Common::InputCheckData> screen_;
    std::size_t next_act_ = 0;
    bool is_acting_ = false;
};

}  // namespace Gacha
