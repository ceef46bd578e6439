#pragma once

#include "engine/base/callback.h"
#include "engine/scene/component.h"

// What scenes put on their objects to say what they are for.

// Where a character stands to act on the object.
class FiledObjectApproachPointBase : public engine::Component {
public:
    enum class eMODE {
        NONE,
        POSROT,  // who arrives also turns to the point's forward axis
        POS,
    };
    friend const engine::EnumType& EnumTypeOf(eMODE);

    eMODE m_Mode = eMODE::NONE;

    void Fields(engine::FieldVisitor& visit) override { visit("m_Mode", m_Mode); }
};

class FiledObjectApproachPoint final : public FiledObjectApproachPointBase {};         // the girl
class FiledObjectApproachPointPartner final : public FiledObjectApproachPointBase {};  // the partner cat
// Where the girl walks when the object itself is tapped.
class FiledObjectApproachPointTouchMove final : public FiledObjectApproachPointBase {};

// How an object that can be carried lies when it is put down and when it is held. Rotations are in degrees.
class FieldObjectOffsetSettings final : public engine::Component {
public:
    engine::Vector3 Default_Postion;  // added to its place
    engine::Vector3 Default_Rotation;
    engine::Vector3 Catch_Postion;
    engine::Vector3 Catch_Rotation;

    void Fields(engine::FieldVisitor& visit) override {
        visit("Default_Postion", Default_Postion);
        visit("Default_Rotation", Default_Rotation);
        visit("Catch_Postion", Catch_Postion);
        visit("Catch_Rotation", Catch_Rotation);
    }
};

class FieldPlaceObjectSettings final : public engine::Component {
public:
    engine::Ref<engine::SceneObject> m_PlacePoint;  // what is put onto this place goes below it

    void Fields(engine::FieldVisitor& visit) override { visit("m_PlacePoint", m_PlacePoint); }
};

class FieldObjectApWarpIcon final : public engine::Component {};     // the icon below an area's warp point
class FieldObjectMapStartPoint final : public engine::Component {};  // where a map starts

// The ground of the area's characters.
class FieldObjectNavMeshSurface final : public engine::Component {
public:
    void OnCreated() override;
};

// Hands the events of the object's clips on.
class FieldObjectAnimControlEvent final : public engine::Component {
public:
    engine::Callback<void(const std::string& strcode)> m_EventHandler;

    void AnimCtrlEvent(const std::string& strcode) { m_EventHandler(strcode); }
    void OnClipEvent(const engine::ClipEvent& event) override;
};
