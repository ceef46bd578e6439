#pragma once

namespace engine {

enum class AssetKind {
    None,
    Mesh,
    AnimationClip,
    Sprite,
    Texture,
    Material,
    SceneObject,
    SoundClip,
    VideoClip,
    Scene,
    DataAsset,  // as a kind: the base of all data assets
    OtherData,  // a data asset's own kind; its base is DataAsset
};

}  // namespace engine
