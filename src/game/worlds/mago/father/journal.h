#pragma once

#include "game/worlds/mago/mago_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::Father {

// The father's journal. A tap on its belt brings the lock near: four letters, which the pile of photos on the desk
// spells. Inside are a mirror that flashes, and the camera's lens.
class ZoomBookCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlMago::_Father>,
                           public Zoom::IZoomContentInput,
                           public Zoom::IZoomContentInputOK,
                           public Zoom::IZoomContentInputReturn {
public:
    ZoomBookCtrl();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    void ContentLocalCloseEnd() override;
    bool IsActiveOK() override { return State() == BookState::Zoom; }
    bool IsEnableOK() override { return m_isActive; }
    bool IsActiveRETURN() override { return State() == BookState::Zoom; }
    void PushRETURN() override { Become(BookState::Closed); }
    Zoom::eValidateResult Validate() override;
    void OfferItems() override;

    engine::Task<> OpenBook();
    void Become(BookState state);
    void ShowAs(BookState state);
    BookState& State() const { return Record().bookState; }

    bool m_isActive = false;  // a letter has been changed
};

}  // namespace FldStg::Mago::Father
