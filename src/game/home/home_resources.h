#pragma once

#include <initializer_list>

#include "game/system/pages/page_define.h"
#include "middle/resource/resource_manager.h"

namespace Home {

// For the parts of the home page, before its resources load. They are given back with the page.
inline void LoadWithHome(std::initializer_list<engine::EnumKey> resources) {
    kvatMiddle::ResourceManager::RegistCollectResource(resources, Page::PageID::Home);
}

}  // namespace Home
