#pragma once

#include <span>

#include "game/works/base/gimmick.h"

namespace FldStg::Common::DoorWay {

// Two point objects. Each has the children "OUT_1", the zone before it, "IN", the spot inside the passage, and
// "OUT_2", where one ends after coming out. The way back is a row of its own.
struct DoorWayPrm {
    ObjectID _PrefIDIN;
    ObjectID _PrefIDOUT;
};

// All passages of an area that join places without a way between them: the girl walks into one and comes out of
// another, and the camera glides after her.
class FSCW_DoorWay : public Gimmick {
public:
    struct Setup {
        std::span<const DoorWayPrm> doorways;  // a constant table
        bool isCatMove = true;                 // her cat comes along
    };
    FSCW_DoorWay(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

protected:
    void InitializeSetting() override;
    void ControlUpdate() override;

private:
    Task<> Pass(DoorWayPrm doorway);
    Task<> Walk(ObjectID point, std::string_view spot, bool runs);
    void CutTo(const engine::Transform& place);

    Setup m_setup;
    std::vector<engine::Owned<FldStgActionObject>> m_entries;  // by row; only their sensors count
};

}  // namespace FldStg::Common::DoorWay
