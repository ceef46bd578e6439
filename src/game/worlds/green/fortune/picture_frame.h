#pragma once

#include "game/worlds/green/green_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Green::Fortune {

// The sisters' picture. Its frame lacks all four corners; with them in place the cover below it comes unlocked. Behind
// that lies the last piece of the door, between two panels that each show one sister, and that want to be pushed
// together.
class ZoomFrameCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlGreen::_Fortune>,
                            public Zoom::IZoomContentInput,
                            public Zoom::IZoomContentInputReturn {
public:
    ZoomFrameCtrl();

private:
    // A finger on one of the panels.
    struct Push {
        const Zoom::Prop* panel;
        float fingerX;
        float way = 0.0f;           // of its last move
        float stillSeconds = 0.0f;  // since then
        bool isAtRest = true;       // the next move is heard
    };

    void ContentLocalStart() override;
    void ContentRunning() override;
    void ContentFinishAction() override;
    bool IsActiveRETURN() override { return m_isZoom; }
    void PushRETURN() override { ChangeZoom(false); }
    Zoom::eValidateResult Validate() override;
    void AcceptItems() override;
    void OfferItems() override;

    void ChangeZoom(bool is_close);
    engine::Task<> Unlock();
    void PushPanels();
    void HearSlide(float finger_way, bool has_moved);
    engine::Task<> Unite();

    bool m_isZoom = false;
    bool m_isLocked = true;
    std::optional<Push> m_push;
};

}  // namespace FldStg::Green::Fortune
