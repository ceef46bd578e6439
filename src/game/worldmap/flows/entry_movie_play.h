#pragma once

#include "game/screens/movie/movie_play_work.h"
#include "game/system/fades/fade_screen_client.h"
#include "game/worldmap/flows/map_flow.h"

class kvatPlayableDirector;

namespace WorldMap {

// The piece of the story with which a chapter opens: a timeline over the whole screen.
struct EntMovPrm {
    EventCode _State;
    Movie::VideoID _MovID;  // under which it counts as seen
    kvatRsrc::RsrcTemplate::eID _MovTemplateID;
    Movie::SoundID _WavID;
};

// Plays it, or lets the player skip it; either way it isn't shown again. It ends behind a white screen.
class EntryMoviePlay final : public MapFlow {
public:
    static const EntMovPrm* FindUnseen(EventCode state);

    EntryMoviePlay(MapScene& map, const EntMovPrm& movie) : MapFlow(map), _entMovPrm(movie) {}

    void RegistLoadResources(engine::EnumKey tag) const;

private:
    enum class CtrlParam { Start, Playing, ShowPopup, Stop, FadeOuting };

    void Step(Page::PageDefine::Status pageStatus) override;
    void StartTimeline();
    void WatchSkipButton();
    void WaitForSkipAnswer();
    void Pause(bool is_paused);
    void RemoveTimeline();
    void PlayDrctPDEndCallback(kvatPlayableDirector*) { _step = CtrlParam::Stop; }

    EntMovPrm _entMovPrm;
    CtrlParam _step = CtrlParam::Start;
    SystemFade::FadeScreenClient _fadeScrnClient;
    engine::Ref<engine::SceneObject> _tlPrefObj;
    engine::Ref<kvatPlayableDirector> _kvatPD;
    Game::Common::ButtonControl _tlSkipBtnCtrl{Game::Common::InputCheckData::ePRIORITY::MOVIE_SKIP};
};

}  // namespace WorldMap
