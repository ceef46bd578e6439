#pragma once

#include <array>

#include "engine/scene/scene_object.h"
#include "game/system/animation/object_animation_controller.h"

class FldStgMapControl;

// Marks the points to which taps send the girl, four at a time.
class FldStgApproachTargetEffControl final : public engine::Tracked {
public:
    explicit FldStgApproachTargetEffControl(FldStgMapControl* _MapControl) : m_MapControl(_MapControl) {}

    static void ReqAddResources(FldStgMapControl* _MapControl);
    void LoadedAfterSetting();
    void ReqShow(const engine::Vector3& pos);  // nothing while all are in use

private:
    void OnAnimation(engine::SceneObject* marker, ObjectAnimationController::eLayerLIST layer,
                     ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO term);

    engine::Ref<FldStgMapControl> m_MapControl;
    std::array<engine::Ref<engine::SceneObject>, 4> m_Markers;  // shown while they are in use
};
