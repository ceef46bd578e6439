#pragma once

#include <span>
#include <vector>

#include "engine/ui/graphic.h"
#include "game/home/gallery/gallery_item_types.h"
#include "game/system/input/input_check_data.h"
#include "game/system/objects/hierarchy_object_group.h"

namespace Home::Gallery {

using GalleryItem::ItemCode;

// The small picture of an item. A comic that has never been read is grey, and carries a gift.
class ThumbnailControl {
public:
    ThumbnailControl(ItemCode itemCode, HierarchyObject::HierarchyObjectGroup& hierGrp, engine::SceneObject* parentObj);

    ItemCode Item() const { return _ItemCode; }
    bool IsLock() const { return _IsLock; }
    bool IsTouch() const;

    void UpdateStatus();  // from the save
    void GameEarlyUpdate();

private:
    ItemCode _ItemCode;
    engine::Ref<engine::SceneObject> _Obj;
    engine::Ref<engine::SceneObject> _objNewMark;
    engine::Ref<Game::Common::InputCheckData> _inputCheck;
    bool _IsLock = false;
};

// The thumbnails of what is unlocked in a doll's gallery. The page asks which one the player wants to see.
class ThumbnailManager final : public engine::Tracked {
public:
    static void RegistLoadResources(engine::EnumKey tag);

    ThumbnailManager(std::span<const ItemCode> items, HierarchyObject::HierarchyObjectGroup& hierGrp,
                     engine::SceneObject& scrollView);

    void ReqStartSelectItem();
    void GameEarlyUpdate();
    void GameUpdate();
    ItemCode GetRepPlayGalleryItemCode() const;  // None until one is chosen
    void ReqPlay() { _ctrlStatus = CtrlStatus::PlayEvent; }

private:
    enum class CtrlStatus { SelectItem, PopupMedal, ReqPlayEvent, PlayEvent };

    void SelectItem();
    void ReqPopupMedal();
    void WaitForPopupMedal();

    CtrlStatus _ctrlStatus = CtrlStatus::SelectItem;
    std::vector<ThumbnailControl> _thumbCtrls;
    ItemCode _reqPlayItemCode = ItemCode::None;
    engine::Ref<engine::Collider2D> _colMask;  // what is seen of the list: no thumbnail is touched outside it
};

}  // namespace Home::Gallery
