#pragma once

#include <span>
#include <vector>

#include "engine/picture/material.h"
#include "game/home/gallery/gallery_item.h"
#include "game/screens/movie/movie_play_work.h"
#include "game/system/input/input_check_data.h"
#include "game/system/objects/hierarchy_object_group.h"

class kvatPlayableDirector;

namespace Home::Gallery {

class EpisodeComicViewer;

// Shows one item of the gallery on the whole screen: ReqPrepare, then ReqPlay once IsPrepared, then ReqStop once
// IsEnd. A tap ends anything; videos and timelines also end by themselves. An item whose videos can't be prepared
// ends without ever being prepared.
class EventViewer final : public engine::Tracked {
public:
    static void RegistLoadResources(std::span<const GalleryItem::ItemCode> items, engine::EnumKey tag);

    explicit EventViewer(HierarchyObject::HierarchyObjectGroup& hierGrp);
    ~EventViewer() override;

    void ReqPrepare(GalleryItem::ItemCode itemCode);
    bool IsPrepared() const { return _ctrlStatus == CtrlStatus::Prepared; }
    void ReqPlay();
    bool IsEnd() const { return _isEnd; }
    void ReqStop();
    GalleryItem::ItemCode PlayItemCode() const { return _PlayItemCode; }

    void GameEarlyUpdate();
    void GameUpdate();

private:
    enum class CtrlStatus { Wait, Preparing, Prepared, Playing, PlayComplete };

    void PrepareClips();
    void ReqPrepareForWMEvent();
    void PlayClip(std::size_t index);
    void MoviePlayCallBack(Movie::MoviePlayer* player, Movie::MoviePlayer::Event ev, Movie::MoviePlayWork* work);
    void PlayTimeline();
    void PlayDrctPDEndCallback(kvatPlayableDirector* director);
    void StartSound() const;
    void StopSound() const;

    engine::Ref<HierarchyObject::HierarchyObjectGroup> group_;
    engine::Ref<engine::SceneObject> _objRoot;   // shown while an item plays
    engine::Ref<engine::SceneObject> _objEvent;  // below it: all that is made for the item
    engine::Ref<Game::Common::InputCheckData> _inputCheckScrn;
    CtrlStatus _ctrlStatus = CtrlStatus::Wait;
    GalleryItem::ItemCode _PlayItemCode = GalleryItem::ItemCode::None;
    const GalleryItem::GalleryItemPrm* _playItemPrm = nullptr;
    bool _isEnd = false;

    std::vector<Movie::VideoID> clips_;
    std::size_t _playMovIdx = 0;
    std::size_t _movPreparedCnt = 0;
    engine::MaterialPtr _matWMEvPlane;  // in the frame
    engine::Ref<engine::SceneObject> _tlPrefObj;
    engine::Ref<kvatPlayableDirector> _kvatPD;
    engine::Owned<EpisodeComicViewer> _epComicViewer;
};

}  // namespace Home::Gallery
