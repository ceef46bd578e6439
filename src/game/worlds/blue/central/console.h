#pragma once

#include "game/worlds/blue/blue_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Blue::Central {

// Four slots for card keys, filled from the left, under a plan of the ship. Any key fits; each lights the ways that the
// teleporters can go from then on.
class ZoomContentConsole final : public Zoom::AreaCloseUp<&FldStgMapProgressControlBlue::_Central> {
public:
    ZoomContentConsole();

private:
    void ContentLocalStart() override;
    void AcceptItems() override;

    engine::Task<> InsertKey(int slot);
    void UpdateSlots() const;
    void UpdateConsole() const;
    int& KeyCount() const { return Record().m_useCardKeyCount; }
};

}  // namespace FldStg::Blue::Central
