#pragma once

#include "game/works/cats/sonar_area.h"

namespace FldStg::Old::Maze {

struct Gate;

// What the six rooms of the maze have in common. One with a sonar can't be left while the cat sits on it.
class MazeRoom : public Common::SonarArea {
public:
    MazeRoom(FldStgMapControl* map, const FloatingLIST_I& row);

protected:
    // A picture of stars that rises out of the floor when the blue cat has heard it.
    struct StarHint {
        Common::ObjectID picture;
        eZoomContentID closeUp;
        Common::TimelineID rises;
        Common::Implement::SonarPanelData panel;
        Common::Milestone found;
    };
    void AddStarHint(const StarHint& hint);

    // A door that closed behind her before the game was saved may stand between her start and where she was. So the
    // first time after a load she is moved, by the first row that fits.
    struct Resumption {
        eAreaPointID startedAt;
        const Gate* closedGate;
        Common::ObjectID movedTo;
    };
    std::vector<Resumption> m_resumptions;

private:
    void _LocalLoadedAfterSetting() override;
    void _LocalStartUpSetting() override;
    void Resume() const;

    bool m_isReplay = false;
};

}  // namespace FldStg::Old::Maze
