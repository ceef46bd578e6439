#pragma once

#include "catalogue/ids.h"
#include "engine/base/tracked.h"
#include "game/system/effects/screen_effect_manager.h"

namespace engine {
class Camera;
class SceneObject;
}  // namespace engine

namespace FldStg::Common {

// What lies behind the field and over it: the background picture, the effect before the camera, and the grain. The
// world has its own of each, and NONE comes back to that.
class StageBackdrop final : public engine::Tracked {
public:
    using TemplateID = kvatRsrc::RsrcTemplate::eID;
    using eTYPE = Game::Common::ScreenEffectManager::eTYPE;

    // Everything is loaded.
    StageBackdrop(engine::Camera* camera, TemplateID background, TemplateID effect, eTYPE grain);

    void SetBG(TemplateID bgID);
    void SetEffect(TemplateID effID);
    void ChangeScrnEffect(eTYPE type);
    bool IsReady() const;  // the grain that is wanted is there

    void GameUpdate();  // after the camera's
    void CleanUp();

private:
    // A copy of one template at a time.
    struct Shown {
        void Show(TemplateID id, engine::SceneObject* parent);

        const TemplateID usual;
        TemplateID now{-1};
        engine::Ref<engine::SceneObject> object = nullptr;
    };

    void PlaceBackground();
    void HandOverGrain();

    const engine::Ref<engine::Camera> camera_;
    Shown background_;
    Shown effect_;
    const eTYPE usual_grain_;
    eTYPE wanted_grain_ = eTYPE::NONE;
    eTYPE grain_ = eTYPE::NONE;
};

}  // namespace FldStg::Common
