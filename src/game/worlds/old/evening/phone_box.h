#pragma once

#include "game/worlds/old/old_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Old::Evening {

// The phone box, in two halves with arrows between. Below, the bag lies behind a locked door. Above hangs a scribbled
// note, which the red card makes readable: the clock's code.
class ZoomPhoneBox final : public Zoom::AreaCloseUp<&FldStgMapProgressControlOld::_Evening>,
                           public Zoom::IZoomContentInputReturn {
public:
    ZoomPhoneBox();

private:
    enum class View { Down, Up, Note };

    void ContentLocalStart() override;
    void ContentRunning() override;
    void AcceptItems() override;
    void OfferItems() override;

    bool IsActiveRETURN() override { return _view == View::Note; }
    void PushRETURN() override { LookAt(View::Up); }

    void LookAt(View view);
    engine::Task<> Unlock();
    PhoneBoxStatus& Status() const { return Record().phoneBoxStatus; }

    View _view = View::Down;  // stays from one opening to the next
    bool _isCardOnNote = false;
};

}  // namespace FldStg::Old::Evening
