#pragma once

#include "game/screens/movie/story_movie.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/worldmap/flows/map_flow.h"

namespace WorldMap {

// The piece of the story with which a chapter opens, over the whole screen.
struct EntMovPrm {
    EventCode _State;
    Movie::StoryMovie::MovPrm _Movie;
};

class EntryMoviePlay final : public MapFlow {
public:
    // None when the state has no piece, or the player has seen it.
    static const EntMovPrm* FindUnseen(EventCode state);

    EntryMoviePlay(MapScene& map, const EntMovPrm& movie, HierarchyObject::HierarchyObjectGroup& hierGrp)
        : MapFlow(map), _movie(movie._Movie), _hierGrp(&hierGrp) {}

    void RegistLoadResources(engine::EnumKey tag) const;
    engine::Task<> SetupAsync();  // a video starts behind the covered screen

private:
    enum class CtrlParam { Start, Playing, FadeOuting };

    void Step(Page::PageDefine::Status pageStatus) override;

    Movie::StoryMovie _movie;
    engine::Ref<HierarchyObject::HierarchyObjectGroup> _hierGrp;
    CtrlParam _step = CtrlParam::Start;
    SystemFade::FadeScreenClient _fadeScrnClient;
};

}  // namespace WorldMap
