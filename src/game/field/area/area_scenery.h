#pragma once

#include <span>
#include <vector>

#include "game/field/area/ambience.h"
#include "game/field/area/area_types.h"

namespace engine {
class SceneObject;
}

namespace FldStg::Common::Floating {

// What comes and goes with an area besides its scene: the effects before the camera, and its ambient sounds.
class AreaScenery final : public engine::Tracked {
public:
    FldStgFloatingPlayENV& AddAmbience(std::span<const kvatRsrc::RsrcWav::eID> sounds, float shortest_pause,
                                       float longest_pause);
    void ReqAddLoadResource(FldStgFloatingControl& area, std::span<const FldStgFloatingEffectPrm> effects) const;

    void ShowEffects(std::span<const FldStgFloatingEffectPrm> effects, engine::SceneObject& camera);
    void StartAmbience();
    void GameUpdate();
    void CallOnChageFloating();
    void ActiveRelease();

private:
    struct Ambience {
        engine::Owned<FldStgFloatingPlayENV> player;
        float shortest_pause;
        float longest_pause;
    };

    std::vector<Ambience> ambiences_;
    std::vector<kvatRsrc::RsrcWav::eID> sounds_;
    std::vector<engine::Ref<engine::SceneObject>> effects_;
};

}  // namespace FldStg::Common::Floating
