#pragma once

#include "game/works/cats/cat_meeting.h"
#include "game/works/works.h"

namespace FldStg::Red::Burger {

// The red cat sits at the contest until it is tapped. Then it gives the girl its bell, and comes with her.
class FSCW_GimickFirstInEventCtrl final : public CatMeeting {
public:
    using CatMeeting::CatMeeting;

private:
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;

    Task<> Befriend();
    void CatJoin();
};

}  // namespace FldStg::Red::Burger
