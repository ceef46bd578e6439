#pragma once

#include <array>
#include <optional>

#include "game/home/home_content_catalog_types.h"
#include "game/home/room/home_ctrl_work.h"
#include "game/system/input/input_check_data.h"
#include "game/system/objects/hierarchy_object_group.h"

namespace Home {

using HomeContentCatalog::eHomeContentID;

// The room, and the things in it that can be tapped. As a work it is the free room: a tap selects a content, and the
// selection stays until the page takes it. Tutorials work on this same room.
class HomeMain final : public IHomeCtrlWork {
public:
    static void SetupResourceList();

    explicit HomeMain(HierarchyObject::HierarchyObjectGroup& group);  // builds the room

    void RegistInput();
    void RemoveInput();

    void LocalInitialize() override;  // lights the marks of what is new, and forgets the selection
    void HomeUpdate() override;
    bool IsEnd() const override { return false; }
    bool IsPageExit() const override { return selection_.has_value(); }

    std::optional<eHomeContentID> Selection() const { return selection_; }
    std::optional<eHomeContentID> GetNextPageParameter();  // takes the selection

    // The menu's button isn't the room's to disable.
    void EnableOnly(eHomeContentID id);
    void EnableAll();

    void UpdateBaitBowlNewIcon();
    void UpdateStampAlbumNewIcon();

    engine::Collider2D* ColliderOf(eHomeContentID id) { return ObjectOf(id).collider.get(); }

private:
    struct HomeContentObject {
        engine::Ref<engine::Collider2D> collider;  // none for a button of the menu
        engine::Ref<Game::Common::InputCheckData> inputCheckData;
        engine::Ref<engine::SceneObject> objNewMark;
        bool isDisable = false;
    };

    HomeContentObject& ObjectOf(eHomeContentID id) { return objContent[static_cast<std::size_t>(id)]; }
    bool IsTouched(eHomeContentID id);

    std::array<HomeContentObject, HomeContentCatalog::ContentMax> objContent;
    std::optional<eHomeContentID> selection_;
};

}  // namespace Home
