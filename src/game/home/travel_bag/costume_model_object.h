#pragma once

#include <array>
#include <optional>

#include "engine/base/task.h"
#include "game/system/game_define.h"
#include "game/system/objects/hierarchy_object_group.h"

class HomeCharaHmnBlackControl;

namespace Home::TravelBag {

// The girl who tries the costumes on. Each is a model of its own, which is loaded when it is first chosen and kept
// until the bag is closed.
class CostumeModelObject final : public engine::Tracked {
public:
    using eCostumeID = Game::Common::GameDefine::eCostumeID;

    static constexpr engine::Vector3 kPosition{-1.9f, -2.2f, -1.0f};

    explicit CostumeModelObject(HierarchyObject::HierarchyObjectGroup& group);
    ~CostumeModelObject() override;

    void RequestLoadCostume(eCostumeID costume_id);
    engine::Task<> _WaitCostumeLoadComplete();

    void Show(eCostumeID costume_id, float angleY);  // she keeps the last costume on until this one is loaded
    std::optional<eCostumeID> Worn() const;          // none: not even the first could be loaded
    void MotionUpdate();
    void Release();  // once no load runs

private:
    void Dress(eCostumeID costume_id);

    engine::Ref<HierarchyObject::HierarchyObjectGroup> HierObjGrp;
    std::array<std::optional<engine::Task<>>, Game::Common::GameDefine::CostumeMax> requestList;  // by costume
    engine::Ref<engine::SceneObject> dispModel;
    engine::Ref<HomeCharaHmnBlackControl> ctrlCharaModel;
};

}  // namespace Home::TravelBag
