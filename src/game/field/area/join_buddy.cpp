/*
 * Runs the announcement that someone has joined: popup, jingle and lowered music. The manager
 * keeps one control for each work that bears the mark, and a request moves that control from
 * BeforeJoin to ShowPopup. From there the updates lead through VolCtrl to AfterJoined, where it
 * stays. Popup and music end independently, so the work may go on while the music is still low.
 */
#include "game/field/area/join_buddy.h"

#include <algorithm>

#include "catalogue/rsrc_wav.h"
#include "engine/run/clock.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/sound/sound_manager.h"

namespace FldStg::Common::JoinBuddy {

namespace {

using Popup::PopupWindowManager::eKIND;

constexpr float VolCtrlSec = 2.5f;  // then the music comes back, whether the popup is still open or not
// A share of the default volume, not of the current one: a default of 0.5 is lowered to 0.1.
constexpr float kLoweredVolume = 0.2f;
constexpr float kLoweringSec = 0.15f;
constexpr float kRaisingSec = 0.3f;

eKIND PopupOf(JoinBuddyType type) {
    switch (type) {
        case JoinBuddyType::RedCat:
            return eKIND::CAT_RED;
        case JoinBuddyType::WaterblueCat:
            return eKIND::CAT_SKYBLUE;
        case JoinBuddyType::YellowCat:
            return eKIND::CAT_YERROW;
        case JoinBuddyType::GreenCat:
            return eKIND::CAT_GREEN;
        case JoinBuddyType::MagoBaby:
            return eKIND::STAGE5_START;
        case JoinBuddyType::BlueCat:
            return eKIND::CAT_BLUE;
    }
    // Reached only by a value that is none of the cases above.
    return eKIND::CAT_RED;
}

}  // namespace

FldStgCtrlWorkJoinBuddyControl::FldStgCtrlWorkJoinBuddyControl(FldStgCtrlWork* work) : _CtrlWork(work) {}

// Compares the interface part of the work, since the caller's pointer is of that type and may
// differ from the address of the work itself.
bool FldStgCtrlWorkJoinBuddyControl::IsFor(const IFldStgCtrlWorkJoinBuddy* work) const {
    return dynamic_cast<const IFldStgCtrlWorkJoinBuddy*>(_CtrlWork.get()) == work;
}

void FldStgCtrlWorkJoinBuddyControl::ReqJoinBuddy(JoinBuddyType type) {
    // The state never returns to BeforeJoin, so this lets a single request through.
    if (_ctrlStatus != CtrlStatus::BeforeJoin) {
        return;
    }
    _popupKind = PopupOf(type);
    Popup::PopupWindowManager::Show(_popupKind);
    SoundManager::SetVolumeBGMs(SoundManager::GetDefBgmVol() * kLoweredVolume, kLoweringSec);
    SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000mepupnakama);
    _ctrlStatus = CtrlStatus::ShowPopup;
}

void FldStgCtrlWorkJoinBuddyControl::ControlUpdateCall() {
    if (_ctrlStatus != CtrlStatus::ShowPopup && _ctrlStatus != CtrlStatus::VolCtrl) {
        return;
    }
    // The cap makes the comparison below exact: 2.49 plus a frame of 0.02 would be 2.51, and
    // becomes 2.5. While the popup stays open longer, the time remains there and the volume
    // request is repeated each frame.
    _volCtrlSec = std::min(_volCtrlSec + engine::clock::FrameTime(), VolCtrlSec);
    const bool is_jingle_over = _volCtrlSec == VolCtrlSec;
    if (is_jingle_over) {
        SoundManager::SetDefVolumeBGMs(kRaisingSec);
    }

    // If the popup is closed after 1 second, VolCtrl waits out the other 1.5. If it is closed
    // after 4, the next update already reaches AfterJoined.
    if (_ctrlStatus == CtrlStatus::ShowPopup) {
        if (Popup::PopupWindowManager::GetResult(_popupKind) == Popup::PopupWindowManager::eRESULT::OK) {
            _ctrlStatus = CtrlStatus::VolCtrl;
        }
    } else if (is_jingle_over) {
        _ctrlStatus = CtrlStatus::AfterJoined;
    }
}

FldStgCtrlWorkJoinBuddyControl::WorkStatus FldStgCtrlWorkJoinBuddyControl::_WorkStatus() const {
    // VolCtrl counts as NotWork, so the work is released as soon as the popup is confirmed.
    return _ctrlStatus == CtrlStatus::ShowPopup ? WorkStatus::ShowPopup : WorkStatus::NotWork;
}

void FldStgCtrlWorkJoinBuddyManger::ReqControlWorkSetting(FldStgCtrlWork* work) {
    if (dynamic_cast<IFldStgCtrlWorkJoinBuddy*>(work) != nullptr) {
        _ctrls.emplace_back(work);
    }
}

void FldStgCtrlWorkJoinBuddyManger::ReqJoinBuddy(const IFldStgCtrlWorkJoinBuddy* work, JoinBuddyType type) {
    const auto control = std::ranges::find_if(_ctrls, [work](const auto& each) { return each.IsFor(work); });
    if (control != _ctrls.end()) {
        control->ReqJoinBuddy(type);
    }
}

FldStgCtrlWorkJoinBuddyManger::WorkStatus FldStgCtrlWorkJoinBuddyManger::ReqCheckCtrlWorkWorkStatus(
    const IFldStgCtrlWorkJoinBuddy* work) const {
    const auto control = std::ranges::find_if(_ctrls, [work](const auto& each) { return each.IsFor(work); });
    return control != _ctrls.end() ? control->_WorkStatus() : WorkStatus::NotWork;
}

void FldStgCtrlWorkJoinBuddyManger::ControlUpdateCall() {
    for (FldStgCtrlWorkJoinBuddyControl& control : _ctrls) {
        control.ControlUpdateCall();
    }
}

}  // namespace FldStg::Common::JoinBuddy
