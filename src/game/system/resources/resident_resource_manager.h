#pragma once

#include "engine/base/callback.h"
#include "engine/base/enum_key.h"
#include "game/system/pages/page_define.h"

// What many pages need is loaded once, in the background, and stays. It comes in five groups; a page waits for those
// that it needs. Others add to a group in their own initialisation:
//
//     kvatMiddle::ResourceManager::RegistCollectResource(id, ResidentResouceManager::Tag::Boot);
//     ResidentResouceManager::AddLoadEndCallback(ResidentResouceManager::Tag::Boot, &OnEndResourceLoaded);

namespace Resource::ResidentResouceManager {

enum class Tag { Boot, OP, Title, Home, FieldStage };

void Initialize();
void RegistReqLoadResources();
void GameUpdate();

void CollectResourceLoadStart(Page::PageID page);  // queues what is due from this page on
bool IsLoadEndRegistResources(Page::PageID page);  // what this page needs is there

// Never called for a group that has been loaded already.
void AddLoadEndCallback(Tag tag, engine::Callback<void()> action);

}  // namespace Resource::ResidentResouceManager
