#pragma once

#include <array>
#include <span>

#include "game/system/animation/model_motion_controller.h"
#include "game/system/objects/hierarchy_object_group.h"

class HomeCharaHmnBlackControl;

namespace Home::MainChara {

using Chances = std::array<int, 5>;  // in per cent

// A column of this row, by chance; the first where there is no such row.
int DrawLot(std::span<const Chances> table, int row);

// The girl on her chair, with the album on her knees. She does one thing a few times over, then draws another.
class MainCharaController final : public engine::Tracked {
public:
    static void SetupResourceList();

    void CreateHierarchy(HierarchyObject::HierarchyObjectGroup& group);
    void DispModelAfterUpdate();

private:
    enum class eHomeAction { CHAIR_IDLE, CHAIR_TURN_PAGE, CHAIR_SLEEP, CHAIR_BATABATA, CHAIR_LOOK_ALBUM };

    void ChangeAction(eHomeAction action, bool sleeps_deeply, int loop);
    void AnimClipExecEventHandler(engine::SceneObject*, scr_ModelMotionController::eLayerLIST,
                                  ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO, bool);

    engine::Ref<HomeCharaHmnBlackControl> ctrlCharaModel;
    eHomeAction actionNow = eHomeAction::CHAIR_IDLE;
    int loopCount = 0;  // passes that are left
};

}  // namespace Home::MainChara
