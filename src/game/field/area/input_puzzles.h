#pragma once

#include <vector>

#include "engine/base/tracked.h"

namespace engine {
class SceneObject;
}
class FldStgCtrlWork;

// Puzzles that are solved on the field itself: blocks in their places, weights on a scale. Such a work takes this
// interface, and asks its area to check it. A success shows the clear mark for half a second:
//
//     if (area().ReqCheckCtrlWorkInputStatus(this) == eValidateResult::Success) ...      // once
//     if (area().ReqCheckCtrlWorkInputWorkStatus(this) == WorkStatus::NotWork) ...       // the mark has gone
class IFldStgCtrlWorkInput {
public:
    enum class eValidateResult { None, Success, Failure };
    enum class WorkStatus { NotWork, Directing };

    virtual ~IFldStgCtrlWorkInput() = default;
    virtual eValidateResult Validate() = 0;
};

// Checks one such work, and shows its mark.
class FldStgCtrlWorkInputControl {
public:
    using Status = IFldStgCtrlWorkInput::eValidateResult;
    using WorkStatus = IFldStgCtrlWorkInput::WorkStatus;

    explicit FldStgCtrlWorkInputControl(FldStgCtrlWork* work);

    IFldStgCtrlWorkInput* CtrlWork() const;
    Status CheckStatus();
    WorkStatus _WorkStatus() const { return m_WorkStatus; }
    void ControlUpdateCall();
    void RemoveMark();

private:
    engine::Ref<FldStgCtrlWork> m_Work;
    WorkStatus m_WorkStatus = WorkStatus::NotWork;
    float _workSec = 0.0f;  // since the mark appeared
    engine::Ref<engine::SceneObject> _objClear;
};

// Every area has one, and offers it each of its works.
class FldStgCtrlWorkInputManger {
public:
    using Status = FldStgCtrlWorkInputControl::Status;
    using WorkStatus = FldStgCtrlWorkInputControl::WorkStatus;

    void ReqControlWorkSetting(FldStgCtrlWork* ctrlWork);
    Status ReqCheckCtrlWorkInputStatus(const IFldStgCtrlWorkInput* ctrlWork);
    WorkStatus ReqCheckCtrlWorkInputWorkStatus(const IFldStgCtrlWorkInput* ctrlWork) const;
    void ControlUpdateCall();
    void ActiveRelease();  // no mark stays behind

private:
    std::vector<FldStgCtrlWorkInputControl> _inputCtrls;
};
