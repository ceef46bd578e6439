#pragma once

#include "game/system/pages/page_controller.h"

namespace WorldMap {

class BeginingPlay;
class EndMoviePlay;
class EntryMoviePlay;
class MapFlow;
class MapScene;
class ResumePlay;

// The page between the home and the stages: a town in which the story waits behind speech bubbles. It sets the map up
// as the saved game says, runs its flows (flows/) one after the other, and leaves for where the player wants to go.
class WorldMapController final : public Page::PageContorller {
public:
    explicit WorldMapController(PageID page);
    ~WorldMapController() override;

    // For the home: side stories that can no longer be met on the map count as seen, so that the gallery has them.
    // The caller saves.
    static void ForceAchiveOptEvent();

protected:
    void SettingBeforeResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    void SettingAfterResourceLoad(PageID prevPage, const PageSetupPrmPtr& setUpPrm) override;
    engine::Task<> SetupAsync(PageID prevPage, PageSetupPrmPtr setUpPrm) override;
    void CallOnFirstFrame() override;
    void GameUpdate(Status pageStatus) override;
    void CallOnLastFrame() override;
    void CleanUp() override;

private:
    enum class CtrlStatus { EntryMoviePlay, BeginingPlay, ResumePlay, EndMoviePlay, ToFieldStage, ToHome, Exit };

    void ChooseFlows();
    void RunStatus(Status pageStatus);
    void RunPlay(MapFlow& play, Status pageStatus);
    void ToFieldStage();
    void ToHome();
    void ToGachaCommon();

    engine::Owned<MapScene> _map;
    // Those that this visit has.
    engine::Owned<EntryMoviePlay> _entryMovie;
    engine::Owned<BeginingPlay> _beginingPlay;
    engine::Owned<ResumePlay> _resumePlay;
    engine::Owned<EndMoviePlay> _endMovie;
    bool _isFldStgResumePlay = false;
};

}  // namespace WorldMap
