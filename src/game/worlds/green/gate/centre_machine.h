#pragma once

#include <array>

#include "game/zoom/kit/close_up.h"

namespace FldStg::Green::Gate {

// Two elephants and a panel of twelve ornaments, five of which have to be found first. A tap on an ornament puts it on
// the elephant in front, a tap on the elephant takes the last one off, and arrows bring the other to the front. The
// great gate shows how both are dressed, and what lies over what.
class Zoom_GimmickCenterMachine final : public Zoom::CloseUp,
                                        public Zoom::IZoomContentInput,
                                        public Zoom::IZoomContentInputOK,
                                        public Zoom::IZoomContentSaveData,
                                        public Zoom::IZoomContentValidateSuccessCustomizable {
public:
    enum Part : int;
    enum eSETTYPE { Left, Right };

    // What an elephant wears, from back to front.
    struct Dress {
        std::vector<Part> head, body;

        friend bool operator==(const Dress&, const Dress&) = default;
    };

    Zoom_GimmickCenterMachine();

private:
    void ContentInit() override;
    void ContentRunning() override;
    void AcceptItems() override;
    void AccessSaveData_Read() override;
    void AccessSaveData_Write() override;
    bool IsEnableOK() override { return !IsPlayingAside(); }
    Zoom::eValidateResult Validate() override;
    Zoom::eReadyStep SuccessActionReady() override;

    bool IsPartFree(Part part) const;
    void TakeOffLast(std::vector<Part>& worn);
    void ElephantUpdate() const;
    engine::Task<> Slide();
    engine::Task<> ClearThePanelAway();

    std::array<Dress, 2> m_dress;
    eSETTYPE m_front = Right;
    float m_shift = 0.0f;      // of both elephants, to the right
    bool m_isPartHit = false;  // this frame's tap has put an ornament on
    bool m_isClearing = false;
};

}  // namespace FldStg::Green::Gate
