#pragma once

// The grain and tint that lie over the field stages, another for each world. Ask for a type, wait until it is ready:
//
//     ScreenEffectManager::ChangeType(ScreenEffectManager::eTYPE::STAGE1);     // shown once it is loaded
//     ...  if (ScreenEffectManager::IsReadyEnd())
namespace Game::Common::ScreenEffectManager {

enum class eTYPE {
    NONE,
    COMMON,
    STAGE1,
    STAGE2,
    STAGE2_WATER,
    STAGE3,
    STAGE4,
    STAGE4_SHADOW,
    STAGE5,
    STAGE8,
    ENTRANCE,
    MAX,
};

void Initialize();
void GameUpdate();

bool IsReadyEnd();
void ChangeType(eTYPE eType);  // ignored unless it is ready
void SetVisible(bool isVisible);

}  // namespace Game::Common::ScreenEffectManager
