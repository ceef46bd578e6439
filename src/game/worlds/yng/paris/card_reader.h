#pragma once

#include <span>

#include "game/save/stages/yng_stage_data.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Yng::Paris {

// A gate's card reader. Any card can be put into a slot and taken back, and stays there meanwhile. Each slot is framed
// in the stuff and the sign of the card that it wants.
class ZoomContentCardKey : public Zoom::CloseUp,
                           public Zoom::IZoomContentInput,
                           public Zoom::IZoomContentInputOK,
                           public Zoom::IZoomContentValidateSuccessCustomizable {
public:
    using Gates = SaveData::FldStgYngGimickParis;

    struct CardSlot {
        Zoom::Code slot;
        Zoom::Code card;
        eCardKind Gates::*holds;
        eCardKind wants;
    };

protected:
    ZoomContentCardKey(std::span<const Zoom::Slot> parts, std::span<const CardSlot> slots, bool Gates::*is_open,
                       Zoom::SoundID insert_sound);

private:
    void ContentInit() override;
    void AcceptItems() override;
    void OfferItems() override;
    bool IsEnableOK() override;
    Zoom::eValidateResult Validate() override;
    Zoom::eReadyStep SuccessActionReady() override;

    void Put(const CardSlot& slot, eCardKind kind);
    engine::Task<> DrawCardsIn();

    std::span<const CardSlot> m_slots;
    bool Gates::*m_isOpen;
    Zoom::SoundID m_insertSound;
};

// Before the way to the Nether: the wooden card.
class ZoomContentStopGate final : public ZoomContentCardKey {
public:
    ZoomContentStopGate();
};

// Before the tower: stone on the left, iron on the right.
class ZoomContentGaiGate final : public ZoomContentCardKey {
public:
    ZoomContentGaiGate();
};

}  // namespace FldStg::Yng::Paris
