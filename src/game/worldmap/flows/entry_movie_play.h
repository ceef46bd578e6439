#pragma once

#include "game/screens/movie/movie_manager.h"
#include "game/screens/movie/timeline_movie.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/worldmap/flows/map_flow.h"

namespace WorldMap {

enum class MovType { Movie, TimeLine };

// The piece of the story with which a chapter opens: a timeline over the whole screen, or a video.
struct EntMovPrm {
    EventCode _State;
    MovType _MovType;
    Movie::VideoID _MovID;                       // under which it counts as seen
    kvatRsrc::RsrcTemplate::eID _MovTemplateID;  // of a timeline
    Movie::SoundID _WavID;
};

// Plays it, or lets the player skip it; either way it isn't shown again. It ends behind a white screen.
class EntryMoviePlay final : public MapFlow {
public:
    static const EntMovPrm* FindUnseen(EventCode state);

    EntryMoviePlay(MapScene& map, const EntMovPrm& movie, HierarchyObject::HierarchyObjectGroup& hierGrp)
        : MapFlow(map), _entMovPrm(movie), _hierGrp(&hierGrp) {}

    void RegistLoadResources(engine::EnumKey tag) const;
    engine::Task<> SetupAsync();  // a video begins before the page is seen

private:
    enum class CtrlParam { Start, Playing, FadeOuting };

    void Step(Page::PageDefine::Status pageStatus) override;
    bool IsVideo() const { return _entMovPrm._MovType == MovType::Movie; }
    bool IsOver() const;
    void PlayEntryMovieCallBack(Movie::MoviePlayer*, Movie::MoviePlayer::Event ev, Movie::MoviePlayWork*);

    EntMovPrm _entMovPrm;
    engine::Ref<HierarchyObject::HierarchyObjectGroup> _hierGrp;
    CtrlParam _step = CtrlParam::Start;
    Movie::TimelineMovie _timeline;
    bool _isVideoOver = false;
    SystemFade::FadeScreenClient _fadeScrnClient;
};

}  // namespace WorldMap
