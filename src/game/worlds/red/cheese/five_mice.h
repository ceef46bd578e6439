#pragma once

#include <vector>

#include "game/worlds/red/common/carrying.h"

namespace FldStg::Red::Cheese {

// Five mice in a row each want one of the five blocks. Their bubbles tell which, by its colour or by its number of
// cells, or which not. When all are served they build the stairs.
class FSCW_GimickMouseFiveCtrl final : public ResettableGimmick, public IFldStgCtrlWorkInput {
public:
    using ResettableGimmick::ResettableGimmick;

private:
    class Mouse;

    void InitializeSetting() override;
    void OnRestored() override;
    void _LocalStartUpSetting() override;
    void _ReqActiveRelease() override;
    void UpdatePuzzle() override;
    eValidateResult Validate() override;
    bool IsActive() override { return m_isReceiving; }
    bool IsEnable() override;
    void PutBack() override;

    void StartReceiving();
    Task<> BuildStairs();
    void ShowStairsBuilt();

    std::vector<engine::Ref<Mouse>> m_Mouses;    // by eCtrlMOUSEID
    std::vector<engine::Ref<Carried>> m_Blocks;  // by eCtrlBLOCKID
    bool m_isReceiving = false;
};

}  // namespace FldStg::Red::Cheese
