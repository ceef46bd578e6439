/*
 * Checks the puzzles solved on the field and times the clear mark that follows a success. The
 * manager wraps each suitable work in a control and passes requests to the one that matches. A
 * check that succeeds puts the control into Directing, and the updates count the time until the
 * mark is removed. Without ControlUpdateCall the mark would stay until the release.
 */
#include "game/field/area/input_puzzles.h"

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/run/clock.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "game/field/stage_types.h"
#include "game/system/layers.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/sound/sound_manager.h"

namespace HierarchyObjectManager = HierarchyObject::HierarchyObjectManager;

FldStgCtrlWorkInputControl::FldStgCtrlWorkInputControl(FldStgCtrlWork* work) : m_Work(work) {}

// A cast across to the interface, which FldStgCtrlWork itself need not know. It gives null if the
// work is null.
IFldStgCtrlWorkInput* FldStgCtrlWorkInputControl::CtrlWork() const {
    return dynamic_cast<IFldStgCtrlWorkInput*>(m_Work.get());
}

FldStgCtrlWorkInputControl::Status FldStgCtrlWorkInputControl::CheckStatus() {
    const Status status = CtrlWork()->Validate();
    if (status == Status::Success) {
        // A second success while the mark is showing replaces it, so there is one mark at most and
        // its time starts again from zero.
        RemoveMark();
        _objClear = HierarchyObjectManager::CreateSceneObject(kvatRsrc::RsrcTemplate::eID::prf1000queeffclear,
                                                              Page::PageID::Stage);
        _objClear->SetLayerInTree(Layer::k2D);
        SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000sequetrue);
        m_WorkStatus = WorkStatus::Directing;
        _workSec = 0.0f;
    }
    return status;
}

void FldStgCtrlWorkInputControl::ControlUpdateCall() {
    if (m_WorkStatus != WorkStatus::Directing) {
        return;
    }
    _workSec += engine::clock::FrameTime();
    if (_workSec >= FldStgDefine::TRUE_SE_PLAY_SEC) {
        RemoveMark();
    }
}

// Also called when no mark exists, on a first success and on the release of an area; the destroy
// call then receives null.
void FldStgCtrlWorkInputControl::RemoveMark() {
    HierarchyObjectManager::DestroySceneObject(_objClear.get());
    _objClear = nullptr;
    m_WorkStatus = WorkStatus::NotWork;
}

void FldStgCtrlWorkInputManger::ReqControlWorkSetting(FldStgCtrlWork* ctrlWork) {
    // Works without the interface are passed over, so the area can offer all of its works.
    if (dynamic_cast<IFldStgCtrlWorkInput*>(ctrlWork) != nullptr) {
        _inputCtrls.emplace_back(ctrlWork);
    }
}

FldStgCtrlWorkInputManger::Status FldStgCtrlWorkInputManger::ReqCheckCtrlWorkInputStatus(
    const IFldStgCtrlWorkInput* ctrlWork) {
    auto* control = engine::FindIn(_inputCtrls, ctrlWork, &FldStgCtrlWorkInputControl::CtrlWork);
    // A work that was never registered gets None, which is neither success nor failure.
    return control != nullptr ? control->CheckStatus() : Status::None;
}

FldStgCtrlWorkInputManger::WorkStatus FldStgCtrlWorkInputManger::ReqCheckCtrlWorkInputWorkStatus(
    const IFldStgCtrlWorkInput* ctrlWork) const {
    const auto* control = engine::FindIn(_inputCtrls, ctrlWork, &FldStgCtrlWorkInputControl::CtrlWork);
    return control != nullptr ? control->_WorkStatus() : WorkStatus::NotWork;
}

void FldStgCtrlWorkInputManger::ControlUpdateCall() {
    std::ranges::for_each(_inputCtrls, &FldStgCtrlWorkInputControl::ControlUpdateCall);
}

void FldStgCtrlWorkInputManger::ActiveRelease() {
    std::ranges::for_each(_inputCtrls, &FldStgCtrlWorkInputControl::RemoveMark);
}
