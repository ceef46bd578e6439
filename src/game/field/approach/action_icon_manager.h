#pragma once

#include <vector>

#include "engine/physics3d/collider.h"
#include "engine/picture/camera.h"
#include "engine/picture/sprite_renderer.h"
#include "game/field/approach/action_icon_types.h"
#include "game/system/input/input_check_data.h"
#include "game/system/objects/hierarchy_object_group.h"

// The icon of one action object, which decides when it is shown and where in the field it points. Shown or moved in one
// frame, it is seen so in the next; hidden, at once.
class ActiionIconData final : public engine::Tracked {
public:
    ActiionIconData(engine::SceneObject* icon, eActionIconTYPE eType, int layer);
    ~ActiionIconData() override;

    void SetPosition(const engine::Vector3& position) { m_Position = position; }
    engine::Vector3 GetPosition() const { return m_Position + m_AdjustPosition; }
    engine::Vector2 TouchOffset() const;  // on the 2D layer, from the point that it shows to where taps hit it
    void SetVisible(bool visible);
    bool IsRelease() const;  // tapped in this frame
    void SetType(eActionIconTYPE eType);
    eActionIconTYPE m_eType() const { return m_Type; }
    engine::SpriteRenderer& Renderer() const { return *m_Sprite; }
    bool IsShown() const { return m_TopSceneObject && m_TopSceneObject->IsActiveInScene(); }
    const engine::SceneObject& object() const { return *m_PrfSceneObject; }

private:
    friend class ActionIconManager;

    void SetLook(const engine::SpritePtr& sprite, const engine::Vector3& touch_centre);
    void UpdatePosition(const engine::Vector3& position);
    engine::Bounds Box() const;  // as it stands now, flat
    void MoveAside(float way, eActionIconTYPE eType);
    void MoveBack();

    engine::Ref<engine::SceneObject> m_TopSceneObject;  // moved and switched
    engine::Ref<engine::SceneObject> m_PrfSceneObject;  // the icon below it
    engine::Ref<engine::SpriteRenderer> m_Sprite;
    engine::Ref<engine::BoxCollider> m_PrfCollider;  // what taps hit
    engine::Ref<Game::Common::InputCheckData> m_InputCheck;
    engine::SpritePtr m_TemplateSprite;  // what PUT looks like
    engine::Vector3 m_ColiderCenter;     // of the template
    eActionIconTYPE m_Type = eActionIconTYPE::TOP;
    eActionIconTYPE m_DefType;
    engine::Vector3 m_Position;        // in the field
    engine::Vector3 m_AdjustPosition;  // keeps neighbours apart
    bool m_IsReqVisible = false;
};

// Draws the icons of a stage over the field, and keeps them from covering each other.
class ActionIconManager final : public engine::Tracked {
public:
    void Initialize(engine::Camera* camera3D, engine::Camera* camera2D, int layer2D);

    ActiionIconData* Create(const engine::Vector3& pos, eActionIconTYPE eType);  // none before Initialize
    void Remove(ActiionIconData* icon);
    void AllRemove() { m_IconList.clear(); }
    void SetAllEnable(bool isEnable);
    void Update();

private:
    void CheckColider();

    std::vector<engine::Owned<ActiionIconData>> m_IconList;  // in the order of their making
    engine::Ref<engine::Camera> m_Camera3D;
    engine::Ref<engine::Camera> m_Camera2D;
    engine::Ref<HierarchyObject::HierarchyObjectGroup> m_HieObjGroup;
    int m_Layer2D = 0;
    int m_Index = 0;  // for the names
};
