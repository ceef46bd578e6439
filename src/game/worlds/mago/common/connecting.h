#pragma once

#include "game/works/base/gimmick.h"
#include "game/worlds/mago/mago_progress.h"
#include "game/zoom/zoom_types.h"

namespace FldStg::Mago {

// Base of the works on both ends of a connect. A mirror flashes in a close-up, which stays open; the view moves to
// Mago's room, where a memory appears in her mirror (mago_room/connects.h); then it comes back.
class ConnectingGimmick : public Common::Gimmick {
public:
    using Gimmick::Gimmick;

protected:
    // Opens it, and waits for its end. True when it has stayed open for the field to act.
    Task<bool> LookAt(Zoom::eZoomContentID close_up);
    Task<bool> WaitForCloseUp();

    // The camera stays where it is for the next timeline.
    static TimelineSetup InARow(Common::TimelineID timeline);

    // Shows Mago's room until her story has come so far. Nothing happens when it has already.
    Task<> VisitMagoRoom(FldStgProgressCtrl_Mago::StageState until);
};

}  // namespace FldStg::Mago
