#pragma once

#include <span>

#include "catalogue/ids.h"

// The sounds that the timelines inside a scene play, so that an area loads them beforehand.

namespace kvatRsrc::RsrcHieTimelineSE {

using SEList = std::span<const RsrcWav::eID>;

extern const std::span<const SEList> HieTimelineSEList;  // by scene, empty where a scene has no timelines

// None for a scene without a list.
inline const SEList* GetSEList(RsrcScene::eID scene) {
    const auto index = static_cast<std::uint32_t>(scene);
    return index < HieTimelineSEList.size() && !HieTimelineSEList[index].empty() ? &HieTimelineSEList[index] : nullptr;
}

}  // namespace kvatRsrc::RsrcHieTimelineSE
