#pragma once

#include "engine/base/task.h"
#include "engine/scene/component.h"
#include "game/system/stage_id.h"

// Makes the game's managers and updates them, each in its order.
class GameMaster final : public engine::Component {
public:
    // The game is in the background: nobody should begin a sound.
    static bool IsNowSupended();

    // Before the game starts: after the first questions it opens this stage instead of the logo.
    static void StartInStage(eStageID stage);

    // The player ends the game. What she has done in a stage is stored, as when she goes home, and no step may follow.
    // False while she is busy there: the steps that follow are for her to get free.
    static bool StoreStageInPlay();

    bool IsEndInitProc() const { return is_end_init_proc_; }

    // Called by the system base in its frame.
    void GameEarlyUpdate();
    void GameUpdate();
    void AfterGameUpdate();
    void GameLateUpdate();

    void NoticeOnGameStart();
    void CallOnSuspend();
    void CallOnResume();

    void OnStart() override;

private:
    engine::Task<> InitProcAsync();
    void OpenFirstStages();

    bool is_end_init_proc_ = false;
};
