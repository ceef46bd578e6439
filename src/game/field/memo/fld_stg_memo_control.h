#pragma once

#include <memory>
#include <set>

#include "engine/base/tracked.h"
#include "enums/Analytics.AnalyticsBase.AnalyticsID.h"

class FldStgMapControl;

namespace engine {
class SceneObject;
class Sprite;
}  // namespace engine

namespace FldStg::Common::Memo {

class MemoDesk;
class MemoDrawing;
class ScreenShotControl;
struct MemoInfo;

// The notepad of a stage: a sheet to draw on with a pen and an eraser, over paper or over a snapshot of the field. What
// is on it stays until the stage ends, and is never saved. The map control owns one, and steps it.
class FldStgMemoControl : public engine::Tracked {
public:
    explicit FldStgMemoControl(FldStgMapControl* map_control);
    ~FldStgMemoControl() override;

    void ResourceLoad();
    void LoadedAfterSetting();
    void MemoOpen();
    void MemoUpdate();
    bool CheckIsFinish();  // true once after the close button
    void MemoClose();
    void MemoCleanUp();

private:
    enum class eCtrlState {
        CLOSE,
        MEMO,
        SHOT,      // the player looks through the camera
        MEMO_PEN,  // the tabs slide
        MEMO_DEL,
    };

    void MakeDrawing();
    void MemoStateChange(eCtrlState state);
    void UIUpdate();

    void WorkOnSheet();
    void ChooseTool();
    void AskToEraseAll();
    void AskToOverwrite();
    void DrawUnderFinger();
    void SlideTabs();
    void AimCamera();
    void OnSnapshotTaken();

    engine::Ref<FldStgMapControl> m_parentMapCtrl;
    engine::Ref<engine::SceneObject> m_root;
    std::unique_ptr<MemoInfo> m_memoInfo;
    std::unique_ptr<MemoDesk> m_desk;
    std::unique_ptr<MemoDrawing> m_drawing;
    engine::Ref<ScreenShotControl> m_scrShotCtrl;
    std::shared_ptr<engine::Sprite> m_spr;  // the snapshot before, until the player has agreed to lose it

    eCtrlState m_eState = eCtrlState::CLOSE;
    bool m_isFinish = false;
    bool m_isReset = false;   // waits for the answer whether to erase all
    bool m_isFlmChg = false;  // whether to overwrite the snapshot
    float m_shotBtnCounter = 0.0f;
    std::set<Analytics::AnalyticsBase::AnalyticsID> m_used;  // since it was opened
};

}  // namespace FldStg::Common::Memo
