#include "game/home/stamp_album/stamp_album_top.h"

#include "catalogue/rsrc_template.h"
#include "game/home/stamp_album/album_parts.h"
#include "game/home/stamp_album/stamp_table.h"
#include "middle/resource/resource_manager.h"

namespace Home::StampAlbum {

using Template = kvatRsrc::RsrcTemplate::eID;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

struct CollectData {
    StampData::eRANK rank;
    engine::Vector3 place;  // in the world
};
constexpr CollectData kRows[] = {
    {StampData::eRANK::NORMAL, {-1.645f, 0.736f, -0.15f}},
    {StampData::eRANK::RARE, {-1.645f, -0.606f, -0.15f}},
    {StampData::eRANK::SRARE, {-1.645f, -1.95f, -0.15f}},
};

constexpr engine::Vector2 kBookSize{4.3f, 5.0f};
constexpr engine::Vector2 kBookMiddle{2.25f, 0.1f};  // seen from its spine

}  // namespace

void StampAlbumTop::SettingBeforeResourceLoad(Page::PageID page) {
    kvatMiddle::ResourceManager::RegistCollectResource(std::array{Template::prf0105pstbplcls, Template::prf0105collect},
                                                       page);
}

StampAlbumTop::StampAlbumTop(HierarchyObject::HierarchyObjectGroup& group, const SaveData::StampAlbumData& states)
    : m_TopObject(group.CreateSceneObject(Template::prf0105pstbplcls)) {
    for (const CollectData& row : kRows) {
        int collected = 0;
        int total = 0;
        for (const StampData& stamp : Stamps()) {
            if (stamp.m_eRank == row.rank) {
                ++total;
                collected += StampData::IsCollected(states.GetStatus(stamp.m_eID)) ? 1 : 0;
            }
        }
        engine::SceneObject* counter = group.CreateSceneObject(Template::prf0105collect, m_TopObject.get());
        counter->transform().SetPosition(row.place);
        ShowCount(*counter, collected, total);
    }
}

void StampAlbumTop::RegistInput() {
    m_InputCheck = RegistBox(*m_TopObject, kBookSize, kBookMiddle);
}

void StampAlbumTop::RemoveInput() {
    GameInputManager::RemoveInputData(m_InputCheck.get());
}

bool StampAlbumTop::IsRelease() const {
    return GameInputManager::IsRelease(m_InputCheck.get());
}

}  // namespace Home::StampAlbum
