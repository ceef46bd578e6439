#include "game/system/animation/clip_pack_table.h"

void CreateClipPacks(ClipPackPlayer& player, std::span<const AnimClipPackSetInfo> table, ClipPackSlots& body,
                     ClipPackSlots& face) {
    for (const AnimClipPackSetInfo& row : table) {
        const auto slot = static_cast<std::size_t>(row.m_AcpId.value());
        body.at(slot) = player._CreateAnimClipPack(row.m_ClipList, row.m_AnimPlayMode, row.m_SyncTimeMode);
        face.at(slot) = row.m_FaceClipList.empty()
                            ? nullptr
                            : player._CreateAnimClipPack(row.m_FaceClipList, row.m_AnimPlayMode, row.m_SyncTimeMode);
    }
}
