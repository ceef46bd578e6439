#pragma once

#include "game/save/home_sections.h"
#include "game/system/input/input_check_data.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/pages/page_define.h"

namespace Home::StampAlbum {

// The closed album. Its cover counts the stamps of each rank.
class StampAlbumTop final : public engine::Tracked {
public:
    static void SettingBeforeResourceLoad(Page::PageID page);

    StampAlbumTop(HierarchyObject::HierarchyObjectGroup& group, const SaveData::StampAlbumData& states);

    void RegistInput();
    void RemoveInput();
    bool IsRelease() const;
    void SetVisible(bool is_visible) { m_TopObject->SetActive(is_visible); }

private:
    const engine::Ref<engine::SceneObject> m_TopObject;
    engine::Ref<Game::Common::InputCheckData> m_InputCheck;
};

}  // namespace Home::StampAlbum
