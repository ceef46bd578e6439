/*
 * Gives the rooms of the maze their music, their star hints and the place where she stands after a
 * load. Loading notes whether one of the doors in m_resumptions is flagged as closed, and the
 * start then uses that note to look for a row that fits. The derived rooms must have filled the
 * rows by then.
 */
#include "game/worlds/old/maze/maze_room.h"

#include "catalogue/rsrc_wav.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/worlds/old/common/journey_works.h"
#include "game/worlds/old/maze/maze_gates.h"

namespace FldStg::Old::Maze {

MazeRoom::MazeRoom(FldStgMapControl* map, const FloatingLIST_I& row) : SonarArea(map, row) {
    m_SoundBgmID = SoundID::snd0330bgm01starmaze;
}

void MazeRoom::AddStarHint(const StarHint& hint) {
    AddWork<GimickZoomCommonCtrl>({.targetObjID = hint.picture, .zoomContentID = hint.closeUp, .when = hint.found});
    StayFor(AddWork<FldStgSonarPoint2ndCommon>(
        {.panel = hint.panel, .icons = {{hint.picture, hint.rises}}, .restoredTlId = hint.rises, .done = hint.found}));
}

void MazeRoom::_LocalLoadedAfterSetting() {
    m_isReplay = std::ranges::any_of(
        m_resumptions, [](const Resumption& row) { return row.closedGate->WasClosedBehindHer(TheMaze()); });
}

// Before the doors' own start, which forgets what has closed.
void MazeRoom::_LocalStartUpSetting() {
    UpdateMap(map(), MapPattern::C);
    // The exchange uses the note up, so a later start of the same room doesn't move her again.
    if (std::exchange(m_isReplay, false)) {
        Resume();
    }
}

void MazeRoom::Resume() const {
    for (const auto& [started_at, gate, moved_to] : m_resumptions) {
        // A door that has its keys again is no obstacle, so its row is passed over even if the
        // flag is set.
        if (started_at == m_StartInApPointId() && gate->WasClosedBehindHer(TheMaze()) && !gate->IsUnlocked(TheMaze())) {
            map().m_ControlTargetCharaCtrl->StandAt(FldStgCtrlWork::ObjectOf(moved_to).transform());
            return;
        }
    }
}

}  // namespace FldStg::Old::Maze
