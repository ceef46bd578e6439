#pragma once

#include <vector>

#include "engine/base/tracked.h"
#include "game/popups/popup_types.h"

class FldStgCtrlWork;

// The announcement that a cat or the baby has joined the girl: a popup and a jingle, with the music lowered. A work
// that can announce this bears the mark below, asks its area, and waits until the area answers NotWork again.

namespace FldStg::Common::JoinBuddy {

class IFldStgCtrlWorkJoinBuddy {
public:
    virtual ~IFldStgCtrlWorkJoinBuddy() = default;
};

enum class JoinBuddyType { RedCat, WaterblueCat, YellowCat, GreenCat, MagoBaby, BlueCat };

// The announcement of one work. It is made once; later requests are ignored.
class FldStgCtrlWorkJoinBuddyControl {
public:
    enum class WorkStatus { NotWork, ShowPopup };

    explicit FldStgCtrlWorkJoinBuddyControl(FldStgCtrlWork* work);

    bool IsFor(const IFldStgCtrlWorkJoinBuddy* work) const;
    void ReqJoinBuddy(JoinBuddyType type);
    void ControlUpdateCall();
    WorkStatus _WorkStatus() const;

private:
    enum class CtrlStatus { BeforeJoin, ShowPopup, VolCtrl, AfterJoined };

    engine::Ref<FldStgCtrlWork> _CtrlWork;
    CtrlStatus _ctrlStatus = CtrlStatus::BeforeJoin;
    Popup::PopupWindowManager::eKIND _popupKind{};
    float _volCtrlSec = 0.0f;  // since the popup opened
};

// Every area has one, offers it each of its works, and updates it before them.
class FldStgCtrlWorkJoinBuddyManger {
public:
    using JoinBuddyType = JoinBuddy::JoinBuddyType;
    using WorkStatus = FldStgCtrlWorkJoinBuddyControl::WorkStatus;

    void ReqControlWorkSetting(FldStgCtrlWork* work);  // keeps those that bear the mark
    void ReqJoinBuddy(const IFldStgCtrlWorkJoinBuddy* work, JoinBuddyType type);
    WorkStatus ReqCheckCtrlWorkWorkStatus(const IFldStgCtrlWorkJoinBuddy* work) const;
    void ControlUpdateCall();

private:
    std::vector<FldStgCtrlWorkJoinBuddyControl> _ctrls;
};

}  // namespace FldStg::Common::JoinBuddy
