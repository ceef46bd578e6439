#pragma once

#include "game/screens/movie/movie_manager.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/worldmap/flows/map_flow.h"

namespace WorldMap {

// The video that leads into a stage.
struct EndMovPrm {
    EventCode _State;
    Movie::MovieIDs _MovIDs;
    bool _NeedSkip;
};

// Plays it in place of the map, after a black fade. Its last picture stays until StopEndMovie.
class EndMoviePlay final : public MapFlow {
public:
    static const EndMovPrm* Find(EventCode state);

    EndMoviePlay(MapScene& map, const EndMovPrm& movie) : MapFlow(map), _endMovPrm(movie) {}

    void RegistLoadResources(engine::EnumKey tag) const;
    void StopEndMovie() const { Movie::MovieManager::ReqStop(_endMovPrm._MovIDs._MovID); }

private:
    enum class CtrlParam { Start, Preparing, PlayWait, Playing, Stop };

    void Step(Page::PageDefine::Status pageStatus) override;
    void PlayInPlaceOfMap();
    void PlayEndMovieCallBack(Movie::MoviePlayer*, Movie::MoviePlayer::Event ev, Movie::MoviePlayWork*);

    EndMovPrm _endMovPrm;
    CtrlParam _step = CtrlParam::Start;
    SystemFade::FadeScreenClient _fadeScrnClient;
};

}  // namespace WorldMap
