#pragma once

#include <vector>

#include "game/save/home_sections.h"
#include "game/system/input/button_control.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/pages/page_define.h"

namespace Home::StampAlbum {

// The open album: three double pages of 18 stamps. A tap shows a stamp large. A new stamp counts as seen as soon as its
// page is shown, and wears its mark for that one showing.
class StampAlbumDetail final : public engine::Tracked {
public:
    static void SettingBeforeResourceLoad(Page::PageID page);

    StampAlbumDetail(HierarchyObject::HierarchyObjectGroup& group, SaveData::StampAlbumData states);

    void RegistInput();
    void RemoveInput();
    void GameUpdate();
    void SetVisible(bool is_visible);  // it opens where it was closed

    const SaveData::StampAlbumData& States() const { return m_StateList; }  // with what has been seen

private:
    // A place for a stamp.
    struct StampObjData {
        engine::Ref<engine::SceneObject> m_BaseObj;
        engine::Ref<engine::SceneObject> m_NewObj;
        engine::Ref<Game::Common::InputCheckData> m_InputCheck;
        const StampData* m_StampData = nullptr;
        bool is_collected = false;

        void Show(const StampData& stamp, StampData::eSTATE state);
        bool IsRelease() const;
    };

    void Browse();
    void TurnPage(int step);
    void SetPage();
    void ShowDetailWindow(const StampObjData& slot);

    SaveData::StampAlbumData m_StateList;
    int m_NowPage = 0;

    engine::Ref<engine::SceneObject> m_TopObject;
    std::vector<StampObjData> m_StampList;  // the left page, then the right, each line by line
    engine::Ref<engine::SceneObject> m_CompLObject;
    engine::Ref<engine::SceneObject> m_CompRObject;
    engine::Ref<engine::SceneObject> page_counter_;
    Game::Common::ArrowLButtonControl m_ArrowLObject{Game::Common::InputCheckData::ePRIORITY::STAMP_ALBUM};
    Game::Common::ArrowRButtonControl m_ArrowRObject{Game::Common::InputCheckData::ePRIORITY::STAMP_ALBUM};

    engine::Ref<engine::SceneObject> m_ZoomObject;
    engine::Ref<Game::Common::InputCheckData> m_InputCheckDetail;  // all around the large stamp
};

}  // namespace Home::StampAlbum
