#pragma once

#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/home/doll_house/doll_catalog.h"
#include "game/home/doll_house/drag_object.h"

namespace Home::DollHouse {

using Game::Common::GameDefine::DollID;

// One doll on the shelves: how it looks, and what the finger does to it. Where it may stand, DollShelves decides.
class DollObject final : public engine::Tracked {
public:
    enum class eDragStatus { NONE, DRAG, DROP };

    DollObject(const DollData& data, engine::SceneObject& object, float restingDepth);

    DollID Id() const { return data_.id; }
    bool IsNew() const { return isNew; }
    engine::Vector3 Position() const { return objDoll->transform().Position(); }
    engine::Rect GetUpdateRect() const;  // in the world

    void RegistInput();
    void RemoveInput() { touch_.RemoveInput(); }

    void Appear();  // a new doll pops up
    void UpdateNewIcon();
    void HideNewIcon() { objNewIcon->SetActive(false); }
    void SetEditable(bool is_editable);  // it is larger then, and can be dragged
    void ViewUpdate();

    bool IsTappedForGallery() const { return data_.linkGallery && touch_.IsRelease(); }
    void PressCheck() { isSelPress = touch_.IsPress(); }
    void ClearIsSelPress() { isSelPress = false; }

    void inputCheckDrag();
    eDragStatus DragStatus() const { return dragStatus; }
    void FollowFinger();
    void StandAt(const engine::Vector3& local_position);
    void Settle() { dragStatus = eDragStatus::NONE; }

    PlaceInfo place;
    bool target = false;  // the dragged doll would change places with it

private:
    engine::Vector2 Finger() const;
    void DollOnDrag();
    void DollOnEndDrag();

    const DollData& data_;
    engine::Ref<engine::SceneObject> objDoll;
    engine::Ref<engine::SceneObject> objDollAni;
    engine::Ref<engine::SceneObject> objNewIcon;
    engine::Ref<engine::SpriteRenderer> renderer;
    engine::Ref<engine::SpriteRenderer> rendererShadow;
    DragObject touch_;
    eDragStatus dragStatus = eDragStatus::NONE;
    engine::Vector2 grip_;     // from the finger to the doll, so that it doesn't jump when it is taken
    engine::Vector2 posWorld;  // where the finger has it
    float posZ;
    bool isNew;
    bool dragEnable = false;
    bool isSelPress = false;
};

}  // namespace Home::DollHouse
